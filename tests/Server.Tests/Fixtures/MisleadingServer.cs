/*
 * Runs a small web server on the loopback address that stands in for the game server while a
 * client connects. A POST counts as the request "negotiate" and any other method as "socket"; the
 * one named in the constructor gets the test's status and answer, the other the usual reply with
 * 200.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Tests;

/// <summary>Answers the requests with which a connection begins, one of them as the test wants. A redirection has its goal as the answer.</summary>
sealed class MisleadingServer : IDisposable
{
    const string Usual = """
        {"negotiateVersion":1,"connectionId":"a","connectionToken":"a","availableTransports":[{"transport":"WebSockets","transferFormats":["Text"]}]}
        """;

    readonly WebApplication app;

    public MisleadingServer(string request, int status, string answer)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system pick a free port, so Address is known only after the start.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        app = builder.Build();
        app.Run(http =>
        {
            var isMeant = request == (HttpMethods.IsPost(http.Request.Method) ? "negotiate" : "socket");
            http.Response.StatusCode = isMeant ? status : 200;
            // With a status other than 200 the answer goes into the Location header, and the body
            // is the usual one.
            if (isMeant && status != 200) http.Response.Headers.Location = answer;
            return http.Response.WriteAsync(isMeant && status == 200 ? answer : Usual);
        });
        Task.Run(() => app.StartAsync()).GetAwaiter().GetResult();
    }

    public Uri Address => new(app.Urls.First());

    public void Dispose() => Task.Run(() => app.DisposeAsync().AsTask()).GetAwaiter().GetResult();
}
