namespace Game;

/// <summary>Cross-fades between a mission's reward pad and its timer pad, which share one place. A tap on that place shows the other one.</summary>
public sealed class MissionInfoFader : UIButtonActor
{
    const int rewardPadIndex = 0, timerPadIndex = 1;

    MissionStatus status;
    int currentDrawable = timerPadIndex;
    bool isCrossFading;

    public required SceneObject rewardPad { get; init; }
    public required SceneObject accomplishTimerPad { get; init; }

    /// <summary>In seconds.</summary>
    public float crossFadeDuration { get; init; } = 0.3f;

    UIDrawables[] drawables => field ??= [new(rewardPad), new(accomplishTimerPad)];

    /// <summary>Shows the timer of a running mission, and the reward of any other.</summary>
    public void Init(MissionStatus missionStatus)
    {
        status = missionStatus;
        ForceTimerVisible(status == MissionStatus.Accepted);
    }

    /// <summary>Switches without a fade. An accomplished mission always shows its reward.</summary>
    public void ForceTimerVisible(bool on)
    {
        Stop();
        currentDrawable = on && status != MissionStatus.Accomplished ? timerPadIndex : rewardPadIndex;
        SetAlpha(0);
    }

    /// <summary>Switches with a fade. Ignored during a fade, and for an accomplished mission.</summary>
    public void SetTimerVisible(bool on)
    {
        if (status == MissionStatus.Accomplished || isCrossFading || on == (currentDrawable == timerPadIndex)) return;
        isCrossFading = true;
        StartRoutine(CrossFade());
    }

    public void Stop()
    {
        StopRoutines();
        isCrossFading = false;
    }

    public static void OnFaderClick() => Events<MissionEvents>().FaderClicked?.Invoke();

    protected override void OnClick()
    {
        OnFaderClick();
        SetTimerVisible(currentDrawable == rewardPadIndex);
    }

    IEnumerator<Wait> CrossFade()
    {
        for (var currentTime = 0f; currentTime < crossFadeDuration; currentTime += Scene.Clock.Delta)
        {
            SetAlpha(currentTime / crossFadeDuration);
            yield return Wait.Frame;
        }
        SetAlpha(1);
        (currentDrawable, isCrossFading) = (1 - currentDrawable, false);
    }

    /// <param name="alpha">The opacity of the pad that is fading in; the current pad gets the rest.</param>
    void SetAlpha(float alpha)
    {
        drawables[1 - currentDrawable].SetAlpha(alpha);
        drawables[currentDrawable].SetAlpha(1 - alpha);
    }

    /// <summary>All texts and images of one pad.</summary>
    sealed class UIDrawables(SceneObject pad)
    {
        public void SetAlpha(float alpha) => (pad.Opacity, pad.Hidden) = (alpha, alpha == 0);
    }
}
