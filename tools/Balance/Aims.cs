namespace Balance;

/// <summary>What the numbers must achieve.</summary>
sealed class Aims
{
    public List<string> Missed { get; } = [];

    public void Expect(bool isMet, string aim)
    {
        if (!isMet) Missed.Add(aim);
    }
}
