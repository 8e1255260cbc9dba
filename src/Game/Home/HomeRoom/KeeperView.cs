using SkiaSharp;

namespace Game;

/// <summary>The keeper in the home room, with its shadow and a flickering glow.</summary>
static class KeeperView
{
    static readonly Curve Flame = new((0, 0.3f), (0.5f, 0.42f), (0.9f, 0.32f), (1.6f, 0.46f), (2.1f, 0.36f), (3, 0.3f));

    public static SceneObject Build() =>
        Box("Keeper")
        [
            RoomSprite.Build(Art.Ui.Particles.Glow, new(930, 1210, 420))[new Glow(SKColor.Parse("#ffc46b"), Flame)],
            RoomSprite.Build(Art.Ui.Kit.Shadow, new(930, 1168, 170)),
            RoomSprite.Build(Art.Ui.Creatures.Keeper, new(930, 1150, 170))[new BoxCollider(new(3, 4.6f)), new KeeperPressAnimation()]
        ];
}
