/*
 * Tests routines, which are iterators that a Host runs step by step and that yield a Wait to say
 * when they go on. The constructor loads one host on "item" below "above", and the tests start
 * routines on it, advance frames and compare Heard after each stretch. They cover the frame in
 * which each kind of wait ends, the events that end a routine early, and faults inside one.
 */
namespace Tests;

public sealed class RoutineTests : SceneTest
{
    readonly Host host = new();

    public RoutineTests() => Load("above", new SceneObject("item")[host]);

    /// <summary>
    /// Looked up anew at each use, so after a change of parent it means the new one.
    /// </summary>
    SceneObject Above => host.Owner.Parent!;

    [Fact]
    public void Every_wait_ends_in_its_frame()
    {
        var (isOpen, answer, other) = (false, new TaskCompletionSource(), host.StartRoutine(Sleep(0.05f)));
        host.StartRoutine(Steps());
        // StartRoutine runs the first step at once, before any frame.
        Expect("begins");
        Frames(1);
        Expect("next frame");
        Frames(1);
        Expect("no seconds");
        // The wait of 0.099 seconds ends in the fifth frame, since four are too short. Staying
        // just below a tenth keeps a rounding error from costing a sixth.
        Frames(4);
        Expect();
        Frames(1);
        Expect("a tenth");
        Frames(3);
        isOpen = true;
        Frames(1);
        Expect("open");
        // A failed task ends the wait like a completed one, and its exception is not logged.
        answer.SetException(new InvalidOperationException("refused"));
        Frames(1);
        Expect("answered");
        Assert.False(other.IsRunning);
        Frames(1);
        // Waiting for a routine that is already over still takes until the next frame. The 100,000
        // empty nested routines then finish within that frame, so they may neither cost a frame
        // each nor pile up on the stack.
        Expect("other over", "inner", "outer");
        Assert.Empty(Logged);

        IEnumerator<Wait> Steps()
        {
            Heard.Add("begins");
            yield return Wait.Frame;
            Heard.Add("next frame");
            yield return Wait.Seconds(0);
            Heard.Add("no seconds");
            yield return Wait.Seconds(0.099f);
            Heard.Add("a tenth");
            yield return Wait.Until(() => isOpen);
            Heard.Add("open");
            yield return Wait.Until(answer.Task);
            Heard.Add("answered");
            yield return Wait.Until(other);
            Heard.Add("other over");
            for (var i = 0; i < 100_000; i++) yield return Wait.For(Nothing());
            yield return Wait.For(Inner());
            Heard.Add("outer");
        }

        IEnumerator<Wait> Inner()
        {
            Heard.Add("inner");
            yield break;
        }

        static IEnumerator<Wait> Nothing()
        {
            yield break;
        }

        static IEnumerator<Wait> Sleep(float seconds)
        {
            yield return Wait.Seconds(seconds);
        }
    }

    /// <summary>
    /// Each text must match a case of the switch below. One without a case would end nothing and
    /// fail at "cleaned up".
    /// </summary>
    public static TheoryData<string> Ends => ["switched off", "switched off above", "put under something off", "destroyed", "removed", "stopped"];

    [Theory, MemberData(nameof(Ends))]
    public void A_routine_ends_with_its_place_and_does_not_come_back(string end)
    {
        var routine = host.StartRoutine(Count());
        Frames(2);
        Heard.Clear();
        switch (end)
        {
            case "switched off": host.Owner.Active = false; break;
            case "switched off above": Above.Active = false; break;
            case "put under something off":
                var off = Load("off");
                off.Active = false;
                host.Owner.SetParent(off);
                break;
            case "destroyed": Above.Destroy(); break;
            case "removed": host.Destroy(); break;
            case "stopped": host.StopRoutines(); break;
        }
        // Ending a routine disposes its iterator, so the finally block runs at once although the
        // loop is paused at a yield.
        Expect("cleaned up");
        // Everything is switched on again, including the object called "off", which is Above by
        // now. Silence afterwards proves that the routine is over, not just paused.
        host.Owner.Active = Above.Active = true;
        Frames(2);
        Expect();
        Assert.False(routine.IsRunning);

        IEnumerator<Wait> Count()
        {
            try
            {
                while (true)
                {
                    Heard.Add("step");
                    yield return Wait.Frame;
                }
            }
            finally { Heard.Add("cleaned up"); }
        }
    }

    [Fact]
    public void A_routine_may_destroy_its_own_object_and_still_ends_its_step()
    {
        host.StartRoutine(Leave());
        Frames(2);
        // The step runs on to its next yield after the destruction, and only then is the routine
        // dropped.
        Expect("gone, and done");

        IEnumerator<Wait> Leave()
        {
            yield return Wait.Frame;
            Above.Destroy();
            Heard.Add("gone, and done");
            yield return Wait.Frame;
            Heard.Add("never");
        }
    }

    [Fact]
    public void A_fault_ends_one_routine_and_an_inactive_object_starts_none()
    {
        host.StartRoutine(Fail());
        host.StartRoutine(FailWaiting());
        host.StartRoutine(GoOn());
        Frames(3);
        Expect("goes on");
        // One line comes from the iterator's body and one from the condition, and neither stops
        // the third routine.
        Assert.Equal(2, Logged.Count);

        Above.Active = false;
        // The refused start returns a routine that is not running and logs the path of the object.
        Assert.False(host.StartRoutine(GoOn()).IsRunning);
        Assert.Contains("above/item", Logged[^1]);

        static IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("in a step");
        }

        static IEnumerator<Wait> FailWaiting()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("in a condition"));
        }

        IEnumerator<Wait> GoOn()
        {
            yield return Wait.Seconds(0.05f);
            Heard.Add("goes on");
        }
    }
}
