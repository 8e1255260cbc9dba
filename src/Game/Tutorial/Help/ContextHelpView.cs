using static Game.ContextHelpGroup;
using Position = Game.TutorialMessagePosition;

namespace Game;

/// <summary>The topics of the help button and of the school's help, with their messages. Where two topics fit, the first one is shown.</summary>
static class ContextHelpView
{
    public static SceneObject Build() =>
        Box("ContextHelp")
        [
            new ContextHelp(),
            new ContextHelpGroup_Herbs { messages = Messages("herbs", 3) },
            new ContextHelpGroup_Craft { messages = Messages("craft", 2) },
            new ContextHelpGroup_Woodcut { messages = Messages("woodcut", 2, Position.TopMirror) },
            new ContextHelpGroup_Cotton { messages = Messages("cotton", 2, Position.TopMirror) },
            new ContextHelpGroup_Metal { messages = Messages("metal", 2, Position.TopMirror) },
            new ContextHelpGroup_Monster { messages = Messages("monster", 3) },
            new ContextHelpGroup_NoMonster { messages = Messages("nomonster", 2) },
            new ContextHelpGroup_Item { messages = Messages("item", 2) },
            new ContextHelpGroup_Pickaxe { messages = Messages("pickaxe", 2) },
            new ContextHelpGroup_Mission { messages = Messages("mission", 2) },
            new ContextHelpGroup_Referral { messages = Messages("referral", 2) },
            new ContextHelpGroup_Reward { messages = Messages("reward", 2) },
            new ContextHelpGroup_Potion { messages = Messages("potion", 1) },
            new ContextHelpGroup_Modifier { messages = Messages("modifier", 1) },
            new ContextHelpGroup_SchoolTutorial_ExistenceNotification { messages = Messages("school.existence", 1) }.As(out var existence),
            new ContextHelpGroup_SchoolTutorial_CreationJoiningPossibility { messages = Messages("school.joining", 1, Position.Top) }
                .As(out var joining),
            new ContextHelpGroup_SchoolTutorial_PostCreationJoiningInstructions { messages = Messages("school.instructions", 1) }
                .As(out var instructions),
            new SchoolTutorialTestScript { _existence = existence, _creation = joining, _postCreation = instructions }
        ];

    /// <param name="position">Leaves free what the messages are about.</param>
    static MessagePhase[] Messages(string topic, int count, Position position = Position.Bottom) =>
        [.. Enumerable.Range(1, count).Select(number => new MessagePhase($"help.{topic}.{number}", position))];
}
