using static E_PLAYER_POSITION;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using static Tarq.Mechanism.MBaseType;
using Cover = Tarq.Mechanism.DEFENSE_BASE_COVER_LEVEL;

namespace Tarq.Mechanism;

// After the catch: keeping the bases covered while the ball and the runners move between them.
partial class DFieldFormationManager
{
    /// <summary>Metres by which a thrower must be nearer to a base than its owner to take it over.</summary>
    const float TakeOverMargin = 2;

    DThrowManager Thrown => dManager.THROW_MANAGER;
    DThrowCatchManager Receipt => dManager.THROW_CATCH_MANAGER;

    void OnThrowDecision()
    {
        Order(Thrown.Player, FIELD_FORMATION_BEHAVIOUR.None);
        ReadyReceiver();
        if (Doing(Pitcher) == Avoid_Throw_Ball_Ready)
            Order(Pitcher, Thrown.Info.TargetBase == Base2 ? Avoid_Throw_Ball : Idle_Stand);
    }

    void ReadyReceiver()
    {
        var receiver = Receipt.Player;
        var current = GetFormationBehaviour(receiver);
        if (Receipt.Info is { IsThrowWide: true, ThrowPlayer.isInfielder: false } && Receipt.Base.IsBase())
            Order(receiver, Cover_To_Base_Full_Speed, Utility.GetBaseThrowWidePos(Receipt.Base));
        else if (Receipt.Base >= Relay)
        {
            // The other client had sent him, and is gone.
            bool isOnHisWay = current == null && RecievedPacket.Count > 0;
            if (isOnHisWay || current is { actionType: not Relay_Ready })
                Order(receiver, Relay_Ready);
        }
        else if (current?.actionType == Base_Ready)
            Order(receiver, Base_Ready_Throw);
        else if (current?.actionType == Approching_Base)
            ReserveFormationBehaviour(receiver, Base_Ready_Throw, Utility.GetBasePos(Receipt.Base), current.endTime);
        else if (current?.actionType != Base_Hold_Ready)
            Order(receiver, Cover_To_Base_Full_Speed, Thrown.TargetPos);
        else if (GetReserveFormationBehaviour(receiver) is { actionType: Walk_Near_Base })
            // He was to make room for the runner, and would walk away from the throw.
            ReserveFormationBehaviour(receiver, FIELD_FORMATION_BEHAVIOUR.None, default, Now);
    }

    void OnThrowReleased()
    {
        if (Thrown.SetupDone && Thrown.Player is { } thrower)
            FindJobForThrower(thrower);
        if (Receipt.SetupDone)
            RemoveReserveFormationBehaviour(Receipt.Player, Receipt.Info.CatchAnimationStartTime, false);
    }

    /// <summary>He takes over a base to which he is clearly nearer than its owner.</summary>
    void FindJobForThrower(DPlayer thrower)
    {
        var target = Array.Find(Bases.HomeToFirst, IsBetterPlacedFor);
        if (target == MBaseType.None)
        {
            if (!Thrown.Info.IsHold)
                ReserveFormationBehaviour(thrower, Idle_Stand, thrower.FootStepPos, Thrown.Info.DelayEndTime + ShortPause);
            return;
        }

        // Read before the old owner is ordered away, which resets the cover level.
        var cover = GetBaseCoverLevel(target);
        var relieved = GetBaseOwner(target);
        Order(relieved, Idle_Stand);
        SetOwners(target, thrower, relieved);
        if (cover is Cover.Fast or Cover.On)
            AddFormationBehaviour(thrower, Cover_To_Base, Utility.GetBasePos(target), Now + ShortPause);
        else if (cover == Cover.Near)
            AddFormationBehaviour(thrower, Cover_Near_Base, Utility.GetBaseNearPos(target), Now + ShortPause);

        bool IsBetterPlacedFor(MBaseType other) =>
            other != Thrown.Info.TargetBase
            && GetBaseOwner(other) is { } owner
            && !Receipt.IsReceiver(owner)
            && DistanceTo(other, owner) > DistanceTo(other, thrower) + TakeOverMargin;
    }

    static float DistanceTo(MBaseType target, DPlayer fielder) => Vector3.Distance(fielder.FootStepPos, Utility.GetBasePos(target));

    void OnThrowUnderWay()
    {
        bool passesCutOffMan = Receipt.SetupDone && !Receipt.Info.IsRounding && Receipt.Base != Relay;
        if (passesCutOffMan && Doing(GetBaseOwner(Relay)) == Relay_Ready)
            Order(GetBaseOwner(Relay), Idle_Stand);
        ReleaseBackUp();
    }

