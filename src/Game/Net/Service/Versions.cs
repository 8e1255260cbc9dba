namespace Game;

/// <summary>The protocol version of this client. The server decides whether it is still compatible.</summary>
public static class APIVersion
{
    public static readonly ulong Version = 167;
}

public static class BuildVersion
{
    public static readonly string VersionString = "0.9.28.549";
}
