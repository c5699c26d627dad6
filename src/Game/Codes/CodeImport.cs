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
    [Names("gshSlot")] public int TargetSlot;

    /// <summary>The whole text that was entered, which may be more than the dialog's field shows.</summary>
    [Names("gpvInput")] public string Entered = "";

    /// <summary>The dialog's field and status line; null while it is closed.</summary>
    [Names("gshText")] public TextField? Field;
    [Names("gshStatus")] public TextField? Status;

    [Names("gshStage")] public StagedCode? Staged;

    /// <summary>The staged code's pictures are being decoded.</summary>
    [Names("gshLoading")] public bool IsLoading;

    /// <summary>Grows with every drop, so that pictures which arrive for an earlier code are ignored.</summary>
    [Names("gshNonce")] public int Nonce;

    /// <summary>Why the last code was refused.</summary>
    [Names("gpvError")] public string Refusal = "";

    public bool IsReady => Staged != null && !IsLoading;

    string Input => Entered is { Length: > 0 } ? Entered : Field?.text ?? "";

    [Names("gshSetStatus")] public void SetStatus(string text) => Status?.text = text;

    // ---- checking ----

    // the last input that was unpacked beside the game, and what it holds; null while it is on its way
    (string Text, Func<Payload>? Payload) unpacked = ("", null);

    /// <summary>Has the input unpacked in the background. The check then takes no time to speak of.</summary>
    public void Unpack()
    {
        string text = Input;
        unpacked = (text, null);
        codes.Unpack(text, payload =>
        {
            if (unpacked.Text == text) unpacked = (text, payload);
        });
    }

    public bool IsUnpacked => unpacked.Payload != null || unpacked.Text != Input;

    [Names("gshCheck")]
    public void Check()
    {
        Drop();
        Refusal = "";
        try
        {
            var code = unpacked is (var text, { } payload) && text == Input ? codes.Check.Check(payload()) : codes.Read(Input);
            unpacked = ("", null);
            if (code.Pose != null && poses.IsFull) throw Throw.Error("каталог поз заполнен");
            Staged = new() { Code = code, text = Input, slot = TargetSlot };
        }
        catch (AsThrow refusal)
        {
            Refuse(refusal.Reason());
            return;
        }
        IsLoading = true;
        SetStatus("Проверяю изображения…");
        DecodePicture(0, Nonce);
    }

    void Refuse(string reason)
    {
        Drop();
        Refusal = reason;
        SetStatus("Код не принят: " + reason);
    }

    /// <summary>Decodes the staged pictures from that one on, one after another.</summary>
    [Names("gshDecode")]
    public void DecodePicture(int index, int nonce)
    {
        if (nonce != Nonce || Staged is not { } staged) return;
        if (index >= staged.Decoded.Length)
        {
            IsLoading = false;
            SetStatus($"Код проверен: «{staged.Code.Character.Name.ToString().Start(ShownName)}». Нажмите «Заменить слот» для подтверждения.");
            return;
        }

        var decoded = game.Pictures.Decoded;
        var png = staged.Code.Pictures[index].Png;
        int side = DecodedPictures.SideOf(staged.Code.Pictures[index].Category, decoded.SideFor(staged.Sizes));
        Stage.Current!.InBackground(() => DecodedPictures.ReadPng(() => new MemoryStream(png.ToArray()), side), picture =>
        {
            if (nonce != Nonce) return;
            if (picture == null)
            {
                Refuse("повреждённый PNG.");
                return;
            }
            staged.Decoded[index] = picture;
            DecodePicture(index + 1, nonce);
        }, _ =>
        {
            if (nonce == Nonce) Refuse("ошибка PNG.");
        });
    }

    [Names("gshDrop")]
    public void Drop()
    {
        Nonce++;
        IsLoading = false;
        Staged = null;
    }

    // ---- applying ----

    [Names("gshCommit")]
    public void Commit()
    {
        if (Staged is not { } staged || IsLoading || staged.slot != TargetSlot || staged.text != Input || !WholeSlots.IsSlot(TargetSlot))
        {
            SetStatus("Сначала вставьте и проверьте код.");
            return;
        }
        poses.Open();
        if (game.save1 == null || !game.Pictures.HasStore || poses.Store == null)
        {
            SetStatus("Сохранения недоступны: импорт отменён.");
            return;
        }

        Drop();
        var before = slots.Take(TargetSlot);
        var library = game.Pictures.Backup();
        var catalog = poses.Backup();
        if (TryApply(staged))
        {
            SetStatus($"Готово: персонаж скопирован в слот {TargetSlot}.");
            return;
        }

        game.Pictures.RollBack(library);
        poses.RollBack(catalog);
        SetStatus("Ошибка импорта; восстановлена предыдущая версия слота. Проверьте сохранение.");
        slots.Replace(TargetSlot, before);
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
    PictureAsset[] AddPictures(StagedCode staged)
    {
        var library = game.Pictures;
        var assets = new PictureAsset[staged.Code.Pictures.Count];
        foreach (var (index, picture) in staged.Code.Pictures.Index())
        {
            var png = new ByteArray(picture.Png.ToArray());
            var asset = library.Assets.FirstOrDefault(own => (own.Category, own.Width, own.Height) == (picture.Category, picture.Width, picture.Height)
                && library.Files.SizeOf(own) == png.length && codes.SameImage(library.Files.Read(own), png));
            if (asset.Record == null) library.Add(asset = library.NewAsset(picture.Category, picture.Name, "PNG", picture.Width, picture.Height, png));

            if (staged.Decoded[index] is { } decoded) library.Decoded.Offer(asset.Id, decoded);
            assets[index] = asset;
        }
        return assets;
    }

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
