namespace Game;

public static class MonsterExtensions
{
    extension(Monster monster)
    {
        /// <summary>Whether the monster belongs to the player.</summary>
        public bool IsMine => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data?.Id == monster.OwnerId;

        /// <summary>
        /// Seconds until the battle, or the wait after it, ends. Elapsed time counts as zero if the device's clock was set back meanwhile.
        /// </summary>
        public double SecondsLeft(DateTime now) => monster.ReadyAfter - Math.Max(0, (now - monster.Received).TotalSeconds);

        public Monster Clone() => monster.Copy();

        /// <summary>
        /// Updates a stored record, the target, with what the server has sent, and returns it. The target keeps its Joined, Published and
        /// Received, and its OwnerName if the server has sent none.
        /// </summary>
        public Monster? CopyTo(Monster? target)
        {
            if (target is null) return null;
            target.Id = monster.Id;
            target.OwnerId = monster.OwnerId;
            target.Kind = monster.Kind;
            target.MonsterLevel = monster.MonsterLevel;
            target.GameLevel = monster.GameLevel;
            target.Realm = monster.Realm;
            target.StartHP = monster.StartHP;
            target.CurrentHP = monster.CurrentHP;
            target.AttackerId = monster.AttackerId;
            target.AttackerName = monster.AttackerName;
            target.BattleDurationSeconds = monster.BattleDurationSeconds;
            target.Reward = monster.Reward.Clone();
            target.Status = monster.Status;
            target.ReadyAfter = monster.ReadyAfter;
            target.FightersCount = monster.FightersCount;
            if (!string.IsNullOrEmpty(monster.OwnerName)) target.OwnerName = monster.OwnerName;
            return target;
        }

        /// <summary>A battle against the monster is running.</summary>
        public bool IsFighting => monster.Status is MonsterStatus.ActivePersonal or MonsterStatus.ActiveTeam;
    }
}
