namespace Versus;

/// <summary>The ranked matches that are played live.</summary>
public sealed class Action() : Mode(isSimul: false)
{
    public ActionInfo actionInfo { get; } = new();
    public Ranks ranks { get; } = new();
    public BadBehaviour badBehaviour { get; } = new();

    public override SeasonTotals totals => actionInfo;
}

/// <summary>The user's standing in the ranked week.</summary>
public sealed class ActionInfo : SeasonTotals
{
    /// <summary>From this many wins in a row a streak counts.</summary>
    public const int streakWinMinValue = 3;

    /// <summary>Rank points for a draw. Any win brings more.</summary>
    public const int drawPoints = 2;

    public static int firstInning =>
        Match.SetInfo.lastInning + 1 - PvPActionDefineTBL.GetData(PvPActionDefineType.eActionDefine_GameInning);

    public int rankPoint { get; private set; }
    public int rank { get; private set; }
    int streakWinRank { get; set; }

    /// <summary>At the end of the week before; 0 without a rank.</summary>
    public int prevRank { get; private set; }
    public int prevStreakWinRank { get; private set; }
    public int streakWinCount { get; private set; }
    public int maxStreakWinCount { get; private set; }
    public ExpireTimer seasonTimer { get; private set; }

    public int winCount => win;
    public int loseCount => lose;
    public bool isStreakWin => streakWinCount >= streakWinMinValue;

    public void SetSeasonTimer(int seconds) => seasonTimer = new(seconds);

    public void SetRankPoint(int value) => rankPoint = value;

    public void SetRank(int rank, int winStreakRank) => (this.rank, streakWinRank) = (rank, winStreakRank);

    public void SetPrevRank(int prevRank, int prevStreakRank) => (this.prevRank, prevStreakWinRank) = (prevRank, prevStreakRank);

    public void SetStreakWinCount(int streakWinCount, int maxStreakWinCount) =>
        (this.streakWinCount, this.maxStreakWinCount) = (streakWinCount, maxStreakWinCount);

    public int GetRank(RankType type) => type == RankType.User ? rank : streakWinRank;

    // Nothing in the game uses this.
    public int drawCount => draw;
}

/// <summary>How long a penalty of the user's lasts.</summary>
public sealed class BadBehaviour
{
    ExpireTimer timer { get; set; }

    public void SetTimer(float seconds) => timer = new(seconds);
}
