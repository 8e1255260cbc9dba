using static Game.MultiCurrencyExtensions;

namespace Game;

/// <summary>
/// Shows a message that contains control strings (see <see cref="MultiCurrencyExtensions"/>) as pooled rows in the column on its object: one for
/// each line of text and one for each amount. Follows a change of language.
/// </summary>
/// <param name="message">Shown until <see cref="Setup"/> is called.</param>
/// <param name="width">The width of the rows, at which text wraps.</param>
public sealed class UIGenericDataControlBlock(Term message, float width) : GameComponent
{
    static readonly char[] trimCharacters = [' ', '\t', '\r', '\n'];

    readonly List<UIGenericData> components = [];
    UIFormatControl? format;

    enum GenericDataType { Text, Currency }

    public UIGenericDataAlignment defaultAlignment { get; init; } = UIGenericDataAlignment.Center;

    /// <summary>The font size when the format sets none. With 0, texts and amounts keep their different sizes.</summary>
    public float defaultFontSize { get; init; }

    /// <summary>Shows the whole message in one row, with its amounts in the running text.</summary>
    public bool isInline { get; init; }

    StackLayout layoutGroup => field ??= Owner.Get<StackLayout>();

    static UniversalObjectPool ObjectPool => Service<UniversalObjectPool>();

    /// <param name="control">Its unset alignment and font size are overwritten with the block's defaults.</param>
    public void Setup(Term src, UIFormatControl? control = null)
    {
        ClearComponents();
        (message, format) = (src, control ??= new());
        if (control.alignment == UIGenericDataAlignment.Default) control.alignment = defaultAlignment;
        if (control.fontSize == 0) control.fontSize = defaultFontSize;
        layoutGroup.Across = control.alignment.Fraction() ?? layoutGroup.Across;
        if (isInline) AddInline(Parse(src.ToString()));
        else AddRows(Parse(src.ToString()));
    }

    public void ClearComponents()
    {
        foreach (var row in components) ObjectPool.PutObject(row);
        components.Clear();
        message = ""; // or a change of language would show it again
    }

    protected override void Created()
    {
        Language.Changed += Refresh;
        Refresh();
    }

    protected override void Destroyed() => Language.Changed -= Refresh;

    void Refresh() => Setup(message, format);

    void AddInline(List<Part> parts)
    {
        var row = AddRow(Skin.Message);
        row.Setup(string.Concat(parts.Select(Markup)), format);

        string Markup(Part part) =>
            part.Sum is { } sum ? $"{row.multiCurrency.Format(sum, format)}"
            : part.Experience is { } experience ? $"{row.experience.Format(experience, format)}"
            : part.Source;
    }

    void AddRows(List<Part> parts)
    {
        var style = Skin.Message;
        foreach (var (index, part) in parts.Index())
        {
            var text = part.Source.Trim(trimCharacters);
            if (part.Sum is { } sum) AddRow(style).Setup(sum, format);
            else if (part.Experience is { } experience) AddRow(style).ExperienceSetup(experience, format);
            else if (text.Length == 1 && index == parts.Count - 1 && components is [.., var last]) last.SetTrailingText(text, format);
            else if (text != "")
                foreach (var line in text.Split('\n')) AddRow(style).Setup(line, format);
            if (part.IsAmount) style = Skin.Quiet;
        }
    }

    UIGenericData AddRow(TextStyle style)
    {
        var row = ObjectPool.GetObject<UIGenericData>();
        row.Owner.SetParent(Owner, keepPlace: false);
        row.SetLook(width, style);
        components.Add(row);
        return row;
    }

    /// <summary>Splits a message into alternating texts and amounts. A malformed amount stays text, and the next part is tried as one.</summary>
    static List<Part> Parse(string src)
    {
        List<Part> parts = [];
        var expected = GenericDataType.Text;
        foreach (var source in ExtractControlParts(src))
        {
            parts.Add(expected == GenericDataType.Currency ? ParseAmount(source) : new(source));
            expected = parts[^1].IsAmount ? GenericDataType.Text : GenericDataType.Currency;
        }
        return parts;
    }

    static Part ParseAmount(string source)
    {
        var trimmed = source.Trim(trimCharacters);
        var (sum, experience) = (ConvertToMultiCurrency(trimmed), ConvertToExperience(trimmed));
        Debug.Log(typeof(UIGenericDataControlBlock), $"Source={trimmed}, sum={sum}", nameof(Setup));
        return new(source, sum, ToNumber(experience ?? "") is null ? null : experience);
    }

    readonly record struct Part(string Source, MultiCurrency? Sum = null, string? Experience = null)
    {
        public bool IsAmount => Sum is not null || Experience is not null;
    }
}
