/*
 * Keeps one plan for each runner and turns the plans into the steals of the next pitch.
 * OnLeadRunner comes first: it clears the plans, then works out whether the computer would steal,
 * who goes because he is forced, and how late each one starts. After it, SetStealRunner or
 * CheckStealBaseByAI may mark real steals; marks made earlier are lost. OnStealRunner comes last,
 * strikes out the runners who are blocked and writes the rest to the game info. The computer's
 * wish rests on a comparison of running time with pitch and throw, on the match situation and on a
 * random draw.
 */
using Tarq.Mechanism;
using static Match.AtBatTables;

namespace Match;

partial class GameAct
{
    /// <summary>Collects who steals on the next pitch, and decides it for the computer.</summary>
    public sealed class Steal(GameManager gm) : Act(gm)
    {
        /// <summary>What the runner of one base means to do.</summary>
        sealed class Plan
        {
            public bool isSteal;
            public bool isDelayedSteal;

            /// <summary>The computer would steal.</summary>
            public bool isEnable;
            /// <summary>
            /// Handed on with the plan even when the runner is not going; stealType says whether he
            /// is.
            /// </summary>
            public float delayTime;

            public bool isGoing => isSteal || isDelayedSteal;

            /// <summary>
            /// A plain steal wins when both flags are set, which happens when a forced runner is
            /// also marked by the computer or the user.
            /// </summary>
            public RunnerLeadState stealType =>
                isSteal ? RunnerLeadState.Steal
                : isDelayedSteal ? RunnerLeadState.DelayedSteal
                : RunnerLeadState.None;
        }

        // Who will win the race to the next base, in the numbers of the table of steals.
        const int closeRace = 0,
            clearlySafe = 1,
            clearlyOut = 2,
            any = -1;

        /// <summary>A runner's start varies by this share of his delay, either way.</summary>
        const float delaySpread = 0.3f;

        /// <summary>
        /// Same order as runnerPositions: index 0 is the runner on first. OnVerifyStealState uses
        /// one index for both arrays, so they must stay in step.
        /// </summary>
        readonly Plan[] plans = [new(), new(), new()];

        public RunnerLeadState runner1BStealType => plans[0].stealType;
        public RunnerLeadState runner2BStealType => plans[1].stealType;
        public RunnerLeadState runner3BStealType => plans[2].stealType;

        /// <summary>
        /// Gives null for a position outside the three runners, also for one below first base,
        /// since a negative index yields the default. The getters then answer false or 0, and the
        /// setters do nothing.
        /// </summary>
        Plan? PlanOf(E_PLAYER_POSITION position) => plans.ElementAtOrDefault(position - E_PLAYER_POSITION.ePP_RUNNER_1B);

        public bool IsStealRunner(E_PLAYER_POSITION position) => PlanOf(position)?.isSteal ?? false;

        public float GetStealDelayTime(E_PLAYER_POSITION position) => PlanOf(position)?.delayTime ?? 0;

        public void SetStealRunner(E_PLAYER_POSITION position, bool steal) => PlanOf(position)?.isSteal = steal;

        public void SetStealDelayTime(E_PLAYER_POSITION position, float value) => PlanOf(position)?.delayTime = value;

        public void OnLeadRunner()
        {
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.CalcRunnerLead);
            // Must come before the loop, as it wipes all that the loop fills in.
            OnResetRunner();
            foreach (var position in runnerPositions)
            {
                var plan = PlanOf(position)!;
                // The random draw is made here, once per call. CheckStealBaseByAI only copies the
                // result, so calling it again does not roll again.
                plan.isEnable = IsEnableStealAI(position);
                plan.isDelayedSteal = IsForceDelayedSteal(position);
                plan.delayTime = CalcStealDelayTime(position);
            }
        }

        public void CheckStealBaseByAI()
        {
            if (PlayEngine.OPTION.GetFlag(Tarq.Mechanism.Option.Flag.Disable_AI_Steal))
                return;
            // Overwrites isSteal in both directions, so a steal set by hand is dropped where the
            // computer would not go. Delayed steals are left alone.
            foreach (var plan in plans)
                plan.isSteal = plan.isEnable;
        }

        public void OnStealRunner()
        {
            // Has to run before the plans are written, or a runner could be sent to a base that
            // stays occupied.
            OnVerifyStealState();
            // Filed under the base he runs to: index 0, the runner on first, goes to Base_2. Idle
            // plans are written too, as None.
            for (int i = 0; i < plans.Length; i++)
                gameInfo.SetStealBase(BaseType.Base_2 + i, plans[i].stealType, plans[i].delayTime);
        }

        public void OnResetRunner()
        {
            foreach (var plan in plans)
                (plan.isSteal, plan.isDelayedSteal, plan.isEnable, plan.delayTime) = (false, false, false, 0);
            PlayEngine.INFO_CONTAINER.ResetStealInfo();
        }

        /// <summary>Nobody steals a base whose runner stays on it.</summary>
        public void OnVerifyStealState()
        {
            // Goes from the front runner back, so that one stop reaches all behind him. With the
            // bases loaded and the man on third staying, second is called off first, and then
            // first, because second no longer goes. The other direction would still send first.
            // The runner on third has nobody ahead and is not checked.
            for (int i = plans.Length - 2; i >= 0; i--)
                if (IsOnBase(runnerPositions[i + 1]) && !plans[i + 1].isGoing)
                    plans[i].isSteal = plans[i].isDelayedSteal = false;
        }

