using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Server;

/// <summary>The options of a server. The defaults suit a server inside the game's process.</summary>
public sealed record ServerSetup
{
    /// <summary>
    /// The bytes that the system keeps for each client. By default it takes megabytes, and with them dozens of answers that nobody reads.
    /// </summary>
    const int SendBufferSize = 128 << 10;

    /// <summary>0 selects any free port.</summary>
    public int Port { get; init; }

    /// <summary>The hub's URL path. Random by default, so that other programs and users of this machine cannot connect.</summary>
    public string Route { get; init; } = $"/api/{RandomNumberGenerator.GetHexString(32, lowercase: true)}";

    /// <summary>The socket to listen on; if null, the server binds <see cref="Port"/>.</summary>
    public Socket? BoundSocket { get; private init; }

    /// <summary>The clock of the rules.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The source of the rules' random numbers.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <summary>Receives the text of each e-mail to a player.</summary>
    public Action<string> SendEmail { get; init; } = Console.WriteLine;

    /// <summary>Receives each message to a device: the device's token, and the message's data.</summary>
    public Action<string, IReadOnlyDictionary<string, string>> SendNotice { get; init; } = static (_, _) => { };

    /// <summary>The delay after which an e-mail address is confirmed automatically. If null, only the "confirm" command confirms it.</summary>
    public TimeSpan? AutoConfirmEmailAfter { get; init; }

    /// <summary>New players own their starting goods at once, as if they had finished the tutorial.</summary>
    public bool SkipsTutorial { get; init; }

    /// <summary>Lets a test add services.</summary>
    internal Action<IServiceCollection> ConfigureServices { get; init; } = _ => { };

    /// <summary>Binds the port now, so that the client can connect while the server starts.</summary>
    public static ServerSetup WithBoundSocket(out Uri address)
    {
        var socket = Bind(port: 0);
        socket.Listen();
        var setup = new ServerSetup { BoundSocket = socket };
        address = new($"http://{socket.LocalEndPoint}{setup.Route}");
        return setup;
    }

    /// <exception cref="IOException">The port cannot be used.</exception>
    internal static Socket Bind(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { SendBufferSize = SendBufferSize };
        try { socket.Bind(new IPEndPoint(IPAddress.Loopback, port)); }
        catch (SocketException fault)
        {
            socket.Dispose();
            throw new IOException($"Port {port} of this machine cannot be used: {fault.Message}", fault);
        }
        return socket;
    }
}
