namespace Game;

/// <summary>Opens on every level-up. Closing it opens <see cref="LevelInfoWindow"/> for the new level.</summary>
public sealed class LevelCongratulationWindow : GameComponent
{
    /// <summary>Seconds. Levels that are reached at once arrive one after the other, and the star names the last.</summary>
    const float TimeToArrive = 0.1f;

    /// <summary>The level most recently reached, or 0 before the first level-up.</summary>
    uint currentLevel;

    /// <summary>A victory is being celebrated. A level reached by it is announced afterwards.</summary>
    bool isWaiting;
    byte waitingLevel;
    Routine? opening;

    public required Text levelText { get; init; }

    /// <summary>The star that shows the level number.</summary>
    public required SceneObject star { get; init; }
    public required ParticleSystem sparks { get; init; }

    WindowElement Window => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        star.PivotInMiddle();
        Events<SystemEvents>().LevelChanged += OnLevelChanged;
        Events<LevelCongratulationEvents>().CloseLevelCongratulationWindow += OnCloseLevelCongratulationWindow;
        Events<MonsterHuntEvents>().CelebratingVictory += OnCelebratingVictory;
        Events<SystemEvents>().AccountDataUnavailable += () => waitingLevel = 0;
    }

    void OnCelebratingVictory(bool isCelebrating)
    {
        isWaiting = isCelebrating;
        if (isWaiting || waitingLevel == 0) return;
        OnLevelChanged(waitingLevel);
        waitingLevel = 0;
    }

    /// <summary>A level-up while the window is open only changes which level the info window will describe.</summary>
    void OnLevelChanged(byte level)
    {
        if (isWaiting)
        {
            waitingLevel = level;
            return;
        }
        currentLevel = level;
        if (!Window.IsVisible && opening is not { IsRunning: true }) opening = StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(TimeToArrive);
        levelText.Content = $"{currentLevel}";
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
        Events<RayAnimatorEvents>().Start?.Invoke();
        Events<LevelCongratulationEvents>().OpenLevelCongratulationWindow?.Invoke((byte)currentLevel);
        StartRoutine(AnimateStar());
    }

    /// <summary>Shrinks the star into place, then plays the sparks.</summary>
    IEnumerator<Wait> AnimateStar()
    {
        star.StopTweens();
        star.Transform.LocalScale = new(2.2f);
        star.Opacity = 0;
        yield return Wait.Seconds(0.15f);
        star.FadeTo(1, 0.15f);
        star.ScaleTo(new(0.92f), 0.22f, () =>
        {
            sparks.Play();
            star.ScaleTo(new(1), 0.18f);
        });
    }

    void OnCloseLevelCongratulationWindow()
    {
        if (Window.IsVisible)
        {
            Window.Hide();
            Events<RayAnimatorEvents>().Stop?.Invoke();
        }
        if (currentLevel > 0) Events<LevelInfoWindowEvents>().OpenWindow?.Invoke(currentLevel - 1);
    }
}
