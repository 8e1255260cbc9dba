namespace Game;

/// <summary>Copies the referral id, and briefly changes its caption to confirm that.</summary>
public sealed class ReferralIdCopyButton : UIButtonActor
{
    const float CopiedTime = 1.5f;

    protected override void OnClick()
    {
        Events<SettingsWindowEvents>().CopyReferralId?.Invoke();
        StopRoutines();
        StartRoutine(ShowCopied());
    }

    IEnumerator<Wait> ShowCopied()
    {
        button.Caption = Terms.Screens.SettingsWindow_ReferralIdCopiedText;
        yield return Wait.Seconds(CopiedTime);
        button.Caption = Terms.Screens.SettingsWindow_ReferralIdCopyButton;
    }
}
