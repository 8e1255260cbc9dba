using System.Reflection;
using Server;

namespace Tests;

/// <summary>One connection that makes calls of all kinds, one after the other. Most arguments fit; the seed decides which call comes next.</summary>
sealed class Busybody(SignalRCoreNetworkClient hub, GameServer server, Player player, int seed)
{
    /// <summary>They would log the connection in elsewhere, or hash passwords, which takes longer than all other calls together.</summary>
    static readonly string[] LeftOut =
    [
        nameof(IServer.RegisterUser), nameof(IServer.RegisterGuestAccount), nameof(IServer.Authorize), nameof(IServer.AuthorizeKey),
        nameof(IServer.Logout), nameof(IServer.ChangeGuestCredentials), nameof(IServer.ChangePassword), nameof(IServer.ResetPassword),
    ];

    public static readonly MethodInfo[] Calls = [.. typeof(IServer).GetMethods().Where(call => !LeftOut.Contains(call.Name))];

    readonly Random chance = new(seed);
    string call = "";
    Task answer = Task.CompletedTask;

    /// <summary>The number of calls that were answered.</summary>
    public int Answered { get; private set; }

    /// <summary>The number of those that were refused with a reason.</summary>
    public int Refused { get; private set; }

    /// <summary>Answers that are neither a result nor a refusal with a reason.</summary>
    public List<string> Faults { get; } = [];

    public bool IsWaiting => !answer.IsCompleted;

    /// <summary>Makes any call.</summary>
    public void Act() => Act(Calls[chance.Next(Calls.Length)]);

    public void Act(MethodInfo next)
    {
        object?[] arguments;
        lock (server.World.Lock) arguments = [.. next.GetParameters().Select(Argument)];
        call = next.Name;
        answer = (Task)next.Invoke(hub, arguments)!;
    }

    /// <summary>Notes the answer of the last call; call it once when <see cref="IsWaiting"/> has become false.</summary>
    public void Note()
    {
        Answered++;
        if (answer.Exception?.InnerException?.Message is not { } reason) return;
        if (reason.Contains("$REASON:")) Refused++;
        else Faults.Add($"{call}: {reason}");
    }

    object? Argument(ParameterInfo parameter) => parameter.ParameterType switch
    {
        var type when type == typeof(long) => Id(parameter.Name!),
        var type when type == typeof(byte) => (byte)chance.Next(1, 5),
        var type when type == typeof(int) => chance.Next(1, 5),
        var type when type == typeof(double) => (double)chance.Next(1, 50),
        var type when type == typeof(decimal) => (decimal)chance.Next(1, 50),
        var type when type == typeof(string) => Text(parameter.Name!),
        var type when type == typeof(int[]) => Enumerable.Range(0, 3).Select(_ => chance.Next(1, 3)).ToArray(),
        var type when type == typeof(long[]) => new[] { Id("userId"), Id("userId") },
        var type when type == typeof(UserSchool) => School(),
        var type when type == typeof(NavigationRequest) => new NavigationRequest { CursorId = Id("userId") },
        var type => Activator.CreateInstance(type),
    };

    UserSchool School() => new()
    {
        Name = Text("school"),
        AutoApprove = chance.Next(2) == 0,
        MinCandidateLevel = 1,
        Crest = server.Service<CrestStore>().GetDefaultSchoolCrest(),
    };

    string Text(string name) => name switch
    {
        "platformId" => "GooglePlay",
        "locale" => "de",
        "email" => $"busy{chance.Next(1000)}@example.org",
        _ => $"{name} {chance.Next(1000)}",
    };

    /// <summary>Something that the player owns or sees; offers and recipes are numbered from 1.</summary>
    long Id(string name) => name switch
    {
        "itemId" or "specialItemId" => Any([.. player.Data.LoungeItems, .. player.Data.StoreroomItems, .. player.Data.DecorationItems], item => item.Id),
        "modifierId" => Any(player.Data.Modifiers, modifier => modifier.Id),
        "potionId" => Any([.. player.Data.Potions.Select(potion => potion.Id), .. player.Brews.Select(brew => brew.Potion.Id)], id => id),
        "missionId" => Any([.. player.Missions.Slots.Select(slot => slot.Mission).OfType<UserMission>()], mission => mission.Id),
        "monsterId" when player.Fight.MonsterId is not 0 and var current && chance.Next(3) > 0 => current,
        "monsterId" => Any([.. player.Monsters, .. player.NeighbourMonsters], owned => owned.Monster.Id),
        "attackId" => Any(player.Spells, spell => spell.Id),
        "id" => Any(player.Mailbox.Letters, letter => letter.Id),
        "masterUserId" or "masterId" => Any(server.World.Schools.TakeLast(12).ToList(), school => school.MasterId),
        "userId" or "newParentId" or "cursorId" => Any(server.World.Players, other => other.Data.Id),
        "keeperId" => Any(server.World.Players, other => other.Data.MyKeeper?.Id ?? 0),
        "offerId" => chance.Next(1, 6),
        "receiptId" => chance.Next(101, 110),
        "spellReceiptId" => chance.Next(210, 216),
        _ => chance.Next(1, 20),
    };

    long Any<T>(IReadOnlyList<T> things, Func<T, long> id) => things.Count == 0 ? 0 : id(things[chance.Next(things.Count)]);
}
