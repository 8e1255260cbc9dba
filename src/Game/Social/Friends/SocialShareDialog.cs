namespace Game;

public sealed class ShareSheetEvents : IEventProvider
{
    /// <summary>Lets the player pass a link on to others.</summary>
    public EVEvent<string>? ShareLink;
}

/// <summary>Stands in for a phone's share sheet: shows a link, copies it to the clipboard and says so.</summary>
public sealed class SocialShareDialog() : EventWindow<ShareSheetEvents, string>(
    (sheet, open) => sheet.ShareLink += open, (_, close) => EVGlobal.Events<SystemEvents>().AccountDataUnavailable += close)
{
    /// <summary>Seconds for which the button confirms a press.</summary>
    const float ConfirmationTime = 1.5f;

    string link = "";

    public required Text postLink { get; init; }
    public required Button copyLinkButton { get; init; }

    protected override void Created()
    {
        base.Created();
        copyLinkButton.Click.AddListener(CopyAgain);
    }

    protected override void Open(string shown)
    {
        Clipboard.Set(link = shown);
        postLink.Content = Term.Plain(link);
        Open();
    }

    void CopyAgain()
    {
        Clipboard.Set(link);
        StopRoutines();
        StartRoutine(Confirm());
    }

    IEnumerator<Wait> Confirm()
    {
        copyLinkButton.Caption = Terms.Screens.SocialShareDialog_CopiedButton;
        yield return Wait.Seconds(ConfirmationTime);
        copyLinkButton.Caption = Terms.Screens.SocialShareDialog_CopyLinkButton;
    }
}
