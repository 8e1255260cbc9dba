namespace Storage;

/// <summary>Names for files that are kept aside.</summary>
public static class FreeName
{
    /// <summary>Returns "(file).(reason)-N" with the lowest N that is free.</summary>
    public static string For(string file, string reason)
    {
        var number = 1;
        while (File.Exists($"{file}.{reason}-{number}")) number++;
        return $"{file}.{reason}-{number}";
    }
}
