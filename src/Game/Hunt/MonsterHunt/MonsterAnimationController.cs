namespace Game;

using static MonsterHuntSettings;

/// <summary>The monster's figure: idles, flinches at each hit, and leaves when the battle is won.</summary>
public sealed class MonsterAnimationController : GameComponent
{
    const int MainTrack = 1;

    /// <summary>The severities of which each hit picks one at random.</summary>
    static readonly DamageIndex[] Hits = [DamageIndex.Low, DamageIndex.Medium, DamageIndex.High];

    Figure? skeletonAnimation;

    /// <summary>The look of the monster on screen, or 0.</summary>
    byte currentGameLevel;

    /// <summary>The monster on screen, or 0.</summary>
    long currentMonsterId;

    /// <summary>One figure for each look.</summary>
    public required AnimationDescriptor[] animations { get; init; }

    /// <summary>The shadow on the ground, which all figures share.</summary>
    public required SceneObject shadow { get; init; }

    static MonsterHuntEvents Hunt => Events<MonsterHuntEvents>();
    static MonsterHuntSettings Settings => Service<UniversalSOProvider>().Get<MonsterHuntSettings>();

    protected override void Created()
    {
        Hunt.ShowMonster += OnShowMonster;
        Hunt.HideMonster += OnHideMonster;
        Hunt.DamageMonster += OnDamageMonster;
        Hunt.BattleWon += OnBattleWon;
        ShowMonster(0);
    }

    /// <summary>Shows the figure of this look alone; 0 hides all.</summary>
    public void ShowMonster(byte level)
    {
        foreach (var (look, animation) in animations) animation.Owner.Active = look == level;
        shadow.Active = level != 0;
    }

    /// <param name="stopAfter">Whether the figure rests at the end instead of going back to its idle motion.</param>
    /// <returns>The last motion that this starts or queues; null if the settings name none.</returns>
    public MotionEntry? PlayAnimation(DamageIndex damageIndex, bool stopAfter)
    {
        if (skeletonAnimation is null) return null;
        if (NameOf(damageIndex) is not { Length: > 0 } motion)
        {
            Debug.Log(this, $"No animation for {damageIndex}");
            return null;
        }
        var entry = skeletonAnimation.Set(MainTrack, motion);
        return !stopAfter && NameOf(DamageIndex.None) is { Length: > 0 } idle ? skeletonAnimation.Queue(MainTrack, idle, loops: true) : entry;
    }

    static string? NameOf(DamageIndex index) => Array.Find(Settings.damageDescriptors, descriptor => descriptor.damageIndex == index)?.animationName;

    void OnShowMonster(long monsterId, byte gameLevel)
    {
        if ((monsterId, gameLevel) == (currentMonsterId, currentGameLevel)) return;
        StopRoutines();
        (currentMonsterId, currentGameLevel) = (monsterId, gameLevel);
        skeletonAnimation = Array.Find(animations, descriptor => descriptor.level == gameLevel)?.animation;
        ShowMonster(gameLevel);
        PlayAnimation(DamageIndex.None, stopAfter: false);
    }

    void OnHideMonster()
    {
        if (currentMonsterId == 0) return;
        StopRoutines();
        (currentMonsterId, currentGameLevel) = (0, 0);
        ShowMonster(0);
    }

    void OnDamageMonster(long monsterId, string player, long damage)
    {
        if (monsterId == currentMonsterId) PlayAnimation(Hits[Random.Shared.Next(Hits.Length)], stopAfter: false);
    }

    void OnBattleWon(long monsterId, MonsterStatus status)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, defeated monster={monsterId}");
        if (monsterId != currentMonsterId) return;
        shadow.Active = false; // the figure walks away from it
        StartRoutine(WaitDeathAnimation(PlayAnimation(DamageIndex.Lethal, stopAfter: true), monsterId, status));
    }

    IEnumerator<Wait> WaitDeathAnimation(MotionEntry? leaving, long monsterId, MonsterStatus status)
    {
        if (leaving is not null) yield return Wait.Until(() => leaving.IsOver);
        Debug.Log(this, "Death animation finished");
        Hunt.DeathAnimationFinished?.Invoke(monsterId, status);
    }

    /// <param name="level">The look that the figure is for.</param>
    public sealed record AnimationDescriptor(byte level, Figure animation);
}
