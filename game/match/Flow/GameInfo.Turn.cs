/*
 * Keeps the facts of one turn, partly in its own fields and partly in situation, which the play
 * engine reads. Where both hold a value, as with the hit, the wild pitch and the turn result, one
 * setter writes the two together, so they agree as long as changes go through it. The properties
 * read back from whichever side holds the value. ResetResult clears a turn through the same
 * setters and has to run before the next turn's facts are written.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>What belongs to one turn: the pitch, the swing, the batted ball and the runners' leads.</summary>
partial class GameInfo
{
    /// <summary>Metres beyond this count half.</summary>
    const float fullDistance = 130;

    /// <summary>A fair ball hit no harder than this breaks the bat.</summary>
    const float batBreakForce = 200;

    /// <summary>
    /// SetPitchInfo replaces it whole; ResetResult and SetPitchIndicatorStartPos change it in
    /// place.
    /// </summary>
    PitchInfo pitch;

    /// <summary>
    /// Change it through SetHitInfo, which also tells the play engine. The slice values stay here
    /// and aren't passed on.
    /// </summary>
    public HitInfo hitInfo { get; private set; }
    public WildPitchInfo wildPitchInfo { get; private set; }

    /// <summary>The batting side has finished its part of the pitch.</summary>
    public bool isAttackThrowEnd { get; private set; }

    /// <summary>The base of the pick-off throw; Max without one.</summary>
    public BaseType holdBase { get; private set; }
    public bool isPitchStart { get; private set; }

    /// <summary>The pitch is part of an intentional walk.</summary>
    public bool isIBB { get; private set; }
    public bool isSwing { get; private set; }
    public BuntType buntType { get; set; }
    /// <summary>
    /// Held in situation as well. Max means that the turn has no result yet.
    /// </summary>
    public TurnResult turnResult { get; private set; }

    /// <summary>The user has seen enough of this home run.</summary>
    public bool skipsCelebration { get; set; }

    /// <summary>The balls that have got away from the fielders.</summary>
    public List<PlayFacts.Misplay> misplays { get; set; } = [];
    /// <summary>
    /// ResetResult leaves the swing's timing, the contact miss, the broken bat and the error rolls
    /// alone, so they keep their last values until they are written again.
    /// </summary>
    public SwingTiming swingTiming { get; private set; }
    public float hitTiming { get; private set; }
    public bool isContactMiss { get; set; }
    public bool isBatBroken { get; private set; }

    // Drawn at each swing: rolls from 0 to 100, and how a misplayed ball gets away.
    public float errorFumbleChance { get; set; }
    public float errorTunnelChance { get; set; }
    public float errorLRDegeree { get; set; }
    public byte errorLHDegeree { get; set; }
    public byte errorPower { get; set; }

    /// <summary>
    /// These read straight from pitch, so they all change together when a new pitch is set.
    /// </summary>
    public int pitchTID => pitch.pitchTID;
    public Vector2 pitchPos => pitch.pitchPos;
    public Vector2 pitchIndicatorPos => pitch.indicatorPos;
    public Vector2 pitchIndicatorStartPos => pitch.indicatorStartPos;
    public PitchRelease pitchRelease => pitch.pitchRelease;
    public CarelessPitchType carelessPitch => pitch.carelessPitch;
    public float ballReachTime => pitch.ballReachTime;
    public float ballMovement => pitch.ballMovement;

    public Vector3 hitPos => hitInfo.hitPos;
    public float LHValue => hitInfo.LHValue;
    public float LRValue => hitInfo.LRValue;
    public float hitForce => hitInfo.hitForce;
    public bool hitSlice => hitInfo.hitSlice;
    public float sliceAngle => hitInfo.sliceAngle;
    public float slicePoint => hitInfo.slicePoint;

    /// <summary>
    /// The flag is read from here, as SetWildPitchInfo hands situation only the position, angles
    /// and power.
    /// </summary>
    public bool isWildPitch => wildPitchInfo.active;

    // Only the play engine holds these.
    public bool isFoul => situation.isFoul;
    public bool isBuntReady => situation.isBuntReady;
    public bool isHitByPitch => situation.isHitByPitch;
    public bool isHit => situation.isHit;
    public float impactDistance => situation.impactDistance;
    public batter_swing swingType => situation.swingType;
    public strikezoneArea strikezoneType => situation.strikezoneType;
    public HitResult hitResult => situation.hitResult;

    /// <summary>
    /// A steal's slot is named after the base the runner leaves and the one he goes for.
    /// SetStealBase finds the same slot from the second of these alone.
    /// </summary>
    public bool isSteal => situation.IsStealState();
    public bool steal1Bto2B => situation.GetIsSteal(StealType.Base1ToBase2);
    public bool steal2Bto3B => situation.GetIsSteal(StealType.Base2ToBase3);
    public bool steal3BtoHB => situation.GetIsSteal(StealType.Base3ToBaseH);
    public bool delayedSteal1Bto2B => situation.GetIsDelayedSteal(StealType.Base1ToBase2);
    public bool delayedSteal2Bto3B => situation.GetIsDelayedSteal(StealType.Base2ToBase3);
    public bool delayedSteal3BtoHB => situation.GetIsDelayedSteal(StealType.Base3ToBaseH);
    public bool reserveSteal1Bto2B => situation.OnReserveSteal(StealType.Base1ToBase2);
    public bool reserveSteal2Bto3B => situation.OnReserveSteal(StealType.Base2ToBase3);
    public bool reserveSteal3BtoHB => situation.OnReserveSteal(StealType.Base3ToBaseH);
    public bool isOverLead1B => situation.GetIsOverLead(E_PLAYER_POSITION.ePP_RUNNER_1B);
    public bool isOverLead2B => situation.GetIsOverLead(E_PLAYER_POSITION.ePP_RUNNER_2B);
    public bool isOverLead3B => situation.GetIsOverLead(E_PLAYER_POSITION.ePP_RUNNER_3B);

    public void ResetResult()
    {
        isScoreApplied = isAttackThrowEnd = isPitchStart = isIBB = isSwing = skipsCelebration = false;
        // Max means no pick-off, while None is the enum's zero. ReadPlay checks isPickOff before
        // it casts this value to another enum.
        holdBase = BaseType.Max;
        // A new list instead of a cleared one, because OnMisplay stores the very list of a
        // PlayFacts here, and whoever still holds that keeps its entries.
        misplays = [];
        pitch.Reset();
        // Looks like setting pitch to itself, but it hands the cleared reach time to situation,
        // which Reset alone wouldn't do.
        SetPitchInfo(pitch);
        SetHitByPitch(false);
        SetWildPitchInfo(default);
        SetFoul(false);
        // An empty hit isn't active, so this also turns isHit off in situation.
        SetHitInfo(default);
        SetHitDistance(0);
        SetBuntReady(false);
        SetSwingMotion(batter_swing.none, strikezoneArea.none);
        SetHitResult(HitResult.None);
        SetTurnResult(TurnResult.Max);
    }

    public void SetPitchInfo(PitchInfo info)
    {
        pitch = info;
        // The reach time is the one figure of the pitch that the play engine is given here.
        situation.SetPitchBallReachTime(info.ballReachTime);
    }

    public void SetWildPitchInfo(WildPitchInfo info)
    {
        wildPitchInfo = info;
        situation.SetWildPitchInfo(info.pos, info.lh, info.lr, info.power);
    }

    public void SetHitInfo(HitInfo info)
    {
        hitInfo = info;
        // The active flag becomes isHit, on which OnHitBall depends. Whether the ball is foul
        // isn't part of the hit and needs SetFoul.
        situation.SetHit(info.active);
        situation.SetHitInfo(info.hitPos, info.LHValue, info.LRValue, info.hitForce);
    }

    public void SetSwingMotion(batter_swing swingType, strikezoneArea zoneType)
    {
        situation.SetSwingType(swingType);
        situation.SetStrikezoneType(zoneType);
    }

    public void SetTurnResult(TurnResult result)
    {
        turnResult = result;
        situation.SetTurnResult(result);
    }

    /// <summary>
    /// Up to 130 metres the distance is kept, and beyond that only half of the excess is added: 150
    /// becomes 130 + 20 / 2 = 140. There is no jump at the limit.
    /// </summary>
    public void SetHitDistance(float distance) =>
        situation.SetHitDistance(distance <= fullDistance ? distance : fullDistance + (distance - fullDistance) / 2);

    public void SetPitchIndicatorStartPos(Vector2 pos) => pitch.indicatorStartPos = pos;

    public void SetHoldBase(BaseType value) => holdBase = value;

    public void SetIBB(bool value) => isIBB = value;

    public void SetSwing(bool value) => isSwing = value;

    public void SetAttackThrowEnd(bool value) => isAttackThrowEnd = value;

    public void SetHitByPitch(bool value) => situation.SetHitByPitch(value);

    public void SetFoul(bool value) => situation.SetFoul(value);

    public void SetBuntReady(bool value) => situation.SetBuntReady(value);

    public void SetHitResult(HitResult result) => situation.SetHitResult(result);

    /// <summary>
    /// The argument's type picks the overload: this one stores the judgement, the other the number.
    /// Neither sets the other's value.
    /// </summary>
    public void SetSwingTiming(SwingTiming timing) => swingTiming = timing;

    public void SetSwingTiming(float timing) => hitTiming = timing;

    /// <summary>The base is the one that the runner wants to reach.</summary>
    public void SetStealBase(BaseType baseType, RunnerLeadState stealType, float delayTime)
    {
        // Nobody steals first base, so Base_1 is ignored like None and Max.
        if (baseType is < BaseType.Base_2 or > BaseType.Base_H)
            return;
        // Base_3 lies one after Base_2 and so gives the slot after Base1ToBase2, Base_H the one
        // after that. The steal types must therefore follow each other in the order of the bases.
        var slot = StealType.Base1ToBase2 + (baseType - BaseType.Base_2);
        situation.SetStealType(slot, stealType);
        situation.SetStealDelayTime(slot, delayTime);
    }

    /// <summary>The base is the one that the runner stands on.</summary>
    public void SetOverLeadBase(BaseType baseType, bool overLead)
    {
        // Base_1 to Base_3 have the values 1 to 3, the numbers by which RunnerRole.Of finds a
        // runner. Home and the two values for no base are ignored.
        if (baseType is >= BaseType.Base_1 and <= BaseType.Base_3)
            situation.SetRunnerOverLead(RunnerRole.Of((int)baseType), overLead);
    }

    /// <summary>Whether the bat touched the ball.</summary>
    public static bool IsHit(batter_swing type, bool isFoul) =>
        type switch
        {
            batter_swing.hit_normal or batter_swing.hit_power or batter_swing.hit_homerun_1 or batter_swing.hit_homerun_2 => true,
            batter_swing.foul or batter_swing.bunt_swing or batter_swing.bunt_foul => true,
            batter_swing.miss or batter_swing.miss_out => isFoul,
            _ => false,
        };

    /// <summary>
    /// Needs the hit, the bunt and the foul to be set already. A force of exactly 200 still breaks
    /// the bat. After a reset the force is 0 and this would give true, so it may be called only for
    /// a real hit, as OnHitBall makes sure.
    /// </summary>
    public void CalcBatBroken() => isBatBroken = hitForce <= batBreakForce && !isBuntReady && !isFoul;

    // Nothing in the game uses these.
    public PitchInfo pitchInfo => pitch;
    /// <summary>
    /// SetStealBase writes each delay together with the kind of steal, into the same slot.
    /// </summary>
    public float stealDelayTime1Bto2B => situation.GetStealDelayTime(StealType.Base1ToBase2);
    public float stealDelayTime2Bto3B => situation.GetStealDelayTime(StealType.Base2ToBase3);
    public float stealDelayTime3BtoHB => situation.GetStealDelayTime(StealType.Base3ToBaseH);

    public void SetPitchStart(bool value) => isPitchStart = value;

    public float pitchReleaseRate => pitch.pitchReleaseRate;
    public float ballSpeedRatio => pitch.ballSpeedRatio;
    public Vector3 wildPitchStartPos => wildPitchInfo.pos;
    public float wildPitchLRDegeree => wildPitchInfo.lr;
    public float wildPitchLHDegeree => wildPitchInfo.lh;
    public float wildPitchPower => wildPitchInfo.power;
}
