using System.Text.RegularExpressions;

namespace Server;

[Table("letters")]
public sealed record LetterTable(LetterRow[] Letters) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (!Letters.Any(row => row.IsDaily)) yield return "there is no Daily letter";
        foreach (var fault in Tables.Duplicates(Letters, row => $"letter {row.Id}")) yield return fault;
        foreach (var row in Letters)
        {
            if (!LetterRow.Occasions.IsMatch(row.When)) yield return $"letter {row.Id} has the unknown occasion '{row.When}'";
            foreach (var fault in GiftFaults.Of(row.Prizes, $"letter {row.Id}", tables)) yield return fault;
        }
    }
}

/// <param name="When">The occasion: "Start", "Level 2", "Minute 12", "Daily".</param>
public sealed record LetterRow(long Id, string When, GiftRow? Prizes = null)
{
    const string MinutePrefix = "Minute ";

    internal static Regex Occasions { get; } =
        new("^(Start|Daily|Season start|Absent|Friend|Friends weekly|(Minute|Level|FirstWin) [1-9][0-9]{0,5})$");

    internal bool IsDaily => When == "Daily";

    /// <summary>The account's age in minutes at which the letter is sent; null for other occasions.</summary>
    internal int? Minute => When.StartsWith(MinutePrefix) ? int.Parse(When.AsSpan(MinutePrefix.Length)) : null;
}
