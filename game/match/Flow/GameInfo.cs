using Tarq.Mechanism;

namespace Match;

/// <summary>The state of the running match: rules, score and counts. Every change is written through to the play engine.</summary>
public sealed partial class GameInfo
{
    const int maxOuts = 3;
    const int maxStrikes = 3;
    const int maxBalls = 4;

    static InfoContainer situation => PlayEngine.INFO_CONTAINER;

    BallCountRule gameRule { get; set; }
    public PlayStyle playStyle { get; private set; }

    /// <summary>The user has chosen the play style in the match, and may still take that back.</summary>
    public bool isStyleOpen { get; private set; }

    /// <summary>Changes of the play style that the server has still to answer.</summary>
    public int openStyleChanges { get; set; }

    /// <summary>Innings that are simulated before the play style takes over.</summary>
    public int passInning { get; private set; }
    int weatherTID { get; set; }
    int timeTID { get; set; }
    public bool isWithDH { get; private set; }
    public bool isAllStar { get; private set; }
    public bool isTieBreaking { get; private set; }
    public bool pause { get; set; }
    public GameScoreboard gameScore { get; private set; } = null!;
    public int outCount { get; private set; }
    public int ballCount { get; private set; }
    public int strikeCount { get; private set; }

    /// <summary>This client decides for the sides that the computer plays.</summary>
    public bool mainClient { get; private set; }

    // Seconds left in the countdowns of a networked match.
    public float playerStatusTime { get; set; }
    public float pitchAndStealTime { get; set; }
    public float changePlayerTime { get; set; }
    public float hrModeStartTime { get; set; }

    /// <summary>This client has done its part of a networked match's state, and only the other one holds it up.</summary>
    public bool isWaitingForOther { get; set; }

    /// <summary>After so many seconds without a touch the computer plays for the user.</summary>
    public float takeOverTime { get; set; }

    /// <summary>Pick-off throws so far.</summary>
    int holdCount { get; set; }
    int IBBCount { get; set; }
    int straightBBCount { get; set; }

    // Who asked for the current pause.
    public bool isMyPause { get; set; }
    public bool isOtherPause { get; set; }
    public MatchPlayerStatus NetMatch_PlayerStatus { get; set; }

    /// <summary>The runs of this turn are on the scoreboard.</summary>
    public bool isScoreApplied { get; private set; }
    public bool isCorrectionScore { get; private set; }
    public bool batterFirstBall { get; set; }

    public int inning
    {
        get => gameScore.inning;
        set => SetInning(value);
    }
    public InningType inningType
    {
        get => gameScore.inningType;
        set => SetInningType(value);
    }
    public int inningLimit => gameScore.inningLimit;
    public int inningScore => gameScore.inningScore;
    public int awayScore => gameScore.awayScore;
    public int homeScore => gameScore.homeScore;

    public void Reset(SetInfo setInfo)
    {
        (gameRule, playStyle, passInning) = (setInfo.gameRule, setInfo.playStyle, setInfo.passInning);
        (isWithDH, isAllStar, isTieBreaking) = (setInfo.isWithDH, setInfo.isAllStar, setInfo.isTieBreak);
        (weatherTID, timeTID) = (setInfo.weatherTID, setInfo.timeTID);
        gameScore = new();
        gameScore.Reset(setInfo.startInning, setInfo.endInning, setInfo.extendedInning);
        SetOutCount(0);
        ClearCount();
        mainClient = false;
        ResetResult();
        isOtherPause = false;
        holdCount = IBBCount = straightBBCount = 0;
        NetMatch_PlayerStatus = MatchPlayerStatus.Init;
    }

    public void SetOutCount(int count) => situation.SetOutCount(outCount = count);

    public void IncOutCount() => SetOutCount(outCount < maxOuts ? outCount + 1 : outCount);

    public void SetStrikeCount(int count) => StoreStrikes(gameRule == BallCountRule.FullCount ? maxStrikes - 1 : count);

