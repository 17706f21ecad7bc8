/*
 * Decides whether a commentary line suits the moment. CommentatorConditionCheck passes each line's
 * Func and Param to Holds, which picks a test by the first and compares the second with the live
 * match. The fields about the player and the batter's day must be filled before that;
 * PlayCommentary does so before it looks at any line. The rest is read from the match at each call
 * and nothing is stored here, so the same line may hold at one moment and not at the next. The
 * helpers below turn angles, distances and fielders into the numbers that the table uses.
 */
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Tarq.Sound;

public sealed partial class CommentaryManager
{
    /// <summary>The codes in the condition column of the table. For most of them the value 0 always holds.</summary>
    enum Condition
    {
        /// <summary>
        /// Holds casts the table's number straight to this enum, so a member's place is its code. A
        /// new one belongs at the end; one put in between would shift the codes after it.
        /// </summary>
        Always,
        Stadium,
        /// <summary>
        /// Seen from the user's side: 1 for no runs, 2 when the user's team has scored, 3 when the
        /// opponents have. Two runs by the opponents give -2, which suits 0 and 3.
        /// </summary>
        RunsOfHalf,
        ExtraInnings,
        /// <summary>
        /// 0 is a lead of the user's team, 1 a deficit and 2 a tie, so 0 is not a wildcard here.
        /// </summary>
        Score,
        Outs,
        /// <summary>
        /// The place in takenBases plus 1: runners on first and third are at index 4, so 5. Empty
        /// bases are not in the list and come out as 0, which Holds rejects.
        /// </summary>
        Bases,
        Player,
        /// <summary>
        /// Four at-bats with two hits give 4 + 2 = 6. With fewer than two at-bats or more than five
        /// the sum is null, and no value equals it.
        /// </summary>
        BatterToday,
        HomerunToday,
        AnyRunner,
        /// <summary>
        /// 1 to 3 is the number of the coming pitch, counted from balls and strikes: at 1-1 it is
        /// 3.
        /// </summary>
        PitchesSeen,
        Count,
        PitchResult,
        HeldBase,
        FoulSide,
        FairSide,
        InfieldBall,
        OutfieldBall,
        Fielder,
        BaseHit,
        /// <summary>
        /// One more than the number of runners, since 0 is taken for any: 1 is empty bases, 4 is
        /// three runners.
        /// </summary>
        Runners,
        Foul,
        BallKind,
        OnlyZero,
        ThrowTarget,
        Call,
        IsOut,
        Steal,
        StealSuccess,
        StealTarget,
        LeadStealer,
    }

    // What the values of a condition stand for, in their order.
    static readonly BaseRunnerState[] takenBases =
    [
        BaseRunnerState.Base1B,
        BaseRunnerState.Base2B,
        BaseRunnerState.Base3B,
        BaseRunnerState.Base1B2B,
        BaseRunnerState.Base1B3B,
        BaseRunnerState.Base2B3B,
        BaseRunnerState.BaseFull,
    ];
    /// <summary>
    /// Here the index itself is the value, without an added 1: 0 is 1-0 and 10 is 3-2. At 0-0 the
    /// search gives -1, which is why Holds also asks for a value of at least 0.
    /// </summary>
    static readonly (int balls, int strikes)[] counts =
    [
        (1, 0),
        (2, 0),
        (3, 0),
        (0, 1),
        (1, 1),
        (2, 1),
        (3, 1),
        (0, 2),
        (1, 2),
        (2, 2),
        (3, 2),
    ];
    static readonly BaseType[] heldBases = [BaseType.Base_1, BaseType.Base_2, BaseType.Base_3];

    static GameInfo info => gameMgr.gameInfo;
    static int liveRunners => AIFunc.GetRunnerCount(RunnerCountType.alive);
    static bool isBatted => gameMgr.ballMgr.ballType == BallType.HitBall;
    static MBaseType throwTarget => PlayEngine.DEFENSE_MANAGER.THROW_CATCH_MANAGER.Base;
    /// <summary>
    /// Turns a number that belongs to the batting side into one seen from the user: unchanged when
    /// the user's team bats, negated when it is in the field.
    /// </summary>
    static int battingSign => gameMgr.attackTeam == gameMgr.myTeam ? 1 : -1;

