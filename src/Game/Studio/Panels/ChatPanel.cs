/*
 * Draws a card for each character from the game's scene fields, and changes those fields as
 * buttons are pressed. Frame 2 wires the buttons and fills the cards; after that each change
 * writes its field first and then calls updatechat, which redraws from the fields. For a line or
 * an emote, the panel notes the character in textselect or emotepick and opens a nested panel,
 * which reads that number through IChatRows, stores the choice and calls updatechat itself.
 */
namespace Plumiver.Game;

/// <summary>A card for each character on the scene: its line, its emote, and what of them is hidden. The scene follows on closing.</summary>
[Symbol("chathpooen_5115"), Members("""
    MovieClip    chatx{1..8} closebt hideallbt resetallbt
    SceneEmotePicker emotego
    SceneLineEditor starttype
    TextFormat   myFormat{1..8}
    """)]
public sealed partial class ChatPanel : Screen, IChatRows
{
    /// <summary>
    /// Indexed by scenehidechat less one, so the order is fixed by the stored numbers: 3 shows
    /// "Chat".
    /// </summary>
    static readonly string[] hideLabels = ["None", "Name", "Chat", "All"];

    public Value emotepick { get; set; }
    public Value textselect { get; set; }

    public void frame1() => stop();

    public void frame2()
    {
        emotepick = 1;
        textselect = 0;
        OnPress(closebt, nameof(friendbtx));
        OnPress(resetallbt, nameof(resetallbtx));
        OnPress(hideallbt, nameof(hideallbtx));
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            // A format for each card, because a colour number that names none leaves a format the
            // colour it had.
            myFormat[n] = ColouredText.NewFormat();
            // Handlers are found by name: "chatbt" on card 3 gives "chatbtx3", which must match
            // the pattern on EditLine.
            foreach (string button in (ReadOnlySpan<string>)["emotebt", "hidebt", "chatbt"]) OnPress(chatx[n].Clip(button), $"{button}x{n}");
        }
        updatechat();
        avaupdate();
    }

    bool IsOnScene(int n) => game.scenechar[n] == Scene.OnScene;

    public void updatechat()
    {
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            var card = chatx[n];
            card.visible = IsOnScene(n);
            if (!card.visible) continue;

            if (Place.Among(hideLabels.Length, game.scenehidechat[n]) is { } hidden) card.Text("hidex").text = hideLabels[hidden - 1];
            card.Text("emotenone").text = game.sceneemote[n] > SceneChat.NoEmote ? "" : "None";
            card.Clip("emote").gotoAndStop(game.sceneemote[n]);
            SceneChat.Show(game, new(card.Clip("chatx")), n, myFormat[n], whenSilent: true);
        }
    }

    /// <summary>
    /// Apart from updatechat, since no button here changes how a character looks.
    /// </summary>
    public void avaupdate()
    {
        for (int n = 1; n <= SceneRecord.Characters; n++)
            if (IsOnScene(n)) Portrait.Show(game, chatx[n].Clip("char"), n);
    }

    [Names("chatbtx{1..8}")]
    public void EditLine(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        // Set before the editor opens, because its frame 2 loads this character's line.
        textselect = n;
        starttype.gotoAndStop(Panel.Open);
    }

    [Names("emotebtx{1..8}")]
    public void ChooseEmote(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        emotepick = n;
        emotego.gotoAndStop(Panel.Open);
    }

    [Names("hidebtx{1..8}")]
    public void HideNext(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        game.scenehidechat[n] = Wrap(game.scenehidechat[n] + 1, SceneChat.HideAll);
        updatechat();
    }

    /// <summary>The colours stay.</summary>
    public void resetallbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        SceneRecord.Reset(game.scenebubble, game.scenechat, game.scenehidechat, game.sceneemote);
        updatechat();
    }

    /// <summary>
    /// Lines stay stored and can be shown again, but the emotes are reset and have to be chosen
    /// anew.
    /// </summary>
    public void hideallbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        for (int n = 1; n <= SceneRecord.Characters; n++) game.scenehidechat[n] = SceneChat.HideAll;
        SceneRecord.Reset(game.sceneemote);
        updatechat();
    }

    /// <summary>
    /// Every edit is in the scene fields by now, so closing stores nothing and can't undo anything.
    /// </summary>
    public void friendbtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
        game.Studio.updatescene();
    }
}
