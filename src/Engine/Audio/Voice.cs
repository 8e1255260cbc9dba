using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One audio stream to the sound device. The main thread only posts requests; the audio thread reads and decodes the files.</summary>
sealed unsafe class Voice(Speakers speakers) : IDisposable
{
    /// <summary>How much audio is decoded ahead of playback, in seconds.</summary>
    const float BufferSeconds = 0.5f;

    readonly Lock gate = new();
    SDL_AudioStream* stream;
    volatile Request? wanted;
    float volume = 1;

    // Only the audio thread uses these two fields.
    Request? served;
    IEnumerator<ArraySegment<float>>? pieces;

    public bool IsDisposed { get; private set; }

    public void Play(AudioClip clip, bool loops) => SetRequest(new Request(clip) { Loops = loops });

    public void Stop() => SetRequest(null);

    public void SetLoop(bool loops) => wanted?.Loops = loops;

    public void SetVolume(float value)
    {
        lock (gate)
        {
            volume = value;
            if (stream != null) SDL_SetAudioStreamGain(stream, value);
        }
    }

    /// <summary>Refills the stream. Returns false if there is nothing more to do until the next request.</summary>
    public bool Feed(SDL_AudioDeviceID device)
    {
        var request = wanted;
        if (request != served) Begin(request);
        if (request is null) return false;
        try
        {
            if (stream == null) Connect(device, request.Clip);
            while (SDL_GetAudioStreamQueued(stream) < BufferSeconds * request.Clip.Rate * request.Clip.Channels * sizeof(float))
            {
                if (wanted != request) return true; // a replaced request queues nothing, so the loop would never end
                if (pieces!.MoveNext() || request.Loops && BeginAgain(request)) Put(request, pieces.Current);
                else return Finish(request);
            }
            return true;
        }
        catch (Exception fault)
        {
            request.Clip.MarkBroken(fault);
            return Finish(request);
        }
    }

    /// <summary>Drops the request unless it loops. Called while there is no device, so that old effects don't play when one appears.</summary>
    public void DropUnlessLooping()
    {
        if (wanted is { Loops: false } missed) Finish(missed);
    }

    void SetRequest(Request? request)
    {
        lock (gate)
        {
            if (request is null && wanted is null) return;
            wanted = request;
            if (stream != null) SDL_ClearAudioStream(stream);
        }
        speakers.Wake();
    }

    void Begin(Request? request)
    {
        pieces?.Dispose();
        pieces = request?.Clip.Decode().GetEnumerator();
        served = request;
    }

    bool BeginAgain(Request request)
    {
        Begin(request);
        return pieces!.MoveNext();
    }

    void Connect(SDL_AudioDeviceID device, AudioClip clip)
    {
        lock (gate)
        {
            var format = FormatOf(clip);
            stream = SDL_CreateAudioStream(&format, null);
            if (stream == null) throw new InvalidOperationException(SDL_GetError());
            SDL_SetAudioStreamGain(stream, volume);
            SDL_BindAudioStream(device, stream);
        }
    }

    void Put(Request request, ArraySegment<float> piece)
    {
        lock (gate)
        {
            if (wanted != request) return;
            var format = FormatOf(request.Clip);
            SDL_SetAudioStreamFormat(stream, &format, null);
            fixed (float* samples = piece.AsSpan()) SDL_PutAudioStreamData(stream, (nint)samples, piece.Count * sizeof(float));
        }
    }

    bool Finish(Request request)
    {
        lock (gate)
        {
            if (wanted != request) return true;
            wanted = null;
            if (stream != null) SDL_FlushAudioStream(stream);
            return false;
        }
    }

    static SDL_AudioSpec FormatOf(AudioClip clip) => new() { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.Rate };

    /// <summary>Only marks the voice as disposed: the audio thread may still be using the stream, and closes it later.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        Stop();
        speakers.Wake();
    }

    public void Close()
    {
        Begin(null);
        lock (gate)
        {
            if (stream != null) SDL_DestroyAudioStream(stream);
            stream = null;
        }
    }

    sealed class Request(AudioClip clip)
    {
        public AudioClip Clip { get; } = clip;
        public volatile bool Loops;
    }
}
