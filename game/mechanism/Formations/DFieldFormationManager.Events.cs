/*
 * Turns the events of a pitch and its play into base assignments and orders for the fielders.
 * OnEvent is the entry for the whole team: it notes the event, sets the pitcher's mound handling,
 * lets AssignBases update the owners, and then calls GiveOrders unless this client follows the
 * host. GiveOrders reads the owners that AssignBases has just set, so that order must hold.
 * NeedToughBaseCover links SetupToughCoverNeedBase, which fills it, to CoverWithout, which acts on
 * it. OnEventPlayer is a separate entry for events about a single fielder.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using static Tarq.Mechanism.MBaseType;
using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;

namespace Tarq.Mechanism;

// Who does what at each moment of a pitch and of the play that follows it.
partial class DFieldFormationManager
{
    /// <summary>Seconds after the third out at which the fielders leave.</summary>
    const float DugoutDelay = 0.5f,
        DugoutDelayAfterCatch = 1,
        DugoutDelayAfterEndMotion = 1.5f,
        DugoutDelayAfterTag = 2.5f;

    /// <summary>Where they head for, on the first-base side; each one's point lies somewhere along the spread.</summary>
    static readonly Vector3 DugoutSteps = new(25, 0, 5),
        DugoutSpread = new(5, 0, 5),
        CatcherDugoutSteps = new(18, 0, -10);

    static InfoContainer Situation => Instance.INFO_CONTAINER;
    DHitCatchManager Hit => dManager.HIT_CATCH_MANAGER;
    DLoseBallCatchManager Loose => dManager.LOSE_BALL_CATCH_MANAGER;
    /// <summary>
    /// Null when nobody fills the position, so callers must allow for that.
    /// </summary>
    DPlayer? Pitcher => Fielder(ePP_P);

    DPlayer? Fielder(E_PLAYER_POSITION role) => dManager.GetDPlayer(role);

    public void OnEvent(FormationEvent eType)
    {
        // Has to be set before the next call, which reads CurEvent and not the argument.
        CurEvent = eType;
        SetupPitcherMoundCheckExpection();
        // Both kinds of hit are covered by the foul test. A foul is handled as Hit_Foul in a
        // nested call, so no bases are assigned for it and CurEvent ends as Hit_Foul.
        if (eType is FormationEvent.Batter_Hit or FormationEvent.Batter_Hit_Rewind && Situation.isFoul)
        {
            OnEvent(FormationEvent.Hit_Foul);
            // The normal rewind path repeats the pitcher's reaction in AssignBases, which a foul
            // does not reach, so it is done here.
            if (eType == FormationEvent.Batter_Hit_Rewind)
                CheckPitcherHustleAtion(true);
            return;
        }

        AssignBases(eType);
        // A client that follows the host stops here; it keeps its own base owners but gives no
        // team orders.
        if (!FollowsHost)
            GiveOrders(eType);
    }

    /// <summary>While he pitches, the pitcher's own motions set his height on the mound.</summary>
    void SetupPitcherMoundCheckExpection()
    {
        // Events in neither list leave the setting as it was.
        if (CurEvent is FormationEvent.PitcherThrow_Ready or FormationEvent.Pitcher_ThrowMotion_Start)
            Pitcher?.SetMoundCheckException(true);
        else if (
            CurEvent
            is FormationEvent.Pitcher_Hold
                or FormationEvent.Steal_Defense
                or FormationEvent.Wild_Pitch
                or FormationEvent.Batter_Hit_Rewind
                or FormationEvent.NotOut
        )
            Pitcher?.SetMoundCheckException(false);
    }

    /// <summary>The decisions that both clients make.</summary>
    void AssignBases(FormationEvent eType)
    {
        // Events without a case change no owner. The pitcher's reaction to a hit is here too, and
        // not in GiveOrders, so that it runs on a client that follows the host as well.
        switch (eType)
        {
            case FormationEvent.PitcherThrow_Ready:
                // Clears the last play before the new owners go in; the other way round they would
                // be lost.
                Reset(ResetBaseOwner: true, ResetRecivedPacket: true);
                // Written again so that it holds this event whatever Reset does to it.
                CurEvent = eType;
                // The second fielder named is the substitute whom CoverWithout calls on when the
                // first is busy: the pitcher for first and home, the shortstop for second and
                // third.
                SetOwners(Base1, Fielder(ePP_1B), Pitcher);
                SetOwners(Base2, Fielder(ePP_2B), Fielder(ePP_SS));
                SetOwners(Base3, Fielder(ePP_3B), Fielder(ePP_SS));
                SetOwners(BaseH, Fielder(ePP_C), Pitcher);
                break;
            case FormationEvent.Batter_Hit:
                AssignBasesForHit();
                break;
            case FormationEvent.Batter_Hit_Rewind:
                AssignBasesForHit();
                CheckPitcherHustleAtion(true);
                break;
            case FormationEvent.Batter_Hit_Pitcher_Reaction:
                // Cleared first because the call below returns early in some cases without
                // recording anything.
                PitcherRecordedAction = null;
                CheckPitcherHustleAtion(false);
                break;
            case FormationEvent.BaseDefenseFunction:
                // From here on, a runner's start makes the defence cover the base ahead of him;
                // see Runner_Start_To_Base in GiveOrders.
                IsAdditionalDefenseSituation = true;
                break;
        }
    }

    void GiveOrders(FormationEvent eType)
    {
        switch (eType)
        {
            case FormationEvent.PitcherThrow_Ready:
                // HoldsRunnerAtFirst must be checked first, as the shift data is used here without
                // a null test.
                if (HoldsRunnerAtFirst)
                    AddFormationBehaviour(GetBaseOwner(Base1), Base_Hold_Ready, CurFormationShiftData!.positionFB, 0);
                PlayAct();
                break;
            case FormationEvent.Pitcher_Hold:
                // Raises the whole ready event again, which resets the owners and may send the
                // first baseman to hold his runner. The cover orders must follow it or the reset
                // would come after them.
                OnEvent(FormationEvent.PitcherThrow_Ready);
                // The man holding the runner is at first already, so he is left out.
                CoverBases([Base1, Base2, Base3], target => Doing(GetBaseOwner(target)) != Base_Hold_Ready);
                break;
            case FormationEvent.Pitcher_ThrowMotion_Start:
                // As the pitch begins, the man holding the runner leaves the bag for his place in
                // the formation; the same goes for third below.
                if (HoldsRunnerAtFirst)
                    Order(GetBaseOwner(Base1), To_Defense_Position_1B, PlaceOf(CurFormationShiftData!, ePP_1B));
                if (Formation3BOnBase && AIFunc.HasRunner(ePP_RUNNER_3B))
                    Order(GetBaseOwner(Base3), Move_To_Defense_Position, PlaceOf(CurFormationShiftData!, ePP_3B));
                break;
            case FormationEvent.Runner_Steal:
                // Covers a base only if the runner heading for it is stealing, so an ordinary
                // advance does not draw the fielder.
                CoverBases([Base2, Base3], target => RunnerChecks.HeadingFor(target) is { isSteal: true });
                break;
            case FormationEvent.Steal_Defense:
                Order(Pitcher, Avoid_Throw_Ball_Ready);
                break;
            case FormationEvent.Wild_Pitch:
                // CoverWithout reads the set that this call fills, so the two cannot be swapped.
                SetupToughCoverNeedBase();
                CoverWithout(Loose.CatchPlayer, Cover_Near_Base);
                break;
            case FormationEvent.NotOut:
                OnDroppedThirdStrike();
                break;
            case FormationEvent.Batter_Hit or FormationEvent.Batter_Hit_Rewind:
                OnBattedBall(eType == FormationEvent.Batter_Hit_Rewind);
                break;
            case FormationEvent.Hit_Foul:
                foreach (var fielder in dManager.FieldersFrom(ePP_1B).Where(fielder => fielder != Hit.CatchPlayer))
                    Order(fielder, Look_Hit_Ball);
                break;
            case FormationEvent.Hit_Ball_Expect_Done:
                OnBallRead();
                break;
            case FormationEvent.Hit_Ball_Catch or FormationEvent.Hit_Ball_Catcher_Arrive_Position:
                OnBallFielded();
                break;
            case FormationEvent.Outfielder_DivingMiss:
                BackUpMissedFly(DDefine.DivingMissDelay);
                break;
            case FormationEvent.Outfielder_FenceHitCatchMiss:
                BackUpMissedFly(DDefine.FenceHitMissDelay);
                break;
            // Before the rewind this event falls through the switch and the relay stays as
            // assigned.
            case FormationEvent.Second_Relay_Setup when dManager.isAfterRewind:
                ReassignRelay();
                break;
            case FormationEvent.Throw_Decision:
                OnThrowDecision();
                break;
            case FormationEvent.Throw_Ball_Start:
                OnThrowReleased();
                break;
            case FormationEvent.Throw_Ball_After:
                OnThrowUnderWay();
                break;
            case FormationEvent.Throw_Ball_Catch_Miss:
                OnThrowMissed();
                break;
            case FormationEvent.Defender_Run_To_Base:
                MakeWayForCarrier();
                break;
            case FormationEvent.Runner_Reach_Base:
                // ParameterBase carries the base along with the event. It is read once and then
                // emptied, so a later event cannot pick up an old base.
                SetClearBase(ParameterBase);
                ParameterBase = MBaseType.None;
                break;
            case FormationEvent.Runner_Start_To_Base:
                if (IsAdditionalDefenseSituation)
                    CoverAheadOfRunner(ParameterBase);
                // Emptied even when the start is ignored, for the same reason as above.
                ParameterBase = MBaseType.None;
                break;
            case FormationEvent.Inning_End:
                foreach (var fielder in dManager.FieldersFrom(ePP_P))
                    SendToDugout(fielder);
                break;
        }
    }

    bool HoldsRunnerAtFirst => Formation1BOnBase && AIFunc.HasRunner(ePP_RUNNER_1B);

    void CoverBases(MBaseType[] bases, Func<MBaseType, bool> isNeeded)
    {
        foreach (var target in bases.Where(isNeeded))
            Order(GetBaseOwner(target), Cover_To_Base, Utility.GetBasePos(target));
    }

    /// <summary>
    /// Collects the bases that runners may be forced or tempted to. An infield ball with runners on
    /// first and third gives first, second and home; a wild pitch with a runner on second alone
    /// gives third and home.
    /// </summary>
    void SetupToughCoverNeedBase()
    {
        var kind = Situation.hitBallCatchType;
        bool wildPitch = kind == HITBALL_CATCH_TYPE.WildPitch;
        bool inInfield =
            kind
            is (>= HITBALL_CATCH_TYPE.EasyInfieldFly and <= HITBALL_CATCH_TYPE.InfieldLineDrive)
                or (>= HITBALL_CATCH_TYPE.EasyInfieldGround and <= HITBALL_CATCH_TYPE.InfieldGroundHit);
        // Cleared before the early return, so a ball to the outfield leaves the set empty and not
        // filled from the last play.
        NeedToughBaseCover.Clear();
        if (!inInfield && !wildPitch)
            return;

        // The batter runs on an infield ball but not on a wild pitch, so first is added for the
        // former alone.
        if (inInfield)
            NeedToughBaseCover.Add(Base1);
        if (AIFunc.HasRunner(ePP_RUNNER_1B))
            NeedToughBaseCover.Add(Base2);
        if (AIFunc.HasRunner(ePP_RUNNER_2B))
            NeedToughBaseCover.Add(Base3);
        // On a wild pitch a runner on any base is enough to need the plate covered.
        if (AIFunc.HasRunner(ePP_RUNNER_3B) || (wildPitch && (AIFunc.HasRunner(ePP_RUNNER_1B) || AIFunc.HasRunner(ePP_RUNNER_2B))))
            NeedToughBaseCover.Add(BaseH);
    }

    /// <summary>Hands the busy fielder's bases to their second owners, and sends the owners to the bases that need them.</summary>
    void CoverWithout(DPlayer? busy, FIELD_FORMATION_BEHAVIOUR cover)
    {
        // Visits every base in the list, since ownership must pass on even where no cover is
        // needed.
        foreach (var target in Bases.HomeToFirst)
        {
            if (GetBaseOwner(target) is not { } owner || owner == busy)
            {
                // Without a substitute the base is skipped: its owner stays on record and nobody
                // is sent.
                if (GetBaseOwner(target, true) is not { } second)
                    continue;
                // The substitute becomes sole owner. If the catcher chases a wild pitch, for
                // example, the plate passes to the pitcher and has no second owner left.
                SetOwners(target, second, null);
            }
            if (NeedToughBaseCover.Contains(target))
                Order(GetBaseOwner(target), cover, cover == Cover_To_Base ? Utility.GetBasePos(target) : Utility.GetBaseNearPos(target));
        }
    }

    void OnDroppedThirdStrike()
    {
        SetupToughCoverNeedBase();
        // The batter may run for first. It is added by hand after the setup, which clears the set
        // and adds first for infield balls only.
        NeedToughBaseCover.Add(Base1);
        // Treats the catcher as busy with the ball, which hands the plate to its second owner.
        CoverWithout(Fielder(ePP_C), Cover_Near_Base);
        foreach (var fielder in dManager.FieldersFrom(ePP_1B).Where(fielder => Doing(fielder) == FIELD_FORMATION_BEHAVIOUR.None))
            Order(fielder, Idle_Stand);
        // Comes after the cover orders, because a pitcher who was sent to a base must be left
        // alone.
        CheckPitcherHustleAtion(false);
    }

    void SendToDugout(DPlayer fielder)
    {
        // A time still ahead is kept as it is; otherwise one is worked out below.
        float start = fielder.goDugoutTime;
        // A time that has passed belongs to an earlier catch, or there is none.
        if (start < Now)
        {
            // He leaves after his own celebration.
            if (fielder == Pitcher && Situation.hitResult == HitResult.StrikeOut)
                return;
            // He never leaves in the middle of his end motion. At Now 10 with a delay of 0.5 he
            // would go at 10.5, but a motion that ends at 12 holds him until then.
            start = MathF.Max(Now + DugoutDelayOf(fielder), fielder.EndMotionTime);
        }
        var steps = fielder.DefenseRole == ePP_C ? CatcherDugoutSteps : AnyDugoutSteps();
        AddFormationBehaviour(fielder, Go_Dugout, OnOwnSide(fielder, steps), start);
    }

    /// <summary>
    /// The tag is tested first, so a fielder who made the tag and still has the ball gets the
    /// longest wait even if he is also in the catch state.
    /// </summary>
    float DugoutDelayOf(DPlayer fielder)
    {
        if (fielder == dManager.TAG_MANAGER.Player && fielder.DefenseRole == dManager.BallHavePlayer)
            return DugoutDelayAfterTag;
        if (fielder.State == DEFENSE_STATE_TYPE.HitCatch)
            return Hit.IsToEndMotion ? DugoutDelayAfterEndMotion : DugoutDelayAfterCatch;
        return DugoutDelay;
    }

    /// <summary>
    /// One roll scales both axes, so the points lie on a line from (25, 0, 5) to (30, 0, 10); a
    /// roll of 0.5 gives (27.5, 0, 7.5).
    /// </summary>
    static Vector3 AnyDugoutSteps() => DugoutSteps + DugoutSpread * Chance.Show.Float(0, 1);

    /// <summary>
    /// The steps are written for the first-base side. For a team on the other side X changes sign:
    /// (25, 0, 5) becomes (-25, 0, 5).
    /// </summary>
    static Vector3 OnOwnSide(DPlayer fielder, Vector3 point) =>
        Utility.Is1BDugOut(fielder.isHomeTeam) ? point : point with { X = -point.X };

    /// <summary>An event that concerns one fielder.</summary>
    public void OnEventPlayer(FormationEvent eType, DPlayer? p, MBaseType Base, float startDelay)
    {
        // Base matters for Hit_Catch_End_Act alone, and startDelay for Catch_Miss_CatchPlayer
        // alone.
        if (p == null)
            return;
        switch (eType)
        {
            // A fielder already on his way is not sent again, which would pick a new random point
            // for him.
            case FormationEvent.Inning_End_Direction when Doing(p) != Go_Dugout:
                AddLocalBehaviour(p, Go_Dugout, OnOwnSide(p, AnyDugoutSteps()), Now);
                break;
            case FormationEvent.BackupStop:
                AddLocalBehaviour(p, Stop_Dash_To_Ball, p.FootStepPos, Now);
                break;
            case FormationEvent.Catch_Miss_CatchPlayer:
                AddFormationBehaviour(p, LoseBall_CatchAct, Loose.CatchPos, Now + startDelay);
                break;
            case FormationEvent.Hit_Catch_End_Act:
                EndAct(Hit_Catch_End_Act, p.isInfielder ? PointToWatch(Base) : Vector3.Zero);
                break;
            case FormationEvent.Throw_Catch_End_Act:
                EndAct(Throw_Catch_End_Act, Utility.MoundPos);
                break;
            case FormationEvent.Tag_End_Act:
                EndAct(Tag_End_Act, Utility.MoundPos);
                break;
            case FormationEvent.LoseBall_Catch_End_Act:
                EndAct(LoseBall_Catch_End_Act, Utility.MoundPos);
                break;
        }

        void EndAct(FIELD_FORMATION_BEHAVIOUR action, Vector3 facing)
        {
            // Starts when his end motion does, and is dropped if that motion is not to be played.
            if (DFieldFormationFunction.IsEndMotionPlay(p))
                AddLocalBehaviour(p, action, facing, p.EndMotionTime);
        }
    }

    /// <summary>Where an infielder looks who has the ball at a base: to the base of the lead runner.</summary>
    static Vector3 PointToWatch(MBaseType at)
    {
        // With the ball at second and the lead runner bound for third he looks at third. If the
        // runner is bound for the fielder's own base, or there is no base or runner, he looks at
        // the mound.
        var lead = at.IsBase() ? AIFunc.GetFrontRunnerTargetBase() : MBaseType.None;
        return lead != MBaseType.None && lead != at ? Utility.GetBasePos(lead) : Utility.MoundPos;
    }
}
