namespace Game;

/// <summary>Lets events be heard as <see cref="AudioBindings"/> lists them, so that features need no audio code.</summary>
public sealed class AudioEventsSubscriber : GameComponent
{
    protected override void Created()
    {
        var bindings = Service<UniversalSOProvider>().Get<AudioBindings>();
        _ = Owner
        [
            new SFXEventSubscriber { sfxDescriptors = Describe(bindings.sfx, track => new SFXEventDescriptor { sfxType = track }) },
            new MusicEventSubscriber { musicDescriptors = Describe(bindings.music, track => new MusicEventDescriptor { musicType = track }) }
        ];
    }

    static TDescriptor[] Describe<TTrack, TDescriptor>(Dictionary<TTrack, string[]> bindings, Func<TTrack, TDescriptor> describe)
        where TTrack : notnull where TDescriptor : EventDescriptor =>
    [
        .. from binding in bindings
           from name in binding.Value
           let dot = name.IndexOf('.')
           select describe(binding.Key) with { eventRealm = name[..Math.Max(0, dot)], eventName = name[(dot + 1)..] }
    ];
}

/// <summary>Marks events that players are meant to hear: a test fails while <see cref="AudioBindings"/> names no track for one of them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AudioBindingAttribute : Attribute;
