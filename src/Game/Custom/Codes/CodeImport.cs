namespace Plumiver.Game;

/// <summary>A code that has passed the check and waits to be applied.</summary>
[Script]
sealed partial class StagedCode : AsObject
{
    /// <summary>What was checked, and for which slot.</summary>
    public required string text { get; init; }
    public required int slot { get; init; }

    public required CheckedCode Code { get; init; }

    /// <summary>Its pictures, as large as the memory has room for all of them.</summary>
    public PictureBitmap?[] Decoded => field ??= new PictureBitmap?[Code.Pictures.Count];
    public PictureSize[] Sizes => field ??= [.. Code.Pictures.Select(picture => new PictureSize(picture.Category, picture.Width, picture.Height))];
}

/// <summary>
/// Brings a friend's character into a slot, in two steps. The check changes nothing: it stages the code and decodes its
/// pictures. Applying it then replaces the slot whole, or leaves all as it was.
/// </summary>
sealed class CodeImport(CustomiseScreen screen, ShareCodes codes, WholeSlots slots, PoseCatalog poses) : Feature(screen)
{
    const int ShownName = 25;

    /// <summary>The slot that the code is for.</summary>
    public int gshSlot;

    /// <summary>The whole text that was entered, which may be more than the dialog's field shows.</summary>
    public string gpvInput = "";

    /// <summary>The dialog's field and status line; null while it is closed.</summary>
    public TextField? gshText, gshStatus;

    public StagedCode? gshStage;

    /// <summary>The staged code's pictures are being decoded.</summary>
    public bool gshLoading;

    /// <summary>Grows with every drop, so that pictures which arrive for an earlier code are ignored.</summary>
    public int gshNonce;

    /// <summary>Why the last code was refused.</summary>
    public string gpvError = "";

    /// <summary>What <see cref="gpvFullText"/> was asked last, and what it answered.</summary>
    public string? gpvLastIn, gpvLastOut;

    public bool IsReady => gshStage != null && !gshLoading;

    string Input => gpvInput is { Length: > 0 } ? gpvInput : gshText?.text ?? "";

    public void gshSetStatus(string text) => gshStatus?.text = text;

    /// <summary>The code in the input, a "PV4-" one turned into "PV3-"; empty when that fails.</summary>
    public string gpvFullText()
    {
        string code = CodeText.Locate(Input);
        if (code == gpvLastIn) return gpvLastOut ?? "";

        gpvLastIn = code;
        gpvError = "";
        try
        {
            return gpvLastOut = code.StartsWith("PV4-", StringComparison.Ordinal) ? codes.gpvToPV3(code) : code;
        }
        catch (AsThrow refusal)
        {
            gpvError = refusal.Reason();
            return gpvLastOut = "";
        }
    }

    // ---- checking ----

    public void gshCheck()
    {
        gshDrop();
        gpvError = "";
        try
        {
            var code = codes.Read(Input);
            if (code.Pose != null && poses.IsFull) throw Throw.Error("каталог поз заполнен");
            gshStage = new() { Code = code, text = Input, slot = gshSlot };
        }
        catch (AsThrow refusal)
        {
            Refuse(refusal.Reason());
            return;
        }
        gshLoading = true;
        gshSetStatus("Проверяю изображения…");
        gshDecode(0, gshNonce);
    }

    void Refuse(string reason)
    {
        gshDrop();
        gpvError = reason;
        gshSetStatus("Код не принят: " + reason);
    }

