namespace Balance;

/// <summary>Accepts every mission and claims the finished ones.</summary>
sealed class MissionRunner(Robot robot) : Skill(robot, "Errands")
{
    public override bool Try()
    {
        var mission = Player.Missions.Slots.Select(slot => slot.Mission).FirstOrDefault(mission => mission is { Status: not MissionStatus.Accepted });
        if (mission is null) return false;
        Robot.GoTo("home");
        Robot.Spend(2 * Press);
        if (mission.Status == MissionStatus.Ready) Rules<Missions>().AcceptMission(Player, mission.Id);
        else
        {
            Rules<Missions>().ClaimMissionReward(Player, mission.Id);
            Robot.Tell($"errand {mission.Name}");
        }
        return true;
    }
}

/// <summary>Plays the gathering games and hits any zone, the small ones less often.</summary>
sealed class Gatherer(Robot robot, byte? onlyAt = null) : Skill(robot, "Gathering")
{
    const double Round = 15;

    public override bool Try()
    {
        var attempts = Player.Attempts.FindLast(attempts => attempts.Attempts > 0 && (onlyAt ?? attempts.GameLevel) == attempts.GameLevel);
        if (attempts is null) return false;
        Robot.GoTo($"gathering {attempts.GameLevel}");
        Robot.Spend(Round);
        var zones = Rules<GatheringTable>().Rewards.Where(reward => reward.Game == attempts.GameType).ToArray();
        var zone = zones[(int)(zones.Length * Math.Pow(Robot.Random.NextDouble(), 1.7))].Zone;
        return Rules<Gathering>().ClaimMaterialReward(Player, attempts.GameType, attempts.GameLevel, zone);
    }
}

/// <summary>Opens the letters and takes their presents.</summary>
sealed class LetterReader(Robot robot) : Skill(robot, "Letters")
{
    public override bool Try()
    {
        if (!Player.Mailbox.Letters.Exists(letter => letter.ReadAt is null)) return false;
        Robot.GoTo("home");
        Robot.Spend(4 * Press);
        Robot.Tell("letter");
        return Rules<Letters>().ClaimAllLetterPrizes(Player);
    }
}
