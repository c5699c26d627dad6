using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>The recoloured bitmap of each placed picture. One can weigh 16 MiB, so it lives no longer than its placement.</summary>
sealed class TintCache : AsObject
{
    readonly ConditionalWeakTable<AsObject, Entry> entries = [];

    public Entry Of(Placement placed) => entries.GetValue(placed.Record, static _ => new());

    /// <summary>The result of a recolouring as a bitmap: the picture's own where nothing has changed.</summary>
    public static BitmapData Wrap(DecodedImage result, BitmapData picture) => result.Argb == picture.Px ? picture : BitmapData.Of(result);

    public sealed class Entry
    {
        /// <summary>Up to here, recolouring is done before a task would have begun.</summary>
        const int FewPixels = 256 * 256;

        BitmapData? source, shown;
        Recolouring? shownRecipe;
        (Task<DecodedImage> Task, Recolouring Recipe)? running;

        /// <summary>The recipe that was asked for last; null for the picture's own colours.</summary>
        public Recolouring? Wanted { get; private set; }

        public bool IsBusy => running != null;

        /// <summary>
        /// The bitmap to show now. While a colour is dragged, large pictures are recoloured in the background, one recipe at
        /// a time, and show the last that is done.
        /// </summary>
        public BitmapData Update(BitmapData picture, Recolouring? recipe, MixTables tables)
        {
            Wanted = recipe;
            bool hasOlderTint = source == picture;
            if (!hasOlderTint || recipe == null) running = null;
            source = picture;

            if (running is ({ IsCompleted: true } task, var finished))
            {
                running = null;
                Show(task.GetAwaiter().GetResult(), finished);
            }

            if (recipe == null) (shown, shownRecipe) = (picture, null);
            else if (hasOlderTint && (running != null || ReferenceEquals(recipe, shownRecipe))) return shown!;
            else if (hasOlderTint && picture.Px.Length > FewPixels) running = (Start(recipe, picture.Pixels, tables), recipe);
            else Show(recipe.Apply(picture.Pixels, tables), recipe);
            return shown!;
        }

        static Task<DecodedImage> Start(Recolouring recipe, DecodedImage pixels, MixTables tables) =>
            Task.Run(() => recipe.Apply(pixels, tables));

        void Show(DecodedImage result, Recolouring recipe)
        {
            shown = Wrap(result, source!);
            shownRecipe = recipe;
        }
    }
}
