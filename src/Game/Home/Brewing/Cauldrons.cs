namespace Game;

/// <summary>The weeds in the cauldrons of all users and game levels. They are saved on this device; the server knows only potions.</summary>
sealed class Cauldrons(Preferences preferences, GatherWeedsSettings settings)
{
    StoredUserCauldrons storedUserCauldrons = new();

    /// <summary>Loads the saved weeds through <see cref="AddWeed"/>, so that its limits also apply to saved data.</summary>
    public void RestoreCauldrons()
    {
        foreach (var user in StoredRecord.Read<StoredUserCauldrons>(preferences, settings.storedCauldronsKey).stored)
            foreach (var cauldron in user.cauldrons)
                if (GetCauldronLevel(user.userId, cauldron.level) is { } restored && AddWeed(restored, cauldron.state.weeds))
                    SetCauldronBusy(restored, CauldronBusy(cauldron));
    }

    public void SaveCauldrons() => StoredRecord.Write(preferences, settings.storedCauldronsKey, storedUserCauldrons);

    public IEnumerable<CauldronLevel> Of(long userId) => storedUserCauldrons.stored.Find(user => user.userId == userId)?.cauldrons ?? [];

    /// <summary>Returns the user's cauldron at a game level, creating it if needed; null if the game level does not exist.</summary>
    public CauldronLevel? GetCauldronLevel(long userId, byte gameLevel)
    {
        if (gameLevel == 0 || gameLevel > settings.maxGameLevel) return null;
        var user = storedUserCauldrons.stored.Find(user => user.userId == userId);
        if (user is null) storedUserCauldrons.stored.Add(user = new() { userId = userId });
        var cauldron = user.cauldrons.Find(cauldron => cauldron.level == gameLevel);
        if (cauldron is null) user.cauldrons.Add(cauldron = new() { level = gameLevel });
        return cauldron;
    }

    public static bool CauldronBusy(CauldronLevel cauldron) => cauldron.state.busy;

    public static bool CauldronHasWeeds(CauldronLevel cauldron) => cauldron.state.weeds.Count > 0;

    public bool CauldronOverloaded(CauldronLevel cauldron) => cauldron.state.weeds.Count >= settings.maxWeedsInCauldron;

    public static void SetCauldronBusy(CauldronLevel cauldron, bool on) => cauldron.state.busy = on;

    /// <summary>Gives the cauldron a new list, so that a holder of the old one can tell that its weeds are gone.</summary>
    public static void ClearCauldron(CauldronLevel cauldron) => cauldron.state.weeds = [];

    /// <summary>
    /// Lowers weeds that the account's field cannot give, such as after the server's world was restored from a backup. The server would refuse
    /// to brew them, and weeds cannot be taken out of a cauldron.
    /// </summary>
    public void LowerWeeds(CauldronLevel cauldron, AccountData account)
    {
        var (weeds, highest) = (cauldron.state.weeds, settings.HighestWeed(account, cauldron.level));
        for (var i = 0; i < weeds.Count; i++) weeds[i] = Math.Min(weeds[i], highest);
    }

    /// <summary>Adds as many weeds as fit. Weed levels are capped at the highest that the cauldron's game level allows.</summary>
    /// <returns>Whether any weed was added.</returns>
    public bool AddWeed(CauldronLevel cauldron, params IEnumerable<int> weedLevels)
    {
        if (CauldronBusy(cauldron) || CauldronOverloaded(cauldron)) return false;
        var before = cauldron.state.weeds.Count;
        cauldron.state.weeds.AddRange(weedLevels.Where(level => level > 0).Take(settings.maxWeedsInCauldron - before)
            .Select(level => Math.Min(level, LevelLimit(cauldron))));
        return cauldron.state.weeds.Count > before;
    }

    /// <summary>Counts the weeds by level; index 0 is level 1.</summary>
    public static int[] WeedsDistribution(CauldronLevel cauldron)
    {
        var counts = new int[cauldron.state.weeds.Append(0).Max()];
        foreach (var level in cauldron.state.weeds) counts[level - 1]++;
        return counts;
    }

    /// <summary>Formats a weed distribution for the log.</summary>
    public static string Describe(byte gameLevel, int[] distribution) =>
        $"Cauldron {gameLevel} with {distribution.Sum()} weeds has distribution: [{string.Join(',', distribution)}]";

    int LevelLimit(CauldronLevel cauldron) => settings.maxWeedLevel + cauldron.level - settings.maxGameLevel;
}
