/*
 * Chooses throwing motions, mostly from a table of rules in which the first rule that holds wins.
 * SelectMotion judges the rules against a filled throw record and falls back on the default
 * motion. The public checks for running, diving and bare-hand throws ask the same table before
 * there is a record, and take a missing motion as a no. Throws around the field skip the table and
 * pick from fixed lists. Many answers draw on Chance.Play, so asking twice can give two results.
 */
using static Tarq.Mechanism.ROUNDING_THROW_MOTION;
using Condition = Tarq.Mechanism.THROW_CONDITION_TYPE;
using ThrowKind = Tarq.Mechanism.THROW_CONDITION_THROW_TYPE;

namespace Tarq.Mechanism;

// The choice of the throwing motion.
partial class DThrowFunc
{
    const int DefaultMotionId = 1;

    public static DThrowMotionInfo? DefaultMotion => DThrowMotionInfoTBL.GetData(DefaultMotionId);

    /// <summary>What every rule may ask, also before there is a throw record.</summary>
    readonly record struct Attempt(DPlayer Thrower, float Distance, float Angle, int Roll)
    {
        /// <summary>
        /// Both ends of a range count: DistMin 20 with DistMax 30 accepts 30 but not 30.5. Roll is
        /// drawn once for the whole attempt, so Random conditions in successive rules are compared
        /// with the same number: a roll of 45 fails a limit of 30 and passes one of 60. The two
        /// catch types compare StateParameter, which for a thrown ball is the value that the catch
        /// manager's SetupMotion stored, so the throw can follow from the catch. A condition
        /// without a case here passes.
        /// </summary>
        public bool Meets(Condition condition, int p) =>
            condition switch
            {
                Condition.DistMin => Distance >= p,
                Condition.DistMax => Distance <= p,
                Condition.Random => Roll <= p,
                Condition.ThrowCatchType => Thrower.IsThrowCatchState && Thrower.StateParameter == p,
                Condition.HitCatchType => Thrower.IsHitCatchState && Thrower.StateParameter == p,
                Condition.MinAngle => Angle >= p,
                Condition.MaxAngle => Angle <= p,
                Condition.IsLeftHand => (p != 0) == Thrower.isLeftHand,
                _ => true,
            };
    }

    /// <summary>
    /// Reads the direction, angle, target and kind from the record, so these must be filled first.
    /// Without a thrower the result is null; otherwise it is null only if the default motion is
    /// missing too.
    /// </summary>
    public static DThrowMotionInfo? SelectMotion(DThrowInfo? info, bool bWaitToThrow)
    {
        if (info?.Player is not { } thrower)
            return null;

        var attempt = new Attempt(thrower, Vector3.Distance(thrower.FootStepPos, info.TargetPos), info.LRAngle, Chance.Play.Int(0, 100));
        if (FirstRule((condition, p) => Meets(info, attempt, condition, p)) is not { } rule)
            return DefaultMotion;

        // The second draw is made only when there is time and no wait. It is strict, so a
        // probability of 0 never gives the extra step.
        bool extraStep =
            !bWaitToThrow && HasTimeForExtraStep(attempt) && Chance.Play.Int(0, 100) < thrower.Throw_TwoStep_Motion_Probability;
        // An id that the table does not know ends in the default motion, also when it is the
        // double-step id of a rule that held.
        return DThrowMotionInfoTBL.GetData(extraStep ? rule.DoubleStepID : rule.Result) ?? DefaultMotion;
    }

    /// <summary>
    /// The order of the table is the priority: a broad rule placed above a narrow one hides it.
    /// </summary>
    static DThrowCondition? FirstRule(Func<Condition, int, bool> meets) =>
        DThrowMotionConditionTBL.GetData().FirstOrDefault(rule => rule.Holds(meets));

