/*
 * Gives a prize item its stars by its number, and its name an article for use in a sentence.
 * Nothing stores the stars beside a name: StarsOf works them out from the item's position, so the
 * order of Names is part of the rules. WithArticle goes by spelling alone and needs a name of at
 * least one character.
 */
namespace Plumiver.Tables;

/// <summary>The prize items: twenty things for each of one to five stars, then forty friends with six.</summary>
static class GiftList
{
    /// <summary>
    /// OnPage is also the size of a star group in StarsOf, so changing it moves items to other
    /// stars.
    /// </summary>
    public const int OnPage = 20, MostStars = 6;

    /// <summary>
    /// Items count from 1: 20 gives 19 / 20 + 1 = 1 star, 21 gives 2, and 100 gives 5. The cap
    /// keeps the last twenty, 121 to 140, at 6 where the division alone would give 7.
    /// </summary>
    public static int StarsOf(int item) => Math.Min((item - 1) / OnPage + 1, MostStars);

    /// <summary>
    /// Item n is at index n - 1. Line ends separate names just as commas do, so the last name of a
    /// row needs no comma. A name added or removed midway shifts the number of each one after it,
    /// and with it the stars at the group borders.
    /// </summary>
    public static readonly string[] Names = """
        Paper Star, Lemon Drop, Glass Marble, Tin Whistle, Daisy Chain, Sugar Mouse, Wooden Top, Rubber Duck, Pocket Comb, Oat Cookie
        Sea Shell, Jelly Bean, Yarn Ball, Clay Bead, Mint Leaf, Toy Boat, Plain Bun, Feather Pen, Cork Coaster, Apple Slice
        Striped Socks, Cocoa Cup, Bubble Wand, Tulip Bulb, Cherry Tart, Kite Tail, Felt Badge, Honey Jar, Garden Snail, Paint Box
        Berry Juice, Cloud Pillow, Bell Collar, Pine Cone, Card Deck, Sun Visor, Peach Candy, Pocket Frog, Tea Spoon, Star Sticker
        Plush Whale, Melon Soda, Silk Ribbon, Wind Chime, Rose Soap, Music Box, Cat Mug, Waffle Stack, Moss Garden, Plaid Scarf
        Snow Globe, Fig Jam, Toy Piano, Lily Pond, Night Lamp, Duck Slippers, Rain Boots, Mochi Plate, Story Book, Tiny Cactus
        Moon Lantern, Pearl Hairpin, Fox Puppet, Velvet Cake, Compass Watch, Orchid Pot, Roller Skates, Film Camera, Bunny Backpack, Herb Tea Set
        Star Telescope, Owl Clock, Amber Ring, Berry Parfait, Jean Jacket, Koi Kite, Retro Radio, Glow Aquarium, Lace Parasol, Maple Violin
        Crystal Slippers, Robot Kitten, Golden Teapot, Aurora Dress, Dragon Plush, Galaxy Cake, Silver Flute, Hover Board, Phoenix Feather, Velvet Cloak
        Sapphire Crown, Dream Catcher, Magic Easel, Opal Necklace, Cloud Bicycle, Unicorn Lamp, Starlight Guitar, Ruby Pendant, Royal Carriage, Wishing Well
        Momo, Tilly, Bram, Yuzu, Pippa, Otis, Nori, Fenna, Basil Jr, Clover
        Dot, Hazel, Kiko, Juniper, Remy, Sora-lin, Tansy, Ollie, Wisp, Marlo
        Winter Momo, Spring Tilly, Captain Bram, Festival Yuzu, Princess Pippa, Detective Otis, Summer Nori, Baker Fenna, Sir Basil, Lucky Clover
        Dancing Dot, Autumn Hazel, Idol Kiko, Gardener Juniper, Pirate Remy, Moonlit Sora, Nurse Tansy, Champion Ollie, Midnight Wisp, Professor Marlo
        """.Split([',', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>"an Apple Slice", "a pair of Rain Boots": what ends in "s" is worn in pairs.</summary>
    public static string WithArticle(string name) =>
        name.EndsWith('s') ? $"a pair of {name}"
        // the only U among them is heard as "you": a unicorn
        : "AEIO".Contains(name[0]) ? $"an {name}" : $"a {name}";
}
