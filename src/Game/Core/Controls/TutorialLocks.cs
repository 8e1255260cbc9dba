namespace Game;

// What the tutorial, which has no server, cannot offer. In Core, because the views of all areas use them.

/// <summary>Disables the button on its object during the tutorial.</summary>
public sealed class TutorialButtonDeactivator : GameComponent
{
    Button button = null!;

    protected override void Created()
    {
        button = Owner.Get<Button>();
        Events<TutorialEvents>().SetTutorialElementsActive += OnTutorialElementsActive;
    }

    void OnTutorialElementsActive(bool status) => button.Interactable = status;
}

/// <summary>Hides its object during the tutorial, and closes the gap that it leaves in a row.</summary>
public sealed class TutorialElementHider : GameObjectHider
{
    protected override void SubscribeToActivationEvent() => Events<TutorialEvents>().SetTutorialElementsActive += OnTutorialElementsHide;

    void OnTutorialElementsHide(bool tutorialStatus)
    {
        Owner.Active = tutorialStatus;
        SetGOActive(tutorialStatus);
    }
}
