namespace Game;

/// <summary>Plays the sound effects that <see cref="AudioBindings"/> binds to events.</summary>
public sealed class SFXEventSubscriber() : AudioEventSubscriber<SFXTrackEnum>("SFX", settings => settings.sfx, audio => audio.PlaySFX);

/// <summary>Plays the music that <see cref="AudioBindings"/> binds to events.</summary>
public sealed class MusicEventSubscriber() : AudioEventSubscriber<MusicTrackEnum>("music", settings => settings.music, audio => audio.PlayMusic);

public sealed record AudioEventDescriptor<TTrack>(TTrack track) : EventDescriptor;

/// <summary>Requests a track whenever an event bound to it is raised, so that features need no audio code.</summary>
public abstract class AudioEventSubscriber<TTrack>(
    string kind, Func<AudioBindings, Dictionary<TTrack, string[]>> bindings, Func<AudioEvents, EVEvent<TTrack>?> request)
    : EventSubscriber<AudioEventDescriptor<TTrack>> where TTrack : struct, Enum
{
    readonly HashSet<string> unknown = [];

    protected override void Created()
    {
        var descriptors = Describe(bindings(Service<UniversalSOProvider>().Get<AudioBindings>())).ToList();
        CheckDistinctDescriptors(descriptors);
        SubscribeToEvents(descriptors);
        if (unknown.Count > 0) Log.Info($"[{GetType().Name}.{nameof(SubscribeToEvent)}] Silent: {string.Join(", ", unknown)}");
    }

    protected override EventHandler CreateEventHandler(AudioEventDescriptor<TTrack> descriptor) =>
        new AudioEventHandler(() => request(Events<AudioEvents>())?.Invoke(descriptor.track), FindOpening(descriptor));

    /// <summary>Collects unknown event names for one info line: they may belong to features that are not built yet.</summary>
    protected override void LogUnknownEvent(string line) => unknown.Add(line);

    static IEnumerable<AudioEventDescriptor<TTrack>> Describe(Dictionary<TTrack, string[]> bindings) =>
        from binding in bindings
        from name in binding.Value
        let dot = name.IndexOf('.')
        select new AudioEventDescriptor<TTrack>(binding.Key) { eventRealm = name[..Math.Max(0, dot)], eventName = name[(dot + 1)..] };

    static NamedEvent? FindOpening(EventDescriptor closing)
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

    void CheckDistinctDescriptors(List<AudioEventDescriptor<TTrack>> descriptors)
    {
        foreach (var same in descriptors.GroupBy(descriptor => (descriptor.eventRealm, descriptor.eventName)))
            foreach (var other in same.Skip(1))
                Log.Warning(
                    $"[{GetType().Name}.{nameof(CheckDistinctDescriptors)}] WARNING: Different {kind} for single event: " +
                    $"{other.eventRealm}.{other.eventName} -> ({same.First().track}, {other.track})");
    }

    /// <summary>Leaving a screen raises the close events of all its windows, open or not: those play only for a window that was open.</summary>
    sealed class AudioEventHandler : EventHandler
    {
        readonly Action play;
        readonly bool needsOpenWindow;
        bool isWindowOpen;

        /// <param name="opening">The event that opens the window, if the handled event closes one.</param>
        public AudioEventHandler(Action play, NamedEvent? opening)
        {
            (this.play, needsOpenWindow) = (play, opening is not null);
            opening?.AddHandler(() => isWindowOpen = true);
        }

        protected override void HandleEvent()
        {
            if (isWindowOpen || !needsOpenWindow) play();
            isWindowOpen = false;
        }
    }
}
