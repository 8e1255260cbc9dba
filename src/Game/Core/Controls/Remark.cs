namespace Game;

/// <summary>Says something for a few seconds, where the player is looking. It takes no press and needs no answer.</summary>
public sealed class Remark : GameComponent
{
    const float Seconds = 3;

    public required WindowElement element { get; init; }
    public required Text words { get; init; }

    public void Say(Term text)
    {
        words.Content = text;
        element.Show();
        StopRoutines();
        StartRoutine(HideLater());
    }

    IEnumerator<Wait> HideLater()
    {
        yield return Wait.Seconds(Seconds);
        element.Hide();
    }
}
