namespace Game;

/// <summary>Asks the server whether the player's keeper is in the visited room, and tells the player.</summary>
public sealed class SeekKeeper : GameComponent
{
    /// <summary>The user whose room is visited, or 0.</summary>
    long alienId;

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, arg) => alienId = name == nameof(ExploreAccountGameContext) ? arg : 0;
        Events<ExploreAccountEvents>().SeekKeeper += () => SeekAsync().Forget("Seeking the keeper");
    }

    async Task SeekAsync()
    {
        var host = alienId;
        if (host == 0 || Account?.MyKeeper is not { } keeper) return;
        var found = await BusyServerCall.TryGetAsync(LocalHub.SeekKeeper(keeper.Id, host));
        if (found is not { } result || host != alienId) return;
        Events<GlobalUIEvents>().ShowMessage(result switch
        {
            KeeperSearchResult.NotHere => Terms.UI.KeeperPresenter_KeeperNotFound,
            KeeperSearchResult.WasHere => Terms.UI.KeeperPresenter_KeeperWasHere,
            KeeperSearchResult.IsHere => Terms.UI.KeeperPresenter_KeeperFound,
            _ => "",
        });
    }
}
