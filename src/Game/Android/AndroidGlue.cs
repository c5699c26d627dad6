using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>
/// What the game does for itself where the player reports an Android version: it pauses in the background, keeps the
/// system's keys to itself and fits the customisation box to the screen. Elsewhere the program around the game sees to that.
/// </summary>
sealed partial class AndroidGlue(CustomiseScreen screen, Overlays overlays) : Feature(screen)
{
    const uint MenuKey = 0x1000012, BackKey = 0x1000016;
    const int FramesPerSecond = 24, NewestSdk = 99;

    /// <summary>Later systems let a game write the files that the player picks without asking.</summary>
    const int LastSdkThatAsks = 29;

    // the ground of an open tab as it is drawn, and how far it is to reach
    const double GroundTop = -41, GroundHeight = 465, GroundRight = 917, WideLeft = 259, NarrowLeft = 407, Tolerance = 3;

    static bool Applies => Capabilities.version.StartsWith("AND", StringComparison.Ordinal);

    // the main timeline remembers who listens to the application, so that the next host can take over
    (string Event, string Memory, Delegate Handler)[] Wires =>
    [
        ("deactivate", "gmbDeactivateHandler", Pause), ("activate", "gmbActivateHandler", Resume),
        ("keyDown", "gmbKeyHandler", KeepKey), ("keyUp", "gmbKeyHandler", KeepKey),
    ];

    [Names("gmbBoot")]
    public void Boot(MovieClip root)
    {
        if (!Applies) return;

        var application = NativeApplication.Instance;
        foreach (var (type, memory, _) in Wires) application.removeEventListener(type, root[memory].As<AsFunc>());
        foreach (var (type, memory, handler) in Wires)
        {
            var function = AsFunc.Of(handler);
            root[memory] = function;
            application.addEventListener(type, function);
        }
        if (root.stage is { } stage) stage.displayState = "fullScreenInteractive";
        root["fullscreen"] = Flag.Yes;
        MayWriteFiles();
        if (!root["gmbCacheChecked"].IsNothing) return;

        root["gmbCacheChecked"] = true;
        DropOldCopies();
    }

    /// <summary>Every update unpacks the game anew into the system's cache, where the player has one.</summary>
    [Names("gmbDropOldCache")]
    public void DropOldCopies()
    {
        if (Global.getDefinitionByName("flash.filesystem.File")["cacheDirectory"].Is(out Player.File? cache))
            KeepNewestCopy(cache.resolvePath("app").nativePath!);
    }

