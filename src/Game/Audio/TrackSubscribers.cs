namespace Game;

public sealed record SFXEventDescriptor : EventDescriptor
{
    public SFXTrackEnum sfxType { get; init; }
}

public sealed record MusicEventDescriptor : EventDescriptor
{
    public MusicTrackEnum musicType { get; init; }
}

/// <summary>Requests a sound effect whenever an event bound to it is raised.</summary>
public sealed class SFXEventSubscriber : TrackSubscriber<SFXEventDescriptor>
{
    public SFXEventDescriptor[] sfxDescriptors { get; init; } = [];

    protected override void Created() => Subscribe(sfxDescriptors, "SFX", descriptor => descriptor.sfxType);

    protected override EventHandler CreateEventHandler(SFXEventDescriptor descriptor) =>
        new SFXEventHandler(FindOpening(descriptor)) { contextSFXType = descriptor.sfxType };

    sealed class SFXEventHandler(NamedEvent? opening) : TrackHandler(opening)
    {
        public SFXTrackEnum contextSFXType { get; init; }

        protected override void Play() => Events<AudioEvents>().PlaySFX?.Invoke(contextSFXType);
    }
}

/// <summary>Requests a music track whenever an event bound to it is raised.</summary>
public sealed class MusicEventSubscriber : TrackSubscriber<MusicEventDescriptor>
{
    public MusicEventDescriptor[] musicDescriptors { get; init; } = [];

    protected override void Created() => Subscribe(musicDescriptors, "music", descriptor => descriptor.musicType);

    protected override EventHandler CreateEventHandler(MusicEventDescriptor descriptor) =>
        new MusicEventHandler(FindOpening(descriptor)) { contextMusicType = descriptor.musicType };

    sealed class MusicEventHandler(NamedEvent? opening) : TrackHandler(opening)
    {
        public MusicTrackEnum contextMusicType { get; init; }

        protected override void Play() => Events<AudioEvents>().PlayMusic?.Invoke(contextMusicType);
    }
}

/// <summary>What effects and music have in common when events request them.</summary>
public abstract class TrackSubscriber<TDescriptor> : EventSubscriber<TDescriptor> where TDescriptor : EventDescriptor
{
    protected void Subscribe(TDescriptor[] descriptors, string kind, Func<TDescriptor, Enum> trackOf)
    {
        CheckDistinctDescriptors(descriptors, kind, trackOf);
        SubscribeToEvents(descriptors);
    }

    void CheckDistinctDescriptors(TDescriptor[] descriptors, string kind, Func<TDescriptor, Enum> trackOf)
    {
        foreach (var same in descriptors.GroupBy(descriptor => (descriptor.eventRealm, descriptor.eventName)))
            foreach (var other in same.Skip(1))
                Log.Warning(
                    $"[{GetType().Name}.{nameof(CheckDistinctDescriptors)}] WARNING: Different {kind} for single event: " +
                    $"{other.eventRealm}.{other.eventName} -> ({trackOf(same.First())}, {trackOf(other)})");
    }

    /// <summary>Returns the event that opens the window which the described event closes, or null if it closes none.</summary>
    protected static NamedEvent? FindOpening(EventDescriptor closing)
    {
        // The opening and closing events of these windows do not go by the same name.
        var (realm, name) = (closing.eventRealm, closing.eventName) switch
        {
            (_, "CloseItemWindow") => (closing.eventRealm, "OpenItemManipulationWindow"),
            (_, "CloseAlienAccountInfoWindow") => (nameof(ExploreAccountEvents), "OpenAlienAccountInfoWindow"),
            (_, "VadazareWithdrawWindowClose") => (closing.eventRealm, "VadazareWithdrawWindowOpen"),
            var (events, close) when close.StartsWith("Close") => (events, "Open" + close["Close".Length..]),
            _ => ("", ""),
        };
        return Registry.FindEventGroup(realm)?.Invoke(name);
    }

    /// <summary>Leaving a screen raises the close events of all its windows, open or not: those play only for a window that was open.</summary>
    protected abstract class TrackHandler : EventHandler
    {
        readonly bool needsOpenWindow;
        bool isWindowOpen;

        /// <param name="opening">The event that opens the window, if the handled event closes one.</param>
        protected TrackHandler(NamedEvent? opening)
        {
            needsOpenWindow = opening is not null;
            opening?.AddHandler(() => isWindowOpen = true);
        }

        protected abstract void Play();

        protected override void HandleEvent()
        {
            if (isWindowOpen || !needsOpenWindow) Play();
            isWindowOpen = false;
        }
    }
}
