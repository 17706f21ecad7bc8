namespace Tarq.Mechanism;

/// <summary>A motion that a runner plays at a time of the offense clock.</summary>
public sealed class RMotionInfo(RMotionType type, float playTime, int param, int detail) : InfoBase(RunnerInfoType.Motion)
{
    public bool isPlay { get; private set; }
    public float playTime { get; private set; } = playTime;
    public RMotionType motionType { get; } = type;
    public int motionParam { get; } = param;
    public int detailParam { get; } = detail;

    /// <summary>The length or act value from the motion's table.</summary>
    public float motionValue { get; private set; }

    public RMotionInfo(RunnerMotionEvent packet)
        : this(packet.motionType, packet.playTime, packet.param, packet.detail) { }

    public RMotionInfo(RReachMotionData row, float actTime)
        : this(RMotionType.ReachMotion, actTime, row.param1, row.param2) => motionValue = row.motionValue;

    public RMotionInfo(REventMotionData row)
        : this(RMotionType.EventMotion, OffenseManager.Now, row.param1, row.param2) => motionValue = row.motionTime;

    /// <summary>Tells the other client to drop the motions planned after a time.</summary>
    public static RMotionInfo RemoveReserveMotion(float fTime) => new(RMotionType.Remove, fTime, 0, 0);

    public void SetPlay(bool flag) => isPlay = flag;

    public void SetMotionValue(float value) => motionValue = value;

    public void PlayNow(float curTime) => (playTime, isPlay) = (curTime, true);

    public override string ToString() =>
        $"Motion Type : {motionType}, Play Time : {playTime}, Param 1 : {motionParam}, Param 2 : {detailParam}";
}
