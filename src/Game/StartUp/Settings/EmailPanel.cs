using SkiaSharp;

namespace Game;

/// <summary>Shows whether the e-mail address is confirmed, and the button that resends the confirmation, with its cooldown.</summary>
public sealed class EmailPanel : AccountDisplay
{
    const float timerStep = 1;

    static readonly SKColor verifiedEmailColor = SKColor.Parse("#2f7d4e");
    static readonly SKColor nonverifiedEmailColor = SKColor.Parse("#9c4f22");

    double resendEmailTimeoutEnd;

    public required Text mailLabel { get; init; }
    public required SceneObject unconfirmed { get; init; }
    public required Button resendEmailButton { get; init; }
    public required ResendVerificationEmailButtonActivator resendEmailActivator { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataAvailable += account => CountDown(account.ResendEmailTimeout);
        LocalHub.EvtOnResendEmailTimeout += CountDown;
        Events<SettingsWindowEvents>().ResendVerificationEmail += () => OnResendVerificationEmail().Forget("Asking for another e-mail");
    }

    protected override void Show(AccountData account)
    {
        mailLabel.Color = account.EmailConfirmed ? verifiedEmailColor : nonverifiedEmailColor;
        unconfirmed.Active = !account.EmailConfirmed;
    }

    void CountDown(long seconds)
    {
        resendEmailTimeoutEnd = Scene.Clock.RealTime + seconds;
        StopRoutines();
        StartRoutine(ShowResendEmailTimeoutTimer());
    }

    IEnumerator<Wait> ShowResendEmailTimeoutTimer()
    {
        while (true)
        {
            var left = Math.Ceiling(resendEmailTimeoutEnd - Scene.Clock.RealTime);
            resendEmailActivator.SetDefaultInteractivity(left <= 0);
            resendEmailButton.Caption = Terms.UI.SetingsWindow_ResendButton.With(left > 0 ? $" ({new TimeFormat().Of((long)left)})" : "");
            if (left <= 0) yield break;
            yield return Wait.Seconds(timerStep);
        }
    }

    static async Task OnResendVerificationEmail()
    {
        Debug.Log(typeof(SettingsWindow), "Re-sending email...");
        using var locked = new Locked<ResendVerificationEmailButtonActivator>();
        var call = LocalHub.ResendConfirmationEmail();
        await BusyServerCall.GetAsync(call);
        NoAnswer.ShowMessageIfUnanswered(call);
        Debug.Log(typeof(SettingsWindow), "...done");
    }
}

public sealed class ResendVerificationEmailButtonActivator : ButtonActivationController;
