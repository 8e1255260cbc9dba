/*
 * Finds a typed command by reflection and runs it under the world's lock, so that its methods can
 * be written as plain C# methods with typed parameters. Do takes the first word as the method's
 * name, has Arguments turn the other words into values through CommandWords, and returns the
 * command's text. Wrong input comes back as a message with the command's usage, while unexpected
 * exceptions pass on to the caller.
 */
using System.Reflection;
using System.Text.Json;

namespace Server;

/// <summary>Runs a typed line: the name of a <see cref="CommandAttribute">command</see> and its arguments.</summary>
sealed class DeveloperConsole(World world, Push push, CommandWords words, IServiceProvider services)
{
    const BindingFlags InstanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// The method's name is the command word, in any case. Two commands of the same name, even in
    /// different classes, make the constructor throw.
    /// </summary>
    readonly Dictionary<string, MethodInfo> commands = GameHub.RuleClasses.Append(typeof(DeveloperConsole))
        .SelectMany(type => type.GetMethods(InstanceMembers))
        .Where(method => method.IsDefined(typeof(CommandAttribute)))
        .ToDictionary(method => method.Name, StringComparer.OrdinalIgnoreCase);

    public string Do(string line)
    {
        // A blank line gives an empty name, which matches no command and so lists them all.
        var name = Split(line, 2).FirstOrDefault("");
        if (!commands.TryGetValue(name, out var command)) return $"There is no '{name}'. The commands are:\n{Help()}";
        try
        {
            var rules = command.DeclaringType == GetType() ? this : services.GetRequiredService(command.DeclaringType!);
            // The arguments are read under the lock too, since "me" and ids look up players.
            // Without DoNotWrapExceptions, the catch clauses would see only a
            // TargetInvocationException.
            lock (world.Lock) return (string)command.Invoke(rules, BindingFlags.DoNotWrapExceptions, null, Arguments(command, line), null)!;
        }
        catch (Exception fault) when (fault is UsageException or FormatException or OverflowException or JsonException)
        {
            return $"{fault.Message}\nUsage: {HelpOf(command)}";
        }
        catch (Refusal refusal)
        {
            return refusal.Message;
        }
    }

    object[] Arguments(MethodInfo command, string line)
    {
        var parameters = command.GetParameters();
        var takesRest = parameters is [.., var last] && last.IsDefined(typeof(RestOfLineAttribute));
        // The name counts as one piece: "push all X, 1, 2" has two parameters, so it splits into
        // three, the last being "X, 1, 2".
        var typed = Split(line, takesRest ? parameters.Length + 1 : int.MaxValue)[1..];
        if (typed.Length != parameters.Length) throw new UsageException(typed.Length < parameters.Length ? "Too few words" : "Too many words");
        return [.. parameters.Zip(typed, (parameter, word) => words.Read(parameter.ParameterType, word))];
    }

    [Command("help: all commands; as an ID, \"me\" stands for the player who is logged in")]
    string Help() => string.Join('\n', commands.Values.Select(HelpOf).Order());

    [Command("players: all players, with their ids")]
    string Players() => string.Join('\n', world.Players.Select(player => $"{player.Data.Id} {player.Data.Name}, level {player.Data.Level}"));

    [Command("push ID|all PUSH, ARGUMENTS: sends any push, its arguments as JSON")]
    string Push(string to, [RestOfLine] string pushAndArguments)
    {
        var parts = pushAndArguments.Split([' ', ','], 2);
        if (typeof(IClient).GetMethod(parts[0], InstanceMembers | BindingFlags.IgnoreCase) is not { } method)
            throw new UsageException($"There is no push {parts[0]}");

        // The brackets make a JSON array of the list: "X, 1, 2" gives [ 1, 2], and a lone "X"
        // gives an empty array.
        var arguments = JsonSerializer.Deserialize<JsonElement[]>($"[{parts.ElementAtOrDefault(1)}]")!;
        var types = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        if (arguments.Length != types.Length)
            throw new UsageException($"It takes ({string.Join(", ", method.GetParameters().Select(parameter => $"{parameter}"))})");
        var receiver = to == "all" ? push.ToAll : push.To(words.Player(to));
        method.Invoke(receiver, [.. arguments.Zip(types, (argument, type) => argument.Deserialize(type, WireFormat.Options))]);
        return "sent";
    }

    static string HelpOf(MethodInfo command) => command.GetCustomAttribute<CommandAttribute>()!.Help;

    static string[] Split(string line, int most) => line.Trim().Split([' ', '\t'], most, StringSplitOptions.RemoveEmptyEntries);
}
