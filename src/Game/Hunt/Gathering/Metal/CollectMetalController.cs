using System.Numerics;
using static Game.CollectMetalButtonSet;

namespace Game;

/// <summary>
/// The metal game: a ring closes over the chosen crystal, and the better the moment at which the player stops it, the more the crystal gives. A
/// miss costs nothing.
/// </summary>
public sealed class CollectMetalController : CollectGameController
{
    const float PopupSpeed = 2;

    MetalCrystalRock? _currentMetalCrystalRock;

    /// <summary>The crystal under the ring. Later taps on others do not change it.</summary>
    int crystalType, crystalPlace = -1;

    UserMaterialReward[] rewards = [];

    /// <summary>The ring zone of a hit that has not been claimed yet, or 0.</summary>
    byte _zoneId;

    public required LevelRockPair[] _levelRockPairs { get; init; }
    public required CollectMetalButtonSet CollectMetalButtonSet { get; init; }
    public required TargetMaskController target { get; init; }
    public required ClipPlayer _popupTextAnimation { get; init; }
    public required CrystalExplosionEffect _crystalExplosionEffect { get; init; }

    protected override string GameContextName => nameof(CollectMetalGameContext);

    static CollectMetalEvents Metal => Events<CollectMetalEvents>();

    /// <summary>Read anew each time, because a new window size moves the rock.</summary>
    Vector3 LastSelectedCrystalPosition => _currentMetalCrystalRock!.metalCrystals[crystalPlace].Position;

    bool IsUnderRing(Vector3 position) => crystalPlace >= 0 && _currentMetalCrystalRock!.metalCrystals[crystalPlace].IsAt(position);

    protected override void Created()
    {
        base.Created();
        _popupTextAnimation.Speed = PopupSpeed;
        _crystalExplosionEffect.Owner.Active = target.Owner.Active = false;
        Metal.RestartGame += () => _currentMetalCrystalRock?.Setup();
        Metal.ChooseRandomCrystal += OnChooseRandomCrystal;
        Metal.ChooseSpecificCrystal += OnChooseSpecificCrystal;
        Metal.StartGame += () => StartWith(crystalType, crystalPlace);
        Metal.StartSpecificGame += StartWith;
        Metal.StopGame += OnStopGame;
        Metal.TryAgain += TryAgain;
        Metal.TargetZoneHit += OnTargetZoneHit;
        Metal.GetCollectMetalReward += ClaimHit;
    }

    protected override void Open()
    {
        if (Array.Find(_levelRockPairs, pair => pair.level == gameLevel) is { } opened) _currentMetalCrystalRock = opened.metalCrystalRock;
        foreach (var (level, rock) in _levelRockPairs) rock.Owner.Active = level == gameLevel;
        Metal.RestartGame?.Invoke();
    }

    /// <summary>Ends a round silently. A hit whose burst still plays is claimed for the place that the player leaves.</summary>
    protected override void Close()
    {
        target.Reset();
        _crystalExplosionEffect.Owner.Active = false;
        ClaimHit();
        SetButtons(CollectMetalButtonState.Unavailable);
    }

    protected override void ShowRewards(UserMaterialReward[] newRewards)
    {
        rewards = newRewards;
        if (target.Owner.Active) Highlight(crystalType, crystalPlace);
    }

    protected override void ShowButtons(ushort attempts, ushort addedAttemptsLeft) => SetButtons(
        attempts > 0 ? CollectMetalButtonState.Choose
        : addedAttemptsLeft > 0 ? CollectMetalButtonState.TryAgain
        : CollectMetalButtonState.Unavailable);

    /// <summary>Shows the buttons of a state in which no crystal is chosen.</summary>
    void SetButtons(CollectMetalButtonState state)
    {
        target.Owner.Active = false;
        crystalPlace = -1;
        _currentMetalCrystalRock?.ShowSelected(-1);
        CollectMetalButtonSet.SetButtonState(state);
    }

