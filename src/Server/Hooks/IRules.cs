namespace Server;

/// <summary>
/// Marks a rule class. Each public method answers the <see cref="IServer"/> call of the same name, and may take the <see
/// cref="Player"/> or the <see cref="Session"/> as first parameters. Rules run under the world's lock and never wait. A rule refuses
/// before it changes anything.
/// </summary>
public interface IRules;

/// <summary>Rules that act when a saved date is reached.</summary>
interface ITimed : IRules
{
    /// <summary>Does what is due for the player. Called several times a second for every player, online or not.</summary>
    void Beat(Player player);
}

/// <summary>Rules that push their state to the client after every login.</summary>
interface IGreeting : IRules
{
    Greeting Order { get; }

    /// <param name="client">Only the connection that has just logged in, not the player's other devices.</param>
    void Greet(Player player, IClient client);
}

/// <summary>Rules that bring a player's state up to date before a login. The new connection receives no pushes yet.</summary>
interface ILoggingIn : IRules
{
    void LoggingIn(Player player);
}

/// <summary>Rules that react when a player reaches a new level.</summary>
interface ILevelUp : IRules
{
    void Reached(Player player, byte level);
}

/// <summary>Rules that react when a player's power has changed.</summary>
interface IPowerChange : IRules
{
    void PowerChanged(Player player);
}

/// <summary>Rules that react when a player has bought gems for money.</summary>
interface IGemsBought : IRules
{
    void Bought(Player player, double gems);
}

/// <summary>
/// Marks a slow rule, such as one that hashes a password. <see cref="SlowCalls"/> runs few at once, and without the world's lock; the rule locks
/// by itself.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class SlowAttribute : Attribute;

/// <summary>
/// Marks a console command. The method's name is the command, and its parameters are the words typed after it: strings, numbers from 0
/// up, or a <see cref="Player"/>, typed as an id or "me".
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class CommandAttribute(string help) : Attribute
{
    public string Help => help;
}

/// <summary>Marks the last parameter of a console command as taking the rest of the line instead of one word.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
sealed class RestOfLineAttribute : Attribute;
