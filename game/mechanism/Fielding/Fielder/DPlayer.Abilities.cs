/*
 * Turns a fielder's attributes into running speeds, throwing figures and error chances, and works
 * out how long his runs take. CheckStatRefresh copies the attributes into the properties when they
 * are flagged as changed, and the speed curves read those properties at the moment of the call.
 * Reach times divide a distance by the mean speed that the curve gives for that distance. The two
 * public fence methods share FencePlays, so the time promised for a carom and the way planned for
 * it rest on the same sums, though he may stand elsewhere by the second call.
 */
using static Tarq.Mechanism.HIT_CATCH_SPEED_TYPE;

namespace Tarq.Mechanism;

/// <summary>How an outfielder plays a ball off the fence: he stops short of it, waits for the carom, and goes for the ball.</summary>
public readonly record struct FencePlay(Vector3 stopPos, float stopTime, float delay, float reachTime);

// Speeds are means over a run, in metres a second; chances are in per cent.
public sealed partial class DPlayer
{
    /// <summary>Seconds before the ball hits the fence by which he has stopped.</summary>
    const float FenceWaitTime = 0.3f;

    /// <summary>
    /// The initial values here and below hold until ReadAbilities first overwrites them, so a
    /// fielder without an actor can still be asked for speeds.
    /// </summary>
    public float Safe_Zone_Speed { get; set; } = 5;
    public float Safe_Zone_Start_Speed { get; set; } = 1;
    float Tough_Zone_Speed { get; set; } = 8;
    float Tough_Zone_Start_Speed { get; set; } = 1.5f;
    float Dynamic_Zone_Speed { get; set; } = 8.5f;
    float Dynamic_Zone_Start_Speed { get; set; } = 1.75f;
    /// <summary>
    /// The run length at which the mean speed reaches the full zone speed. The safe, tough and
    /// dynamic curves divide by it, so it must stay above zero.
    /// </summary>
    public float Full_Speed_Reach_Dist { get; set; } = DDefine.Full_Speed_Reach_Dist;
    float Tough_Zone_Chance { get; set; } = 1;
    float Dynamic_Zone_Chance { get; set; } = 1;
    float Linedrive_Chance { get; set; } = 1;
    /// <summary>
    /// Seconds lost in reading the carom at full hardness; FencePlays scales it down for softer
    /// hits.
    /// </summary>
    float Fence_Play_Delay { get; set; }

    float Base_Throw_Speed_KPH { get; set; }
    public float Base_Throw_Speed { get; set; }
    public float Throw_Speed_Deviation { get; private set; }
    public float Throw_Front_Speed_Rate { get; set; }
    public float Throw_Back_Speed_Rate { get; set; }
    public float Throw_ForeHand_Speed_Rate { get; set; }
    public float Throw_BackHand_Speed_Rate { get; set; }
    public float Throw_TwoStep_Motion_Probability { get; private set; }
    public float Throw_CancelDelay_Probability { get; private set; }
    public float Outfielder_Throw_OffTarget_Probability { get; private set; } = 10;

    public float Throw_Wide_Probability { get; private set; } = 13;
    public float Throw_Juggle_Probability { get; private set; } = 100;
    public float EasyCatch_Fumble_Probability { get; private set; } = 100;
    public float Outfielder_Diving_Fail_Probability { get; private set; } = 100;

    float Catcher_Block_Probability { get; set; }
    public float Catcher_Steal_Throw_Delay { get; private set; }

    /// <summary>Whether he may run at tough or dynamic speed for this ball.</summary>
    public bool ToughCatch { get; set; }
    /// <summary>
    /// The roll in SetToughDynamicCatchChance leaves this false for the pitcher, whatever his
    /// chance.
    /// </summary>
    public bool DynamicCatch { get; set; }

    /// <summary>
    /// Catch_Reach_Time adds this to the run, and GetAverageSpeed takes it off the time available,
    /// so both treat the delay as time in which he does not move.
    /// </summary>
    float StartDelay => OnDelay ? DDefine.Pitcher_Delay : 0;

