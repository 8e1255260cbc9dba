namespace Game;

/// <summary>
/// A message with a picture and a number in place of every control string. It is worked out when it is laid out, so it
/// follows the language.
/// </summary>
sealed class MessageWithSums(Term src, UIFormatControl format)
{
    public Term Whole => Late(() => Joined(Pieces()));

    /// <summary>0: the words before the first sum, 1: that sum, 2: the rest. A single sign after the sum stays with it.</summary>
    public Term Line(int line) => Late(() =>
    {
        var pieces = Pieces();
        var sum = pieces.FindIndex(piece => piece.IsSum);
        if (sum < 0) return line == 0 ? Joined(pieces) : "";
        var rest = pieces.Count == sum + 2 && pieces[^1].Words.Length == 1 ? sum + 2 : sum + 1;
        var range = line switch { 0 => ..sum, 1 => sum..rest, _ => rest.. };
        return Joined(pieces[range]).Trim();
    });

    /// <summary>Words and sums take turns. What should be a sum and cannot be read is shown as it is, and the next one has its turn.</summary>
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

    static Term Late(Func<string> words) => ((Term)"{0}").With(new Words(words));

    sealed class Words(Func<string> say)
    {
        public override string ToString() => say();
    }
}
