using System.Globalization;

namespace Plumiver.Game;

/// <summary>The movie's exported sounds and pictures, which scripts can make by name.</summary>
static class LibraryMedia
{
    public static readonly IReadOnlyList<string> Sounds = Names.Expand("""
        clickclose clickxx correctsfxx desertmusic freegemsfxx funkymusic gameoversfxx giftbestsfxx giftgoodsfxx
        giftmidsfxx giftsfxx halloweenmusic losequacksfxx misssfxx morlomusic phantommusic pointsfxx popmusic quacksfxx1
        quacksfxx2 quacksfxx3 quacksfxx4 quacksfxx5 quizcompletesfxx quizsfxx rockstarmusic titlemusic arcademusic
        calmmusic schoolgamemusic schoolmusic townmusic tropicmusic bamboomusic snowmusic asksfxx star5sfxx star6sfxx
        starsfxx wrongsfxx catch1sfxx catch2sfxx buysound talksfxx wemwemmet1x wemwemmet2x wemisa1x wemisa2x wemkune1x
        wemkune2x wemtuyu1x wemtuyu2x wemzuwa1x wemzuwa2x wemlima1x wemlima2x
        """);

    /// <summary>Pictures, with the size that one has when its file is missing.</summary>
    public static IEnumerable<(string Name, int Width, int Height)> Pictures =>
        Names.Expand(PictureTable).Select(row =>
        {
            int colon = row.LastIndexOf(':'), by = row.LastIndexOf('x');
            return (row[..colon], Number(row[(colon + 1)..by]), Number(row[(by + 1)..]));
        });

    const string PictureTable = """
        deviantart1600:100x100 fairies:574x424 fb_art:250x250 hiizz:120x120 ichsee3:1303x454 kembbg6:960x1266
        kemjjj:204x343 lkssse:1045x1200 rainbowfairy:198x200 rawree:400x360 AwakeningMats:337x301 Bitfesgap2:1340x343
        Bitmagesgp2:593x592 Bitmap109:1280x600 Bitmap11:366x100 Bitmap1wave:661x109 Bitmap1waww:661x179 Bitmap3:556x253
        Bitmap33:578x16 Bitmap4:630x248 Bitmap5:695x279 Bitmap52:86x73 Bitmap55:36x41 Bitmap6:177x177 Bitmap7:450x176
        Bitmap8:128x122 Bitmap9:118x113 Clickcircle:1000x311 Decorationsx:3000x2200 Effectsx:5000x2500
        PCDecorations:1740x1380 PCPets:2497x1436 PCPets2:2001x1562 PCPlants:2974x1002 PCProps:2243x3195
        Plantsx:4000x1500 _2c21aeda16de354ba5334551a883b481:245x240 bglines:1111x458 smallfairies:528x394
        twittericon:90x90 viibitmapsmall:251x224
        """;

    static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);
}

/// <summary>A sound of the library: it plays the asset of its own name.</summary>
sealed class LibrarySound(string name) : Sound(name)
{
    public override string TypeName { get; } = name;
    public override string? Linkage => TypeName;
}

/// <summary>A picture of the library: the file of its name, or white where there is none.</summary>
sealed class LibraryPicture(string name, int width, int height) : BitmapData(name, width, height)
{
    public override string TypeName { get; } = name;
    public override string? Linkage => TypeName;
}
