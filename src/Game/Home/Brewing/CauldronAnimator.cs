using System.Numerics;

namespace Game;

/// <summary>Animates the cauldron, and shows the controls for its state: filling, brewing or ready.</summary>
public sealed class CauldronAnimator : GameComponent
{
    const float JumpTime = 0.32f, JumpHeight = 170;

    public required SceneObject Filling { get; init; }
    public required SceneObject Brewing { get; init; }
    public required SceneObject Ready { get; init; }

    public required Softness Body { get; init; }

    /// <summary>The centre of the cauldron's opening, where added weeds land.</summary>
    public required SceneObject Mouth { get; init; }
    public required ParticleSystem Splash { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.PotionUpdated += OnPotionUpdated;
        field.WeedLifted += _ => Body.Stretch = 0.05f;
        field.WeedLetGo += () => Body.Stretch = 0;
        field.WeedAddedToCauldron += weed => AnimateJump(weed);
        field.BrewPotion += () => Body.Poke(4);
    }

    void OnPotionUpdated(TemporaryPotion? potion)
    {
        Filling.Active = potion is null;
        Brewing.Active = potion is { ReadyAfter: > 0 };
        if (potion is { ReadyAfter: <= 0 } && !Ready.Active) Body.Poke(6);
        Ready.Active = potion is { ReadyAfter: <= 0 };
    }

    /// <summary>Animates a picture of the weed jumping into the cauldron; the weed object itself is already back in the pool.</summary>
    void AnimateJump(Weed weed)
    {
        var start = weed.Transform.WorldPosition;
        var picture = Image(Art.Find(EntityPaths.SpritePath(new WeedLevel(weed.Level))), WeedView.Size);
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
