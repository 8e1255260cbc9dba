using System.Numerics;

namespace Engine;

/// <summary>A part's deviation from its rest pose.</summary>
struct PartPose
{
    float x, y, turn, wide, high, alpha;

    public readonly float Opacity => 1 + alpha;

    /// <summary>Adds a channel's value, weighted by the share. The rest value is 1 for scale and opacity, 0 for the others.</summary>
    public void Add(PartChannel channel, float value, float share)
    {
        switch (channel)
        {
            case PartChannel.X: x += value * share; break;
            case PartChannel.Y: y += value * share; break;
            case PartChannel.Turn: turn += value * share; break;
            case PartChannel.Wide: wide += (value - 1) * share; break;
            case PartChannel.High: high += (value - 1) * share; break;
            case PartChannel.Alpha: alpha += (value - 1) * share; break;
        }
    }

    /// <summary>Returns the pose as a matrix around the pivot, in picture units, y down.</summary>
    public readonly Matrix3x2 Around(Vector2 pivot) =>
        Matrix3x2.CreateTranslation(-pivot)
        * Matrix3x2.CreateScale(1 + wide, 1 + high)
        * Matrix3x2.CreateRotation(float.DegreesToRadians(-turn))
        * Matrix3x2.CreateTranslation(pivot + new Vector2(x, -y));
}
