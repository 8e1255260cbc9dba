namespace Game;

/// <summary>The wood game: an axe swings up and down beside a trunk, and what it strikes is what the player gets.</summary>
public sealed class CollectWoodController : SwingGameController
{
    public required Image treeImage { get; init; }
    public required CollectWoodTrunk collectWoodTrunk { get; init; }

    protected override string GameContextName => nameof(CollectWoodGameContext);

    static CollectWoodEvents Wood => Events<CollectWoodEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, level) =>
        {
            if (name == GameContextName) Wood.OpenGame?.Invoke((int)level);
        };
        Wood.StartGame += () =>
        {
            if (TryStart()) Wood.MovePointer?.Invoke(true);
        };
        Wood.StopGame += () =>
        {
            if (TryStop()) Wood.MovePointer?.Invoke(false);
        };
        Wood.TryAgain += TryAgain;
        Wood.TargetZoneHit += OnTargetZoneHit;
    }

    protected override void Open()
    {
        var tree = Array.Find(Service<UniversalSOProvider>().Get<CollectWoodSettings>().woodLevels, wood => wood.level == gameLevel);
        if (tree is not null) treeImage.Picture = tree.sprite;
    }

    protected override void Close() => Wood.CloseGame?.Invoke();

    protected override void ShowRewards(UserMaterialReward[] rewards) => collectWoodTrunk.ShowRewards(rewards);
}
