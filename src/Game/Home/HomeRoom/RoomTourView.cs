namespace Game;

/// <summary>Developer control that steps through the rooms of all levels.</summary>
static class RoomTourView
{
    public static SceneObject Build() =>
        Stepper("PreviousRoom", Label("", Skin.Title)[new AccountLabel(account => $"{account.Level}")], "NextRoom", 300).Scaled(0.6f).At(Top, 0, 84)
        [
            new RoomTour()
        ];
}

/// <summary>Changes the account level on the client only; the next login restores the real level.</summary>
sealed class RoomTour : GameComponent
{
    protected override void Created()
    {
        Owner.Active = Service<ConfigurationManager>().Get<DebugSettings>().testButton;
        Owner.Find("PreviousRoom")!.Get<Button>().Click.AddListener(() => Go(-1));
        Owner.Find("NextRoom")!.Get<Button>().Click.AddListener(() => Go(1));
    }

    static void Go(int step)
    {
        var last = Service<ConfigurationManager>().Get<ReleaseFeatures>().maxGameLevel;
        if (!Service<HomeAccountDataProvider>().Change(account => account.Level = (uint)Math.Clamp(account.Level + step, 1, last))) return;
        Events<SystemEvents>().RebuildPresentation?.Invoke();
    }
}