    public void IncStrikeCount() => StoreStrikes(strikeCount < maxStrikes ? strikeCount + 1 : strikeCount);

    public void SetBallCount(int count) => StoreBalls(gameRule == BallCountRule.FullCount ? maxBalls - 1 : count);

    public void IncBallCount() => StoreBalls(ballCount < maxBalls ? ballCount + 1 : ballCount);

    void StoreStrikes(int count) => situation.SetStrikeCount(strikeCount = count);

    void StoreBalls(int count) => situation.SetBallCount(ballCount = count);

    void ClearCount()
    {
        SetStrikeCount(0);
        SetBallCount(0);
    }

    public void SetInning(int value)
    {
        gameScore.SetInning(value);
        situation.SetInning(value);
    }

    public void SetInningType(InningType value)
    {
        gameScore.SetInningType(value);
        situation.SetInningType(value);
    }

    /// <summary>Max stands for the half in play.</summary>
    public void AddScore(int value, InningType inningType = InningType.Max)
    {
        gameScore.AddScore(value, inningType == InningType.Max ? this.inningType : inningType);
        isScoreApplied = true;
    }

    public void ChangeInning()
    {
        SetOutCount(0);
        ClearCount();
        straightBBCount = 0;
        gameScore.ChangeInning();
        // The play engine hears of the inning only through here.
        SetInning(gameScore.inning);
        SetInningType(gameScore.inningType);
    }

    public bool IsGameEnd() => gameScore.IsGameEnd(outCount);

    /// <summary>The plate appearance is over.</summary>
    public bool IsNextBatter() => hitResult is (>= HitResult.HitByPitch and <= HitResult.Homerun) or HitResult.NotOut;

    public void ProcessTurnEnd()
    {
        if (IsNextBatter())
            ClearCount();
    }

    /// <summary>The halves that the user has chosen to play are remembered through every other style.</summary>
    public void SetPlayStyle(PlayStyle ps) => (playStyle, passInning, isStyleOpen) = (ps | (playStyle & PlayStyle.PlayAll), 0, true);

    public void RestorePlayStyle(PlayStyle style, int passInning) => (playStyle, this.passInning, isStyleOpen) = (style, passInning, false);

    /// <summary>Tells the server of a choice that has taken effect. From then on it simulates no inning before.</summary>
    public void ReportPlayStyle()
    {
        if (isStyleOpen)
            GameKeeper.OnSend_INGAME_STYLE_CHANGE(playStyle);
        isStyleOpen = false;
    }

    public void SetPlayStyle_All() => (playStyle, passInning) = (PlayStyle.PlayAll, 0);

    public void SetMainClient(bool value) => mainClient = value;

    public void ResetHoldCount() => holdCount = 0;

    public void SetHoldCount(int count) => holdCount = count;

    bool IsCorrectionScore() => true;

    public void CalcCorrectionScoreBallance() => isCorrectionScore = IsCorrectionScore();

    // Nothing in the game uses these.
    public void DecOutCount() => SetOutCount(outCount > 0 ? outCount - 1 : outCount);

    public void DecStrikeCount() => StoreStrikes(strikeCount > 0 ? strikeCount - 1 : strikeCount);

    public void DecBallCount() => StoreBalls(ballCount > 0 ? ballCount - 1 : ballCount);

    public void ResetIBBCount() => IBBCount = 0;

    public void SetIBBCount(int count) => IBBCount = count;

    public void ResetStraightBBCount() => straightBBCount = 0;

    public void SetStraightBBCount(int count) => straightBBCount = count;

    // The rules set no limit on pick-offs or on walks in a row.
    public bool CheckAvailableHold() => true;

    public bool CheckAvailableIBB() => false;

    public bool CheckAvailableStraightBB() => true;

    public int finishInning { get; set; }
    public InningType finishInningType { get; set; }
}
