using static Game.TutorialMessageType;
using Position = Game.TutorialMessagePosition;

namespace Game;

/// <summary>The tutorial's phases in their order. Silent ones end when the player does what they say.</summary>
static class TutorialStepsView
{
    public static SceneObject Build() =>
        Box("TutorialSteps")
        [
            new TutorialNetworkModuleDelayedNotifier(),
            new TutorialController(),
            new TutorialPhase1(),
            new TutorialPhase2 { messageType = Silent },
            new TutorialPhase3 { messageType = Silent, messagePosition = Position.Top },
            new TutorialPhase4 { messageType = Silent },
            new TutorialPhase37 { messageType = Silent },
            new TutorialPhase5 { messageType = Silent },
            new TutorialPhase6(),
            new TutorialPhase7 { messageType = Silent },
            new TutorialPhase8(),
            new TutorialPhase9 { messageType = Silent },
            new TutorialPhase10 { messageType = Silent },
            new TutorialPhase11 { messageType = Silent },
            new TutorialPhase12 { messageType = Silent },
            new TutorialPhase13 { messageType = Silent },
            new TutorialPhase14 { messageType = Forth },
            new TutorialPhase15 { messageType = Forth }
        ];
}
