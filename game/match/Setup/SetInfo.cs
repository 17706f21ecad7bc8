namespace Match;

/// <summary>The rules and surroundings of a match. Only <see cref="Reset"/> gives the defaults.</summary>
public class SetInfo
{
    /// <summary>With this inning every match ends, unless it is tied. Short ones begin later.</summary>
    public const int lastInning = 9;

    public int gameNo { get; set; }
    int seasonNo { get; set; }
    public GameLevel gameLevel { get; set; }
    public BallCountRule gameRule { get; set; }
    public PlayStyle playStyle { get; set; }

    /// <summary>Innings that are simulated before the play style takes over.</summary>
    public int passInning { get; set; }
    public int stadiumTID { get; set; }
    public int weatherTID { get; set; }
    public int timeTID { get; private set; }
    float temperature { get; set; }
    public bool isWithDH { get; set; }
    public bool isAllStar { get; set; }

    /// <summary>A real-time match, kept in step between two clients.</summary>
    public bool isSyncMode { get; set; }
    public int startInning { get; set; }

    /// <summary>The last regular inning.</summary>
    public int endInning { get; set; }

    /// <summary>The last inning that may be played, extra innings included.</summary>
    public int extendedInning { get; set; }
    public bool isTieBreak { get; set; }

    public void Reset()
    {
        (gameNo, seasonNo) = (0, 0);
        (gameLevel, gameRule, playStyle, passInning) = (GameLevel.Normal, default, default, 0);
        (stadiumTID, weatherTID, timeTID, temperature) = (0, 1, 1, 0);
        (isWithDH, isAllStar, isSyncMode, isTieBreak) = (true, false, false, false);
        (startInning, endInning, extendedInning) = (1, lastInning, 12);
    }

    public void CopyBy(SetInfo src)
    {
        (gameNo, seasonNo) = (src.gameNo, src.seasonNo);
        (gameLevel, gameRule, playStyle, passInning) = (src.gameLevel, src.gameRule, src.playStyle, src.passInning);
        (stadiumTID, weatherTID, timeTID, temperature) = (src.stadiumTID, src.weatherTID, src.timeTID, src.temperature);
        (isWithDH, isAllStar, isSyncMode, isTieBreak) = (src.isWithDH, src.isAllStar, src.isSyncMode, src.isTieBreak);
        (startInning, endInning, extendedInning) = (src.startInning, src.endInning, src.extendedInning);
    }
}
