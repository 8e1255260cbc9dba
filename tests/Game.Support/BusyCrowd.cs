using System.Diagnostics;
using System.Reflection;
using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Players with two connections each, who make calls of all kinds at the same time. One thread drives them all.</summary>
sealed class BusyCrowd : IDisposable
{
    readonly GameServer server;
    readonly Scene scene = new();
    readonly List<SignalRCoreNetworkClient> hubs = [];
    readonly List<Busybody> members = [];
    readonly LogLevel usualLogLevel;
    long lastFrame = Stopwatch.GetTimestamp();

    public BusyCrowd(GameServer server, int players, int seed)
    {
        this.server = server;
        (usualLogLevel, Log.ConsoleLevel) = (Log.ConsoleLevel, LogLevel.Error); // every connection logs every message
        for (var i = 0; i < players; i++)
        {
            var (first, second) = (Connect(), Connect());
            var login = Wait(first.RegisterGuestAccount(""));
            var key = Wait(first.RegisterKey("device"));
            Wait(second.AuthorizeKey(login, "device", key));
            var player = server.World.Player(Wait(second.WhoAmI()))!;
            Equip(player.Data.Id, level: 4 + i % 7);
            members.Add(new(first, server, player, seed + 2 * i));
            members.Add(new(second, server, player, seed + 2 * i + 1));
        }
    }

    public int Answered => members.Sum(member => member.Answered);
    public int Refused => members.Sum(member => member.Refused);
    public IEnumerable<string> Faults => members.SelectMany(member => member.Faults);

    /// <summary>Lets each connection make this many calls, and waits for the last answers.</summary>
    public void Play(int calls)
    {
        var left = members.ToDictionary(member => member, _ => calls);
        members.ForEach(member => member.Act());
        HangGuard.RepeatUntil(() => left.Count == 0, () =>
        {
            Frame();
            foreach (var member in left.Keys.Where(member => !member.IsWaiting).ToList())
            {
                member.Note();
                if (--left[member] > 0) member.Act();
                else left.Remove(member);
            }
        });
    }

    /// <summary>Lets one connection make one call, and waits for the answer.</summary>
    public void Play(Busybody member, MethodInfo call)
    {
        member.Act(call);
        HangGuard.RepeatUntil(() => !member.IsWaiting, Frame);
        member.Note();
    }

    /// <summary>Opens a further connection of a player.</summary>
    public Busybody LogIn(Player player)
    {
        var hub = Connect();
        string key;
        lock (server.World.Lock) key = server.Service<Logins>().RegisterKey(player, new("") { Welcomed = player }, "measured");
        Wait(hub.AuthorizeKey(player.Data.Email, "measured", key));
        Equip(player.Data.Id, level: 9);
        members.Add(new(hub, server, player, members.Count));
        return members[^1];
    }

    /// <summary>What must never be true of a world, whatever its players have done at the same time.</summary>
    public static List<string> FaultsOf(World world)
    {
        lock (world.Lock)
        {
            var things = world.Players.SelectMany(IdsOf).GroupBy(id => id).Where(thing => thing.Count() > 1);
            var debtors = world.Players.Where(player => player.Data.Balance is not { Ingame: >= 0, Premium: >= 0, Festive: >= 0, Lixi: >= 0 });
            return
            [
                .. things.Select(thing => $"{thing.Key} exists {thing.Count()} times"),
                .. debtors.Select(player => $"{player.Data.Id} owes: {JsonSerializer.Serialize(player.Data.Balance)}"),
            ];
        }
    }

    public void Dispose()
    {
        hubs.ForEach(hub => hub.Dispose());
        scene.Dispose();
        Log.ConsoleLevel = usualLogLevel;
    }

    static IEnumerable<long> IdsOf(Player player) =>
    [
        player.Data.Id,
        .. player.Data.LoungeItems.Concat(player.Data.StoreroomItems).Concat(player.Data.DecorationItems).Concat(player.Data.VirtualItems)
            .Select(item => item.Id),
        .. player.Data.Modifiers.Select(modifier => modifier.Id),
        .. player.Data.Potions.Select(potion => potion.Id),
        .. player.Monsters.Select(owned => owned.Monster.Id),
        .. player.Mailbox.Letters.Select(letter => letter.Id),
    ];

    /// <summary>Gives a player enough to take part in everything.</summary>
    void Equip(long id, int level)
    {
        server.Do($"level {id} {level}");
        server.Do($"give {id} 100000 1000 0");
        server.Do($"festive {id} 1000 1000");
        for (var material = 1; material <= 9; material++) server.Do($"supply {id} {material} 1000");
        server.Do($"team {id} 3");
        server.Do($"phase {id} SHAFT Invited");
    }

    SignalRCoreNetworkClient Connect()
    {
        var hub = new SignalRCoreNetworkClient(new NetworkSettings().UseServer(server.Address), scene.Clock);
        hubs.Add(hub);
        HangGuard.RepeatUntil(() => hub.Connected, Frame);
        return hub;
    }

    T Wait<T>(Task<T> call)
    {
        HangGuard.RepeatUntil(() => call.IsCompleted, Frame);
        return call.Result;
    }

    void Frame()
    {
        Thread.Sleep(1); // leaves the processor to the server
        foreach (var hub in hubs) hub.Step();
        scene.Frame(Stopwatch.GetElapsedTime(lastFrame).TotalSeconds);
        lastFrame = Stopwatch.GetTimestamp();
    }
}