    /// <summary>
    /// A pick-off and a catcher's throw never get the extra step, whatever the distance. After a
    /// thrown ball the minimum distance itself is enough; in the other states the throw must be
    /// longer than the minimum.
    /// </summary>
    static bool HasTimeForExtraStep(Attempt attempt) =>
        attempt.Thrower.State switch
        {
            DEFENSE_STATE_TYPE.PitcherHold or DEFENSE_STATE_TYPE.CatcherCatch => false,
            DEFENSE_STATE_TYPE.ThrowCatch => attempt.Distance >= DDefine.DoubleStepThrowMinDist_ThrowCatch,
            _ => attempt.Distance > DDefine.DoubleStepThrowMinDist,
        };

    /// <summary>
    /// The parameter has two meanings. For directions, InFielder and CatchRun, 1 demands the fact
    /// and any other value demands its absence, so Front with 0 rejects a throw to the front. For
    /// the bases, 1 demands that base and any other value asks nothing, so Base1 with 0 accepts
    /// every base. What has no case here goes on to the attempt's own test.
    /// </summary>
    static bool Meets(DThrowInfo info, Attempt attempt, Condition condition, int p) =>
        condition switch
        {
            Condition.Front => (p == 1) == (info.Dir == DEFENSE_DIRECTION.Front),
            Condition.Back => (p == 1) == (info.Dir == DEFENSE_DIRECTION.Back),
            Condition.ForeHand => (p == 1) == (info.Dir == DEFENSE_DIRECTION.ForeHand),
            Condition.BackHand => (p == 1) == (info.Dir == DEFENSE_DIRECTION.BackHand),
            Condition.InFielder => (p == 1) == attempt.Thrower.isInfielder,
            Condition.ThrowType => IsOfKind(info, attempt.Thrower, (ThrowKind)p),
            Condition.CatchRun => (p == 1) == info.IsAfterRunningCatch,
            Condition.Base1 => p != 1 || info.TargetBase == MBaseType.Base1,
            Condition.Base2 => p != 1 || info.TargetBase == MBaseType.Base2,
            Condition.Base3 => p != 1 || info.TargetBase == MBaseType.Base3,
            Condition.BaseH => p != 1 || info.TargetBase == MBaseType.BaseH,
            Condition.RunnerRemainTime => AIFunc.GetRunnerRemainTime(info.TargetBase) <= p,
            Condition.OnHitCatch => (p != 0) == attempt.Thrower.IsHitCatchState,
            _ => attempt.Meets(condition, p),
        };

    /// <summary>
    /// Kinds can overlap, and then the table's order decides. An infielder's quick throw after a
    /// dive, with IsCancelDelay and IsAfterDivingCatch set and no toss, is both a Run_Throw and a
    /// Diving_Throw. Normal is narrower than its name: a toss, pick-off, steal throw, block throw
    /// or cancelled delay rules it out. A kind without a case passes.
    /// </summary>
    static bool IsOfKind(DThrowInfo info, DPlayer thrower, ThrowKind kind) =>
        kind switch
        {
            ThrowKind.Normal => !(info.IsCancelDelay || info.IsToss || info.IsHold || info.IsCatcherStealThrow || info.IsNotOutBlockThrow),
            ThrowKind.Run_Throw => info.IsCancelDelay && !info.IsToss && thrower.isInfielder,
            ThrowKind.Toss => info.IsToss && !info.IsAfterDivingCatch,
            ThrowKind.Hold_RightPitcher => info.IsHold && !thrower.isLeftHand,
            ThrowKind.Hold_LeftPitcher => info.IsHold && thrower.isLeftHand,
            ThrowKind.Catcher_Steal => info.IsCatcherStealThrow,
            ThrowKind.Diving_Throw => info.IsCancelDelay && info.IsAfterDivingCatch && !info.IsToss,
            ThrowKind.Diving_Toss => info.IsCancelDelay && info.IsAfterDivingCatch && info.IsToss,
            ThrowKind.Easy_TO_1B_3B_SS => info.IsEasyTo1B_SS_3B,
            ThrowKind.Easy_TO_1B_Common => info.IsEasyTo1B_Common,
            ThrowKind.Easy_TO_1B_P_2B => info.IsEasyTo1B_P,
            ThrowKind.Outfielder_Delay_Cancel => info.IsCancelDelay && !thrower.isInfielder,
            ThrowKind.Catcher_NotOut_L => info.IsCatcherNotoutBlockThrow_L,
            ThrowKind.Catcher_NotOut_R => info.IsCatcherNotoutBlockThrow_R,
            ThrowKind.Hand_Throw => info.IsCancelDelay && info.IsAfterBareHandCatch && !info.IsToss,
            ThrowKind.Hand_Toss => info.IsCancelDelay && info.IsAfterBareHandCatch && info.IsToss,
            ThrowKind.On_HitCatch => info.IsOnHitCatch,
            _ => true,
        };

