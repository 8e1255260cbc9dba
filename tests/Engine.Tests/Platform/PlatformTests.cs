namespace Tests;

public sealed class PlatformTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("platform").FullName;

    [Fact]
    public void Preferences_survive_a_normal_end_to_the_last_bit()
    {
        float[] floats = [0.1f, 1 / 3f, -0f, float.Epsilon, float.MaxValue, float.NaN, float.PositiveInfinity];
        string device;
        using (var first = new Preferences(folder))
        {
            device = first.DeviceId;
            for (var i = 0; i < floats.Length; i++) first.SetFloat($"{i}", floats[i]);
            first.SetString("Purchase_acorns", "ünsaved");
            first.SetString("changed", "text");
            first.SetInt("changed", int.MinValue);
        }
        using var second = new Preferences(folder);
        Assert.Equal(floats.Select(BitConverter.SingleToInt32Bits), floats.Select((_, i) => BitConverter.SingleToInt32Bits(second.GetFloat($"{i}"))));
        Assert.Equal((device, "ünsaved"), (second.DeviceId, second.GetString("Purchase_acorns")));
        Assert.Equal((int.MinValue, "none"), (second.GetInt("changed"), second.GetString("changed", "none")));

        second.Delete("changed");
        Assert.False(second.Has("changed"));
    }

    [Theory]
    [InlineData("https://example.org/?q=1", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("mailto://", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xcalc", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_web_pages_and_mail_are_opened(string address, bool isOpened)
    {
        var shown = new List<Uri>();
        var before = Browser.Show;
        var hasBrowser = true;
        Browser.Show = page =>
        {
            shown.Add(page);
            return hasBrowser;
        };
        Assert.Equal(isOpened, Browser.Open(address));
        Assert.Equal(isOpened ? 1 : 0, shown.Count);
        hasBrowser = false;
        Assert.False(Browser.Open(address));
        Browser.Show = before;
    }

    [Fact]
    public void Only_existing_folders_are_opened_whatever_their_names()
    {
        var odd = Directory.CreateDirectory(Path.Combine(folder, "-Bär %41 #1; $(x)")).FullName;
        var file = Path.Combine(folder, "run.sh");
        File.WriteAllText(file, "");
        var (shown, before) = (new List<Uri>(), FileManager.Show);
        FileManager.Show = address =>
        {
            shown.Add(address);
            return true;
        };
        string[] paths = [odd, file, Path.Combine(folder, "missing"), "", "https://example.org"];
        var opened = paths.Where(FileManager.Open).ToList();
        FileManager.Show = before;

        Assert.Equal([odd], opened);
        Assert.Equal(odd, new Uri(Assert.Single(shown).AbsoluteUri).LocalPath);
    }

    [Fact]
    public void The_scene_hears_when_the_player_leaves_and_comes_back()
    {
        var listener = new Listener();
        using var scene = new Scene().Load(new SceneObject("listener")[listener]);
        var detector = new PauseDetector();
        void Pass(double seconds, bool isMinimized = false, bool hasFocus = true) => detector.Frame(scene, seconds, isMinimized, hasFocus);

        Pass(1);
        Pass(4, hasFocus: false);
        Pass(1);
        Assert.Equal("", listener.Heard);

        Pass(0.1, isMinimized: true, hasFocus: false);
        Pass(1);
        Assert.Equal("left back ", listener.Heard);

        Pass(3, hasFocus: false);
        Pass(3, hasFocus: false);
        Pass(1);
        Assert.Equal("left back left back ", listener.Heard);

        Pass(3600); // the machine slept
        Assert.Equal("left back left back left back ", listener.Heard);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    sealed class Listener : Component, IPauseListener
    {
        public string Heard { get; private set; } = "";

        public void OnApplicationPause(bool paused) => Heard += paused ? "left " : "back ";
    }
}
