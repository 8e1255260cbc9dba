using System.Numerics;
using SkiaSharp;

namespace Tests;

/// <summary>Presses and drags with the pointer. A covered object cannot be pressed.</summary>
static class PointerGestures
{
    extension(Scene scene)
    {
        /// <summary>Goes to the middle of the object and presses; throws if another object covers that point.</summary>
        public void Press(SceneObject item)
        {
            scene.Display.Pointer.Move(scene.MiddleOf(item) + new Vector2(40, 0));
            scene.PressAgain(item);
        }

        /// <summary>Presses like the second press of a double click, without a look at what is there now.</summary>
        public void PressAgain(SceneObject item)
        {
            if (!scene.Reaches(item, out var hit)) throw new InvalidOperationException($"'{item}' cannot be pressed: '{hit}' is in front of it");
            var point = scene.MiddleOf(item);
            scene.Display.Pointer.Move(point);
            scene.Display.Pointer.Down(point);
            scene.Display.Pointer.Up(point);
        }

        /// <param name="hit">The topmost object at the item's middle.</param>
        public bool Reaches(SceneObject item, out SceneObject? hit)
        {
            var point = scene.MiddleOf(item);
            hit = scene.Display.Hit(point);
            if (hit?.Find<NavigatorInput>() is not null) hit = scene.Physics.ObjectAt(scene.Display.World.Camera!.ScreenToWorld(point));
            var above = hit;
            while (above is not null && above != item) above = above.Parent;
            return above is not null;
        }

        public void Drag(SceneObject item, Vector2 distance)
        {
            var start = scene.MiddleOf(item);
            scene.Display.Pointer.Down(start);
            for (var step = 1; step <= 10; step++) scene.Display.Pointer.Move(start + distance * step / 10);
            scene.Display.Pointer.Up(start + distance);
        }

        /// <summary>The middle of the object, in screen pixels.</summary>
        public Vector2 MiddleOf(SceneObject item) =>
            item.Canvas?.ToScreen(item.Middle) ?? scene.Display.World.Camera!.WorldToScreen(item.Middle);
    }

    extension(SceneObject item)
    {
        /// <summary>The area of an upright object, in screen pixels.</summary>
        public SKRect ScreenArea
        {
            get
            {
                var (middle, half) = item.ScreenPlace;
                return new(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);
            }
        }
    }
}
