namespace Match;

/// <summary>A side's mood after a half inning: whether it is winning, the runs it gave up, and the size of the lead.</summary>
public enum INNING_END_EMOTION_TYPE
{
    None,
    ON_WIN_LOSE_POINT_ZERO,
    ON_WIN_LOSE_POINT_SMALL_SMALL_LEAD,
    ON_WIN_LOSE_POINT_SMALL_BIG_LEAD,
    ON_WIN_LOSE_POINT_SMALL_LEAD_CHANGE,
    ON_WIN_LOSE_POINT_BIG,
    ON_LOSE_SMALL_LEAD_LOSE_POINT_ZERO,
    ON_LOSE_BIG_LEAD_LOSE_POINT_ZERO,
    ON_LOSE_LOSE_POINT,
    ON_FINAL_WIN_LOSE_POINT_ZERO,
    ON_FINAL_WIN_LOSE_POINT,
}
