namespace Game;

/// <summary>The rock of one game level, with places for crystals. A place is named by its index.</summary>
public sealed class MetalCrystalRock : GameComponent
{
    (int type, int place) _currentSelectedCrystalInfo;

    public required MetalCrystal[] metalCrystals { get; init; }

    static CollectMetalSettings Settings => Service<UniversalSOProvider>().Get<CollectMetalSettings>();

    public void Restart() => Setup();

    /// <summary>Fills all places: some with crystals of random types, the others with the common one.</summary>
    public void Setup()
    {
        var randomLeft = Math.Min(Settings.randomCrystalCount, metalCrystals.Length);
        var fixedLeft = metalCrystals.Length - randomLeft;
        for (var place = 0; place < metalCrystals.Length; place++)
        {
            var isRandom = randomLeft > 0 && (fixedLeft == 0 || Random.Shared.NextSingle() > 0.5f);
            if (isRandom) randomLeft--;
            else fixedLeft--;
            if ((isRandom ? DrawType() : GetCrystalType(Settings.fixedCrystalType)) is { } type) Grow(type, place);
        }
    }

    public MetalCrystalType? GetCrystalType(int typeId) => Array.Find(Settings.metalCrystalTypes, type => type.type == typeId);

    /// <summary>Returns type and place of a random crystal. An empty rock gets new crystals first.</summary>
    public (int type, int place) GetRandomCrystal()
    {
        var count = metalCrystals.Count(crystal => crystal.Type is not null);
        if (count == 0) Setup();
        var drawn = count == 0 ? 0 : Random.Shared.Next(count);
        for (var place = 0; place < metalCrystals.Length; place++)
            if (metalCrystals[place].Type is { } type && drawn-- == 0) return (type.type, place);
        return (0, -1);
    }

    public void ChooseNewCurrentSelectedCrystal()
    {
        _currentSelectedCrystalInfo = GetRandomCrystal();
        MarkSelected(_currentSelectedCrystalInfo.place);
    }

    /// <summary>Selects a crystal. <see cref="CollectMetalController"/> decides what comes of it.</summary>
    public void StartGameAsMetalCrystal(int typeId, int placeId)
    {
        _currentSelectedCrystalInfo = (typeId, placeId);
        MarkSelected(placeId);
    }

    public void MarkSelected(int placeId)
    {
        if (placeId >= 0 && placeId < metalCrystals.Length) metalCrystals[placeId].MarkSelected();
    }

    /// <summary>Makes only this crystal look chosen; -1 is none.</summary>
    public void ShowSelected(int placeId)
    {
        for (var place = 0; place < metalCrystals.Length; place++) metalCrystals[place].ShowSelected(place == placeId);
    }

    /// <summary>Removes a crystal and selects another one.</summary>
    public void RemoveCrystal(int placeId)
    {
        if (placeId < 0 || placeId >= metalCrystals.Length) return;
        metalCrystals[placeId].Setup(on: false);
        _currentSelectedCrystalInfo = (0, 0);
        ChooseNewCurrentSelectedCrystal();
    }

    public (int type, int place) GetCurrentSelectedCrystal() => _currentSelectedCrystalInfo;

    void Grow(MetalCrystalType type, int place) =>
        metalCrystals[place].Setup(on: true, type, () => StartGameAsMetalCrystal(type.type, place));

    /// <summary>Null, if the chances add up to less than 1 and none was drawn.</summary>
    static MetalCrystalType? DrawType()
    {
        var drawn = Random.Shared.NextSingle();
        return Array.Find(Settings.metalCrystalTypes, type => (drawn -= type.chance) < 0);
    }
}
