/*
 * Builds the table of places that can stand behind a scene. Outdoors, Room, Enclosed and FromFile
 * each turn a row into a Locale; they differ in whether a view, an enclosing flag or a finished
 * picture is set, and Locale.In chooses its layers by these. Number pairs a row's ambiences with
 * its numbers. The painting itself waits: a row stores only a delegate, which runs when In first
 * needs that season. Static fields are set from top to bottom, so the ambience lists and the views
 * must stay above All, which reads them.
 */
using static Plumiver.Content.Ambience;
namespace Plumiver.Content;

/// <summary>
/// All places, and the numbers of their backgrounds in the order of their ambiences. Saves hold these numbers, so they never change.
/// A new place takes those of plain colours, from 596 down: what lies above is grey, black, and two colours for keying.
/// </summary>
static class Locales
{
    /// <summary>
    /// The order within a list ties a number to its ambience: the park uses anyWeather, so 3 is
    /// Day, 81 Evening, 144 Night, 216 Rain, 323 Dawn and 355 RainyNight. Moving an entry would
    /// give saved numbers another meaning. Both anyWeather and indoors have six entries but differ
    /// from the fifth on, so a mix-up between them passes the length check in Number.
    /// </summary>
    static readonly Ambience[]
        anyHour = [Day, Evening, Night, Dawn],
        anyWeather = [Day, Evening, Night, Rain, Dawn, RainyNight],
        allYear = [Day, Evening, Night, Rain, Winter, Autumn, Dawn, RainyNight, WinterNight],
        indoors = [Day, Evening, Night, Rain, Winter, Moonlight];

    /// <summary>
    /// Rooms share these three instances, and each instance keeps its flattened picture for an
    /// ambience, so one picture of the gardens serves all the rooms that look out on them. They
    /// have no View themselves and aren't enclosed, so In gives them sky and weather. If they stood
    /// below All, rooms would receive null and count as outdoors without any error.
    /// </summary>
    static readonly Locale
        gardens = View(view => view.Gardens()),
        highlands = View(view => view.Highlands()),
        towers = View(view => view.Towers());

