using System.Numerics;

namespace Engine;

/// <summary>
/// A press means what was seen when one decided to press. So when another button has appeared under a pointer that rests since its last press,
/// nothing takes a press there for a moment: the second press of a double click was meant for what was there before.
/// </summary>
sealed class Attention(Display display)
{
    /// <summary>Seconds that it takes to see something new and to stop a finger.</summary>
    const double TimeToSee = 0.4;

    /// <summary>Where the pointer was pressed, until it moves away.</summary>
    Vector2? rest;

    /// <summary>What was pressed there; null once it means something else.</summary>
    (Button?, string?)? pressed;
    (Button?, string?) seen;
    double changedAt;

    double Now => display.Owner.Scene!.Clock.RealTime;

    public void Follow(Vector2 position)
    {
        if (rest is { } place && Vector2.Distance(position, place) > display.ClickTolerance) Release();
    }

    /// <summary>The player has moved the pointer, or what lies under it.</summary>
    public void Release() => rest = null;

    /// <summary>The same button means something else now.</summary>
    public void ChangeMeaning() => (pressed, changedAt) = (null, Now);

    public void Look()
    {
        if (rest is not { } place || Under(place) is var found && found == seen) return;
        (seen, changedAt) = (found, Now);
    }

    public bool TakesPress(Vector2 position)
    {
        Follow(position);
        Look();
        if (rest is not null && seen != pressed && Now - changedAt < TimeToSee)
        {
            changedAt = Now; // whoever hammers has not looked yet
            return false;
        }
        rest = position;
        pressed = seen = Under(position);
        return true;
    }

    /// <summary>The button at a place, if it stands on a canvas: what moves in the world is meant to be caught.</summary>
    (Button?, string?) Under(Vector2 place)
    {
        var target = display.Hit(place).Nearest<IClickTarget>();
        return target?.Canvas is null || target.Find<Button>() is not { } button ? default : (button, button.Face?.Find<Text>()?.Content.Name);
    }
}
