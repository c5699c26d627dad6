namespace Plumiver.Game;

/// <summary>A press on the ground brings the selected character or the edited prop there, and it follows until the release.</summary>
sealed class GroundDrag(MainTimeline game, StudioScreen studio) : Controller(game)
{
    bool dragging;

    public void groundtouchx(MouseEvent? press)
    {
        if (press != null && (studio.MovesCharacter || studio.MovesProp))
        {
            dragging = true;
            On(stage, "mouseMove", Move);
            On(stage, "mouseUp", Release);
        }
        FollowPointer();
        studio.Scene.updatescenechars();
    }

    /// <summary>Draws nothing anew: that would start all animations over at every move.</summary>
    [CallOnly]
    [Names("releaseGroundMove")]
    public void Move(MouseEvent? move)
    {
        if (!dragging) return;
        FollowPointer();
        studio.Scene.depthgo();
    }

    [CallOnly]
    [Names("releaseGroundUp")] public void Release(MouseEvent? release) => End();

    public void End()
    {
        dragging = false;
        Off(stage, "mouseMove", Move);
        Off(stage, "mouseUp", Release);
    }

    void FollowPointer()
    {
        if (studio.MovesCharacter) Bring(studio.Scene.Characters, studio.Selected);
        if (studio.MovesProp) Bring(studio.Scene.Props, game.proppick.Int);
    }

    void Bring(ScenePlaces places, int n)
    {
        if (n < 1 || n > places.Count) return;

        places.X[n] = game.mouseX;
        if (ScaleStep.GroundOffsetOf(places.Step[n]) is { } offset) places.Y[n] = game.mouseY + offset;
        places.Show(n);
        if (places == studio.Scene.Characters) studio.Scene.PlaceSpeech(n);
    }
}
