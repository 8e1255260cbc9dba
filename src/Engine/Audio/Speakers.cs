/*
 * Runs one background thread that opens the audio device, sets its gain and refills the voices,
 * while other threads only change flags or the voice list and call Wake. Each pass of the loop
 * opens a device if one may be found, feeds the voices, then sleeps. Dispose ends the loop and
 * waits for the thread to clean up.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Owns the sound device and the audio thread that feeds it. Without a device the game is silent until one is plugged in.</summary>
public sealed unsafe class Speakers : IDisposable
{
    /// <summary>
    /// In milliseconds. Must stay well below the half second that a voice buffers, or playback
    /// would have gaps.
    /// </summary>
    const int FeedingInterval = 100;

    readonly AutoResetEvent wakeUp = new(false);
    readonly Thread thread;
    SDL_AudioDeviceID device;
    Voice[] voices = [];
    volatile bool isClosing;
    volatile bool isMuted;
    volatile bool mayFindDevice = true;

    public Speakers()
    {
        thread = new Thread(Run) { Name = "Speakers", IsBackground = true };
        thread.Start();
        Current = this;
    }

    /// <summary>The open speakers; null in tests and tools.</summary>
    public static Speakers? Current { get; private set; }

    /// <summary>Silences the output without pausing playback.</summary>
    public bool IsMuted
    {
        get => isMuted;
        set
        {
            if (value == isMuted) return;
            isMuted = value;
            Wake();
        }
    }

    internal Voice AddVoice()
    {
        var voice = new Voice(this);
        // The array is replaced, never altered, so Feed can loop over it without the lock while
        // voices come and go. The lock keeps AddVoice and Remove from losing each other's change.
        lock (wakeUp) voices = [.. voices, voice];
        return voice;
    }

    internal void Wake() => wakeUp.Set();

    internal void LookForDevice()
    {
        mayFindDevice = true;
        Wake();
    }

    void Run()
    {
        // Opening a device and decoding both take longer than a frame, hence this thread.
        if (SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is null && PulseAudio.MayLackOutput()) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "alsa"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Log.Info($"No sound: {SDL_GetError()}");
        while (!isClosing)
        {
            if (device == 0 && mayFindDevice) Open();
            SDL_SetAudioDeviceGain(device, isMuted ? 0 : 1);
            // A Set that arrives during the pass is remembered, so the wait returns at once and no
            // request is missed.
            wakeUp.WaitOne(Feed() ? FeedingInterval : Timeout.Infinite);
        }
        foreach (var voice in voices) voice.Close();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    void Open()
    {
        // Cleared before opening, so that a LookForDevice call made meanwhile leads to another
        // try.
        mayFindDevice = false;
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0) Log.Info($"No sound: {SDL_GetError()}");
    }

    bool Feed()
    {
        var isBusy = false;
        foreach (var voice in voices)
        {
            if (voice.IsDisposed) Remove(voice);
            else if (device == 0) voice.DropUnlessLooping();
            else isBusy |= voice.Feed(device);
        }
        return isBusy;
    }

    void Remove(Voice voice)
    {
        voice.Close();
        lock (wakeUp) voices = [.. voices.Where(other => other != voice)];
    }

    public void Dispose()
    {
        Current = null;
        // Must precede Wake, or the thread could check the flag too early and sleep forever.
        isClosing = true;
        Wake();
        thread.Join();
        wakeUp.Dispose();
    }
}
