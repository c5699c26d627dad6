namespace Plumiver.Game;

/// <summary>The photo button: a picture of the character alone, three times as large as the stage.</summary>
sealed class FigurePhoto(MainTimeline game) : Controller(game)
{
    const int PictureScale = 3, PictureWidth = 2550, PictureHeight = 1500;

    // no pixel shows it: wherever nothing stands, the picture is transparent
    const uint Ground = 0x00F2FFF6;

    public void Listen() => OnPresses(game.otherbts, ("savebt", nameof(savegg)));

    public void savegg(MouseEvent press)
    {
        ShowAroundFigure(false);
        game.CleanView = true;
        game.Layout.customupdate();
        export();
    }

    public void export()
    {
        try
        {
            var bitmap = new BitmapData(PictureWidth, PictureHeight, true, Ground);
            bitmap.draw(stage, new Matrix(PictureScale, 0, 0, PictureScale), smoothing: true);

            var file = new FileReference();
            file.Listen(IOErrorEvent.IO_ERROR, _ => TellOfFailure());
            file.save(PNGEncoder.encode(bitmap), game.Texts.generateRandomString(7) + ".png");
        }
        finally
        {
            done();
        }
    }

    public static void TellOfFailure() =>
        RuntimeNotice.Show("Не удалось сохранить картинку. Проверьте свободное место и доступ к папке.", isError: true);

    /// <summary>Brings back what was not to be in the picture.</summary>
    public void done()
    {
        ShowAroundFigure(true);
        game.CleanView = false;
        game.Layout.customupdate();

        // the clean view had it wait for a press
        game.letgo2.gotoAndStop(Panel.Closed);
    }

    void ShowAroundFigure(bool shown) =>
        game.otherbts.Clip("savebt").visible = game.gocir.visible = game.custombox.visible = game.skitback.visible = shown;
}