    /// <summary>Deletes all folders in this one but that with the newest movie.</summary>
    internal static void KeepNewestCopy(string copies)
    {
        try
        {
            // a movie that is missing counts as the oldest
            var newestFirst = new DirectoryInfo(copies).GetDirectories()
                .OrderByDescending(copy => Disk.GetLastWriteTimeUtc(Path.Combine(copy.FullName, "assets", "Vimbrel.swf")));
            foreach (var old in newestFirst.Skip(1)) old.Delete(recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // they only take room, and the next start tries again
        }
    }

    /// <summary>The player has gone elsewhere: everything is saved, and nothing moves or sounds.</summary>
    [Names("gmbDeactivate")]
    public void Pause(Event? e)
    {
        Stage.Guard(() => game.Pictures.Save(), "save the own pictures");
        if (game.mapx == Map.Home) Stage.Guard(game.savex, "save the game");
        if (game.mapx == Map.Options) game.resetdata?.gotoAndStop(Panel.Closed);

        if (game.MusicOn) StopSound(game.myChannel);
        foreach (var effect in (SoundChannel[])[game.myChannel2, game.myChannel3, game.myChannel4]) StopSound(effect);
        if (game.mapx == Map.Home && game.@char != null) game.@char.visible = false;
        game.stage.frameRate = 0;
    }

    [Names("gmbActivate")]
    public void Resume(Event? e)
    {
        game.stage.frameRate = FramesPerSecond;
        if (game.MusicOn)
        {
            game.RestartsMusic = true;
            game.Audio.updatemusic();
            game.RestartsMusic = game.mapx == Map.Prizes;
        }
        if (game.mapx == Map.Home && game.@char != null) game.@char.visible = true;
    }

    /// <summary>The system would close the game.</summary>
    [Names("gmbKey")]
    public void KeepKey(KeyboardEvent key)
    {
        if (key.keyCode is not (MenuKey or BackKey)) return;
        key.preventDefault();
        key.stopImmediatePropagation();
    }

    [Names("gmbStop")]
    public void StopSound(Value channel)
    {
        if (!channel.IsNothing) Rt.Call(channel, "stop");
    }

    /// <summary>The version of the system's interfaces; the newest when it does not say.</summary>
    [Names("gmbSdk")]
    public int SdkVersion()
    {
        try
        {
            var line = SdkLine().Match(Disk.ReadAllText("/system/build.prop"));
            return line.Success ? int.Parse(line.Groups[1].Value) : NewestSdk;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return NewestSdk;
        }
    }

    [GeneratedRegex(@"ro\.build\.version\.sdk=(\d{1,9})")]
    private static partial Regex SdkLine();

    /// <summary>Whether the game may write files now. If not, the player is asked, and has to try again.</summary>
    [Names("gmbFiles")]
    public bool MayWriteFiles()
    {
        if (!Applies || SdkVersion() > LastSdkThatAsks) return true;
        try
        {
            var files = Global.getDefinitionByName("flash.filesystem.File");
            if (files["permissionStatus"] == "granted") return true;
            Rt.Call(files.Create(), "requestPermission");
        }
        catch (AsThrow refusal)
        {
            Platform.Log($"[files] no permission: {refusal.Message}");
        }
        return false;
    }

    /// <summary>Has the photo button wait for its release, so that the system's question doesn't open under the finger.</summary>
    [Names("gmbWireExport")]
    public void WirePhotoButton(Value photo)
    {
        if (!Applies || !photo.Is(out DisplayObject? button)) return;

        button.removeEventListener("mouseDown", game["savegg"].As<AsFunc>());
        button.removeEventListener("mouseUp", game["gmbExportHandler"].As<AsFunc>());
        game["gmbExportHandler"] = AsFunc.Of(TakePhoto);
        On(button, "mouseUp", TakePhoto);
    }

    /// <summary>Takes the photo of a character once the game may write files, without what lies over the game.</summary>
    [Names("gmbExport")]
    public void TakePhoto(MouseEvent release)
    {
        if (!MayWriteFiles()) return;

        overlays.HideForPhoto(release);
        var hidden = new List<DisplayObject>();
        for (int i = 0; i < game.numChildren; i++)
            if (game.getChildAt(i) is { visible: true } child && LiesOver(child)) hidden.Add(child);

        foreach (var child in hidden) child.visible = false;
        game.Photo.savegg(release);
        foreach (var child in hidden) child.visible = true;
        game.letgo2.gotoAndStop(Panel.Closed);
    }

    static bool LiesOver(DisplayObject child) =>
        child.name is CodeEntry.EntryName or "gchPNGBlushImport" || child.name?.StartsWith("softButton") == true
        || child is not MovieClip && child.name?.StartsWith("gchPNG_") != true;

    /// <summary>Stretches the ground of an open tab to the edge of the screen.</summary>
    [Names("gmbFixPanel")]
    public void FitPanel()
    {
        if (!Applies || game.mapx != Map.Home || game.custombox is not { currentFrame: > Panel.Closed, numChildren: > 0 } box) return;

        if (box.opencustom is { currentFrame: > Panel.Closed } picker
            && game.opencustompageon != game.openmaxpages)
            for (int n = 1; n <= ItemPicker.Boxes; n++) picker.itemx[n]?.visible = true;

        if (box.getChildAt(0) is not Shape ground) return;
        var bounds = ground.getBounds(game);
        if (!IsNear(bounds.y, GroundTop) || !IsNear(bounds.height, GroundHeight) || !IsNear(bounds.right, GroundRight, Tolerance + 1)) return;

        double left = box.currentLabel is "body" or "profile" ? NarrowLeft : WideLeft;
        if (IsNear(bounds.x, left)) return;
        ground.width *= (GroundRight - left) / bounds.width;
        ground.x += left - ground.getBounds(game).x;
    }

    static bool IsNear(double value, double wanted, double tolerance = Tolerance) => Math.Abs(value - wanted) <= tolerance;
}
