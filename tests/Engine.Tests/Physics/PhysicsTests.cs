using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class PhysicsTests : SceneTest
{
    [Fact]
    public void A_body_falls_gets_one_push_and_is_slowed_at_any_frame_rate()
    {
        var falling = new Body();
        var pushed = new Body { GravityScale = 0, Mass = 10 };
        var slow = new Body { GravityScale = 0, LinearDrag = 1, Velocity = new(1, 0) };
        Load("falling", falling);
        Load("pushed", pushed);
        Load("slow", slow);
        pushed.AddForce(new(2000, 0));
        Frames(144, 1 / 144.0);
        Assert.InRange(falling.Transform.WorldPosition.Y, -5.1f, -4.6f);
        Assert.Equal(4, pushed.Velocity.X, 3);
        Assert.InRange(pushed.Transform.WorldPosition.X, 3.85f, 4);
        Assert.InRange(slow.Velocity.X, 0.36f, 0.38f);
    }

    [Fact]
    public void A_body_spins_around_its_middle()
    {
        var body = new Body { GravityScale = 0, AngularDrag = 0, Middle = new(2, 0), Spin = 90, Velocity = new(1, 0) };
        Load("plate", body);
        Frames(51);
        Assert.Equal(90, body.Transform.Angle, 0.1f);
        Assert.InRange(Vector2.Distance(body.Transform.WorldPosition, new(3, -2)), 0, 0.01f);
    }

    [Fact]
    public void A_hook_swings_on_its_rope_and_follows_the_anchor()
    {
        var anchor = new Body { IsMovedByCode = true };
        var hook = new Body { Mass = 10, AngularDrag = 1 };
        Load(
            "rig",
            new SceneObject("anchor")[anchor],
            new SceneObject("hook").Size(1, 1)[hook, new Joint(anchor, 2) { IsRope = true, Point = new(0, 0.5f) }]);
        anchor.Transform.WorldPosition = new(0, 6);
        hook.Transform.WorldPosition = new(0, 3.5f);
        Frames(50);
        Assert.Equal(3.5f, hook.Transform.WorldPosition.Y, 2);

        hook.AddForce(new(2000, 0));
        var (left, right) = (0f, 0f);
        for (var i = 0; i < 300; i++)
        {
            anchor.Transform.WorldPosition -= new Vector2(0, 0.01f);
            Frames(1);
            var tied = Vector2.Transform(new(0, 0.5f), hook.Transform.WorldMatrix);
            Assert.InRange(Vector2.Distance(tied, anchor.Transform.WorldPosition), 0.5f, 2.06f);
            (left, right) = (Math.Min(left, hook.Transform.WorldPosition.X), Math.Max(right, hook.Transform.WorldPosition.X));
        }
        Assert.True(left < -0.5f && right > 0.5f, $"swings from {left} to {right}");
        Assert.InRange(hook.Transform.WorldPosition.Y, 0.3f, 2);
    }

    [Fact]
    public void A_body_rests_under_a_hidden_screen_and_where_code_puts_it_it_goes_on()
    {
        var body = new Body();
        var screen = Load("screen", new SceneObject("body")[body]);
        screen.Transform.LocalScale = Vector3.Zero;
        Frames(50);
        screen.Transform.LocalScale = Vector3.One;
        Assert.Equal(Vector2.Zero, body.Transform.WorldPosition);

        body.GravityScale = 0;
        body.Velocity = new(1, 0);
        body.Transform.WorldPosition = new(100, 100);
        Frames(51);
        Assert.InRange(body.Transform.WorldPosition.X, 100.9f, 101.1f);
        Assert.Equal(100, body.Transform.WorldPosition.Y, 3);

        body.Owner.Active = false;
        body.Owner.Active = true;
        Frames(10);
        Assert.Equal(Vector2.Zero, body.Velocity);
    }

    public static TheoryData<string> Partings => ["moved", "off", "hidden", "destroyed", "disabled"];

    [Theory, MemberData(nameof(Partings))]
    public void A_trigger_feels_what_comes_and_what_goes(string parting)
    {
        var claw = Load("claw", new BoxCollider(new(1, 1)) { IsTrigger = true }, new Feeler(Heard));
        var sprout = Load("sprout", new BoxCollider(new(1, 1)));
        (claw.Transform.Angle, sprout.Transform.WorldPosition) = (45, new(1.25f, 0));
        Frames(2);
        Expect();
        sprout.Transform.WorldPosition = new(1.15f, 0);
        Frames(2);
        Expect("claw feels sprout");
        switch (parting)
        {
            case "moved": claw.Transform.WorldPosition = new(-1, 0); break;
            case "off": sprout.Active = false; break;
            case "hidden": claw.Transform.LocalScale = Vector3.Zero; break;
            case "destroyed": sprout.Destroy(); break;
            case "disabled": sprout.Get<Collider>().Enabled = false; break;
        }
        Frames(2);
        Expect("claw lost sprout");
    }

    [Fact]
    public void A_point_belongs_to_what_is_drawn_on_top_there()
    {
        Load("camera", new Camera());
        var item = new SceneObject("item").Size(1, 1)[new Patch(SKColors.Red) { SortingOrder = 5 }, new BoxCollider(new(1, 1))];
        var room = new SceneObject("room").Size(9, 9)[new Patch(SKColors.Gray), new BoxCollider(new(9, 9)), item];
        var rug = new SceneObject("rug").Size(3, 3)[new Patch(SKColors.Blue) { SortingOrder = 2 }, new BoxCollider(new(3, 3))];
        Load("home", room, rug);
        Assert.Equal([item, rug, room, null], Points(0, 1.2f, 2, 5));

        item.Get<Collider>().Enabled = false;
        Assert.Equal([rug, rug, room, null], Points(0, 1.2f, 2, 5));
        item.Get<Collider>().Enabled = true;
        rug.Active = false;
        room.Transform.LocalScale = new(2, 2, 1);
        Assert.Equal([item, room, room, null], Points(0.9f, 1.2f, 4, 9.1f));
        Load("another screen over this one", new BoxCollider(new(20, 20))).Hidden = true;
        Assert.Same(item, Scene.Physics.ObjectAt(default));

        SceneObject?[] Points(params float[] places) => [.. places.Select(x => Scene.Physics.ObjectAt(new(x, 0)))];
    }

    /// <summary>A ring with a speck beside it.</summary>
    [Fact]
    public void The_outline_follows_what_is_opaque_holes_included()
    {
        using var bitmap = new SKBitmap(400, 200);
        using (var canvas = new SKCanvas(bitmap))
        {
            using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 40, Color = SKColors.Red };
            canvas.DrawCircle(100, 100, 60, paint);
            paint.Style = SKPaintStyle.Fill;
            canvas.DrawRect(390, 10, 2, 2, paint);
        }
        using var image = SKImage.FromBitmap(bitmap);
        var shape = new Shape(Outline.Trace(image, share => new(share.X * 400, share.Y * 200)));

        Assert.Equal(2, shape.Paths.Count);
        Assert.InRange(shape.Paths.Max(path => path.Length), 8, 40);
        Assert.InRange(shape.Area, 0.93f * MathF.PI * 4800, 1.07f * MathF.PI * 4800);
        Assert.Equal([false, true, true, false, false], new float[] { 12, 30, 160, 100, 300 }.Select(x => shape.Contains(new(x, 100))));
    }

    sealed class Feeler(List<string> heard) : Component, ITriggerTarget
    {
        void ITriggerTarget.Entered(Collider other) => heard.Add($"{Owner.Name} feels {other.Owner.Name}");
        void ITriggerTarget.Left(Collider other) => heard.Add($"{Owner.Name} lost {other.Owner.Name}");
    }
}
