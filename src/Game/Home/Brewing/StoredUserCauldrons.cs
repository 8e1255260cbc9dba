namespace Game;

/// <summary>The saved cauldron contents of all users of this device.</summary>
public sealed class StoredUserCauldrons
{
    public List<UserCauldrons> stored { get; set; } = [];
}

public sealed class UserCauldrons
{
    public long userId { get; set; }
    public List<CauldronLevel> cauldrons { get; set; } = [];
}

/// <summary>One user's cauldron at one game level.</summary>
public sealed class CauldronLevel
{
    public byte level { get; set; }
    public CauldronState state { get; set; } = new();
}

public sealed class CauldronState
{
    /// <summary>True while the cauldron holds the potion made from its weeds.</summary>
    public bool busy { get; set; }

    /// <summary>The levels of the weeds, in the order in which they were added.</summary>
    public List<int> weeds { get; set; } = [];
}
