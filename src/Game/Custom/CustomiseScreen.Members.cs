namespace Plumiver.Game;

// What stands on the tabs; a tab that is not open has none of it.
[Members("""
    # On every tab
    MovieClip    closebt studiobt fadex char
    ItemPicker   opencustom

    # Rows of parts: the row itself, preview, picker button, arrows, text, colour buttons
    MovieClip    {fronthair,rearhair,backhair,ponytail,ahoge}{x,show,bt} {eyes,pupil,mouth,eyebrows,glasses}{x,show,bt}
    MovieClip    accx accessoryshow accessorybt {shirt,sleeves,pants,belt,gloves,shoes}{x,show,bt}
    MovieClip    {hat,other,scarf,cape,wings,tail}{x,show,bt} frontweaponx weaponshow frontweaponbt {backweapon,shield}{x,show,bt}
    MovieClip    {left,right}{fronthair,rearhair,backhair,ponytail,ahoge,eyes,pupil,mouth,eyebrows,glasses,accessory}bt
    MovieClip    {left,right}{shirt,sleeves,pants,belt,gloves,shoes,hat,other,scarf,cape,wings,tail}bt
    MovieClip    {left,right}{frontweapon,backweapon,shield}bt
    MovieClip    {glasses,accessory,shirt,sleeves,pants,belt,gloves,shoes,hat,other,scarf,cape,wings,tail}colorbt{1..2}
    MovieClip    {frontweapon,backweapon,shield}colorbt{1..2}
    TextField    {fronthair,rearhair,backhair,ponytail,ahoge,eyes,pupil,mouth,eyebrows,glasses,accessory}txt
    TextField    {shirt,sleeves,pants,belt,gloves,shoes,hat,other,scarf,cape,wings,tail,frontweapon,backweapon,shield}txt

    # Hair colours, and the tools of the face
    MovieClip    haircolor haircolor{alt,fade,acc} haircolorbt haircoloraltbt fadehaircolorbt acchaircolorbt
    MovieClip    {left,right}{eye,pupil}colorbt eyecambt highbt wink{left,right}bt
    TextField    winkx

    # Body
    MovieClip    boybt girlbt genderx heightx blushx {left,right}{height,blush}bt skincolor skincolorbt
    MovieClip    stancebt posex allrandombt allrandombt2 randomallbt colorpresetsbt
    BodyPosePicker posesgo
    HeadShapes   secretx
    SchemePicker setcolors
    TextField    heighttxt blushtxt stancetxt

    # Presets
    MovieClip    presetx{1..12} presetbt{1..12} preset{left,right}bt
    TextField    pagex
    Value        addnum maxpresetpage

    # Profile
    MovieClip    namex namebt relationshipx relationshipbt personalityx personbt occupationx occubt
    TitlePicker  relationgo
    MovieClip    editbt viewprofilebt elementx rarityx coverup randomnamebt
    NameEntry    typename
    ProfileSheet infoopen
    Value        maxboynames maxgirlnames rndname

    # Random styles and colours
    MovieClip    random{hair,face,clothes,other,weapon}{bt,colbt}
    Value        randomchance{1..6} randomcolor{1..42} randomcolorx{1..42} randomcol randomcol{2..6}
    """)]
partial class CustomiseScreen;
