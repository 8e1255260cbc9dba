namespace Game;

/// <summary>The protocol that this game speaks. The server says whether it is still understood.</summary>
public static class APIVersion
{
    public static readonly ulong Version = 167;
}

public static class BuildVersion
{
    public static readonly string VersionString = "0.9.28.549";
}
