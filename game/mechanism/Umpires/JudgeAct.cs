namespace Tarq.Mechanism;

/// <summary>One timed thing that an umpire does.</summary>
public abstract class JudgeAct(JUDGEMENT_ACTION_TYPE type)
{
    public readonly JUDGEMENT_ACTION_TYPE type = type;

    public bool End { get; protected set; }

    public abstract void Update(Judge judge, float fTime);
}

/// <summary>Puts him on a spot at once.</summary>
public sealed class JudgeSetPosAct(Vector3 s_OriginalPos) : JudgeAct(JUDGEMENT_ACTION_TYPE.SetPos)
{
    public override void Update(Judge judge, float fTime)
    {
        judge.SetPos(s_OriginalPos);
        End = true;
    }
}

/// <summary>Moves him along a line, and holds him at its start until then.</summary>
public sealed class JudgeMoveAct(float m_StartTime, float m_EndTime, Vector3 m_StartPos, Vector3 m_EndPos)
    : JudgeAct(JUDGEMENT_ACTION_TYPE.Move)
{
    /// <summary>Seconds in which he sets off, and in which he pulls up.</summary>
    const float longestStart = 0.4f;

    /// <summary>What he did before may have left him elsewhere than planned.</summary>
    Vector3? start;

    public override void Update(Judge judge, float fTime)
    {
        End = fTime >= m_EndTime;
        start ??= fTime - m_StartTime < longestStart ? judge.GetPos() : m_StartPos;
        judge.SetPos(End ? m_EndPos : Vec.Lerp(start.Value, m_EndPos, WalkedShare(fTime - m_StartTime, m_EndTime - m_StartTime)));
    }

    static float WalkedShare(float time, float whole)
    {
        if (time <= 0)
            return 0;
        if (time > whole / 2)
            return 1 - WalkedShare(whole - time, whole);
        float start = Math.Min(longestStart, whole / 2),
            speed = 1 / (whole - start);
        return time < start ? speed * time * time / start / 2 : speed * (time - start / 2);
    }
}

/// <summary>Turns him to a point: at once, or smoothly from then on.</summary>
public sealed class JudgeRotateAct(float r_StartTime, Vector3 r_OrigPos, Vector3 r_TargetPos, bool isLerpRotate)
    : JudgeAct(JUDGEMENT_ACTION_TYPE.Rotate)
{
    public override void Update(Judge judge, float fTime)
    {
        if (fTime < r_StartTime)
            return;
        judge.needLerpRotate = isLerpRotate;
        if (!isLerpRotate)
            judge.TurnTowards(r_TargetPos - r_OrigPos, 1);
        End = true;
    }
}

/// <summary>Starts a signal.</summary>
public sealed class JudgeAnimationAct(float a_StartTime, E_PARAMETER_JUDGE a_Parameter, float a_TurnAngle, int a_Random)
    : JudgeAct(JUDGEMENT_ACTION_TYPE.Animation)
{
    public override void Update(Judge judge, float fTime)
    {
        if (fTime < a_StartTime)
            return;
        SetParameters_Act(judge.animator);
        End = true;
    }

    void SetParameters_Act(Animator animator)
    {
        animator.ResetTriggers();
        switch (a_Parameter)
        {
            case E_PARAMETER_JUDGE.none:
                break;
            case E_PARAMETER_JUDGE.fTurn_Angle:
                animator.SetFloat(nameof(E_PARAMETER_JUDGE.fTurn_Angle), a_TurnAngle);
                animator.SetTrigger(nameof(E_PARAMETER_JUDGE.tTurn_Angle));
                break;
            case E_PARAMETER_JUDGE.tInningEnd:
                animator.SetInt(nameof(E_PARAMETER_JUDGE.iInningEndRand), a_Random);
                animator.SetTrigger(nameof(E_PARAMETER_JUDGE.tInningEnd));
                break;
            case E_PARAMETER_JUDGE.bLeft:
                animator.SetBool(nameof(E_PARAMETER_JUDGE.bLeft), true);
                break;
            default:
                animator.SetTrigger(a_Parameter.ToString());
                break;
        }
    }
}