        bool IsEnableStealAI(E_PLAYER_POSITION position)
        {
            if (PlayEngine.GetActor(position) is not { aiRunner: { } runner })
                return false;
            int race = JudgeRace(runner);
            // The sign is turned so that a positive number selects Lead for the side at bat.
            int lead = -FieldingLead(gameMgr);
            var standing = lead switch
            {
                > 0 => ScoreType.Lead,
                < 0 => ScoreType.Chase,
                _ => ScoreType.Draw,
            };
            // A forced start does not depend on the race or the score, so these keys are replaced
            // after they were worked out; outs, balls and strikes still select the row.
            if (Tarq.Mechanism.Utility.CheckForceDelayedSteal())
                (race, lead, standing) = (any, any, ScoreType.Any);
            var situation = AISituationTBL.GetData(
                AIFunc.GetBaseRunnerState(),
                gameInfo.outCount,
                gameInfo.ballCount,
                gameInfo.strikeCount,
                (int)standing,
                lead,
                0
            );
            // No situation or no row for this base and race means no steal, and no draw is made.
            // stealTryMax is a share: 0.25 is drawn as 25.
            return situation != null
                && AIRunnerConditionTBL.GetData((int)runner.startBase, race, situation.id) is { } row
                && MatchUtility.CheckRandomPer100(row.stealTryMax * 100);
        }

        int JudgeRace(RunnerAI runner)
        {
            // From the bag, since he may still be on his way back from the last pitch.
            var (bag, nextBag) = (
                Tarq.Mechanism.Utility.GetBasePos(runner.currentBase),
                Tarq.Mechanism.Utility.GetBasePos(runner.currentBase + 1)
            );
            float run = AIFunc.CalcExpectedRunTime(runner, bag, nextBag) + Value(DefaultRunnerConstType.Steal_Judgement_Delay);
            // Negative when the runner arrives before the ball. With a margin of 0.2, a run of 3.3
            // against 3.6 gives -0.3, clearly safe; 3.5 gives -0.1, a close race; 3.8 gives 0.2,
            // which already counts as clearly out.
            float gap = run - (ExpectPitchTime() + ExpectThrowTime(runner.startBase + 1));
            float margin = Value(DefaultRunnerConstType.Steel_Success_Protage);
            if (gap <= -margin)
                return clearlySafe;
            return gap < margin ? closeRace : clearlyOut;
        }

        /// <summary>The delivery, and the flight of a good first pitch until it is in the mitt.</summary>
        float ExpectPitchTime()
        {
            const float speedRatio = 0.9f,
                plateToMitt = 1.1f;
            // Without a pitcher the defence gets 0 for this part, which makes the steal look
            // worse, not better. ExpectThrowTime does the same without a catcher.
            if (playerMgr.GetPlayer(E_PLAYER_POSITION.ePP_P) is not { } onMound)
                return 0;
            float flight = Pitching.CalcBallReachTime(onMound, onMound.playerAttribute.GetFirstPitchTID(), PitchRelease.Normal, speedRatio);
            return Tarq.Mechanism.Utility.GetPlayerAnimationPlayTime(E_PLAYER_POSITION.ePP_P, "P_throw_1") + plateToMitt * flight;
        }

        static float ExpectThrowTime(MBaseType toBase)
        {
            if (PlayEngine.GetDPlayer(E_PLAYER_POSITION.ePP_C) is not { } catcher)
                return 0;
            DThrowFunc.CalcThrowTime(
                catcher,
                catcher.FootStepPos,
                Tarq.Mechanism.Utility.GetBasePos(toBase),
                toBase,
                out float flight,
                false
            );
            // The flight alone is too short: the catcher's throwing motion and the readying of the
            // tag are added.
            return flight + DDefine.General_Throw_Time + DDefine.Default_Tag_Ready_Time;
        }

        /// <summary>At a full count with two out, a runner who is forced goes with the pitch.</summary>
        static bool IsForceDelayedSteal(E_PLAYER_POSITION position) =>
            Tarq.Mechanism.Utility.IsRunner(position)
            && Tarq.Mechanism.Utility.CheckForceDelayedSteal()
            && PlayEngine.GetRunner(position) is { isForce: true };

        static float CalcStealDelayTime(E_PLAYER_POSITION position)
        {
            if (PlayEngine.GetActor(position) is not { } actor)
                return 0;
            float delay =
                Value(DefaultRunnerConstType.Steal_DelayTime) + actor.actorAttrib.GetAttrib(ActorAttributeType.R_AddStat_Steal_DelayTime);
            // A delay of 0.5 comes out between 0.35 and 0.65. The runner's attribute can pull the
            // sum below zero, and the spread scales that without changing its sign, so the result
            // is held at 0.
            return Math.Max(0, delay + delay * Chance.Play.Float(-delaySpread, delaySpread));
        }

        // Nothing in the game uses this.
        public void SetDelayedStealRunner(E_PLAYER_POSITION position, bool flag) => PlanOf(position)?.isDelayedSteal = flag;
    }
}
