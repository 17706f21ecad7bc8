using Net;
using Tarq.Mechanism;
using static Match.GameStateType;
using static Net.GProtocol.AX;

namespace Match;

// The ball in play: what runners and fielders do, and the calls. Each message belongs to some states only.
partial class MatchProtocol
{
    const string sendFailed = "Send",
        recvFailed = "Recv";

    const int outsOfHalf = 3;

    static readonly GameStateType[] runnerStates =
    [
        Control,
        ControlEnd,
        Ready2Hit,
        Hit,
        Throw,
        ThrowEnd,
        ThrowStart,
        ThrowWildPitch,
        TurnEnd,
        Score,
        NotOut,
        Hold,
    ];

    void RegisterPlayActions(PacketHandlerEx handler)
    {
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_ATTACKER_BASE_REACH, Recv_E_MATCH_ATTACKER_BASE_REACH);
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_ATTACKER_CHANGE_TOBASE, Recv_E_MATCH_ATTACKER_CHANGE_TOBASE);
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_DEFENDER_RUN_TO_BASE, Recv_E_MATCH_DEFENDER_RUN_TO_BASE);
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_DEFENDER_THROW, Recv_E_MATCH_DEFENDER_THROW);
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_TAG, Recv_E_MATCH_TAG);
        handler.Register(PROTOCOL_TYPE_AX.E_MATCH_FORMATION_BEHAV, Recv_E_MATCH_FORMATION_BEHAV);
        On<E_MATCH_DEFENDER_BASE_REACH>(handler, Recv_E_MATCH_DEFENDER_BASE_REACH);
        On<E_MATCH_DEFENDER_BASE_TAG>(handler, Recv_E_MATCH_DEFENDER_BASE_TAG);
    }

    bool IsIn(string who, params ReadOnlySpan<GameStateType> states)
    {
        if (states.Contains(state))
            return true;
        Log.Warning("{0} failed - Game Status : {1}", who, state);
        return false;
    }

    /// <summary>The play seemed over here, but it still goes on.</summary>
    void ReopenPlay()
    {
        if (state == ControlEnd)
            Request(Control);
    }

    bool GoesOnIn(string who, params ReadOnlySpan<GameStateType> states)
    {
        ReopenPlay();
        return IsIn(who, states);
    }

    // The runners

    public override void OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo Info)
    {
        // Each client walks the runners of the last half inning off the field by itself.
        if (!isAttackControl || state == ChangeInning || !IsIn(sendFailed, runnerStates))
            return;
        play?.Move(Info);
        Notify(new N_MATCH_ATTACKER_CHANGE_TOBASE { row = PlayRecord.Of(Info) });
    }

    public override void OnSend_N_MATCH_ATTACKER_SET_STATE(ORunnerStateInfo Info) =>
        OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo.From(Info, PlayEngine.INFO_CONTAINER.GetIsOverLead(Info.runnerRole)));

    public override void OnSend_N_MATCH_ATTACKER_MOVE(ORunnerMoveInfo Info) =>
        OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo.From(Info));

    public override void OnSend_N_MATCH_ATTACKER_MOTION(ORunnerMotionInfo Info) =>
        OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo.From(Info));

    void Recv_E_MATCH_ATTACKER_CHANGE_TOBASE(PacketReader reader)
    {
        var record = Read<E_MATCH_ATTACKER_CHANGE_TOBASE>(reader).row;
        play?.Move(record.As<OChangeToBaseInfo>());
        // On a home run each client takes all runners home by itself. What the batting side ordered just before may arrive after that.
        if (state is not (HomeRun or GoodBye_HomeRun) && GoesOnIn(recvFailed, runnerStates))
            PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.RUNNER_CHANGE_TO_BASE, new PacketReader(record.bytes));
    }

    // The fielders

    public override void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(DRunToBaseInfo Info)
    {
        if (isDefenseControl && Info.Player != null && GoesOnIn(sendFailed, Control, ThrowEnd, TurnEnd))
            Notify(new N_MATCH_DEFENDER_RUN_TO_BASE { row = PlayRecord.Of(EventDefenderRunToBase.From(Info)) });
    }

    void Recv_E_MATCH_DEFENDER_RUN_TO_BASE(PacketReader reader)
    {
        if (GoesOnIn(nameof(Recv_E_MATCH_DEFENDER_RUN_TO_BASE), Control, TurnEnd))
            PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.DEFENDER_RUN_TO_BASE, reader);
    }

    public override void OnSend_N_MATCH_DEFENDER_THROW(DThrowInfo Info, DThrowCatchInfo catchInfo)
    {
        if (!isDefenseControl || !GoesOnIn(sendFailed, Control, ThrowEnd, ThrowWait, TurnEnd, NotOut))
            return;
        var thrown = EventDefenderThrow.From(Info, catchInfo);
        play?.Throw(thrown);
        Notify(new N_MATCH_DEFENDER_THROW { row = PlayRecord.Of(thrown) });
    }

    public override void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(DThrowRoundingInfo Info)
    {
        if (!isDefenseControl || !IsIn(sendFailed, Hit, Control, ControlEnd, ThrowEnd, ThrowWait, TurnEnd))
            return;
        var thrown = EventDefenderThrow.From(Info);
        play?.Throw(thrown);
        Notify(new N_MATCH_DEFENDER_THROW { row = PlayRecord.Of(thrown) });
    }

    void Recv_E_MATCH_DEFENDER_THROW(PacketReader reader)
    {
        var record = Read<E_MATCH_DEFENDER_THROW>(reader).row;
        play?.Throw(record.As<EventDefenderThrow>());
        if (GoesOnIn(nameof(Recv_E_MATCH_DEFENDER_THROW), Hit, Control, Hold, Throw, ThrowEnd, TurnEnd))
            PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.DEFENDER_THROW, new PacketReader(record.bytes));
    }

    public override void OnSend_N_MATCH_TAG(DTagInfo Info, BASE_TAG_TYPE tagType)
    {
        if (isDefenseControl && Info.Player != null && GoesOnIn(nameof(OnSend_N_MATCH_TAG), ThrowEnd, Control, Hold))
            Notify(new N_MATCH_TAG { row = PlayRecord.Of(EventDefenderTag.From(Info, tagType)) });
    }

    void Recv_E_MATCH_TAG(PacketReader reader)
    {
        if (GoesOnIn(nameof(Recv_E_MATCH_TAG), Control, Hold))
            PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.DEFENDER_TAG, reader);
    }

    public override void OnSend_N_MATCH_FORMATION_BEHAV(DFieldFormationBehaviour behav)
    {
        if (!isDefenseControl)
            return;
        var order = EventFormationBehav.From(behav);
        // A throw that gets away after the play is no error any more. The referee may have closed the play, or not.
        if (state == ControlEnd && order.actionType == (byte)FIELD_FORMATION_BEHAVIOUR.LoseBall_CatchAct)
            return;
        play?.Order(order);
        Notify(new N_MATCH_FORMATION_BEHAV { row = PlayRecord.Of(order) });
    }

    void Recv_E_MATCH_FORMATION_BEHAV(PacketReader reader)
    {
        var record = Read<E_MATCH_FORMATION_BEHAV>(reader).row;
        play?.Order(record.As<EventFormationBehav>());
        PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.DEFENDER_FORMATION_BEHAV, new PacketReader(record.bytes));
    }

    // The calls, which the fielding side's client makes

    public void OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION playerRole)
    {
        // Also after the play, when the last runner walks up to his base: the referee would otherwise never hear of it.
        if (!isDefenseControl || PlayEngine.GetRunner(playerRole) is not { } runner)
            return;
        // Who goes back to his base between two pitches, or dives back from a pick-off, has reached nothing new.
        bool isBack = runner.currentBase == runner.startBase && state is not (Control or ControlEnd);
        if (isBack || !IsIn(sendFailed, Control, ControlEnd))
            return;
        play?.Reach(playerRole.RunnerNumber(), runner.currentBase);
        var reach = new EventRunnerBaseReach { position = playerRole, reachBase = runner.currentBase };
        Notify(new N_MATCH_ATTACKER_BASE_REACH { row = PlayRecord.Of(reach) });
    }

    /// <summary>The other client, which made the calls, was cut off before the relay heard of all that runners have reached.</summary>
    public void SendMissingReaches()
    {
        foreach (var known in play?.runners ?? [])
        {
            var role = RunnerRole.Of(known.index);
            if (PlayEngine.GetRunner(role) is { isOut: false } runner && (int)runner.currentBase > known.at)
                OnSend_N_MATCH_ATTACKER_BASE_REACH(role);
        }
    }

    void Recv_E_MATCH_ATTACKER_BASE_REACH(PacketReader reader)
    {
        ReopenPlay();
        var record = Read<E_MATCH_ATTACKER_BASE_REACH>(reader).row;
        if (record.bytes is [var index, var reached, ..])
            play?.Reach(index, (MBaseType)reached);
        PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.RUNNER_BASE_REACH, new PacketReader(record.bytes));
    }

    public void OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION role, E_PLAYER_POSITION throwErrorPlayer, bool bOut)
    {
        // On a pick-off only the tag decides. A last throw can arrive after the play, when nobody is left to be called.
        bool decidesNothing = state == Hold || (state == TurnEnd && role == E_PLAYER_POSITION.ePP_RUNNER_TOTAL);
        if (isDefenseControl && !decidesNothing && GoesOnIn(sendFailed, Control))
            Notify(new N_MATCH_DEFENDER_BASE_REACH { row = Judge(role, throwErrorPlayer, bOut) });
    }

    public void OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION role, E_PLAYER_POSITION throwErrorPlayer, bool bOut)
    {
        if (isDefenseControl && GoesOnIn(sendFailed, Control, Hold))
            Notify(new N_MATCH_DEFENDER_BASE_TAG { row = Judge(role, throwErrorPlayer, bOut) });
    }

    JudgementRow Judge(E_PLAYER_POSITION role, E_PLAYER_POSITION throwErrorPlayer, bool isOut)
    {
        var call = new JudgementRow
        {
            runnerIndex = role.RunnerNumber(),
            throwErrorPlayer = throwErrorPlayer,
            isOut = isOut,
        };
        play?.Judge(call);
        return call;
    }

    void Recv_E_MATCH_DEFENDER_BASE_REACH(E_MATCH_DEFENDER_BASE_REACH e)
    {
        play?.Judge(e.row);
        if (GoesOnIn(nameof(Recv_E_MATCH_DEFENDER_BASE_REACH), Control))
            RepeatCall(e.row);
    }

    void Recv_E_MATCH_DEFENDER_BASE_TAG(E_MATCH_DEFENDER_BASE_TAG e)
    {
        play?.Judge(e.row);
        if (GoesOnIn(nameof(Recv_E_MATCH_DEFENDER_BASE_TAG), Control, Hold))
            RepeatCall(e.row);
    }

    /// <summary>Only a call that counts is shown.</summary>
    void RepeatCall(JudgementRow call)
    {
        var decided = play?.runners.Find(runner => runner.index == call.runnerIndex);
        if (decided?.isOut != call.isOut || PlayEngine.GetRunner(RunnerRole.Of(call.runnerIndex)) is not { isOut: false } runner)
            return;
        // He was out before he got as far as he has here.
        if (call.isOut && (int)runner.currentBase > decided.at)
        {
            runner.ClearBaseInfo((MBaseType)decided.at);
            runner.SetTargetBase((MBaseType)decided.at + 1, true);
        }
        ActState.OnJudgeRunnerOut(runner.playerRole, call.isOut, false);
        // Whether the last out was forced, and which runs count with it, shows only where everybody was when it was called.
        if (gameInfo.outCount >= outsOfHalf)
            foreach (var each in play!.runners)
                PlayEngine.GetRunner(RunnerRole.Of(each.index))?.SetOutcome(each.isOut, each.wasForcedOut, play.IsRun(each));
        PlayEvents.Raise(JUDGE_EVENT_TYPE.BaseJudgement, runner.targetBase, call.isOut);
    }

    /// <summary>A call may come after its runner has been seen safe here. Before the turn is recorded, each gets what the relay has for him.</summary>
    void SettlePlay()
    {
        if (play is not { isSettled: false } over)
            return;
        over.Settle();
        gameInfo.SetHitResult(over.result);
        foreach (var decided in over.runners)
        {
            if (PlayEngine.GetRunner(RunnerRole.Of(decided.index)) is not { } runner)
                continue;
            runner.SetOutcome(decided.isOut, decided.wasForcedOut, decided.hasScored);
            // Those who were awarded a base are still on their way to it.
            if (!over.isBallDead && over.result != HitResult.Balls)
                runner.SetCurrentBase((MBaseType)decided.at);
        }
        gameInfo.SetOutCount(over.outs);
    }
}
