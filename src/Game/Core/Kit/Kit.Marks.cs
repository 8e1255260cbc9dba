namespace Game;

public static partial class Kit
{
    /// <summary>The background card of an offer or a reward, coloured by rarity.</summary>
    public static SceneObject Card(Rarity rarity = Rarity.Common, float width = 286, float height = 326) =>
        Box("Card").Size(width, height)[new Frame(Skin.Card(rarity))];

    /// <summary>A square slot, either empty or with a picture and an amount.</summary>
    public static SceneObject Slot(Picture? picture = null, Term amount = default, float size = 132) =>
        Sheet(Art.Ui.Kit.Row).Size(size, size)
        [
            Box("Picture").Fill(size * 0.1f)[new Image(picture)],
            Label(amount, Skin.SmallPrice).At(BottomRight, 10, 2)
        ];

    /// <summary>A price label that is not clickable: <c>PriceTag("{coin} 1 200")</c>.</summary>
    public static SceneObject PriceTag(Term price, float width = 190) =>
        Sheet(Art.Ui.Kit.Pill).Size(width, 60)[FittedLabel(price, Skin.Number, margin: 16)];

    /// <summary>A dark pill with an icon overlapping its left end. Long text shrinks to stay clear of the icon.</summary>
    public static SceneObject Pill(Picture icon, Term text, float width = 190) =>
        Sheet(Art.Ui.Kit.Pill).Size(width, 58)
        [
            Image(icon, 76).At(Left, -16),
            Box("Words").Fill(58, 0, 24, 0)[FittedLabel(text, Skin.Number, margin: 0).At(Right)]
        ];

    /// <summary>A small red badge with text.</summary>
    public static SceneObject Badge(Term text, float width = 42) =>
        Image(Art.Ui.Kit.Badge, width)[Label(text, Skin.Badge).At(Middle)];

    /// <summary>A short red label for the corner of a card.</summary>
    public static SceneObject Flag(Term text) =>
        Sheet(Art.Ui.Kit.BarFillRed).Size(124, 46)[FittedLabel(text, Skin.SmallPrice, margin: 12)];

    /// <summary>A progress bar with text on it; <paramref name="share"/> is the filled fraction, from 0 to 1.</summary>
    public static SceneObject Bar(float share, Term text = default, float width = 360, Picture? fill = null) =>
        Sheet(Art.Ui.Kit.BarTrack).Size(width, 48)
        [
            Box("Fill").Fill(7, 6, 7, 6)[new Frame(fill ?? Art.Ui.Kit.BarFillGreen) { FillAmount = share }.As(out var grown)],
            FittedLabel(text, Skin.SmallPrice, margin: 16),
            new ProgressBar { foregroundImage = grown }
        ];

    /// <summary>A clock icon with a countdown.</summary>
    public static SceneObject Timer(double seconds = 0) =>
        Row(gap: 8)[Image(Art.Ui.Icons.Clock, 44), Label("", Skin.Quiet)[new Countdown(seconds)]];

    /// <summary>A small box of explanatory text.</summary>
    public static SceneObject Hint(Term text, float width = 360) =>
        Column(padding: 22)[new Frame(Art.Ui.Kit.Input), Label(text, Skin.Quiet, width, TextAlign.Left)];

    /// <summary>A <see cref="Hint"/> that appears when its <see cref="Remark"/> has something to say.</summary>
    public static SceneObject PassingHint(float width, out Remark remark)
    {
        var hint = Hint("", width);
        var element = new WindowElement();
        remark = new Remark { element = element, words = hint.All<Text>().Single() };
        return hint[element, remark, new Samples(_ => element.Hide(instant: true))];
    }

    /// <summary>A level number on a golden star.</summary>
    public static SceneObject LevelStar(Term level, float width = 132) =>
        Image(width > 200 ? Art.Ui.Levels.Star : Art.Ui.Kit.Star, width)
        [
            Label(level, Skin.Price with { Size = width * 0.4f, OutlineWidth = width * 0.06f }).At(Middle, 0, width * 0.05f)
        ];

    /// <summary>A small icon and a value, with a fixed width so that columns line up.</summary>
    public static SceneObject Amount(Picture icon, Term value, float width = 130) =>
        Box("Amount").Size(width, 48)[Image(icon, 44).At(Left), Label(value).At(Left, 52)];

    /// <summary>A picture beside a value and its caption.</summary>
    public static SceneObject Tally(Picture picture, Term value, Term caption) =>
        Row(gap: 14)[Image(picture, 84), LeftColumn(gap: 0)[Label(value, Skin.Message), Label(caption, Skin.Quiet)]];

    /// <summary>A caption above a countdown, styled for use on a screen's background picture.</summary>
    public static SceneObject EndsIn(Term caption, double seconds) =>
        Column(gap: 2)[Label(caption, Skin.Caption), Label("", Skin.Subtitle with { LineHeight = 1 })[new Countdown(seconds)]];

    /// <summary>An animated speaker, by default the keeper, beside a text.</summary>
    /// <param name="width">Width at which the text wraps; 0 for no wrapping.</param>
    public static SceneObject Speech(Term words, float width = 0, Picture? speaker = null, float size = 270) =>
        Row(gap: size * 0.15f)[Living(speaker ?? Art.Ui.Creatures.Keeper, size), Label(words, Skin.Message, width, TextAlign.Left)];
}
