using System.Globalization;

namespace Plumiver.Tables;

/// <summary>The ready-made characters: a name and 76 numbers each, in the order of the preset record.</summary>
static class Presets
{
    /// <summary>A number that means "everything alike", to begin from nothing.</summary>
    public const int Blank = 999;

    /// <summary>The fields through which a preset passes, each with the attribute that it sets.</summary>
    public static readonly (string Field, CharacterAttribute Attribute)[] Record =
    [
        .. """
        pname=namex pgend=gender pfron=fronthair prear=rearhair pback=backhair ppony=ponytail pahog=ahoge peyes=eyes
        ppupi=pupil pbrow=eyebrows pmout=mouth pblus=blush pglas=glasses pacce=accessory phat=hat pothe=other
        pheig=heightx pstan=stance pshir=shirt ppant=pants pbelt=belt pglov=gloves pshoe=shoes pslee=sleeves pcape=cape
        pscar=scarf pwing=wings ptail=tail pweap=weapon pbwep=backweapon pshie=shield phairc=haircolor peye1c=eye1color
        peye2c=eye2color ppup1c=pupil1color ppup2c=pupil2color pglasc=glassescolor paccec=accessorycolor phatc=hatcolor
        pothec=othercolor pshirc=shirtcolor ppantc=pantscolor pbeltc=beltcolor pglovc=glovescolor pshoec=shoescolor
        psleec=sleevescolor pcapec=capecolor pscarc=scarfcolor pwingc=wingscolor ptailc=tailcolor pweapc=weaponcolor
        pbwepc=backweaponcolor pshiec=shieldcolor pskinc=skincolor phaira=haircoloralt pglasa=glassescoloralt
        paccea=accessorycoloralt phata=hatcoloralt pothea=othercoloralt pshira=shirtcoloralt ppanta=pantscoloralt
        pbelta=beltcoloralt pglova=glovescoloralt pshoea=shoescoloralt psleea=sleevescoloralt pcapea=capecoloralt
        pscara=scarfcoloralt pwinga=wingscoloralt ptaila=tailcoloralt pweapa=weaponcoloralt pbwepa=backweaponcoloralt
        pshiea=shieldcoloralt phairf=haircolorfade phairr=haircoloracc ptrait=trait pjob=job prelat=relationship
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('='))
            .Select(pair => (pair[0], CharacterRecord.Named(pair[1]))),
    ];

    /// <summary>The highest stance that a preset may have; one with a higher number stands still instead.</summary>
    public const int LastStance = 205;

    static readonly Lazy<Dictionary<int, Value[]>> rows = new(() => Read(DataFile.Text("presets.txt")));

    /// <summary>The numbers that have a character: 1 to 119 and 151 to 750.</summary>
    public static IEnumerable<int> Numbers => rows.Value.Keys;

    /// <summary>The values of a preset in the order of the record, or null.</summary>
    public static Value[]? Find(Value number)
    {
        double n = number.Number;
        if (n == Blank) return [.. Record.Select(r => r.Field switch { "pname" => "CharacterName", "phairf" => 88, "phairr" => 90, _ => (Value)99 })];
        return n == (int)n ? rows.Value.GetValueOrDefault((int)n) : null;
    }

    // "12 Suri: 1 8 6 ..."
    public static Dictionary<int, Value[]> Read(string list)
    {
        Dictionary<int, Value[]> all = [];
        foreach (string line in DataFile.Rows(list))
        {
            int space = line.IndexOf(' '), colon = line.LastIndexOf(':');
            Value[] row = [line[(space + 1)..colon], .. line[(colon + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => (Value)Number(n))];
            if (row.Length != Record.Length) throw new InvalidDataException($"Preset {line[..colon]} has {row.Length} values, not {Record.Length}");
            all.Add(Number(line[..space]), row);
        }
        return all;
    }

    static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);
}
