namespace Engine;

// What a component can take part in, in the order of a frame. Only the components of active objects are asked.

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

/// <summary>Runs after all frame steps and routines: for what moves things by itself, such as tweens and clips.</summary>
public interface IMotionStep
{
    void MotionStep();
}

/// <summary>Runs when everything that code moves is in its place: for bodies that follow.</summary>
public interface IPhysicsStep
{
    void PhysicsStep();
}

/// <summary>Runs after everything that moves.</summary>
public interface ILateStep
{
    void LateStep();
}

/// <summary>Runs at the end of a frame on all that is shown, inner objects before outer ones.</summary>
public interface ILastStep
{
    void LastStep();
}
