/*
 * Plays the casual throws between fielders once a play is over. Play_Rounding picks a partner,
 * sets up throw and receipt in the managers that real throws use too, and tells the other client.
 * OnThrowCatch in turn may call it for the receiver, so that one throw leads to the next.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// After a play the fielders throw the ball round the infield.
partial class DefenseManager
{
    /// <summary>Metres. Nobody throws to a team-mate who stands nearer.</summary>
    const float MinRoundingDistance = 10;

    /// <summary>Seconds that a fielder needs to turn to a partner behind him.</summary>
    const float RoundingTurnDelay = 0.3f;

    public void Play_Rounding(DPlayer? roundingPlayer, float StartTime)
    {
        if (
            Instance.OPTION.GetFlag(Option.Flag.Disable_Rounding)
            || !IsMyClientControl()
            || IsSideRetired
            || roundingPlayer is not { } thrower
        )
            return;

        // A start time already kept on the thrower wins over the caller's.
        float start = thrower.roundingStartTime > 0 ? thrower.roundingStartTime : StartTime;
        // True when the thrower has just received a rounding throw himself, which changes the
        // choice of partner.
        bool chain = THROW_CATCH_MANAGER is { SetupDone: true, PlayDone: true, Info.IsRounding: true };
        if (ChooseRoundingPartner(thrower, start, chain) is not { } partner)
            return;

        var toPartner = partner.FootStepPos - thrower.FootStepPos;
        if (
            chain
            && DPlayerFunc.CalcDirection_Narrow_Side(thrower.forwadVector(), thrower.isLeftHand, toPartner, out _) == DEFENSE_DIRECTION.Back
        )
            start += RoundingTurnDelay;

        // The order counts: Throw_Action stores InvokedThrowStartTIme, which the receipt's setup
        // then reads.
        THROW_MANAGER.Setup_Rounding(thrower, partner, start, chain);
        Throw_Action();
        THROW_CATCH_MANAGER.Setup_Rounding(partner, thrower, InvokedThrowStartTIme);
        ACT_MANAGER.RoundingReadyAct(start, partner, thrower);
        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(thrower, start, false);
        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(partner, start, false);

        int motion = THROW_MANAGER.Info.MotionInfo?.ParameterValue ?? 0;
        Ports.OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(new DThrowRoundingInfo(thrower.DefenseRole, partner.DefenseRole, start, motion));
    }

    DPlayer? ChooseRoundingPartner(DPlayer thrower, float start, bool chain)
    {
        // First and second choice. In a chain most infielders return the ball to the pitcher, and
        // he has no first choice, which ends it.
        var (firstRole, secondRole) = thrower.DefenseRole switch
        {
            ePP_P => (chain ? ePP_NONE : ePP_2B, ePP_SS),
            ePP_C => (ePP_P, ePP_3B),
            ePP_1B => (chain ? ePP_P : ePP_2B, ePP_SS),
            ePP_2B => (chain ? ePP_P : ePP_SS, ePP_3B),
            ePP_3B => (chain ? ePP_P : ePP_SS, ePP_2B),
            ePP_SS => (chain ? ePP_P : ePP_3B, ePP_2B),
            ePP_LF or ePP_CF or ePP_RF => DistanceTo(ePP_SS) < DistanceTo(ePP_2B) ? (ePP_SS, ePP_2B) : (ePP_2B, ePP_SS),
            _ => (ePP_NONE, ePP_NONE),
        };
        if (Info.StealOrHoldOrWildPitch)
            firstRole = ePP_P;

        // Without a first choice the second isn't tried.
        if (GetDPlayer(firstRole) is not { } first || first == thrower)
            return null;
        // The first choice must have finished his motion by the start; the second is checked for
        // distance alone.
        if (first.EndMotionTime <= start && DistanceTo(firstRole) >= MinRoundingDistance)
            return first;
        return DistanceTo(secondRole) >= MinRoundingDistance ? GetDPlayer(secondRole) : null;

        // A missing fielder counts as endlessly far, so an outfielder prefers the one who is
        // there.
        float DistanceTo(E_PLAYER_POSITION role) =>
            GetDPlayer(role) is { } other ? Vector3.Distance(thrower.FootStepPos, other.FootStepPos) : float.MaxValue;
    }

    /// <summary>A real throw comes instead: whoever was waiting for the casual one stops.</summary>
    public void CancelRoundingReady()
    {
        if (THROW_CATCH_MANAGER.Info.IsRounding)
            THROW_CATCH_MANAGER.Player?.RemoveActAnimation("RoundingReady");
    }
}
