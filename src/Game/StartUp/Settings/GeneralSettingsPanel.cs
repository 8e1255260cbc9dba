namespace Game;

/// <summary>Music and sounds. Who mutes both finds the sliders where they were.</summary>
public sealed class GeneralSettingsPanel : GameComponent
{
    const string muteStatusKey = "MuteStatus", musicSliderKey = "MusicSliderVolumeValue", sfxSliderKey = "SFXSliderVolumeValue";

    public required Slider musicVolume { get; init; }
    public required Slider sfxVolume { get; init; }
    public required Button muteButton { get; init; }
    public required Image muteButtonImage { get; init; }
    public required SceneObject pushNotifications { get; init; }

    static UniversalAudioPlayer Player => Service<UniversalAudioPlayer>();
    static Preferences Device => Service<Preferences>();

    static bool IsMuted => Device.GetInt(muteStatusKey) != 0;
    bool AreBothZero => musicVolume.Value == 0 && sfxVolume.Value == 0;

    protected override void Created()
    {
        musicVolume.Changed.AddListener(SetMusicVolume);
        sfxVolume.Changed.AddListener(SetSFXVolume);
        muteButton.Click.AddListener(OnMuteButtonClicked);
        pushNotifications.Active = Service<ConfigurationManager>().Get<ReleaseFeatures>().PushNotificationsFeature;
        Events<SettingsWindowEvents>().OpenSettingsWindow += Setup;
    }

    void Setup()
    {
        musicVolume.SetQuietly(Device.GetFloat(musicSliderKey, Player.GetMusicVolume()));
        sfxVolume.SetQuietly(Device.GetFloat(sfxSliderKey, Player.GetSFXVolume()));
        SetMuteStatus(IsMuted);
    }

    void SetMusicVolume(float value)
    {
        SetMuteStatus(AreBothZero);
        Player.SetMusicVolume(value);
        Device.SetFloat(musicSliderKey, value);
    }

    void SetSFXVolume(float value)
    {
        SetMuteStatus(AreBothZero);
        Player.SetSFXVolume(value);
        Device.SetFloat(sfxSliderKey, value);
    }

    void OnMuteButtonClicked()
    {
        // A slider that was never moved would follow the volume to 0, and there would be nothing to come back to.
        Device.SetFloat(musicSliderKey, musicVolume.Value);
        Device.SetFloat(sfxSliderKey, sfxVolume.Value);
        SetMuteStatus(!IsMuted);
        Player.SetMusicVolume(IsMuted ? 0 : musicVolume.Value);
        Player.SetSFXVolume(IsMuted ? 0 : sfxVolume.Value);
    }

    void SetMuteStatus(bool on)
    {
        Device.SetInt(muteStatusKey, on ? 1 : 0);
        muteButtonImage.Picture = on ? Art.Ui.Icons.SoundOff : Art.Ui.Icons.SoundOn;
    }
}
