namespace Server;

[Table("chat")]
public sealed record ChatTable(double ChatEverySeconds, double AnswerSeconds) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (ChatEverySeconds <= 0 || AnswerSeconds <= 0) yield return "ChatEverySeconds and AnswerSeconds must be above 0";
    }
}
