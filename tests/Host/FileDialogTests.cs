/*
 * Checks the name under which a file is saved and the notices shown when a file dialog is refused
 * or cannot open.
 */
using Plumiver.Engine;
using Plumiver.Player;

namespace Plumiver.Tests;

public class FileDialogTests
{
    [Fact]
    public void A_name_gets_its_extension_and_replaces_no_file_unasked()
    {
        string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
        string Saved(string typed) => Path.GetFileName(FileDialogs.WithExtension(Path.Combine(folder, typed), ".png"));

        Assert.Equal(["my girl.png", "v1.2.png"], new[] { "my girl", "v1.2" }.Select(Saved));
        File.WriteAllText(Path.Combine(folder, "my girl.png"), "");
        // Only a name that had its extension added is numbered to avoid an existing file. One
        // typed with the extension, in capitals or not, is kept as it is.
        Assert.Equal(["my girl (2).png", "my girl.png", "my girl.PNG"], new[] { "my girl", "my girl.png", "my girl.PNG" }.Select(Saved));
        TempFolder.Delete(folder);
    }

    [Fact]
    public void A_second_dialog_is_refused_and_a_missing_one_says_what_to_install()
    {
        using var game = TestGame.AtTitle();
        new FileReference().save("no name is suggested");
        // The first request is still pending, because no step has run since.
        new FileReference().browse();
        Assert.Equal("Выбор файла уже открыт.", TestGame.Notice);

        game.Step();
        Assert.StartsWith("Не удалось сохранить файл: ", TestGame.Notice);
        if (OperatingSystem.IsLinux()) Assert.Contains("zenity", TestGame.Notice);
    }
}
