using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Server;

/// <summary>How a server is to run. As it stands, beside the one game that has started it.</summary>
public sealed record ServerSetup
{
    /// <summary>0 takes any free one.</summary>
    public int Port { get; init; }

    /// <summary>A secret that only the starter knows: other programs and users of this machine don't find the server.</summary>
    public string Route { get; init; } = $"/api/{RandomNumberGenerator.GetHexString(32, lowercase: true)}";

    /// <summary>Where the server listens; without one it opens its own at <see cref="Port"/>.</summary>
    public Socket? Door { get; private init; }

    /// <summary>What the rules take for the present.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Decides whatever the rules leave to chance.</summary>
    public Random Chance { get; init; } = Random.Shared;

    /// <summary>Gets the e-mails to players.</summary>
    public Action<string> Mail { get; init; } = Console.WriteLine;

    /// <summary>After so long an address is confirmed by itself. Null: by whoever has read the mail.</summary>
    public TimeSpan? MailIsReadAfter { get; init; }

    /// <summary>What a test adds to the server.</summary>
    internal Action<IServiceCollection> Extras { get; init; } = _ => { };

    /// <summary>Opens the door before the server is there. Whoever comes to the address waits until it is.</summary>
    public static ServerSetup WithOpenDoor(out Uri address)
    {
        var door = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        door.Listen();
        var setup = new ServerSetup { Door = door };
        address = new($"http://{door.LocalEndPoint}{setup.Route}");
        return setup;
    }
}
