using System.Numerics;

namespace Game;

/// <summary>Animates the cauldron, and shows the controls for its state: filling, brewing or ready.</summary>
public sealed class CauldronAnimator : GameComponent
{
    const float JumpTime = 0.32f, JumpHeight = 170;

    public required SceneObject filling { get; init; }
    public required SceneObject brewing { get; init; }
    public required SceneObject ready { get; init; }

    public required Softness body { get; init; }

    /// <summary>The centre of the cauldron's opening, where added weeds land.</summary>
    public required SceneObject mouth { get; init; }
    public required ParticleSystem splash { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.PotionUpdated += OnPotionUpdated;
        field.WeedLifted += _ => body.Stretch = 0.05f;
        field.WeedLetGo += () => body.Stretch = 0;
        field.WeedAddedToCauldron += weed => AnimateJump(weed);
        field.BrewPotion += () => body.Poke(4);
    }

    void OnPotionUpdated(TemporaryPotion? potion)
    {
        filling.Active = potion is null;
        brewing.Active = potion is { ReadyAfter: > 0 };
        if (potion is { ReadyAfter: <= 0 } && !ready.Active) body.Poke(6);
        ready.Active = potion is { ReadyAfter: <= 0 };
    }

    /// <summary>Animates a picture of the weed jumping into the cauldron; the weed object itself is already back in the pool.</summary>
    void AnimateJump(Weed weed)
    {
        var start = weed.Transform.WorldPosition;
        var picture = Image(Art.Find(EntityPaths.SpritePath(new WeedLevel(weed.Level))), WeedView.Size);
        _ = mouth[picture];
        Scene.Tweens.Run(picture, JumpTime, share =>
        {
            var time = 1 - MathF.Sqrt(1 - share);
            picture.Transform.WorldPosition = Vector2.Lerp(start, mouth.Transform.WorldPosition, time)
                + new Vector2(0, 4 * JumpHeight * time * (1 - time));
            picture.Transform.LocalScale = new(1 - 0.7f * time * time);
        }, () =>
        {
            picture.Destroy();
            splash.Play();
            body.Poke(-5);
        });
    }
}