    /// <summary>Decodes the staged pictures from that one on, one after another.</summary>
    public void gshDecode(int index, int nonce)
    {
        if (nonce != gshNonce || gshStage is not { } staged) return;
        if (index >= staged.Decoded.Length)
        {
            gshLoading = false;
            gshSetStatus($"Код проверен: «{staged.Code.Character.Name.ToString().Start(ShownName)}». Нажмите «Заменить слот» для подтверждения.");
            return;
        }

        var decoded = game.Pictures.Decoded;
        var png = staged.Code.Pictures[index].Png;
        int side = DecodedPictures.SideOf(staged.Code.Pictures[index].Category, decoded.SideFor(staged.Sizes));
        Stage.Current!.InBackground(() => DecodedPictures.ReadPng(new MemoryStream(png.ToArray()), side), picture =>
        {
            if (nonce != gshNonce) return;
            if (picture == null)
            {
                Refuse("повреждённый PNG.");
                return;
            }
            staged.Decoded[index] = picture;
            gshDecode(index + 1, nonce);
        }, _ =>
        {
            if (nonce == gshNonce) Refuse("ошибка PNG.");
        });
    }

    public void gshDrop()
    {
        gshNonce++;
        gshLoading = false;
        gshStage = null;
    }

    // ---- applying ----

    public void gshCommit()
    {
        if (gshStage is not { } staged || gshLoading || staged.slot != gshSlot || staged.text != Input || !WholeSlots.IsSlot(gshSlot))
        {
            gshSetStatus("Сначала вставьте и проверьте код.");
            return;
        }
        poses.gpeInit();
        if (game.save1 == null || !game.Pictures.HasStore || poses.gpeStore == null)
        {
            gshSetStatus("Сохранения недоступны: импорт отменён.");
            return;
        }

        gshDrop();
        var before = slots.Take(gshSlot);
        var library = game.Pictures.Backup();
        var catalog = poses.Backup();
        if (TryApply(staged))
        {
            gshSetStatus($"Готово: персонаж скопирован в слот {gshSlot}.");
            return;
        }

        game.Pictures.RollBack(library);
        poses.RollBack(catalog);
        gshSetStatus("Ошибка импорта; восстановлена предыдущая версия слота. Проверьте сохранение.");
        slots.Replace(gshSlot, before);
    }

    bool TryApply(StagedCode staged)
    {
        try
        {
            var code = staged.Code;
            slots.Put(staged.slot, new(code.Character, code.Settings, new(Place(code, AddPictures(staged)), null)));
            if (code.Pose is { } pose) poses.Assign(staged.slot, poses.Add(new Pose(pose)));
            return slots.ShowAndSave();
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[code] not applied: {failure.Reason()}");
            return false;
        }
    }

    /// <summary>Gives the library those of the code's pictures that it lacks, and answers what all of them are there.</summary>
    PictureAsset[] AddPictures(StagedCode staged) => [.. staged.Code.Pictures.Select((picture, index) =>
    {
        var library = game.Pictures;
        var png = new ByteArray(picture.Png.ToArray());
        var asset = library.Assets.FirstOrDefault(own => (own.Category, own.Width, own.Height) == (picture.Category, picture.Width, picture.Height)
            && codes.gshSameImage(library.Files.gpaBytes(own), png));
        if (asset.Record == null) library.Add(asset = library.NewAsset(picture.Category, picture.Name, "PNG", picture.Width, picture.Height, png));

        if (staged.Decoded[index] is { } decoded) library.Decoded.Offer(asset.Id, decoded);
        return asset;
    })];

    /// <summary>The code's placements, for these pictures and on the items that its character wears.</summary>
    static AsPlain Place(CheckedCode code, PictureAsset[] assets)
    {
        var placements = new AsPlain();
        foreach (var (point, index, style) in code.Placements)
        {
            var asset = assets[index];
            var category = PictureCategory.Of(point.Category)!;
            style["id"] = asset.Id;
            style["cat"] = category.Number;
            style["nativeValue"] = code.Character[category.Attribute!].Int;

            // the sender's anchors belong to the picture: with them it takes the same colours here
            if (asset.Anchors == null && style["anchors"].Is(out AsArray? anchors) && anchors.Count == 3)
                asset.Anchors = new([.. anchors.Select(colour => (Value)colour.UInt)]);
            style.DeleteMember("anchors");

            placements[point.Key(1)[PictureKeys.SlotPrefix(1).Length..]] = style;
        }
        return placements;
    }
}
