namespace Game;

/// <summary>Which state the shaft is in, by the days for which its repairs are paid.</summary>
public sealed class ShaftStatusSettings : SettingsTemplate
{
    /// <summary>Below the first number of days the shaft is in the first state, and so on. The last state has no upper end.</summary>
    public int[] durationTo { get; init; } = [1, 2, 4, 7, 14];

    /// <summary>For how many days the fund pays the repairs. A shaft without repairs is in the best state.</summary>
    public float GetRepairRatio(MultiCurrency repairCost, MultiCurrency repairFund) =>
        repairCost.Premium > 0 ? (float)(repairFund.Premium / repairCost.Premium) : durationTo[^1] + 1;

    /// <summary>The index of the state among <paramref name="count"/> pictures or texts.</summary>
    public int GetStatusIndex(float days, int count)
    {
        var last = Math.Min(durationTo.Length, count) - 1;
        for (var i = 0; i < last; i++)
            if (days < durationTo[i]) return i;
        return last;
    }
}

/// <summary>The titles of the diggers, by their place in the rating.</summary>
public sealed class ShaftTitleSettings : SettingsTemplate
{
    /// <param name="StartingPlace">The best place with this title; the first is 1.</param>
    public sealed record ShaftTitleParameters(int StartingPlace, int EndingPlace, string NameLocalizationKey);

    public ShaftTitleParameters[] titles { get; init; } = [];

    /// <summary>Null if no title is given for the place.</summary>
    public Term? GetTitle(int place) =>
        Array.Find(titles, title => title.StartingPlace <= place && place <= title.EndingPlace) is { } found
            ? new Term(found.NameLocalizationKey)
            : default(Term?);
}
