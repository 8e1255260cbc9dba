using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>Embers that rise from the lantern of the shaft and from the fire in its tunnel.</summary>
static class ShaftEmbers
{
    public static SceneObject Build() =>
        Box("Embers")[From(new(800, 450), width: 60), From(new(1140, 820), width: 240), new ShaftEventFireParticleController()];

    /// <param name="place">In pixels of the background picture.</param>
    static SceneObject From(Vector2 place, float width)
    {
        var embers = Box("Embers").Size(width, 10).InWorld()
        [
            new ParticleSystem(new(Art.Ui.Particles.Mote)
            {
                Rate = 3, Loops = true, Life = (1.4f, 2.6f), Direction = (70, 110), Speed = (40, 90), Size = (12, 24),
                Colors = [SKColor.Parse("#fff3b0"), SKColor.Parse("#ffa53d"), SKColor.Parse("#e0435f")],
            })
            { PlaysFromStart = true }
        ];
        embers.Transform.LocalPosition = new((place / Sprite.PixelsPerUnit - LandSize / 2) * new Vector2(1, -1), 0);
        return embers;
    }
}
