namespace Server;

/// <summary>Serves the privacy policy that players are asked to accept, as a web page.</summary>
static class PrivacyPage
{
    public const string Route = "/privacy/{language?}";

    public static Task Show(HttpContext http)
    {
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.SendFileAsync(WebPages.Find("privacy", $"{http.Request.RouteValues["language"]}"));
    }
}
