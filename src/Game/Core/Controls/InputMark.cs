using SkiaSharp;

namespace Game;

/// <summary>Marks a <see cref="Kit.CheckedInput"/> in red, on request or when its text has been wrong for a moment.</summary>
public sealed class InputMark : GameComponent
{
    Routine? marking;

    /// <summary>Seconds until a field that is being typed into is marked.</summary>
    public float verificationDelay { get; init; } = 2;

    public bool IsWrong => Frame.Color == Skin.Wrong;

    Patch Frame => field ??= Owner.All<Patch>().First();

    public void Set(bool correct)
    {
        marking?.Stop();
        Frame.Color = correct ? SKColors.Transparent : Skin.Wrong;
    }

    /// <summary>For a field that may still be finished: marks it only if it stays as it is.</summary>
    /// <param name="mark">Calls <see cref="Set"/> for a window that does more than that whenever the mark changes.</param>
    public void Typed(bool correct, Action<bool>? mark = null)
    {
        marking?.Stop();
        mark ??= Set;
        if (correct) mark(true);
        else marking = StartRoutine(MarkLater(mark));
    }

    IEnumerator<Wait> MarkLater(Action<bool> mark)
    {
        yield return Wait.Seconds(verificationDelay);
        mark(false);
    }
}

/// <summary>Reports each change of the input field on its object.</summary>
public abstract class InputReporter<TEvents>(Action<TEvents> changed) : GameComponent where TEvents : class, IEventProvider, new()
{
    protected override void Created()
    {
        var input = Owner.Get<InputField>();
        input.Changed.RemoveAllListeners();
        input.Changed.AddListener(_ => changed(Events<TEvents>()));
    }
}
