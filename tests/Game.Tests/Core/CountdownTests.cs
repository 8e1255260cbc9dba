namespace Tests;

public sealed class CountdownTests
{
    [Fact]
    public void A_countdown_loses_no_time_in_a_stall_nor_while_it_is_off()
    {
        using var scene = new Scene(new Display());
        var timer = Kit.Label("", Skin.Quiet)[new Countdown(90)];
        scene.Load(timer);
        scene.Frame(0.01);
        scene.Frame(20);
        Assert.Equal("00:01:10", Shown());

        timer.Active = false;
        for (var i = 0; i < 400; i++) scene.Frame(0.1);
        timer.Active = true;
        scene.Frame(0.01);
        Assert.Equal("00:00:30", Shown());

        timer.Get<Countdown>().Set(90_000);
        scene.Frame(0.01);
        Assert.Equal("1 01:00:00", Shown());
        scene.Frame(90_000);
        Assert.True(timer.Get<Countdown>().IsOver);
        Assert.Equal("00:00:00", Shown());

        string Shown() => timer.Get<Text>().Content.ToString();
    }
}
