namespace Server;

/// <summary>Serves the privacy policy that players are asked to accept, as a web page.</summary>
static class PrivacyPage
{
    public const string Route = "/privacy/{language?}";

    public static Task Show(HttpContext http)
    {
        var language = http.Request.RouteValues["language"] is "de" ? "de" : "en";
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.SendFileAsync(Path.Combine(AppContext.BaseDirectory, "Data", $"privacy.{language}.html"));
    }
}
