/*
 * Speaks for both clients to a referee and lets Rulings check what he has booked. Rulings picks
 * the case and calls back through IScoringRoad; each call brings the referee to the step at which
 * he takes the decisions, then sends them from the side that they belong to. Records reads the
 * referee's own record.
 */
using Bench.Matches;
using Match;
using Net;
using Server;
using static Match.FieldType;
using static Net.GProtocol.AX;
using Step = Server.Referee.Step;

namespace Tests.Scoring;

/// <summary>The referee books a live match from what the clients tell him.</summary>
public sealed class RefereeScoringTests : RefereeTest, IScoringRoad
{
    public bool isHalfOver => match.outCount >= 3;

    [Theory, MemberData(nameof(Rulings.names), MemberType = typeof(Rulings))]
    public void A_play_counts_as_by_the_official_rules(string name) => Rulings.CheckPlay(name, this);

    [Theory, MemberData(nameof(Rulings.decisionNames), MemberType = typeof(Rulings))]
    public void Pitchers_get_their_official_credits(string name) => Rulings.CheckDecision(name, this);

    void IScoringRoad.Start(Situation situation)
    {
        Start(situation.bases, situation.outs, situation.inning, situation.half);
        match.startInning = situation.firstInning;
        match.scores =
        [
            new()
            {
                inning = 1,
                side = Away,
                runs = situation.awayScore,
            },
            new()
            {
                inning = 1,
                side = Home,
                runs = situation.homeScore,
            },
        ];
        // Gives the starters the outs of the innings already gone, on which wins and saves depend:
        // a game begun in the seventh and met in the ninth gives 3 * (9 - 7) = 6.
        foreach (var team in (KeptTeam[])[match.away, match.home])
            MatchRecord.Pitcher(team)!.SetRecord(PitcherRecord.Type.Outs, 3 * (situation.inning - situation.firstInning));
    }

    void IScoringRoad.Play(PlayScript script)
    {
        SyncUntil(Step.Ready2Hit);
        // Set only once the referee is ready for the pitch, and by the same rule as in
        // PlayScript.ToLivePlay.
        if (script.result is not (HitResult.Ball or HitResult.Strike))
            (match.strikeCount, match.ballCount) = (2, 3);
        Say(fielding, new N_MATCH_READY2HIT_PITCHER { pitch = script.pitch });
        Say(batting, new N_MATCH_READY2HIT_BATTER { runners = script.orders });
        foreach (var decision in script.batting)
            Say(batting, decision);
        foreach (var decision in script.fielding)
            Say(fielding, decision);
        SyncUntil(Step.TurnEnd);
    }

    void IScoringRoad.Relieve()
    {
        SyncUntil(Step.Ready2Hit);
        // The side is held in a local so that the pause, the change and the end of the pause all
        // come from the same one.
        var (side, team) = (fielding, referee.record.Side(fielding));
        int leaving = MatchRecord.Pitcher(team)!.cardTID;
        Say(side, Pause(side));
        // The reliever is the next card number, so the teams of this test need their pitchers
        // numbered in a row.
        Say(side, Change(side, leaving, leaving + 1));
        Say(side, Pause(side, false));
    }

    /// <summary>
    /// The half may have been the last one, in which case no further pitch comes and End is the
    /// stop.
    /// </summary>
    void IScoringRoad.ChangeSides() => SyncUntil(Step.Ready2Hit, Step.End);

    void IScoringRoad.EndGame() => SyncUntil(Step.End);

    public TeamRecord Records(FieldType side) => referee.record.Records(side);

    public int PositionOf(FieldType side, int cardTID) => MatchRecord.Find(referee.record.Side(side), cardTID)!.batterPosition;
}
