using System.Numerics;

namespace Game;

/// <summary>Weeds jump into the cauldron, which gulps. What stands round it depends on whether a potion is in it.</summary>
public sealed class CauldronFace : GameComponent
{
    const float JumpTime = 0.32f, JumpHeight = 170;

    public required SceneObject Filling { get; init; }
    public required SceneObject Brewing { get; init; }
    public required SceneObject Ready { get; init; }

    public required Softness Body { get; init; }

    /// <summary>The middle of the brew.</summary>
    public required SceneObject Mouth { get; init; }
    public required ParticleSystem Splash { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.PotionUpdated += OnPotionUpdated;
        field.WeedLifted += _ => Body.Stretch = 0.05f;
        field.WeedLetGo += () => Body.Stretch = 0;
        field.WeedAddedToCauldron += weed => Swallow(weed);
        field.BrewPotion += () => Body.Poke(4);
    }

    void OnPotionUpdated(TemporaryPotion? potion)
    {
        Filling.Active = potion is null;
        Brewing.Active = potion is { ReadyAfter: > 0 };
        if (potion is { ReadyAfter: <= 0 } && !Ready.Active) Body.Poke(6);
        Ready.Active = potion is { ReadyAfter: <= 0 };
    }

    /// <summary>The weed itself has gone back to its pool already: a picture of it jumps.</summary>
    void Swallow(Weed weed)
    {
        var start = weed.Transform.WorldPosition;
        var picture = Image(Art.Find(EntityPaths.SpritePath(new WeedLevel((ushort)weed.Level))), WeedView.Size);
        _ = Mouth[picture];
        Scene.Tweens.Run(picture, JumpTime, share =>
        {
            var time = 1 - MathF.Sqrt(1 - share);
            picture.Transform.WorldPosition = Vector2.Lerp(start, Mouth.Transform.WorldPosition, time) + new Vector2(0, 4 * JumpHeight * time * (1 - time));
            picture.Transform.LocalScale = new(1 - 0.7f * time * time);
        }, () =>
        {
            picture.Destroy();
            Splash.Play();
            Body.Poke(-5);
        });
    }
}
