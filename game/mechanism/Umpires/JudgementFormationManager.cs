/*
 * Routes game events to the umpires and holds the clock their acts run on. OnEvent turns an event
 * into a behaviour kind for a role; AddFormationBehaviour weighs it against what that umpire is
 * doing, may postpone it, and constructs it, which queues the acts on his Judge. PlayAct_Judgement
 * later passes CurTime to those judges. Start times are counted from CurTime, so it must be up to
 * date before an event comes in.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.JudgementFormationFunction;
using Event = Tarq.Mechanism.JUDGEMENT_FORMATION_EVENT;
using Kind = Tarq.Mechanism.JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;

namespace Tarq.Mechanism;

/// <summary>Gives each umpire his behaviour for an event, and plays their acts on the umpires' clock.</summary>
public sealed class JudgementFormationManager(JudgeManager judgeMgr)
{
    readonly Dictionary<E_PLAYER_POSITION, JudgementFormationBehaviour> JudgementBehaviour = [];

    /// <summary>Seconds after the hit at which a ball along the line shows itself fair.</summary>
    float FairActionTIme;

    public float CurTime { get; private set; }
    Event CurEvent { get; set; }

    public JudgementFormationBehaviour? GetBehaviour(E_PLAYER_POSITION role) => JudgementBehaviour.GetValueOrDefault(role);

    public void Initialize() => CurTime = 0;

    public void Reset()
    {
        CurEvent = Event.None;
        JudgementBehaviour.Clear();
        CurTime = FairActionTIme = 0;
    }

    public void SetCurTime(float time) => CurTime = time;

    public void PlayAct_Judgement()
    {
        foreach (var behaviour in JudgementBehaviour.Values)
            behaviour.Judgement.Update(CurTime);
    }

    public void OnEvent(Event eventType, bool isFlyOut, bool isRewind)
    {
        for (var role = ePP_JUDGE_H; role <= ePP_JUDGE_3B; role++)
            OnEvent(eventType, role, isFlyOut, isRewind);
    }

    public void OnEvent(Event eventType, E_PLAYER_POSITION role, bool isFlyOut, bool isRewind)
    {
        CurEvent = eventType;
        // The clock restarts before any behaviour is timed from it, and ahead of the judge check,
        // so it restarts even when this role has no judge.
        if (eventType is Event.None or Event.Ready_Stand)
            CurTime = FairActionTIme = 0;
        if (judgeMgr.GetJudge(role) == null)
            return;

        switch (eventType)
        {
            case Event.Hit or Event.HitInfield or Event.HitOutField:
                AddFormationBehaviour(role, GetBehaviourType_By_HitCatch(), 0, isFlyOut, isRewind);
                break;
            case Event.Fair_1B:
                OnFairBall(role, ePP_JUDGE_1B, Kind.Fair_1B_Long, Kind.Fair_1B_Short, isRewind);
                break;
            case Event.Fair_3B:
                OnFairBall(role, ePP_JUDGE_3B, Kind.Fair_3B_Long, Kind.Fair_3B_Short, isRewind);
                break;
            default:
                bool isDelayed = eventType is Event.Ready_Stand or (>= Event.RunTo2B and <= Event.Hold3B);
                float startTime = isDelayed ? JDefine.Judgement_Action_Start_Time : 0;
                AddFormationBehaviour(role, KindOf(eventType), startTime, isFlyOut && eventType == Event.Out, false);
                break;
        }
    }

    void OnFairBall(E_PLAYER_POSITION role, E_PLAYER_POSITION lineUmpire, Kind outfield, Kind infield, bool isRewind)
    {
        bool inField = false;
        // The hit is looked up for the line umpire alone. The others keep inField false and so get
        // the outfield kind even on a short ball.
        if (role == lineUmpire)
            Utility.GetFairHitInfo(out FairActionTIme, out inField, true, lineUmpire);
        AddFormationBehaviour(role, inField ? infield : outfield, 0, false, isRewind);
        // On a rewind the line umpire gets two behaviours in a row. The second takes over his
        // dictionary entry, but constructing it does not clear the judge's acts, so the turn and
        // steps of the first stay queued and the fair signal follows FairActionTIme seconds after
        // CurTime.
        if (isRewind && role == lineUmpire)
            AddFormationBehaviour(role, Kind.Fair_Action, FairActionTIme, isFly: true, isRewind: false);
    }

    /// <summary>
    /// The offsets hold only while both enums list these members in the same order: Event.RunTo2B
    /// is offset 0 and gives Kind.RunTo2B. A Strike event with strikeCount above 2 gives NONE, so
    /// the umpire keeps his current behaviour.
    /// </summary>
    static Kind KindOf(Event eventType) =>
        eventType switch
        {
            Event.Ready_Stand => Kind.Ready_Stand,
            Event.Ready => Kind.Ready,
            Event.Turn_End => Kind.Turn_End,
            >= Event.RunTo2B and <= Event.WildPitch => Kind.RunTo2B + (eventType - Event.RunTo2B),
            >= Event.Hold1B and <= Event.Hold3B => Kind.Hold1B + (eventType - Event.Hold1B),
            Event.Homerun => Kind.HomeRun,
            >= Event.Inside_Foul_1B and <= Event.Outside_Foul_3B => Kind.Inside_Foul_1B + (eventType - Event.Inside_Foul_1B),
            Event.Fly_Out_Catcher_Catch when Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayerRole == ePP_C =>
                Kind.Fly_Out_Catcher_Catch,
            Event.Fly_Ball or Event.Fly_Out_Catcher_Catch => Kind.Fly_Ball,
            Event.Strike when Instance.INFO_CONTAINER.strikeCount <= 2 => Kind.Strike,
            Event.Ball => Kind.Ball,
            Event.SO => Kind.StrikeOut,
            Event.BaseOnBall => Kind.BaseOnBall,
            Event.HitByPitch => Kind.HitByPitch,
            Event.IBB => Kind.IBB,
            Event.InningEnd => Kind.InningEnd,
            Event.Out => Kind.Out,
            Event.Safe => Kind.Safe,
            >= Event.Rotate_To_1Base and <= Event.Time_Sign => Kind.Rotate_To_1Base + (eventType - Event.Rotate_To_1Base),
            _ => Kind.NONE,
        };

    /// <summary>Replaces an umpire's behaviour, startTime seconds from now, unless what he is doing matters more.</summary>
    void AddFormationBehaviour(E_PLAYER_POSITION playerPosition, Kind actionType, float startTime, bool isFly, bool isRewind)
    {
        if (actionType == Kind.NONE || judgeMgr.GetJudge(playerPosition) is not { } judge)
            return;
        if (GetBehaviour(playerPosition) is { } current)
        {
            float wait = 0;
            bool isAllowed = actionType switch
            {
                _ when Is_Addtional_Rotate(actionType) => Is_Addtional_Rotate_Possible(current, ref wait),
                _ when Is_Runner_RunToBase_Situation(actionType) => Is_Possible_To_Add_RunToBase_Behav(current, ref wait),
                Kind.Turn_End => Is_Possible_To_Add_TurnEnd_Behav(current),
                _ => true,
            };
            if (!isAllowed)
                return;
            // The wait moves the start to the end of the current behaviour: with CurTime 3.5 and
            // Behav_EndTime 5 it is 1.5, and a startTime of 0 then begins at 5. The entry is still
            // replaced at once, and positions are read now, not at the later start.
            startTime += wait;
        }
        JudgementBehaviour[playerPosition] = new JudgementFormationBehaviour(judge, actionType, CurTime + startTime, isFly, isRewind);
    }

    /// <summary>
    /// Clamped at 0 so that a finished behaviour cannot give a negative wait, which would start the
    /// next one in the past.
    /// </summary>
    float RemainingTime(JudgementFormationBehaviour behaviour) => MathF.Max(behaviour.Behav_EndTime - CurTime, 0);

    /// <summary>He follows a throw with his eyes, unless he is making a call or a runner is coming to his base.</summary>
    bool Is_Addtional_Rotate_Possible(JudgementFormationBehaviour current, ref float wait)
    {
        float remaining = RemainingTime(current);
        // A wild pitch or a running fair signal is not cut short. The turn is put off until it
        // ends, and the runner check below is skipped.
        if (current.BehavType == Kind.WildPitch || (current.isFairSign && remaining > 0))
        {
            wait = remaining;
            return true;
        }
        if (remaining > 0 && (current.isCallAtBase || current.BehavType is Kind.Strike or Kind.Ball))
            return false;
        // Null does not match the pattern, so having no runner allows the turn, as does a runner
        // who has reached the base, is out or has scored.
        return AIFunc.RunnerHeadingFor(current.Judgement.ownBase) is not { isBaseReach: false, isOut: false, isScore: false };
    }

    bool Is_Possible_To_Add_TurnEnd_Behav(JudgementFormationBehaviour current)
    {
        bool callsPitch = current.JudgeRole == ePP_JUDGE_H && current.BehavType is >= Kind.Strike and <= Kind.HitByPitch;
        bool callsFoul = current.JudgeRole != ePP_JUDGE_2B && current.BehavType is >= Kind.Inside_Foul_1B and <= Kind.Outside_Foul_3B;
        // A call at a base blocks the turn back even after its time has run out, while a pitch or
        // foul call blocks it only as long as it lasts.
        return !current.isCallAtBase && !((callsPitch || callsFoul) && RemainingTime(current) > 0);
    }

    bool Is_Possible_To_Add_RunToBase_Behav(JudgementFormationBehaviour current, ref float wait)
    {
        if (current.isFairSign)
            wait = RemainingTime(current);
        // A run event does not replace a wild pitch, however long ago that ended; behind a fair
        // signal it merely waits.
        return current.BehavType != Kind.WildPitch;
    }
}
