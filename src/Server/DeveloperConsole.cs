using System.Reflection;
using System.Text.Json;

namespace Server;

/// <summary>
/// Runs a typed line: the name of a <see cref="CommandAttribute">command</see> and its arguments. The last argument takes the rest of
/// the line.
/// </summary>
sealed class DeveloperConsole(World world, Push push, IServiceProvider services)
{
    const BindingFlags InstanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly Dictionary<string, MethodInfo> commands = GameHub.RuleClasses.Append(typeof(DeveloperConsole))
        .SelectMany(type => type.GetMethods(InstanceMembers))
        .Where(method => method.IsDefined(typeof(CommandAttribute)))
        .ToDictionary(method => method.Name, StringComparer.OrdinalIgnoreCase);

    public string Do(string line)
    {
        var name = line.Trim().Split(' ')[0];
        if (!commands.TryGetValue(name, out var command)) return $"There is no '{name}'. {Help()}";

        var parameters = command.GetParameters();
        var words = line.Trim().Split(' ', parameters.Length + 1, StringSplitOptions.RemoveEmptyEntries)[1..];
        if (words.Length < parameters.Length) return command.GetCustomAttribute<CommandAttribute>()!.Help;
        try
        {
            var rules = command.DeclaringType == GetType() ? this : services.GetRequiredService(command.DeclaringType!);
            lock (world.Lock) return (string)command.Invoke(rules, BindingFlags.DoNotWrapExceptions, null, [.. parameters.Zip(words, Read)], null)!;
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or JsonException or Refusal)
        {
            return fault.Message;
        }
    }

    [Command("help: all commands")]
    string Help() => string.Join('\n', commands.Values.Select(command => command.GetCustomAttribute<CommandAttribute>()!.Help).Order());

    [Command("rules: the calls that have no rule yet")]
    string Rules() => string.Join('\n', GameHub.CallsWithoutRule);

    [Command("players: all players, with their ids")]
    string Players() => string.Join('\n', world.Players.Select(player => $"{player.Data.Id} {player.Data.Name}, level {player.Data.Level}"));

    [Command("push ID|all PUSH, ARGUMENTS: sends any push, its arguments as JSON")]
    string Push(string to, string pushAndArguments)
    {
        var parts = pushAndArguments.Split([' ', ','], 2);
        if (typeof(IClient).GetMethod(parts[0], InstanceMembers | BindingFlags.IgnoreCase) is not { } method) return $"There is no push {parts[0]}";

        var arguments = JsonSerializer.Deserialize<JsonElement[]>($"[{parts.ElementAtOrDefault(1)}]")!;
        var types = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        if (arguments.Length != types.Length) return $"It takes {string.Join(", ", method.GetParameters().Select(parameter => $"{parameter}"))}";
        method.Invoke(Receiver(to), [.. arguments.Zip(types, (argument, type) => argument.Deserialize(type, WireFormat.Options))]);
        return "sent";
    }

    IClient Receiver(string to) => to == "all" ? push.ToAll
        : long.TryParse(to, out var id) && world.Player(id) is { } player ? push.To(player)
        : throw new FormatException($"There is no player {to}");

    static object Read(ParameterInfo parameter, string word) => Convert.ChangeType(word, parameter.ParameterType, null);
}
