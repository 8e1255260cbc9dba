namespace Measure;

/// <summary>Does everything only briefly. The times mean nothing then, but a test sees whether all parts still work.</summary>
static class Trial
{
    public static bool IsOn { get; set; }

    /// <param name="usually">How often something is done to measure it.</param>
    public static int Or(int usually) => IsOn ? Math.Min(3, usually) : usually;
}
