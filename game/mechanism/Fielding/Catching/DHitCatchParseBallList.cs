using static Tarq.Mechanism.BOUNDBALL_LINE_TYPE;

namespace Tarq.Mechanism;

/// <summary>Which part of an arc a stretch is.</summary>
public enum BOUNDBALL_LINE_TYPE
{
    BOUNDBALL_LINE_TYPE_NONE,
    BOUNDBALL_LINE_TYPE_FULL,
    BOUNDBALL_LINE_TYPE_UP,
    BOUNDBALL_LINE_TYPE_DOWN,
}

/// <summary>A stretch of the ball's path in which it can be fielded: its times, and its ends on the ground.</summary>
/// <param name="BoundIdx">How often the ball has bounced before.</param>
public sealed record DHitCatchParseBall(float Start, float End, Vector3 vStart, Vector3 vEnd, int BoundIdx, BOUNDBALL_LINE_TYPE LineType)
{
    /// <summary>When the ball has done a part of the stretch, and above which point it then is.</summary>
    public (Vector3 point, float time) Sample(BallPhysics ball, float fraction)
    {
        float time = Start + (End - Start) * fraction;
        // A sliced ball passes up to two metres beside the straight line between the ends.
        var arc = ball.GetBallBounceItem(BoundIdx);
        return (arc.CalcPosition(time - arc.StartTime).Flat(), time);
    }
}

/// <summary>All stretches in which a batted ball is low enough for a fielder.</summary>
public sealed class DHitCatchParseBallList
{
    /// <summary>Within reach from the ground.</summary>
    public List<DHitCatchParseBall> CatchableBoundBallList { get; } = [];

    /// <summary>Within reach of a leap, before the first bounce.</summary>
    public List<DHitCatchParseBall> Jump_CatchableBallList { get; } = [];

    public void Parse_Ball_Catchable_Range(BallPhysics ball)
    {
        const float Reach = DDefine.CatchableBoundBall_Height;
        CatchableBoundBallList.Clear();
        Jump_CatchableBallList.Clear();
        for (int i = 0; i < BallPhysicsUtil.cfBallImpactCount; i++)
        {
            if (ball.GetBallBounceItem(i) is not { IsUse: true } arc || float.IsNaN(arc.StartPos.Y))
                continue;
            float start1,
                end1,
                start2,
                end2;
            if (
                i == 0
                && DHitCatchFunc.GetCatchableRange(arc, Reach, DDefine.Jump_Catch_Height, out start1, out end1, out start2, out end2)
            )
            {
                AddStretches(Jump_CatchableBallList, arc, i, (start1, end1), (start2, end2));
                // The ball falls through the band between two samples.
                Jump_CatchableBallList.RemoveAll(stretch => stretch.LineType == BOUNDBALL_LINE_TYPE_DOWN && stretch.End <= stretch.Start);
            }
            if (arc.GetCatchableRange(Reach, out start1, out end1, out start2, out end2))
                AddStretches(CatchableBoundBallList, arc, i, (start1, end1), (start2, end2));
        }
    }

    static void AddStretches(
        List<DHitCatchParseBall> list,
        BallBounceItem arc,
        int index,
        (float start, float end) rising,
        (float start, float end) falling
    )
    {
        bool leavesBand = rising.start < falling.start;
        if (leavesBand)
            Add(rising.start, rising.end, BOUNDBALL_LINE_TYPE_UP);
        Add(falling.start, falling.end, leavesBand ? BOUNDBALL_LINE_TYPE_DOWN : BOUNDBALL_LINE_TYPE_FULL);

        void Add(float start, float end, BOUNDBALL_LINE_TYPE type) =>
            list.Add(
                new(arc.StartTime + start, arc.StartTime + end, arc.CalcPosition(start).Flat(), arc.CalcPosition(end).Flat(), index, type)
            );
    }
}
