using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>A web page with one button, which completes a link between an account and a messenger. Its address works once.</summary>
static class MessengerPage
{
    public const string Route = "/messenger/{token}";

    public static Task Show(HttpContext http, World world, Messengers messengers)
    {
        var (page, language) = ("gone", "");
        lock (world.Lock)
        {
            if (messengers.Find($"{http.GetRouteValue("token")}") is var (player, link))
            {
                var isConfirmed = HttpMethods.IsPost(http.Request.Method);
                if (isConfirmed) messengers.Complete(player, link);
                else link.CompletesAt = null;
                (page, language) = ($"{link.Messenger} {(isConfirmed ? "done" : "question")}", player.Language);
            }
        }
        if (page == "gone") http.Response.StatusCode = StatusCodes.Status404NotFound;
        if (language == "") language = Session.LanguageOf(http);
        return Write(http.Response, language, page);
    }

    /// <param name="page">Becomes the class of the page's body, which selects what it shows.</param>
    static async Task Write(HttpResponse response, string language, string page)
    {
        var html = await File.ReadAllTextAsync(WebPages.Find("messenger", language));
        response.ContentType = "text/html; charset=utf-8";
        response.Headers.CacheControl = "no-store";
        await response.WriteAsync(html.Replace("{page}", page));
    }
}
