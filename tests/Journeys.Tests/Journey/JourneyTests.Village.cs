/*
 * Plays the journey's chapters among other people: letters, chat, ratings, the family tree,
 * invitations and a school. Console commands first bring about what others would have to do, such
 * as sending a letter or applying to the school, and the presses then deal with the result. Each
 * chapter enters from the home room and closes its windows again, since the next one starts with a
 * button found there.
 */
namespace Tests;

public sealed partial class JourneyTests
{
    void ReadTheLetters()
    {
        // Three letters are needed because the first is opened and collected by itself, which
        // leaves others for the button that collects all.
        foreach (var letter in (int[])[6, 3, 4]) player.Do($"letter me {letter}");
        player.Press<PostSystemButton>();
        player.Press(player.The<PostSystemMessagesScrollView>().entityButtonList[0].Owner);
        player.Press(Terms.Screens.PostSystemMessageWindow_CollectButton);
        player.Press<MessagePrizeTotalWindowOpenButton>();
        player.Press<PostSystemCollectAllButton>();
        player.Press<PostSystemWindowCloseButton>();
    }

    void MeetTheVillage()
    {
        player.Do("friend me");
        player.Press<ChatButton>();
        player.The<PublicSendMessageButton>().messageInput.Set("Good evening!");
        player.Press<PublicSendMessageButton>();
        player.Press<ChatScreenCloseButton>();

        player.Press<VillageButton>();
        player.Press<WallOfLegendsButton>();
        player.Press(player.The<LegendsWallScrollView>().entityButtonList[3].Owner);
        player.Press<CloseWallOfLegendsWindowButton>();

        player.Press<RatingButton>();
        // The search covers hidden rating screens as well, so the one that is shown has to be
        // picked; its first entry must have a button.
        player.Press(player.All<RatingScreen>().First(screen => screen.Owner.IsShown).ratingEntries[0].button!.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<AlienStarButton>();
        player.Press<AlienAccountInfoCloseButton>();
        player.Press<SeekKeeperButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<AlienCloseButton>();
        player.Press<CloseRatingScreenButton>();
    }

    void ClimbTheFamilyTree()
    {
        player.Press<VillageButton>();
        player.Press<WorldTreeButton>();
        player.Wait(2);
        player.Press(player.The<SuitableNodesScrollView>().entityButtonList[1].Owner);
        player.Wait(2);
        player.Press<WorldTreeCloseButton>();
    }

    void InviteAFriend()
    {
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        player.Press<ShareInviteButton>();
        Close();
        player.Press<ReferralsWindowCloseButton>();
        Close();
    }

    void RunASchool()
    {
        player.Press<OpenSchoolScreenButton>();
        player.Press<CreateSchoolButton>();
        Found("Quiet Please"); // a neighbour's school has this name
        Found("Soup");
        player.Press<EdificationsButton>();
        Close();
        // The application brings up messages that would lie over the member list, so CloseMessages
        // clears them until a second passes without one.
        player.Do("applicant me");
        CloseMessages();
        player.Press<MembersListButton>();
        player.Press<CloseSchoolMemberWindowButton>();
        player.Press<SchoolSettingsButton>();
        player.Press(Terms.Screens.SchoolSettingsWindow_CrestTab);
        player.Press(Terms.Screens.SchoolSettingsWindow_RequirementsTab);
        player.Press<CloseSchoolSettingsWindowButton>();
        player.Press<ElementalBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<CloseRatingScreenButton>();

        // A refused name and an accepted one take the same presses, ending with Ok. The panel has
        // to stay open after the refusal, because the second call types into it again.
        void Found(string name)
        {
            player.The<NewSchoolPanel>().schoolNameInputField.Set(name);
            player.Press<ConfirmSchoolCreationButton>();
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.Press(Terms.UI.GeneralDialogs_Ok);
        }
    }
}
