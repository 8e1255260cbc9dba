namespace Game;

/// <summary>Stands in for a network of videos: plays a small puppet play, and tells the server who has seen it to its end.</summary>
public sealed class PuppetTheatre : GameComponent
{
    /// <summary>The king never plays a herald.</summary>
    const int King = 4;

    Action? closed;

    /// <summary>Puppets, crown and curtain; each knows its part.</summary>
    public required ClipPlayer[] Cast { get; init; }
    public required Figure Herald { get; init; }
    public required Image Land { get; init; }
    public required Frame TimeLeft { get; init; }

    /// <summary>What is said below the stage: during the play, and after it.</summary>
    public required Pages Board { get; init; }

    public bool IsReady => Service<ConfigurationManager>().Get<AdsSettings>().ReportWatched is not null && !Window.IsVisible;

    WindowElement Window => field ??= Owner.Get<WindowElement>();

    protected override void Created() => EVGlobal.Instance.Add(this);

    /// <param name="view">What is watched, for whom and for what.</param>
    /// <param name="rewarded">Only when the player stays to the end.</param>
    /// <param name="closed">In any case.</param>
    public void Play(string view, Action rewarded, Action closed)
    {
        this.closed = closed;
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
        StartRoutine(Perform(view, rewarded));
    }

    /// <summary>Before the end there is no present, so it asks first. The play goes on meanwhile.</summary>
    public void Leave()
    {
        if (TimeLeft.FillAmount == 0) Close();
        else Events<GlobalUIEvents>().Ask(Terms.Screens.RewardedVideo_LeaveText, Close);
    }

    IEnumerator<Wait> Perform(string view, Action rewarded)
    {
        Board.Show(0);
        var guest = Random.Shared.Next(1, 10);
        Herald.Picture = Art.Find($"Ui/Monsters/{(guest < King ? guest : guest + 1)}");
        Land.Picture = Art.Find($"Visuals/Backgrounds/Sprites/{Random.Shared.Next(1, 11)}");
        foreach (var player in Cast) player.Play();

        var length = Cast.Max(player => player.Clip!.Length);
        for (var time = 0f; time < length; time += Scene.Clock.Delta)
        {
            TimeLeft.FillAmount = 1 - time / length;
            yield return Wait.Frame;
        }
        TimeLeft.FillAmount = 0;
        Board.Show(1);
        Events<GlobalUIEvents>().WithdrawQuestion?.Invoke(Close);
        if (Service<ConfigurationManager>().Get<AdsSettings>().ReportWatched is not { } report) yield break;
        Debug.Log(this, $"{view}: {report(view)}");
        rewarded();
    }

    void Close()
    {
        StopRoutines();
        Window.Hide();
        closed?.Invoke();
        closed = null;
    }
}
