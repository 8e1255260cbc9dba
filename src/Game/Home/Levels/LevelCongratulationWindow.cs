namespace Game;

/// <summary>Opens by itself with every new level, and leads on to what that level brings.</summary>
public sealed class LevelCongratulationWindow : GameComponent
{
    /// <summary>The latest one; 0 until there was any.</summary>
    uint currentLevel;

    public required Text levelText { get; init; }

    /// <summary>The star with the level on it.</summary>
    public required SceneObject Star { get; init; }
    public required ParticleSystem Sparks { get; init; }

    WindowElement Window => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<SystemEvents>().LevelChanged += OnLevelChanged;
        Events<LevelCongratulationEvents>().CloseLevelCongratulationWindow += OnCloseLevelCongratulationWindow;
    }

    /// <summary>Whoever gains two levels at once is congratulated once, and reads about the second.</summary>
    void OnLevelChanged(byte level)
    {
        currentLevel = level;
        if (Window.IsVisible) return;
        levelText.Content = $"{level}";
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
        Events<RayAnimatorEvents>().Start?.Invoke();
        Events<LevelCongratulationEvents>().OpenLevelCongratulationWindow?.Invoke(level);
        StartRoutine(PinStar());
    }

    /// <summary>The star falls into its place, and it sparks.</summary>
    IEnumerator<Wait> PinStar()
    {
        Star.StopTweens();
        Star.Transform.LocalScale = new(2.2f);
        Star.Opacity = 0;
        yield return Wait.Seconds(0.15f);
        Star.FadeTo(1, 0.15f);
        Star.ScaleTo(new(0.92f), 0.22f, () =>
        {
            Sparks.Play();
            Star.ScaleTo(new(1), 0.18f);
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
