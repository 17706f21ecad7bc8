/*
 * Takes one pitch from the two sides' choices to its recorded result. BeginPitch clears the old
 * choices and opens Ready2Hit, in which OnChoice collects a pitch and runner orders. Once both are
 * there, FinishStep calls Throw, which builds the play from them and opens InPlay. From then on
 * TryEnter feeds the clients' decisions into that play and tells the caller whether to pass them
 * on, until EndPlay has the scorer record it.
 */
using Match;
using Net;
using Tarq.Mechanism;
using static Net.GProtocol.AX;

namespace Server;

// A pitch and the play that follows. A client is heard only for a side that it plays.
partial class Referee
{
    // The sizes of the play engine's records.
    const int reachBytes = 3,
        runnerBytes = 23,
        runToBaseBytes = 30,
        throwBytes = 52,
        tagBytes = 16,
        formationBytes = 18;

    /// <summary>
    /// Null while the side's choice is still owed: Owes and isStepDone read both fields that way,
    /// so they must be cleared before Ready2Hit begins.
    /// </summary>
    PitchOrder? pitch;
    RunnerOrders? orders;
    /// <summary>
    /// Set by Throw and kept through Score and TurnEnd, because EndTurn still asks it whether the
    /// batter is done before clearing it.
    /// </summary>
    LivePlay? play;

    /// <summary>Pick-off throws in this half inning.</summary>
    int holdCount;

    /// <summary>In the whole match, with the usual pick-off throws.</summary>
    int pitchCount;

    /// <summary>The pitcher throws to the bases again and again.</summary>
    bool isHoldingUp => play is { isPickOff: true } && holdCount > usualHolds;

    /// <summary>
    /// Also follows a pause, so choices made before the pause are dropped and both sides choose
    /// again.
    /// </summary>
    void BeginPitch()
    {
        (pitch, orders) = (null, null);
        var pitcher = scorer.pitcher;
        Begin(
            Step.Ready2Hit,
            new E_MATCH_RUNNER_INFO
            {
                inning = match.playInning,
                inningType = match.playInningType,
                runners = new(match.runners),
            },
            new E_MATCH_BALL_COUNT
            {
                pitchCount = record.fielding.pitchCount,
                outCount = match.outCount,
                strikeCount = match.strikeCount,
                ballCount = match.ballCount,
                pitcherTID = pitcher.cardTID,
                pitching = [.. pitcher.pitching],
            },
            new E_MATCH_READY2HIT()
        );
    }

    void OnChoice(Client from, Notice message)
    {
        // Both are true for a user who plays against the computer, since his client then decides
        // for the two sides.
        bool bats = Decides(from, battingSide),
            fields = Decides(from, fieldingSide);
        switch (message)
        {
            case N_MATCH_READY2HIT_PITCHER { pitch: { isValid: true } wanted } when fields:
                // A pick-off needs a runner on its base: Base_1 looks at entry 0, and a card of 0
                // there drops the throw, so the pitch stays owed. Of several valid choices the
                // first one counts.
                if (!wanted.isPickOff || scorer.runnerCards[wanted.holdBase - BaseType.Base_1] != 0)
                    pitch ??= wanted;
                break;
            case N_MATCH_READY2HIT_BATTER { runners: { isValid: true } wanted } when bats:
                orders ??= wanted;
                break;
            // Passed on at once and not kept, so the fielding side may shift again before the
            // pitch.
            case N_MATCH_SWITCH_DEFFORM shift when fields && DefenseFormationTBL.HasGroup(match.stadiumTID, shift.row.shiftFormTID):
                Tell(this[from.side.Other()], shift.ToEvent());
                break;
            case Decision decision when IsValidMove(decision, bats, fields):
                Tell(this[from.side.Other()], decision.ToEvent());
                break;
        }
    }

