/*
 * Pins down the order in which objects and components are created, enabled, stepped and destroyed,
 * and how the object tree behaves when it is changed. Probes write each call they get into Heard,
 * and Expect compares the entries gathered since the last check, so the order of the strings is
 * part of each test. The later tests cover reparenting, searching and the scene's clocks.
 */
using System.Numerics;

namespace Tests;

public sealed class LifecycleTests : SceneTest
{
    [Fact]
    public void Whatever_is_out_of_sight_is_created_but_only_what_is_active_takes_part()
    {
        var off = new SceneObject("off")[new Probe(Heard, "off")];
        off.Active = false;
        var hidden = new SceneObject("hidden")[new Probe(Heard, "hidden")];
        hidden.Hidden = true;
        Load("top", off, hidden);
        // An inactive object is created but not enabled, while a hidden one is both.
        Expect("off created", "hidden created", "hidden enabled");

        Frames(1);
        Expect("hidden first", "hidden frame");
        off.Active = true;
        // Enabling happens within the assignment, but the first step waits for the next frame.
        Expect("off enabled");
        Frames(1);
        // The object that stands first among its siblings is stepped first, although it was
        // enabled last.
        Expect("off first", "off frame", "hidden frame");

        off.Parent!.Active = false;
        Frames(1);
        Expect();
        off.Parent.Active = true;
        Expect("off enabled", "hidden enabled");
    }

    [Fact]
    public void What_a_frame_step_makes_begins_with_its_first_step()
    {
        var made = new SceneObject("made")[new Probe(Heard, "made")];
        var maker = new Probe(Heard, "maker");
        Load("maker", maker);
        // Joining the tree in the middle of a frame is enough to be created, enabled and stepped
        // in that same frame.
        maker.OnFrame = () => made.SetParent(Scene.Root);
        Frames(1);
        Expect("maker created", "maker enabled", "maker first", "maker frame", "made created", "made enabled", "made first", "made frame");
    }

    [Fact]
    public void A_second_of_its_kind_may_destroy_its_object_before_the_rest_is_created()
    {
        SceneObject item = null!;
        // The lambda captures the variable, not its value, so it sees the finished object when
        // loading calls OnCreated. The null is never used.
        item = new SceneObject("second")[new Probe(Heard, "guard") { OnCreated = () => item.Destroy() }, new Probe(Heard, "service")];
        Scene.Load(item);
        Frames(1);
        // Once the guard has destroyed the object, the service is not even created, and the guard
        // is never enabled.
        Expect("guard created", "guard destroyed");
    }

    [Fact]
    public void One_component_goes_and_the_others_stay()
    {
        var (gone, stays) = (new Probe(Heard, "gone"), new Probe(Heard, "stays"));
        var item = Load("item", gone, stays);
        Frames(1);
        Heard.Clear();
        gone.Destroy();
        // A second call must not report the destruction again.
        gone.Destroy();
        Frames(1);
        Expect("gone destroyed", "stays frame");
        Assert.Same(stays, item.Get<Probe>());
        Assert.False(gone.IsAlive());
    }

    /// <summary>Event groups still call the handlers of destroyed components.</summary>
    [Fact]
    public void Calls_on_what_was_destroyed_do_nothing()
    {
        var host = new Host();
        var item = Load("item", host, new SceneObject("child"));
        var entry = Load("entry");
        item.Destroy();

        item.Active = false;
        item.SetParent(entry);
        entry.SetParent(item);
        // Parts added to a destroyed object are not created, so no "late" reaches Heard.
        _ = item[new Probe(Heard, "late"), new SceneObject("late")[new Probe(Heard, "late")]];
        item.SiblingIndex = 3;
        Assert.False(host.StartRoutine(Empty()).IsRunning);
        item.Destroy();
        Frames(1);
        // The attempt to put entry under the destroyed item has left it where it was.
        Assert.Same(Scene.Root, entry.Parent);
        Expect();

        IEnumerator<Wait> Empty()
        {
            Heard.Add("routine");
            yield return Wait.Frame;
        }
    }

