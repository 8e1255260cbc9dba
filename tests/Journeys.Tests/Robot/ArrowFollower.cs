using System.Numerics;

namespace Tests;

/// <summary>Knows nothing of the game: presses what an arrow points at, drags from one arrow to another, or presses "Next".</summary>
sealed class ArrowFollower(Playtester player)
{
    const int MaxSteps = 40;

    static Scene Scene => EVGlobal.Instance.Owner.Scene!;

    public static bool IsOver => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { TutorialFinished: true };

    /// <summary>What the arrows point at, without repetition.</summary>
    public SceneObject[] Targets => [.. Arrows.Select(arrow => arrow.Target!).Distinct()];

    /// <summary>The phase whose arrows are shown, or 0.</summary>
    public int Phase => Arrows.FirstOrDefault()?.phaseId ?? 0;

    IEnumerable<TutorialPhaseArrow> Arrows => player.All<TutorialPhaseArrow>().Where(arrow => arrow.Target is not null);

    /// <summary>Whether a message with a button waits, or an arrow shows what to do.</summary>
    public bool HasAdvice => player.Sees(Terms.Screens.TutorialDialog_ForthButton) || Arrows.Any();

    public void FollowToTheEnd(Action? beforeEachStep = null)
    {
        for (var steps = 0; steps < MaxSteps; steps++)
        {
            player.WaitUntil(() => HasAdvice || IsOver);
            if (IsOver) return;
            player.Wait(0.8);
            beforeEachStep?.Invoke();
            Follow();
        }
        Assert.Fail($"{MaxSteps} steps were not enough. Arrows: {string.Join(", ", Arrows.Select(arrow => $"{arrow.phaseId} to '{arrow.Target}'"))}");
    }

    /// <summary>What the player has to see must lie inside the window, and none of it under Wickling and his message.</summary>
    public void AssertNothingIsCovered()
    {
        var window = new Area(Vector2.Zero, new(Scene.Display.Size.Width, Scene.Display.Size.Height));
        var box = player.All<TutorialDialog>().Where(dialog => dialog.Owner.IsShown).SelectMany(dialog => dialog.Owner.Children).Select(AreaOf).ToArray();
        Assert.NotEmpty(box);
        Assert.All(box, part => Assert.True(window.Contains(part), $"{part} is not inside the window"));
        foreach (var arrow in Arrows)
        {
            var image = AreaOf(arrow.arrowImage.Owner);
            Assert.True(window.Contains(image), $"The arrow to '{arrow.Target}' is not inside the window: {image}");
            var target = AreaOf(arrow.Target!);
            Assert.False(Array.Exists(box, target.Overlaps), $"Wickling or his message covers '{arrow.Target}'");
        }
    }

    void Follow()
    {
        if (player.Sees(Terms.Screens.TutorialDialog_ForthButton)) player.Press(Terms.Screens.TutorialDialog_ForthButton);
        else if (Targets is [var first, var second]) player.DragTo(second, first);
        else if (Targets is [var only]) player.Press(only);
        player.Wait(0.5);
    }

    static Area AreaOf(SceneObject item)
    {
        var (middle, half) = item.ScreenPlace;
        return new(middle - half, middle + half);
    }

    readonly record struct Area(Vector2 Min, Vector2 Max)
    {
        public bool Contains(Area other) => Min.X <= other.Min.X && Min.Y <= other.Min.Y && Max.X >= other.Max.X && Max.Y >= other.Max.Y;
        public bool Overlaps(Area other) => Min.X < other.Max.X && Min.Y < other.Max.Y && Max.X > other.Min.X && Max.Y > other.Min.Y;
    }
}
