namespace Game;

/// <summary>The weeds in all cauldrons of everybody who has played on this device.</summary>
public sealed class StoredUserCauldrons
{
    public List<UserCauldrons> stored { get; set; } = [];
}

public sealed class UserCauldrons
{
    public long userId { get; set; }
    public List<CauldronLevel> cauldrons { get; set; } = [];
}

/// <summary>That of one game level.</summary>
public sealed class CauldronLevel
{
    public byte level { get; set; }
    public CauldronState state { get; set; } = new();
}

public sealed class CauldronState
{
    /// <summary>The weeds have become the potion that is in it.</summary>
    public bool busy { get; set; }

    /// <summary>Their levels, in the order in which they came.</summary>
    public List<int> weeds { get; set; } = [];
}
