/*
 * Keeps the attributes of the character slots, the preset record and the colours of figures and
 * portraits as flat, numbered fields, and lets code use them by attribute through a Character.
 * Slot and Townsperson build a record on the first request for a number and keep it. PlaceOf turns
 * each attribute's field name into a place in the shared slots. Chosen reads the slot field anew
 * at each access, so set that field before calling updatechar, which has HomeFigure draw that
 * character on the Rig. Portrait and PresetDresser reach fields by composed or listed names, so a
 * renamed field breaks lookups that no type check covers.
 */
namespace Plumiver.Game;

// The characters: their records lie among these fields, and code reaches them as a Character.
[Members("""
    # Character slots 1 to 20; 21 is scratch space for a swap
    Value        bg{1..21} shadow{1..21} slot namex{1..21} job{1..21} trait{1..21} relationship{1..21} gender{1..21}
    Value        fronthair{1..21} rearhair{1..21} backhair{1..21} ponytail{1..21} ahoge{1..21} eyes{1..21}
    Value        eyebrows{1..21} pupil{1..21} mouth{1..21} blush{1..21} glasses{1..21} accessory{1..21} hat{1..21}
    Value        other{1..21} heightx{1..21} stance{1..21} shirt{1..21} sleeves{1..21} pants{1..21} belt{1..21}
    Value        gloves{1..21} shoes{1..21} cape{1..21} scarf{1..21} wings{1..21} tail{1..21} weapon{1..21}
    Value        backweapon{1..21} shield{1..21} haircolor{1..21} eye1color{1..21} eye2color{1..21} pupil1color{1..21}
    Value        pupil2color{1..21} glassescolor{1..21} accessorycolor{1..21} hatcolor{1..21} othercolor{1..21}
    Value        shirtcolor{1..21} sleevescolor{1..21} pantscolor{1..21} beltcolor{1..21} glovescolor{1..21}
    Value        shoescolor{1..21} capecolor{1..21} scarfcolor{1..21} wingscolor{1..21} tailcolor{1..21}
    Value        weaponcolor{1..21} backweaponcolor{1..21} shieldcolor{1..21} skincolor{1..21} haircoloralt{1..21}
    Value        glassescoloralt{1..21} accessorycoloralt{1..21} hatcoloralt{1..21} othercoloralt{1..21}
    Value        shirtcoloralt{1..21} sleevescoloralt{1..21} pantscoloralt{1..21} beltcoloralt{1..21}
    Value        glovescoloralt{1..21} shoescoloralt{1..21} capecoloralt{1..21} scarfcoloralt{1..21} wingscoloralt{1..21}
    Value        tailcoloralt{1..21} weaponcoloralt{1..21} backweaponcoloralt{1..21} shieldcoloralt{1..21}
    Value        haircolorfade{1..21} haircoloracc{1..21}

    # Character slots: the last attributes of the character record
    Value        eyehigh{1..21} eyecam{1..21} eyewink{1..21} head{1..21} chin{1..21} elementx{1..21} rarityx{1..21}
    Value        answer1x{1..21} answer2x{1..21} answer3x{1..21} answer4x{1..21}
    Value        answer5x{1..21} answer6x{1..21} answer7x{1..21} answer8x{1..21}

    # Preset record
    Value        pname pgend pfron prear pback ppony pahog peyes ppupi pbrow pmout pblus pglas pacce phat pothe pheig
    Value        pstan pshir ppant pbelt pglov pshoe pslee pcape pscar pwing ptail pweap pbwep pshie phairc peye1c peye2c
    Value        ppup1c ppup2c pglasc paccec phatc pothec pshirc ppantc pbeltc pglovc pshoec psleec pcapec pscarc pwingc
    Value        ptailc pweapc pbwepc pshiec pskinc phaira pglasa paccea phata pothea pshira ppanta pbelta pglova pshoea
    Value        psleea pcapea pscara pwinga ptaila pweapa pbwepa pshiea phairf phairr ptrait pjob prelat pickpreset

    # Outline colours
    Value        skinoutline hairoutline eye1outline eye2outline pupil1outline pupil2outline skinoutline{1..8}
    Value        hairoutline{1..8} eye1outline{1..8} eye2outline{1..8} pupil1outline{1..8} pupil2outline{1..8}

    # Colours of the figure on screen and of the portraits
    Color        colordisplay{1..12} skinpreview skinpreview{1..20} fadepreview fadepreview{1..20} altpreview
    Color        altpreview{1..20} hairpreview hairpreview{1..20} eye1preview eye2preview eye1preview{1..20}
    Color        eye2preview{1..20} skinpreviewx{1..5} fadepreviewx{1..5} altpreviewx{1..5} hairpreviewx{1..5}
    Color        eye1previewx{1..5} eye2previewx{1..5} cx{1..5} eye1c{1..2} eye2c{1..2} pupil1c{1..2} pupil2c{1..2}
    Color        glassesc{1..3} accessoryc{1..3} skinc{1..2} shirtc{1..3} sleevesc{1..3} pantsc{1..3} glovesc{1..3}
    Color        shoesc{1..3} beltc{1..3} hatc{1..3} otherc{1..3} scarfc{1..3} capec{1..3} wingsc{1..3} tailc{1..3}
    Color        weaponc{1..3} backweaponc{1..3} shieldc{1..3}

    # Colours of studio characters and skit speakers, by their number
    Color        skinc{1..2}x{0..8} cx{1..5}x{0..8} eye1c{1..3}x{0..8} eye2c{1..3}x{0..8} pupil1c{1..3}x{0..8}
    Color        pupil2c{1..3}x{0..8} glassesc1x{0..8} glassesc3x{0..8} accessoryc1x{0..8} accessoryc3x{0..8}
    Color        hatc1x{0..8} hatc3x{0..8} otherc1x{0..8} otherc3x{0..8} shirtc1x{0..8} shirtc3x{0..8} sleevesc1x{0..8}
    Color        sleevesc3x{0..8} pantsc1x{0..8} pantsc3x{0..8} beltc1x{0..8} beltc3x{0..8} glovesc1x{0..8}
    Color        glovesc3x{0..8} shoesc1x{0..8} shoesc3x{0..8} capec1x{0..8} capec3x{0..8} scarfc1x{0..8} scarfc3x{0..8}
    Color        tailc1x{0..8} tailc3x{0..8} wingsc1x{0..8} wingsc3x{0..8} weaponc1x{0..8} weaponc3x{0..8}
    Color        backweaponc1x{0..8} backweaponc3x{0..8} shieldc1x{0..8} shieldc3x{0..8} pcx{1..3} peye{1..2}c{1..3}
    Color        pglassesc{1..3} paccessoryc{1..3} pskinc{1..2} pshirtc{1..3} ppantsc{1..3} pglovesc{1..3} pshoesc{1..3}
    Color        pbeltc{1..3} pnecklacec{1..3} phatc{1..3} potherc{1..3} pscarfc{1..3} pcapec{1..3} pwingsc{1..3}
    Color        ptailc{1..3} pweaponc{1..3} pbackweaponc{1..3} pshieldc{1..3}
    """)]
