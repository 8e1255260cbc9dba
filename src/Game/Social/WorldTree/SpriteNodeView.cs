namespace Game;

/// <summary>A player's node in the world tree. A cloud hides the player's cauldron unless the node is selected.</summary>
static class SpriteNodeView
{
    const float Width = 160;

    public static SceneObject Build() => Build(Face(0), "", "", null);

    static SceneObject Build(Picture face, Term nick, Term power, Picture? cauldron) =>
        Box("SpriteNode").Size(Width, Width)
        [
            Image(Art.Ui.Kit.Plaque, Width * 0.76f).At(Middle),
            Image(face, Width * 0.5f).At(Middle, 0, -14),
            Image(Art.Ui.Tree.Node, Width).At(Middle).OnlyIf(cauldron is null).As(out SceneObject unselection),
            Image(Art.Ui.Tree.NodeSelected, Width * 1.16f).At(Middle).OnlyIf(cauldron is not null).As(out SceneObject selection),
            Box("Class1Item").Size(96, 96).At(Bottom, 0, -24)[new Image(cauldron).As(out var class1Item)],
            Image(Art.Ui.Tree.Cloud, Width * 0.72f).At(Bottom, 0, -30).OnlyIf(cauldron is null).As(out Image clouds)[new CloudAnimationController(5)],
            Image(Art.Ui.Tree.Home, 76).At(TopRight, -14, -20).OnlyIf(cauldron is not null).As(out SceneObject homeIndicator),
            Label(nick, Skin.Caption).At(Bottom, 0, -52).As(out Text nickText),
            Label(power, Skin.SmallPrice).At(Bottom, 0, -82).As(out Text powerText)
        ];

    public static SceneObject Sample(int number)
    {
        var neighbour = SampleNeighbour.Number(number);
        return Build(Face(number * 3 + 4), neighbour.Name, $"{{power}} {neighbour.Power.Grouped()}", null);
    }

    public static SceneObject OwnSample() =>
        Build(Face(1), SampleNeighbour.Own.Name, $"{{power}} {SampleNeighbour.Own.Power}", SampleNeighbour.Own.Picture);
}
