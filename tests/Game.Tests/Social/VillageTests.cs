namespace Tests;

/// <summary>Rating, friends, legends and visits, reached by the village panel.</summary>
public sealed class VillageTests : IDisposable
{
    readonly Playtester player = new();

    public VillageTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    string Screen => player.The<GameContextSelector>().CurrentContextName;

    string Shown(Func<ReferralsWindow, Text> field) => field(player.The<ReferralsWindow>()).Content.ToString();

    [Fact]
    public void The_rating_shows_the_ten_best_and_the_own_place_and_leads_to_rooms_and_back()
    {
        player.Press<VillageButton>();
        player.Press<RatingButton>();
        var rating = player.All<RatingScreen>().First(screen => screen.Owner.IsShown);
        Assert.Equal(Enumerable.Range(1, 10).Select(place => $"{place}"), rating.ratingEntries.Select(entry => entry.ratingText.Content.ToString()));
        Assert.Equal(Account.Name, rating.myRatingEntry.nameText.Content.ToString());
        Assert.False(player.The<RefreshRatingScreenButton>().Owner.Get<Button>().Interactable);
        player.Wait(5);
        Assert.True(player.The<RefreshRatingScreenButton>().Owner.Get<Button>().Interactable);

        player.Press(rating.myRatingEntry.Owner);
        Assert.False(player.Sees(Terms.UI.ExploreAccount_ViewRoomMessage));
        var best = rating.ratingEntries[0].nameText.Content;
        player.Press(rating.ratingEntries[0].button!.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(best.ToString(), player.The<ExploreAccount>().nickname.Content.ToString());

        player.Press<AlienStarButton>();
        var info = player.The<AlienAccountInfoWindow>();
        Assert.Equal(("1", best), (info.rateField.Content.ToString(), info.nicknameField.Content));
        player.Press<AlienAccountInfoCloseButton>();
        player.Press<MakeParentButton>();
        Assert.True(player.Sees(Terms.Screens.WorldTree_FreeMoveText));
        player.Press(Terms.UI.GeneralDialogs_Cancel);
        player.Press<AlienCloseButton>();
        Assert.Equal(nameof(RatingScreenGameContext), Screen);
        player.Press<CloseRatingScreenButton>();
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void Whoever_leaves_before_a_room_has_arrived_is_not_followed_by_it()
    {
        var contexts = EVGlobal.Events<GameContextEvents>();
        contexts.GameContextActivated!(nameof(ExploreAccountGameContext), 201);
        contexts.GameContextActivated!(nameof(HomeRoomGameContext), 0);
        player.Wait(1);
        Assert.Null(player.The<ExploreAccount>().alienData);
    }

    [Fact]
    public void The_house_spirit_is_found_where_the_chat_says()
    {
        player.ReachLevel(2);
        player.Wait(1801, frameTime: 0.5);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        var host = 0L;
        player.Change(world => host = world.PublicChat.FindLast(line => line.TextKey!.StartsWith("KeeperHere"))!.UserId);

        Visit(host);
        player.Press<SeekKeeperButton>();
        Assert.True(player.Sees(Terms.UI.KeeperPresenter_KeeperFound));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<AlienCloseButton>();
        Visit(251);
        player.Press<SeekKeeperButton>();
        Assert.True(player.Sees(Terms.UI.KeeperPresenter_KeeperNotFound));
    }

    [Fact]
    public void A_code_is_accepted_and_both_the_inviter_and_friends_can_be_visited()
    {
        player.Do("friend me");
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        Assert.Equal(Account.ReferralId, Shown(window => window.MyReferralCode));
        var friend = Assert.Single(player.The<ReferralsScrollView>().entityButtonList);
        player.Press(friend.viewReferralRoomButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(friend.trackableItem.Nick, player.The<ExploreAccount>().nickname.Content.ToString());
        player.Press<AlienCloseButton>();
        Assert.True(player.Sees(Terms.Screens.ReferralsWindow_Title));

        player.Do("friend me");
        player.Press<RefreshRefListButton>();
        Assert.EndsWith("2", player.The<ReferralsWindow>().RecievedDisplay.Owner.All<Text>().First().Content.ToString());
        player.Press(Terms.Screens.ReferralsWindow_Level3Label);
        Assert.Equal([3, 3], player.The<ReferralsScrollView>().EntityList.Select(friend => friend.Level));

        Accept("T1");
        Assert.True(player.Sees(Terms.ServerError.InvalidReferralLink));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        var stranger = 0L;
        player.Change(world => stranger = Enumerable.Range(201, 60).First(id => !world.Players[0].Circle.Friends.Exists(known => known.Id == id)));
        player.The<ReferralsWindow>().JoinReferrerCode.Set("");
        Accept($"T{stranger}");
        player.Change(world => Assert.Equal(
            world.Neighbourhood.Neighbours.Find(neighbour => neighbour.Id == stranger)!.Data.Name, Shown(window => window.ReferrerCode)));
        player.Press<ExploreReferrerButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(stranger, player.The<ExploreAccount>().alienData!.Id);
    }

    [Fact]
    public void A_link_is_used_once_and_a_refused_one_is_not_sent_again()
    {
        var links = EVGlobal.Instance.Get<DeepLinkingProvider>();
        Arrive("T999");
        Assert.True(player.Sees(Terms.ServerError.InvalidReferralLink));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(links.ReferralCodeAvailable);

        Arrive("T202");
        Assert.Equal(202, Account.ReferralParentId);
        Arrive("T203");
        Assert.True(player.Sees(Terms.UI.ReferralsWindow_AlreadyHasReferrer));

        void Arrive(string code)
        {
            (links.ReferralCode, links.ReferralCodeAvailable) = (code, true);
            EVGlobal.Events<AuthorizationEvents>().ExternalReferralCodeAvailable?.Invoke(code);
            player.Wait(1);
        }
    }

    [Fact]
    public void Guests_are_asked_to_register_before_they_invite_and_players_get_their_link()
    {
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        player.Press<ShareInviteButton>();
        Assert.True(player.Sees(Terms.UI.ReferralsWindow_RegisterGuestInvitation));
        player.Press(Terms.UI.GeneralDialogs_No);

        Account.Guest = false;
        player.Press<ShareInviteButton>();
        Assert.EndsWith($"/?reflink_code={Account.ReferralId}", Clipboard.Get());
        player.Press(Terms.Screens.SocialShareDialog_ChatButton);
        Assert.Equal(nameof(ChatScreenGameContext), Screen);
    }

    [Fact]
    public void Legends_are_sorted_by_class_and_their_details_make_room_also_after_reopening()
    {
        player.Press<VillageButton>();
        player.Press<WallOfLegendsButton>();
        var (wall, window) = (player.The<LegendsWallScrollView>(), player.The<LegendsItemsWindow>());
        Assert.Equal(wall.EntityList.Select(item => item.Class).Order(), wall.EntityList.Select(item => item.Class));
        player.Press(wall.entityButtonList[1].Owner);
        Assert.Equal(wall.EntityList[1].OwnerName, window.itemLocation.Content.ToString());
        Assert.Equal(window.smallIconsSize, Cells());

        player.Press<CloseWallOfLegendsWindowButton>();
        player.Press<WallOfLegendsButton>();
        Assert.Equal(window.smallIconsSize, Cells());
        player.Press<CloseLegendsDetailsPanelButton>();
        Assert.Equal(window.largeIconsSize, Cells());

        System.Numerics.Vector2 Cells() => wall.Owner.All<GridLayout>().First().CellSize;
    }

    public void Dispose() => player.Dispose();

    void Visit(long userId)
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(ExploreAccountGameContext), userId);
        player.Wait(1);
    }

    void Accept(string code)
    {
        player.Press(player.The<ReferralsWindow>().JoinReferrerCode.Owner);
        player.Type(code);
        player.Press<JoinReferenceButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Wait(1);
    }
}