    /// <summary>
    /// Numbers run on down each column: Day takes 1 to 78 without 22, Evening 79 to 141, Night 142
    /// to 214, and so on to Moonlight, which ends at 420. No number stands in two rows, and this
    /// has to be kept by hand, since Number compares only counts. In FromFile rows the name also
    /// selects the picture, through Kit.Scene.
    /// </summary>
    public static readonly Locale[] All =
    [
        FromFile("home", anyHour, place => place.Terrace(), [1, 79, 142, 322]),
        FromFile("classroom", indoors, place => place.Classroom(), [2, 80, 143, 215, 270, 391], gardens),
        FromFile("park", anyWeather, place => place.Park(), [3, 81, 144, 216, 323, 355]),
        FromFile("street", anyWeather, place => place.Street(), [4, 82, 145, 217, 324, 356]),
        FromFile("bedroom", [5]),
        FromFile("beach", [6]),
        FromFile("festival", [7]),
        FromFile("title", [8]),

        Room<HomeRooms>("kitchen", place => place.Kitchen(), gardens, [9, 83, 146, 218, 271, 392]),
        Room<HomeRooms>("living room", place => place.LivingRoom(), gardens, [10, 84, 147, 219, 272, 393]),
        Room<HomeRooms>("bathroom", place => place.Bathroom(), gardens, [11, 85, 148, 220, 273, 394]),
        Room<HomeRooms>("nursery", place => place.Nursery(), gardens, [12, 86, 149, 221, 274, 395]),
        Room<HomeRooms>("attic", place => place.Attic(), gardens, [13, 87, 150, 222, 275, 396]),
        Room<HomeRooms>("den", place => place.Den(), towers, [14, 88, 151, 223, 276, 397]),
        Room<HomeRooms>("tatami room", place => place.TatamiRoom(), gardens, [15, 89, 152, 224, 277, 398]),
        Room<HomeRooms>("party room", place => place.PartyRoom(), gardens, [16, 90, 153, 225, 278, 399]),

        Room<SchoolRooms>("corridor", place => place.Corridor(), gardens, [17, 91, 154, 226, 279, 400]),
        Room<SchoolRooms>("school hall", place => place.Hall(), gardens, [18, 92, 155, 227, 280, 401]),
        Room<SchoolRooms>("library", place => place.Library(), gardens, [19, 93, 156, 228, 281, 402]),
        Room<SchoolRooms>("gym", place => place.Gym(), gardens, [20, 94, 157, 229, 282, 403]),
        Room<SchoolRooms>("laboratory", place => place.Laboratory(), gardens, [21, 95, 158, 230, 283, 404]),
        Room<SchoolRooms>("music room", place => place.MusicRoom(), gardens, [23, 96, 159, 231, 284, 405]),
        Room<SchoolRooms>("art room", place => place.ArtRoom(), gardens, [24, 97, 160, 232, 285, 406]),
        Room<SchoolRooms>("canteen", place => place.Canteen(), gardens, [25, 98, 161, 233, 286, 407]),

        Room<Shops>("cafe", place => place.Cafe(), towers, [26, 99, 162, 234, 287, 408]),
        Room<Shops>("shop", place => place.Grocery(), towers, [27, 100, 163, 235, 288, 409]),
        Room<Shops>("bakery", place => place.Bakery(), gardens, [28, 101, 164, 236, 289, 410]),
        Room<Shops>("boutique", place => place.Boutique(), towers, [29, 102, 165, 237, 290, 411]),
        Room<Shops>("diner", place => place.Diner(), towers, [30, 103, 166, 238, 291, 412]),
        Room<Shops>("flower shop", place => place.FlowerShop(), gardens, [31, 104, 167, 239, 292, 413]),
        Enclosed<Shops>("arcade", place => place.Arcade(), [32, 168]),

        Room<PublicRooms>("hospital", place => place.Hospital(), gardens, [33, 105, 169, 240, 293, 414]),
        Room<PublicRooms>("office", place => place.Office(), towers, [34, 106, 170, 241, 294, 415]),
        Room<PublicRooms>("train", place => place.Train(), gardens, [35, 107, 171, 242, 295, 416]),
        Enclosed<PublicRooms>("stage", place => place.Stage(), [36, 172]),
        Enclosed<PublicRooms>("cinema", place => place.Cinema(), [37, 173]),
        Enclosed<PublicRooms>("aquarium", place => place.Aquarium(), [38, 174]),
        Room<PublicRooms>("museum", place => place.Museum(), towers, [39, 108, 175, 243, 296, 417]),

        Outdoors<SchoolGrounds>("school gate", place => place.Gate(), allYear, [40, 109, 176, 244, 297, 311, 325, 357, 380]),
        Outdoors<SchoolGrounds>("courtyard", place => place.Courtyard(), allYear, [41, 110, 177, 245, 298, 312, 326, 358, 381]),
        Outdoors<SchoolGrounds>("rooftop", place => place.Rooftop(), anyWeather, [42, 111, 178, 246, 327, 359]),
        Outdoors<SchoolGrounds>("track", place => place.Track(), anyWeather, [43, 112, 179, 247, 328, 360]),
        Outdoors<SchoolGrounds>("playground", place => place.Playground(), allYear, [44, 113, 180, 248, 299, 313, 329, 361, 382]),
        Outdoors<SchoolGrounds>("pool", place => place.SwimmingPool(), anyHour, [45, 114, 181, 330]),

        Outdoors<Streets>("suburb", place => place.Suburb(), allYear, [46, 115, 182, 249, 300, 314, 331, 362, 383]),
        Outdoors<Streets>("city", place => place.City(), allYear, [47, 116, 183, 250, 301, 315, 332, 363, 384]),
        Outdoors<Streets>("alley", place => place.Alley(), anyWeather, [48, 117, 184, 251, 333, 364]),
        Outdoors<Streets>("station", place => place.Station(), anyWeather, [49, 118, 185, 252, 334, 365]),
        Outdoors<Streets>("harbour", place => place.Harbour(), anyWeather, [50, 119, 186, 253, 335, 366]),
        Outdoors<Streets>("funfair", place => place.Funfair(), anyWeather, [51, 120, 187, 254, 336, 367]),
        Outdoors<Streets>("wedding garden", place => place.WeddingGarden(), anyHour, [52, 121, 188, 337]),

        Outdoors<Countryside>("forest", place => place.Forest(), allYear, [53, 122, 189, 255, 302, 316, 338, 368, 385]),
        Outdoors<Countryside>("meadow", place => place.Meadow(), anyWeather, [54, 123, 190, 256, 339, 369]),
        Outdoors<Countryside>("farm", place => place.Farm(), allYear, [55, 124, 191, 257, 303, 317, 340, 370, 386]),
        Outdoors<Countryside>("campsite", place => place.Campsite(), allYear, [56, 125, 192, 258, 304, 318, 341, 371, 387]),
        Outdoors<Countryside>("cherry avenue", place => place.CherryAvenue(), allYear, [57, 126, 193, 259, 305, 319, 342, 372, 388]),
        Outdoors<Countryside>("bamboo grove", place => place.BambooGrove(), anyWeather, [58, 127, 194, 260, 343, 373]),
        Outdoors<Countryside>("shrine", place => place.Shrine(), allYear, [59, 128, 195, 261, 306, 320, 344, 374, 389]),

        Outdoors<FarLands>("seaside", place => place.Seaside(), anyWeather, [60, 129, 196, 262, 345, 375]),
        Outdoors<FarLands>("snow village", place => place.SnowVillage(), anyHour, [61, 130, 197, 346]),
        Outdoors<FarLands>("desert", place => place.Desert(), anyHour, [62, 131, 198, 347]),
        Outdoors<FarLands>("waterfall", place => place.Waterfall(), anyWeather, [63, 132, 199, 263, 348, 376]),
        Outdoors<FarLands>("pirate ship", place => place.PirateShip(), anyWeather, [64, 133, 200, 264, 349, 377]),
        Enclosed<FarLands>("volcano", place => place.Volcano(), [65, 201]),
        Outdoors<FarLands>("moon", place => place.Moon(), [Day, Night], [66, 202]),
        Outdoors<FarLands>("sea floor", place => place.SeaFloor(), [Day, Night], [67, 203]),

        Outdoors<Fairylands>("castle", place => place.Castle(), allYear, [68, 134, 204, 265, 307, 321, 350, 378, 390]),
        Outdoors<Fairylands>("candy land", place => place.CandyLand(), anyHour, [69, 135, 205, 351]),
        Outdoors<Fairylands>("mushroom wood", place => place.MushroomWood(), anyHour, [70, 136, 206, 352]),
        Outdoors<Fairylands>("graveyard", place => place.Graveyard(), anyWeather, [71, 137, 207, 266, 353, 379]),
        Enclosed<Fairylands>("dream", place => place.Dream(), [72, 208]),
        Outdoors<Fairylands>("ice palace", place => place.IcePalace(), anyHour, [73, 138, 209, 354]),

        Room<StoryRooms>("throne room", place => place.ThroneRoom(), highlands, [74, 139, 210, 267, 308, 418]),
        Room<StoryRooms>("wizard's study", place => place.WizardsStudy(), highlands, [75, 140, 211, 268, 309, 419]),
        Room<StoryRooms>("tavern", place => place.Tavern(), highlands, [76, 141, 212, 269, 310, 420]),
        Enclosed<StoryRooms>("crystal cave", place => place.CrystalCave(), [77, 213]),
        Enclosed<StoryRooms>("spaceship", place => place.Spaceship(), [78, 214]),
    ];

