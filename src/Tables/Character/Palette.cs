namespace Plumiver.Tables;

/// <summary>Numbered colours, each with the outline that goes with it. Records hold a colour as the text "0xEFFFD0".</summary>
sealed class Palette
{
    /// <summary>What a part without a colour holds, and the outline of a colour that has none of its own.</summary>
    public const string None = "0x000000";

    /// <summary>Hair, eyes and clothes. The last one stands for no colour; the one before it is the darkest to choose.</summary>
    public static readonly Palette Main = new("""
        EFFFD0/6B7742 D2FFCB/4C7043 D0FFFD/447274 D4E4FF/495770 E6D9FF/4E4D72 FCD0FF/695377 FFD0E2/6D5166 FFD2D2/794747
        FFE5CB/6B4D39 FFF7D2/77583C E2FF95/414A20 95FF99/244A20 9AFFF6/1C4448 98CEFF/212E4D AAA3FF/2E2151 ECA8FF/4D2151
        FFA6DB/41192A FFA8A8/4F1919 FFD2A6/4D2913 FFF9A3/433110 B4E235/2A350C 33E23A/0C380E 33EEDE/0C3A36 30AAEE/081F2C
        8D41EC/190B2A FA5BE3/2A0F26 FA5E91/3F1929 FA5959/3A1313 FAA24B/3A2511 FAEF5B/33270A 67701F/141905 077010/061C07
        068387/051917 2A43AB/030E15 612D9F/10071C 9C2D97/10050E A02858/200C15 912020/230B0B B86423/1C1108 BD9D35/171104
        394303/000000 003C19/000000 004354/000000 072C78/000000 401171/000000 710867/000000 6B143F/000000 6B0F0F/000000
        772D08/000000 64450A/000000 9EB461/474D29 5DA171/2B3F26 509598/2A4648 557BA6/2A3341 765299/2E2E4A AA5E99/412E4A
        A05473/3A232F A04D4D/4A2C2C A06D4D/3C2F27 A0914D/3F3022 767B46/242715 426F4E/172315 43686A/162527 4A5A77/1B212A
        685177/1A1A2A 986184/291D2E 885467/1E1218 7A484C/201313 6E483D/1C1512 817344/201811 42482E/11120A 3A5440/070B07
        364B4B/091012 353D4F/0C0E12 413750/0E0E17 4C3544/171019 4B313A/0B0709 4A2E2F/120B0B 4C352D/150F0D 4D472E/120E09
        F7D0B1/584437 BF9A80/3A2921 896751/1C130F 4A382D/090605 382A1F/000000 FFFFFF/4F4F4F C6C6C6/383838 8A8A8A/2C2C2C
        434343/020202 272727/000000 FFF5AF/A6874A FFDF8E/986E30 FFDE72/794924 75F7C8/2A7B67 40BF8A/0C4139 0E795E/041914
        CCD9A9/6C724F A9D9AD/51724E ABD9D7/506D72 ABC3D9/495E72 ACA9D9/4D4872 CFADD9/6D4A72 D9B1C9/724D61 D9A5A5/723F3F
        D9B9A5/725242 D9D5A5/72623C A3958D/54453F B3F7F1/69A1B4 6C71A4/1C1E31 4C97D9/1F3C64 5478E0/15214F 724FC6/251E5B
        9147BE/3D1D56 BE4989/481932 BE2843/4F101B EFE3E3/464140 F5DBC6/56473F D9A687/483527 AFBED9/494F5B 020202/020202
        000000
        """);

    public static readonly Palette Skin = new("""
        FFFBEE/7B7368 FFF0E2/7B655B FFE5D4/58463B FFDCC6/4A392F FFD1BB/5B413A FCCCAD/6D5344 E7DCC7/706559 DBCFB8/4A433B
        D5A385/513A2E FFBB7B/513320 FFF1C2/726850 E5D09D/4D4634 C2AA97/544941 A88B79/3F322D 8C7164/2E241E 6B5649/1E1814
        584032/150F0B 412D23/000000 271D18/000000 1C1511/000000 D0F3FF/3A4C54 A1C3FF/384A62 B8FFC3/3D6244 57BB66/173C1B
        FFC9D5/64444D DE6969/5F2727 FF8E48/693319 F6FFAA/727141 DBCE70/74592F B6C1E2/48556D 8A95D7/434869 4960A1/1C284D
        80E7C8/2F6D64 24723F/0C2715 FF77E7/582950 A63B3B/4F1C1C C95022/701A10 FFDC3A/54430D A87F31/483615 7F879F/3B3F4A
        2536E5/111869 2C8BF3/113964 31FFF9/0A5456 B1FF4A/3A5417 D2B4FF/645579 FF2C2C/5D1010 FFFFFF/A1A1A1 C4CBD2/5B5E62
        2F2F33/000000 101010/000000
        """);

    readonly (Value Colour, Value Outline)[] swatches;

    /// <param name="table">Colour and outline of each number, from 1 on.</param>
    Palette(string table) => swatches = [.. table.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(s => s.Split('/'))
        .Select(s => ((Value)$"0x{s[0]}", s.Length > 1 ? (Value)$"0x{s[1]}" : default))];

    public int Count => swatches.Length;

    /// <summary>The colour of that number, or undefined.</summary>
    public Value Colour(Value number)
    {
        int i = number.Int;
        return i >= 1 && i <= Count && number == i ? swatches[i - 1].Colour : default;
    }

    /// <summary>The number of that colour, or 0. A colour may be a text or its number.</summary>
    public int Number(Value colour) => Array.FindIndex(swatches, s => s.Colour == colour) + 1;

    /// <summary>The outline of a colour. One that the player mixed has none of its own: black.</summary>
    public Value Outline(Value colour)
    {
        int number = Number(colour);
        return number > 0 && !swatches[number - 1].Outline.IsUndefined ? swatches[number - 1].Outline : None;
    }
}
