namespace Server;

/// <summary>Sells the daily offering, which brings the school glory and the player experience.</summary>
public sealed class Offerings(SchoolTable table, Schools schools, Purse purse, Experience experience, Push push, TimeProvider time)
    : IGreeting, ITimed
{
    const int KeptDays = 14;

    Greeting IGreeting.Order => Greeting.School;

    public UserEdification[] GetUserEdifications() => table.Offerings;

    public bool AcceptEdification(Player player, byte edification)
    {
        if (player.Data.SchoolId == 0) throw new Refusal(ServerError.P_NoSchoolLK);
        if (player.Plinth.NextOfferingAt > time.GetUtcNow()) throw new Refusal(Refusal.PlinthNotReady);
        var offering = Array.Find(table.Offerings, offering => offering.Kind == edification)
            ?? throw new Refusal(ServerError.P_InvalidEdificationParameterLK);
        purse.Pay(player, offering.Price);

        player.Plinth.NextOfferingAt = NextMidnight();
        var client = push.To(player);
        client.OnEdificationAccepted(edification, offering.Glory);
        client.OnEdificationsAvailableAfter(time.SecondsUntil(player.Plinth.NextOfferingAt));
        experience.Give(player, offering.Experience);
        Bring(player, (long)offering.Glory);
        return true;
    }

    void IGreeting.Greet(Player player, IClient client)
    {
        if (time.SecondsUntil(player.Plinth.NextOfferingAt) is > 0 and var seconds) client.OnEdificationsAvailableAfter(seconds);
        else client.OnEdificationsAvailable();
        client.OnUserGloryHistoryChanged(History(player));
    }

    void ITimed.Beat(Player player)
    {
        if (player.Plinth.NextOfferingAt == default || player.Plinth.NextOfferingAt > time.GetUtcNow()) return;
        player.Plinth.NextOfferingAt = default;
        push.To(player).OnEdificationsAvailable();
    }

    [Command("plinth ID: allows the player another offering today")]
    internal string Plinth(Player player)
    {
        player.Plinth.NextOfferingAt = default;
        push.To(player).OnEdificationsAvailable();
        return $"{player.Data.Name} may bring an offering";
    }

    [Command("glory ID AMOUNT: the player brings that much glory to the school")]
    internal string Glory(Player player, uint amount)
    {
        if (player.Data.SchoolId == 0) throw new UsageException($"{player.Data.Name} is in no school");
        Bring(player, amount);
        return $"The school has {schools.Find(player.Data.SchoolId)!.Glory} glory";
    }

    void Bring(Player player, long glory)
    {
        schools.AddGlory(player, glory);
        player.Plinth.Gains.Add(new(time.GetUtcNow(), glory));
        player.Plinth.Gains.RemoveAll(IsOld);
        push.To(player).OnUserGloryHistoryChanged(History(player));
    }

    /// <summary>
    /// One entry for each day and none from the future, because the game would then take all earlier days for missed. None is old, because
    /// the game ignores the year.
    /// </summary>
    UserGloryHistory[] History(Player player) =>
    [
        .. player.Plinth.Gains.Where(gain => gain.At <= time.GetUtcNow() && !IsOld(gain))
            .GroupBy(gain => Local(gain.At).Date)
            .Select(day => new UserGloryHistory
            {
                GloryGain = (ulong)day.Sum(gain => gain.Glory),
                GloryGainTimestampUTC = day.Max(gain => gain.At).UtcDateTime,
            })
    ];

    bool IsOld(GloryGain gain) => gain.At < time.GetUtcNow().AddDays(-KeptDays);

    DateTimeOffset NextMidnight()
    {
        var midnight = Local(time.GetUtcNow()).Date.AddDays(1);
        return new(midnight, time.LocalTimeZone.GetUtcOffset(midnight));
    }

    DateTimeOffset Local(DateTimeOffset date) => TimeZoneInfo.ConvertTime(date, time.LocalTimeZone);
}

/// <summary>A player's saved offerings. They are kept when the player changes schools.</summary>
public sealed class PlinthState
{
    /// <summary>The default value if an offering is possible and the player has been told so.</summary>
    public DateTimeOffset NextOfferingAt { get; set; }

    /// <summary>Oldest first.</summary>
    public List<GloryGain> Gains { get; set; } = [];
}

public sealed record GloryGain(DateTimeOffset At, long Glory);
