using static Plumiver.Content.Ambience;
namespace Plumiver.Content;

/// <summary>All places, in the order of the picker. Saves hold a background's number, so a new row changes what later ones mean.</summary>
static class Locales
{
    static readonly Ambience[]
        anyHour = [Day, Evening, Night, Dawn],
        anyWeather = [.. anyHour, Rain, RainyNight],
        allYear = [.. anyWeather, Autumn, Winter, WinterNight],
        indoors = [Day, Evening, Night, Rain, Winter, Moonlight];

    static readonly Locale
        gardens = Outdoors<Skies>("gardens", view => view.Gardens(), allYear),
        highlands = Outdoors<Skies>("highlands", view => view.Highlands(), allYear),
        towers = Outdoors<Skies>("towers", view => view.Towers(), allYear);

    public static readonly Locale[] All =
    [
        FromFile("home", anyHour, place => place.Terrace()),
        FromFile("classroom", indoors, place => place.Classroom(), gardens),
        FromFile("park", anyWeather, place => place.Park()),
        FromFile("street", anyWeather, place => place.Street()),
        FromFile("bedroom"),
        FromFile("beach"),
        FromFile("festival"),
        FromFile("title"),

        Room<HomeRooms>("kitchen", place => place.Kitchen(), gardens),
        Room<HomeRooms>("living room", place => place.LivingRoom(), gardens),
        Room<HomeRooms>("bathroom", place => place.Bathroom(), gardens),
        Room<HomeRooms>("nursery", place => place.Nursery(), gardens),
        Room<HomeRooms>("attic", place => place.Attic(), gardens),
        Room<HomeRooms>("den", place => place.Den(), towers),
        Room<HomeRooms>("tatami room", place => place.TatamiRoom(), gardens),
        Room<HomeRooms>("party room", place => place.PartyRoom(), gardens),

        Room<SchoolRooms>("corridor", place => place.Corridor(), gardens),
        Room<SchoolRooms>("school hall", place => place.Hall(), gardens),
        Room<SchoolRooms>("library", place => place.Library(), gardens),
        Room<SchoolRooms>("gym", place => place.Gym(), gardens),
        Room<SchoolRooms>("laboratory", place => place.Laboratory(), gardens),
        Room<SchoolRooms>("music room", place => place.MusicRoom(), gardens),
        Room<SchoolRooms>("art room", place => place.ArtRoom(), gardens),
        Room<SchoolRooms>("canteen", place => place.Canteen(), gardens),

        Room<Shops>("cafe", place => place.Cafe(), towers),
        Room<Shops>("shop", place => place.Grocery(), towers),
        Room<Shops>("bakery", place => place.Bakery(), gardens),
        Room<Shops>("boutique", place => place.Boutique(), towers),
        Room<Shops>("diner", place => place.Diner(), towers),
        Room<Shops>("flower shop", place => place.FlowerShop(), gardens),
        Enclosed<Shops>("arcade", place => place.Arcade()),

        Room<PublicRooms>("hospital", place => place.Hospital(), gardens),
        Room<PublicRooms>("office", place => place.Office(), towers),
        Room<PublicRooms>("train", place => place.Train(), gardens),
        Enclosed<PublicRooms>("stage", place => place.Stage()),
        Enclosed<PublicRooms>("cinema", place => place.Cinema()),
        Enclosed<PublicRooms>("aquarium", place => place.Aquarium()),
        Room<PublicRooms>("museum", place => place.Museum(), towers),

        Outdoors<SchoolGrounds>("school gate", place => place.Gate(), allYear),
        Outdoors<SchoolGrounds>("courtyard", place => place.Courtyard(), allYear),
        Outdoors<SchoolGrounds>("rooftop", place => place.Rooftop(), anyWeather),
        Outdoors<SchoolGrounds>("track", place => place.Track(), anyWeather),
        Outdoors<SchoolGrounds>("playground", place => place.Playground(), allYear),
        Outdoors<SchoolGrounds>("pool", place => place.SwimmingPool(), anyHour),

        Outdoors<Streets>("suburb", place => place.Suburb(), allYear),
        Outdoors<Streets>("city", place => place.City(), allYear),
        Outdoors<Streets>("alley", place => place.Alley(), anyWeather),
        Outdoors<Streets>("station", place => place.Station(), anyWeather),
        Outdoors<Streets>("harbour", place => place.Harbour(), anyWeather),
        Outdoors<Streets>("funfair", place => place.Funfair(), anyWeather),
        Outdoors<Streets>("wedding garden", place => place.WeddingGarden(), anyHour),

        Outdoors<Countryside>("forest", place => place.Forest(), allYear),
        Outdoors<Countryside>("meadow", place => place.Meadow(), anyWeather),
        Outdoors<Countryside>("farm", place => place.Farm(), allYear),
        Outdoors<Countryside>("campsite", place => place.Campsite(), allYear),
        Outdoors<Countryside>("cherry avenue", place => place.CherryAvenue(), allYear),
        Outdoors<Countryside>("bamboo grove", place => place.BambooGrove(), anyWeather),
        Outdoors<Countryside>("shrine", place => place.Shrine(), allYear),

        Outdoors<FarLands>("seaside", place => place.Seaside(), anyWeather),
        Outdoors<FarLands>("snow village", place => place.SnowVillage(), anyHour),
        Outdoors<FarLands>("desert", place => place.Desert(), anyHour),
        Outdoors<FarLands>("waterfall", place => place.Waterfall(), anyWeather),
        Outdoors<FarLands>("pirate ship", place => place.PirateShip(), anyWeather),
        Enclosed<FarLands>("volcano", place => place.Volcano()),
        Outdoors<FarLands>("moon", place => place.Moon(), [Day, Night]),
        Outdoors<FarLands>("sea floor", place => place.SeaFloor(), [Day, Night]),

        Outdoors<Fairylands>("castle", place => place.Castle(), allYear),
        Outdoors<Fairylands>("candy land", place => place.CandyLand(), anyHour),
        Outdoors<Fairylands>("mushroom wood", place => place.MushroomWood(), anyHour),
        Outdoors<Fairylands>("graveyard", place => place.Graveyard(), anyWeather),
        Enclosed<Fairylands>("dream", place => place.Dream()),
        Outdoors<Fairylands>("ice palace", place => place.IcePalace(), anyHour),

        Room<StoryRooms>("throne room", place => place.ThroneRoom(), highlands),
        Room<StoryRooms>("wizard's study", place => place.WizardsStudy(), highlands),
        Room<StoryRooms>("tavern", place => place.Tavern(), highlands),
        Enclosed<StoryRooms>("crystal cave", place => place.CrystalCave()),
        Enclosed<StoryRooms>("spaceship", place => place.Spaceship()),
    ];

    static Locale Outdoors<T>(string name, Action<T> paint, Ambience[] ambiences) where T : Easel, new() =>
        new(name, ambiences, season => Easel.Paint(paint, season));

    static Locale Room<T>(string name, Action<T> paint, Locale view) where T : Easel, new() =>
        new(name, indoors, season => Easel.Paint(paint, season)) { View = view };

    /// <summary>A place without daylight. Its night is the hour when only its own lights burn.</summary>
    static Locale Enclosed<T>(string name, Action<T> paint) where T : Easel, new() =>
        new(name, [Day, Night], _ => Easel.Paint(paint)) { IsEnclosed = true };

    /// <summary>A painting that has an hour of its own, and shows at no other.</summary>
    static Locale FromFile(string name) => FromFile(name, [Day], _ => { });

    static Locale FromFile(string name, Ambience[] ambiences, Action<KitPlaces> paint, Locale? view = null) =>
        new(name, ambiences, season => Easel.Paint(paint, season)) { View = view, Original = new(Kit.Scene(name), BackdropLayer.Sharp) };
}