    /// <summary>The rock marks the crystal that it draws, which chooses it as a tap would.</summary>
    void OnChooseRandomCrystal()
    {
        if (CollectMetalButtonSet.CurrentState is CollectMetalButtonState.Choose) _currentMetalCrystalRock?.ChooseNewCurrentSelectedCrystal();
    }

    /// <summary>A tap chooses a crystal, a second one starts the ring, and a third one stops it.</summary>
    void OnChooseSpecificCrystal(Vector3 position)
    {
        if (gameStarted)
        {
            if (IsUnderRing(position)) Metal.StopGame?.Invoke();
            return;
        }
        switch (CollectMetalButtonSet.CurrentState)
        {
            case CollectMetalButtonState.Start:
                if (IsUnderRing(position)) Metal.StartGame?.Invoke();
                break;
            case CollectMetalButtonState.TryAgain:
                TryAgain();
                break;
            case CollectMetalButtonState.Choose:
                var (type, place) = _currentMetalCrystalRock!.GetCurrentSelectedCrystal();
                Highlight(type, place);
                CollectMetalButtonSet.SetButtonState(CollectMetalButtonState.Start);
                Scene.Display.Pointer.ChangeMeaning(); // the next tap on the crystal starts the ring
                break;
        }
    }

    void Highlight(int type, int place)
    {
        (crystalType, crystalPlace) = (type, place);
        (target.Owner.Active, _popupTextAnimation.Owner.Active) = (true, false);
        target.Show(
            _currentMetalCrystalRock!.GetCrystalType(type),
            zoneId => Array.Find(rewards, reward => reward.ZoneId == ServerZone(type, zoneId)));
        _currentMetalCrystalRock.ShowSelected(place);
        Metal.CrystalHighlighted?.Invoke(LastSelectedCrystalPosition);
    }

    void StartWith(int type, int place)
    {
        if (CollectMetalButtonSet.CurrentState is not CollectMetalButtonState.Start || gameStarted) return;
        if (place < 0 || place >= _currentMetalCrystalRock!.metalCrystals.Length) return;
        Highlight(type, place);
        BeginRound();
        Scene.Display.Pointer.ChangeMeaning(); // the next tap on the crystal stops the ring
        CollectMetalButtonSet.SetButtonState(CollectMetalButtonState.Stop);
        Metal.ContractTarget?.Invoke(true);
    }

    void OnStopGame()
    {
        if (!gameStarted) return;
        CollectMetalButtonSet.SetButtonState(CollectMetalButtonState.Unavailable);
        Metal.ContractTarget?.Invoke(false);
        gameStarted = false;
    }

    void OnTargetZoneHit(byte zoneId)
    {
        Debug.Log(this, $"Hit zone {zoneId}, claiming reward");
        if (zoneId == 0) Miss();
        else
        {
            _zoneId = zoneId;
            target.Owner.Active = false;
            Metal.ExplodeCrystal?.Invoke(LastSelectedCrystalPosition, _crystalExplosionEffect);
        }
    }

    /// <summary>The same crystal can be tried again.</summary>
    void Miss()
    {
        var (type, place) = (crystalType, crystalPlace);
        Metal.ResetMask?.Invoke();
        EndRound();
        if (HasAttempts) _currentMetalCrystalRock!.StartGameAsMetalCrystal(type, place);
        _popupTextAnimation.Owner.Active = true;
        _popupTextAnimation.Play();
    }

    void ClaimHit()
    {
        if (_zoneId == 0) return;
        var zoneId = ServerZone(crystalType, _zoneId);
        _zoneId = 0;
        _currentMetalCrystalRock?.RemoveCrystal(crystalPlace);
        ClaimReward(zoneId).Forget("Claiming metal");
    }

    /// <summary>For the server, the crystal's type and the ring's zone are one number.</summary>
    static byte ServerZone(int type, byte ringZone) => (byte)(type + ringZone - 1);
}

/// <param name="level">The game level.</param>
public sealed record LevelRockPair(byte level, MetalCrystalRock metalCrystalRock);
