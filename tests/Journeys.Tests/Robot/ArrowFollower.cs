using SkiaSharp;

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

    /// <summary>What the player has to see must lie inside the window, and none of it under the guide and its message.</summary>
    public void AssertNothingIsCovered()
    {
        var window = SKRect.Create(Scene.Display.Size.Width, Scene.Display.Size.Height);
        var box = player.All<TutorialDialog>().Where(dialog => dialog.Owner.IsShown)
            .SelectMany(dialog => dialog.Owner.Children).Select(part => part.ScreenArea).ToArray();
        Assert.NotEmpty(box);
        Assert.All(box, part => Assert.True(window.Contains(part), $"{part} is not inside the window"));
        foreach (var arrow in Arrows)
        {
            var image = arrow.arrowImage.Owner.ScreenArea;
            Assert.True(window.Contains(image), $"The arrow to '{arrow.Target}' is not inside the window: {image}");
            var target = arrow.Target!.ScreenArea;
            Assert.False(Array.Exists(box, target.IntersectsWith), $"The guide or its message covers '{arrow.Target}'");
        }
    }

    void Follow()
    {
        if (player.Sees(Terms.Screens.TutorialDialog_ForthButton)) player.Press(Terms.Screens.TutorialDialog_ForthButton);
        else if (Targets is [var first, var second]) player.DragTo(second, first);
        else if (Targets is [var only]) player.Press(only);
        player.Wait(0.5);
    }
}
