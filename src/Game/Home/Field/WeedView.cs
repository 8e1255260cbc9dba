namespace Game;

/// <summary>A weed stands in the middle of its bed and grows from there.</summary>
static class WeedView
{
    /// <summary>How large the picture of one is that has grown up.</summary>
    public const float Size = 176;

    /// <summary>Where all of them stand, as a share of the picture.</summary>
    const float Foot = 0.96f;

    public static SceneObject Build() =>
        Box("Weed").Size(GameCellView.Width, GameCellView.Height)
        [
            Rooted("Body").On(GameCellView.Width / 2, GameCellView.Height * 0.62f)
            [
                new Softness { Breath = 0.012f }.As(out var body),
                Rooted("Picture")
                [
                    new EntityPresentationWeedUI().As(out var picture),
                    Box("Touch").Size(124, 150).At(Bottom)[new Touchable()]
                ]
            ],
            Label("", Skin.SmallPrice).On(GameCellView.Width / 2 + 62, GameCellView.Height * 0.8f).As(out Text level),
            new Weed { uiWeedPresentation = picture, levelText = level, Body = body }
        ];

    /// <summary>It grows and sways from its foot, which stands on that of its parent.</summary>
    static SceneObject Rooted(string name)
    {
        var item = Box(name).Size(Size, Size);
        item.Transform.AnchorMin = item.Transform.AnchorMax = item.Transform.Pivot = new(0.5f, 1 - Foot);
        return item;
    }

    /// <summary>Weeds are higher than their beds: whoever takes one by its head must not get the one behind.</summary>
    sealed class Touchable : Component, IPointerTarget;
}
