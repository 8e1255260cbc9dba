namespace Server;

/// <summary>Confirmation and password-reset e-mails. They go to <see cref="ServerSetup.SendEmail"/>; a console command confirms an address.</summary>
public sealed class Emails(World world, Push push, TimeProvider time, ServerSetup setup) : ITimed
{
    static readonly TimeSpan ResendInterval = TimeSpan.FromMinutes(1);

    /// <summary>A mailed password is not replaced sooner, or a stranger who asks for another each minute could keep the owner out.</summary>
    static readonly TimeSpan PasswordInterval = TimeSpan.FromMinutes(15);

    public void ResendConfirmationEmail(Player player)
    {
        if (player.Data is { Guest: false, EmailConfirmed: false } && MaySend(player)) RequestConfirmation(player);
        PushResendTimeout(player);
    }

    /// <summary>Confirms an address once <see cref="ServerSetup.AutoConfirmEmailAfter"/> has passed since the last e-mail.</summary>
    void ITimed.Beat(Player player)
    {
        if (setup.AutoConfirmEmailAfter is not { } delay) return;
        var latestResendAt = time.GetUtcNow() - delay + ResendInterval;
        if (player.Data is { Guest: false, EmailConfirmed: false } && player.Login.NextEmailAt <= latestResendAt) Confirm(player);
    }

    /// <summary>The old password stays valid until the new one is used; otherwise anybody could lock a player out.</summary>
    public ReasonCode ResetPassword(string email)
    {
        if (world.Player(email) is not { Data.Guest: false } player) return ReasonCode.InvalidEmail;
        if (!MaySend(player, player.Login.NewPassword is null ? ResendInterval : PasswordInterval)) return ReasonCode.WaitAfterFailedAttempts;
        (var text, player.Login.NewPassword) = Password.CreateRandom();
        Send(player, $"your new password is {text}. The old one stays good until you use it.");
        return ReasonCode.Ok;
    }

    internal void RequestConfirmation(Player player)
    {
        player.Data.EmailConfirmed = false;
        Send(player, $"is this your address? Then type here: {nameof(Confirm).ToLowerInvariant()} {player.Data.Email}");
    }

    [Command("confirm E-MAIL: confirms the address")]
    internal string Confirm(string email)
    {
        if (world.Player(email) is not { Data.Guest: false } player) throw new UsageException($"Nobody has the address {email}");
        Confirm(player);
        return $"{player.Data.Name} has confirmed {player.Data.Email}";
    }

    internal void PushResendTimeout(Player player) => push.To(player).OnResendEmailTimeout(time.SecondsUntil(player.Login.NextEmailAt));

    void Confirm(Player player)
    {
        player.Data.EmailConfirmed = true;
        push.To(player).OnEmailConfirmed();
    }

    bool MaySend(Player player) => MaySend(player, ResendInterval);

    /// <param name="interval">The time since the last e-mail.</param>
    bool MaySend(Player player, TimeSpan interval) => player.Login.NextEmailAt <= time.GetUtcNow() + ResendInterval - interval;

    void Send(Player player, string text)
    {
        player.Login.NextEmailAt = time.GetUtcNow() + ResendInterval;
        setup.SendEmail($"To {player.Data.Email}: {text}");
    }
}