    /// <summary>The motion for a throw of this kind, or null when the fielder has none for the angle and distance.</summary>
    static DThrowMotionInfo? SelectSpecialThrowMotion(DPlayer? player, float angle, float dist, ThrowKind type)
    {
        if (player == null)
            return null;

        var attempt = new Attempt(player, dist, angle, Chance.Play.Int(0, 100));
        // There is no throw record yet, so the kind is compared directly with the rule's parameter
        // and CatchRun counts as unmet. Conditions that need the record, such as the direction or
        // the target base, reach the attempt's default and pass unchecked. The motion found here
        // may therefore differ from the one that SelectMotion picks later.
        var rule = FirstRule(
            (condition, p) =>
                condition switch
                {
                    Condition.ThrowType => (int)type == p,
                    Condition.CatchRun => false,
                    _ => attempt.Meets(condition, p),
                }
        );
        // No fallback to the default motion here: HasMotion reads null as a throw that the fielder
        // can't make.
        return rule == null ? null : DThrowMotionInfoTBL.GetData(rule.Result);
    }

    public static bool RunningThrowPossible(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle) =>
        RunningThrowsAllowed && IsBasemanOrShortstop(player) && HasMotion(player, startPos, targetPos, angle, ThrowKind.Run_Throw);

    /// <summary>
    /// The fielder's probability is drawn afresh on each call, so the same arguments can give a
    /// different answer.
    /// </summary>
    public static bool OF_DelayCancelThrowPossible(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle) =>
        RunningThrowsAllowed
        && !player.isInfielder
        && Chance.Play.Int(0, 100) <= player.Throw_CancelDelay_Probability
        && HasMotion(player, startPos, targetPos, angle, ThrowKind.Outfielder_Delay_Cancel);

    /// <summary>
    /// The option that disables running throws has no effect on diving throws and tosses.
    /// </summary>
    public static bool DivingThrowPossible(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle) =>
        IsBasemanOrShortstop(player) && HasMotion(player, startPos, targetPos, angle, ThrowKind.Diving_Throw);

    public static bool DivingTossPossible(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle) =>
        IsBasemanOrShortstop(player) && HasMotion(player, startPos, targetPos, angle, ThrowKind.Diving_Toss);

    public static bool BareHandThrowPossible(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle) =>
        player.isInfielder
        && player.DefenseRole != E_PLAYER_POSITION.ePP_P
        && HasMotion(player, startPos, targetPos, angle, ThrowKind.Hand_Throw);

    static bool RunningThrowsAllowed => !Instance.OPTION.GetFlag(Option.Flag.Disable_Running_Throw);

    /// <summary>
    /// Depends on the order of the enum: a role inserted between first base and shortstop would be
    /// let in as well.
    /// </summary>
    static bool IsBasemanOrShortstop(DPlayer player) => player.DefenseRole is >= E_PLAYER_POSITION.ePP_1B and <= E_PLAYER_POSITION.ePP_SS;

