namespace Plumiver.Player;

/// <summary>Addresses as scripts write them, turned into paths.</summary>
public static class FileSystem
{
    /// <summary>"file:///", "app-storage:/" and "app:/" open an address; anything else is a path already.</summary>
    public static string FromUrl(string? url)
    {
        if (url == null) return "";
        if (After("file:///") is { } path) return path;
        if (After("app-storage:/") is { } stored) return Path.Combine(Platform.Current.StorageDir, stored);
        if (After("app:/") is { } given) return Path.Combine(Platform.Current.AppDir, given);
        return url;

        string? After(string scheme) =>
            url.StartsWith(scheme, StringComparison.OrdinalIgnoreCase) ? Uri.UnescapeDataString(url[scheme.Length..]) : null;
    }
}
