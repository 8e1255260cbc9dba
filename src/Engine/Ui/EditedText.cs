namespace Engine;

/// <summary>
/// The state of a line being edited: content, caret, selection and undo history. The caret moves by whole letters (grapheme clusters).
/// </summary>
sealed class EditedText
{
    const int MaxUndoSteps = 100;

    readonly List<(string Content, int Caret, int Anchor)> history = [];
    bool isTyping;

    public string Content { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equal to the caret if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Content[Start..End];

    public void Set(string content)
    {
        Content = content;
        Caret = Anchor = Content.Length;
        history.Clear();
    }

    /// <summary>Replaces the selection with the text, truncated so that the content fits the maximum length.</summary>
    public void Insert(string text, int maxLength)
    {
        text = Fitting(text, maxLength - (Content.Length - Selected.Length));
        if (text == "" && Selected == "") return;
        Remember(continuesTyping: isTyping && Selected == "" && text != " ");
        (Content, Caret) = (Content[..Start] + text + Content[End..], Start + text.Length);
        Anchor = Caret;
        isTyping = true;
    }

    /// <summary>Deletes the selection or, if there is none, the text between the caret and this index.</summary>
    public void Delete(int place)
    {
        if (Selected == "") Anchor = place;
        DeleteSelected();
    }

    public void DeleteSelected()
    {
        if (Selected == "") return;
        Remember(continuesTyping: false);
        (Content, Caret) = (Content.Remove(Start, End - Start), Start);
        Anchor = Caret;
    }

    public void MoveTo(int place, bool selects)
    {
        Caret = place;
        if (!selects) Anchor = place;
        isTyping = false;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Content.Length);

    public void SelectWordAt(int place) => (Anchor, Caret) = (WordBefore(place), WordAfter(place));

    public void Undo()
    {
        if (history.Count == 0) return;
        (Content, Caret, Anchor) = history[^1];
        history.RemoveAt(history.Count - 1);
        isTyping = false;
    }

    public int After(int place) => place + WordBreaks.LetterLength(Content.AsSpan(place));

    public int Before(int place)
    {
        var letter = 0;
        while (After(letter) < place) letter = After(letter);
        return letter;
    }

    public int WordAfter(int place)
    {
        while (place < Content.Length && char.IsWhiteSpace(Content[place])) place++;
        while (place < Content.Length && !char.IsWhiteSpace(Content[place])) place++;
        return place;
    }

    public int WordBefore(int place)
    {
        while (place > 0 && char.IsWhiteSpace(Content[place - 1])) place--;
        while (place > 0 && !char.IsWhiteSpace(Content[place - 1])) place--;
        return place;
    }

    /// <summary>Saves an undo step, unless the edit continues a run of typing.</summary>
    void Remember(bool continuesTyping)
    {
        if (!continuesTyping) history.Add((Content, Caret, Anchor));
        if (history.Count > MaxUndoSteps) history.RemoveAt(0);
        isTyping = false;
    }

    /// <summary>Truncates the text to at most this many characters without splitting a letter.</summary>
    static string Fitting(string text, int room)
    {
        var end = 0;
        while (end < text.Length && end + WordBreaks.LetterLength(text.AsSpan(end)) is var next && next <= room) end = next;
        return text[..end];
    }
}
