/*
 * Gives the main timeline the members that life mode works with, and the controllers that fill
 * them. In the Members table a range in braces stands for one member per number: npcchar{1..2} is
 * npcchar1 and npcchar2, which code reaches as npcchar[slot]. namenpc and travelnpc run over the
 * numbers of residents instead, up to 150. When a place changes, WorldMap writes npcchar, npcxpos
 * and npcflip, and Townsfolk reads them to fill the records and place the figures.
 */
namespace Plumiver.Game;

// Life mode: the town and its people.
[Members("""
    # On the stage: life mode
    MovieClip    box cantchat lifebts npc{1..2} spawn{1..5} teleleftbt telemidbt telemidleftbt
    ChatWindow   npcchatgo
    FriendList   statusgo
    MovieClip    telemidrightbt telerightbt travelbt walkbox
    TravelMap    travelopen

    # Life mode
    Value        npcxpos{1..2} clickpointa scaleme portalpick quicktimer oldmusicpick namenpc{1..150} travelnpc{1..150}
    Value        npcflip{1..2}

    # Non-player characters: friendship levels
    Value        ulevel{1..150} xpneed{1..150} xphigh{1..150}

    # Non-player characters
    Value        npcpresetx{1..2} npcorderx{1..2} npcfavgiftx{1..2} npcmsg{1..3}x{1..2} npctalk{1..5}x{1..2}
    Value        npcask{1..10}x{1..2} npcgiftmsg{1..3}x{1..2} npcgiftbest{1..3}x{1..2} npcgiftnorm{1..3}x{1..2}
    Value        npcquizx{1..2} npcquestion{1..10}x{1..2} npcanswer{1..10}x{1..2} npcb{1..3}x{1..10}x{1..2}
    Value        npccorrect{1..3}x{1..2} npcallcorrectx{1..2} npcwrongx{1..2} npcchar{1..2} npcload

    # Records of the two non-player characters
    Value        npcnamex{1..2} npcjob{1..2} npctrait{1..2} npcrelationship{1..2} npcgender{1..2} npcfronthair{1..2}
    Value        npcrearhair{1..2} npcbackhair{1..2} npcponytail{1..2} npcahoge{1..2} npceyes{1..2} npceyebrows{1..2}
    Value        npcpupil{1..2} npcmouth{1..2} npcblush{1..2} npcglasses{1..2} npcaccessory{1..2} npchat{1..2}
    Value        npcother{1..2} npcheightx{1..2} npcstance{1..2} npcshirt{1..2} npcsleeves{1..2} npcpants{1..2}
    Value        npcbelt{1..2} npcgloves{1..2} npcshoes{1..2} npccape{1..2} npcscarf{1..2} npcwings{1..2} npctail{1..2}
    Value        npcweapon{1..2} npcbackweapon{1..2} npcshield{1..2} npchaircolor{1..2} npceye1color{1..2}
    Value        npceye2color{1..2} npcpupil1color{1..2} npcpupil2color{1..2} npcglassescolor{1..2}
    Value        npcaccessorycolor{1..2} npchatcolor{1..2} npcothercolor{1..2} npcshirtcolor{1..2} npcsleevescolor{1..2}
    Value        npcpantscolor{1..2} npcbeltcolor{1..2} npcglovescolor{1..2} npcshoescolor{1..2} npccapecolor{1..2}
    Value        npcscarfcolor{1..2} npcwingscolor{1..2} npctailcolor{1..2} npcweaponcolor{1..2} npcbackweaponcolor{1..2}
    Value        npcshieldcolor{1..2} npcskincolor{1..2} npchaircoloralt{1..2} npcglassescoloralt{1..2}
    Value        npcaccessorycoloralt{1..2} npchatcoloralt{1..2} npcothercoloralt{1..2} npcshirtcoloralt{1..2}
    Value        npcsleevescoloralt{1..2} npcpantscoloralt{1..2} npcbeltcoloralt{1..2} npcglovescoloralt{1..2}
    Value        npcshoescoloralt{1..2} npccapecoloralt{1..2} npcscarfcoloralt{1..2} npcwingscoloralt{1..2}
    Value        npctailcoloralt{1..2} npcweaponcoloralt{1..2} npcbackweaponcoloralt{1..2} npcshieldcoloralt{1..2}
    Value        npchaircolorfade{1..2} npchaircoloracc{1..2} npceyehigh{1..2} npceyecam{1..2} npceyewink{1..2}
    Value        npchead{1..2} npcchin{1..2}
    """)]
partial class MainTimeline
{
    // Built at the first read and kept from then on, like the three below.
    [Exposed] internal LifeScreen Life => field ??= new(this);
    [Exposed] internal Portals Portals => field ??= new(this);
    // Has to stay one object, since it remembers the dialogue it has made for each resident.
    [Exposed] internal Townsfolk Townsfolk => field ??= new(this);
    // One for the whole timeline: Type first completes the text still being typed and stops its
    // timer, so a second text never runs beside the first.
    internal Typewriter Typewriter => field ??= new();

    public void frame52() => Enter(Life);
    // Writes entry 0 of the placeholders over the record of slot 1, whatever place is showing;
    // slot 2 keeps what it has.
    public void frame56() => Townsfolk.WritePlaceholder(slot: 1);
}
