/*
 * Declares the studio's clips and state on the main timeline and hands frame 30 to the studio
 * screen. A name with a range in braces stands for a numbered family. Families such as
 * scenechat{1..8} hold the scene being edited, which the studio's panels read and write directly;
 * those with a second number hold the saved scenes, so scenechat3x2 belongs to character 3 in
 * saved scene 2. The single proppick is the place of the edited prop, while the family
 * proppick{1..10} holds the item in each place.
 */
namespace Plumiver.Game;

// The studio.
[Members("""
    # On the stage: studio
    MovieClip    botx char{1..8} chattest groundtouch prop{1..10}
    StageBackgroundPicker bgscenego
    ChatPanel    chatscenego
    EditModePanel editmodego
    StudioPosePicker posesgo
    PropsPicker  propsgo
    MovieClip    scenehider topblack topscene
    SceneSlots   savesgo

    # Studio working state
    Value        chatheight chatscaler chatscalery chatscaleextra{1..8} savemode scenescaler{1..8} sceneselectchar

    # Studio scene editor
    Value        leavestudio scenehide editmode editprop proppick totalprops scenescalery{1..8}
    TextFormat   myFormatz{1..8}
    Value        doone sideopen posesopen

    # The studio scene being edited
    Value        scenebg scenerotation{1..8} sceneflip{1..8} scenechar{1..8} scenehidechat{1..8} scenebubble{1..8}
    Value        scenechat{1..8} sceneemote{1..8} sceneheight{1..8} scenetextcolor{1..8} scenebubblecolor{1..8}
    Value        xpos{1..8} ypos{1..8} propxpos{1..10} propypos{1..10} proppick{1..10} propon{1..10} propflip{1..10}
    Value        propheight{1..10}

    # Studio scenes: the nine saved scenes
    Value        scenebgx{1..9} scenerotation{1..8}x{1..9} sceneflip{1..8}x{1..9} scenechar{1..8}x{1..9}
    Value        scenehidechat{1..8}x{1..9} scenebubble{1..8}x{1..9} scenechat{1..8}x{1..9} sceneemote{1..8}x{1..9}
    Value        sceneheight{1..8}x{1..9} scenetextcolor{1..8}x{1..9} scenebubblecolor{1..8}x{1..9} xpos{1..8}x{1..9}
    Value        ypos{1..8}x{1..9} propxpos{1..10}x{1..9} propypos{1..10}x{1..9} proppick{1..10}x{1..9}
    Value        propon{1..10}x{1..9} propflip{1..10}x{1..9} propheight{1..10}x{1..9} stance{1..8}x{1..9}
    """)]
partial class MainTimeline
{
    // Built on first use and then kept, so the panels and frame 30 share one selection and one
    // scene.
    [Exposed] internal StudioScreen Studio => field ??= new(this);

    public void frame30() => Enter(Studio);
}
