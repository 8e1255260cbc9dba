namespace Game;

/// <summary>The village lies in the dark, behind little more than the game's version, until it greets the player.</summary>
public sealed class VersionCanvasFader : GameComponent
{
    public required SceneObject background { get; init; }
    public float duration { get; init; } = 0.5f;

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name != nameof(AuthorizationScreenGameContext)) return;
            background.Opacity = 1;
            background.Active = true;
        };
        Events<AuthorizationEvents>().SetGreeting += _ =>
        {
            if (background.Active) background.FadeTo(0, duration, () => background.Active = false);
        };
    }
}

/// <summary>Lets the text on its object come and go while the game looks for the server, and after a while tells more.</summary>
public sealed class ConnectionTextFader : GameComponent, IFrameStep, IEnableStep
{
    double start;

    public required Term patientText { get; init; }

    /// <summary>Seconds.</summary>
    public float patience { get; init; } = 10;
    public float fadingPeriod { get; init; } = 2;
    public float minAlpha { get; init; } = 0.25f;

    void IEnableStep.EnableStep() => start = Scene.Clock.Time;

    void IFrameStep.FrameStep()
    {
        var (time, half) = ((float)(Scene.Clock.Time - start), fadingPeriod / 2);
        Owner.Opacity = time < patience ? float.Lerp(1, minAlpha, Math.Abs(time % fadingPeriod - half) / half) : 1;
        if (time >= patience && Owner.Get<Text>() is var text && text.Content != patientText) text.Content = patientText;
    }
}
