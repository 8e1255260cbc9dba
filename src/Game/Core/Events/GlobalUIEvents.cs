using System.Numerics;

namespace Game;

/// <summary>What any feature may ask of the interface as a whole.</summary>
public sealed class GlobalUIEvents : IEventProvider
{
    public enum GeneralYesNoDialogType { YesNo, OkCancel }

    public enum CameraPositionAnchor { Stay = -1, Center, Left }

    public EVEvent? AskLogout;

    // Dialogs. The action follows a confirmation.
    public EVEvent<GeneralYesNoDialogType, Term, UIFormatControl?, Action?>? OpenGeneralYesNoDialog;
    public EVEvent<Term, UIFormatControl?, Action?>? OpenGeneralMessageDialog;

    /// <summary>The question with this action makes no sense any more. Any other stays.</summary>
    public EVEvent<Action>? WithdrawQuestion;

    // The camera.
    public EVEvent<Bounds, DragPhase, Vector3>? CameraScroll;

    /// <summary>The last argument is how much of the place is seen, 1 for all of it.</summary>
    public EVEvent<Bounds, CameraPositionAnchor, float>? PositionCamera;
    public EVEvent<CameraPosition>? SaveCameraPosition;
    public EVEvent<CameraPosition>? RestoreCameraPosition;

    public EVEvent? ServerCompatibilityIssue;
    public EVEvent? UpdateApplicationButtonClicked;

    // Parts of the interface that the first steps hold back.
    public EVEvent<bool>? SetGeneralAccountInterfaceActive;
    public EVEvent<bool>? SetNavigationCanvasActive;
    public EVEvent<bool>? SetContextHelpButtonInterfaceActive;
    public EVEvent<bool>? SetCraftButtonInterfaceActive;
    public EVEvent<bool>? SetWorldmapButtonInteractivity;
    public EVEvent<bool>? SetShopWindowButtonInteractivity;

    public EVEvent? ContextHelpButtonPressed;
    public EVEvent<bool>? ContextHelpButtonAvailable;

    /// <summary>Locks or frees the controls whose activator has this class name.</summary>
    public EVEvent<string, bool>? SetControlInteractivity;

    /// <summary>Every control is again as it was before it was locked.</summary>
    public EVEvent? ResetControlInteractivity;
}
