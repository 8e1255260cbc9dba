using System.Numerics;

namespace Game;

/// <summary>UI requests that any feature may raise: dialogs, camera moves, hiding and locking controls.</summary>
public sealed class GlobalUIEvents : IEventProvider
{
    public enum GeneralYesNoDialogType { YesNo, OkCancel }

    public enum CameraPositionAnchor { Stay = -1, Center, Left }

    public EVEvent? AskLogout;

    // Dialogs. The action runs when the player confirms.
    public EVEvent<GeneralYesNoDialogType, Term, UIFormatControl?, Action?>? OpenGeneralYesNoDialog;
    public EVEvent<Term, UIFormatControl?, Action?>? OpenGeneralMessageDialog;

    /// <summary>Closes the yes/no dialog if it was opened with this action; any other question stays open.</summary>
    public EVEvent<Action>? WithdrawQuestion;

    /// <summary>Removes a message that the player has not confirmed, without its action.</summary>
    public EVEvent<Term>? WithdrawMessage;

    // The camera.
    public EVEvent<Bounds, DragPhase, Vector3>? CameraScroll;

    /// <summary>The last argument is the fraction of the bounds that is visible; 1 shows all.</summary>
    public EVEvent<Bounds, CameraPositionAnchor, float>? PositionCamera;
    public EVEvent<CameraPosition>? SaveCameraPosition;
    public EVEvent<CameraPosition>? RestoreCameraPosition;

    public EVEvent? ServerCompatibilityIssue;
    public EVEvent? UpdateApplicationButtonClicked;

    // Controls that the tutorial hides or disables.
    public EVEvent<bool>? SetGeneralAccountInterfaceActive;
    public EVEvent<bool>? SetNavigationCanvasActive;
    public EVEvent<bool>? SetContextHelpButtonInterfaceActive;
    public EVEvent<bool>? SetCraftButtonInterfaceActive;
    public EVEvent<bool>? SetWorldmapButtonInteractivity;
    public EVEvent<bool>? SetShopWindowButtonInteractivity;

    [AudioBinding] public EVEvent? ContextHelpButtonPressed;
    public EVEvent<bool>? ContextHelpButtonAvailable;

    /// <summary>Disables (false) or restores (true) the buttons whose <see cref="ButtonActivationController"/> has this class name.</summary>
    public EVEvent<string, bool>? SetControlInteractivity;

    /// <summary>Restores every locked button to its state before the lock.</summary>
    public EVEvent? ResetControlInteractivity;
}
