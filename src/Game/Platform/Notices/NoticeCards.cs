/*
 * Keeps the waiting messages in a list, oldest first, and shows them on a fixed set of cards. Each
 * change of the list is followed by Show, which assigns message i to card i and hides the cards
 * left over. A card therefore has no message of its own: after one is taken, the later ones move
 * up.
 */
namespace Game;

/// <summary>Shows the newest messages until each is pressed or closed. They belong to one account and go when it logs out.</summary>
public sealed class NoticeCards : GameComponent
{
    readonly List<PushMessage> messages = [];

    /// <summary>
    /// Collected at first use and then kept; their number is also the limit of the list.
    /// </summary>
    NoticeCard[] Cards => field ??= [.. Owner.All<NoticeCard>()];

    protected override void Created()
    {
        Service<MessagingService>().Arrived += message =>
        {
            if (Account is null) return; // the message is for whoever was logged in last
            messages.Add(message);
            // With three cards, a fourth message pushes out the oldest.
            if (messages.Count > Cards.Length) messages.RemoveAt(0);
            Show();
        };
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            messages.Clear();
            Show();
        };
        foreach (var card in Cards)
        {
            // Take runs first, so the message has left its card before the listeners of
            // MessageReceived run.
            card.openButton.Click.AddListener(() => Service<MessagingService>().Press(Take(card)));
            card.closeButton.Click.AddListener(() => Take(card));
        }
    }

    PushMessage Take(NoticeCard card)
    {
        // Read before Show, which gives this card the next message or null. Only a visible card
        // can be pressed, so there is one.
        var message = card.Message!;
        messages.Remove(message);
        Show();
        return message;
    }

    void Show()
    {
        for (var i = 0; i < Cards.Length; i++) Cards[i].Show(messages.ElementAtOrDefault(i));
    }
}

public sealed class NoticeCard : GameComponent
{
    public required Button openButton { get; init; }
    public required Button closeButton { get; init; }
    public required Image picture { get; init; }
    public required Text text { get; init; }

    public PushMessage? Message { get; private set; }

    /// <param name="message">Null hides the card.</param>
    public void Show(PushMessage? message)
    {
        Message = message;
        Owner.Active = message is not null;
        if (message is null) return;
        // The message's data must have this key, as the lookup throws without it. The value names
        // both text and picture: PushPrizeShare_LK gives the term
        // "PushNotification/PushPrizeShare_LK" and the dragon icon.
        var kind = message.Data[Service<PushServiceProvider>().lkKey];
        text.Content = new Term($"PushNotification/{kind}");
        picture.Picture = kind switch
        {
            nameof(PushNotificationLocalization.PushBrewedPotion_LK) => Art.Ui.Icons.Potions,
            nameof(PushNotificationLocalization.PushPrizeShare_LK) => Art.Ui.Icons.Dragon,
            nameof(PushNotificationLocalization.PushShaftProfit_LK) => Art.Find("Visuals/Items/Sprites/12/0/1/1"),
            nameof(PushNotificationLocalization.PushTeamMonster_LK)
                or nameof(PushNotificationLocalization.PushMonsterAlmostGone_LK) => Art.Ui.Icons.Horn,
            _ => Art.Ui.Icons.Home // the reminders to come back
        };
    }
}
