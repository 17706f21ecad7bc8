using Engine;
using Match;

namespace Bench.Matches;

/// <summary>
/// Sends one average batter to the plate again and again, with one eye and with another. The pitcher throws and the batter decides as in a match;
/// what becomes of a swing is drawn at the rates of whole matches, since the eye has no part in it.
/// </summary>
static class EyeTrial
{
    const int appearances = 20_000,
        otherStats = 75;

    // Of all swings.
    const double misses = 0.25,
        fouls = 0.37;

    public static void Print()
    {
        Chance.Play.Seed(1);
        Instance.Initialize(MatchStage.BuildMatch(1, PlayStyle.Quick), null, true);
        Instance.Loading();
        Instance.matchSimulator!.GameStart();
        var match = Instance.match;
        match.gameInfo.SetMainClient(true);
        match.awayTeam.controlType = match.homeTeam.controlType = ControlType.AI;
        var (poor, good) = (Measure(match, 55), Measure(match, 100));
        Instance.Destroy();
        Console.WriteLine(FormattableString.Invariant($"walks-by-eye {good.walks - poor.walks:F1} points from 55 to 100 (at least 1.2)"));
        Console.WriteLine(FormattableString.Invariant($"strikeouts-by-eye {good.strikeouts - poor.strikeouts:F1} points (at most -2.5)"));
    }

    /// <summary>In percent of his plate appearances.</summary>
    static (double walks, double strikeouts) Measure(GameManager match, int eye)
    {
        foreach (var player in new[] { match.attackTeam.curBatter!, match.defenseTeam.pitcher! })
            for (var stat = PlayerStat.P_Control; stat < PlayerStat.Max; stat++)
                player.playerAttribute.SetHomerunDerbyStat(stat, stat == PlayerStat.B_BattingEye ? eye : otherStats);
        int walks = 0,
            strikeouts = 0;
        for (int i = 0; i < appearances; i++)
        {
            var (balls, strikes) = FaceBatter(match);
            walks += balls == 4 ? 1 : 0;
            strikeouts += strikes == 3 ? 1 : 0;
        }
        return (100.0 * walks / appearances, 100.0 * strikeouts / appearances);
    }

    /// <summary>The count as he leaves the plate.</summary>
    static (int balls, int strikes) FaceBatter(GameManager match)
    {
        var (info, act) = (match.gameInfo, match.gameAct);
        var (balls, strikes) = (0, 0);
        while (balls < 4 && strikes < 3)
        {
            info.SetBallCount(balls);
            info.SetStrikeCount(strikes);
            act.pitching.CatcherLead();
            act.pitching.OnPitchInfo();
            bool isStrike = GameUtil.IsStrike(info.pitchPos);
            if (!act.batting.IsActiveAISwing(info.pitchRelease, info.pitchPos, balls, strikes, match.attackTeam.curBatter!.isLeftHand))
            {
                (balls, strikes) = isStrike ? (balls, strikes + 1) : (balls + 1, strikes);
                continue;
            }
            double luck = Chance.Play.value;
            if (luck < misses)
                strikes++;
            else if (luck < misses + fouls)
                strikes = Math.Max(strikes, Math.Min(strikes + 1, 2));
            else
                break;
        }
        return (balls, strikes);
    }
}
