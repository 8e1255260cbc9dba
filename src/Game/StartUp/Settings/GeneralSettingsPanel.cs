namespace Game;

/// <summary>The volumes and the notifications. Muting keeps the sliders' positions.</summary>
public sealed class GeneralSettingsPanel : GameComponent
{
    const string muteStatusKey = "MuteStatus", musicSliderKey = "MusicSliderVolumeValue", sfxSliderKey = "SFXSliderVolumeValue";

    public required Slider musicVolume { get; init; }
    public required Slider sfxVolume { get; init; }
    public required Button muteButton { get; init; }
    public required Image muteButtonImage { get; init; }
    public required SceneObject pushNotificationsActivator { get; init; }
    public required Toggle pushNotificationsToggle { get; init; }

    static UniversalAudioPlayer Audio => Service<UniversalAudioPlayer>();
    static Preferences Preferences => Service<Preferences>();

    static bool IsMuted => Preferences.GetInt(muteStatusKey) != 0;
    bool AreBothZero => musicVolume.Value == 0 && sfxVolume.Value == 0;

    protected override void Created()
    {
        musicVolume.Changed.AddListener(SetMusicVolume);
        sfxVolume.Changed.AddListener(SetSFXVolume);
        sfxVolume.Released.AddListener(() => Events<SettingsWindowEvents>().SoundVolumeChosen?.Invoke());
        muteButton.Click.AddListener(OnMuteButtonClicked);
        pushNotificationsToggle.Changed.AddListener(isOn => Service<MessagingService>().IsPermitted = isOn);
        pushNotificationsActivator.Active = Service<ConfigurationManager>().Get<ReleaseFeatures>().PushNotificationsFeature;
    }

    public void Setup()
    {
        musicVolume.SetQuietly(Preferences.GetFloat(musicSliderKey, Audio.GetMusicVolume()));
        sfxVolume.SetQuietly(Preferences.GetFloat(sfxSliderKey, Audio.GetSFXVolume()));
        SetMuteStatus(IsMuted);
        pushNotificationsToggle.SetQuietly(Service<MessagingService>().IsPermitted);
    }

    void SetMusicVolume(float value)
    {
        SetMuteStatus(AreBothZero);
        Audio.SetMusicVolume(value);
        Preferences.SetFloat(musicSliderKey, value);
    }

    void SetSFXVolume(float value)
    {
        SetMuteStatus(AreBothZero);
        Audio.SetSFXVolume(value);
        Preferences.SetFloat(sfxSliderKey, value);
    }

    void OnMuteButtonClicked()
    {
        // Store the positions first: a slider without a stored position shows the current volume, which is about to become 0.
        Preferences.SetFloat(musicSliderKey, musicVolume.Value);
        Preferences.SetFloat(sfxSliderKey, sfxVolume.Value);
        SetMuteStatus(!IsMuted);
        Audio.SetMusicVolume(IsMuted ? 0 : musicVolume.Value);
        Audio.SetSFXVolume(IsMuted ? 0 : sfxVolume.Value);
    }

    void SetMuteStatus(bool on)
    {
        Preferences.SetInt(muteStatusKey, on ? 1 : 0);
        muteButtonImage.Picture = on ? Art.Ui.Icons.SoundOff : Art.Ui.Icons.SoundOn;
    }
}
