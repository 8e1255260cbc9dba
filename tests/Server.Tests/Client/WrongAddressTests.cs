using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Tests;

/// <summary>What the game says where it cannot connect to the village.</summary>
public sealed class WrongAddressTests : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly int port;
    readonly List<string> errors = [];

    public WrongAddressTests()
    {
        listener.Start();
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    [Theory]
    [InlineData("127.0.0.1", 1, "CertificateNotTrusted")]
    [InlineData("127.0.0.1", -1, "CertificateOutOfDate")]
    [InlineData("127.0.0.2", 1, "CertificateOfAnotherServer")]
    public void A_certificate_that_does_not_fit_is_told_with_the_reason(string address, int lastDay, string reason)
    {
        using var certificate = Certify(IPAddress.Parse(address), lastDay);
        Connect("https", client => new SslStream(client).AuthenticateAsServerAsync(certificate));
        Assert.Equal([$"$REASON:UI/{reason}LK$"], errors);
    }

    [Theory, InlineData("HTTP/1.1 404 Not Found"), InlineData("HTTP/1.1 200 OK"), InlineData("SSH-2.0-OpenSSH")]
    public void Somebody_else_at_the_address_is_named_as_such(string greeting)
    {
        Connect("http", client => AnswerAsync(client, greeting));
        Assert.Equal(["$REASON:UI/NoVillageThereLK$"], errors);
    }

    [Fact]
    public void A_server_that_is_not_running_is_waited_for()
    {
        Connect("http", client => AnswerAsync(client, "HTTP/1.1 502 Bad Gateway"));
        listener.Stop();
        Connect("http", null);
        Assert.Empty(errors);
    }

    public void Dispose() => listener.Dispose();

    /// <summary>Tries twice.</summary>
    void Connect(string scheme, Func<Stream, Task>? answer)
    {
        var (losses, clock) = (0, new Clock());
        var address = new Uri($"{scheme}://127.0.0.1:{port}/api");
        using var client = new SignalRCoreNetworkClient(new NetworkSettings().UseServer(address), clock);
        client.Error += errors.Add;
        client.Disconnect += () => losses++;
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            if (answer is not null) ServeAsync(answer).Forget("Answering");
            HangGuard.RepeatUntil(() => losses == attempt, client.Step);
            client.Reconnect();
        }
    }

    async Task ServeAsync(Func<Stream, Task> answer)
    {
        using var client = await listener.AcceptTcpClientAsync();
        try { await answer(client.GetStream()); }
        catch (Exception fault) when (fault is IOException or AuthenticationException) { } // the game hangs up
    }

    static async Task AnswerAsync(Stream client, string greeting)
    {
        await client.ReadAtLeastAsync(new byte[1], 1);
        await client.WriteAsync(Encoding.ASCII.GetBytes($"{greeting}\r\nContent-Length: 2\r\n\r\nHi"));
    }

    static X509Certificate2 Certify(IPAddress address, int lastDay)
    {
        using var key = RSA.Create(2048);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(address);
        var request = new CertificateRequest($"CN={address}", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        request.CertificateExtensions.Add(names.Build());
        var now = DateTimeOffset.UtcNow;
        using var certificate = request.CreateSelfSigned(now.AddDays(-9), now.AddDays(lastDay));
        return X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pfx), null); // Windows cannot serve with a key in memory
    }
}
