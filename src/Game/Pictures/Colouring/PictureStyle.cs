namespace Plumiver.Game;

/// <summary>
/// The colours of a placed picture, as a view of its stored record. A picture follows its item, keeps its own colours, or has
/// those that the player gave it; the last two hold only until the item's colours change. Setting null removes a member.
/// </summary>
readonly struct PictureStyle(AsObject record)
{
    public bool Follow { get => record["follow"].Same(true); set => Set("follow", value ? true : Value.Undefined); }

    /// <summary>The key of the item's colours when the picture stopped following them.</summary>
    public string? Origin { get => record["origin"].Text; set => Set("origin", value); }

    public bool Preserve { get => record["preserveColors"].Same(true); set => Set("preserveColors", value ? true : Value.Undefined); }

    /// <summary>The key of the item's colours when the player chose to keep the picture's own.</summary>
    public string? PreserveKey { get => record["preserveKey"].Text; set => Set("preserveKey", value); }

    /// <summary>A copy: assign it again to change a rule.</summary>
    public ColourRule[]? Rules
    {
        get => StoredRules?.Select(ColourRule.Read).ToArray();
        set => Set("colors", value == null ? null : ColourRule.ToArray(value));
    }

    /// <summary>The one colour that the whole picture is painted in.</summary>
    public uint? Paint
    {
        get => record["paint"].IsNothing ? null : record["paint"].UInt & Rgb.White;
        set => Set("paint", value ?? Value.Undefined);
    }

    /// <summary>The rules as the record holds them.</summary>
    public AsArray? StoredRules => record["colors"].As<AsArray>();

    void Set(string name, Value value) => record.SetOrDelete(name, value);

    /// <summary>Whether every member that the record has is of its kind: records arrive in share codes too.</summary>
    public bool IsSound =>
        record["follow"] is { IsNothing: true } or { IsBool: true } &&
        record["preserveColors"] is { IsNothing: true } or { IsBool: true } &&
        record["origin"] is { IsNothing: true } or { IsText: true } &&
        record["preserveKey"] is { IsNothing: true } or { IsText: true } &&
        IsColour(record["paint"]) &&
        (record["colors"].IsNothing || StoredRules?.All(IsRule) == true);

    static bool IsColour(Value value) => value.IsNothing || value.IsNumeric;
    static bool IsRule(Value value) => value.Is(out AsPlain? rule) && IsColour(rule["src"]) && IsColour(rule["dst"]);

    /// <summary>Notes the item's colours when they are first seen, and follows again once they differ. True when the record changed.</summary>
    /// <param name="item">Null for backgrounds, props and blush.</param>
    public bool Settle(ItemColours? item)
    {
        if (Preserve)
        {
            if (PreserveKey is not { } kept)
            {
                PreserveKey = item?.Key ?? "";
                return true;
            }
            if (item?.HasKey(kept) ?? kept == "") return false;

            Preserve = false;
            PreserveKey = Origin = null;
            Follow = true;
            return true;
        }

        if (item is not { } colours || Follow) return false;
        if (Origin is not { } origin)
        {
            Origin = colours.Key;
            return true;
        }
        if (colours.HasKey(origin)) return false;

        // the player's colours were chosen to go with an item that now looks different
        Follow = true;
        Origin = null;
        Rules = null;
        Paint = null;
        return true;
    }

    /// <summary>Whether the picture takes the item's colours, for which it needs its anchors.</summary>
    public bool Follows(ItemColours? item) => item != null && Follow && !Preserve;

    /// <summary>What is to be done to the picture of a settled record; null when it shows as it is.</summary>
    /// <param name="previous">The last answer. It is given again while it holds, so a steady step allocates nothing.</param>
    public Recolouring? Recipe(ItemColours? item, Anchors? anchors, Recolouring? previous = null)
    {
        if (Preserve) return null;
        if (Follows(item))
        {
            if (anchors == null) return null;
            return previous is ItemRecolouring last && last.Anchors == anchors && last.Colours == item
                ? last
                : new ItemRecolouring(anchors.Value, item!.Value);
        }

        if (previous is ManualRecolouring manual && manual.Paint == Paint && HasRules(manual.Rules)) return manual;
        return Paint != null || AnyRuleChanges ? new ManualRecolouring(Rules ?? [], Paint) : null;
    }

    bool HasRules(ColourRule[] rules)
    {
        var stored = StoredRules;
        if (rules.Length != (stored?.length ?? 0)) return false;

        for (int i = 0; i < rules.Length; i++)
            if (ColourRule.Read(stored![i]) != rules[i]) return false;
        return true;
    }

    bool AnyRuleChanges
    {
        get
        {
            var stored = StoredRules;
            for (int i = 0; i < stored?.length; i++)
                if (ColourRule.Read(stored[i]).Changes) return true;
            return false;
        }
    }
}
