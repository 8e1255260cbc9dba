namespace Engine;

/// <summary>Tracks which triggers overlap which colliders.</summary>
sealed class Touches
{
    readonly List<(Collider Trigger, Collider Other)> pairs = [];

    public List<Collider> Triggers { get; } = [];
    public bool IsIdle => Triggers.Count == 0 && pairs.Count == 0;

    /// <summary>Raises the enter and leave events. Their handlers may create or destroy colliders.</summary>
    public void Update(List<Collider> colliders)
    {
        for (var i = pairs.Count - 1; i >= 0; i--)
        {
            var (trigger, other) = pairs[i];
            if (trigger.IsLive && other.IsLive && trigger.Touches(other)) continue;
            pairs.RemoveAt(i);
            Notify(trigger, other, static (target, left) => target.Left(left));
        }
        for (var i = 0; i < Triggers.Count; i++)
        {
            var trigger = Triggers[i];
            for (var j = 0; j < colliders.Count && trigger.IsLive; j++)
                if (colliders[j] is var other && IsNew(trigger, other) && other.IsLive && trigger.Touches(other))
                {
                    pairs.Add((trigger, other));
                    Notify(trigger, other, static (target, entered) => target.Entered(entered));
                }
        }
    }

    bool IsNew(Collider trigger, Collider other) =>
        other.Owner != trigger.Owner && !pairs.Contains((trigger, other)) && !pairs.Contains((other, trigger));

    static void Notify(Collider one, Collider other, Action<ITriggerTarget, Collider> notify)
    {
        if (!one.IsDestroyed) one.Owner.NotifyAll(other, notify);
        if (!other.IsDestroyed) other.Owner.NotifyAll(one, notify);
    }
}
