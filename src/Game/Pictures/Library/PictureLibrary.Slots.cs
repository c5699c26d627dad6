namespace Plumiver.Game;

/// <summary>The pictures of one character, apart from any slot: keys go without the slot, as "12:0" and "bg:0".</summary>
/// <param name="Assign">Its placements.</param>
/// <param name="Profiles">How its earlier pictures were at each place.</param>
readonly record struct SlotPictures(AsObject? Assign, AsObject? Profiles);

/// <summary>A character's pictures as a whole, for swaps, slot pages and share codes. Nothing here persists.</summary>
partial class PictureLibrary
{
    /// <summary>Where the game's save keeps the characters of the slot pages that don't show.</summary>
    public const string SlotPagesKey = "gzsSlotPagesV1";

    /// <summary>Copies of all that a slot has.</summary>
    public SlotPictures Take(int slot) => new(CopyOut(OnCharacters, slot), CopyOut(Profiles, slot));

    /// <summary>Copies of the pictures that a character shows, for whoever else is to see it.</summary>
    public AsObject TakeSeen(int slot)
    {
        var worn = Take(slot).Assign!;
        foreach (string place in worn.MemberKeys())
            if (Placement.Of(worn[place]) != null && At(PictureKeys.SlotPrefix(slot) + place) == null) worn.DeleteMember(place);
        return worn;
    }

    /// <summary>Replaces all that a slot has by copies of these.</summary>
    public void Put(int slot, SlotPictures pictures)
    {
        Replace(OnCharacters, slot, pictures.Assign);
        Replace(Profiles, slot, pictures.Profiles);
    }

    AsPlain CopyOut(AsObject map, int slot)
    {
        string prefix = PictureKeys.SlotPrefix(slot);
        var copies = new AsPlain();
        foreach (string key in KeysIn(map, prefix)) copies[key[prefix.Length..]] = Copy(map[key]);
        return copies;
    }

    void Replace(AsObject map, int slot, AsObject? entries)
    {
        string prefix = PictureKeys.SlotPrefix(slot);
        foreach (string key in KeysIn(map, prefix)) map.DeleteMember(key);
        foreach (string key in entries?.MemberKeys() ?? []) map[prefix + key] = Copy(entries![key]);
    }

    /// <summary>A copy of the whole library, for <see cref="RollBack"/>.</summary>
    public AsObject Backup() => Copy(Data).Object!;

    /// <summary>Goes back to a backup. Numbers given out since stay taken: the caches still know their pictures.</summary>
    public void RollBack(AsObject backup)
    {
        backup["next"] = Data["next"];
        Record = backup;
    }

    // a character that came back with a picture that is gone could not be shared any more
    void DropFromSlotPages(string id)
    {
        if (game.save1?.data[SlotPagesKey].Object?["pages"].Object is not { } pages) return;

        foreach (var character in pages.MemberValues().SelectMany(Rt.Values))
        {
            DropId(character.Object?["assign"].Object, id);
            ForgetProfiles(character.Object?["profiles"].Object, id);
        }
        game.Settings.Flush();
    }
}
