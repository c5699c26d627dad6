namespace Plumiver.Game;

/// <summary>The list of characters: their portraits, choosing one, and exchanging two.</summary>
sealed class SlotList(MainTimeline game) : Controller(game)
{
    /// <summary>What a tap on a character does, by the numbers that <c>selecton</c> holds.</summary>
    public const int Choosing = 1, Swapping = 2;

    Sidebar Bar => game.leftbar;

    public void Listen()
    {
        game.selecton = Choosing;
        game.firstpick = game.secondpick = 0;
        OnPress(Bar.selectbt, nameof(selectbtx));
        for (int n = 1; n <= CharacterRecord.Slots; n++) OnPress(Bar.slotbt[n], $"slotbt{n}x");
    }

    /// <summary>Paints the portraits that the list shows, and marks the current character.</summary>
    public void leftbarupdate()
    {
        for (int n = 1; n <= game.leftamount; n++)
        {
            var preview = Bar.charslot[n];
            Portrait.Show(game, preview.Clip("char"), n);

            // each font has a frame with a field of its own
            var tag = preview.Clip("namex");
            tag.gotoAndStop(game.o[Counter.Font]);
            ProfileTexts.ShowShortened(tag.Text("namex"), game.Slot(n).Name.Text ?? "");
        }
        Bar.slotson.gotoAndStop(game.slot);
    }

    /// <summary>From choosing to exchanging and back.</summary>
    public void selectbtx(MouseEvent press)
    {
        game.firstpick = 0;
        game.secondpick = 0;
        Bar.switchx.visible = false;
        bool swap = game.selecton == Choosing;

        // the mark of a character that the short list doesn't show would float over the scene
        Bar.slotson.visible = !swap && game.slot <= game.leftamount;
        game.selecton = swap ? Swapping : Choosing;
        Bar.selectbt.gotoAndStop(game.selecton);
    }

    [Names("slotbt{1..20}x")]
    public void TapSlot(int n, MouseEvent press)
    {
        game.PlayClick();
        var first = Bar.switchx;
        if (game.selecton == Choosing) Choose(n);
        else if (game.firstpick == 0)
        {
            game.firstpick = n;
            first.visible = true;
            first.gotoAndStop(n);
        }
        else
        {
            game.secondpick = n;
            first.visible = false;
            switcharoo();
        }
    }

    /// <summary>Makes a character of the list the current one.</summary>
    public void Choose(Value n)
    {
        game.slot = n;
        game.Figure.ForgetPose();
        Bar.slotson.gotoAndStop(n);
        Bar.slotson.visible = true;
        game.updatechar();
    }

    /// <summary>Exchanges the two characters that were picked, with everything that belongs to them.</summary>
    public void switcharoo()
    {
        // or the stance that the editor has lent would go to the other slot, and the one it gives back to the wrong character
        game.Features?.Poses.Editor.Close();

        int first = game.firstpick.Int, second = game.secondpick.Int;
        game.Slot(CharacterRecord.Scratch).CopyFrom(game.Slot(first));
        game.Slot(first).CopyFrom(game.Slot(second));
        game.Slot(second).CopyFrom(game.Slot(CharacterRecord.Scratch));

        // the pictures and poses of the two are saved at once, and must not be found with the other's record
        game.savechar();
        game.Features?.Slots.SwapExtras(first, second);

        game.firstpick = 0;
        game.secondpick = 0;
        leftbarupdate();
        game.updatechar();
        game.custombox?.Host.SettleCharacters();
    }
}
