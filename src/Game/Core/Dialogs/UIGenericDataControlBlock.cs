namespace Game;

/// <summary>
/// Shows a message with the sums in it: in the running text when its object holds one text, or on three of them, which are
/// the words before the first sum, that sum, and the rest.
/// </summary>
/// <param name="sample">What it says until code has something to say.</param>
public sealed class UIGenericDataControlBlock(Term sample) : Component
{
    FormattedText[] texts = [];

    public void Setup(Term src, UIFormatControl? control = null)
    {
        var message = new MessageWithSums(src, control ?? new());
        if (texts is [var whole]) whole.Write(message.Whole, control);
        else
            for (var line = 0; line < texts.Length; line++) texts[line].Write(message.Line(line), control);
    }

    protected override void Created()
    {
        texts = [.. Owner.All<Text>().Select(text => new FormattedText(text))];
        Setup(sample);
    }
}
