/*
 * Makes the code of the chosen slot and offers it for copying. Showing the tab notes whether the
 * slot has pictures, then queues MakeCodeNow, which replaces the whole code area: field, choice of
 * pictures and copy button. Choosing the other chip goes through the same path again. Code holds
 * the full text, and Copy takes it from there, not from the field, which may show only the start.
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
    [Names("gpvCode")] public string Code = "";

    /// <summary>
    /// Not reset when the dialog opens, so the choice lasts from one opening to the next.
    /// </summary>
    [Names("gpvWithPics")] public bool WithPictures = true;
    [Names("gpvHasPics")] public bool HasPictures;

    // the code with its buttons, which every new one replaces
    Sprite? codeArea;

    void ShowShareTab(Sprite body)
    {
        controls.Label(body, $"Слот {import.TargetSlot} · «{CharacterName.Start(24)}» — скопируйте код и отправьте другу",
            Left, 148, Width, 22, 13);
        import.SetStatus("");
        HasPictures = SlotHasPictures(import.TargetSlot);
        MakeCode();
    }

    [Names("gpvSlotHasPics")] public bool SlotHasPictures(int slot) => game.Pictures.TakeSeen(slot).MemberKeys().Count > 0;

    [Names("gpvMakeCode")] public void MakeCode() => Work.Queue(MakeCodeNow, "Создаём код персонажа…");

    void MakeCodeNow()
    {
        // The old area goes before the export, so a failure leaves no earlier code on show.
        codeArea?.Parent?.removeChild(codeArea);
        var area = codeArea = new() { name = "codeArea" };
        Body![area.name] = Body.addChild(area);
        try
        {
            // A slot without pictures passes true whatever was chosen before, and the choice
            // itself stays as it was.
            Code = codes.Export(import.TargetSlot, WithPictures || !HasPictures);
        }
        catch (AsThrow failure)
        {
            Code = "";
            import.SetStatus("Не удалось создать код: " + failure.Reason());
            return;
        }

        // A height of 92 ends the field at 268, just above the chips at 276; without chips it can
        // reach 304.
        var shown = controls.Field(area, CodeTop, HasPictures ? 92 : 128);
        // A shortened code can't be selected, so nobody copies 700 characters of it by hand for
        // the whole.
        shown.selectable = Code.Length <= LongestShownCode;
        shown.text = shown.selectable ? Code : Code[..ShownCodeStart] + "…";
        if (HasPictures) OfferPictures(area);

        AddButton(area, "copy", "Копировать код", RightButton, BottomRow, Copy);
        import.SetStatus($"Готово: {SizeText(Code.Length)}. Нажмите «Копировать код» и отправьте его другу.");
    }

    void OfferPictures(Sprite area)
    {
        Place(area, "pics:1", controls.Chip("С картинками", WithPictures), Left, ChipsTop, () => ChoosePictures(true));
        Place(area, "pics:0", controls.Chip("Без картинок — короче", !WithPictures), 282, ChipsTop, () => ChoosePictures(false));
        string meaning = WithPictures
            ? "Друг получит персонажа целиком, вместе с вашими картинками."
            : "Картинки возьмутся из «Мои ресурсы» друга: у него должны быть такие же.";
        controls.Label(area, meaning, Left, ChipsTop + 40, Width, 18, 11);
    }

    void ChoosePictures(bool included)
    {
        if (included == WithPictures) return;
        WithPictures = included;
        MakeCode();
    }

    void Copy()
    {
        if (Code == "") return;
        import.SetStatus(Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, Code)
            ? $"Код скопирован ({SizeText(Code.Length)}). Вставьте его в сообщение другу."
            : "Не удалось скопировать код.");
    }

    /// <summary>So many characters, in the form that Russian has for that number.</summary>
    [Names("gpvSize")]
    public string SizeText(int count) => $"{count} " + (count % 100, count % 10) switch
    {
        (>= 11 and <= 14, _) => "символов",
        (_, 1) => "символ",
        (_, >= 2 and <= 4) => "символа",
        _ => "символов",
    };
}
