namespace Game;

/// <summary>
/// Shows a message that contains sums. If its object holds one text, the sums are inline. If it holds three, they show the text before the
/// first sum, that sum, and the rest.
/// </summary>
/// <param name="sample">Placeholder shown until <see cref="Setup"/> is called.</param>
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
