using SkiaSharp;

namespace Game;

/// <summary>What flies off where an attack hits.</summary>
static class AttackImpact
{
    public static ParticleTemplate Of(byte kind) => kind switch
    {
        3 or 13 or 17 => Cloud("#a6f5dd", "#36b8a6"), // thrown potions
        11 or 19 => Chips(Art.Ui.Particles.Flake, "#f0fcff", "#a4dcf6"), // ice
        12 or 18 => Chips(Art.Ui.Particles.Shard, "#b9b2cc", "#6f6890"), // stone
        10 => Cloud("#fffaf0", "#ffd56b"), // popcorn
        15 => Cloud("#e3c3ff", "#9a62dc"), // mushroom dust
        14 => Chips(Art.Ui.Particles.Spark, "#ffd56b", "#f47a33"), // fire
        16 or 20 => Chips(Art.Ui.Particles.Spark, "#fffab0", "#a9c4ff"), // thunder
        _ => Chips(Art.Ui.Particles.Shard, "#f3c07e", "#c07a45") // kitchen tools
    };

    static ParticleTemplate Chips(Picture picture, string color, string end) => new(picture)
    {
        Burst = 14, Life = (0.3f, 0.5f), Speed = (260, 760), Gravity = new(0, -900), Size = (26, 64), Angle = (0, 360), Spin = (-400, 400),
        Colors = [SKColor.Parse(color), SKColor.Parse(end)]
    };

    static ParticleTemplate Cloud(string color, string end) => new(Art.Ui.Particles.Puff)
    {
        Burst = 9, Life = (0.35f, 0.5f), Speed = (120, 380), Size = (90, 180), SizeOverLife = new((0, 0.5f), (1, 1.4f)), Spin = (-60, 60),
        Colors = [SKColor.Parse(color), SKColor.Parse(end)]
    };
}
