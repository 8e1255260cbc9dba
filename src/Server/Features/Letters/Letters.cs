namespace Server;

/// <summary>Delivers letters with prizes: to a new player, at each level, at set minutes after the account was created, and daily.</summary>
public sealed class Letters(World world, LetterTable table, Gifts gifts, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    const int MaxLetters = 50;
    const string TimedPrefix = "Minute ";

    readonly LetterRow[] timedRows = [.. table.Letters.Where(row => row.When.StartsWith(TimedPrefix)).OrderBy(MinutesOf)];
    readonly LetterRow[] dailyRows = [.. table.Letters.Where(row => row.When == "Daily")];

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
            if (player.CreatedAt.AddMinutes(MinutesOf(next)) > time.GetUtcNow()) break;
            player.Mailbox.TimedCount++;
            Deliver(player, next);
        }
    }

    /// <summary>Returns null for an unknown id, because after a refusal the client would show none of the other letters.</summary>
    public UserLetterBody? GetLocalizedUserLetterBody(Player player, long id, string locale)
    {
        if (player.Mailbox.Letters.Find(letter => letter.Id == id) is not { } letter) return null;
        return new()
        {
            CreationTimestamp = letter.WrittenAt,
            ReadTimestamp = letter.ReadAt ?? default,
            IsRead = letter.ReadAt is not null,
            NeedsAction = letter.ReadAt is null,
            Text = $"Letter{letter.Row:00}",
            UseLocalizationKey = true,
            Prizes = [gifts.Preview(Row(letter).Prizes)],
        };
    }

    public bool ClaimLetterPrize(Player player, long id) => Claim(player, player.Mailbox.Letters.FindAll(letter => letter.Id == id));

    public bool ClaimAllLetterPrizes(Player player) => Claim(player, player.Mailbox.Letters);

    internal void Deliver(Player player, string occasion)
    {
        if (table.Letters.FirstOrDefault(row => row.When == occasion) is { } row) Deliver(player, row);
    }

    void Deliver(Player player, LetterRow row)
    {
        var letters = player.Mailbox.Letters;
        letters.Add(new(world.NewId(), row.Id, time.GetUtcNow().UtcDateTime));
        if (letters.Count > MaxLetters) letters.RemoveAt(0);
        push.To(player).OnNewUserLetter(Header(letters[^1]));
    }

    /// <summary>Delivers at most one daily letter, however many days the player was away.</summary>
    void DeliverDaily(Player player)
    {
        var (mailbox, now) = (player.Mailbox, time.GetUtcNow());
        if (mailbox.NextDailyAt > now) return;
        if (mailbox.NextDailyAt != default) Deliver(player, dailyRows[mailbox.DailyCount++ % dailyRows.Length]);
        mailbox.NextDailyAt = now.AddDays(1);
    }

    bool Claim(Player player, List<Letter> letters)
    {
        var unread = letters.FindAll(letter => letter.ReadAt is null);
        gifts.Give(player, [.. unread.Select(letter => Row(letter).Prizes)]);
        foreach (var letter in unread) letter.ReadAt = time.GetUtcNow().UtcDateTime;
        push.To(player).OnUserLetterRead([.. letters.Select(letter => new UserLetterRead { Id = letter.Id, ReadTimestamp = letter.ReadAt!.Value })]);
        return true;
    }

    LetterRow Row(Letter letter) => table.Letters.First(row => row.Id == letter.Row);

    static int MinutesOf(LetterRow row) => int.Parse(row.When[TimedPrefix.Length..]);

    static UserLetterHeader Header(Letter letter) => new() { Id = letter.Id, IsRead = letter.ReadAt is not null };
}

[Table("letters")]
public sealed record LetterTable(LetterRow[] Letters) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Letters.SelectMany(row => GiftFaults.Of(row.Prizes, $"letter {row.Id}", tables));
}

/// <param name="When">The occasion: "Start", "Level 2", "Minute 12", "Daily".</param>
public sealed record LetterRow(long Id, string When, GiftRow Prizes);
