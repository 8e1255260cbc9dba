using System.Numerics;

namespace Game;

/// <summary>The number that floats up from a hit monster, in team battles with the attacker's name.</summary>
public sealed class DamageBubble : PoolObjectTemplate
{
    float velocity;
    float dissolveTime;

    public required Text damagePlayer { get; init; }
    public required Text damageValue { get; init; }
    public required Image burst { get; init; }

    /// <param name="player">The attacker's name, or an empty text.</param>
    /// <param name="damage">The change of the monster's hit points, shown with its sign.</param>
    public void Run(string player, long damage)
    {
        damagePlayer.Content = Term.Plain(player);
        damagePlayer.Owner.Active = player != "";
        damageValue.Content = $"{damage}";
        SetTextColor(1);

        var settings = Service<UniversalSOProvider>().Get<MonsterHuntSettings>();
        Transform.LocalPosition += new Vector3(Between(settings.deltaXMin, settings.deltaXMax), 0, 0);
        Transform.Angle = Between(settings.rotationAngleMin, settings.rotationAngleMax);
        Transform.LocalScale = new(Between(settings.scaleMin, settings.scaleMax));
        velocity = Between(settings.velocityMin, settings.velocityMax);
        dissolveTime = settings.dissolveTime;
        StartRoutine(FloatUp());
    }

    IEnumerator<Wait> FloatUp()
    {
        for (var left = dissolveTime; left > 0; left -= Scene.Clock.Delta)
        {
            yield return Wait.Frame;
            Transform.LocalPosition += new Vector3(0, Scene.Clock.Delta * velocity, 0);
            SetTextColor(left / dissolveTime);
        }
        SetTextColor(0);
        Service<UniversalObjectPool>().PutObject(this);
    }

    /// <summary>Fades the number. The name stays readable to the end.</summary>
    void SetTextColor(float alpha)
    {
        damageValue.Color = damageValue.Color.WithAlpha((byte)(255 * alpha));
        burst.Alpha = alpha;
    }

    static float Between(float least, float most) => float.Lerp(least, most, Random.Shared.NextSingle());
}
