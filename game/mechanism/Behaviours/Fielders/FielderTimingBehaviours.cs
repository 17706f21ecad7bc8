namespace Tarq.Mechanism;

/// <summary>The ball goes from the glove to the hand.</summary>
public sealed class PlayerDefenderStateAttachBall2Hand : PlayerDefenderStateBase
{
    /// <summary>Seconds from entering the state.</summary>
    public float AttachTime;
    int CurrentPlayID = -1;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        m_Timer.Active = true;
        CurrentPlayID = dPlayer?.playKey ?? -1;
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (!IsSamePlay(CurrentPlayID))
            return;
        m_Timer.AddDeltaTime();
        if (!m_Timer.Active || m_Timer.Time <= AttachTime)
            return;
        Raise(AnimatorEvent.Type.AttachBall2Hand);
        m_Timer.Active = false;
    }
}

public sealed class PlayerDefenderActiveMoundChecker : PlayerStateMachineBase
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => dPlayer?.ActiveMoundCheck();
}

/// <summary>Says how soon after this motion the ball may go round the infield.</summary>
public sealed class PlayerDefenderRoundingStartTime : PlayerStateMachineBase
{
    public float Time;
    public int ForceRoundingType,
        ForceRoundingParameter = -1,
        hitCatchParam = -1;
    public bool isOnlyOutfielder,
        isOnlyInfielder;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null || (dPlayer.isInfielder ? isOnlyOutfielder : isOnlyInfielder))
            return;
        if (hitCatchParam <= 0 || dPlayer.GetParameter("HitCatchType") == hitCatchParam)
            dPlayer.SetupRoundingStartTime(Time, (ROUNDING_TYPE)ForceRoundingType, ForceRoundingParameter);
    }
}

/// <summary>Says how, and how soon after this motion, he would leave for the dugout.</summary>
public sealed class PlayerDefenderSetGoDugOutType : PlayerStateMachineBase
{
    public int Type;
    public float Time;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => dPlayer?.SetupGoDugoutType(Type, Time);
}
