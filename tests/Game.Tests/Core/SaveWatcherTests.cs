namespace Tests;

/// <summary>What the player sees of damaged preferences and failing saves.</summary>
public sealed class SaveWatcherTests : IDisposable
{
    readonly Playtester player = new();

    public SaveWatcherTests() => player.EnterAsGuest();

    static Preferences Preferences => EVGlobal.Instance.Get<Preferences>();

    string SavedPreferences => Path.Combine(player.Folder, "preferences.json");

    [Theory, InlineData(false), InlineData(true)]
    public void Damaged_preferences_are_shown(bool isBackupDamagedToo)
    {
        var message = isBackupDamagedToo ? Terms.Screens.Program_PreferencesLost : Terms.Screens.Program_PreferencesDamaged;
        player.AfterRestart(() =>
        {
            player.Wait(3);
            Assert.True(player.Sees(message));
            player.Press(Terms.UI.GeneralDialogs_Ok);
            Assert.False(player.Sees(message));
        }, meanwhile: () =>
        {
            File.WriteAllText(SavedPreferences, "{");
            if (isBackupDamagedToo) File.WriteAllText(SavedPreferences + ".previous", "{");
        });
    }

    /// <summary>Writing fails because a directory occupies the path of the temporary file.</summary>
    [Fact]
    public void A_failed_write_of_the_preferences_is_shown_once_and_retried()
    {
        var obstacle = SavedPreferences + ".new";
        player.AfterRestart(() =>
        {
            player.ComeHome();
            Preferences.SetString("Note", "not to be lost");
            Preferences.Save();
            player.WaitUntil(() => Preferences.SaveError is { } error && player.Sees(NotSaved(error)));
            player.Wait(5);
            player.Press(Terms.UI.GeneralDialogs_Ok);
            Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));

            Directory.Delete(obstacle);
            player.WaitUntil(() => player.Sees(Terms.Screens.Program_SavedAgain));
            Assert.Contains("not to be lost", File.ReadAllText(SavedPreferences));
        }, meanwhile: () => Directory.CreateDirectory(obstacle));
    }

    [Fact]
    public void A_world_that_failed_to_save_before_it_was_watched_is_shown()
    {
        player.The<SaveWatcher>().WorldSaveError = () => "No space left";
        player.Wait(2);
        Assert.True(player.Sees(NotSaved("No space left")));
    }

    static Term NotSaved(string error) => Terms.Screens.Program_NotSaved.With(Term.Plain(error));

    public void Dispose() => player.Dispose();
}
