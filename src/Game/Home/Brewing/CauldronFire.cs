using SkiaSharp;

namespace Game;

/// <summary>Emits vapour while a potion is brewing.</summary>
public sealed class VaporParticlesController : GameComponent
{
    public required ParticleSystem particles { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().PotionUpdated += potion =>
    {
        if (potion is not { ReadyAfter: > 0 }) particles.Stop();
        else if (!particles.IsPlaying) particles.Play();
    };
}

/// <summary>Animates the fire while a potion is brewing; otherwise shows cold coals.</summary>
public sealed class CharcoalAnimationController : GameComponent
{
    static readonly SKColor Cold = SKColor.Parse("#6c6488");

    bool isAnimationOn;
    Routine? animation;

    /// <summary>The current frame; the next one fades in over it in <see cref="subImage"/>.</summary>
    public required Image image { get; init; }
    public required Image subImage { get; init; }
    public required Picture[] animationFrames { get; init; }

    /// <summary>Seconds for a tenth of the fade from one frame to the next.</summary>
    public float animationDeltaTime { get; init; } = 0.08f;

    protected override void Created()
    {
        Cool();
        Events<GatherWeedEvents>().PotionUpdated += potion =>
        {
            isAnimationOn = potion is { ReadyAfter: > 0 };
            if (isAnimationOn && animation is not { IsRunning: true }) animation = StartRoutine(Burn());
        };
    }

    IEnumerator<Wait> Burn()
    {
        var fadeTime = 10 * animationDeltaTime;
        image.Color = SKColors.White;
        for (var i = 0; isAnimationOn && animationFrames.Length > 0; i++)
        {
            subImage.Picture = animationFrames[i % animationFrames.Length];
            subImage.Alpha = 0;
            subImage.FadeTo(1, fadeTime);
            yield return Wait.Seconds(fadeTime);
            image.Picture = subImage.Picture;
        }
        Cool();
    }

    void Cool()
    {
        image.Picture = animationFrames.FirstOrDefault();
        image.Color = Cold;
        subImage.Picture = null;
    }
}
