using SkiaSharp;

namespace Game;

public static partial class Kit
{
    /// <summary>
    /// An animated figure that breathes and blinks. For other moves: <c>.As(out Figure monster)</c>, then <c>monster.Set(1, "hit-low")</c>.
    /// </summary>
    public static SceneObject Living(Picture figure, float width) =>
        Box(figure.Path).Size(width, width * figure.Height / figure.Width)[new Figure(figure)];

    /// <summary>Looping steam and bubbles that rise from a strip of this width.</summary>
    public static SceneObject Vapour(float width) => Box("Vapour").Size(width, 10)
    [
        new ParticleSystem(new(Art.Ui.Particles.Steam)
        {
            Rate = 4, Loops = true, Life = (2.2f, 3.4f), Direction = (78, 102), Speed = (50, 95), Size = (width * 0.45f, width * 0.7f),
            SizeOverLife = new((0, 0.4f), (1, 1.4f)), Opacity = new((0, 0), (0.3f, 0.4f), (1, 0)), Angle = (0, 360), Spin = (-25, 25),
        }),
        new ParticleSystem(new(Art.Ui.Particles.Bubble)
        {
            Rate = 2, Loops = true, Life = (0.8f, 1.4f), Direction = (70, 110), Speed = (50, 90), Size = (width * 0.04f, width * 0.08f),
        })
    ];

    /// <summary>A burst of shards in the given colours, with sparks.</summary>
    public static SceneObject Shatter(float width, params SKColor[] colors) => Box("Shatter")
    [
        new ParticleSystem(new(Art.Ui.Particles.Shard)
        {
            Burst = 18, Life = (0.5f, 0.9f), Speed = (width, width * 3), Gravity = new(0, -width * 6), Size = (width * 0.12f, width * 0.3f),
            Angle = (0, 360), Spin = (-500, 500), Colors = colors, SizeOverLife = new((0, 1), (1, 0.5f)),
        }),
        new ParticleSystem(SparksOf(width))
    ];

    /// <summary>A burst of dust and debris for an impact.</summary>
    public static SceneObject Dust(float width) => Box("Dust")
    [
        new ParticleSystem(new(Art.Ui.Particles.Puff)
        {
            Burst = 9, Life = (0.4f, 0.8f), Speed = (width * 0.5f, width * 1.4f), Size = (width * 0.3f, width * 0.6f),
            Colors = [SKColor.Parse("#e3d2ea"), SKColor.Parse("#b9a2c8")], SizeOverLife = new((0, 0.5f), (1, 1.4f)), Spin = (-60, 60),
        }),
        new ParticleSystem(new(Art.Ui.Particles.Shard)
        {
            Burst = 8, Life = (0.5f, 0.8f), Direction = (20, 160), Speed = (width, width * 2.4f), Gravity = new(0, -width * 6),
            Size = (width * 0.08f, width * 0.2f), Angle = (0, 360), Spin = (-400, 400), Colors = [SKColor.Parse("#9d8fb8")],
        })
    ];

    /// <summary>A burst of sparks.</summary>
    public static SceneObject Sparks(float width) => Box("Sparks")[new ParticleSystem(SparksOf(width))];

    static ParticleTemplate SparksOf(float width) => new(Art.Ui.Particles.Spark)
    {
        Burst = 12, Life = (0.4f, 1), Speed = (width * 0.6f, width * 2), Size = (width * 0.1f, width * 0.28f), Spin = (-90, 90),
        SizeOverLife = new((0, 0.3f), (0.3f, 1), (1, 0)),
    };

    /// <summary>Looping sparkles at random points of a rectangle, to draw attention.</summary>
    public static SceneObject Glitter(float width, float height) => Box("Glitter").Size(width, height)
    [
        new ParticleSystem(new(Art.Ui.Particles.Spark)
        {
            Rate = 5, Loops = true, Life = (0.7f, 1.2f), Size = (width * 0.1f, width * 0.22f), Spin = (-30, 30),
            SizeOverLife = new((0, 0), (0.5f, 1), (1, 0)),
        })
        { PlaysFromStart = true }
    ];

    /// <summary>Looping snowfall, clipped to a rectangle.</summary>
    public static SceneObject Snow(float width, float height) => Box("Snow").Size(width, height).Clip()
    [
        Box("Clouds").Size(width * 1.2f, 10).At(Top, 0, -40)
        [
            new ParticleSystem(new(Art.Ui.Particles.Flake)
            {
                Rate = 14, Loops = true, Life = height / 70, Direction = (255, 285), Speed = (70, 140), Size = (16, 34), Spin = (-40, 40),
                Angle = (0, 360), Opacity = new((0, 1), (0.9f, 1), (1, 0)),
            })
            { PlaysFromStart = true }
        ]
    ];
}
