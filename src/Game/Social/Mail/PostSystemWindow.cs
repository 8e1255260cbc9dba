namespace Game;

/// <summary>Keeps the player's letters, and fetches their contents while the window is open.</summary>
public sealed class PostSystemWindow : GameComponent
{
    const string Loading = "Loading letters";

    PostSystemDisplayMode filterMode;
    List<PostSystemMessage>? letters;
    bool newMessagesArrived;
    bool canCollectAll;

    /// <summary>Counts how long a letter that could not be fetched has been missing. It is asked for again ever more rarely.</summary>
    int waits;

    public required PostSystemMessagesScrollView postSystemMessagesScrollView { get; init; }
    public required SceneObject collectAllButton { get; init; }
    public required SceneObject readAllButton { get; init; }
    public required MessageBox messageBox { get; init; }

    WindowElement window => field ??= Owner.Get<WindowElement>();

    static PostSystemWindowEvents Mail => Events<PostSystemWindowEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnUserLetters += OnUserLetters;
        LocalHub.EvtOnNewUserLetter += OnNewUserLetter;
        LocalHub.EvtOnUserLetterRead += OnUserLetterRead;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Events<SystemEvents>().SystemLanguageChanged += _ => ReloadLetterBodies(nullOnly: false);
        LiveUpdates.Repeat(Loading, LacksLetter, () => int.IsPow2(++waits) ? ReloadAsync(nullOnly: true) : Task.CompletedTask);
        Mail.OpenWindow += _ => Open();
        Mail.CloseWindow += Close;
        Mail.MessagesFilterButtonClicked += OnMessagesFilterButtonClicked;
        Mail.ReadAll += ReadAll;
        Mail.OpenMessageEntry += letter =>
        {
            if (window.IsVisible) Mail.OpenMessage?.Invoke(letter);
        };
        Mail.MessagePrizesTotalOpenWindowButtonClicked += OnMessagePrizesTotalOpenWindowButtonClicked;
    }

    void Open()
    {
        if (window.IsVisible) return;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        waits = 0;
        ReloadLetterBodies(nullOnly: true);
    }

    void Close()
    {
        if (!window.IsVisible) return;
        postSystemMessagesScrollView.SaveLayout();
        window.Hide();
        if (letters?.Exists(IsClaimable) == true) Mail.NewMessagesArrived?.Invoke(); // the badge went out when the window opened
    }

    /// <summary>Also empties the list, so that the next player does not see it for a moment.</summary>
    void OnAccountDataUnavailable()
    {
        letters = null;
        postSystemMessagesScrollView.Setup(null);
    }

    /// <summary>
    /// Takes over the letters that are known already, with their contents. One that was read elsewhere, or is unread again because the server has
    /// forgotten its last seconds, is fetched anew.
    /// </summary>
    void OnUserLetters(UserLetterHeader[] headers)
    {
        letters =
        [
            .. headers.Select(header =>
                Find(header.Id) is { } known && known.body?.IsRead == header.IsRead ? known : new() { Id = header.Id })
        ];
        newMessagesArrived = headers.Any(header => !header.IsRead);
        canCollectAll = false;
        CheckLetters();
    }

    void OnNewUserLetter(UserLetterHeader header)
    {
        if (Find(header.Id) is not null) return;
        (letters ??= []).Add(new() { Id = header.Id });
        newMessagesArrived = true;
        CheckLetters();
    }

    void OnUserLetterRead(UserLetterRead[] entries)
    {
        foreach (var entry in entries)
        {
            if (Find(entry.Id) is not { } letter) (letters ??= []).Add(new() { Id = entry.Id });
            else if (letter.body is { } body) (body.IsRead, body.ReadTimestamp) = (true, entry.ReadTimestamp);
        }
        CheckLetters();
    }

    void CheckLetters()
    {
        if (window.IsVisible) ReloadLetterBodies(nullOnly: true);
        else if (newMessagesArrived) Mail.NewMessagesArrived?.Invoke();
    }

    /// <param name="nullOnly">False also fetches the letters that are known already, in the player's new language.</param>
    void ReloadLetterBodies(bool nullOnly) => ReloadAsync(nullOnly).Forget(Loading);

    bool LacksLetter() => window.IsVisible && Owner.IsInFront && letters?.Exists(static letter => letter.body is null) == true;

    async Task ReloadAsync(bool nullOnly)
    {
        if (!window.IsVisible) return;
        var wanted = letters?.FindAll(letter => !nullOnly || letter.body is null) ?? [];
        if (wanted.Count > 0)
        {
            if (postSystemMessagesScrollView.EntityList.Count == 0) messageBox.Setup(LettersMessageType.LettersLoading);
            Debug.Log(this, $"Reloading {wanted.Count}/{letters!.Count} letter bodies", nameof(ReloadLetterBodies));
            await Task.WhenAll(wanted.ConvertAll(LoadAsync));
        }
        newMessagesArrived = letters?.Exists(letter => letter.body is { IsRead: false }) == true;
        canCollectAll = letters?.Exists(IsClaimable) == true;
        Setup();
    }

    /// <summary>A letter that cannot be fetched stays without contents, and does not keep the others from being shown.</summary>
    async Task LoadAsync(PostSystemMessage letter)
    {
        try
        {
            var body = await LocalHub.GetLocalizedUserLetterBody(letter.Id, Language.Current);
            if (body is not null) Find(letter.Id)?.body = body;
        }
        catch (Exception fault)
        {
            Debug.Log(this, $"Letter {letter.Id}: {fault.Message}");
        }
    }

    void Setup()
    {
        if (!window.IsVisible) return;
        var canClaim = newMessagesArrived && filterMode != PostSystemDisplayMode.ReadMessages;
        collectAllButton.Active = canClaim && canCollectAll;
        readAllButton.Active = canClaim && !canCollectAll;
        postSystemMessagesScrollView.SaveLayout();
        Mail.SetMessageDisplayMode?.Invoke(filterMode, letters);
        messageBox.Setup(
            postSystemMessagesScrollView.EntityList.Count > 0 ? LettersMessageType.NoneMessage
            : letters?.Exists(letter => letter.body is null) == true ? LettersMessageType.LettersLoading
            : LettersMessageType.LettersMissing);
    }

    void OnMessagesFilterButtonClicked()
    {
        filterMode = filterMode switch
        {
            PostSystemDisplayMode.All => PostSystemDisplayMode.NewMessages,
            PostSystemDisplayMode.NewMessages => PostSystemDisplayMode.ReadMessages,
            _ => PostSystemDisplayMode.All
        };
        Setup();
    }

    /// <summary>The server pushes the letters that have become read.</summary>
    static void ReadAll() => BusyServerCall.GetAsync(LocalHub.ClaimAllLetterPrizes()).Forget("Reading all letters");

    void OnMessagePrizesTotalOpenWindowButtonClicked()
    {
        Mail.OpenMessagePrizesTotalWindow?.Invoke([.. (letters ?? []).Where(IsClaimable).SelectMany(letter => letter.body!.Prizes)]);
    }

    PostSystemMessage? Find(long id) => letters?.Find(letter => letter.Id == id);

    static bool IsClaimable(PostSystemMessage letter) => letter.body is { IsRead: false, NeedsAction: true };
}

public enum LettersMessageType { NoneMessage, LettersMissing, LettersLoading }

/// <summary>The note in place of the letters: that there are none, or that they are being loaded.</summary>
public sealed class MessageBox : Component
{
    public required SceneObject _lettersMissing { get; init; }
    public required SceneObject _lettersLoading { get; init; }

    public void Setup(LettersMessageType type)
    {
        _lettersMissing.Active = type == LettersMessageType.LettersMissing;
        _lettersLoading.Active = type == LettersMessageType.LettersLoading;
    }
}

/// <summary>Shows on the filter button which letters the list shows.</summary>
public sealed class PostSystemDisplayModeSwitch : GameComponent
{
    public required SceneObject allIcon { get; init; }
    public required SceneObject newMessagesIcon { get; init; }
    public required SceneObject readMessagesIcon { get; init; }

    protected override void Created() => Events<PostSystemWindowEvents>().SetMessageDisplayMode += (mode, _) =>
    {
        allIcon.Active = mode == PostSystemDisplayMode.All;
        newMessagesIcon.Active = mode == PostSystemDisplayMode.NewMessages;
        readMessagesIcon.Active = mode == PostSystemDisplayMode.ReadMessages;
    };
}
