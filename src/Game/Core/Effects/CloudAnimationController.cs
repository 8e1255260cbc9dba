namespace Game;

/// <summary>Lets a cloud rise and sink. It is up to chance where it goes first, so neighbours do not march in step.</summary>
/// <param name="height">How far it goes each way, in two seconds.</param>
public sealed class CloudAnimationController(float height) : Component, ILastStep
{
    int direction = Random.Shared.Next(2) * 2 - 1;
    float offset;
    bool isMoving = true;

    public void StartMoving() => isMoving = true;
    public void StopMoving() => isMoving = false;

    void ILastStep.LastStep()
    {
        if (!isMoving) return;
        var step = direction * Scene.Clock.Delta * height / 2;
        offset += step;
        Transform.AnchoredPosition += new System.Numerics.Vector2(0, step);
        if (Math.Abs(offset) > height) direction = -Math.Sign(offset);
    }
}
