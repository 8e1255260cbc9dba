namespace Game;

/// <summary>The selection shared by all entries of one class, across all lists.</summary>
public sealed class GeneralEntityButtonEvents<T, TButton> : IEventProvider
{
    /// <summary>Raised when a record is selected; raise it to select one from code. Null (0 for numbers) clears the selection.</summary>
    public EVEvent<T?>? TrackableItemSelected;
}

/// <summary>A list entry that shows one record. The first tap selects the entry; a tap on the selected entry confirms it.</summary>
/// <typeparam name="T">The record type, compared by reference (value types by value). A nullable type allows empty slots.</typeparam>
/// <typeparam name="TButton">The derived entry class.</typeparam>
public abstract class GeneralEntityButton<T, TButton> : PoolObjectTemplate where TButton : GeneralEntityButton<T, TButton>
{
    bool isInUse;

    /// <summary>The button that selects the entry. Defaults to the button on the entry's own object.</summary>
    public Button? button { get; set; }

    /// <summary>
    /// The selection highlight. Defaults to the entry's SelectedBorder or SelectedRow child; an entry without one is never selected.
    /// </summary>
    public SceneObject? selectedBorder { get; set; }

    /// <summary>When false, the entry ignores taps. A subclass may set this per record before calling <see cref="Setup"/>.</summary>
    public bool initiallyInteractable { get; set; } = true;

    /// <summary>When true, the first tap both selects and confirms.</summary>
    public bool immediateInvocation { get; init; }

    /// <summary>True while the entry is selected; always false in the pool.</summary>
    public bool SelectedStatus { get; protected set; }

    /// <summary>
    /// False while a refilled list restores its selection. Check this before reacting to a selection with anything that changes the screen
    /// or spends currency.
    /// </summary>
    public bool TrackableMode { get; set; } = true;

    /// <summary>The record shown; default while the entry is in the pool or is an empty slot.</summary>
    protected internal T trackableItem { get; private set; } = default!;

    /// <summary>
    /// Subclasses subscribe to events here. Their handlers also run while the entry is in the pool, unselected and without a record.
    /// </summary>
    protected override void Created()
    {
        button ??= Owner.Find<Button>();
        selectedBorder ??= Owner.Children.FirstOrDefault(child => child.Name == nameof(selectedBorder));
        SubscribeTrackableItemSelected();
    }

    protected override void Destroyed() => UnsubscribeTrackableItemSelected();

    protected virtual void SubscribeTrackableItemSelected() =>
        Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected += OnTrackableItemSelected;

    protected virtual void UnsubscribeTrackableItemSelected() =>
        Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected -= OnTrackableItemSelected;

    /// <summary>Shows a record. Subclasses fill in their texts and pictures.</summary>
    public virtual void Setup(T item)
    {
        (trackableItem, isInUse) = (item, true);
        button?.Click.RemoveAllListeners();
        button?.Interactable = initiallyInteractable;
        if (initiallyInteractable) button?.Click.AddListener(TrackableItemSelected);
        SetSelected(default);
    }

    /// <summary>Selects or confirms the entry, as a tap does.</summary>
    public virtual void TrackableItemSelected()
    {
        if (trackableItem is not null) InvokeTrackableItemSelected();
    }

    /// <summary>Selects the entry, after a tap or a refill of the list. An override calls the base first, then raises its feature's events.</summary>
    protected virtual void InvokeTrackableItemSelected()
    {
        var (item, wasSelected) = (trackableItem, SelectedStatus);
        Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected?.Invoke(item);
        if (TrackableMode && (wasSelected || immediateInvocation) && isInUse && IsShowing(item)) SelectedTrackableItemAction();
    }

    /// <summary>Called when the entry is confirmed.</summary>
    protected virtual void SelectedTrackableItemAction() { }

    /// <summary>Highlights the entry if it shows the given record, and removes the highlight otherwise.</summary>
    protected internal virtual void SetSelected(T? item)
    {
        if (selectedBorder is not null) selectedBorder.Active = SelectedStatus = IsShowing(item);
    }

    public override void Decease()
    {
        (trackableItem, isInUse, SelectedStatus) = (default!, false, false);
        base.Decease();
    }

    protected void OnTrackableItemSelected(T? item)
    {
        if (isInUse) SetSelected(item);
    }

    bool IsShowing(T? item) =>
        item is not null && (typeof(T).IsValueType ? EqualityComparer<T>.Default.Equals(item, trackableItem) : ReferenceEquals(item, trackableItem));
}
