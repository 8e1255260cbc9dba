namespace Game;

/// <summary>Shows the build and protocol versions in this object's text.</summary>
public sealed class VersionText : GameComponent
{
    protected override void Created() =>
        Owner.Get<Text>().Content = Terms.Screens.StartScreen_VersionText.With(BuildVersion.VersionString, APIVersion.Version);
}

/// <summary>Dims the start screen while connecting, and fades the overlay out when the greeting is set.</summary>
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

/// <summary>Pulses this object's text while the game connects, and replaces it when connecting takes long.</summary>
public sealed class ConnectionTextFader : GameComponent, IFrameStep, IEnableStep
{
    double start;

    /// <summary>Shown while the game's own server keeps silent.</summary>
    public required Term slowConnectionText { get; init; }

    /// <summary>Names another server that keeps silent.</summary>
    public required Term silentServerText { get; init; }

    /// <summary>Seconds until the text is replaced.</summary>
    public float slowConnectionDelay { get; init; } = 10;
    public float fadingPeriod { get; init; } = 2;
    public float minAlpha { get; init; } = 0.25f;

    bool IsSlow => Scene.Clock.Time - start >= slowConnectionDelay;

    void IEnableStep.EnableStep()
    {
        start = Scene.Clock.Time;
        StartRoutine(TellSlowness());
    }

    IEnumerator<Wait> TellSlowness()
    {
        yield return Wait.Until(() => IsSlow);
        Owner.Get<Text>().Content =
            Configuration.Get<NetworkSettings>().OtherServer is { } server ? silentServerText.With(server) : slowConnectionText;
    }

    void IFrameStep.FrameStep()
    {
        var (time, half) = ((float)(Scene.Clock.Time - start), fadingPeriod / 2);
        Owner.Opacity = IsSlow ? 1 : float.Lerp(1, minAlpha, Math.Abs(time % fadingPeriod - half) / half);
    }
}
