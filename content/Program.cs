using System.Diagnostics;
namespace Plumiver.Content;

/// <summary>Builds the game's data folder from the sources beside this file: dotnet run --project content -- data-folder</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is ["sheets", var sheets, .. var wanted])
        {
            new FigureSheets().Write(sheets, wanted);
            ScreenSheets.Write(All(), sheets, wanted);
            return 0;
        }

        if (arguments is ["dress", var sources, var undressed])
        {
            PresetWriter.Write(sources, undressed);
            return 0;
        }

        if (arguments is ["portraits", var list, var pictures])
        {
            FigureSheets.Presets(pictures, list);
            return 0;
        }

        if (arguments is not [var folder])
        {
            Console.Error.WriteLine("Which folder shall hold the game's data? Or: sheets, a folder and, if not all are wanted, their names");
            return 2;
        }

        if (Freshness.Holds(folder)) return 0;

        var movie = All();
        var clock = Stopwatch.StartNew();
        var builder = new Builder(movie, folder);
        builder.Write();
        builder.Faults.AddRange(Check.Faults(movie));
        foreach (string fault in builder.Faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{folder}: {clock.Elapsed.TotalSeconds:0.0} s");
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
        Sounds.AddTo(movie);
        movie.Files["splash.bin"] = SplashFilm.Write;
        Figure.Shared.AddTo(movie);
        movie.Files["fonts.bin"] = Fonts.Write;
        Dormant.AddTo(movie);    // last: it fills what the others leave
        return movie;
    }
}
