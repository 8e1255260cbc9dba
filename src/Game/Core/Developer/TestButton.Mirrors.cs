namespace Game;

// Editable templates of battle records. Each conversion makes a new record, so a window that changes it leaves the template as it was.
public sealed partial class TestButton
{
    public sealed class SerializableMonster
    {
        public long Id { get; set; }
        public long OwnerId { get; set; }
        public byte Kind { get; set; }
        public byte MonsterLevel { get; set; }
        public byte GameLevel { get; set; }
        public byte Realm { get; set; }
        public long StartHP { get; set; }
        public long CurrentHP { get; set; }
        public long AttackerId { get; set; }
        public string AttackerName { get; set; } = "";
        public long BattleDurationSeconds { get; set; }
        public MultiCurrency Reward { get; set; } = new();
        public MonsterStatus Status { get; set; }
        public long ReadyAfter { get; set; }
        public string OwnerName { get; set; } = "";
        public int FightersCount { get; set; }
        public bool Joined { get; set; }
        public bool Published { get; set; }

        /// <summary>Copies all fields except <see cref="Reward"/>.</summary>
        public Monster Convert() => new()
        {
            Id = Id,
            OwnerId = OwnerId,
            Kind = Kind,
            MonsterLevel = MonsterLevel,
            GameLevel = GameLevel,
            Realm = Realm,
            StartHP = StartHP,
            CurrentHP = CurrentHP,
            AttackerId = AttackerId,
            AttackerName = AttackerName,
            BattleDurationSeconds = BattleDurationSeconds,
            Status = Status,
            ReadyAfter = ReadyAfter,
            OwnerName = OwnerName,
            FightersCount = FightersCount,
            Joined = Joined,
            Published = Published,
        };
    }

    public sealed class SerializableMonsterBattleFighter
    {
        public long Id { get; set; }
        public string Name { get; set; } = "";
        public long TotalDamage { get; set; }
        public int Order { get; set; }

        public MonsterBattleFighter Convert() => new()
        {
            Id = Id,
            Name = Name,
            TotalDamage = TotalDamage,
            Order = Order,
        };
    }

    public sealed class SerializableMonsterBattleEscapeStat
    {
        public long MonsterHPLeft { get; set; }
        public SerializableMonsterBattleFighter Me { get; set; } = new();
        public SerializableMonsterBattleFighter[] Top { get; set; } = [];
        public GameActivityType ActivityType { get; set; }
        public double ActivityReward { get; set; }

        public MonsterBattleEscapeStat Convert() => new()
        {
            MonsterHPLeft = MonsterHPLeft,
            Me = Me.Convert(),
            Top = Array.ConvertAll(Top, fighter => fighter.Convert()),
            ActivityType = ActivityType,
            ActivityReward = ActivityReward,
        };
    }
}
