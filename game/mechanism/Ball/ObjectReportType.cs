/// <summary>What a flying ball tells the match; each at most once a path.</summary>
public enum ObjectReportType
{
    /// <summary>The first arc has ended.</summary>
    BallImpact,

    /// <summary>The ball has come to rest.</summary>
    BallEnd,

    /// <summary>A home run, or a fair ball that has left the field.</summary>
    BallDead,
    BallInfieldFlyJudgeTiming,
    Max,
}

public delegate void BallReportCallBack(ObjectReportType type);