partial class MainTimeline
{
    // Records by number, filled on demand by Slot and Townsperson, so that asking twice for a
    // number gives the same object. There are two tables because the numbers overlap: 1 is the
    // first slot in one and the first townsperson in the other. A number that is no slot gets an
    // entry as well.
    readonly Dictionary<int, Character> slotRecords = [], townRecords = [];

    // Made on first use and then kept. Its presetgo writes through Chosen or Townsperson and, on
    // the home map, ends in updatechar, so there a caller need not redraw the figure itself.
    [Exposed] internal PresetDresser Dresser => field ??= new(this);
    // Kept between drawings together with its painter. The pose it drew last is not in it but in
    // the field oldpose1, which ForgetPose sets to 0 to make the next drawing take the pose anew.
    internal HomeFigure Figure => field ??= new(this);

    /// <summary>Shows the character of the current slot as it is now.</summary>
    public void updatechar() => Figure.Draw();

    /// <summary>The figure itself; <c>char</c> only holds it.</summary>
    internal CharacterRig Rig => CharacterRig.In(@char);

    /// <summary>The same; null on the screens that have none.</summary>
    internal CharacterRig? TryRig => @char == null ? null : Rig;

    /// <summary>The character that the player is dressing.</summary>
    internal Character Chosen => Slot(slot.Int);

    /// <summary>The character of a slot, from 1 on. For a number that is no slot, all its attributes are undefined.</summary>
    internal Character Slot(int number) => slotRecords.GetValueOrDefault(number) ?? (slotRecords[number] = SlotRecord(number));

    /// <summary>One of the two people who stand in a place of the town.</summary>
    internal Character Townsperson(int number) => townRecords.GetValueOrDefault(number) ?? (townRecords[number] = TownRecord(number));

    // The record gets the slots and a rule for finding places, not a set of values. The rule
    // appends the number to the attribute's name: for slot 3, "haircolor" leads to the field
    // haircolor3. An attribute therefore needs a field of exactly that name in the list above.
    Character SlotRecord(int number) => new(slots, attribute => PlaceOf($"{attribute.Name}{number}"));

    // "npcanswer1x2" exists, but belongs to the quiz and not to a profile
    Character TownRecord(int number) =>
        new(slots, attribute => CharacterRecord.Looks.Contains(attribute) ? PlaceOf($"npc{attribute.Name}{number}") : -1);

    // The place of a field, or -1 when its number is not below SlotCount. TownRecord gives the
    // same -1 for an attribute outside the Looks, so -1 is the one sign for an attribute that has
    // no field behind it. Keep the bound: without it, a number past the end would pass for a place
    // in the slots.
    static int PlaceOf(string field) => memberNames[field] is < SlotCount and var place ? place : -1;
}
