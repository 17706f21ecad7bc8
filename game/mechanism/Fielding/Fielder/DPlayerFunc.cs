/*
 * Holds the rules for a fielder's run, his height on the ground, his errors and his backup place,
 * as functions that change nothing on him. For a run, the type is chosen first from the angle to
 * the target; that type then decides what he faces at the start and when his head may turn to the
 * ball. Errors are drawn at random against his own percentages, and options can force most of
 * them.
 */
using static Tarq.Mechanism.RunTypes;

namespace Tarq.Mechanism;

/// <summary>Rules about one fielder: how he starts a run, where he backs up, and whether he errs.</summary>
public static partial class DPlayerFunc
{
    /// <summary>Degrees that a fielder turns within his stride; beyond, his run starts with a drop step.</summary>
    const float WidestStraightStart = 110;

    /// <summary>Seconds of a turning start in which he doesn't look at the ball.</summary>
    const float TurningStartTime = 1.2f;
    /// <summary>
    /// Taken off at both ends of a backup run: he starts this long after the hit and is done this
    /// long before the catch.
    /// </summary>
    const float BackupMargin = 0.1f;

    public static int GetDirectionalRunType(DPlayer player, DEFENSE_RUN_TYPE type, Vector3 targetPos, Vector3 forward)
    {
        var side = CalcDirection(forward, player.isLeftHand, targetPos - player.FootStepPos, out float angle);
        // Positive angles lie to his left, the glove side of a right-hander; the comparison turns
        // that round for a left-hander.
        bool isGloveSide = angle > 0 != player.isLeftHand;
        switch (type)
        {
            // The pitcher fails this guard, so his Fast falls to the next case and is treated like
            // PitcherFast.
            case DEFENSE_RUN_TYPE.Fast when player.DefenseRole != E_PLAYER_POSITION.ePP_P:
                // The catcher runs straight at any angle. For the others 110 is still straight,
                // while 130 gives a right-hander FastForeHand and -130 FastBackHand.
                if (MathF.Abs(angle) <= WidestStraightStart || player.DefenseRole == E_PLAYER_POSITION.ePP_C)
                    return FastStraight;
                // At exactly 180 neither side is nearer, and both hands get FastBackHand.
                return isGloveSide && MathF.Abs(angle) < 180 ? FastForeHand : FastBackHand;
            case DEFENSE_RUN_TYPE.Fast or DEFENSE_RUN_TYPE.PitcherFast:
                return BySide(side, PitcherForeHand, PitcherBackHand, PitcherFront, PitcherBack);
            case DEFENSE_RUN_TYPE.RunToBase:
                return BySide(side, ToBaseForeHand, ToBaseBackHand, ToBaseFront, ToBaseBack);
            case DEFENSE_RUN_TYPE.BackRunBlend:
                return isGloveSide ? BackPedalForeHand : BackPedalBackHand;
            default:
                // Other kinds don't depend on direction; their enum value serves as the run type
                // itself.
                return (int)type;
        }
    }

    /// <summary>
    /// The last arm stands for Back, the only other side that the four-way CalcDirection returns.
    /// </summary>
    static int BySide(DEFENSE_DIRECTION side, int foreHand, int backHand, int front, int back) =>
        side switch
        {
            DEFENSE_DIRECTION.ForeHand => foreHand,
            DEFENSE_DIRECTION.BackHand => backHand,
            DEFENSE_DIRECTION.Front => front,
            _ => back,
        };

    /// <summary>What he faces at the start of a run, so that the motion's own turn heads him for the target.</summary>
    public static Vector3 GetRotateTarget_ByRunType(int runType, Vector3 startPos, Vector3 targetPos, bool isLeftHand)
    {
        // Points from the target through him. Added to his place, it gives a point behind him:
        // from 0 with the target at 10, he faces -10.
        var away = startPos - targetPos;
        // Forehand and backhand starts set him side-on to the target, and the hand decides which
        // shoulder leads.
        float quarterTurn = isLeftHand ? -90 : 90;
        return runType switch
        {
            FastForeHand or FastBackHand or PitcherBack or ToBaseBack => startPos + away,
            PitcherForeHand or ToBaseForeHand => startPos + CalculateUtility.RotateVectorToAngle(away, quarterTurn),
            PitcherBackHand or ToBaseBackHand => startPos + CalculateUtility.RotateVectorToAngle(away, -quarterTurn),
            _ => targetPos,
        };
    }

    /// <summary>
    /// A turning start at 5 s gives 6.2 s. The range test takes in each number from PitcherForeHand
    /// to PitcherBack, so renumbering RunTypes can change who waits.
    /// </summary>
    public static float GetHeadLookStartTimeByRunType(int runType, float time) =>
        runType is FastForeHand or FastBackHand or (>= PitcherForeHand and <= PitcherBack) ? time + TurningStartTime : time;

