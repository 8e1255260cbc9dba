using System.Net;

namespace Server;

/// <summary>
/// Rejects requests with an Origin header, so that web pages cannot connect: browsers send one, the game does not. Only the forms of this
/// server's own pages are accepted.
/// </summary>
static class OriginFilter
{
    public static Task Check(HttpContext http, RequestDelegate next)
    {
        if (http.Request.Headers.Origin.Count == 0 || IsOwnForm(http)) return next(http);
        http.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>Compares with the server's address, because a foreign page could send its own as the Host header.</summary>
    static bool IsOwnForm(HttpContext http) =>
        HttpMethods.IsPost(http.Request.Method) && http.Request.Headers.Origin == $"http://{IPAddress.Loopback}:{http.Connection.LocalPort}";
}
