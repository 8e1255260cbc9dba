namespace Game;

/// <summary>Opens the support chat in the browser. Without a configured chat its button is not shown.</summary>
public sealed class TelegramCall : UIButtonActor
{
    static string Chat => Service<UniversalSOProvider>().Get<SocialPosterSettings>().supportLink;

    protected override void Created()
    {
        base.Created();
        Owner.Active = Chat != "";
    }

    protected override void OnClick() => CallToSupport();

    public void CallToSupport() => Events<GlobalUIEvents>().ShowPage(Chat);
}
