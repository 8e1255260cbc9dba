using static RPC.ServerError;

namespace Server;

/// <summary>Answers the calls that this game never makes. Other clients of the same protocol may.</summary>
public sealed class UnusedCalls(Monsters monsters, Battles battles, Friends friends, Sales sales) : IRules
{
    /// <summary>The server's version. What a client must match is asked by CheckCompatibility.</summary>
    public uint GetVersion() => 1;

    /// <summary>Does nothing: commands are only taken from the server's own terminal.</summary>
    public void Debug(string cmd) { }

    /// <summary>Empty: each client words its notices itself.</summary>
    public string GetPushNotificationLocalization(string key, string locale) => "";

    // Money and things never leave the game, so there is nothing to withdraw.
    public double GetFundsCommission(double sum) => 0;
    public string WithdrawFunds(string ethAddress, double sum) => throw new Refusal(P_InsufficientFundsLK);
    public double GetERC721Commission(long itemId) => 0;
    public string WithdrawERC721(string ethAddress, long itemId) => throw new Refusal(P_NoItemLK);
    public NongameTransaction[] GetNongameTransactions(DateTime afterDate) => [];

    public MultiCurrency GetItemPrice(Player player, long itemId) => sales.GetItemSaleGain(player, itemId).Currency;
    public MultiCurrency GetSpecialItemPrice(Player player, long itemId) => sales.GetSpecialItemSaleGain(player, itemId).Currency;

    // Only time completes a mission.
    public MultiCurrency GetMissionAccomplishmentFee(long missionId) => new();
    public bool AccomplishMission(long missionId) => throw new Refusal(P_MissionNotAccomplishedLK);

    // The personal monster of a game level, where other calls name it by its id.
    public bool StartPersonalMonsterBattle(Player player, byte gameLevel) => battles.StartMonsterBattle(player, MonsterOf(player, gameLevel));
    public MonsterBattleRewardTotal GetMonsterBattlePreReward(Player player, byte gameLevel) =>
        monsters.GetMonsterPreReward(player, MonsterOf(player, gameLevel));
    public bool AttackPersonalMonster(Player player, byte attackKind, long potionId) =>
        battles.AttackMonster(player, player.Fight.MonsterId, AttackOf(player, attackKind), potionId);
    public bool ForcePersonalMonsterEscape(Player player) => battles.ForceMonsterEscape(player, player.Fight.MonsterId);

    public double GetLimitDecrease(Player player) => friends.GetRealLimitDecrease(player).LimitDecrease;

    /// <summary>False: a player moves by choosing a place in the tree.</summary>
    public bool MoveToReferralParent() => false;

    // Nobody orders potions by cards.
    public AlchemyComponent[] GetAlchemyCardDeck() => [];
    public bool CheckAlchemyResult(AlchemyResult result) => false;
    public bool GetNextAlchemyOrder() => false;
    public bool CancelCurrentAlchemyOrder() => false;
    public bool StoreAlchemyResult(AlchemyResult result) => false;
    public bool SellAlchemyResult(AlchemyResult result) => false;

    static long MonsterOf(Player player, byte gameLevel) =>
        player.Monsters.Find(owned => owned.Monster.GameLevel == gameLevel)?.Monster.Id ?? throw new Refusal(P_NoMonsterLK);

    static long AttackOf(Player player, byte attackKind) =>
        player.Fight.Attacks.Select(reloading => reloading.Attack).Concat(player.Spells).FirstOrDefault(attack => attack.AttackKind == attackKind)?.Id
        ?? throw new Refusal(P_NoAvailableAttackChargesLK);
}
