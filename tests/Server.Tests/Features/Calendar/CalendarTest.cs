using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

/// <summary>Base of the calendar's tests: one player, who is logged in, and listeners that switch events on and record their changes.</summary>
public abstract class CalendarTest : IDisposable
{
    protected const int Minute = 60, Hour = 3600, Day = 86400;

    private protected readonly TestServer server;
    private protected readonly GameClient game;
    protected readonly List<Change> changes = [];
    protected readonly List<EventState> greeted = [];
    protected ILocalHub hub;
    protected bool isFighting;
    readonly HashSet<string> switchedOn = [];
    readonly (string Login, string Key) guest;

    protected CalendarTest()
    {
        server = new(AddRules);
        game = new(server.Address);
        hub = game.Hub;
        guest = game.RegisterGuest(hub);
    }

    protected Calendar Calendar => server.Service<Calendar>();

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    protected void SwitchOn(int level, params string[] codes)
    {
        switchedOn.UnionWith(codes);
        StayAway(0);
        server.Do($"level me {level}");
    }

    /// <summary>Stops the server for that long, starts it again and logs in.</summary>
    protected void StayAway(double seconds)
    {
        server.Restart(() => server.LetPass(seconds));
        hub = game.ConnectAnother();
        LogIn();
    }

    protected void LogIn() => Assert.Equal(ReasonCode.Ok, game.Wait(hub.AuthorizeKey(guest.Login, "device", guest.Key)));

    /// <summary>Beats at once instead of waiting for the heartbeat's thread; a second beat at the same time changes nothing.</summary>
    protected void LetPass(double seconds)
    {
        server.LetPass(seconds);
        server.Change(world => ((ITimed)Calendar).Beat(PlayerOf(world)));
    }

    protected T Ask<T>(Func<Player, T> question)
    {
        T answer = default!;
        server.Change(world => answer = question(PlayerOf(world)));
        return answer;
    }

    protected EventState StateOf(string code) => Ask(player => Calendar.StateOf(player, code));

    Player PlayerOf(World world) => world.Player(guest.Login)!;

    /// <summary>Puts the other events out of reach, because the game's own rules may listen to them, and adds one that nobody knows.</summary>
    void AddRules(IServiceCollection services)
    {
        var events = Tables.LoadAll().OfType<EventTable>().Single().Events;
        services.AddSingleton(new EventTable(
        [
            .. events.Select(row => switchedOn.Contains(row.Code) ? row : row with { FromLevel = byte.MaxValue }),
            events[0] with { Code = "UNHEARD" },
        ]));
        services.AddSingleton<IFights>(new Fights(this));
        foreach (var code in switchedOn)
        {
            services.AddSingleton<IEventListener>(all => new Listener(this, code, all.GetRequiredService<Push>()));
            services.AddSingleton<IGreeting>(all => new Listener(this, code, all.GetRequiredService<Push>()));
        }
    }

    protected sealed record Change(string Code, EventState Begun, DateTimeOffset At, bool WasOnline)
    {
        public override string ToString() =>
            $"{Begun.Phase}{(Begun.Round > 0 ? Begun.Round : "")} {(Begun.EndsAt is { } end ? (end - At).TotalMinutes : "waits")}";
    }

    sealed class Listener(CalendarTest test, string code, Push push) : IEventListener
    {
        public string Code => code;
        public Greeting Order => Greeting.Seasons;

        public void Greet(Player player, IClient client) => test.greeted.Add(test.Calendar.StateOf(player, code));

        public void Changed(Player player, EventState ended, EventState begun) =>
            test.changes.Add(new(code, begun, test.server.Now, push.IsOnline(player)));
    }

    sealed class Fights(CalendarTest test) : IFights
    {
        public bool IsFighting(Player player) => test.isFighting;
    }
}
