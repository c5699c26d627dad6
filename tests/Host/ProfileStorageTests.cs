/*
 * Checks on real temporary folders how ProfileStorage.Prepare copies an older save folder into a
 * new store, and how ProfileLease keeps a profile to one holder at a time. Prepare takes the new
 * folder first, then the older ones in order of preference. A lease holds until it is disposed.
 */
using Plumiver.Host;

namespace Plumiver.Tests;

public sealed class ProfileStorageTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("plumiver-").FullName;

    string In(string path) => Path.Combine(root, path);

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void The_first_start_takes_over_the_first_older_folder_that_exists()
    {
        Directory.CreateDirectory(In("older/Saves"));
        File.WriteAllText(In("older/Saves/a.sol"), "first");
        // This link leads back to the folder that holds "older", so following it would copy in
        // circles.
        Directory.CreateSymbolicLink(In("older/link"), root);

        string folder = ProfileStorage.Prepare(In("store"), In("none"), In("older"));
        File.WriteAllText(In("older/Saves/a.sol"), "changed");
        // The store exists by now, so this call must not copy again, or "changed" would replace
        // "first".
        ProfileStorage.Prepare(In("store"), In("older"));

        Assert.Equal("first", File.ReadAllText(Path.Combine(folder, "Saves/a.sol")));
        Assert.False(Directory.Exists(Path.Combine(folder, "link")));
    }

    [Fact]
    public void A_failed_take_over_leaves_nothing_behind()
    {
        // a dangling link lists as a file and can't be copied
        Directory.CreateDirectory(In("older"));
        File.WriteAllText(In("older/good"), "");
        File.CreateSymbolicLink(In("older/gone"), In("nowhere"));

        Assert.ThrowsAny<IOException>(() => ProfileStorage.Prepare(In("store"), In("older")));
        // Neither the store nor a half-filled helper folder may remain beside "older".
        Assert.Equal(["older"], Directory.GetDirectories(root).Select(Path.GetFileName));
    }

    [Fact]
    public void A_profile_opens_once_at_a_time()
    {
        using (new ProfileLease(root))
        {
            var refused = Assert.Throws<IOException>(() => new ProfileLease(root));
            Assert.StartsWith("Этот профиль уже открыт", refused.Message);
        }
        // Throws if the first lease's Dispose left the profile locked.
        new ProfileLease(root).Dispose();
    }

    [Fact]
    public void A_profile_that_was_made_anew_is_held_as_well()
    {
        using var lease = new ProfileLease(root);
        // The held lock moves away with the folder, so Renew must take one at the old path, or a
        // second lease would get in.
        Directory.Move(root, root + " away");
        lease.Renew();
        Assert.Throws<IOException>(() => new ProfileLease(root));
        Directory.Delete(root + " away", recursive: true);
    }

    [Fact]
    public void A_lock_that_cannot_be_written_is_not_reported_as_a_second_copy()
    {
        // A folder where the lock file belongs makes the lease fail for another reason than a
        // second copy.
        Directory.CreateDirectory(In(".plumiver.lock"));
        var failure = Assert.ThrowsAny<Exception>(() => new ProfileLease(root));
        Assert.DoesNotContain("уже открыт", failure.Message);
    }
}
