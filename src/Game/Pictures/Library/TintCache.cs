using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>The recoloured bitmap of each placed picture. One can weigh 16 MiB, so it lives no longer than its placement.</summary>
sealed class TintCache : AsObject
{
    readonly ConditionalWeakTable<AsObject, Entry> entries = [];

    public Entry Of(Placement placed) => entries.GetValue(placed.Record, static _ => new());

    public void Forget(Placement placed) => entries.Remove(placed.Record);

    /// <summary>The result of a recolouring as a bitmap: the picture's own where nothing has changed.</summary>
    public static BitmapData Wrap(DecodedImage result, BitmapData picture) => result.Argb == picture.Px ? picture : BitmapData.Of(result);

    public sealed class Entry
    {
        /// <summary>Up to here, recolouring is done before a task would have begun.</summary>
        const int FewPixels = 256 * 256;

        /// <summary>Each recolouring spreads over all processors: several at once would only make the game wait for one.</summary>
        static readonly TaskFactory inTurn = new(new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);

        BitmapData? source, shown;
        Recolouring? shownRecipe;
        (Task<DecodedImage> Task, Recolouring Recipe, BitmapData Source)? running;

        /// <summary>The recipe that was asked for last; null for the picture's own colours.</summary>
        public Recolouring? Wanted { get; private set; }

        public bool IsBusy => running != null;

        /// <summary>
        /// The bitmap to show now. Large pictures are recoloured in the background, one recipe at a time: while a colour is dragged,
        /// they show the last that is done. Null until there is one.
        /// </summary>
        public BitmapData? Update(BitmapData picture, Recolouring? recipe, MixTables tables)
        {
            Wanted = recipe;
            if (recipe == null)
            {
                running = null;
                (source, shown, shownRecipe) = (picture, picture, null);
                return shown;
            }

            if (running is ({ IsCompleted: true } task, var finished, var from))
            {
                running = null;
                if (from == picture) Show(task.GetAwaiter().GetResult(), finished, picture);
            }
            bool isDone = source == picture && ReferenceEquals(recipe, shownRecipe);
            if (isDone || running != null) return shown;

            if (picture.Px.Length > FewPixels) running = (inTurn.StartNew(StartOf(recipe, picture.Pixels, tables)), recipe, picture);
            else Show(recipe.Apply(picture.Pixels, tables), recipe, picture);
            return shown;
        }

        // a task must not hold on to the entry
        static Func<DecodedImage> StartOf(Recolouring recipe, DecodedImage pixels, MixTables tables) => () => recipe.Apply(pixels, tables);

        void Show(DecodedImage result, Recolouring recipe, BitmapData picture) =>
            (source, shown, shownRecipe) = (picture, Wrap(result, picture), recipe);
    }
}
