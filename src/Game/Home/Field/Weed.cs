namespace Game;

/// <summary>A weed on a pad. It can be dragged once it is fully grown.</summary>
public sealed class Weed : PoolObjectTemplate
{
    float progress;

    public required Text levelText { get; init; }
    public required EntityPresentationWeedUI uiWeedPresentation { get; init; }
    public required Softness body { get; init; }

    public int Level
    {
        get;
        set
        {
            field = value;
            uiWeedPresentation.Create(new(value));
            levelText.Content = $"{value}";
        }
    }

    /// <summary>Growth from 0 to 1; exactly 1 means fully grown. Setting it also sets <see cref="Timestamp"/> to now.</summary>
    public float Progress { get => progress; set => SetProgress(value, Scene.Clock.UtcNow); }

    /// <summary>The UTC time up to which growth is included in <see cref="Progress"/>.</summary>
    public DateTime Timestamp { get; private set; }

    public bool IsReady => Progress == 1;

    public void SetProgress(float progress, DateTime timestamp)
    {
        (this.progress, Timestamp) = (Math.Clamp(progress, 0, 1), timestamp);
        uiWeedPresentation.Transform.LocalScale = new(Progress, Progress, 1);
        uiWeedPresentation.SetTransparency(Progress);
        levelText.Owner.Hidden = !IsReady;
        Events<GatherWeedEvents>().WeedGrowProgress?.Invoke(Progress);
    }

    /// <summary>Ends the weed's flight and wobble, and returns its picture to full size.</summary>
    public void ResetEffects()
    {
        Owner.StopTweens();
        body.Rest();
        uiWeedPresentation.Transform.LocalScale = new(1);
    }

    public override void Revive()
    {
        (progress, Timestamp) = (0, default);
        base.Revive();
    }

    public override void Decease()
    {
        ResetEffects();
        Owner.Untouchable = false;
        uiWeedPresentation.Remove();
        base.Decease();
    }
}
