namespace Game;

/// <summary>A weed with its level label, centred on its pad.</summary>
static class WeedView
{
    /// <summary>Width and height of a fully grown weed's picture, in canvas units.</summary>
    public const float Size = 176;

    /// <summary>The position of the root in every weed picture, as a fraction of the height from the top.</summary>
    const float Foot = 0.96f;

    public static SceneObject Build() =>
        Box("Weed").Size(GameCellView.Width, GameCellView.Height)
        [
            Rooted("Body").On(GameCellView.Width / 2, GameCellView.Height * 0.62f)
            [
                new Softness { breath = 0.012f }.As(out var body),
                Rooted("Picture")
                [
                    new EntityPresentationWeedUI().As(out var picture),
                    Box("Touch").Size(124, 150).At(Bottom)[new Touchable()]
                ]
            ],
            Label("", Skin.SmallPrice).On(GameCellView.Width / 2 + 62, GameCellView.Height * 0.8f).As(out Text level),
            new Weed { uiWeedPresentation = picture, levelText = level, body = body }
        ];

    /// <summary>A box with anchor and pivot at the weed's root, so that it scales and tilts from there.</summary>
    static SceneObject Rooted(string name)
    {
        var item = Box(name).Size(Size, Size);
        item.Transform.AnchorMin = item.Transform.AnchorMax = item.Transform.Pivot = new(0.5f, 1 - Foot);
        return item;
    }

    /// <summary>An extra hit area: a weed is taller than its pad, and a drag at its top must not pick the pad behind.</summary>
    sealed class Touchable : Component, IPointerTarget;
}
