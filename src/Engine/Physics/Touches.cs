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
            if (trigger.Answers && other.Answers && trigger.Touches(other)) continue;
            pairs.RemoveAt(i);
            Tell(trigger, other, static (target, left) => target.Left(left));
        }
        for (var i = 0; i < Triggers.Count; i++)
        {
            var trigger = Triggers[i];
            for (var j = 0; j < colliders.Count && trigger.Answers; j++)
                if (colliders[j] is var other && IsNew(trigger, other) && other.Answers && trigger.Touches(other))
                {
                    pairs.Add((trigger, other));
                    Tell(trigger, other, static (target, entered) => target.Entered(entered));
                }
        }
    }

    bool IsNew(Collider trigger, Collider other) =>
        other.Owner != trigger.Owner && !pairs.Contains((trigger, other)) && !pairs.Contains((other, trigger));

    static void Tell(Collider one, Collider other, Action<ITriggerTarget, Collider> tell)
    {
        if (!one.IsDestroyed) one.Owner.TellAll(other, tell);
        if (!other.IsDestroyed) other.Owner.TellAll(one, tell);
    }
}
