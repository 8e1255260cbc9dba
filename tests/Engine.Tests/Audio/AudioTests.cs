/*
 * Checks how an AudioSource keeps time, loops, stops and reports clips it cannot read, and what
 * Speakers put out. The timing tests open no speakers and step the scene's clock with Frame, so
 * they need not wait for the sound. The two speaker tests name an SDL driver by hint before they
 * create Speakers, then play in real time. Errors reach the list through the log event, which the
 * constructor subscribes to and Dispose must leave again.
 */
using System.Runtime.InteropServices;
using SDL;

namespace Tests;

public sealed class AudioTests : IDisposable
{
    const string Gurgle = "sfx/CauldronGurgle.ogg";
    const float GurgleTime = 1.6f;

    /// <summary>Bytes of output, about half a second: longer than any pause in the clip.</summary>
    const int SilenceLength = 100_000;

    readonly AudioSource source = new();
    readonly List<string> errors = [];
    readonly Scene scene;

    public AudioTests()
    {
        scene = new Scene().Load(new SceneObject("player")[source]);
        Log.Written += Listen;
    }

    [Fact]
    public void A_clip_takes_its_time_also_when_nobody_listens()
    {
        source.Play();
        Assert.False(source.IsPlaying);

        source.Clip = AudioClip.Find(Gurgle);
        Assert.Equal(GurgleTime, source.Clip.Length, 1);
        source.Play();
        scene.Frame(1.5);
        Assert.True(source.IsPlaying);
        // Playing again starts the clip anew: at the next check 3 s have passed in all, but only
        // 1.5 s of this run, and 0.2 s more go beyond its 1.6 s.
        source.Play();
        scene.Frame(1.5);
        Assert.True(source.IsPlaying);
        scene.Frame(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped_or_ends_its_round()
    {
        (source.Clip, source.Loop) = (AudioClip.Find(Gurgle), true);
        source.Play();
        scene.Frame(2);
        (source.Clip, source.Loop) = (null, false);
        // The loop is 0.4 s into its second round (2 - 1.6), so 1.1 s more make 1.5 s and the next
        // 0.2 s pass the end. Clearing the clip does not cut off the round in progress.
        scene.Frame(1.1);
        Assert.True(source.IsPlaying);
        scene.Frame(0.2);
        Assert.False(source.IsPlaying);

        (source.Clip, source.Loop) = (AudioClip.Find(Gurgle), true);
        source.Play();
        source.Stop();
        Assert.False(source.IsPlaying);
    }

    [Theory, InlineData("sfx/Missing.ogg"), InlineData("../Engine.dll")]
    public void A_clip_that_cannot_be_read_is_logged_once_and_lasts_no_time(string path)
    {
        source.Clip = AudioClip.Find(path);
        source.Play();
        source.Play();
        Assert.False(source.IsPlaying);
        Assert.Contains(path, Assert.Single(errors));
    }

    [Fact]
    public void The_speakers_get_what_is_played_and_nothing_else()
    {
        var heard = Path.GetTempFileName();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
        using (new Speakers())
        {
            (source.Clip, source.Loop) = (AudioClip.Find(Gurgle), true);
            source.Play();
            WaitFor(() => Loudest(heard, 0) > 1000);
            source.Stop();
            var stoppedAt = new FileInfo(heard).Length;
            // The silent stretch must begin after the stop, so the file has to grow by more than
            // SilenceLength first; sound still buffered at the stop may come before it.
            WaitFor(() => new FileInfo(heard).Length - SilenceLength is var tail && tail > stoppedAt && Loudest(heard, tail) == 0);
            source.Owner.Destroy();
        }
        File.Delete(heard);
    }

    [Fact]
    public void The_speakers_can_be_closed_whatever_was_stopped_while_they_were_fed()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        var speakers = new Speakers();
        for (var round = 0; round < 200; round++)
        {
            (source.Clip, source.Loop) = (AudioClip.Find(Gurgle), true);
            source.Play();
            // The pause grows from 0 to 99,500 spins, so that the stop meets the feeding thread at
            // ever different moments.
            Thread.SpinWait(500 * round);
            source.Stop();
        }
        // Closing on a thread of its own turns a deadlock into a failed Join, and a background
        // thread does not keep the process alive.
        var closing = new Thread(speakers.Dispose) { IsBackground = true };
        closing.Start();
        Assert.True(closing.Join(HangGuard.Limit), "The thread of the speakers never ends");
    }

    static int Loudest(string file, long from)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        // Cuts to whole 16-bit samples, since the file may be read in the middle of a write; a
        // start beyond the end gives an empty array.
        var samples = new byte[(int)Math.Max(0, stream.Length - from) & ~1];
        stream.Position = from & ~1;
        stream.ReadExactly(samples);
        // Widened to int first, because Math.Abs throws for the short -32768. With no samples the
        // result is 0.
        return MemoryMarshal.Cast<byte, short>(samples).ToArray().Select(sample => Math.Abs((int)sample)).DefaultIfEmpty().Max();
    }

    static void WaitFor(Func<bool> condition) => HangGuard.RepeatUntil(condition, static () => Thread.Sleep(20));

    void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error) errors.Add(line);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        scene.Dispose();
    }
}