    /// <summary>
    /// Cheap enough to call often: without an actor, attributes or a raised flag it returns at once
    /// and the old figures stay.
    /// </summary>
    void CheckStatRefresh()
    {
        if (actor?.actorAttrib is not { IsDefenseRefresh: true } attributes)
            return;
        ReadAbilities(attributes);
        // Lowered only after the reading, so a reading that throws leaves the flag up and is tried
        // again at the next call.
        attributes.SetIsDefenseRefresh(false);
    }

    void ReadAbilities(ActorAttribute attributes)
    {
        SetupDefenseSpeed(attributes);
        SetupDefenseThrow(attributes);
        SetupDefenseError(attributes);
        SetupCatcherStat(attributes);
    }

    void SetupDefenseSpeed(ActorAttribute attributes)
    {
        Safe_Zone_Speed = attributes.GetAttrib(ActorAttributeType.Safe_Zone_Speed);
        Safe_Zone_Start_Speed = attributes.GetAttrib(ActorAttributeType.Safe_Zone_Start_Speed);
        Tough_Zone_Speed = attributes.GetAttrib(ActorAttributeType.Tough_Zone_Speed);
        Tough_Zone_Start_Speed = attributes.GetAttrib(ActorAttributeType.Tough_Zone_Start_Speed);
        Dynamic_Zone_Speed = attributes.GetAttrib(ActorAttributeType.Dynamic_Zone_Speed);
        Dynamic_Zone_Start_Speed = attributes.GetAttrib(ActorAttributeType.Dynamic_Zone_Start_Speed);
        Full_Speed_Reach_Dist = attributes.GetAttrib(ActorAttributeType.Full_Speed_Reach_Dist);
        Tough_Zone_Chance = attributes.GetAttrib(ActorAttributeType.Tough_Zone_Chance);
        Dynamic_Zone_Chance = attributes.GetAttrib(ActorAttributeType.Dynamic_Zone_Chance);
        Linedrive_Chance = attributes.GetAttrib(ActorAttributeType.Linedrive_Chance);
        Fence_Play_Delay = attributes.GetAttrib(ActorAttributeType.Fence_Play_Delay);
    }

    void SetupDefenseThrow(ActorAttribute attributes)
    {
        Base_Throw_Speed_KPH = attributes.GetAttrib(ActorAttributeType.Base_Throw_Speed_KPH);
        Base_Throw_Speed = attributes.GetAttrib(ActorAttributeType.Base_Throw_Speed);
        Throw_Speed_Deviation = attributes.GetAttrib(ActorAttributeType.Throw_Speed_Deviation);
        Throw_Front_Speed_Rate = attributes.GetAttrib(ActorAttributeType.Throw_Front_Speed_Rate);
        Throw_Back_Speed_Rate = attributes.GetAttrib(ActorAttributeType.Throw_Back_Speed_Rate);
        Throw_ForeHand_Speed_Rate = attributes.GetAttrib(ActorAttributeType.Throw_ForeHand_Speed_Rate);
        Throw_BackHand_Speed_Rate = attributes.GetAttrib(ActorAttributeType.Throw_BackHand_Speed_Rate);
        Throw_TwoStep_Motion_Probability = attributes.GetAttrib(ActorAttributeType.Throw_TwoStep_Motion_Probability);
        Throw_CancelDelay_Probability = attributes.GetAttrib(ActorAttributeType.Throw_CancelDelay_Probability);
        Outfielder_Throw_OffTarget_Probability = attributes.GetAttrib(ActorAttributeType.Outfielder_Throw_OffTarget_Prob);
    }

    void SetupDefenseError(ActorAttribute attributes)
    {
        Throw_Wide_Probability = attributes.GetAttrib(ActorAttributeType.Throw_Wide_Probability);
        Throw_Juggle_Probability = attributes.GetAttrib(ActorAttributeType.Throw_Juggle_Probability);
        EasyCatch_Fumble_Probability = attributes.GetAttrib(ActorAttributeType.EasyCatch_Fumble_Probability);
        Outfielder_Diving_Fail_Probability = attributes.GetAttrib(ActorAttributeType.Outfielder_Diving_Fail_Prob);
    }

    void SetupCatcherStat(ActorAttribute attributes)
    {
        Catcher_Block_Probability = attributes.GetAttrib(ActorAttributeType.Catcher_Block_Probability);
        Catcher_Steal_Throw_Delay = attributes.GetAttrib(ActorAttributeType.Catcher_Steal_Throw_Delay);
    }

