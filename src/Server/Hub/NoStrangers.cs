namespace Server;

/// <summary>
/// Keeps web pages away. A browser lets any page connect to this machine, but says where the page comes from; the game
/// comes from nowhere.
/// </summary>
static class NoStrangers
{
    public static Task Check(HttpContext http, RequestDelegate next)
    {
        if (http.Request.Headers.Origin.Count == 0) return next(http);
        http.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
