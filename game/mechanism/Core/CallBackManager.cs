/*
 * Passes the play engine's events on to three replaceable ports: Action for the match's reactions,
 * Sender for the other client, and SoundPlayAction for commentary and sounds. Each port is a class
 * of empty virtual methods, so an implementation overrides only what it cares about. The engine
 * calls the manager's method of the same name, which forwards to the port held at that moment.
 * Judge reports alone are filtered on the way.
 */
namespace Tarq.Mechanism;

/// <summary>All that the play engine tells the match, and asks it. A call to a port that is not installed is dropped.</summary>
public sealed class CallBackManager
{
    /// <summary>How the match reacts to a play.</summary>
    public class Action
    {
        /// <summary>
        /// The empty body lets a match subclass ignore rulings. Reports arrive here after the
        /// manager's replay filter, so an override does not see the ones dropped there.
        /// </summary>
        public virtual void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) { }

        public virtual void OnSetCamTarget(GameObject? target) { }

        public virtual void OnActiveCamera(MCameraType type) { }

        public virtual void SetupThrowToInfieldCam(float time) { }

        public virtual void Bat_To_OtherHand() { }

        public virtual void Bat_To_MainHand() { }

        public virtual void OnRunnerReachMotion(RunnerAI aiRunner, RReachMotion type) { }

        /// <summary>Whether the home side has won once so many more runs have counted.</summary>
        public virtual bool IsWalkOff(int newRuns) => false;
    }

    /// <summary>The plays that the other client must repeat. The fielders' records are shared and must not be changed.</summary>
    public class Sender
    {
        public virtual void OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo Info) { }

        public virtual void OnSend_N_MATCH_ATTACKER_SET_STATE(ORunnerStateInfo Info) { }

        public virtual void OnSend_N_MATCH_ATTACKER_MOVE(ORunnerMoveInfo Info) { }

        public virtual void OnSend_N_MATCH_ATTACKER_MOTION(ORunnerMotionInfo Info) { }

        public virtual void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(DRunToBaseInfo Info) { }

        /// <summary>
        /// The throw and its catch travel in one call, so an override has both records together.
        /// </summary>
        public virtual void OnSend_N_MATCH_DEFENDER_THROW(DThrowInfo Info, DThrowCatchInfo catchInfo) { }

        public virtual void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(DThrowRoundingInfo Info) { }

        public virtual void OnSend_N_MATCH_TAG(DTagInfo Info, BASE_TAG_TYPE tagType) { }

        public virtual void OnSend_N_MATCH_FORMATION_BEHAV(DFieldFormationBehaviour behav) { }
    }

    /// <summary>The commentary and the sounds of a play.</summary>
    public class SoundPlayAction
    {
        public virtual void PlayCommentary(Mechanism_Commentary type) { }

        public virtual void PlayEffectSound(Mechanism_Effect_Sound type) { }
    }

    /// <summary>
    /// Inside this class, Action means the nested port above, not the System delegate. One port of
    /// each kind is held at a time, and these fields start out null.
    /// </summary>
    Action? action;
    Sender? sender;
    SoundPlayAction? soundPlayAction;

    /// <summary>
    /// Replaces the port set before, so two listeners cannot be installed side by side. Passing
    /// null uninstalls it, and later events are dropped.
    /// </summary>
    public void SetAction(Action? action) => this.action = action;

    public void SetSender(Sender? sender) => this.sender = sender;

    public void SetSoundPlayAction(SoundPlayAction? soundPlayAction) => this.soundPlayAction = soundPlayAction;

    /// <summary>A replay already has its rulings; only caught flies are reported again.</summary>
    public void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase)
    {
        // Both sides must be playing a replay. If only the defense is Replay_Playing, or there is
        // no INFO_CONTAINER, the play counts as live and its reports go through.
        bool isReplay =
            Instance.INFO_CONTAINER is { DefenseControlType: MControlType.Replay_Playing, OffenseControlType: MControlType.Replay_Playing };
        // In a replay, eAR_FLY_CATCH passes and other reports stop here; in live play the report
        // type makes no difference.
        if (!isReplay || report == AI_REPORT.eAR_FLY_CATCH)
            action?.OnJudgeReport(report, position, targetBase);
    }

    public void OnSetCamTarget(GameObject? target) => action?.OnSetCamTarget(target);

    public void OnActiveCamera(MCameraType type) => action?.OnActiveCamera(type);

    public void SetupThrowToInfieldCam(float time) => action?.SetupThrowToInfieldCam(time);

    public void Bat_To_OtherHand() => action?.Bat_To_OtherHand();

    public void Bat_To_MainHand() => action?.Bat_To_MainHand();

    public void OnRunnerReachMotion(RunnerAI aiRunner, RReachMotion type) => action?.OnRunnerReachMotion(aiRunner, type);

    /// <summary>
    /// The only port call here that returns an answer. With no port installed the answer is false,
    /// the same as the base method gives, so a play goes on as though the game were undecided.
    /// </summary>
    public bool IsWalkOff(int newRuns) => action?.IsWalkOff(newRuns) ?? false;

    public void OnSend_N_MATCH_ATTACKER_SET_STATE(ORunnerStateInfo Info) => sender?.OnSend_N_MATCH_ATTACKER_SET_STATE(Info);

    public void OnSend_N_MATCH_ATTACKER_MOVE(ORunnerMoveInfo Info) => sender?.OnSend_N_MATCH_ATTACKER_MOVE(Info);

    public void OnSend_N_MATCH_ATTACKER_MOTION(ORunnerMotionInfo Info) => sender?.OnSend_N_MATCH_ATTACKER_MOTION(Info);

    public void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(DRunToBaseInfo Info) => sender?.OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(Info);

    public void OnSend_N_MATCH_DEFENDER_THROW(DThrowInfo Info, DThrowCatchInfo catchInfo) =>
        sender?.OnSend_N_MATCH_DEFENDER_THROW(Info, catchInfo);

    public void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(DThrowRoundingInfo Info) => sender?.OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(Info);

    public void OnSend_N_MATCH_TAG(DTagInfo Info, BASE_TAG_TYPE tagType) => sender?.OnSend_N_MATCH_TAG(Info, tagType);

    public void OnSend_N_MATCH_FORMATION_BEHAV(DFieldFormationBehaviour behav) => sender?.OnSend_N_MATCH_FORMATION_BEHAV(behav);

    public void PlayCommentary(Mechanism_Commentary type) => soundPlayAction?.PlayCommentary(type);

    public void PlayEffectSound(Mechanism_Effect_Sound type) => soundPlayAction?.PlayEffectSound(type);

    // Nothing in the game uses this.
    public void OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(OChangeToBaseInfo Info) => sender?.OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(Info);
}
