namespace Server;

/// <summary>
/// Marks the rules of one feature. Each public method answers the call of <see cref="IServer"/> with the same name; it
/// may ask for the <see cref="Player"/> or the <see cref="Session"/> first. Rules run one at a time and never wait. What
/// cannot be done is refused before anything has changed.
/// </summary>
public interface IRules;

/// <summary>Rules in which something happens without a call.</summary>
interface ITimed : IRules
{
    /// <summary>Several times a second: does whatever is due by now.</summary>
    void Beat();
}

/// <summary>Rules of which a player has to hear at every login.</summary>
interface IGreeting : IRules
{
    Greeting Turn { get; }

    /// <param name="client">The device that has just logged in; the player's others know it all.</param>
    void Greet(Player player, IClient client);
}

/// <summary>Rules in which a new level brings something.</summary>
interface ILevelUp : IRules
{
    void Reached(Player player, byte level);
}

/// <summary>Marks a rule that takes its time, such as making a password. It takes the world's gate by itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class SlowAttribute : Attribute;

/// <summary>Marks something that a developer can do: a word of the console, with the words after it as arguments.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class CommandAttribute(string help) : Attribute
{
    public string Help => help;
}
