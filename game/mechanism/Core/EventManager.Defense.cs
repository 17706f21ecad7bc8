/*
 * Turns each defense event of a play into calls on the defense manager and the objects around it.
 * OnEvent_Defense switches on the event type and reads its int as a base, a flag or a plain
 * number, depending on the event. Events that clean up the field share TidyField, which flushes
 * loose props and then applies one action to each fielder present. The throw-start event also
 * reads parameterVector, which is not passed in the call and so must be set beforehand.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

public sealed partial class EventManager
{
    /// <summary>
    /// An event type without a case is ignored silently. The default of -1 serves events that take
    /// no parameter.
    /// </summary>
    public void OnEvent_Defense(DEFENSE_EVENT_TYPE eventType, int param = -1)
    {
        var defense = Instance.DEFENSE_MANAGER;
        switch (eventType)
        {
            case DEFENSE_EVENT_TYPE.Setup:
                // Judges are initialized and old props flushed before the defenders are set up.
                Instance.JUDGE_MANAGER.Initialize();
                Instance.ADDITIONAL_OBJECT_MANAGER.Flush();
                defense.SetupDefensePlayer();
                break;
            case DEFENSE_EVENT_TYPE.Clear:
                TidyField(static fielder => fielder.SetActive(false));
                break;
            case DEFENSE_EVENT_TYPE.Reset:
                // Fielders are reset and put back in place first, and the manager's own state
                // after them.
                TidyField(ResetFielder);
                defense.Reset();
                break;
            case DEFENSE_EVENT_TYPE.SetFormation:
                defense.SetFormationShift(Info.formationID, false);
                break;
            case DEFENSE_EVENT_TYPE.Catcher_Camera_Parts_Set:
                // Skips a catcher who is absent or has no model yet. Only a param of exactly 1
                // passes true; the default -1 passes false.
                if (Instance.GetActor(ePP_C) is { model: not null } catcher)
                    catcher.ExceptActiveParts_Camera(param == 1);
                break;
            case DEFENSE_EVENT_TYPE.PitcherThrowWait:
            case DEFENSE_EVENT_TYPE.Ready2Hit:
                defense.OnEnterThrowWait(eventType == DEFENSE_EVENT_TYPE.Ready2Hit);
                break;
            case DEFENSE_EVENT_TYPE.HoldBase:
                defense.OnHold_Event();
                // The hold event is always raised, but a throw follows only for first to third
                // base. Any other param stops after OnHold_Event.
                if ((MBaseType)param is >= MBaseType.Base1 and <= MBaseType.Base3)
                    defense.OnHold_Throw((MBaseType)param);
                break;
            case DEFENSE_EVENT_TYPE.PitcherThrowMotionStart:
                defense.OnEnterThrowStart(parameterVector);
                break;
            case DEFENSE_EVENT_TYPE.PitcherThrowEnd:
                // The catcher gets the ball in his glove only if it is still a pitch or has no
                // type. In any other state, the ball is left where it is.
                if (Instance.BALL_MANAGER.ballType is BallType.PitchBall or BallType.None)
                    defense.AttachBall(ePP_C, BallAttachType.Glove);
                break;
            case DEFENSE_EVENT_TYPE.RunnerSteal:
                defense.OnSteal();
                break;
            case DEFENSE_EVENT_TYPE.Pitching_Catcher_Catch_Ready:
                defense.OnCatcherCatchSetup();
                break;
            case DEFENSE_EVENT_TYPE.Pitching_Catcher_Return:
                defense.OnCatcherReturnBall(param);
                break;
            case DEFENSE_EVENT_TYPE.StrikeOut:
                defense.OnStrikeOut();
                break;
            case DEFENSE_EVENT_TYPE.WildPitch:
                defense.OnWildPitch();
                break;
            case DEFENSE_EVENT_TYPE.Hit:
                defense.OnHit();
                break;
            case DEFENSE_EVENT_TYPE.Hit_Defense_Setup:
                defense.OnHitDefenseSetup();
                // With a replay of the hit, the match rewinds when the replay starts.
                if (Utility.IsNoRewind())
                    OnEvent_Defense(DEFENSE_EVENT_TYPE.HitRewind);
                break;
            case DEFENSE_EVENT_TYPE.HitRewind:
                TidyField(static fielder => fielder.ResetDropCap(false));
                defense.OnRewind(DEFENSE_REWIND_TIMING.Timing_Ball_Hit);
                break;
            case DEFENSE_EVENT_TYPE.RunnerRun:
                defense.OnRunnerRun((MBaseType)param);
                break;
            case DEFENSE_EVENT_TYPE.RunnerArrive:
                defense.OnRunnerArrive((MBaseType)param);
                break;
            case DEFENSE_EVENT_TYPE.HomeRun:
                defense.OnHomeRun();
                break;
            case DEFENSE_EVENT_TYPE.DefenseBase:
                // Accepts a wider range than HoldBase, up to and including Relay; other values are
                // dropped.
                if ((MBaseType)param is >= MBaseType.Base1 and <= MBaseType.Relay)
                    defense.OnBaseButton((MBaseType)param);
                break;
            case DEFENSE_EVENT_TYPE.Update:
            case DEFENSE_EVENT_TYPE.FixedUpdate:
                // Both update events share one method, and the flag tells it whether this is the
                // fixed step.
                defense.DUpdate(eventType == DEFENSE_EVENT_TYPE.FixedUpdate);
                break;
            case DEFENSE_EVENT_TYPE.Hit_Pitcher_Reaction:
                defense.FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Batter_Hit_Pitcher_Reaction);
                // Two outs plus this bunt out make three, so the inning ends as well. With
                // outCount at 1, only the pitcher's reaction is sent.
                if (Info.outCount >= 2 && Info.hitResult == HitResult.BuntOut)
                    defense.FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Inning_End);
                break;
            case DEFENSE_EVENT_TYPE.NotOut_Blocked:
                defense.OnNotOut_Blocked();
                break;
            case DEFENSE_EVENT_TYPE.NotOut_WildPitch:
                defense.OnNotOut_WildPitch();
                break;
            case DEFENSE_EVENT_TYPE.ChangeInning:
                // Only the pitcher is handed to the formation manager, with no target base.
                defense.FIELD_FORMATION_MANAGER.OnEventPlayer(
                    FIELD_FORMATION_EVENT.Inning_End_Direction,
                    defense.GetDPlayer(ePP_P),
                    MBaseType.None,
                    0
                );
                break;
        }
    }

    /// <summary>Takes the loose props off the field, then attends to each fielder.</summary>
    static void TidyField(Action<Actor> tidyFielder)
    {
        Instance.ADDITIONAL_OBJECT_MANAGER.Flush();
        // The upper bound is included, and a role without an actor is skipped, so this also works
        // on a partly filled field.
        for (var role = ePP_P; role <= ePP_DEF_MAX; role++)
            if (Instance.GetActor(role) is { } fielder)
                tidyFielder(fielder);
    }

    static void ResetFielder(Actor fielder)
    {
        // The actor's own state is reset before he is placed.
        fielder.Reset();
        Utility.ResetPosition(fielder);
    }
}
