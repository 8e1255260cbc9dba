using System.Text.Json;

namespace Balance;

/// <summary>The weeds of one place. Only the game knows them: one grows at a time, each watering hurries it, two equal ones merge.</summary>
sealed class WeedField(byte place)
{
    /// <summary>A number that has moved elsewhere must not count as 0.</summary>
    static readonly JsonSerializerOptions Strict = new() { RespectRequiredConstructorParameters = true };

    static readonly FieldSettings Settings = JsonSerializer.Deserialize<FieldSettings>(
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "GatherWeedsSettings.json")), Strict)!;

    readonly List<int> weeds = [];
    double growth;
    DateTimeOffset grownUntil;

    int pads;

    /// <summary>Lets the weeds grow up to now, also those of the time when nobody was here.</summary>
    public void Grow(DateTimeOffset now, int extraPads)
    {
        pads = Limits.InitialWeedPads + extraPads;
        growth += (now - grownUntil).TotalSeconds / Settings.weedGrowTime;
        grownUntil = now;
        Ripen();
    }

    /// <summary>Returns false if no weed is growing.</summary>
    public bool Water()
    {
        if (weeds.Count >= pads) return false;
        growth += Settings.weedGrowDelta;
        Ripen();
        return true;
    }

    public bool Take(int level) => weeds.Remove(level);

    /// <summary>Merges two weeds below this level, the highest first.</summary>
    public bool Merge(int below)
    {
        var pair = weeds.Where(level => level < below).GroupBy(level => level).Where(equal => equal.Count() > 1).MaxBy(equal => equal.Key);
        if (pair is null) return false;
        weeds.Remove(pair.Key);
        weeds[weeds.IndexOf(pair.Key)]++;
        return true;
    }

    void Ripen()
    {
        for (; growth >= 1 && weeds.Count < pads; growth--) weeds.Add(place);
        if (weeds.Count >= pads) growth = 0;
    }

    sealed record FieldSettings(double weedGrowTime, double weedGrowDelta);
}
