using System.Text.Json;

namespace Game;

/// <summary>Shows one letter, whose prizes the player can claim.</summary>
public sealed class PostSystemMessageWindow : MessagePrizeWindow
{
    PostSystemMessage? currentMessage;

    public required Text messageText { get; init; }
    public required SceneObject collectButton { get; init; }
    public required SceneObject readButton { get; init; }
    public required SceneObject closeButton { get; init; }
    public required SceneObject detailsButton { get; init; }
    public required SceneObject prizesLabel { get; init; }

    static PostSystemWindowEvents Mail => Events<PostSystemWindowEvents>();

    protected override void Created()
    {
        Mail.OpenMessage += letter =>
        {
            if (OpenWindow()) Setup(letter);
        };
        Mail.CloseMessage += () =>
        {
            CloseWindow();
            currentMessage = null;
        };
        Mail.Collect += () => OnCollect().Forget("Claiming a letter");
        Mail.DetailsButtonPressed += () => OnDetailsButtonPressed().Forget("Loading what a letter tells");
    }

    public void Setup(PostSystemMessage letter)
    {
        currentMessage = letter;
        var body = letter.body;
        var isUnread = body is { IsRead: false };
        messageText.Content = WithHeading(LocalizationParser.ParseEscapes(LocalizationParser.GetPostSystemMessageText(letter)));
        detailsButton.Active = body is { PayloadType: not UserLetterPayloadType.None };
        var hasPrizes = prizesLabel.Active = Setup(body?.Prizes);
        collectButton.Active = isUnread && hasPrizes && body!.NeedsAction;
        readButton.Active = isUnread && !collectButton.Active;
        closeButton.Active = !isUnread;
    }

    /// <summary>A letter's first line is its subject.</summary>
    static string WithHeading(string text) =>
        text.Split('\n', 2) is [var subject, var rest] ? $"<color={Skin.Heading.Color}>{subject}</color>\n\n{rest}" : text;

    /// <summary>The server pushes the letter as read, and the prizes.</summary>
    async Task OnCollect()
    {
        var id = currentMessage?.Id ?? 0;
        Mail.CloseMessage?.Invoke();
        if (id > 0) await ClaimAsync(LocalHub.ClaimLetterPrize(id));
    }

    async Task OnDetailsButtonPressed()
    {
        if (currentMessage is not { body.PayloadType: UserLetterPayloadType.TeamMonsterReward } letter) return;
        var payload = await BusyServerCall.GetAsync(LocalHub.GetUserLetterPayload(letter.Id));
        Debug.Log(this, $"payload={payload}", nameof(Setup));
        if (ReadReward(payload) is not { } reward) return;
        reward.AdIngameRewardFactor = 0; // the reward has been paid, so a video cannot raise it any more
        Debug.Log(this, $"Open team victory window with payload \"{reward}\"");
        Events<MonsterHuntEvents>().OpenTeamVictoryWindow?.Invoke(0, reward);
    }

    MonsterBattleRewardTotal? ReadReward(string? payload)
    {
        try
        {
            return JsonSerializer.Deserialize<MonsterBattleRewardTotal>(payload ?? "", WireFormat.Options) ?? throw new JsonException("It is null");
        }
        catch (JsonException fault)
        {
            Debug.LogError(this, $"Could not parse payload \"{payload}\": {fault.Message}", nameof(OnDetailsButtonPressed));
            return null;
        }
    }
}

/// <summary>Shows the prizes of all letters together before the player claims them.</summary>
public sealed class MessagePrizeTotalWindow : MessagePrizeWindow
{
    static PostSystemWindowEvents Mail => Events<PostSystemWindowEvents>();

    protected override void Created()
    {
        Mail.OpenMessagePrizesTotalWindow += prizes =>
        {
            if (OpenWindow()) Setup(prizes);
        };
        Mail.CloseMessagePrizesTotalWindow += () => CloseWindow();
        Mail.CollectAll += () =>
        {
            Mail.CloseMessagePrizesTotalWindow?.Invoke();
            ClaimAsync(LocalHub.ClaimAllLetterPrizes()).Forget("Claiming all letters");
        };
    }
}
