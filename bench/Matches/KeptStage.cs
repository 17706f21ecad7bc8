using Engine;
using Match;
using Net;
using Server;
using static Net.GProtocol;

namespace Bench.Matches;

/// <summary>
/// A match of which a server keeps the record: a season game that is watched, or a simulated league game, with an even seed a friendly one.
/// The server's side is in the same process and answers after one fixed step. A report that it would refuse is a fault.
/// </summary>
public sealed class KeptStage : MatchStage
{
    readonly MatchRecord record;
    readonly Keeper keeper;
    double seconds;
    bool hasEnded;

    public KeptStage(int seed, bool isLeague)
        : this(seed, isLeague, new()) { }

    KeptStage(int seed, bool isLeague, MatchRecord record)
        : base(seed, isLeague ? PlayStyle.Simul : PlayStyle.AI, setUp: data => Open(record, data, isLeague, isFriendly: seed % 2 == 0))
    {
        (this.record, keeper) = (record, new Keeper(record));
        GameKeeper.onSendTurnEnd = OnTurnEnd;
        GameKeeper.onSendInningChange = OnInningChange;
        GrantChanges(this, keeper);
        World.onFixedStepped += OnStepped;
    }

    static void Open(MatchRecord record, DataManager data, bool isLeague, bool isFriendly)
    {
        if (isLeague)
        {
            data.ApplyGameMode(isFriendly ? GameMode.ExerciseMatch : GameMode.NetworkMatch_Simul);
            data.RefreshModuleType();
        }
        record.match = MatchRecord.Begin(1, new(), data.awayTeam!, data.homeTeam!).match;
    }

    Result OnTurnEnd()
    {
        var reports = match.gameKeeper!;
        keeper.EndTurn(TurnReport.Of(reports));
        reports.Reset();
        return Result.OK;
    }

    /// <summary>Reports a failed request, for which the match waits no longer: the answer has been given already.</summary>
    Result OnInningChange()
    {
        keeper.ChangeInning(InningReport.Of(match.gameKeeper!));
        return new Result(SERVER_TYPE.ASERVER, 0, 0, Result.failValue);
    }

    /// <summary>The keeper grants every substitution. Its answer comes after the step, when the match is waiting for it.</summary>
    public static void GrantChanges(MatchStage stage, Keeper keeper)
    {
        GameKeeper.onRecvPlayerChange = AX.OnRecv_A_MATCH_INGAME_PLAYER_CHANGE;
        GameKeeper.onSendPlayerChange = (side, changes) =>
        {
            byte[] answer = [0, .. PlayRecord.Of(keeper.ChangePlayers(WantedChanges.Of(side, changes))).bytes];
            World.onFixedStepped += Answer;
            return Result.OK;

            // As the scene does with a server's answer.
            void Answer()
            {
                World.onFixedStepped -= Answer;
                GameKeeper.OnRecv_INGAME_PLAYER_CHANGE(new PacketReader(answer));
                stage.match.gameInterface.OnPause(false);
                stage.match.SetGameState(GameStateType.ChangePlayer, true);
            }
        };
    }

    void OnStepped()
    {
        seconds += Clock.fixedDelta / Clock.timeScale;
        if (state == GameStateType.GameEnd && !hasEnded)
            OnGameEnd();
    }

    void OnGameEnd()
    {
        hasEnded = true;
        match.OnMatchEnd();
        int batters = new[] { FieldType.Away, FieldType.Home }.Sum(side => record.Records(side).Sum(BatterRecord.Type.Bat));
        if (!record.isOver || !BoxScore.CanHaveLasted(Match.Instance.dataMgr!.gameMode, seconds, batters))
            Engine.Log.Error($"The server doesn't believe the end: {batters} batters in {seconds:0} s");
    }

    public override void Dispose()
    {
        World.onFixedStepped -= OnStepped;
        base.Dispose();
    }
}
