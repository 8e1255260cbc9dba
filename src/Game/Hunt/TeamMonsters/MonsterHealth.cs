namespace Game;

/// <summary>A monster of the roster and the health range that it was in when this object was created.</summary>
public sealed class MonsterHealth
{
    public Monster? monster { get; }

    /// <summary>The index in <see cref="MonsterHuntSettings.monsterHPRanges"/>, or -1 if no range matches.</summary>
    public int healthId { get; }

    /// <summary>Nobody can help with the monster any more. Its card only keeps the others in their places.</summary>
    public bool hasLeft { get; init; }

    public MonsterHealth(Monster? monster)
    {
        this.monster = monster;
        healthId = HealthIndex();
    }

    public int HealthIndex()
    {
        if (monster is null) return -1;
        var share = monster.StartHP > 0 ? (float)monster.CurrentHP / monster.StartHP : 0;
        var ranges = EVGlobal.Instance.Get<UniversalSOProvider>().Get<MonsterHuntSettings>().monsterHPRanges;
        return Array.FindIndex(ranges, range => range.minRangeValue < share && share <= range.maxRangeValue);
    }
}

/// <summary>A monster that is presented by the picture of its location.</summary>
public sealed class MonsterLocation : Monster;
