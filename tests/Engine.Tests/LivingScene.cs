using System.Numerics;

// Drawing shares its paints: a game draws on one thread only.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>An empty scene to put things into, and what they say and log while it runs.</summary>
public abstract class LivingScene : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;

    protected LivingScene()
    {
        Language.Use("en"); // the test before may have spoken another one
        Log.Written += Listen;
    }

    protected Scene Scene { get; } = new(new Display());
    protected List<string> Heard { get; } = [];

    /// <summary>The first line of each error and warning.</summary>
    protected List<string> Logged { get; } = [];

    protected SceneObject Load(string name, params ReadOnlySpan<IPart> parts)
    {
        var item = new SceneObject(name)[parts];
        Scene.Load(item);
        return item;
    }

    protected void Frames(int count, double seconds = 0.02)
    {
        for (var i = 0; i < count; i++) Scene.Frame(seconds);
    }

    protected void Expect(params string[] heard)
    {
        Assert.Equal(heard, Heard);
        Heard.Clear();
    }

    public virtual void Dispose()
    {
        Scene.Dispose();
        Log.Written -= Listen;
        GC.SuppressFinalize(this);
    }

    /// <summary>What is left over from other tests comes on other threads.</summary>
    void Listen(LogLevel level, string line)
    {
        if (level != LogLevel.Info && Environment.CurrentManagedThreadId == thread) Logged.Add(line.Split('\n')[0]);
    }

    /// <summary>Says which of its steps run.</summary>
    protected sealed class Probe(List<string> heard, string name) : Component, IFirstStep, IEnableStep, IFrameStep
    {
        public Action? OnCreated { get; init; }
        public Action? OnFrame { get; set; }

        protected override void Created()
        {
            heard.Add($"{name} created");
            OnCreated?.Invoke();
        }

        protected override void Destroyed() => heard.Add($"{name} destroyed");

        void IEnableStep.EnableStep() => heard.Add($"{name} enabled");
        void IFirstStep.FirstStep() => heard.Add($"{name} first");

        void IFrameStep.FrameStep()
        {
            heard.Add($"{name} frame");
            OnFrame?.Invoke();
        }
    }

    /// <summary>Only hosts what a test does.</summary>
    protected sealed class Host : Component;

    protected static SceneObject Scaled(SceneObject item, Vector3 scale)
    {
        item.Transform.LocalScale = scale;
        return item;
    }
}
