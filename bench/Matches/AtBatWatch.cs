/*
 * Gathers statistics of simulated matches by watching the state of the game. Look is called after
 * each step and acts when a new state is entered: a throw counts the pitch, the end of a turn the
 * batted ball, and the end of the game closes the match. Most results go to the rates at once, but
 * fastball speeds wait for the end, because each is compared with its pitcher's average.
 */
using Match;
using static E_PLAYER_POSITION;

namespace Bench.Matches;

/// <summary>Adds up where batted balls go, how fast the four-seamers of a man are, and when pitchers are relieved.</summary>
sealed class AtBatWatch(PlayRates rates, ShiftTrial shifts)
{
    // Degrees.
    const float highestGrounder = 10,
        lowestFly = 25,
        highestFly = 50,
        toOneSide = 15;

    /// <summary>Five miles an hour, in km/h.</summary>
    const float muchSlower = 8;

    readonly Dictionary<Player, List<int>> fourSeamers = [];
    readonly Dictionary<Team, Player> lastPitchers = [];
    (int inning, InningType half) lastHalf;
    GameStateType last;

    static GameManager match => Match.Instance.match;
    static GameInfo info => match.gameInfo;

    /// <summary>Called after each fixed step.</summary>
    public void Look(GameStateType state)
    {
        // A state lasts for many steps; without this a pitch would be counted in each of them.
        bool isEntered = state != last;
        last = state;
        if (!isEntered)
            return;
        if (state == GameStateType.Throw)
            CountPitch(match.defenseTeam.pitcher!);
        else if (state == GameStateType.TurnEnd && info is { isHit: true, isFoul: false })
            CountBattedBall();
        else if (state == GameStateType.GameEnd)
            EndMatch();
    }

    void CountPitch(Player pitcher)
    {
        if (BallDataTBL.GetBallData(info.pitchTID, true)?.dataName == "four-seam")
        {
            fourSeamers.TryAdd(pitcher, []);
            fourSeamers[pitcher].Add(GameUtil.CalcPitchSpeedForUI(info.ballReachTime));
        }
        bool beginsInning = lastHalf != (info.inning, info.inningType);
        lastHalf = (info.inning, info.inningType);
        // Seen from the defending side: at 5 to 3 for the home team it is 2 in the top half and -2
        // in the bottom half.
        int lead = (info.homeScore - info.awayScore) * (info.inningType == InningType.Top ? 1 : -1);
        if (beginsInning && info.inning == 9 && lead is >= 1 and <= 3)
            rates.Add("closer-starts-ninth", pitcher.pitcherPos == PlayerPosition.CP);
        // A team's first pitcher of the match has nobody before him and is not taken for a
        // reliever. A change is noticed at the new man's first pitch.
        if (lastPitchers.TryGetValue(match.defenseTeam, out var before) && before != pitcher)
        {
            bool isAnyoneOn = MatchWatcher.Runners().Any(static runner => runner.playerRole != ePP_BATTER);
            rates.Add("relievers-at-inning", beginsInning);
            rates.Add("relievers-with-bases-empty", !beginsInning && !isAnyoneOn);
        }
        lastPitchers[match.defenseTeam] = pitcher;
    }

    void CountBattedBall()
    {
        // Mirrored for left-handers, so that negative means the pulled side for both: -20 is
        // pulled by a right-hander and opposite for a left-hander.
        float toRight = info.LRValue * (match.attackTeam.curBatter!.isLeftHand ? -1 : 1);
        // Angles from 10 to 25 and from 50 up belong to neither kind and are not counted.
        string? kind = info.LHValue switch
        {
            < highestGrounder => "grounders",
            > lowestFly and < highestFly => "flies",
            _ => null,
        };
        if (kind == null)
            return;
        rates.Add($"{kind}-pulled", toRight < -toOneSide);
        rates.Add($"{kind}-opposite", toRight > toOneSide);
        if (kind == "grounders")
            shifts.Note(match);
    }

    void EndMatch()
    {
        // With an average of 145 a pitch of 136 is slow and one of 137 is not. The slow ones are
        // part of the average themselves.
        foreach (var speeds in fourSeamers.Values)
        foreach (int speed in speeds)
            rates.Add("slow-fastballs", speed < speeds.Average() - muchSlower);
        fourSeamers.Clear();
        lastPitchers.Clear();
        lastHalf = default;
    }
}