    /// <summary>Runs are told as they cross the plate, before they are on the board.</summary>
    static int userLead
    {
        get
        {
            // Only until the runs are applied; after that they are in the score already and would
            // count twice.
            bool areRunsPending = !info.isScoreApplied && gameMgr.GetGameState() is (GameStateType.Score or GameStateType.GoodBye_HomeRun);
            int pending = areRunsPending ? AIFunc.GetRunnerCount(RunnerCountType.score) : 0;
            // A user at home who trails 3-4 and has two runners across the plate gets -1 + 2 = 1,
            // a lead. Were the opponents batting, the two would be taken off.
            return (info.homeScore - info.awayScore) * (gameMgr.myTeam == gameMgr.homeTeam ? 1 : -1) + pending * battingSign;
        }
    }

    /// <summary>While the sides change, the old half still counts.</summary>
    static bool beginsExtraInnings =>
        gameMgr.GetGameState() == GameStateType.ChangeInning
            ? info is { inning: SetInfo.lastInning, inningType: InningType.Bottom }
            : info is { inning: SetInfo.lastInning + 1, inningType: InningType.Top };

    /// <summary>
    /// A code outside the enum holds for no value, so its line is not spoken. Several lines of a
    /// group may hold at once; the caller then draws one of them.
    /// </summary>
    public bool Holds(int func, int value) =>
        (Condition)func switch
        {
            Condition.Always => true,
            Condition.Stadium => value == 0 || value == Match.Instance.dataMgr!.setInfo.stadiumTID,
            Condition.RunsOfHalf => (value, info.inningScore * battingSign) is (0, _) or (1, 0) or (2, > 0) or (3, < 0),
            Condition.ExtraInnings => beginsExtraInnings,
            Condition.Score => (value, userLead) is (0, > 0) or (1, < 0) or (2, 0),
            Condition.Outs => value is >= 0 and <= 2 && value == info.outCount,
            Condition.Bases => value > 0 && value == Array.IndexOf(takenBases, AIFunc.GetBaseRunnerState()) + 1,
            Condition.Player => value == 0 || value == playerID,
            Condition.BatterToday => value == FirstValueOf(m_AtBat) + m_Hits,
            Condition.HomerunToday => value == 0 && m_bHomerun,
            Condition.AnyRunner => value == Math.Min(liveRunners, 1),
            Condition.PitchesSeen => value == 0 || value <= 3 && value == info.ballCount + info.strikeCount + 1,
            Condition.Count => value >= 0 && value == Array.IndexOf(counts, (info.ballCount, info.strikeCount)),
            Condition.PitchResult => IsPitchResult(value),
            Condition.HeldBase => value == 0 || value == Array.IndexOf(heldBases, info.holdBase) + 1,
            Condition.FoulSide => value == FoulSide(),
            Condition.FairSide => value == 0 || value == FairSide(info.LRValue),
            Condition.InfieldBall => IsInfieldBall(value),
            Condition.OutfieldBall => value == 0 || isBatted && value == OutfieldBall(),
            Condition.Fielder => IsFielder(value),
            Condition.BaseHit => value == 0 || isBatted && IsBaseHit(value),
            Condition.Runners => value == 0 || value <= 4 && value == liveRunners + 1,
            Condition.Foul => IsFoul(value),
            Condition.BallKind => (value, gameMgr.ballMgr.ballType) is (0, _) or (1, BallType.HitBall) or (2, BallType.ThrowBall),
            Condition.OnlyZero or Condition.StealSuccess => value == 0,
            Condition.ThrowTarget => value == 0 || value <= (int)MBaseType.Relay && value == (int)throwTarget,
            Condition.Call => (value, info.turnResult) is (0, _) or (1, TurnResult.Out) or (2, TurnResult.Safe),
            Condition.IsOut => value == (info.turnResult == TurnResult.Out ? 1 : 0),
            Condition.Steal => value == 0 && info.steal1Bto2B || value == 1 && info.steal2Bto3B || value == 2 && info.steal3BtoHB,
            Condition.StealTarget => (value, throwTarget) is (0, _) or (1, MBaseType.Base2) or (2, MBaseType.Base3) or (3, MBaseType.BaseH),
            Condition.LeadStealer => value == 0 && HasLeadStealerMadeIt(),
            _ => false,
        };

