namespace Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    [Fact]
    public void What_was_saved_last_is_there_without_a_proper_end()
    {
        var preferences = new Preferences(folder);
        for (var i = 1; i <= 200; i++)
        {
            preferences.SetInt("Weeds", i);
            preferences.Save();
        }
        preferences.SetInt("Weeds", 0);
        Assert.True(SpinWait.SpinUntil(() => Remembered() == 200, HangGuard.Limit));

        preferences.Dispose();
        Assert.Equal(0, Remembered());
    }

    int Remembered() => new Preferences(folder).GetInt("Weeds", -1);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
