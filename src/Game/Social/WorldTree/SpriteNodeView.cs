namespace Game;

/// <summary>A player's node in the world tree. A cloud hides the player's cauldron unless the node is selected.</summary>
static class SpriteNodeView
{
    const float Width = 160;

    /// <summary>The order of what lies on the ring. The cauldron's shadow is one below the cauldron.</summary>
    const int CauldronOrder = 2, CloudOrder = 3, CaptionOrder = 4;

    public static SceneObject Build()
    {
        var view = Box("SpriteNode").Size(Width, Width)
        [
            Image(Art.Ui.Kit.Plaque, Width * 0.76f).At(Middle).As(out Image plaque),
            Image(Face(0), Width * 0.5f).At(Middle, 0, -14).As(out Image face),
            Image(Art.Ui.Tree.Node, Width).At(Middle).As(out Image unselection),
            Image(Art.Ui.Tree.NodeSelected, Width * 1.16f).At(Middle).Off().As(out Image selection),
            Box("Class1Item").At(Bottom, 0, 28).Scaled(84 / 5.12f)
                [new Image().As(out var anonymousClass1Item), new WorldItemEntityPresentation().As(out var class1ItemPresentation)],
            Image(Art.Ui.Tree.Cloud, Width * 0.72f).At(Bottom, 0, -30).As(out Image cloud)
                [new SpriteFader { spriteRenderer = cloud }.As(out var clouds)],
            Image(Art.Ui.Tree.Home, 76).At(TopRight, -14, -20).Off().As(out Image homeIndicator),
            FittedLabel("", Skin.Caption, margin: -50).At(Bottom, 0, -52).As(out Text nickText),
            Label("", Skin.SmallPrice).At(Bottom, 0, -82).As(out Text powerText),
            new BoxCollider(new(Width)),
            new SpriteNode
            {
                portrait = [plaque, face],
                unselections = [unselection],
                selections = [selection],
                anonymousClass1Item = anonymousClass1Item,
                class1ItemPresentation = class1ItemPresentation,
                clouds = clouds,
                homeIndicator = homeIndicator,
                nickText = nickText,
                powerText = powerText
            }
        ];
        anonymousClass1Item.SortingOrder = CauldronOrder;
        cloud.SortingOrder = CloudOrder;
        homeIndicator.SortingOrder = nickText.SortingOrder = powerText.SortingOrder = CaptionOrder;
        return view;
    }
}