    /// <summary>Of two who steal at once, one has third base while the catcher plays on the other at second.</summary>
    static bool HasLeadStealerMadeIt() =>
        info.reserveSteal2Bto3B
        && throwTarget == MBaseType.Base2
        && PlayEngine.GetRunner(ePP_RUNNER_2B) is { isOut: false, isBaseReach: true, currentBase: MBaseType.Base3 };

    /// <summary>The value for a batter without a hit in so many at-bats; each hit adds one.</summary>
    static int? FirstValueOf(int atBats) =>
        atBats switch
        {
            2 => 9,
            3 => 0,
            4 => 4,
            5 => 12,
            _ => null,
        };

    /// <summary>
    /// Here 0 means a ball, not any result. A swinging strike suits both 3 and 4, and 7 looks at
    /// the release alone, whatever came of the pitch.
    /// </summary>
    static bool IsPitchResult(int value) =>
        (value, info.hitResult) switch
        {
            (0, HitResult.Ball) or (1, HitResult.Balls) or (2, HitResult.HitByPitch) or (3, HitResult.Strike) => true,
            (4, HitResult.Strike) or (5, HitResult.StrikeOut) => info.isSwing,
            (6, HitResult.StrikeOut) => !info.isSwing,
            (7, _) => info.pitchRelease == PitchRelease.Bad,
            _ => false,
        };

    /// <summary>Left, right, or back.</summary>
    static int? FoulSide()
    {
        // Yaw is negative to the left. With an elevation of 120, a yaw of 120 becomes -60, which
        // is left, and one of 45 becomes -135, which is back.
        float yaw = info.LRValue;
        // Raised beyond straight up, the ball flies off the other way.
        if (info.LHValue > 90)
            yaw -= MathF.CopySign(180, yaw);
        // Between -40 and 40 there is no foul side, and null equals no value.
        return yaw switch
        {
            > -100 and <= -40 => 0,
            >= 40 and < 100 => 1,
            <= -100 or >= 100 => 2,
            _ => null,
        };
    }

    /// <summary>Any, a caught one, then by its side.</summary>
    static bool IsFoul(int value) =>
        value switch
        {
            0 => true,
            1 => info.hitResult == HitResult.FlyOut,
            _ => value - 2 == FoulSide(),
        };

    /// <summary>Right, middle, left.</summary>
    static int? FairSide(float yaw) =>
        yaw switch
        {
            >= 22.5f and < 50 => 1,
            > -22.5f and < 22.5f => 2,
            > -50 and <= -22.5f => 3,
            _ => null,
        };

    /// <summary>Four hard bouncers from the first-base line over to the third-base line; then, among the short ones: up the middle, right, left, a pop-up.</summary>
    static bool IsInfieldBall(int value)
    {
        const float infield = 60,
            shortBall = 50;
        // This comes before the test for 0, so even 0 fails for a ball that lands beyond 60.
        if (info.impactDistance > (value < 5 ? infield : shortBall))
            return false;
        if (value == 0 || !isBatted)
            return value == 0;
        float yaw = info.LRValue,
            elevation = info.LHValue;
        bool bounces = elevation is >= 5 and <= 10;
        // The two overlap from 300 to 400. A bouncer with a force of 350 and a yaw of 20 therefore
        // suits both 2 and 6.
        bool isHard = bounces && info.hitForce >= 300,
            isSoft = bounces && info.hitForce <= 400;
        return value switch
        {
            1 => isHard && yaw is >= 40 and <= 50,
            2 => isHard && yaw is >= 5 and <= 20,
            3 => isHard && yaw is >= -20 and <= -5,
            4 => isHard && yaw is >= -50 and <= -40,
            5 => elevation is >= 0 and <= 6 && yaw is >= -5 and <= 5,
            6 => isSoft && yaw is >= 20 and <= 40,
            7 => isSoft && yaw is >= -40 and <= -20,
            8 => elevation is >= 40 and <= 90 && info.hitForce > 100,
            _ => false,
        };
    }

