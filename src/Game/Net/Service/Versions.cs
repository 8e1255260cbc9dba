namespace Game;

/// <summary>The protocol version of this client. The server decides whether it is still compatible.</summary>
public static class APIVersion
{
    public static readonly ulong Version = 167;
}

/// <summary>The version that all parts of the program are built with: <c>Directory.Build.props</c> has it.</summary>
public static class BuildVersion
{
    public static readonly string VersionString = $"{typeof(BuildVersion).Assembly.GetName().Version}";
}
