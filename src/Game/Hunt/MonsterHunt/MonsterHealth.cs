namespace Game;

/// <summary>A monster, and in which range its patience was when this was made.</summary>
public sealed class MonsterHealth
{
    public Monster? monster { get; }

    /// <summary>A place among the ranges of <see cref="MonsterHuntSettings"/>, or -1.</summary>
    public int healthId { get; }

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

/// <summary>A monster that stands for its place.</summary>
public sealed class MonsterLocation : Monster;