    /// <summary>The point at the height of the ground there, plus a correction.</summary>
    public static Vector3 GetMoundCheckPosition(Vector3 vPosition, float fYMod)
    {
        const int Ground = 1 << (int)GameObjectLayer.Floor | 1 << (int)GameObjectLayer.Floor_Mound;
        // Starts at height 20 whatever his own height is, and sees only the floor and the mound,
        // so bodies on other layers don't count as ground.
        bool found = Physics.Raycast(vPosition with { Y = 20 }, -Vector3.UnitY, out var ground, 200, Ground);
        // The lower limit applies to the ground alone; the correction comes on top and may take
        // him below it. Where the ray finds nothing, his own height stands in for the ground.
        return vPosition with { Y = (found ? MathF.Max(0.0001f, ground.point.Y) : vPosition.Y) + fYMod };
    }

    public static float Distance(Vector3 a, Vector3 b) => Vec.FlatDistance(a, b);

    static bool IsSet(Option.Flag flag) => Instance.OPTION.GetFlag(flag);

    /// <summary>
    /// Draws anew on each call, so ask once per event and keep the answer. A chance of 0 never
    /// comes true.
    /// </summary>
    static bool Roll(float percent) => percent > Chance.Play.Int(0, 100);

    /// <summary>
    /// Only asks. The caller has to record the result with SetFumbled, or IsJuggle can't rule out a
    /// second drop.
    /// </summary>
    public static bool IsFumble(DPlayer p) => IsSet(Option.Flag.Always_Fumble) || Roll(p.EasyCatch_Fumble_Probability);

    public static bool IsOutfielderDivingFail(DPlayer p) =>
        IsOutfielderMiss(p, Option.Flag.Always_OutFielder_Miss_DivingCatch, Option.Flag.Always_OutFielder_Success_DivingCatch);

    /// <summary>
    /// Uses the same percentage as a diving catch; only the options differ.
    /// </summary>
    public static bool IsOutfielderFenceHitCatchFail(DPlayer p) =>
        IsOutfielderMiss(p, Option.Flag.Always_OutFielder_Miss_FenceCatch, Option.Flag.Always_OutFielder_Success_FenceCatch);

    /// <summary>
    /// If both options are set, the miss wins. Either one settles the matter without a draw.
    /// </summary>
    static bool IsOutfielderMiss(DPlayer p, Option.Flag always, Option.Flag never) =>
        IsSet(always) || (!IsSet(never) && Roll(p.Outfielder_Diving_Fail_Probability));

    /// <summary>A fielder drops the ball only once in a play.</summary>
    public static bool IsJuggle(DPlayer p) =>
        !p.Fumbled && !p.Juggled && (IsSet(Option.Flag.Always_Juggle) || Roll(p.Throw_Juggle_Probability));

    public static bool IsThrowError(DPlayer p) => IsSet(Option.Flag.Always_ThrowError) || Roll(p.Throw_Wide_Probability);

    /// <summary>
    /// Has no option to force it, unlike the other errors.
    /// </summary>
    public static bool IsOutfielderThrow_OffTarget(DPlayer p) => Roll(p.Outfielder_Throw_OffTarget_Probability);

    // Nothing in the game uses these.
    public static bool CalcBackupPosition(DPlayer? player, BallPhysics? Ball, float HitCatchTime, out Vector3 BackupPos) =>
        CalcBackupPosition(player, Ball, HitCatchTime, out BackupPos, out _, out _);

    /// <summary>How far he gets toward the ball's path before another fielder has it.</summary>
    static bool CalcBackupPosition(
        DPlayer? player,
        BallPhysics? Ball,
        float HitCatchTime,
        out Vector3 BackupPos,
        out float StartTime,
        out float EndTime
    )
    {
        BackupPos = Vector3.Zero;
        StartTime = BackupMargin;
        EndTime = HitCatchTime - BackupMargin;
        // A catch sooner than 0.2 s leaves no time to run. BackupPos is then zero and mustn't be
        // used.
        if (player == null || Ball == null || EndTime < StartTime)
            return false;
        // BestBackupTime is float.MaxValue until RenewBestBackup has been called, so that has to
        // come first.
        var ballPos = Ball.GetPosition(player.BestBackupTime).Flat();
        // The distance is taken from the field's origin, not from the player.
        if (player.isInfielder && ballPos.Length() > DDefine.Infielder_Backup_Max_Dist)
            return false;
        float runTime = EndTime - StartTime;
        // For a catch at 2.1 s he runs from 0.1 to 2.0, and his speed over those 1.9 s sets the
        // distance.
        BackupPos = Utility.GetAwayPosition(player.FootStepPos, ballPos, player.Safe_Speed_By_Time(runTime) * runTime);
        return true;
    }
}
