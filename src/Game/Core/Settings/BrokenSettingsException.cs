namespace Game;

/// <summary>Settings whose file players are asked to edit. A mistake in it ends the start, as the game would not do what they want.</summary>
public interface IEditedByPlayers;

/// <param name="mistake">What the player reads about it.</param>
public sealed class BrokenSettingsException(string path, Term mistake) : Exception($"{path}: {mistake}")
{
    public string Path => path;
    public Term Mistake => mistake;
}
