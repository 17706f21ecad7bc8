/*
 * Turns the facts of one play into statistics and log entries. Book first marks the runners who
 * are on base through an error, then lets PlayScore judge the play, and books the fielders'
 * errors, the runners from the foremost back, and the batter last. Two things outlast a play:
 * missedOuts, which counts within a half inning, and isBaseOfError in the players' recorders,
 * which the next play reads back. Runs are also noted in scoredOn, which ChangeScore later uses
 * up.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Match.GameSituationType;
using Runner = Match.PlayFacts.Runner;

namespace Match;

// Books a play for all who had a part in it.
partial class GameRecorder
{
    /// <summary>Outs that errors have cost in the half inning in play.</summary>
    int missedOuts;
    (int inning, InningType half) bookedHalf;

    static Player? batter => match.attackTeam.curBatter;
    static Player? pitcher => match.defenseTeam.pitcher;

    /// <summary>
    /// Index 0 is the batter, who is not yet on a base; other indexes are looked up by their runner
    /// role.
    /// </summary>
    static Player? PlayerOf(Runner runner) => runner.index == 0 ? batter : match.playerMgr.GetPlayer(RunnerRole.Of(runner.index));

    /// <summary>Call it while the runners still have the places from which they started.</summary>
    public static void OnPlay(PlayFacts play) => match.gameRecorder.Book(play);

    void Book(PlayFacts play)
    {
        var half = (match.gameInfo.inning, match.gameInfo.inningType);
        // The first play of a new half starts the count again: 2 missed outs in the top of the 3rd
        // are back to 0 in the bottom.
        if (half != bookedHalf)
            (bookedHalf, missedOuts) = (half, 0);
        // Must precede PlayScore, which is built from these marks. The batter is skipped, as he
        // has not reached base before this play.
        foreach (var runner in play.runners.Skip(1))
            runner.isUnearned = PlayerOf(runner)?.recorder is { isBaseOfError: true };
        var score = new PlayScore(play, missedOuts);
        // Added only now, so that PlayScore was given the outs missed before this play and not its
        // own.
        missedOuts += score.missedOuts;
        OnRecording_Defender(score);
        // The foremost scores first.
        foreach (var runner in Enumerable.Reverse(play.runners.Skip(1)))
            OnRecording_Runner(play, score, runner);
        OnRecording_Batter(play, score);
    }

    static void OnRecording_Defender(PlayScore score)
    {
        foreach (var position in score.errors)
        {
            var fielder = match.playerMgr.GetPlayer(position);
            OnError(fielder, 1);
            OnSituation(E, fielder, 1);
        }
    }

    void OnRecording_Runner(PlayFacts play, PlayScore score, Runner runner)
    {
        if (PlayerOf(runner) is not { recorder: { } recorder } player)
            return;
        // Kept with the player, so that Book can mark him again on the next play.
        recorder.isBaseOfError = score.IsUnearned(runner);
        if (runner.hasScored)
            CountRun(player);
        var steal = score.StealOf(runner);
        // Max stands for no steal attempt; a result other than SB is booked as a failed one.
        if (steal != Max)
        {
            OnStolenBase(player, steal == SB);
            OnSituation(steal, player);
        }
        if (!runner.isOut)
            return;
        OnRunnerOut(pitcher);
        // The out itself is booked above; this only chooses the log entry. A runner picked off
        // while stealing already has his steal entry. A runner forced out on a batted ball without
        // having advanced gets none.
        if (play.isPickOff && steal == Max)
            OnSituation(PKO, player);
        else if (!play.isPickOff && (runner.hasAdvanced || (play.isBatted && !runner.wasForcedOut)))
            OnSituation(OOB, player);
    }

    void CountRun(Player player)
    {
        // Adds the pitcher whom the runner batted against, not the one now pitching, and may add
        // null. As the foremost runner is booked first, the list is in the order of the runs.
        scoredOn.Add(player.recorder?.opponentPitcher);
        OnRunsSocred(player);
    }

    void OnRecording_Batter(PlayFacts play, PlayScore score)
    {
        // Max means that the play brought no result for the batter, so nothing is booked for him.
        if (score.batting == Max || batter is not { recorder: { } recorder } player)
            return;
        // Out only if he was retired before advancing. A batter who singles and is thrown out at
        // second has hasAdvanced set, so he keeps the hit and is booked as a runner out below.
        bool isOut = play.batter is { isOut: true, hasAdvanced: false };
        CountAppearance(player, score.batting, isOut);
        OnSituation(score.batting, player, score.runsBattedIn);
        if (score.runsBattedIn > 0)
            OnRunsBattedIn(player, score.runsBattedIn);
        recorder.isBaseOfError = score.IsUnearned(play.batter);
        // The batter takes over the pitcher of the runner he replaced, so that his run is charged
        // to that pitcher. This must be done before CountRun reads it.
        if (score.replaced is { } replaced)
            recorder.opponentPitcher = PlayerOf(replaced)?.recorder?.opponentPitcher;
        if (play.batter.hasScored)
            CountRun(player);
        if (!play.batter.isOut || isOut)
            return;
        // Thrown out going for one base more: he keeps what he had.
        OnRunnerOut(pitcher);
        OnSituation(OOB, player, score.runsBattedIn);
    }

    static void CountAppearance(Player player, GameSituationType result, bool isOut)
    {
        switch (result)
        {
            case HIT:
                OnSingleHit(player);
                break;
            case HIT_2B:
                OnDoubleHit(player);
                break;
            case HIT_3B:
                OnTripleHit(player);
                break;
            case HR:
                OnHomeRun(player);
                break;
            case BB:
                OnBaseOnBalls(player);
                break;
            case HBP:
                OnHitByPitchedBall(player);
                break;
            case SF or SAC:
                OnSacrificeHit(player, isOut);
                break;
            case SO:
                OnStrikeOut(player, isOut);
                break;
            case FC:
                OnAtBat(player);
                break;
            case ROE:
                OnBaseByError(player);
                break;
            // Results not named above count as an ordinary out, so a new kind of result that is
            // not one needs its own case.
            default:
                OnHitOut(player);
                break;
        }
    }
}
