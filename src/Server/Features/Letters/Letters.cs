using System.Text.Json;

namespace Server;

/// <summary>Delivers letters: at each level, at set minutes after the account was created, daily, and whenever another rule sends one.</summary>
public sealed class Letters(World world, LetterTable table, Gifts gifts, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    /// <summary>
    /// Beyond this number the oldest letters are dropped, first those that were read, then those without a prize. An unclaimed prize never is:
    /// money moves into the newest letter of the same kind, so that only the few letters that come once each can exceed the number.
    /// </summary>
    const int MaxLetters = 50;

    readonly LetterRow[] timedRows = [.. table.Letters.Where(row => row.Minute is not null).OrderBy(row => row.Minute)];
    readonly LetterRow[] dailyRows = [.. table.Letters.Where(row => row.IsDaily)];

    Greeting IGreeting.Order => Greeting.Letters;

    void IGreeting.Greet(Player player, IClient client)
    {
        DeliverDaily(player);
        client.OnUserLetters([.. player.Mailbox.Letters.Select(Header)]);
    }

    void ILevelUp.Reached(Player player, byte level) => Deliver(player, $"Level {level}");

    void ITimed.Beat(Player player)
    {
        while (player.Mailbox.TimedCount < timedRows.Length)
        {
            var next = timedRows[player.Mailbox.TimedCount];
            if (player.CreatedAt.AddMinutes(next.Minute!.Value) > time.GetUtcNow()) break;
            player.Mailbox.TimedCount++;
            Deliver(player, next);
        }
    }

    /// <param name="locale">Not used: the client words the letters.</param>
    public UserLetterBody? GetLocalizedUserLetterBody(Player player, long id, string locale) => GetUserLetterBody(player, id);

    /// <summary>Returns null for an unknown id, because a refusal would be shown to the player.</summary>
    public UserLetterBody? GetUserLetterBody(Player player, long id)
    {
        if (Find(player, id) is not { } letter) return null;
        var prizes = PrizesOf(letter);
        return new()
        {
            CreationTimestamp = letter.WrittenAt.UtcDateTime,
            ReadTimestamp = letter.ReadAt?.UtcDateTime ?? default,
            IsRead = letter.ReadAt is not null,
            NeedsAction = letter.ReadAt is null && prizes.Length > 0,
            Text = $"Letter{letter.Row:00}",
            UseLocalizationKey = true,
            Prizes = [.. prizes.Select(gifts.Preview)],
            PayloadType = letter.Payload is null ? UserLetterPayloadType.None : UserLetterPayloadType.TeamMonsterReward,
        };
    }

    public string? GetUserLetterPayload(Player player, long id) => Find(player, id)?.Payload;

    public bool ClaimLetterPrize(Player player, long id) => Claim(player, player.Mailbox.Letters.FindAll(letter => letter.Id == id));

    public bool ClaimAllLetterPrizes(Player player) => Claim(player, [.. player.Mailbox.Letters]);

    [Command("letter ID N: sends a player the letter with that number in letters.json")]
    internal string Letter(Player player, long number)
    {
        if (Array.Find(table.Letters, row => row.Id == number) is not { } row) throw new UsageException($"There is no letter {number}");
        Deliver(player, row);
        return "sent";
    }

    /// <summary>Sends the table's letter for the occasion. An occasion may have none, unless prizes or a payload would be lost.</summary>
    /// <param name="prizes">Replace the row's prizes.</param>
    /// <param name="payload">A team battle's reward, for display only: claiming the letter does not pay it.</param>
    internal void Deliver(Player player, string occasion, GiftRow[]? prizes = null, MonsterBattleRewardTotal? payload = null)
    {
        if (table.Letters.FirstOrDefault(row => row.When == occasion) is { } row) Deliver(player, row, prizes, payload);
        else if (prizes is not null || payload is not null) throw new ArgumentException($"letters.json has no letter for '{occasion}'");
    }

    /// <summary>Whether the player still has an unread letter for the occasion.</summary>
    internal bool IsUnread(Player player, string occasion) => player.Mailbox.Letters.Exists(letter =>
        letter.ReadAt is null && Array.Exists(table.Letters, row => row.Id == letter.Row && row.When == occasion));

    void Deliver(Player player, LetterRow row, GiftRow[]? prizes = null, MonsterBattleRewardTotal? payload = null)
    {
        var letters = player.Mailbox.Letters;
        var json = payload is null ? null : JsonSerializer.Serialize(payload, WireFormat.Options);
        var added = new Letter(world.NewId(), row.Id, time.GetUtcNow()) { Prizes = prizes, Payload = json };
        letters.Add(added);
        if (letters.Count <= MaxLetters) push.To(player).OnNewUserLetter(Header(added));
        else
        {
            MakeRoom(letters);
            push.To(player).OnUserLetters([.. letters.Select(Header)]);
        }
    }

    void MakeRoom(List<Letter> letters)
    {
        while (letters.Count > MaxLetters && letters.Find(letter => letter.ReadAt is not null) is { } read) letters.Remove(read);
        while (letters.Count > MaxLetters && letters.Find(letter => PrizesOf(letter).Length == 0) is { } news) letters.Remove(news);
        var newest = letters[^1];
        if (letters.Count <= MaxLetters || !BringsMoney(newest)) return;
        if (letters.FindLast(letter => letter.Row == newest.Row && letter != newest && BringsMoney(letter)) is not { } older) return;
        letters.Remove(older);
        letters[^1] = newest with { Prizes = GiftRow.Sum([.. PrizesOf(older), .. PrizesOf(newest)]) };
    }

    /// <summary>And nothing else, which a sum would lose.</summary>
    bool BringsMoney(Letter letter) => PrizesOf(letter).All(GiftRow.IsMoney);

    /// <summary>Delivers at most one daily letter, however many days the player was away, and none into a mailbox full of unclaimed ones.</summary>
    void DeliverDaily(Player player)
    {
        var (mailbox, now) = (player.Mailbox, time.GetUtcNow());
        if (mailbox.NextDailyAt > now || mailbox.Letters.Count(letter => letter.ReadAt is null) >= MaxLetters) return;
        if (mailbox.NextDailyAt != default) Deliver(player, dailyRows[mailbox.DailyCount++ % dailyRows.Length]);
        mailbox.NextDailyAt = now.AddDays(1);
    }

    /// <param name="letters">A copy, because a prize can bring a new level and with it a new letter.</param>
    bool Claim(Player player, List<Letter> letters)
    {
        var unread = letters.FindAll(letter => letter.ReadAt is null);
        gifts.Give(player, [.. unread.SelectMany(PrizesOf)]);
        foreach (var letter in unread) letter.ReadAt = time.GetUtcNow();
        var kept = letters.Intersect(player.Mailbox.Letters); // a new level's letter can push old ones out
        push.To(player).OnUserLetterRead(
            [.. kept.Select(letter => new UserLetterRead { Id = letter.Id, ReadTimestamp = letter.ReadAt!.Value.UtcDateTime })]);
        return true;
    }

    GiftRow[] PrizesOf(Letter letter) => letter.Prizes ?? (table.Letters.First(row => row.Id == letter.Row).Prizes is { } gift ? [gift] : []);

    static Letter? Find(Player player, long id) => player.Mailbox.Letters.Find(letter => letter.Id == id);

    static UserLetterHeader Header(Letter letter) => new() { Id = letter.Id, IsRead = letter.ReadAt is not null };
}
