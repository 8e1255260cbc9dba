namespace Game;

/// <summary>Stands in for an ad network: plays a short puppet animation as the rewarded video and reports completed views to the server.</summary>
public sealed class PuppetTheatre : GameComponent
{
    /// <summary>The number of the monster picture used for the king, which is skipped when picking the herald's.</summary>
    const int King = 4;

    Action? closed;

    /// <summary>The animation players of the puppets, the crown and the curtain.</summary>
    public required ClipPlayer[] clipPlayers { get; init; }
    public required Figure herald { get; init; }
    public required Image land { get; init; }
    public required Frame timeLeft { get; init; }

    /// <summary>The area below the stage: page 0 during the video, page 1 after it.</summary>
    public required Pages statusPages { get; init; }

    public bool IsReady => Service<ISManager>().HasVideos && !Window.IsVisible;

    WindowElement Window => field ??= Owner.Get<WindowElement>();

    protected override void Created() => EVGlobal.Instance.Add(this);

    /// <param name="view">The placement and its parameters, as reported to the server.</param>
    /// <param name="rewarded">Called only if the video is watched to the end.</param>
    /// <param name="closed">Called when the window closes, rewarded or not.</param>
    public void Play(string view, Action rewarded, Action closed)
    {
        this.closed = closed;
        Window.Show();
        StartRoutine(Perform(view, rewarded));
    }

    /// <summary>Closes the video. Before the end this forfeits the reward, so the player is asked first while the video keeps playing.</summary>
    public void Leave()
    {
        if (timeLeft.FillAmount == 0) Close();
        else Events<GlobalUIEvents>().Ask(Terms.Screens.RewardedVideo_LeaveText, Close);
    }

    IEnumerator<Wait> Perform(string view, Action rewarded)
    {
        statusPages.Show(0);
        var monster = Random.Shared.Next(1, 10);
        herald.Picture = Art.Find($"Ui/Monsters/{(monster < King ? monster : monster + 1)}");
        land.Picture = Art.Find($"Visuals/Backgrounds/Sprites/{Random.Shared.Next(1, 11)}");
        foreach (var player in clipPlayers) player.Play();

        var length = clipPlayers.Max(player => player.Clip!.Length);
        for (var time = 0f; time < length; time += Scene.Clock.Delta)
        {
            timeLeft.FillAmount = 1 - time / length;
            yield return Wait.Frame;
        }
        timeLeft.FillAmount = 0;
        statusPages.Show(1);
        Events<GlobalUIEvents>().WithdrawQuestion?.Invoke(Close);
        if (Service<ConfigurationManager>().Get<AdsSettings>().reportWatched is not { } report) yield break;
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
