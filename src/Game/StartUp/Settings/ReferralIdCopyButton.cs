namespace Game;

/// <summary>Nobody can see a clipboard, so the button says for a moment that it has worked.</summary>
public sealed class ReferralIdCopyButton : UIButtonActor
{
    const float CopiedTime = 1.5f;

    protected override void OnClick()
    {
        Events<SettingsWindowEvents>().CopyReferralId?.Invoke();
        StopRoutines();
        StartRoutine(SayCopied());
    }

    IEnumerator<Wait> SayCopied()
    {
        button.Caption = Terms.Screens.SettingsWindow_ReferralIdCopiedText;
        yield return Wait.Seconds(CopiedTime);
        button.Caption = Terms.Screens.SettingsWindow_ReferralIdCopyButton;
    }
}
