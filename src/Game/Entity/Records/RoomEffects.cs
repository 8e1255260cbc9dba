using SkiaSharp;

namespace Game;

/// <summary>Ambient lights and particles of a room. All ten room pictures have the window, hearth and lamp at the same positions.</summary>
static class RoomEffects
{
    static readonly ParticleTemplate Dust = new(Art.Ui.Particles.Mote)
    {
        Rate = 4,
        Loops = true,
        Life = (6, 11),
        Speed = (0.05f, 0.2f),
        Size = (0.05f, 0.11f),
        Colors = [SKColor.Parse("#ffecc0")],
        Opacity = new((0, 0), (0.3f, 0.8f), (0.7f, 0.6f), (1, 0)),
    };

    static readonly ParticleTemplate Flames = new(Art.Ui.Particles.Flame)
    {
        Rate = 14,
        Loops = true,
        Life = (0.5f, 0.9f),
        Direction = (80, 100),
        Speed = (0.6f, 1.6f),
        Size = (0.5f, 0.9f),
        SizeOverLife = new((0, 0.5f), (0.3f, 1), (1, 0.1f)),
        Colors = [SKColor.Parse("#ffd56b"), SKColor.Parse("#f98a3a"), SKColor.Parse("#f47a33")],
        Opacity = new((0, 0), (0.2f, 1), (0.7f, 1), (1, 0)),
    };

    static readonly ParticleTemplate Sparks = new(Art.Ui.Particles.Mote)
    {
        Rate = 5,
        Loops = true,
        Life = (0.8f, 1.8f),
        Direction = (60, 120),
        Speed = (0.8f, 2),
        Gravity = new(0.15f, 0.4f),
        Size = (0.05f, 0.12f),
        Colors = [SKColor.Parse("#fff0a0"), SKColor.Parse("#f47a33")],
    };

    // Opacity over time, in seconds, of the flickering overlays. The steady light is painted into the room picture.
    static readonly Curve Sun = new((0, 0), (4, 0.6f), (7, 0.4f), (11, 0.8f), (16, 0));
    static readonly Curve Fire = new((0, 0.3f), (0.3f, 0.42f), (0.5f, 0.26f), (1, 0.44f), (1.3f, 0.34f), (1.7f, 0.46f), (1.9f, 0.3f), (2.7f, 0.3f));
    static readonly Curve Lamp = new((0, 0.1f), (1.1f, 0.24f), (1.7f, 0.14f), (3.1f, 0.28f), (4, 0.1f));

    /// <summary>Opacity of a dark patch over the eyes of the mouse in the wall, which makes it blink.</summary>
    static readonly Curve MouseBlink = new(
        (0, 0), (3.3f, 0), (3.36f, 1), (3.48f, 1), (3.54f, 0), (7, 0), (7.06f, 1), (7.14f, 1), (7.2f, 0),
        (7.4f, 0), (7.46f, 1), (7.56f, 1), (7.62f, 0), (11, 0));

    public static SceneObject Lights() =>
        Box("Lights")
        [
            Light(Art.Visuals.Rooms.Sunbeam, "#fff3cf", Sun, 1280, 720, 2560, 1440),
            Light(Art.Ui.Particles.Glow, "#ff9a3c", Fire, 1280, 1010, 1100, 520),
            Light(Art.Ui.Particles.Glow, "#ffd98a", Lamp, 2120, 236, 620, 620),
            Light(Art.Ui.Particles.Mote, "#2d1a3a", MouseBlink, 2276, 943, 60, 26)
        ];

    public static SceneObject Particles() =>
        Box("Ambience")
        [
            Particles(Dust, 860, 820, 760, 620),
            Particles(Flames, 1280, 930, 170, 30),
            Particles(Sparks, 1280, 900, 200, 60)
        ];

    /// <summary>Dust particles over the treasure on the dragon reward screen.</summary>
    public static SceneObject Glitter() => Particles(Dust, 1280, 900, 2000, 500);

    static SceneObject Particles(ParticleTemplate template, float x, float y, float width, float height) =>
        Place("Particles", x, y, width, height)[new ParticleSystem(template) { PlaysFromStart = true }];

    static SceneObject Light(Picture light, string color, Curve brightness, float x, float y, float width, float height) =>
        Place("Light", x, y, width, height)[new Image(light), new Glow(SKColor.Parse(color), brightness)];

    /// <summary>An empty box centred on x and y. All values are pixels of the room picture, from its top left corner.</summary>
    static SceneObject Place(string name, float x, float y, float width, float height)
    {
        var place = Box(name).Size(width / Sprite.PixelsPerUnit, height / Sprite.PixelsPerUnit);
        place.Transform.LocalPosition = new((x - 1280) / Sprite.PixelsPerUnit, (720 - y) / Sprite.PixelsPerUnit, 0);
        return place;
    }
}

public sealed class AddonSpriteAnimator_AccountData : AddonSpriteAnimator
{
    public override string DefaultAnimationPath => $"Animations/Entities/Rooms/addon.{Entity.GetPresenterElement<AccountData>()?.Level}";
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
    public override SceneObject LoadAnimationAsset() => RoomEffects.Lights();
}

public sealed class ParticleAnimator_AccountData : ParticleAnimator
{
    public override string DefaultAnimationPath => $"Animations/Entities/Rooms/particles.{Entity.GetPresenterElement<AccountData>()?.Level}";
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
    public override SceneObject LoadAnimationAsset() => RoomEffects.Particles();
}