    /// <summary>The parts of the outfield, as the table counts them.</summary>
    enum Outfield
    {
        /// <summary>
        /// Starts at 1 because 0 in the table stands for any outfield ball.
        /// </summary>
        Left = 1,
        Center,
        Right,
        LeftGap,
        RightGap,
        Deep,
    }

    /// <summary>
    /// The arms are tried from left to right, so each needs only its upper bound: -23 is already
    /// the left gap and 23 already right. Foul angles are not sorted out; they fall to Left or
    /// Right.
    /// </summary>
    static Outfield OutfieldAt(float yaw) =>
        yaw switch
        {
            < -23 => Outfield.Left,
            < -9 => Outfield.LeftGap,
            < 9 => Outfield.Center,
            < 23 => Outfield.RightGap,
            _ => Outfield.Right,
        };

    /// <summary>
    /// Depth outweighs direction: beyond bigHitDistance the yaw no longer matters.
    /// </summary>
    static int OutfieldBall() => (int)(info.impactDistance > GameGlobal.Inst.bigHitDistance ? Outfield.Deep : OutfieldAt(info.LRValue));

    static bool IsFielder(int value)
    {
        var role = PlayEngine.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayerRole;
        // The same fielder has two numbers: a shortstop is 4 on the ground and 13 under a fly.
        // OnGrounder has no 0, so 0 holds only for a fly with a fielder assigned to it.
        if (info.hitResult != HitResult.FlyOut)
            return value == OnGrounder(role);
        return value == 0 ? role != ePP_NONE : value == UnderFly(role);
    }

    static int? OnGrounder(E_PLAYER_POSITION fielder) =>
        fielder switch
        {
            ePP_1B => 2,
            ePP_2B => 3,
            ePP_SS => 4,
            ePP_3B => 5,
            ePP_P => 6,
            _ => null,
        };

    static int? UnderFly(E_PLAYER_POSITION fielder) =>
        fielder switch
        {
            ePP_P => 1,
            ePP_LF => 7,
            ePP_RF => 8,
            ePP_CF => 9,
            ePP_C => 10,
            ePP_1B => 11,
            ePP_2B => 12,
            ePP_SS => 13,
            ePP_3B => 14,
            _ => null,
        };

    /// <summary>1 to 7 go through the infield, from right to left; 8 to 13 drop before or behind an outfielder; then gaps, lines and the wall.</summary>
    static bool IsBaseHit(int value)
    {
        const int offTheWall = 18;
        // The wall comes first and shuts out the rest: if the first bounce is off the fence, 18
        // alone holds, whatever the angle.
        if (gameMgr.ballMgr.ballPhysics.GetBallBounceItem(0).IsFenceCollision)
            return value == offTheWall;
        float yaw = info.LRValue;
        // A low ball that lands short of the outfield has exactly one lane, and none of the values
        // from 8 up can hold for it.
        if (info.LHValue <= 10 && info.impactDistance <= GameGlobal.Inst.outFieldDistance)
            return value == SevenLanes(yaw);
        var part = OutfieldAt(yaw);
        bool isDeep = info.impactDistance >= GameGlobal.Inst.bigHitDistance;
        // The line values overlap with the sides: a deep ball at a yaw of -45 suits both 9 and 16.
        // The gaps do not ask for depth.
        return value switch
        {
            8 => part == Outfield.Left && !isDeep,
            9 => part == Outfield.Left && isDeep,
            10 => part == Outfield.Center && !isDeep,
            11 => part == Outfield.Center && isDeep,
            12 => part == Outfield.Right && !isDeep,
            13 => part == Outfield.Right && isDeep,
            14 => part == Outfield.LeftGap,
            15 => part == Outfield.RightGap,
            16 => yaw < -40,
            17 => yaw > 40,
            _ => false,
        };
    }

    /// <summary>
    /// Tried from the right, so a yaw of 25 fails the first arm and gives 2. A bound belongs to the
    /// lane on its left: 30 is lane 2, and -30 is lane 7.
    /// </summary>
    static int SevenLanes(float yaw) =>
        yaw switch
        {
            > 30 => 1,
            > 20 => 2,
            > 10 => 3,
            > -10 => 4,
            > -20 => 5,
            > -30 => 6,
            _ => 7,
        };
}
