namespace Tests;

/// <summary>Base of the schools' tests: a player who may join a school, and what the server has told this player.</summary>
public abstract class SchoolTest : ServerTest
{
    protected const int Hour = 3600, Day = 24 * Hour;

    /// <summary>Schools of players.json. The one takes everybody at once, the other needs its master's word.</summary>
    protected const long OpenSchool = 230, ClosedSchool = 209;

    protected readonly List<string> heard = [];
    protected readonly long me;
    readonly (string Login, string Key) guest;
    ILocalHub? back;

    protected SchoolTest()
    {
        guest = game.RegisterGuest(hub);
        me = game.Wait(hub.WhoAmI());
        server.Do("level me 4");
        server.Do("give me 9000 100 0");
        Listen(hub);
    }

    /// <summary>The connection on which the player is logged in. Reading the base's restores the game's synchronization context.</summary>
    protected new ILocalHub hub => base.hub is var first && back is null ? first : back;

    protected UserSchool Mine => game.Wait(hub.GetSchoolData(me));

    protected double Coins => Ask(world => world.Player(me)!.Data.Balance.Ingame);

    protected double Gems => Ask(world => world.Player(me)!.Data.Balance.Premium);

    protected long SchoolOf(long id) => Ask(world => server.Service<Server.Accounts>().Find(id)!.Data.SchoolId);

    protected UserSchool Found(string name = "Soup", bool autoApprove = false)
    {
        Assert.True(game.Wait(hub.CreateSchool(Wanted(name, autoApprove))));
        return Mine;
    }

    protected UserSchool Wanted(string name = "Soup", bool autoApprove = false) => new()
    {
        Name = name,
        Crest = game.Wait(hub.GetDefaultSchoolCrest()),
        MinCandidateLevel = 1,
        AutoApprove = autoApprove,
    };

    /// <summary>Registers somebody else who may join a school.</summary>
    protected (ILocalHub Hub, long Id) Newcomer()
    {
        var other = game.ConnectAnother();
        game.RegisterGuest(other);
        var id = game.Wait(other.WhoAmI());
        server.Do($"level {id} 4");
        server.Do($"give {id} 9000 100 0");
        return (other, id);
    }

    /// <summary>The player is away for so long, and comes back on another connection.</summary>
    protected void StayAway(double seconds)
    {
        server.Restart(meanwhile: () => server.LetPass(seconds));
        back = game.ConnectAnother();
        Listen(back);
        Assert.Equal(ReasonCode.Ok, game.Wait(back.AuthorizeKey(guest.Login, "device", guest.Key)));
    }

    /// <summary>Forgets what the player has been told so far, including what is still on its way.</summary>
    protected void ForgetHeard()
    {
        game.Wait(hub.WhoAmI());
        heard.Clear();
    }

    protected T Ask<T>(Func<Server.World, T> question)
    {
        T answer = default!;
        server.Change(world => answer = question(world));
        return answer;
    }

    void Listen(ILocalHub hub)
    {
        hub.EvtOnSchoolMemberJoin += member => heard.Add($"{member.UserId} joined {member.MasterUserId}");
        hub.EvtOnSchoolMemberLeave += member => heard.Add($"{member.UserId} left {member.MasterUserId}");
        hub.EvtOnSchoolMemberExpel += member => heard.Add($"{member.UserId} was expelled");
        hub.EvtOnSchoolApplication += application => heard.Add($"{application.UserId} applied to {application.MasterUserId}");
        hub.EvtOnSchoolApplicationRemove += application => heard.Add($"{application.UserId} no longer applies to {application.MasterUserId}");
        hub.EvtOnApplicantBelowRequirements += () => heard.Add("not yet");
        hub.EvtOnSchoolCreate += school => heard.Add($"{school.Name} was founded");
        hub.EvtOnSchoolChanged += school => heard.Add($"it is now {school.Name}");
        hub.EvtOnSchoolDelete += id => heard.Add($"{id} was deleted");
        hub.EvtOnMasterSchoolGloryChanged += _ => heard.Add("glory");
        hub.EvtOnEdificationsAvailable += () => heard.Add("plinth ready");
        hub.EvtOnEdificationsAvailableAfter += seconds => heard.Add($"plinth ready in {seconds / Hour} h");
        hub.EvtOnUserGloryHistoryChanged += days => heard.Add($"days: {string.Join(", ", days.Select(day => day.GloryGain))}");
    }
}