    /// <summary>
    /// A straight blend from start speed to full speed. With speeds of 1 and 5 and a full-speed
    /// distance of 20 m, a 10 m run has a mean of 3 m/s and takes about 3.3 seconds.
    /// </summary>
    public float Safe_Speed_By_Dist(float d) => Vec.Lerp(Safe_Zone_Start_Speed, Safe_Zone_Speed, d / Full_Speed_Reach_Dist);

    /// <summary>
    /// The distance is not known here, so it is estimated as if he ran at full speed throughout: 2
    /// seconds at 5 m/s looks up the mean for 10 m.
    /// </summary>
    public float Safe_Speed_By_Time(float t) => Safe_Speed_By_Dist(t * Safe_Zone_Speed);

    public float Tough_Speed_By_Dist(float d) => Vec.Lerp(Tough_Zone_Start_Speed, Tough_Zone_Speed, d / Full_Speed_Reach_Dist);

    public float Tough_Speed_By_Time(float t) => Tough_Speed_By_Dist(t * Tough_Zone_Speed);

    public float Dynamic_Speed_By_Dist(float d) => Vec.Lerp(Dynamic_Zone_Start_Speed, Dynamic_Zone_Speed, d / Full_Speed_Reach_Dist);

    /// <summary>
    /// Hustle takes its curve from shared constants, so the fielder's own attributes make no
    /// difference to it.
    /// </summary>
    float Hustle_Speed_By_Dist(float d) =>
        Vec.Lerp(DDefine.Hustle_Start_Speed, DDefine.Hustle_Full_Speed, d / DDefine.Hustle_FullSpeed_Dist);

    /// <summary>Seconds that he needs to get to a point.</summary>
    public float Catch_Reach_Time(Vector3 target, HIT_CATCH_SPEED_TYPE speedType)
    {
        // Measured in three dimensions, so a difference in height between his feet and the target
        // counts as distance to run.
        float distance = Vector3.Distance(FootStepPos, target);
        // SafeSpeed has no arm of its own; it and other unlisted types take the safe curve.
        float speed = speedType switch
        {
            ToughSpeed => Tough_Speed_By_Dist(distance),
            DynamicSpeed => Dynamic_Speed_By_Dist(distance),
            Hustle => Hustle_Speed_By_Dist(distance),
            _ => Safe_Speed_By_Dist(distance),
        };
        return distance / speed + StartDelay;
    }

    /// <summary>
    /// The speed he would need to arrive exactly on time. It means something only while time is
    /// greater than StartDelay: at equality the divisor is zero, and below it the speed turns
    /// negative.
    /// </summary>
    float GetAverageSpeed(Vector3 start, Vector3 target, float time) => Vector3.Distance(start, target) / (time - StartDelay);

    /// <summary>
    /// The ball is beyond his tough range when the needed speed exceeds the tough mean for that
    /// distance. If the tough mean for 10 m is 4.75 m/s and there is no delay, 2 seconds asks for 5
    /// m/s and is dynamic, while 2.5 seconds asks for 4 and is not.
    /// </summary>
    bool IsDynamicZone(Vector3 start, Vector3 target, float time) =>
        GetAverageSpeed(start.Flat(), target.Flat(), time) > Tough_Speed_By_Dist(Vec.FlatDistance(start, target));

    /// <summary>
    /// Rolls once and stores both answers, so later questions about the same ball agree. A new call
    /// replaces them.
    /// </summary>
    public void SetToughDynamicCatchChance()
    {
        ToughCatch = Tough_Zone_Chance > Chance.Play.Float(0, 100);
        // The draw comes before the pitcher test, so two numbers are drawn for every role.
        // Swapping the operands would skip one draw for the pitcher.
        DynamicCatch = Dynamic_Zone_Chance > Chance.Play.Float(0, 100) && DefenseRole != E_PLAYER_POSITION.ePP_P;
        Log.OnIngame(
            null,
            "{0} 선수의 이번 타구 터프 캐치(확률{1}%) : {2}, 다이나믹 캐치(확률{3}%) : {4}",
            DefenseRole,
            Tough_Zone_Chance * 100,
            ToughCatch,
            Dynamic_Zone_Chance * 100,
            DynamicCatch
        );
    }

