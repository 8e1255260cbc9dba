using System.Globalization;

namespace Server;

/// <summary>Turns the words of a console command into its arguments, or throws <see cref="UsageException"/>.</summary>
public sealed class CommandWords(World world, Push push)
{
    /// <summary>Far above any sensible amount, and far below what would overflow a balance.</summary>
    const decimal MaxNumber = 1_000_000_000_000;

    /// <param name="type"><see cref="Server.Player"/>, a string or a numeric type.</param>
    public object Read(Type type, string word) => type == typeof(string) ? word : type == typeof(Player) ? Player(word) : Number(type, word);

    /// <param name="word">An id, or "me" for the one player who is logged in.</param>
    public Player Player(string word)
    {
        if (!word.Equals("me", StringComparison.OrdinalIgnoreCase))
            return (long.TryParse(word, out var id) ? world.Player(id) : null) ?? throw new UsageException($"There is no player {word}");
        return world.Players.Where(push.IsOnline).Take(2).ToList() switch
        {
            [var player] => player,
            [] => throw new UsageException("Nobody is logged in"),
            _ => throw new UsageException("Several players are logged in; \"players\" lists their ids"),
        };
    }

    static object Number(Type type, string word)
    {
        if (!decimal.TryParse(word, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) || number > MaxNumber)
            throw new UsageException($"{word} is not a number from 0 to {MaxNumber}");
        return Convert.ChangeType(word, type, CultureInfo.InvariantCulture);
    }
}

/// <summary>Ends a console command, which then answers with the reason and its usage. Throw it only before anything has changed.</summary>
public sealed class UsageException(string reason) : Exception(reason);