    /// <summary>
    /// The distance runs from the given start and not from where the player stands, so a throw can
    /// be tested for a place he has yet to reach.
    /// </summary>
    static bool HasMotion(DPlayer player, Vector3 startPos, Vector3 targetPos, float angle, ThrowKind kind) =>
        SelectSpecialThrowMotion(player, angle, Vector3.Distance(startPos, targetPos), kind) != null;

    /// <summary>The motion id of a throw around the field. A parameter of -1 leaves the choice to chance.</summary>
    public static int SelectRoundingThrowMotion(
        ROUNDING_TYPE type,
        int RoundingParam,
        DEFENSE_DIRECTION dir,
        bool isInfielder,
        bool alreadyRounding
    )
    {
        // The range follows the declaration order of ROUNDING_TYPE. Types outside it ignore the
        // parameter, even when it is not -1.
        bool takesParameter = type is >= ROUNDING_TYPE.Special_Motion and <= ROUNDING_TYPE.After_Fly_Catch_Front_OneHand;
        if (takesParameter && RoundingParam != -1)
            return RoundingParam;

        bool backHand = dir == DEFENSE_DIRECTION.BackHand;
        // Arms are tried from the top, so the backhand cases must stay above the general Base1_Leg
        // one, which would otherwise take them. Special_Motion has no arm of its own: with a
        // parameter of -1 it ends in OF_ROUNDING_5. Only None and Normal look at alreadyRounding.
        var motion = type switch
        {
            ROUNDING_TYPE.None or ROUNDING_TYPE.Normal => alreadyRounding ? RE_ROUNDING : OneOf(OF_ROUNDING_9, OF_ROUNDING_10),
            ROUNDING_TYPE.Base1_Leg_hard when backHand => OneOf(BASE1_ROUNDING1, BASE1_ROUNDING3, BASE1_ROUNDING4, BASE1_ROUNDING5),
            ROUNDING_TYPE.Base1_Leg_easy when backHand => OneOf(BASE1_ROUNDING2, BASE1_ROUNDING3, BASE1_ROUNDING4),
            ROUNDING_TYPE.Base1_Leg_hard or ROUNDING_TYPE.Base1_Leg_easy => OneOf(BASE1_ROUNDING3, BASE1_ROUNDING4),
            ROUNDING_TYPE.After_Fly_Catch when isInfielder => FLY_CATCH_ROUNDING_TEMP,
            ROUNDING_TYPE.After_Fly_Catch or ROUNDING_TYPE.After_Fly_Catch_Front => OneOf(OF_ROUNDING_9, OF_ROUNDING_10),
            ROUNDING_TYPE.Outfielder_Running => dir switch
            {
                DEFENSE_DIRECTION.Front => OneOf(OF_RUN_ROUNDING_1, OF_ROUNDING_18),
                DEFENSE_DIRECTION.BackHand => OneOf(OF_RUN_ROUNDING_2, OF_RUN_ROUNDING_3, OF_ROUNDING_17),
                DEFENSE_DIRECTION.ForeHand => OneOf(OF_RUN_ROUNDING_4, OF_ROUNDING_19),
                _ => OF_ROUNDING_10,
            },
            ROUNDING_TYPE.After_Fly_Catch_Front_TwoHand => OneOf(OF_ROUNDING_11, OF_ROUNDING_13),
            ROUNDING_TYPE.After_Fly_Catch_Front_OneHand => OneOf(OF_ROUNDING_12, OF_ROUNDING_14, OF_ROUNDING_15, OF_ROUNDING_16),
            _ => OF_ROUNDING_5,
        };
        // The number is used as a key into the throw motion table, so the enum's values have to
        // agree with the ids there.
        return (int)motion;
    }

    /// <summary>
    /// The draw is used as an index, so it relies on an upper bound that is left out and on a list
    /// with at least one motion.
    /// </summary>
    static ROUNDING_THROW_MOTION OneOf(params ReadOnlySpan<ROUNDING_THROW_MOTION> motions) => motions[Chance.Play.Int(0, motions.Length)];
}
