using System.Numerics;

namespace Tests;

/// <summary>Base of tests that run an empty scene and record its callbacks and log lines.</summary>
public abstract class SceneTest : IDisposable
{
    readonly LogRecorder log = new();

    protected SceneTest() => Language.Use("en"); // an earlier test may have changed the language

    protected Scene Scene { get; } = new(new Display());
    protected List<string> Heard { get; } = [];
    protected List<string> Logged => log.Lines;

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
        log.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Records each of its lifecycle callbacks.</summary>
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

    /// <summary>An empty component on which a test starts routines and tweens.</summary>
    protected sealed class Host : Component;

    protected static SceneObject Scaled(SceneObject item, Vector3 scale)
    {
        item.Transform.LocalScale = scale;
        return item;
    }
}
