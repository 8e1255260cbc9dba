/*
 * Builds the scene objects of a pad and hands the parts that change during play, such as the bed,
 * the rocks and the particle systems, to a GameCell.
 */
using SkiaSharp;

namespace Game;

/// <summary>A weed pad, covered by rocks while it is locked.</summary>
static class GameCellView
{
    /// <summary>
    /// GatherWeedsView reserves four of these each way, 864 by 648 units, and GameField then spaces
    /// the pads within that area.
    /// </summary>
    public const float Width = 216, Height = 162;

    public static SceneObject Build() =>
        Box("GameCell").Size(Width, Height)
        [
            Image(Art.Ui.Field.Pad, Width).At(Middle),
            Box("Bed").Fill().As(out SceneObject bed),
            Image(Art.Ui.Field.Rocks, Width).At(Middle).As(out SceneObject rocks),
            Dust(130).At(Middle).As(out ParticleSystem digging),
            Sparks(190).At(Middle, 0, -50).As(out ParticleSystem merging),
            Drops().At(Middle, 0, -130).As(out ParticleSystem watering),
            new GameCell { bed = bed, blockingRocks = rocks, digging = digging, merging = merging, watering = watering }
        ];

    static SceneObject Drops() => Box("Drops").Size(110, 30)
    [
        new ParticleSystem(new(Art.Ui.Particles.Bubble)
        {
            Burst = 9, Life = (0.3f, 0.5f), Direction = 270, Speed = (160, 300), Gravity = new(0, -300), Size = (10, 20),
            Colors = [SKColor.Parse("#8fe0ff")],
        })
    ];
}
