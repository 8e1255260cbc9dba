using System.Diagnostics;
using RPC;
using Tests;
using Thornwick;

namespace Measure;

/// <summary>Measures the whole game with its server, after a guest login.</summary>
static class RealGame
{
    const int Offers = 1000;

    static int Calls => Trial.Or(5000);

    public static void Report(TextWriter report)
    {
        var folder = Directory.CreateTempSubdirectory("measure").FullName;
        using (var game = new LocalGame(folder))
        using (var scene = game.Build())
        {
            WaitUntil(scene, static () => EVGlobal.Instance.Get<ILocalHub>().Connected);
            scene.Root.All<StartAsGuestButton>().First().Owner.Get<Button>().Press();
            var selector = scene.Root.All<GameContextSelector>().First();
            WaitUntil(scene, () => selector.CurrentContextName == nameof(HomeRoomGameContext));
            EVGlobal.Events<TutorialEvents>().MessageStop!(0);
            WaitUntil(scene, static () => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { TutorialFinished: true });
            MeasureServer(scene, report); // must come first: the frames below run faster than real time, so the connection times out
            _ = Cost.Of("", scene); // in the first second, the pictures are still being scaled on other threads
            report.WriteLine(Cost.Of(selector.CurrentContextName, scene));
            report.WriteLine($"{Memory.Now} in a new player's room");
            MeasureLongList(scene, report);
        }
        Directory.Delete(folder, recursive: true);
    }

    static void MeasureLongList(Scene scene, TextWriter report)
    {
        EVGlobal.Events<ShopWindowEvents>().OpenShopWindow!();
        var list = scene.Root.All<ShopItemPanelScrollView>().First();
        WaitUntil(scene, () => list.entityButtonList.Count > 0);
        var offers = Enumerable.Range(0, Offers).Select(id => new StoreItem { Id = id, Class = (byte)(id % 6 + 1), Kind = 1 }).ToArray();
        report.WriteLine(Cost.Of($"shop, filled anew with {Offers} offers", scene, () => list.SetupInner(offers)));
        report.WriteLine(Cost.Of($"shop, scrolling through {Offers} offers", scene, () => scene.Display.Pointer.Wheel(new(800, 500), -1)));
    }

    static void MeasureServer(Scene scene, TextWriter report)
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Calls; i++)
        {
            var call = hub.WhoAmI();
            while (!call.IsCompleted) scene.Frame(0.001);
        }
        report.WriteLine($"{Calls / watch.Elapsed.TotalSeconds:F0} calls of the server a second, one after the other");
    }

    static void WaitUntil(Scene scene, Func<bool> condition) => HangGuard.RepeatUntil(condition, () =>
    {
        scene.Frame(1 / 60.0);
        Thread.Sleep(1);
    });
}
