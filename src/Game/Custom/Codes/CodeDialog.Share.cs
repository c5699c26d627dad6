/*
 * Makes the code of the slot that the import holds, and shows it with a copy button and, if the
 * slot has pictures, a choice to leave them out. Opening the tab and changing that choice both
 * queue gpvMakeCodeNow, which rebuilds the codeArea sprite and leaves its result in gpvCode for
 * Copy. gpvHasPics has to be set before that, since both the export and the layout depend on it.
 */
using static Plumiver.Game.CodeControls;

namespace Plumiver.Game;

/// <summary>The tab that makes the code.</summary>
partial class CodeDialog
{
    // a text field is slow with megabytes
    const int LongestShownCode = 3000, ShownCodeStart = 700;

    const double CodeTop = 176, ChipsTop = 276;

    /// <summary>The code that was made last; empty when that failed.</summary>
    public string gpvCode = "";

    public bool gpvWithPics = true, gpvHasPics;

    void ShowShareTab(Sprite body)
    {
        controls.Label(body, $"Слот {import.gshSlot} · «{CharacterName.Start(24)}» — скопируйте код и отправьте другу",
            Left, 148, Width, 22, 13);
        import.gshSetStatus("");
        gpvHasPics = gpvSlotHasPics(import.gshSlot);
        gpvMakeCode();
    }

    public bool gpvSlotHasPics(int slot) => game.Pictures.Take(slot).Assign!.MemberKeys().Count > 0;

    public void gpvMakeCode() => Work.ReleaseQueueCode(gpvMakeCodeNow, "Создаём код персонажа…");

    void gpvMakeCodeNow()
    {
        // The old area goes before the export is tried, so after a failure no earlier code or copy
        // button stays on show.
        if (gpvBody!["codeArea"].Is(out Sprite? old)) gpvBody.removeChild(old);
        var area = new Sprite { name = "codeArea" };
        gpvBody["codeArea"] = gpvBody.addChild(area);
        try
        {
            // A slot without pictures offers no choice, so an earlier "without" is overridden
            // here.
            gpvCode = codes.gpvExport(import.gshSlot, gpvWithPics || !gpvHasPics);
        }
        catch (AsThrow failure)
        {
            gpvCode = "";
            import.gshSetStatus("Не удалось создать код: " + failure.Reason());
            return;
        }

        // The lower field ends at 176 + 92 = 268, above the chips at 276; at 128 it would reach
        // 304 and run into them.
        var shown = controls.Field(area, CodeTop, gpvHasPics ? 92 : 128);
        // A shortened code can't be selected, or players could copy a useless piece. Of 5000
        // characters the first 700 are shown, while Copy still takes all of gpvCode.
        shown.selectable = gpvCode.Length <= LongestShownCode;
        shown.text = shown.selectable ? gpvCode : gpvCode[..ShownCodeStart] + "…";
        if (gpvHasPics) OfferPictures(area);

        AddButton(area, "Копировать код", RightButton, BottomRow, "copy");
        import.gshSetStatus($"Готово: {gpvSize(gpvCode.Length)}. Нажмите «Копировать код» и отправьте его другу.");
    }

    void OfferPictures(Sprite area)
    {
        Place(area, controls.gpvChip("С картинками", gpvWithPics), Left, ChipsTop, "pics:1");
        Place(area, controls.gpvChip("Без картинок — короче", !gpvWithPics), 282, ChipsTop, "pics:0");
        string meaning = gpvWithPics
            ? "Друг получит персонажа целиком, вместе с вашими картинками."
            : "Картинки возьмутся из «Мои ресурсы» друга: у него должны быть такие же.";
        controls.Label(area, meaning, Left, ChipsTop + 40, Width, 18, 11);
    }

    void ChoosePictures(bool included)
    {
        if (included == gpvWithPics) return;
        gpvWithPics = included;
        gpvMakeCode();
    }

    void Copy()
    {
        if (gpvCode == "") return;
        import.gshSetStatus(Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, gpvCode)
            ? $"Код скопирован ({gpvSize(gpvCode.Length)}). Вставьте его в сообщение другу."
            : "Не удалось скопировать код.");
    }

    /// <summary>So many characters, in the form that Russian has for that number.</summary>
    public string gpvSize(int count) => $"{count} " + (count % 100, count % 10) switch
    {
        (>= 11 and <= 14, _) => "символов",
        (_, 1) => "символ",
        (_, >= 2 and <= 4) => "символа",
        _ => "символов",
    };
}
