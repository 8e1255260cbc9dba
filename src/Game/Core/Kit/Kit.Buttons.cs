namespace Game;

public static partial class Kit
{
    /// <summary>A wide text button, blue by default.</summary>
    public static SceneObject Button(Term text, ButtonLook? look = null, TextStyle? style = null)
    {
        look ??= Skin.Blue;
        var label = FittedLabel(text, style ?? Skin.Price, margin: 24).At(Middle, 0, -4);
        return Box(text.Name).Size(240, 84)[new Frame(look.Normal), new Button(look) { Face = label }, label];
    }

    /// <summary>A wide button with a row of arbitrary content.</summary>
    public static SceneObject Button(ButtonLook look, float width, params ReadOnlySpan<IPart> face)
    {
        var row = Row(gap: 14).At(Middle, 0, -4)[face];
        return Box("Button").Size(width, 84)[new Frame(look.Normal), new Button(look) { Face = row }, row];
    }

    /// <summary>A wide button with a picture before its text.</summary>
    public static SceneObject PictureButton(Picture picture, Term text, ButtonLook? look = null, float width = 370) =>
        Button(look ?? Skin.Blue, width, Image(picture, 56), Label(text, Skin.Price)).Named(text.Name);

    /// <summary>A green button with a caption and a price.</summary>
    public static SceneObject PriceButton(Term caption, Term price, float width = 370) =>
        Button(Skin.Green, width, Label(caption, Skin.Price), Label(price, Skin.Price)[new UIMultiCurrencyControl { isPrice = true }])
            .Named(caption.Name);

    /// <summary>A button for an action that is paid for by watching a rewarded video.</summary>
    /// <param name="gain">The reward, shown on a small flag.</param>
    public static SceneObject WatchButton(Term text, Term gain = default, float width = 370) =>
        PictureButton(Art.Ui.Icons.Video, text, width: width)[Flag(gain).Size(110, 46).At(TopRight, -30, -28).OnlyIf(gain != default)];

    /// <summary>A square button with a picture on it.</summary>
    public static SceneObject IconButton(Picture icon, ButtonLook? look = null)
    {
        look ??= Skin.Blue;
        var picture = Image(icon, 52).At(Middle, 0, -4);
        return Box(icon.Path).Size(84, 84)[new Frame(look.Normal), new Button(look) { Face = picture }, picture];
    }

    /// <summary>Lets keys press the button too, as long as nothing covers the button.</summary>
    public static SceneObject PressedBy(this SceneObject button, params EditKey[] keys)
    {
        button.Get<Button>().Keys = keys;
        return button;
    }

    /// <summary>For the only way on from a window: Escape and Enter press the button too.</summary>
    public static SceneObject ThatLeadsOn(this SceneObject button) => button.PressedBy(EditKey.Escape, EditKey.Enter);

    /// <summary>Makes the button start greyed out and not clickable.</summary>
    public static SceneObject Disabled(this SceneObject button)
    {
        button.Get<Button>().Interactable = false;
        return button;
    }

    extension(Button button)
    {
        /// <summary>The button's first text.</summary>
        public Term Caption
        {
            get => button.Owner.All<Text>().First().Content;
            set => button.Owner.All<Text>().First().Content = value;
        }
    }

    /// <summary>A picture that can be pressed.</summary>
    public static SceneObject ImageButton(Picture picture, float width = 0) => Image(picture, width)[new Button()];

    /// <summary>A small round wooden button without a caption, for the corner of a screen.</summary>
    public static SceneObject RoundButton(Picture icon, float width = 92) =>
        ImageButton(Art.Ui.Kit.Plaque, width)[Image(icon, width * 0.66f).At(Middle)];

    /// <summary>A round wooden button with a caption below, for the edge of a screen.</summary>
    /// <param name="spill">How far a long caption may extend beyond each side of the button.</param>
    public static SceneObject Plaque(Term caption, Picture icon, float width = 132, float spill = 16) =>
        ImageButton(Art.Ui.Kit.Plaque, width)
        [
            Image(icon, width * 0.66f).At(Middle, 0, -2),
            FittedLabel(caption, Skin.Caption, margin: -spill).At(Bottom, 0, -26)
        ];
}
