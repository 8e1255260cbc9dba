namespace Server;

[Table("chat")]
public sealed record ChatTable(double ChatEverySeconds, double SchoolEverySeconds, double AnswerSeconds) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (ChatEverySeconds <= 0 || SchoolEverySeconds <= 0 || AnswerSeconds <= 0) yield return "all times must be above 0";
    }
}
