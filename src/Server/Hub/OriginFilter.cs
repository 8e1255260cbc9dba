namespace Server;

/// <summary>Rejects requests with an Origin header, so that web pages cannot connect: browsers send one, the game does not.</summary>
static class OriginFilter
{
    public static Task Check(HttpContext http, RequestDelegate next)
    {
        if (http.Request.Headers.Origin.Count == 0) return next(http);
        http.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