    void Throw()
    {
        // Neither choice can be missing here, as Ready2Hit ends only when nobody owes one.
        play = new(pitch!, orders!, scorer.runnerCards, match.outCount, match.strikeCount, match.ballCount)
        {
            runsToWin = scorer.runsToWin,
        };
        if (pitch!.isPickOff)
            holdCount = Math.Min(holdCount + 1, byte.MaxValue);
        // Reads the new play and the raised count, so it must come after both. The tenth pick-off
        // still counts and gives each client 10 more seconds of waiting; the eleventh gives none.
        if (!isHoldingUp)
            pitchCount++;
        Begin(
            Step.InPlay,
            new E_MATCH_THROW
            {
                pitch = pitch,
                runners = orders!,
                holdCount = holdCount,
            }
        );
    }

    /// <summary>Enters a decision into the play. False when the other client is not to hear it.</summary>
    bool TryEnter(Client from, Decision decision)
    {
        bool bats = Decides(from, battingSide),
            fields = Decides(from, fieldingSide);
        if (play == null)
            return false;
        // The play is already recorded in Score and TurnEnd, so a late move is only shown to the
        // other client and no longer entered.
        if (step != Step.InPlay)
            return IsValidMove(decision, bats, fields);
        switch (decision)
        {
            case N_MATCH_BUNT { row: var bunt } when bats && Enum.IsDefined(bunt.buntType):
                return play.Bunt(bunt.isReady);
            case N_MATCH_SWING { row: { isValid: true } swing } when bats:
                return play.Swing(swing);
            // Changes nothing in the play; it is passed on only if the play already has a batted
            // ball.
            case N_MATCH_HIT:
                return bats && play.isBatted;
            case N_MATCH_THROWEND { row: { isValid: true } end } when bats:
                return play.EndPitch(end.hitResult);
            case N_MATCH_ATTACKER_BASE_REACH { row.bytes: { Length: reachBytes } reach } when fields:
                play.Reach(reach[0], (MBaseType)reach[1]);
                return true;
            case Decision<JudgementRow> call when fields:
                play.Judge(call.row);
                return true;
            case N_MATCH_ATTACKER_CHANGE_TOBASE move when IsValidMove(decision, bats, fields):
                play.Move(move.row.As<OChangeToBaseInfo>());
                return true;
            case N_MATCH_DEFENDER_THROW thrown when IsValidMove(decision, bats, fields):
                play.Throw(thrown.row.As<EventDefenderThrow>());
                return true;
            case N_MATCH_FORMATION_BEHAV order when IsValidMove(decision, bats, fields):
                play.Order(order.row.As<EventFormationBehav>());
                return true;
            // Runs to a base and tags of the right size end up here: the other client hears them,
            // but the play doesn't take them in. Whatever failed its own case above is refused.
            default:
                return IsValidMove(decision, bats, fields);
        }
    }

    /// <summary>A move of a runner or a fielder, of the right size and from the client that plays his side. The other client checks its values.</summary>
    static bool IsValidMove(Decision decision, bool bats, bool fields) =>
        decision switch
        {
            N_MATCH_ATTACKER_CHANGE_TOBASE { row.bytes.Length: runnerBytes } => bats,
            N_MATCH_DEFENDER_RUN_TO_BASE { row.bytes.Length: runToBaseBytes } => fields,
            N_MATCH_DEFENDER_THROW { row.bytes.Length: throwBytes } => fields,
            N_MATCH_TAG { row.bytes.Length: tagBytes } => fields,
            N_MATCH_FORMATION_BEHAV { row.bytes.Length: formationBytes } => fields,
            _ => false,
        };

    void EndPlay()
    {
        // Comes first, because the check for the end of the half and the scores sent below are
        // read after it.
        scorer.Record(play!);
        if (scorer.isHalfOver)
            holdCount = 0;
        // Only a play with runs gets the extra Score step, which then leads to TurnEnd as well.
        if (play!.runs > 0)
            Begin(Step.Score, new E_MATCH_SCORE { awayScore = record.Score(FieldType.Away), homeScore = record.Score(FieldType.Home) });
        else
            Begin(Step.TurnEnd, new E_MATCH_TURNEND());
    }
}