    [Fact]
    public void Nothing_can_stand_in_itself()
    {
        var inner = new SceneObject("inner");
        var outer = Load("outer", inner);
        Assert.Throws<InvalidOperationException>(() => outer.SetParent(inner));
        Assert.Throws<InvalidOperationException>(() => outer.SetParent(outer));
        Assert.Same(Scene.Root, outer.Parent);
        // A cycle in the tree would show here at the latest, since a frame has to walk it.
        Frames(1);
    }

    [Fact]
    public void A_mirrored_and_turned_place_survives_a_new_parent_and_so_does_a_hidden_one()
    {
        var child = new SceneObject("child")[new SceneObject("tip")];
        // The negative x scale reverses the child's turn: 30 and 20 combine to 10, not 50. Adding
        // up the angles on reparenting would therefore move the tip.
        var mirrored = Scaled(Load("mirrored", child), new(-2, 2, 1));
        (mirrored.Transform.Angle, child.Transform.Angle) = (30, 20);
        child.Transform.LocalPosition = new(1, 2, 3);
        child.Children[0].Transform.LocalPosition = new(0, 1, 0);
        var tip = child.Children[0].Transform.WorldPosition;
        child.SetParent(Scene.Root);
        Assert.True(Vector2.Distance(tip, child.Children[0].Transform.WorldPosition) < 1e-4f);

        // An object hidden by a zero scale must keep its size when it is reparented and shown again.
        var (own, flat) = (child.Transform.LocalScale, Scaled(Load("flat"), Vector3.Zero));
        // Nothing can be divided by a parent scale of 0, so the child's own scale has to come
        // through both moves unchanged.
        child.SetParent(flat);
        child.SetParent(Scene.Root);
        Assert.Equal(own, child.Transform.LocalScale);
        // The reverse case: a child whose own scale is zero must keep exactly zero under a scaled
        // parent.
        Scaled(child, Vector3.Zero).SetParent(mirrored);
        Assert.Equal(Vector3.Zero, child.Transform.LocalScale);
    }

    [Fact]
    public void Objects_are_found_by_name_by_class_and_by_what_they_do()
    {
        var off = new SceneObject("off")[new Probe(Heard, "a")];
        off.Active = false;
        var top = Load("top", new Host(), off, new SceneObject("on")[new Probe(Heard, "b"), new SceneObject("deep")[new Probe(Heard, "c")]]);
        // All counts the probe on the inactive object too, whereas AllActive leaves it out and
        // lists a parent before its child.
        Assert.Equal(3, top.All<IFrameStep>().Count);
        Assert.Equal(["on", "deep"], top.AllActive<IFrameStep>().Select(step => ((Component)step).Owner.Name));
        Assert.Same(top.Children[1].Children[0], Scene.Root.Find("deep"));
        Assert.Null(top.Find("elsewhere"));

        off.SiblingIndex = 1;
        Assert.Equal(["on", "off"], top.Children.Select(child => child.Name));
        // An index below the range is raised to 0 instead of being refused.
        off.SiblingIndex = -1;
        Assert.Equal(0, off.SiblingIndex);
    }

    [Fact]
    public void Four_clocks()
    {
        var clock = Scene.Clock;
        clock.UtcNow = new(2030, 1, 31, 23, 0, 0, DateTimeKind.Utc);
        clock.Speed = 0.5;
        Scene.Frame(0.02);
        Scene.Frame(3600);
        // The first frame adds 0.02 × 0.5 = 0.01, the second only 0.05 instead of 1800. A long
        // pause is thus cut short for Time, while RealTime and UtcNow advance by all 3600.02
        // seconds.
        Assert.Equal(0.06, clock.Time, 5);
        Assert.Equal(3600.02, clock.RealTime, 5);
        Assert.Equal(new(2030, 2, 1, 0, 0, 0, 20, DateTimeKind.Utc), clock.UtcNow);
        Assert.Equal(clock.UtcNow.ToLocalTime(), clock.Now);
    }
}
