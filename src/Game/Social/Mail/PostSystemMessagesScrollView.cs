namespace Game;

using Utility.Linq;

/// <summary>The letters whose contents are known, newest first.</summary>
public sealed class PostSystemMessagesScrollView : GeneralEntityScrollView<List<PostSystemMessage>, PostSystemMessage, PostSystemMessageEntry>
{
    PostSystemDisplayMode displayMode;

    protected override void Created()
    {
        base.Created();
        Events<PostSystemWindowEvents>().SetMessageDisplayMode += (mode, letters) =>
        {
            displayMode = mode;
            Setup(letters);
        };
    }

    protected override List<PostSystemMessage> BuildEntityList(IEnumerable<PostSystemMessage>? list) =>
        [.. list.Where(letter => letter.body is { } body && IsWanted(body)).OrderByDescending(letter => letter.body!.CreationTimestamp)];

    bool IsWanted(UserLetterBody body) => displayMode switch
    {
        PostSystemDisplayMode.NewMessages => !body.IsRead,
        PostSystemDisplayMode.ReadMessages => body.IsRead,
        _ => true
    };
}

/// <summary>A letter in the list; a tap opens it.</summary>
public sealed class PostSystemMessageEntry : GeneralEntityButton<PostSystemMessage, PostSystemMessageEntry>
{
    public required Image status { get; init; }
    public required Text title { get; init; }
    public required Text date { get; init; }

    /// <summary>Marks a letter whose prizes wait to be claimed.</summary>
    public required SceneObject prize { get; init; }

    public override void Setup(PostSystemMessage letter)
    {
        base.Setup(letter);
        var (settings, body) = (Service<UniversalSOProvider>().Get<PostSystemSettings>(), letter.body);
        status.Picture = body is { IsRead: true } ? settings.viewedMessageIcon : settings.newMessageIcon;
        var text = LocalizationParser.ParseEscapes(LocalizationParser.GetPostSystemMessageText(letter));
        title.Content = LocalizationParser.ParsePostSystemMessageHeader(text);
        date.Content = body?.CreationTimestamp.AsMoment ?? "";
        prize.Active = body is { IsRead: false, NeedsAction: true };
    }

    protected override void SelectedTrackableItemAction() => Events<PostSystemWindowEvents>().OpenMessageEntry?.Invoke(trackableItem);
}

public sealed class PostSystemSettings : SettingsTemplate
{
    public Picture newMessageIcon { get; init; } = Art.Ui.Icons.LetterNew;
    public Picture viewedMessageIcon { get; init; } = Art.Ui.Icons.LetterRead;
}
