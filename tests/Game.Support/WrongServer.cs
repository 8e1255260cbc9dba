using System.Reflection;
using Microsoft.AspNetCore.SignalR;
using SkiaSharp;

namespace Tests;

/// <summary>Plays on a server that sends pushes and answers with extreme values.</summary>
sealed class WrongServer : IDisposable
{
    const double FrameTime = 0.1;

    static readonly string[] Starts = [nameof(AuthorizationScreenGameContext), nameof(LogoutScreenGameContext)];

    readonly ExtremeValues values;
    readonly WrongAnswers answers;
    readonly Playtester player;
    readonly SKSurface picture = SKSurface.Create(new SKImageInfo(1280, 720));

    /// <param name="letters">See <see cref="ExtremeValues"/>.</param>
    public WrongServer(int letters)
    {
        (values, answers) = (new(letters), new(new(letters)));
        player = new(callFilter: answers) { ExpectedErrors = [""] }; // what cannot be shown is logged
        player.EnterAsGuest();
        player.ReachLevel(8);
    }

    public static IEnumerable<MethodInfo> Pushes => typeof(IClient).GetMethods().Where(push => push.GetParameters().Length > 0);

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static Scene Scene => EVGlobal.Instance.Owner.Scene!;

    public void Push(MethodInfo push, Extreme extreme)
    {
        player.Push(push.Name, [.. push.GetParameters().Select(parameter => values.Of(parameter.ParameterType, extreme))]);
        player.Wait(FrameTime, FrameTime);
    }

    /// <summary>Gives such answers to all calls, except those of a login, until <see cref="Recover"/>.</summary>
    public void Answer(Extreme extreme) => answers.Extreme = extreme;

    public void VisitScreens()
    {
        foreach (var screen in player.All<GameContext>().Select(context => context.GetType().Name).Except(Starts).ToList()) GoTo(screen);
        GoTo(nameof(HomeRoomGameContext));
    }

    /// <summary>Opens all windows of the home room.</summary>
    public void PressButtons()
    {
        foreach (var button in player.All<UIButtonActor>().Select(actor => actor.Owner).Where(IsInReach).ToList())
        {
            if (!player.IsAtHome) GoTo(nameof(HomeRoomGameContext));
            for (var tries = 0; tries < 4 && !IsInReach(button); tries++)
            {
                Scene.Display.Keyboard.Press(EditKey.Escape);
                player.Wait(0.5, FrameTime);
            }
            if (!IsInReach(button)) continue;
            Scene.Press(button);
            Look();
        }
    }

    /// <summary>Logs in anew, which tells the game everything as it is. After that the home room must be whole.</summary>
    public void Recover()
    {
        answers.Extreme = null;
        Hub.Reconnect();
        player.WaitUntil(() => Hub.Connected);
        player.Wait(8, FrameTime);

        var faults = new List<string>();
        Log.Written += Listen;
        GoTo(nameof(WorldmapGameContext));
        GoTo(nameof(HomeRoomGameContext));
        Log.Written -= Listen;
        Assert.Empty(faults);
        Assert.True(player.IsAtHome);

        void Listen(LogLevel level, string line)
        {
            if (level == LogLevel.Error) faults.Add(line);
        }
    }

    public void Dispose()
    {
        player.Dispose();
        picture.Dispose();
    }

    static bool IsInReach(SceneObject item) => item.IsShown && Scene.Reaches(item, out _);

    void GoTo(string screen)
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(screen, 1);
        Look();
    }

    void Look()
    {
        player.Wait(1, FrameTime);
        Scene.Display.Draw(picture.Canvas);
    }

    sealed class WrongAnswers(ExtremeValues values) : IHubFilter
    {
        static readonly string[] Logins = [nameof(IServer.WhoAmI), nameof(IServer.AuthorizeKey), nameof(IServer.RegisterKey)];

        public Extreme? Extreme { get; set; }

        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            var answer = await next(call);
            return Extreme is { } extreme && !Logins.Contains(call.HubMethodName)
                && typeof(IServer).GetMethod(call.HubMethodName)!.ReturnType is { IsGenericType: true } result
                ? values.Of(result.GetGenericArguments()[0], extreme)
                : answer;
        }
    }
}
