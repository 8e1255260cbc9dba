namespace Game;

/// <summary>The saved weed fields of all users of this device.</summary>
public sealed class StoredUserGameFields
{
    public List<UserGatherFieldState> stored { get; set; } = [];

    /// <summary>Returns the user's field at a game level, creating it if needed.</summary>
    /// <param name="isTutorial">If true, the user's very first field starts full of grown weeds.</param>
    public GameFieldState GetCurrentFieldState(long userId, byte level, int pads, bool isTutorial, DateTime now)
    {
        var user = stored.Find(user => user.userId == userId);
        var isFirst = user is null;
        if (user is null)
        {
            Debug.Log(this, $"No saved user {userId}");
            Debug.Log(this, $"Create tutorial field: {isTutorial}");
            stored.Add(user = new() { userId = userId });
        }
        var state = user.game.Find(state => state.level == level);
        if (state is null)
        {
            Debug.Log(this, $"No saved gamelevel {level}");
            user.game.Add(state = new() { level = level });
        }
        while (state.field.Count < pads) state.field.Add(isFirst && isTutorial ? new() { level = 1, timestamp = now, progress = 1 } : new());
        return state;
    }
}

public sealed class UserGatherFieldState
{
    public long userId { get; set; }
    public List<GameFieldState> game { get; set; } = [];
}

public sealed class GameFieldState
{
    public byte level { get; set; }

    /// <summary>One entry per pad, row by row.</summary>
    public List<WeedState> field { get; set; } = [];
}

/// <summary>The saved weed of one pad; level 0 means that the pad is empty.</summary>
public sealed class WeedState
{
    public int level { get; set; }
    public DateTime timestamp { get; set; } = DateTime.MaxValue;
    public float progress { get; set; }
}
