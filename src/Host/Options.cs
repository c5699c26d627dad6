/*
 * Turns the arguments into a record in which null means that an option was not given, since Parse
 * refuses one without a value.
 */
namespace Plumiver.Host;

/// <summary>The command line, as <see cref="Help"/> tells it.</summary>
sealed record Options(
    string? Data = null, string? Store = null, string? Log = null, string? Commands = null, string? Sound = null, string? MobileUi = null)
{
    /// <summary>
    /// --help is listed here, but Main answers it before Parse, which would refuse it.
    /// </summary>
    public const string Help = """
        Plumiver, a character maker. Each option is followed by its value:

          --store FOLDER      keeps the saves there
          --data FOLDER       plays other content
          --log FILE          writes errors and reports there
          --commands FILE     lets another program play, through this file
          --sound 1           is heard although another program plays
          --mobile-ui 1       has no full-screen button, as on a phone
          --help              shows this
        """;

    /// <summary>Throws an <see cref="ArgumentException"/> for what it doesn't know: a misspelt "--store" would play the player's own saves.</summary>
    public static Options Parse(string[] args)
    {
        var options = new Options();
        // Pairs go strictly by position: in "--data --store x", "--store" becomes the value of
        // --data, and x is then refused as an option. An odd count leaves a last chunk of one,
        // whose value is null. A repeated option keeps its last value.
        foreach (string[] pair in args.Chunk(2))
        {
            string? value = pair.ElementAtOrDefault(1);
            options = pair[0] switch
            {
                "--data" => options with { Data = value },
                "--store" => options with { Store = value },
                "--log" => options with { Log = value },
                "--commands" => options with { Commands = value },
                "--sound" => options with { Sound = value },
                "--mobile-ui" => options with { MobileUi = value },
                var unknown => throw new ArgumentException($"There is no option \"{unknown}\"."),
            };
            // Checked after the switch, so a lone unknown word is reported as unknown, not as
            // lacking a value.
            if (value == null) throw new ArgumentException($"A value is missing after \"{pair[0]}\".");
        }
        return options;
    }
}
