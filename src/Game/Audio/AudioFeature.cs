namespace Game;

sealed class AudioFeature : Feature
{
    public override IPart[] Services() =>
        [new UniversalAudioPlayer(), new AudioManager(), new SpecialEventsSplitter(), new SFXEventSubscriber(), new MusicEventSubscriber()];
}
