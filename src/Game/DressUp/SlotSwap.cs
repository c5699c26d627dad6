namespace Plumiver.Game;

/// <summary>Choosing a character in the list, or exchanging two.</summary>
partial class MainTimeline
{
    /// <summary>What a tap on a character does, by the numbers that <c>selecton</c> holds.</summary>
    internal const int Choosing = 1, Swapping = 2;

    /// <summary>From choosing to exchanging and back.</summary>
    public void selectbtx(MouseEvent press)
    {
        firstpick = 0;
        secondpick = 0;
        leftbar.Clip("switchx").visible = false;
        bool swap = selecton == Choosing;

        // the mark of a character that the short list doesn't show would float over the scene
        leftbar.Clip("slotson").visible = !swap && slot <= leftamount;
        selecton = swap ? Swapping : Choosing;
        leftbar.Clip("selectbt").gotoAndStop(selecton);
    }

    [Names("slotbt{1..20}x")]
    public void TapSlot(int n, MouseEvent press)
    {
        PlayClick();
        var first = leftbar.Clip("switchx");
        if (selecton == Choosing)
        {
            slot = n;
            oldpose1 = 0;
            leftbar.Clip("slotson").gotoAndStop(n);
            leftbar.Clip("slotson").visible = true;
            updatechar();
        }
        else if (firstpick == 0)
        {
            firstpick = n;
            first.visible = true;
            first.gotoAndStop(n);
        }
        else
        {
            secondpick = n;
            first.visible = false;
            switcharoo();
        }
    }

    /// <summary>Exchanges the two characters that were picked, with everything that belongs to them.</summary>
    public void switcharoo()
    {
        int first = firstpick.Int, second = secondpick.Int;
        Slot(CharacterRecord.Scratch).CopyFrom(Slot(first));
        Slot(first).CopyFrom(Slot(second));
        Slot(second).CopyFrom(Slot(CharacterRecord.Scratch));

        // the pictures and poses of the two are saved at once, and must not be found with the other's record
        savechar();
        Awaited.gzsSwapExtras(first, second);

        firstpick = 0;
        secondpick = 0;
        leftbarupdate();
        updatechar();
        (custombox as CustomiseScreen)?.Host.ReleaseSettleCharacters();
    }
}
