using static RPC.MonsterStatus;
using static RPC.PushNotificationLocalization;

namespace Server;

/// <summary>Tells players of a new team monster of theirs, and when one is about to escape from a battle.</summary>
public sealed class MonsterNotices(Notices notices, TimeProvider time) : ITimed
{
    static readonly TimeSpan Warning = TimeSpan.FromSeconds(30);

    void ITimed.Beat(Player player)
    {
        foreach (var owned in player.Monsters)
        {
            PushNotificationLocalization? notice = owned.Monster.Status switch
            {
                InactiveTeam => PushTeamMonster_LK,
                ActivePersonal or ActiveTeam when owned.ReadyAt - time.GetUtcNow() < Warning => PushMonsterAlmostGone_LK,
                _ => null,
            };
            if (owned.LastNotice == notice) continue;
            owned.LastNotice = notice;
            if (notice is { } kind) notices.Send(player, kind, owned.Monster.Id);
        }
    }
}
