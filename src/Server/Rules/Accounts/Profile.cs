namespace Server;

/// <summary>What belongs to an account and can be changed.</summary>
public sealed class Profile(World world, Tables tables, Gifts gifts, Push push, Mail mail, TimeProvider time) : IGreeting
{
    const int MostAccounts = 100;
    static readonly TimeSpan BetweenReminders = TimeSpan.FromDays(7);

    Greeting IGreeting.Turn => Greeting.Email;

    void IGreeting.Greet(Player player, IClient client)
    {
        if (player.Data is not { Guest: false, EmailConfirmed: false } || time.GetUtcNow() < player.Login.NextReminderAt) return;
        player.Login.NextReminderAt = time.GetUtcNow() + BetweenReminders;
        client.OnNeedEmailConfirmation();
    }

    /// <summary>The place in the village, by power.</summary>
    public RatingInfo GetCurrentRating(Player player, long userId)
    {
        if (world.Player(userId)?.Data is not { } rated) throw new Refusal(ServerError.P_InvalidUserLK);
        return new()
        {
            UserId = userId,
            Name = rated.Name,
            FullPower = rated.FullPower,
            Rating = 1 + world.Players.Count(other => other.Data.FullPower > rated.FullPower),
            Class1Item = rated.LoungeItems.Find(static item => item.Class == 1),
            ActivityValue = rated.ActivityValue,
        };
    }

    /// <summary>In the order asked for; of others only what everybody may see.</summary>
    public AccountData[] GetAccountsData(Player player, long[] playersId) =>
        [.. playersId.Take(MostAccounts).Select(world.Player).OfType<Player>().Select(other => other == player ? player.Data : Public(other.Data))];

    public bool ChangeNickname(Player player, string nickname)
    {
        if (!Credentials.IsName(nickname)) return false;
        player.Data.Name = nickname;
        push.To(player).OnNicknameChanged(player.Data.Id, nickname);
        return true;
    }

    public bool ChangeEmail(Player player, string email)
    {
        if (player.Data.Guest || !Credentials.IsEmail(email)) return false;
        if (world.Player(email) is { } owner && owner != player) throw new Refusal(ServerError.P_ErrorChangingEmailAlreadyExistsLK);
        var old = player.Data.Email;
        player.Data.Email = email;
        mail.AskForConfirmation(player);
        push.To(player).OnEmailChanged(old, email);
        mail.TellPause(player);
        return true;
    }

    [Slow]
    public bool ChangePassword(Player player, string oldpassword, string newpassword)
    {
        lock (world.Gate)
            if (!Credentials.IsPassword(newpassword) || !player.Login.MayTry(time.GetUtcNow())) return false;
        if (Logins.Right(player.Login, oldpassword) is null) return false;
        var password = Password.Of(newpassword);
        lock (world.Gate) player.Login.Succeed(password);
        return true;
    }

    public bool FinishTutorial(Player player)
    {
        player.Data.TutorialFinished = true;
        push.To(player).OnTutorialFinished(player.Data.Id, player.Data.Name, player.Data.Email, true);
        return true;
    }

    /// <summary>Nothing is ever sent to it: nobody is woken by this server.</summary>
    public bool RegisterPushNotificationToken(Player player, string token, string locale) => true;

    public PromocodeResult CheckPromocodeGift(Player player, string promocode)
    {
        var gift = tables.Promocodes.FirstOrDefault(row => row.Code.Equals(promocode.Trim(), StringComparison.OrdinalIgnoreCase));
        if (gift is null) return PromocodeResult.Unknown;
        if (player.Promocodes.Contains(gift.Code)) return PromocodeResult.AlreadyAccepted;
        gifts.Give(player, gift);
        player.Promocodes.Add(gift.Code);
        return PromocodeResult.Ok;
    }

    static AccountData Public(AccountData data) => new()
    {
        Id = data.Id,
        Name = data.Name,
        Level = data.Level,
        FullPower = data.FullPower,
        IntrinsicPower = data.IntrinsicPower,
        LoungeItems = data.LoungeItems,
        DecorationItems = data.DecorationItems,
        SchoolId = data.SchoolId,
        ActivityValue = data.ActivityValue,
    };
}
