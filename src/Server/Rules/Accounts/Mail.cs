using System.Security.Cryptography;

namespace Server;

/// <summary>E-mails. Nobody carries them, so they lie on the server's console, and there addresses are confirmed.</summary>
public sealed class Mail(World world, Push push, TimeProvider time, ServerSetup setup) : ITimed
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(1);

    public void ResendConfirmationEmail(Player player)
    {
        if (player.Data is { Guest: false, EmailConfirmed: false } && IsDue(player)) AskForConfirmation(player);
        TellPause(player);
    }

    /// <summary>Where nobody can read e-mails, whoever waits long enough counts as having done so.</summary>
    void ITimed.Beat()
    {
        if (setup.MailIsReadAfter is not { } readingTime) return;
        var lastMail = time.GetUtcNow() - readingTime + Pause;
        foreach (var player in world.Players)
            if (player.Data is { Guest: false, EmailConfirmed: false } && player.Login.NextMailAt <= lastMail) Confirm(player);
    }

    /// <summary>The old password stays good for now, or anybody could lock out everybody.</summary>
    [Slow]
    public ReasonCode ResetPassword(string email)
    {
        Player? player;
        lock (world.Gate)
        {
            player = world.Player(email);
            if (player is not { Data.Guest: false }) return ReasonCode.InvalidEmail;
            if (!IsDue(player)) return ReasonCode.WaitAfterFailedAttempts;
            player.Login.NextMailAt = time.GetUtcNow() + Pause;
        }
        var text = RandomNumberGenerator.GetString("abcdefghkmnpqrstuvwxyz", 8) + RandomNumberGenerator.GetString("23456789", 2);
        var password = Password.Of(text);
        lock (world.Gate)
        {
            player.Login.NewPassword = password;
            Send(player, $"your new password is {text}. The old one stays good until you use it.");
        }
        return ReasonCode.Ok;
    }

    internal void AskForConfirmation(Player player)
    {
        player.Data.EmailConfirmed = false;
        Send(player, $"is this your address? Then type here: {nameof(Confirm).ToLowerInvariant()} {player.Data.Email}");
    }

    [Command("confirm E-MAIL: its owner has read the mail")]
    internal string Confirm(string email)
    {
        if (world.Player(email) is not { Data.Guest: false } player) return $"Nobody has the address {email}";
        Confirm(player);
        return $"{player.Data.Name} has confirmed {player.Data.Email}";
    }

    internal void TellPause(Player player) => push.To(player).OnResendEmailTimeout(time.SecondsUntil(player.Login.NextMailAt));

    void Confirm(Player player)
    {
        player.Data.EmailConfirmed = true;
        push.To(player).OnEmailConfirmed();
    }

    bool IsDue(Player player) => player.Login.NextMailAt <= time.GetUtcNow();

    void Send(Player player, string text)
    {
        player.Login.NextMailAt = time.GetUtcNow() + Pause;
        setup.Mail($"To {player.Data.Email}: {text}");
    }
}
