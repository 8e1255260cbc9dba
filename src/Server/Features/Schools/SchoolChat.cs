namespace Server;

/// <summary>Each school's own chat. Neighbours who are members talk there too, and answer.</summary>
public sealed class SchoolChat(
    Schools schools, ChatLines lines, ChatTable table, Push push, Random random, TimeProvider time) : ITimed
{
    public SchoolChatMessage[] GetLastSchoolChatMessages(Player player) =>
        schools.Of(player) is { } school ? [.. school.Chat.Select(line => lines.ToProtocol<SchoolChatMessage>(line, player.Language))] : [];

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToSchoolChat(Player player, string message)
    {
        var school = schools.Of(player) ?? throw new Refusal(ServerError.P_NoSchoolLK);
        if (lines.Add(school.Chat, player, message) is not { } line) return;
        Send(school, line);
        school.AnswerTo ??= player.Data.Name;
        if (After(table.AnswerSeconds) is var answerAt && answerAt < school.NeighboursTalkAt) school.NeighboursTalkAt = answerAt;
    }

    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player) || schools.Of(player) is not { } school || school.NeighboursTalkAt > time.GetUtcNow()) return;
        var (name, members) = (school.AnswerTo, schools.MembersOf(school.MasterId).OfType<Neighbour>().ToList());
        (school.AnswerTo, school.NeighboursTalkAt) = (null, After(table.SchoolEverySeconds));
        if (members.Count == 0) return;
        var textKey = lines.Unheard(school.Chat, name is null ? "School" : "Answer");
        Send(school, lines.Add(school.Chat, members[random.Next(members.Count)], textKey, name ?? ""));
    }

    void Send(School school, ChatLine line)
    {
        foreach (var members in schools.MembersOf(school.MasterId).OfType<Player>().GroupBy(member => member.Language))
            push.To(members).OnUserPostedMessageToSchoolChat(lines.ToProtocol<SchoolChatMessage>(line, members.Key));
    }

    DateTimeOffset After(double seconds) => time.GetUtcNow().AddSeconds(seconds * (0.5 + random.NextDouble()));
}
