/*
 * Chooses a base for a pick-off throw and starts it. A user's choice comes through SelectHoldBase
 * and the computer's through CheckHoldBaseByAI; both only set holdBase. OnHoldBase must then copy
 * it to gameInfo, because OnActive reads the copy there.
 */
using Tarq.Mechanism;
using static AIPitcherPlayType;
using static E_PLAYER_POSITION;

namespace Match;

partial class GameAct
{
    /// <summary>The pitcher's pick-off throw.</summary>
    public sealed class Hold(GameManager gm) : Act(gm)
    {
        /// <summary>Max when he pitches.</summary>
        public BaseType holdBase { get; private set; } = BaseType.Max;

        public void Reset() => holdBase = BaseType.Max;

        public void SelectHoldBase(BaseType baseType) => holdBase = baseType;

        /// <summary>The computer throws only at a runner whose next base is free.</summary>
        public void CheckHoldBaseByAI()
        {
            if (PlayEngine.OPTION.GetFlag(Tarq.Mechanism.Option.Flag.Disable_AI_Hold))
                return;
            // Drops the last choice first, so each way out below means that he pitches.
            holdBase = BaseType.Max;
            if (Tarq.Mechanism.Utility.CheckForceDelayedSteal())
                return;
            // With runners on first and third, the one on first is considered; with first and
            // second, the one on second. When second and third are both taken, nobody is.
            if (!IsOnBase(ePP_RUNNER_2B))
                ConsiderThrow(ePP_RUNNER_1B, Pitcher_Pickoff_1B_Min, Pitcher_Pickoff_1B_Max);
            else if (!IsOnBase(ePP_RUNNER_3B))
                ConsiderThrow(ePP_RUNNER_2B, Pitcher_Pickoff_2B_Min, Pitcher_Pickoff_2B_Max);
        }

        void ConsiderThrow(E_PLAYER_POSITION position, AIPitcherPlayType min, AIPitcherPlayType max)
        {
            if (!IsOnBase(position) || playerMgr.GetPlayer(position) is not { } runner)
                return;
            // The runner's steal stat sets the percentage between the two table values.
            float speed = runner.playerAttribute.GetStat(PlayerStat.R_Steal, attackTeam.isAI);
            if (MatchUtility.CheckRandomPer100(AIPitching(min, max, speed)))
                holdBase = BaseOf(position);
        }

        public void OnHoldBase() => gameInfo.SetHoldBase(holdBase);

        /// <summary>Starts the throw, if one is chosen.</summary>
        public bool OnActive()
        {
            if (gameInfo.holdBase is not (BaseType.Base_1 or BaseType.Base_2 or BaseType.Base_3))
                return false;
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.HoldBase, (int)gameInfo.holdBase);
            PlayEvents.Raise(JUDGE_EVENT_TYPE.HoldBase, (MBaseType)gameInfo.holdBase);
            return true;
        }
    }
}
