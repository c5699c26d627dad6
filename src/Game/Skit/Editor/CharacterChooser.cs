/*
 * Puts one of the game's characters, or nobody, on the picked side of a skit line. Opening the
 * panel notes the side, draws the eight boxes and wires them. A press writes the slot straight
 * into the speaker and finishes.
 */
namespace Plumiver.Game;

/// <summary>Who speaks on one side of a line: one of the first eight characters, or nobody.</summary>
[Symbol("chohster_5155")]
public sealed partial class CharacterChooser : SkitPanel
{
    public MovieClip closebt, removebt;
    [Names("char{1..8}")] public readonly MovieClip[] boxes = new MovieClip[SkitSpeaker.Slots];
    public Value charselect;

    public void frame1() => stop();

    public void frame2()
    {
        // Noted once on opening, so that Choose writes to the side this panel was opened for.
        charselect = Editor.PickedSide;
        charupdate();
        Wire("closebt removebt");
        for (int slot = 1; slot <= SkitSpeaker.Slots; slot++) OnPress(boxes[slot - 1].Clip("bt"), $"char{slot}x");
    }

    public void charupdate()
    {
        for (int slot = 1; slot <= SkitSpeaker.Slots; slot++)
        {
            var box = boxes[slot - 1];
            box.gotoAndStop(game.o[Counter.Font]);
            ProfileTexts.ShowShortened(box.Text("namex"), game.Slot(slot).Name.Text ?? "");
            Portrait.Show(game, box.Clip("char"), slot);
        }
    }

    [Names("char{1..8}x")]
    public void Choose(int slot, MouseEvent press)
    {
        Click();
        Editor.PickedSpeaker(charselect).Set(SkitField.Slot, slot);
        Finish();
    }

    /// <summary>
    /// Nobody is stored like any slot, so removal takes the same path as a choice.
    /// </summary>
    public void removebtx(MouseEvent press) => Choose(SkitSpeaker.Nobody, press);
    public void closebtx(MouseEvent press) => Dismiss();
}
