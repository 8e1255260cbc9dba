namespace Game;

/// <summary>Moves a cloud up and down. The first direction is random, so that clouds do not all move together.</summary>
/// <param name="height">Largest distance from the starting position; covering it takes two seconds.</param>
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
