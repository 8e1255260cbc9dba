using Measure;

namespace Tests;

/// <summary>What tools/Measure plays to measure it. The start is left out: that takes many windows.</summary>
public sealed class MeasureTests
{
    static readonly Dictionary<string, Action<TextWriter>> Parts = new()
    {
        ["game"] = RealGame.Report, ["screens"] = PlayedScreens.Report, ["memory"] = HourOfPlay.Report,
        ["regular work"] = RegularWork.Report, ["large world"] = LargeWorld.Report, ["crowded worlds"] = CrowdedWorlds.Report,
    };

    [Theory, InlineData("game"), InlineData("screens"), InlineData("memory"), InlineData("regular work"), InlineData("large world")]
    [InlineData("crowded worlds")]
    public void Every_part_comes_to_its_end(string part)
    {
        Trial.IsOn = true;
        Parts[part](TextWriter.Null);
    }
}
