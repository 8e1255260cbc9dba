namespace Balance;

/// <summary>Collects what the numbers must achieve, and reports what they miss.</summary>
sealed class Aims(TextWriter report)
{
    public int Missed { get; private set; }

    public void Expect(bool isMet, string aim)
    {
        if (isMet) return;
        Missed++;
        report.WriteLine($"MISSED: {aim}");
    }
}
