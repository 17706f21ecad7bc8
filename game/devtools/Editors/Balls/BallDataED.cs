/// <summary>The values of the ball-data entry that the tool shows.</summary>
public sealed class BallDataED : Component
{
    public int TID;
    public string dataName = "";
    public int count;
    public Vector3[] SPMax = [],
        SPMin = [];
    public float inTime,
        outTime,
        minSpeed,
        maxSpeed,
        throwSpeedRatio;

    /// <summary>The points are shared with the entry, not copied.</summary>
    public void SetData(BallData ball)
    {
        (TID, dataName, count, SPMax, SPMin) = (ball.TID, ball.dataName, ball.count, ball.SPMax, ball.SPMin);
        (inTime, outTime) = (ball.inTime, ball.outTime);
        (minSpeed, maxSpeed, throwSpeedRatio) = (ball.minSpeed, ball.maxSpeed, ball.throwSpeedRatio);
    }
}