    void ReleaseBackUp()
    {
        foreach (var fielder in (ReadOnlySpan<DPlayer?>)[Fielder(ePP_C), Fielder(ePP_RF)])
            if (GetFormationBehaviour(fielder) is { actionType: Base_BackUp_1B } backUp)
                Order(fielder, Base_BackUp_1B_Ready, backUp.endPos);
    }

    /// <summary>When the receiver goes after the ball himself, the nearest free fielder takes his base.</summary>
    void OnThrowMissed()
    {
        var own = GetOwnBase(Receipt.Player);
        if (Receipt.Player != Loose.CatchPlayer)
        {
            AddFormationBehaviour(Receipt.Player, Near_Base_Ready, Utility.GetBasePos(own), Now + LongPause);
            return;
        }

        var free = dManager.FieldersFrom(ePP_P).Where(fielder => GetOwnBase(fielder) == MBaseType.None);
        if (own == MBaseType.None || free.MinBy(fielder => DistanceTo(own, fielder)) is not { } substitute)
            return;
        RemoveFromSecondBase(substitute);
        SetBaseOwner(own, substitute);
        Order(substitute, Cover_Near_Base, Utility.GetBaseNearPos(own));
    }

    void MakeWayForCarrier()
    {
        var target = dManager.RUN_TO_BASE_MANAGER.Base;
        var carrier = dManager.RUN_TO_BASE_MANAGER.Player;
        var owner = GetBaseOwner(target);
        if (owner != carrier)
        {
            var stepAside = GetBaseCoverLevel(target) switch
            {
                Cover.Fast => Jog_Near_Base,
                Cover.On or Cover.Near => Walk_Near_Base,
                _ => Idle_Stand,
            };
            Order(owner, stepAside, Utility.GetBaseClearPos(target));
            SetOwners(target, carrier, owner);
        }
        if (target == Base1)
            ReleaseBackUp();
    }

    /// <summary>The owner steps off a base that a runner has reached.</summary>
    void SetClearBase(MBaseType target)
    {
        if (dManager.IsHitCatchPending || dManager.IsPickUpPending || GetBaseCoverLevel(target) != Cover.On)
            return;
        if (GetBaseOwner(target) is { } owner && !IsPlayingBall(owner))
            ReserveFormationBehaviour(owner, Walk_Near_Base, Utility.GetBaseClearPos(target), Now + ShortPause);
    }

    bool IsPlayingBall(DPlayer fielder) =>
        fielder.DefenseRole == dManager.BallHavePlayer
        || (dManager.IsHitCatchPending && fielder == Hit.CatchPlayer)
        || DFieldFormationFunction.IsInBasePlay(fielder)
        || DFieldFormationFunction.IsChasing(fielder);

    void CoverAheadOfRunner(MBaseType target)
    {
        DPlayer? owner = GetBaseOwner(target),
            second = GetBaseOwner(target, true);
        if (!SetCoverNextBase(target, owner) && SetCoverNextBase(target, second))
            SetOwners(target, second, owner);
    }

    /// <summary>True when the base is covered already, or this fielder sets off for it.</summary>
    bool SetCoverNextBase(MBaseType target, DPlayer? player)
    {
        if (player == null)
            return false;
        if (GetBaseCoverLevel(target) is Cover.Fast or Cover.On or Cover.Near)
            return true;
        if (FreeFrom(player) is not { } start || target >= Relay || IsPlayingBall(player))
            return false;

        AddFormationBehaviour(player, Cover_Near_Base, Utility.GetBaseNearPos(target), start);
        return true;
    }

    /// <summary>When the fielder can leave what he is doing; null when he must not.</summary>
    float? FreeFrom(DPlayer player) =>
        Doing(player) switch
        {
            FIELD_FORMATION_BEHAVIOUR.None or Look_Hit_Ball or Idle_Stand or Pitcher_1B_Cover_Try => Now,
            Base_BackUp_1B or Base_BackUp_1B_Ready or Base_BackUp_HB or Base_BackUp_HB_Ready => Now,
            Look_Hit_Ball_Pitcher or Hustle_LineDrive_Pitcher or Dash_To_Ball or Stop_Dash_To_Ball => AtEnd(player),
            Hustle_To_Ball or Hustle_To_Ball_Action or Hustle_To_Texas_Fly_Ball or Hustle_LineDrive_Infielder => AtEnd(player),
            _ => null,
        };

    /// <summary>Never in the past, where a run would start with a jump.</summary>
    float AtEnd(DPlayer player) => MathF.Max(Now, GetFormationBehaviour(player)!.endTime);
}
