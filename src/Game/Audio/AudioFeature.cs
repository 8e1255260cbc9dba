/*
 * Loads the sound tables once, when the services are built, and hands them to the manager that
 * answers audio requests.
 */
namespace Game;

sealed class AudioFeature : Feature
{
    public override IPart[] Services()
    {
        var (music, sfx) = AudioTracks.Load();
        return
        [
            new UniversalAudioPlayerComponent(), new AudioManager { musicTracks = music, sfxTracks = sfx },
            new SpecialEventsSplitter(), new AudioEventsSubscriber()
        ];
    }
}