    public bool CheckLineDriveChance() => Utility.CheckRandomPer100(Linedrive_Chance);

    /// <summary>When he can be at <paramref name="target"/> for a ball that comes off the fence.</summary>
    public float FencePlay_Reach_Time(float fenceHitTime, float fenceHitForce, Vector3 fenceImpactPos, Vector3 target) =>
        FencePlays(fenceHitTime, fenceHitForce, fenceImpactPos, target).choice.reachTime;

    /// <summary>His way to a ball that he is to have at <paramref name="catchTime"/>.</summary>
    public FencePlay PlanFencePlay(float fenceHitTime, float fenceHitForce, Vector3 fenceImpactPos, Vector3 target, float catchTime)
    {
        // Slack in seconds. With a catch at 6.0, a way that arrives at 6.05 is kept, and one that
        // arrives at 6.2 is exchanged for the other.
        const float Lateness = 0.1f;
        // Both ways are worked out afresh from where he stands now. The other way is returned
        // without being compared with catchTime itself.
        var (choice, other) = FencePlays(fenceHitTime, fenceHitForce, fenceImpactPos, target);
        // He may have moved since the catch was decided. A centimetre can turn the choice, and then he would come much too late.
        return choice.reachTime > catchTime + Lateness ? other : choice;
    }

    /// <summary>The harder the ball hits the fence, the farther off he stays and the longer he takes to read the carom.</summary>
    (FencePlay choice, FencePlay other) FencePlays(float fenceHitTime, float fenceHitForce, Vector3 fenceImpactPos, Vector3 target)
    {
        var foot = FootStepPos;
        // His running direction on the ground. Both stopping places are laid out along it, so the
        // gap to the fence is measured back along his run and not square to the fence.
        var toTarget = (target - foot).Flat().Normalized();
        // Where the force lies between the two limits; it sets both the waiting distance and the
        // delay.
        float hardness = Utility.Ratio(DDefine.FencePlayMinDistForce, DDefine.FencePlayMaxDistForce, fenceHitForce);
        float delay = Fence_Play_Delay * hardness;
        // With the fence hit at 4.0 he must be standing by 3.7.
        float latestStop = fenceHitTime - FenceWaitTime;

        // He waits before the fence. If that is too far, he runs towards the place where he will take the ball.
        var waitingPos = fenceImpactPos.Flat() - toTarget * Vec.Lerp(DDefine.FencePlayMinDist, DDefine.FencePlayMaxDist, hardness);
        // The length of the run itself serves as the stopping time, so the run is counted from
        // zero on the defense clock.
        var waiting = StopAt(waitingPos, ToughRunTime(Vector3.Distance(waitingPos, foot)));
        // The alternative has no fixed place: he runs for all the time he has, and the place is as
        // far as the tough mean takes him in that time.
        var direct = StopAt(foot + toTarget * (latestStop * Tough_Speed_By_Time(latestStop)), latestStop);
        // The waiting place wins whenever he can be there in time. With a latest stop of 3.7, a
        // run of 3.2 seconds chooses it and one of 4.1 seconds chooses the direct way. The loser
        // is returned as well because PlanFencePlay may need it.
        return waiting.stopTime > latestStop ? (direct, waiting) : (waiting, direct);

        // He starts again from a standstill after the carom, hence a second full run on the tough
        // curve. A hit at 4.0, a delay of 0.5 and a run of 1.2 seconds give a reach time of 5.7.
        FencePlay StopAt(Vector3 pos, float time) =>
            new(pos, time, delay, fenceHitTime + delay + ToughRunTime(Vec.FlatDistance(pos, target)));
    }

    /// <summary>
    /// Running time alone, without StartDelay. A distance of zero gives zero as long as the tough
    /// start speed is not zero.
    /// </summary>
    public float ToughRunTime(float distance) => distance / Tough_Speed_By_Dist(distance);

    // Nothing in the game uses this.
    public bool IsToughZone(Vector3 start, Vector3 target, float time) =>
        GetAverageSpeed(start.Flat(), target.Flat(), time) > Safe_Speed_By_Dist(Vec.FlatDistance(start, target))
        && !IsDynamicZone(start, target, time);
}
