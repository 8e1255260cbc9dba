using SkiaSharp;

namespace Game;

/// <summary>The house spirit on its place beside the rug, in the light of its own flame.</summary>
static class KeeperView
{
    static readonly Curve Flame = new((0, 0.3f), (0.5f, 0.42f), (0.9f, 0.32f), (1.6f, 0.46f), (2.1f, 0.36f), (3, 0.3f));

    public static SceneObject Build() =>
        Box("Keeper")
        [
            RoomThing.Build(Art.Ui.Particles.Glow, new(930, 1210, 420))[new Glow(SKColor.Parse("#ffc46b"), Flame)],
            RoomThing.Build(Art.Ui.Kit.Shadow, new(930, 1168, 170)),
            RoomThing.Build(Art.Ui.Creatures.Keeper, new(930, 1150, 170))[new BoxCollider(new(3, 4.6f)), new TicklishKeeper()]
        ];
}
