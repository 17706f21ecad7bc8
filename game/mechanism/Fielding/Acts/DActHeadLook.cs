/*
 * Keeps a fielder's head-look component aimed at a given point between two times: Setup arms the
 * act afresh, Update steps it, and the first step past the end time switches the component off.
 */
using Bodies;

namespace Tarq.Mechanism;

/// <summary>The head follows the ball for a while.</summary>
public sealed class DActHeadLook() : DAct(D_ACT_TYPE.HeadLook)
{
    HeadLook? LookComponent;
    float EndTime,
        Weight;

    public float StartTime { get; private set; }

    public void Setup(HeadLook lookComponent, float start, float end, float weight)
    {
        LookComponent = lookComponent;
        (StartTime, EndTime, Weight) = (start, end, weight);
        Start = End = false;
    }

    void SetEnd()
    {
        End = true;
        LookComponent?.enabled = false;
    }

    public void Update(float fTime, Vector3 targetPos)
    {
        // An act that is ended before its start time never begins, so its component is left
        // untouched.
        Start |= !End && fTime > StartTime;
        if (End || !Start)
            return;
        if (fTime > EndTime)
            SetEnd();
        else if (LookComponent != null)
        {
            LookComponent.weight = Weight;
            LookComponent.target = targetPos;
            LookComponent.enabled = true;
        }
    }
}
