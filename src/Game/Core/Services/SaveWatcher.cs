namespace Game;

/// <summary>
/// Shows the player that the preferences were damaged, that saving fails, and that it works again. Retries a failed write of the preferences.
/// </summary>
public sealed class SaveWatcher : ServiceProvider<SaveWatcher>
{
    /// <summary>Seconds between two checks.</summary>
    const float Interval = 1;

    /// <summary>Returns why a server in this process cannot save its world, or null. It is polled, so it may be set after the failure.</summary>
    public Func<string?> WorldSaveError { get; set; } = static () => null;

    protected override void Created() => StartRoutine(Watch(Service<Preferences>(), Events<GlobalUIEvents>()));

    IEnumerator<Wait> Watch(Preferences preferences, GlobalUIEvents ui)
    {
        yield return Wait.Frame; // the message dialog is created after the services
        if (preferences.IsLost) ui.ShowMessage(Terms.Screens.Program_PreferencesLost);
        else if (preferences.IsNewer) ui.ShowMessage(Terms.Screens.Program_NewerVersion);
        else if (preferences.LoadProblems.Count > 0) ui.ShowMessage(Terms.Screens.Program_PreferencesDamaged);

        for (var wasFailing = false; ;)
        {
            var error = WorldSaveError() ?? preferences.SaveError;
            if (error is not null && !wasFailing)
            {
                Log.Warning($"Saving fails: {error}");
                ui.ShowMessage(Terms.Screens.Program_NotSaved.With(Term.Plain(error)));
            }
            else if (error is null && wasFailing) ui.ShowMessage(Terms.Screens.Program_SavedAgain);
            wasFailing = error is not null;

            if (preferences.SaveError is not null) preferences.Save();
            yield return Wait.Seconds(Interval);
        }
    }
}
