namespace Game;

/// <summary>Celebrates what happens on the school screen: the glory of an offering, and a new level of the school.</summary>
public sealed class SchoolTriumphs : GameComponent
{
    public required Triumph glory { get; init; }
    public required Triumph level { get; init; }

    protected override void Created()
    {
        var onSchoolScreen = new GameContextCheck<SchoolGameContext>();
        Service<ILocalHub>().EvtOnEdificationAccepted += (_, acceptedGlory) => glory.Show($"+{acceptedGlory}");
        Events<SchoolEvents>().SchoolLevelChanged += () =>
        {
            if (onSchoolScreen.ContextActive) level.Show($"{Service<HomeSchoolAccountProvider>().School.school.Level}");
        };
    }
}

/// <summary>Lets its object appear with sparks, rise a little and fade.</summary>
public sealed class Triumph : GameComponent
{
    static readonly AnimationClip Rise = new("Triumph",
        new Track(Channel.Y, new((0, -40), (0.4f, 0), (2.6f, 30))),
        new Track(Channel.Alpha, new((0, 0), (0.2f, 1), (2, 1), (2.6f, 0))));

    readonly ClipPlayer player = new(Rise) { IsRelative = true };

    public required Text text { get; init; }
    public required ParticleSystem sparks { get; init; }

    public void Show(Term words)
    {
        text.Content = words;
        Owner.Hidden = false;
        sparks.Play();
        player.Play();
        Owner.StopTweens();
        Scene.Tweens.Run(Owner, Rise.Length, _ => { }, () => Owner.Hidden = true);
    }

    protected override void Created()
    {
        _ = Owner[player];
        Owner.Hidden = Owner.Untouchable = true;
    }
}