    /// <summary>What windows look out on. It is no background by itself.</summary>
    static Locale View(Action<Skies> paint) => new("", [], season => Easel.Paint(paint, season));

    /// <summary>
    /// With neither view nor enclosing flag set, In lays the sky beneath the land and the weather
    /// on top, and tints the land with the outdoor light. The lambda runs for a season, not for an
    /// ambience: ambiences whose light has the same season share one painting and differ by their
    /// tints.
    /// </summary>
    static Locale Outdoors<T>(string name, Action<T> paint, Ambience[] ambiences, int[] numbers) where T : Easel, new() =>
        new(name, Number(name, ambiences, numbers), season => Easel.Paint(paint, season));

    /// <summary>
    /// The list is fixed, so a room needs six numbers, as the kitchen has 9, 83, 146, 218, 271 and
    /// 392. The view must not be null: it is what makes In treat the place as a room, with
    /// sunlight, shafts and gloom, and with no weather layer of its own, as the view already
    /// contains it.
    /// </summary>
    static Locale Room<T>(string name, Action<T> paint, Locale view, int[] numbers) where T : Easel, new() =>
        new(name, Number(name, indoors, numbers), season => Easel.Paint(paint, season)) { View = view };

    /// <summary>A place without daylight. Its night is the hour when only its own lights burn.</summary>
    static Locale Enclosed<T>(string name, Action<T> paint, int[] numbers) where T : Easel, new() =>
        new(name, Number(name, [Day, Night], numbers), _ => Easel.Paint(paint)) { IsEnclosed = true };

    /// <summary>A painting that has an hour of its own, and shows at no other.</summary>
    static Locale FromFile(string name, int[] numbers) => FromFile(name, [Day], _ => { }, numbers);

    /// <summary>
    /// Original replaces the whole stack by Day, and the painting serves the other ambiences: home
    /// shows its finished picture for 1 and the painted terrace for 79, 142 and 322. Without a view
    /// the place is lit as outdoors; of these rows only the classroom passes one.
    /// </summary>
    static Locale FromFile(string name, Ambience[] ambiences, Action<KitPlaces> paint, int[] numbers, Locale? view = null) =>
        new(name, Number(name, ambiences, numbers), season => Easel.Paint(paint, season))
        {
            View = view, Original = new(Kit.Scene(name), BackdropLayer.Sharp)
        };

    /// <summary>
    /// Pairs by position: [Day, Night] with [32, 168] gives (Day, 32) and (Night, 168). Zip stops
    /// at the end of the shorter list, so without the check a forgotten number would silently drop
    /// an ambience. The exception is thrown while the static fields are being set, so one wrong row
    /// makes the class unusable, with a TypeInitializationException.
    /// </summary>
    static (Ambience, int)[] Number(string name, Ambience[] ambiences, int[] numbers) => ambiences.Length == numbers.Length
        ? [.. ambiences.Zip(numbers)]
        : throw new ArgumentException($"\"{name}\" has {numbers.Length} numbers for {ambiences.Length} ambiences");
}
