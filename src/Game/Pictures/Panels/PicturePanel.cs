/*
 * Builds each page from scratch in a window that PanelWindow supplies: frame, title and close
 * button first, then the body made by the page's builder, then, except on the help page, the
 * attachment button and the status line. Show is the way in, and it also serves as the window's
 * refresh action, so a refresh reads the category, pictures and attachment anew. Page turns work
 * the same way: they change PageNumber, which outlives the window, and call Show again. The fit
 * page of backgrounds is left to BackgroundPanel.
 */
namespace Plumiver.Game;

/// <summary>The picture panel: the frame that its pages share, and the two pages that only show something.</summary>
sealed class PicturePanel(CustomiseScreen screen, PanelWindow window, PanelParts parts, EditedPlace place,
    PictureHeader header, ColourPage colourPage, FitPage fitPage, BackgroundPanel backgroundPanel) : Feature(screen)
{
    /// <summary>
    /// Two rows of four cards: the lower row ends at y = 100 + 112 + 104 = 316, above the buttons
    /// at 337. A larger OnPage would run into them.
    /// </summary>
    const int Columns = 4, OnPage = 8, LongestName = 18;

    /// <summary>The page of the library, from 0.</summary>
    [Names("gpaPage")] public int PageNumber;

    PictureLibrary library => game.Pictures;

    /// <summary>The player has gone to another category, character or prop.</summary>
    public void MoveTo(PictureCategory category)
    {
        // The window closes first, so that handlers of its Closing event still find the old
        // category in place. The header is made last because it takes its layout and name from the
        // new one.
        window.Close();
        place.MoveTo(category);
        PageNumber = 0;
        header.Make();
    }

    /// <param name="page">A <see cref="PanelPage"/>.</param>
    [Names("gpaShow")]
    public void Show(string page)
    {
        // Without a category nothing happens, and a panel that is open stays as it is.
        if (place.Category is not { } category) return;
        if (page == PanelPage.Fit && category == PictureCategory.Background)
        {
            backgroundPanel.Show();
            return;
        }

        // Open closes the previous page, which also clears the status field, so that field can
        // only be set further down. The callback keeps just the page's name and looks up the
        // category again when it runs.
        var panel = window.Open(page, 260, 58, () => Show(page));
        PanelParts.Plate(panel.graphics, new(1, 1, 587, 440), 12, PanelParts.Ground, 2);
        PanelParts.Plate(panel.graphics, new(4, 4, 581, 434), 9, fill: null, 1, 0xE4E2FC);

        (string Title, Action<Sprite> Build, string Status) shown = page switch
        {
            PanelPage.Library => ("Мои ресурсы", BuildLibrary, library.Status.Message),
            PanelPage.Colours => ("Цвета", colourPage.Build, library.Status.Message),
            PanelPage.Help => ("Как добавить свою деталь", BuildHelp, ""),
            _ => ("Подгонка", fitPage.Build, "Стрелки: сдвиг · Shift: быстрее · Enter: подтвердить ввод"),
        };
        parts.Label(panel, $"{shown.Title} · {category.Name}", 15, 12, 492, 20);
        // Goes through PictureActions.Close rather than the window's own, so that the library is
        // saved and the place no longer counts as entered from a row.
        parts.Button(panel, "<", 534, 10, 42, 36, "close", pictures => pictures.Close());
        shown.Build(panel);
        if (page == PanelPage.Help) return;

        // A click moves to the next point and refreshes the window, which is how this label comes
        // to show the new one.
        parts.Button(panel, "Привязка: " + place.LabelOf(place.Point!), 16, 52, 560, 38, "attach", pictures => pictures.NextPoint());
        // Handing the paragraph to the library's status ties it to this window; PanelWindow.Close
        // lets go of it again.
        library.Status.Field = parts.Paragraph(panel, shown.Status, 12, 400, 566, 38, 12);
    }

    // ---- the library ----

    [Names("gpaLibrary")]
    public void BuildLibrary(Sprite panel)
    {
        var pictures = library.AssetsOf(place.Category!);
        // Counts from 0: 8 pictures give 7 / 8 = 0, one page, and 9 give 8 / 8 = 1, a second.
        // Math.Max keeps an empty library at page 0.
        int lastPage = Math.Max(0, pictures.Count - 1) / OnPage;
        PageNumber = Math.Clamp(PageNumber, 0, lastPage);

        // Fills row by row: i = 5 is column 1 of row 1, so its card stands at x = 16 + 142 = 158,
        // y = 100 + 112 = 212.
        foreach (var (i, picture) in pictures.Skip(PageNumber * OnPage).Take(OnPage).Index())
            AddCard(panel, picture, 16 + i % Columns * 142, 100 + i / Columns * 112);
        if (pictures.Count == 0) AddEmptyCard(panel);

        parts.Button(panel, "+ Импорт файла", 16, 337, 220, 42, "import", pictures => pictures.Import());
        parts.Button(panel, "<", 310, 337, 52, 42, "previous", _ => TurnPages(-1));
        parts.Label(panel, $"{PageNumber + 1} / {lastPage + 1}", 368, 345, 90, 16);
        parts.Button(panel, ">", 466, 337, 52, 42, "next", _ => TurnPages(1));
    }

    /// <summary>
    /// May step to -1 or past the last page; BuildLibrary clamps the number before it uses it, so
    /// at either end the same page is made again.
    /// </summary>
    void TurnPages(int by)
    {
        PageNumber += by;
        Show(PanelPage.Library);
    }

    void AddCard(Sprite panel, PictureAsset picture, double x, double y)
    {
        var card = parts.Button(panel, "", x, y, 133, 104, picture.Id, pictures => pictures.Select(picture.Id));
        // Until the thumbnail is there the card has only its name. PanelWindow.Follow refreshes
        // the page once decoded pictures bring news.
        if (library.Decoded.ThumbnailOf(picture.Id) is { } decoded)
        {
            // names that begin with "thumb" keep their colours under the theme
            var checker = new Shape { name = "thumbChecker" };
            PanelParts.DrawChecker(checker.graphics, 6, 5, 12, 8);
            card.addChild(checker);
            PanelParts.AddCentred(card, decoded, new(7.5, 5, 118, 76)).name = "thumbImage";
        }
        // A range past the end of a string throws, hence the minimum with the name's own length.
        parts.Label(card, picture.Name[..Math.Min(LongestName, picture.Name.Length)], 3, 82, 127, 11);
    }

    /// <summary>Invites the first picture of a category.</summary>
    [Names("gblEmptyCard")]
    public void AddEmptyCard(Sprite panel)
    {
        const int Left = 9, Top = 9, Right = 253, Bottom = 109, Dash = 7;

        bool isBlush = place.Category == PictureCategory.Blush;
        var card = parts.Button(panel, "", 162, 126, 262, 118, "gblAddCard", pictures => pictures.Import());

        var g = card.graphics;
        g.lineStyle(1.6, 0xCE9C99, 1, true);
        // Dashes and gaps are 7 long each, and the last dash is cut at the corner: it starts at
        // 247 and would end at 254, but stops at 253.
        for (int x = Left; x < Right; x += 2 * Dash)
            foreach (int y in (int[])[Top, Bottom]) Line(x, y, Math.Min(x + Dash, Right), y);
        for (int y = Top; y < Bottom; y += 2 * Dash)
            foreach (int x in (int[])[Left, Right]) Line(x, y, x, Math.Min(y + Dash, Bottom));

        // Ends the dashed line's style, or the circle would get an outline too.
        g.lineStyle();
        g.beginFill(BlushButton.Pink);
        g.drawCircle(131, 44, 20);
        g.endFill();
        PanelParts.DrawPlus(g, 131, 44, 10, 4, Rgb.White);

        parts.Label(card, isBlush ? "Добавить свой румянец" : "Добавить картинку", 0, 72, 262);
        parts.Label(panel, isBlush ? "PNG, PSD или SVG · ляжет на щёки, потом можно подогнать" : "PNG, PSD или SVG", 20, 256, 546, 13);

        void Line(double x0, double y0, double x1, double y1)
        {
            g.moveTo(x0, y0);
            g.lineTo(x1, y1);
        }
    }

    // ---- help ----

    [Names("gpaHelpSize")] public string SizeAdvice(int cat) => (PictureCategory.Of(cat) ?? PictureCategory.Props).SizeHint;

    /// <summary>
    /// The category's name and size advice are put in when the page is built; strings joined by +
    /// stay one paragraph, while each argument starts a new line.
    /// </summary>
    [Names("gpaHelp")]
    public void BuildHelp(Sprite panel) => parts.Paragraph(panel, string.Join('\n',
        "КАК ДОБАВИТЬ",
        "1. Откройте деталь, нажмите «+ Импорт» и выберите файл.",
        "2. «Подгонка»: сдвиг, размер, поворот, зеркало. Деталь можно тянуть на персонаже.",
        "3. «Привязка»: часть тела, на которой держится деталь.",
        "4. Цвета: три квадрата рядом с деталью, как у обычных вещей: основной, второй, линия. " +
        "Они красят сразу все ваши детали этого типа. «Цвета картинки» в «Подгонка» → «Цвета» вернут исходные.",
        "",
        "ФОРМАТ",
        "PNG с прозрачным фоном (лучше всего), PSD (RGB, сведённое изображение) или SVG.",
        "",
        "РАЗМЕР",
        $"Рекомендуем для «{place.Category?.Name}»: {SizeAdvice(place.CategoryNumber)}. Игра сама подгонит картинку под деталь.",
        "Количество и размер файла не ограничены, но большие картинки занимают больше памяти. " +
        "В «Код персонажа» помещается до 24 МБ картинок.",
        "",
        "НА ПЕРСОНАЖЕ",
        "Деталь двигается и принимает позы вместе с персонажем, как обычная вещь."), 18, 54, 552, 378, 13, align: "left");
}
