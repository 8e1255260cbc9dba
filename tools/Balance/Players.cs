namespace Balance;

/// <summary>Ways to play, as the skills that are used in turn.</summary>
static class Players
{
    /// <summary>Does a little of everything; merges more when fewer pots are empty.</summary>
    public static Skill[] Sensible(Robot robot)
    {
        var home = new Homemaker(robot);
        return
        [
            new LetterReader(robot), new MissionRunner(robot), home, new Hunter(robot), new Gatherer(robot, home),
            new PotionMaker(robot, 10, maker => maker.FreePlaces.Count() > 3 ? 1 : 2),
        ];
    }

    public static Skill[] Without<T>(Robot robot) => [.. Sensible(robot).Where(skill => skill is not T)];

    public static Skill[] SingleWeeds(Robot robot) => [new LetterReader(robot), new Homemaker(robot), new PotionMaker(robot, 1, _ => 0)];

    public static Skill[] Fighter(Robot robot) => [new LetterReader(robot), new Homemaker(robot), new Hunter(robot)];
}
