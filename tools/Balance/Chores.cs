/*
 * Three skills that a robot can use in turn. Each Try first looks for something to do and returns
 * false before any time is spent if there is nothing; otherwise it walks to the screen, spends the
 * seconds a person would need, and only then calls the game's rules.
 */
namespace Balance;

/// <summary>Accepts every mission and claims the finished ones.</summary>
sealed class MissionRunner(Robot robot) : Skill(robot, "Errands")
{
    public override bool Try()
    {
        // Collected into an array first, so the loop does not walk through Slots while the rules
        // work on the missions. Ready ones are accepted below; whatever is neither Ready nor
        // Accepted is claimed.
        UserMission[] missions =
            [.. Player.Missions.Slots.Select(slot => slot.Mission).OfType<UserMission>().Where(mission => mission.Status != MissionStatus.Accepted)];
        foreach (var mission in missions)
        {
            Robot.GoTo("home");
            Robot.Spend(2 * Press);
            if (mission.Status == MissionStatus.Ready) Rules<Missions>().AcceptMission(Player, mission.Id);
            else
            {
                Rules<Missions>().ClaimMissionReward(Player, mission.Id);
                Robot.Tell($"errand {mission.Name}");
            }
        }
        return missions.Length > 0;
    }
}

/// <summary>Gathers what the workbench lacks, and hits any zone, the small ones less often.</summary>
sealed class Gatherer(Robot robot, Homemaker home) : Skill(robot, "Gathering")
{
    /// <summary>Seconds for one attempt.</summary>
    const double Round = 15;

    public override bool Try()
    {
        // Takes the last entry that has attempts left and can yield a material the home lacks.
        // This also guarantees that the zones below are not empty.
        var attempts = Player.Attempts.FindLast(
            attempts => attempts.Attempts > 0 && Array.Exists(RewardsOf(attempts), reward => home.Lacks(reward.Material) > 0));
        if (attempts is null) return false;
        Robot.GoTo($"gathering {attempts.GameLevel}");
        Robot.Spend(Round);
        var zones = RewardsOf(attempts);
        // The draw is below 1 and stays so after the power, so the index is in range. The exponent
        // favours the front of the array: with 5 zones, a draw of 0.5 becomes about 0.31, which
        // gives index 1 instead of 2.
        var zone = zones[(int)(zones.Length * Math.Pow(Robot.Luck.NextDouble(), 1.7))].Zone;
        return Rules<Gathering>().ClaimMaterialReward(Player, attempts.GameType, attempts.GameLevel, zone);
    }

    ZoneReward[] RewardsOf(PlaceAttempts attempts) =>
        Array.FindAll(Rules<GatheringTable>().Rewards, reward => reward.Game == attempts.GameType);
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
