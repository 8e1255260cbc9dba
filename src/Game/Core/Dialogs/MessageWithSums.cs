namespace Game;

/// <summary>
/// A message in which every control string (see <see cref="MultiCurrencyExtensions"/>) is replaced by an icon and a number. Evaluated at layout
/// time, so that it follows a change of language.
/// </summary>
sealed class MessageWithSums(Term src, UIFormatControl format)
{
    public Term Whole => Deferred(() => Joined(Pieces()));

    /// <summary>
    /// Line 0 is the text before the first sum, 1 is that sum, 2 is the rest. A lone character after the sum, such as "?", stays on line 1.
    /// </summary>
    public Term Line(int line) => Deferred(() =>
    {
        var pieces = Pieces();
        var sum = pieces.FindIndex(piece => piece.IsSum);
        if (sum < 0) return line == 0 ? Joined(pieces) : "";
        var rest = pieces.Count == sum + 2 && pieces[^1].Words.Length == 1 ? sum + 2 : sum + 1;
        var range = line switch { 0 => ..sum, 1 => sum..rest, _ => rest.. };
        return Joined(pieces[range]).Trim();
    });

    /// <summary>
    /// Splits the message into alternating text and sums. A sum that cannot be parsed stays text, and the next piece is tried as a sum.
    /// </summary>
    List<(string Words, bool IsSum)> Pieces()
    {
        List<(string, bool)> pieces = [];
        var isSumDue = false;
        foreach (var part in MultiCurrencyExtensions.ExtractControlParts(src.ToString()))
        {
            var sum = isSumDue ? SumIn(part) : null;
            pieces.Add((sum ?? part, sum is not null));
            isSumDue = sum is null;
        }
        return pieces;
    }

    string? SumIn(string part) =>
        MultiCurrencyExtensions.ConvertToMultiCurrency(part) is { } money ? money.Leading(format)
        : MultiCurrencyExtensions.ConvertToExperience(part) is { } number && MultiCurrencyExtensions.ToNumber(number) is { } experience
            ? Money.Experience(experience, format)
        : null;

    static string Joined(List<(string Words, bool IsSum)> pieces) => string.Concat(pieces.Select(piece => piece.Words));

    static Term Deferred(Func<string> words) => ((Term)"{0}").With(new DeferredText(words));

    sealed class DeferredText(Func<string> getText)
    {
        public override string ToString() => getText();
    }
}
