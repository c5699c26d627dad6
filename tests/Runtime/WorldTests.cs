/*
 * Looks through both game assemblies by reflection and fails with the name of every static field
 * that could be assigned while games run.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class WorldTests
{
    /// <summary>Games are played side by side, so what changes must belong to one of them.</summary>
    [Fact]
    public void Nothing_that_changes_is_shared_between_games()
    {
        const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Passes readonly, constant and per-thread fields. A readonly field passes even if the
        // object in it can change, so such an object needs care.
        var shared =
            from assembly in new[] { typeof(World).Assembly, typeof(MainTimeline).Assembly }
            from type in assembly.GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(Statics)
            where !field.IsInitOnly && !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))
            select $"{type.Name}.{field.Name}";
        Assert.Empty(shared);
    }
}
