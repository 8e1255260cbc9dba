namespace Game;

/// <summary>Dates as <see cref="DateTime.ToBinary"/> writes them, always taken as UTC.</summary>
static class PackedDate
{
    const long TicksMask = 0x3FFF_FFFF_FFFF_FFFF;

    public static DateTime Read(long packed) => new(Math.Min(packed & TicksMask, DateTime.MaxValue.Ticks), DateTimeKind.Utc);

    public static long Write(DateTime date) => DateTime.SpecifyKind(date, DateTimeKind.Utc).ToBinary();
}
