using SkiaSharp;

namespace Game;

/// <summary>A messenger and its link, with a button to link or unlink it.</summary>
public sealed class MessengerPanel : GeneralEntityButton<MessengerInfo, MessengerPanel>
{
    string currentMessengerName = "";

    public required Image messengerIcon { get; init; }
    public required Text messengerName { get; init; }

    /// <summary>Tells what the player can expect of this messenger now.</summary>
    public required Text messengerStatus { get; init; }
    public required Button linkMessengerButton { get; init; }

    /// <summary>Never offered: consent goes through <see cref="MessengerApproveDialog"/>.</summary>
    public required Button approveMessengerButton { get; init; }
    public required Button unlinkMessengerButton { get; init; }

    static SettingsWindowEvents Settings => Events<SettingsWindowEvents>();

    public override void Setup(MessengerInfo info)
    {
        base.Setup(info);
        messengerIcon.Picture = null;
        messengerName.Content = "";
        messengerStatus.Owner.Active = false;
        foreach (var unused in new[] { linkMessengerButton, approveMessengerButton, unlinkMessengerButton }) Withdraw(unused);
        if (info.Name == "" || Service<UniversalSOProvider>().Get<MessengerPanelSettings>().Find(info.Name) is not { } cell) return;

        currentMessengerName = info.Name;
        messengerName.Content = new Term(cell.printableName);
        switch (info.Status)
        {
            case MessengerStatus.Empty or MessengerStatus.AwaitReceive:
                Show(cell.inactiveSprite);
                if (info.Status == MessengerStatus.AwaitReceive) Explain(Terms.Screens.SettingsWindow_MessengerAwaitedText);
                Offer(linkMessengerButton, () => Settings.LinkMessenger?.Invoke(currentMessengerName));
                break;
            case MessengerStatus.AwaitApprove:
                Show(cell.activeSprite, cell.nonapprovedIconAlpha);
                Explain(Terms.Screens.SettingsWindow_MessengerAsksText);
                Offer(unlinkMessengerButton, Unlink);
                break;
            case MessengerStatus.Approved:
                Show(cell.activeSprite);
                Explain(Terms.Screens.SettingsWindow_MessengerLinkedText);
                Offer(unlinkMessengerButton, Unlink);
                break;
        }
    }

    void Unlink() => Settings.UnlinkMessenger?.Invoke(currentMessengerName);

    void Explain(Term status)
    {
        messengerStatus.Content = status;
        messengerStatus.Owner.Active = true;
    }

    void Show(Picture picture, float opacity = 1) =>
        (messengerIcon.Picture, messengerIcon.Color) = (picture, SKColors.White.WithAlpha((byte)(255 * opacity)));

    static void Withdraw(Button unused)
    {
        unused.Owner.Active = unused.Interactable = false;
        unused.Click.RemoveAllListeners();
    }

    /// <summary>The button stays disabled after a press until the row is set up again.</summary>
    static void Offer(Button offered, Action press)
    {
        offered.Owner.Active = offered.Interactable = true;
        offered.Click.AddListener(() =>
        {
            offered.Interactable = false;
            press();
        });
    }
}
