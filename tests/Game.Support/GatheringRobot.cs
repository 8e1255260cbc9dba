namespace Tests;

/// <summary>Plays the gathering games with the mouse. It aims by what is drawn, and acts between two frames.</summary>
sealed class GatheringRobot(Playtester player, double frameTime = 1 / 60.0)
{
    static Scene Scene => EVGlobal.Instance.Owner.Scene!;

    static CollectMetalSettings MetalSettings => EVGlobal.Instance.Get<UniversalSOProvider>().Get<CollectMetalSettings>();

    /// <summary>Opens the game of a place, from the home room, the map or another game.</summary>
    public void GoTo(byte level)
    {
        if (player.IsAtHome) player.Press<WorldMapButton>();
        else if (!player.The<WorldmapEntityPresentation>().Owner.IsShown) player.Press<MinigameCloseButton>();
        TakeReward();
        player.Press(player.All<WorldmapSectorEntityInstance>().First(pointer =>
            pointer.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.Crafting } sector && sector.level == level).Owner);
    }

    /// <summary>Gathers this material at the open place, which must have it, and takes it from the announcement.</summary>
    public void Gather(int material)
    {
        if (Sees<MetalCrystal>()) BreakCrystal(material);
        else if (Sees<CollectWoodSegment>()) Chop(material);
        else PickCotton(material);
        player.WaitUntil(Sees<ClaimMaterialsButton>);
        TakeReward();
    }

    /// <summary>Closes the announcement if there is one.</summary>
    public void TakeReward()
    {
        if (!Sees<ClaimMaterialsButton>()) return;
        player.Wait(0.4);
        player.Press<ClaimMaterialsButton>();
    }

    /// <summary>Starts a round, and stops it at the first good moment after the time of a double click. Without one, plays another round.</summary>
    public void StopWhen<TStart, TStop>(Func<bool> isAimed) where TStart : Component where TStop : Component
    {
        do
        {
            Press<TStart>();
            player.Wait(0.3, frameTime);
            RunUntil(() => isAimed() || Sees<TStart>());
        }
        while (Sees<TStart>());
        Press<TStop>();
    }

    public void RunUntil(Func<bool> condition) => HangGuard.RepeatUntil(condition, () => player.Wait(frameTime, frameTime));

    public void Press<T>() where T : Component => Scene.Press(Seen<T>().First().Owner);

    public bool Sees<T>() where T : Component => Seen<T>().Any();

    IEnumerable<T> Seen<T>() where T : Component => player.All<T>().Where(component => component.Owner.IsShown);

    void BreakCrystal(int material)
    {
        while (CrystalFor(material) is null) GoTo((byte)CurrentLevel);
        Scene.Press(CrystalFor(material)!.Owner);
        var mask = player.The<TargetMaskController>();
        var (zones, zone) = (MetalSettings.ringParameters, Array.FindIndex(mask.rewards, reward => Gives(reward, material)));
        var (inside, all) = (zones[(zone + 1)..].Sum(ring => ring.width), zones.Sum(ring => ring.width));
        StopWhen<CollectMetalStartButton, CollectMetalStopButton>(() =>
        {
            var open = mask.hoop.Radius / TargetMaskController.InitialRadius * all;
            return open > inside && open < inside + zones[zone].width;
        });
    }

    /// <summary>Only the rarest crystals hold the rarest metal.</summary>
    MetalCrystal? CrystalFor(int material) => Seen<MetalCrystal>().FirstOrDefault(crystal => crystal.Type!.type >= material);

    void Chop(int material)
    {
        var axe = player.The<CollectWoodTrunk>().axeImage;
        StopWhen<CollectWoodStartButton, CollectWoodStopButton>(() =>
            Seen<CollectWoodSegment>().Any(segment => Gives(segment.reward, material) && IsBeside(segment.Transform)));

        bool IsBeside(Transform segment) =>
            Math.Abs(segment.WorldPosition.Y - axe.Transform.WorldPosition.Y) < segment.WorldMatrix.M22 * segment.Size.Y / 2;
    }

    void PickCotton(int material)
    {
        while (!Seen<CottonSprout>().Any(sprout => Gives(sprout.reward, material))) GoTo((byte)CurrentLevel);
        var claw = player.The<HookController>();
        StopWhen<CollectCottonStartButton, CollectCottonStopButton>(() => claw.Caught is { } sprout && Gives(sprout.reward, material));
    }

    static bool Gives(ZoneReward mark, int material) =>
        mark.Owner.Active && mark.material.Picture?.Path.EndsWith($"/{material}", StringComparison.Ordinal) == true;

    int CurrentLevel => Enumerable.Range(1, 10).First(level => player.Sees(PlaceName.Of(level)));
}
