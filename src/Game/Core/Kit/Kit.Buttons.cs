namespace Game;

public static partial class Kit
{
    /// <summary>A wide button; blue unless it is something special.</summary>
    public static SceneObject Button(Term text, ButtonLook? look = null, TextStyle? style = null)
    {
        look ??= Skin.Blue;
        var label = FittedLabel(text, style ?? Skin.Price, margin: 24).At(Middle, 0, -4);
        return Box(text.Name).Size(240, 84)[new Frame(look.Normal), new Button(look) { Face = label }, label];
    }

    /// <summary>The same with several things side by side on it.</summary>
    public static SceneObject Button(ButtonLook look, float width, params ReadOnlySpan<IPart> face)
    {
        var row = Row(gap: 14).At(Middle, 0, -4)[face];
        return Box("Button").Size(width, 84)[new Frame(look.Normal), new Button(look) { Face = row }, row];
    }

    /// <summary>A wide button with a picture before its words.</summary>
    public static SceneObject PictureButton(Picture picture, Term text, ButtonLook? look = null, float width = 370) =>
        Button(look ?? Skin.Blue, width, Image(picture, 56), Label(text, Skin.Price)).Named(text.Name);

    /// <summary>A button that tells what it does and what that costs.</summary>
    public static SceneObject PriceButton(Term caption, Term price, float width = 370) =>
        Button(Skin.Green, width, Label(caption, Skin.Price), Label(price, Skin.Price)).Named(caption.Name);

    /// <summary>The same for something that costs a short puppet play.</summary>
    /// <param name="gain">What it brings, on a small flag.</param>
    public static SceneObject WatchButton(Term text, Term gain = default, float width = 370) =>
        PictureButton(Art.Ui.Icons.Video, text, width: width)[Flag(gain).Size(110, 46).At(TopRight, -30, -28).OnlyIf(gain != default)];

    /// <summary>A square button with a picture on it.</summary>
    public static SceneObject IconButton(Picture icon, ButtonLook? look = null)
    {
        look ??= Skin.Blue;
        var picture = Image(icon, 52).At(Middle, 0, -4);
        return Box(icon.Path).Size(84, 84)[new Frame(look.Normal), new Button(look) { Face = picture }, picture];
    }

    /// <summary>Answers a key as well, while nothing lies in front of it.</summary>
    public static SceneObject PressedBy(this SceneObject button, EditKey key)
    {
        button.Get<Button>().Key = key;
        return button;
    }

    /// <summary>Grey, and deaf to presses, until code changes it.</summary>
    public static SceneObject Disabled(this SceneObject button)
    {
        button.Get<Button>().Interactable = false;
        return button;
    }

    extension(Button button)
    {
        /// <summary>The words on it.</summary>
        public Term Caption
        {
            get => button.Owner.All<Text>().First().Content;
            set => button.Owner.All<Text>().First().Content = value;
        }
    }

    /// <summary>A picture that can be pressed.</summary>
    public static SceneObject ImageButton(Picture picture, float width = 0) => Image(picture, width)[new Button()];

    /// <summary>The small round wooden button for the corner of a screen; its picture says it all.</summary>
    public static SceneObject RoundButton(Picture icon, float width = 92) =>
        ImageButton(Art.Ui.Kit.Plaque, width)[Image(icon, width * 0.66f).At(Middle)];

    /// <summary>The round wooden button of a screen's edges, with its caption below.</summary>
    /// <param name="spill">How far a long caption may stand out at each side.</param>
    public static SceneObject Plaque(Term caption, Picture icon, float width = 132, float spill = 16) =>
        ImageButton(Art.Ui.Kit.Plaque, width)
        [
            Image(icon, width * 0.66f).At(Middle, 0, -2),
            FittedLabel(caption, Skin.Caption, margin: -spill).At(Bottom, 0, -26)
        ];
}
