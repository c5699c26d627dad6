/*
 * Chooses a task by the shape of the command line and reports the outcome as the exit code: 0 for
 * success, 1 for a build with faults and 2 for a call it doesn't understand. Build collects
 * everything through All, lets a Builder write it to the folder and then checks the movie. The
 * contact sheets of the screens use the same All, so they show what a build contains.
 */
using System.Diagnostics;
namespace Plumiver.Content;

/// <summary>Builds the game's data folder from the sources beside this file.</summary>
static class Program
{
    const string Usage = """
        dotnet run --project content --
          FOLDER                    builds the game's data there
          sheets FOLDER [names]     draws contact sheets: all, or those named
          dress SOURCES LIST        writes the list of ready-made characters from their descriptions
          portraits LIST FOLDER     draws the characters of such a list
          built-in FOLDER           writes the files of the built-in character
        """;

    static int Main(string[] arguments)
    {
        switch (arguments)
        {
            // Without names, wanted is an empty array, not null.
            case ["sheets", var folder, .. var wanted]:
                new FigureSheets().Write(folder, wanted);
                BackdropSheets.Write(folder, wanted);
                PropSheets.Write(folder, wanted);
                ScreenSheets.Write(All(), folder, wanted);
                return 0;
            case ["dress", var sources, var list]:
                PresetWriter.Write(sources, list);
                return 0;
            case ["portraits", var list, var folder]:
                FigureSheets.Portraits(folder, list);
                return 0;
            case ["built-in", var folder]:
                BuiltInWriter.Write(folder);
                return 0;

            // a command without its arguments, or a call for help, is no folder
            case [not ("sheets" or "dress" or "portraits" or "built-in" or ['-', ..]) and var folder]:
                // "dress" alone therefore prints the usage and returns 2, instead of building into
                // a folder called dress.
                return Build(folder);
            default:
                Console.Error.WriteLine(Usage);
                return 2;
        }
    }

    public static int Build(string folder)
    {
        // A folder that Freshness accepts is left alone, without any output.
        if (Freshness.Holds(folder)) return 0;

        Progress.Shown = true;
        var clock = Stopwatch.StartNew();
        var movie = All();
        var builder = new Builder(movie, folder);
        builder.Write();
        // The builder's own faults and those of the check end up in one list, so a single run
        // prints them all.
        builder.Faults.AddRange(Check.Faults(movie));
        foreach (string fault in builder.Faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{folder}: {clock.Elapsed.TotalSeconds:0.0} s");
        // The files are written by now, but a build with faults returns before Freshness.Note and
        // isn't recorded as up to date.
        if (builder.Faults.Count > 0) return 1;

        Freshness.Note(folder);
        return 0;
    }

    /// <summary>Everything that the game shows and plays.</summary>
    public static Movie All()
    {
        var movie = new Movie();
        Screens.AddTo(movie);
        TitlePictures.AddTo(movie);
        BuiltInWriter.AddTo(movie);
        Sounds.AddTo(movie);
        Voices.AddTo(movie);
        Jingles.AddTo(movie);
        // The method itself is stored, not its result; it runs when the file is wanted.
        movie.Files["splash.bin"] = SplashFilm.Write;
        Figure.Shared.AddTo(movie);
        movie.Files["fonts.bin"] = Fonts.Write;
        movie.Add(Unplaced.Clips);
        return movie;
    }
}
