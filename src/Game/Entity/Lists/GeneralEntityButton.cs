namespace Game;

/// <summary>One selection for all entries of a class, in whatever list they stand.</summary>
public sealed class GeneralEntityButtonEvents<T, TButton> : IEventProvider
{
    /// <summary>Selects a record, also from code. Nothing (for numbers 0) clears the selection.</summary>
    public EVEvent<T?>? TrackableItemSelected;
}

/// <summary>
/// An entry of a list; it shows one record. The first tap selects it, a tap on the selected one confirms.
/// </summary>
/// <typeparam name="T">The record: compared as an object, a number by its value. With a question mark there are free places.</typeparam>
/// <typeparam name="TButton">The class of the entry itself.</typeparam>
public abstract class GeneralEntityButton<T, TButton> : PoolObjectTemplate where TButton : GeneralEntityButton<T, TButton>
{
    bool isInUse;

    /// <summary>What is tapped: usually the button on the entry itself, which is found.</summary>
    public Button? button { get; set; }

    /// <summary>The mark of the selected one: usually the kit's SelectedBorder or SelectedRow, which is found. Without it an entry is never selected.</summary>
    public SceneObject? selectedBorder { get; set; }

    /// <summary>When false, the entry can only be looked at. A subclass may decide for each record, before it calls <see cref="Setup"/>.</summary>
    public bool initiallyInteractable { get; set; } = true;

    /// <summary>The first tap confirms as well.</summary>
    public bool immediateInvocation { get; init; }

    /// <summary>It is the selected one, and it is in a list: what a button beside the list is meant for.</summary>
    public bool SelectedStatus { get; protected set; }

    /// <summary>
    /// Off while a list that has been filled anew selects the same place again. Whatever leaves the screen or costs something
    /// as soon as an entry is selected asks for it first.
    /// </summary>
    public bool TrackableMode { get; set; } = true;

    /// <summary>What is shown; in the pool and in a free place nothing.</summary>
    protected internal T trackableItem { get; private set; } = default!;

    /// <summary>Here a subclass begins to hear whatever it wants to hear; in the pool it has no record and is not selected.</summary>
    protected override void Created()
    {
        button ??= Owner.Find<Button>();
        selectedBorder ??= Owner.Children.FirstOrDefault(child => child.Name == nameof(selectedBorder));
        Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected += OnTrackableItemSelected;
    }

    protected override void Destroyed() => Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected -= OnTrackableItemSelected;

    /// <summary>Shows a record. Subclasses fill in their texts and pictures.</summary>
    public virtual void Setup(T item)
    {
        (trackableItem, isInUse) = (item, true);
        button?.Click.RemoveAllListeners();
        button?.Interactable = initiallyInteractable;
        if (initiallyInteractable) button?.Click.AddListener(TrackableItemSelected);
        SetSelected(default);
    }

    /// <summary>Does what a tap does.</summary>
    public void TrackableItemSelected()
    {
        if (trackableItem is not null) InvokeTrackableItemSelected();
    }

    /// <summary>
    /// The entry becomes the selected one: by a tap, or because its list has been filled anew. Afterwards a subclass may tell its
    /// feature.
    /// </summary>
    protected virtual void InvokeTrackableItemSelected()
    {
        var (item, wasSelected) = (trackableItem, SelectedStatus);
        Events<GeneralEntityButtonEvents<T, TButton>>().TrackableItemSelected?.Invoke(item);
        if (TrackableMode && (wasSelected || immediateInvocation) && isInUse && IsShowing(item)) SelectedTrackableItemAction();
    }

    /// <summary>What a confirming tap does.</summary>
    protected virtual void SelectedTrackableItemAction() { }

    /// <summary>Marks the entry when this is its record, and takes the mark off otherwise.</summary>
    protected internal virtual void SetSelected(T? item)
    {
        if (selectedBorder is not null) selectedBorder.Active = SelectedStatus = IsShowing(item);
    }

    public override void Decease()
    {
        (trackableItem, isInUse, SelectedStatus) = (default!, false, false);
        base.Decease();
    }

    void OnTrackableItemSelected(T? item)
    {
        if (isInUse) SetSelected(item);
    }

    bool IsShowing(T? item) =>
        item is not null && (typeof(T).IsValueType ? EqualityComparer<T>.Default.Equals(item, trackableItem) : ReferenceEquals(item, trackableItem));
}
