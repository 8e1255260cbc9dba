using SkiaSharp;

namespace Game;

/// <summary>The colours, text styles, button looks and card pictures that all screens share.</summary>
public static class Skin
{
    public static readonly SKColor Ink = SKColor.Parse("#3a1f3d");
    public static readonly SKColor Cream = SKColor.Parse("#fffaf0");
    public static readonly SKColor Brown = SKColor.Parse("#7a4238");
    public static readonly SKColor Dimmed = SKColor.Parse("#a8241240");

    /// <summary>Marks invalid input.</summary>
    public static readonly SKColor Wrong = SKColor.Parse("#e0435f");

    /// <summary>Marks a price on a button or a dark pill that the player cannot pay.</summary>
    public static readonly SKColor TooDear = SKColor.Parse("#ff9aa6");

    /// <summary>Fallback fonts for player-written text: Greek, Hebrew, Japanese, Chinese, Korean, Arabic, Hindi, Thai and emoji.</summary>
    static readonly FontFace[] OtherScripts =
    [
        new("MPLUSRounded1c_800ExtraBold.ttf"), new("ZCOOLKuaiLe_400Regular.ttf"), new("Jua_400Regular.ttf"), new("BalooBhaijaan2_800ExtraBold.ttf"),
        new("Baloo2_800ExtraBold.ttf"), new("Mali_700Bold.ttf"), new("NotoEmoji_700Bold.ttf")
    ];

    static readonly FontFace Shantell = new("ShantellSans_800ExtraBold.ttf") { Others = OtherScripts };
    static readonly FontFace Nunito = new("Nunito_800ExtraBold.ttf") { Others = OtherScripts };
    static readonly FontFace NunitoBold = new("Nunito_700Bold.ttf") { Others = OtherScripts };

    /// <summary>The icons that replace <c>{name}</c> in texts.</summary>
    static readonly Dictionary<string, Picture> Icons = new()
    {
        ["coin"] = Art.Ui.Kit.Coin,
        ["gem"] = Art.Ui.Kit.Gem,
        ["moon"] = Art.Ui.Kit.Moon,
        ["acorn"] = Art.Ui.Kit.Acorn,
        ["energy"] = Art.Ui.Icons.Energy,
        ["power"] = Art.Ui.Icons.Power,
        ["experience"] = Art.Ui.Kit.Star,
    };

    /// <summary>Returns the markup that shows a picture in a text, such as "{coin}". A picture without a name is registered under its path.</summary>
    public static string IconMarkup(Picture picture)
    {
        var name = Icons.FirstOrDefault(icon => icon.Value == picture).Key ?? picture.Path;
        Icons.TryAdd(name, picture);
        return $"{{{name}}}";
    }

    // Text on parchment.
    public static readonly TextStyle Body = new(Nunito, 26, SKColor.Parse("#4b2c4a")) { Icons = Icons };
    public static readonly TextStyle Message = Body with { Size = 32 };
    public static readonly TextStyle Heading = Body with { Size = 28, Color = SKColor.Parse("#8c2350") };
    public static readonly TextStyle Quiet = new(NunitoBold, 24, Brown) { Icons = Icons };

    /// <summary>For letters and other handwritten text.</summary>
    public static readonly TextStyle Handwriting = Message with { Face = Shantell };

    // Text on pictures.
    public static readonly TextStyle Title = new(Shantell, 54, Cream) { Outline = SKColor.Parse("#5a1546"), OutlineWidth = 10 };
    public static readonly TextStyle Subtitle = Title with { Size = 42 };
    public static readonly TextStyle Caption = new(Shantell, 26, Cream) { Outline = Ink, OutlineWidth = 7 };
    public static readonly TextStyle LargeCaption = Caption with { Size = 36 };
    public static readonly TextStyle Number = new(Nunito, 30, Cream) { Icons = Icons };
    public static readonly TextStyle Price = Number with { Outline = Ink, OutlineWidth = 6 };
    public static readonly TextStyle SmallPrice = Price with { Size = 24 };
    public static readonly TextStyle Sum = Price with { Size = 44 };
    public static readonly TextStyle Badge = Number with { Size = 24 };

    /// <summary>Caret, selection and focus ring colours of text inputs.</summary>
    public static readonly CaretLook Caret = new(Ink, SKColor.Parse("#ffd56b"), SKColor.Parse("#f7b23c"));

    /// <summary>For a window's primary action.</summary>
    public static readonly ButtonLook Green = new(
        Art.Ui.Kit.ButtonGreenNormal, Art.Ui.Kit.ButtonGreenHover, Art.Ui.Kit.ButtonGreenPressed, Art.Ui.Kit.ButtonGreenDisabled);

    /// <summary>For ordinary buttons.</summary>
    public static readonly ButtonLook Blue = new(
        Art.Ui.Kit.ButtonBlueNormal, Art.Ui.Kit.ButtonBlueHover, Art.Ui.Kit.ButtonBluePressed, Art.Ui.Kit.ButtonBlueDisabled);

    /// <summary>For actions that cost something valuable.</summary>
    public static readonly ButtonLook Gold = new(
        Art.Ui.Kit.ButtonGoldNormal, Art.Ui.Kit.ButtonGoldHover, Art.Ui.Kit.ButtonGoldPressed, Art.Ui.Kit.ButtonGoldDisabled);

    /// <summary>For destructive actions that cannot be undone.</summary>
    public static readonly ButtonLook Red = new(
        Art.Ui.Kit.ButtonRedNormal, Art.Ui.Kit.ButtonRedHover, Art.Ui.Kit.ButtonRedPressed, Art.Ui.Kit.ButtonRedDisabled);

    static readonly Picture[] Cards =
        [Art.Ui.Kit.CardCommon, Art.Ui.Kit.CardFine, Art.Ui.Kit.CardRare, Art.Ui.Kit.CardEpic, Art.Ui.Kit.CardRoyal];

    public static Picture Card(Rarity rarity) => Cards[(int)rarity];
}

public enum Rarity { Common, Fine, Rare, Epic, Royal }
