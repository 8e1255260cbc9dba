namespace Server;

/// <summary>The village writes: at the beginning, at every level, in the first hour, once a day.</summary>
public sealed class Letters(World world, Tables tables, Gifts gifts, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    const int Kept = 50;
    const string Early = "Minute ";

    readonly LetterRow[] earlyOnes = [.. tables.Letters.Where(row => row.When.StartsWith(Early)).OrderBy(MinutesOf)];
    readonly LetterRow[] dailyOnes = [.. tables.Letters.Where(row => row.When == "Daily")];

    Greeting IGreeting.Turn => Greeting.Letters;

    void IGreeting.Greet(Player player, IClient client)
    {
        DeliverDaily(player);
        client.OnUserLetters([.. player.Mailbox.Letters.Select(Header)]);
    }

    void ILevelUp.Reached(Player player, byte level) => Deliver(player, $"Level {level}");

    void ITimed.Beat()
    {
        foreach (var player in world.Players)
            while (player.Mailbox.EarlyOnes < earlyOnes.Length)
            {
                var next = earlyOnes[player.Mailbox.EarlyOnes];
                if (player.Since.AddMinutes(MinutesOf(next)) > time.GetUtcNow()) break;
                player.Mailbox.EarlyOnes++;
                Deliver(player, next);
            }
    }

    /// <summary>Null for a letter that nobody knows: a fault would keep all others from being shown.</summary>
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
            Prizes = [gifts.Show(Row(letter).Prizes)],
        };
    }

    public bool ClaimLetterPrize(Player player, long id) => Claim(player, player.Mailbox.Letters.FindAll(letter => letter.Id == id));

    public bool ClaimAllLetterPrizes(Player player) => Claim(player, player.Mailbox.Letters);

    internal void Deliver(Player player, string occasion)
    {
        if (tables.Letters.FirstOrDefault(row => row.When == occasion) is { } row) Deliver(player, row);
    }

    void Deliver(Player player, LetterRow row)
    {
        var letters = player.Mailbox.Letters;
        letters.Add(new(world.NewId(), row.Id, time.GetUtcNow().UtcDateTime));
        if (letters.Count > Kept) letters.RemoveAt(0);
        push.To(player).OnNewUserLetter(Header(letters[^1]));
    }

    /// <summary>One for a day on which the player comes, however many days it was.</summary>
    void DeliverDaily(Player player)
    {
        var (mailbox, now) = (player.Mailbox, time.GetUtcNow());
        if (mailbox.NextDailyAt > now) return;
        if (mailbox.NextDailyAt != default) Deliver(player, dailyOnes[mailbox.DailyOnes++ % dailyOnes.Length]);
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

    LetterRow Row(Letter letter) => tables.Letters.First(row => row.Id == letter.Row);

    static int MinutesOf(LetterRow row) => int.Parse(row.When[Early.Length..]);

    static UserLetterHeader Header(Letter letter) => new() { Id = letter.Id, IsRead = letter.ReadAt is not null };
}
