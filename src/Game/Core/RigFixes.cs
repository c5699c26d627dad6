namespace Plumiver.Game;

/// <summary>
/// Repairs two frames of the character's rig, whose back arm was drawn away from the body:
/// it takes over the arm of the pose mannequin, seen from the body.
/// </summary>
static class RigFixes
{
    static readonly int[] ArmFrames = [55, 142];
    static readonly string[] ArmParts = ["backshoulder", "backhand"];

    /// <summary>Answers how many placements were replaced.</summary>
    public static int Apply(Rig rig)
    {
        if (rig.FindSymbol(ClipNames.Linkage("character_11")) is not { } character) return 0;
        if (rig.FindSymbol(ClipNames.Linkage("characterpoz_4882")) is not { } mannequin) return 0;

        int applied = 0;
        foreach (int frame in ArmFrames)
        {
            if (frame > Math.Min(character.FrameCount, mannequin.FrameCount)) continue;
            int body = Find(rig, character, frame, "body"), model = Find(rig, mannequin, frame, "body");
            if (body < 0 || model < 0) continue;

            var toBody = Mat.Mul(Matrix(character, frame, body), Matrix(mannequin, frame, model).Inverse());
            foreach (string part in ArmParts)
            {
                int place = Find(rig, character, frame, part), pose = Find(rig, mannequin, frame, part);
                if (place < 0 || pose < 0) continue;

                // frames share placements, so the others keep the old one
                var list = character.Frames[frame - 1];
                character.Table = [.. character.Table, character.Table[list[place]] with { M = Mat.Mul(toBody, Matrix(mannequin, frame, pose)) }];
                list[place] = character.Table.Length - 1;
                applied++;
            }
        }
        return applied;
    }

    static Mat Matrix(RigSymbol symbol, int frame, int place) => symbol.Table[symbol.Frames[frame - 1][place]].M;

    /// <summary>Where in a frame's list the first child of that name stands, or -1.</summary>
    static int Find(Rig rig, RigSymbol symbol, int frame, string name) =>
        Array.FindIndex(symbol.Frames[frame - 1], i => rig.Strings[symbol.Table[i].Name] == name);
}
