namespace Game;

using Utility.Linq;

/// <summary>The choices of one roster filter: all, then each value that a listed monster has.</summary>
/// <param name="all">The value that means all.</param>
/// <param name="valueOf">Reads the filtered value of a monster.</param>
/// <param name="columns">How many choices fit into a row.</param>
public abstract class RosterFilterScrollView<T, TEntry>(T all, Func<MonsterHealth, T> valueOf, int columns)
    : GeneralEntityScrollView<List<Monster>, T, TEntry>(
        monsters => TeamMonstersScrollView.OnRoster(monsters).Select(valueOf).Distinct().OrderBy(value => value).Prepend(all))
    where TEntry : RosterFilterEntry<T, TEntry>
{
    public void Setup(List<Monster> monsters, T current)
    {
        Setup(monsters);
        RosterFilterView.Fit(Owner.Parent!, columns, EntityList.Count);
        Mark(current);
    }
}

public sealed class LocationSearchScrollView()
    : RosterFilterScrollView<byte, MonsterLocationEntry>(0, entry => entry.monster!.GameLevel, Columns)
{
    public const int Columns = 4;
}

public sealed class HealthSearchScrollView() : RosterFilterScrollView<int, MonsterHealthEntry>(-1, entry => entry.healthId, Columns)
{
    public const int Columns = 5;
}

/// <summary>A value of a roster filter, shown as a picture, or as the word "all".</summary>
public abstract class RosterFilterEntry<T, TEntry> : GeneralEntityButton<T, TEntry> where TEntry : RosterFilterEntry<T, TEntry>
{
    public required SceneObject allText { get; init; }

    protected abstract EntityPresentation<T> Picture { get; }

    protected abstract bool MeansAll(T value);

    protected abstract void Choose(T value);

    public override void Setup(T value)
    {
        base.Setup(value);
        allText.Active = MeansAll(value);
        if (MeansAll(value)) Picture.Remove();
        else Picture.Create(value);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Choose(trackableItem);
    }
}

/// <summary>A game level; 0 means all.</summary>
public sealed class MonsterLocationEntry : RosterFilterEntry<byte, MonsterLocationEntry>
{
    public required EntityPresentationMonsterLocationUI entityPresentationMonsterLocationUI { get; init; }

    protected override EntityPresentation<byte> Picture => entityPresentationMonsterLocationUI;

    protected override bool MeansAll(byte value) => value == 0;

    protected override void Choose(byte value) => Events<TeamMonsterEvents>().MonsterLocationSelected?.Invoke(value);
}

/// <summary>An index in <see cref="MonsterHuntSettings.monsterHPRanges"/>; -1 means all.</summary>
public sealed class MonsterHealthEntry : RosterFilterEntry<int, MonsterHealthEntry>
{
    public required EntityPresentationMonsterHealthUI entityPresentationMonsterHealthUI { get; init; }

    protected override EntityPresentation<int> Picture => entityPresentationMonsterHealthUI;

    protected override bool MeansAll(int value) => value < 0;

    protected override void Choose(int value) => Events<TeamMonsterEvents>().MonsterHPRangeSelected?.Invoke(value);
}

/// <summary>Shows the current filter by place on the button that changes it.</summary>
public sealed class LocationSearchInfo : GameComponent
{
    public required MonsterLocationEntry monsterLocationEntry { get; init; }

    public void Setup(byte location) => monsterLocationEntry.Setup(location);

    protected override void Created() => Events<TeamMonsterEvents>().MonsterLocationSelected += Setup;
}

/// <summary>Shows the current filter by hit points on the button that changes it.</summary>
public sealed class HealthSearchInfo : GameComponent
{
    public required MonsterHealthEntry monsterHealthEntry { get; init; }

    public void Setup(int range) => monsterHealthEntry.Setup(range);

    protected override void Created() => Events<TeamMonsterEvents>().MonsterHPRangeSelected += Setup;
}
