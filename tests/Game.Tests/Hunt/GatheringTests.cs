namespace Tests;

public sealed class GatheringTests : IDisposable
{
    readonly Playtester player = new();
    readonly GatheringRobot robot;

    public GatheringTests()
    {
        robot = new(player);
        player.EnterAsGuest();
        player.Do("level me 10");
        player.Wait(1);
        player.CloseLevelUpWindows();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void All()
    {
        foreach (var level in (byte[])[1, 2, 3])
        {
            robot.GoTo(level);
            Snap($"{level}-open");
            if (level == 1) { robot.Press<CollectMetalChooseButton>(); player.Wait(0.1); Snap("1-ring"); robot.Press<CollectMetalStartButton>(); player.Wait(1); Snap("1-contract"); player.Wait(1.2); Snap("1-miss"); player.Wait(1);
                robot.GoTo(1); } if (level==1) { robot.Gather(1); robot.Gather(2); }
            if (level == 2) { robot.Gather(4); robot.Gather(5); robot.Gather(6); }
            if (level == 3) { robot.Gather(7); robot.Gather(8); }
            Snap($"{level}-end");
        }
    }

    static void Snap(string name)
    {
        var display = EVGlobal.Instance.Owner.Scene!.Display;
        using var bitmap = new SkiaSharp.SKBitmap(display.Size.Width, display.Size.Height);
        using var canvas = new SkiaSharp.SKCanvas(bitmap);
        for (var i = 0; i < 3; i++) display.DrawStill(canvas);
        using var file = File.Create($"/tmp/gathering/g/{name}.png");
        bitmap.Encode(file, SkiaSharp.SKEncodedImageFormat.Png, 90);
    }
}
