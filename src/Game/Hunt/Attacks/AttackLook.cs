using SkiaSharp;

namespace Game;

/// <summary>
/// How players see and hear one kind of attack or spell. What it does is in the server's attacks.json. Its name and its two pictures are found by
/// its number: the text SpellKindLK_01, Visuals/Attacks/Sprites/1 and, for a card without charges, Visuals/AttacksOff/Sprites/1.
/// </summary>
/// <param name="Sound">The event that plays the sound when the attack is used.</param>
/// <param name="Impact">What flies off where the attack hits.</param>
public sealed record AttackLook(byte Kind, Func<SFXSplitterEvents, EVEvent?> Sound, ParticleTemplate Impact)
{
    public static readonly AttackLook[] All =
    [
        new(1, sounds => sounds.PanAttackUsed, Splinters()),
        new(2, sounds => sounds.KnifeAttackUsed, Splinters()),
        new(3, sounds => sounds.PotionAttackUsed, Splash()),
        new(4, sounds => sounds.AxeAttackUsed, Splinters()),
        new(5, sounds => sounds.ForkAttackUsed, Splinters()),
        new(6, sounds => sounds.SpearAttackUsed, Splinters()),
        new(7, sounds => sounds.HammerAttackUsed, Splinters()),
        new(8, sounds => sounds.SwordAttackUsed, Splinters()),
        new(9, sounds => sounds.ArrowAttackUsed, Splinters()),
        new(10, sounds => sounds.ExplosionAttackUsed, Cloud("#fffaf0", "#ffd56b")),
        new(11, sounds => sounds.IceAttackUsed, Ice()),
        new(12, sounds => sounds.StoneFistAttackUsed, Stones()),
        new(13, sounds => sounds.Potion2AttackUsed, Splash()),
        new(14, sounds => sounds.FireballAttackUsed, Chips(Art.Ui.Particles.Spark, "#ffd56b", "#f47a33")),
        new(15, sounds => sounds.PoisonAttackUsed, Cloud("#e3c3ff", "#9a62dc")),
        new(16, sounds => sounds.ThunderAttackUsed, Lightning()),
        new(17, sounds => sounds.Potion2AttackUsed, Splash()),
        new(18, sounds => sounds.BouldersAttackUsed, Stones()),
        new(19, sounds => sounds.IceStormAttackUsed, Ice()),
        new(20, sounds => sounds.ThunderCascadeAttackUsed, Lightning())
    ];

    public Picture Picture => Art.Find($"Visuals/Attacks/Sprites/{Kind}");

    /// <summary>Returns null for a kind that this game does not know.</summary>
    public static AttackLook? Of(byte kind) => Array.Find(All, look => look.Kind == kind);

    public static Term NameOf(byte kind) => new($"Entities/SpellKindLK_{kind:00}");

    static ParticleTemplate Splinters() => Chips(Art.Ui.Particles.Shard, "#f3c07e", "#c07a45");
    static ParticleTemplate Splash() => Cloud("#a6f5dd", "#36b8a6");
    static ParticleTemplate Ice() => Chips(Art.Ui.Particles.Flake, "#f0fcff", "#a4dcf6");
    static ParticleTemplate Stones() => Chips(Art.Ui.Particles.Shard, "#b9b2cc", "#6f6890");
    static ParticleTemplate Lightning() => Chips(Art.Ui.Particles.Spark, "#fffab0", "#a9c4ff");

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
