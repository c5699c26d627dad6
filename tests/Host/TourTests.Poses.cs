/*
 * Opens the pose editor, turns a shoulder with the dial, and goes on to the catalog of poses. Help
 * and closing with unsaved changes both bring up the same prompt, so the step after each begins by
 * dismissing it.
 */
namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class OwnPoses : TourTests
    {
        const string Panel = "custombox.gpePanel.gpe_", Prompt = "custombox.gpeModal.gpe_";

        [Fact]
        public void Pose_editor_and_catalog()
        {
            game.GoHome();
            See("editor", "rightbar.bodybt custombox.gpeEntry.gpe_editor", "custombox.gpeSelected = head");
            See("help", Panel + "help", "custombox.gpeModal.visible = true");

            // a quarter turn of the dial
            Tap($"{Prompt}dismiss {Panel}part:shoulder");
            // Seen from 780, 268, the pointer goes from 25 to the right to 25 straight above. With
            // y growing downwards that is a turn of -90.
            game.Send("press|780|245", "release|780|245", "press|805|268", "move|780|243", "release|780|243");
            See("arm raised", "", "custombox.gpeDraft.parts.shoulder.r = -90");
            See("unsaved", Panel + "close", "custombox.gpeModal.visible = true");

            See("catalog", $"{Prompt}dismiss {Panel}saveNew", "custombox.posesgo.pagex.text = 23/23");
            See("body", "custombox.posesgo.closebt", "custombox.gpeBodyCaption.visible = true");
        }
    }
}
