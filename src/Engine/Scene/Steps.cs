namespace Engine;

// The steps that a component can implement, in the order of a frame. They run only on active objects.

/// <summary>Runs whenever the object becomes active, for the first time after its creation step.</summary>
public interface IEnableStep
{
    void EnableStep();
}

/// <summary>Runs once, before the first frame in which the component is active.</summary>
public interface IFirstStep
{
    void FirstStep();
}

public interface IFrameStep
{
    void FrameStep();
}

/// <summary>Runs after all frame steps and routines; used by tweens and clips.</summary>
public interface IMotionStep
{
    void MotionStep();
}

/// <summary>Runs after the motion steps, so that bodies follow the objects that code has moved.</summary>
public interface IPhysicsStep
{
    void PhysicsStep();
}

/// <summary>Runs after motion and physics.</summary>
public interface ILateStep
{
    void LateStep();
}

/// <summary>Runs at the end of a frame on shown objects, children before parents.</summary>
public interface ILastStep
{
    void LastStep();
}
