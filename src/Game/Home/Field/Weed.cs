namespace Game;

/// <summary>Grows on a pad, and can be carried when it is ready.</summary>
public sealed class Weed : PoolObjectTemplate
{
    public required Text levelText { get; init; }
    public required EntityPresentationWeedUI uiWeedPresentation { get; init; }
    public required Softness Body { get; init; }

    public int Level
    {
        get;
        set
        {
            field = value;
            uiWeedPresentation.Create(new((ushort)value));
            levelText.Content = $"{value}";
        }
    }

    /// <summary>From 0 to exactly 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Until when its growth has been counted, in UTC.</summary>
    public DateTime Timestamp { get; private set; }

    public bool IsReady => Progress == 1;

    public void SetProgress(float progress, DateTime timestamp)
    {
        (Progress, Timestamp) = (Math.Clamp(progress, 0, 1), timestamp);
        uiWeedPresentation.Transform.LocalScale = new(Progress, Progress, 1);
        uiWeedPresentation.SetTransparency(Progress);
        levelText.Owner.Hidden = !IsReady;
        Events<GatherWeedEvents>().WeedGrowProgress?.Invoke(Progress);
    }

    public override void Revive()
    {
        (Progress, Timestamp) = (0, default);
        base.Revive();
    }

    public override void Decease()
    {
        Owner.StopTweens();
        Owner.Untouchable = false;
        Body.Rest();
        uiWeedPresentation.Remove();
        base.Decease();
    }
}
