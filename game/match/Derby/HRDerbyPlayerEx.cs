namespace Match;

/// <summary>An entrant within one pairing.</summary>
public sealed class HRDerbyPlayerEx
{
    public readonly HRDerbyPlayer player;

    public HRDerbyPlayerEx(HRDerbyPlayer player)
    {
        this.player = player;
        maxPoint = player.totalPoint;
        Reset();
    }

    /// <summary>The most home runs that a computer entrant will hit in this pairing.</summary>
    public int simulCount { get; private set; }
    public int totalCount { get; private set; }

    /// <summary>Of the last hit, in meters.</summary>
    public float currDistance { get; private set; }
    public float totalDistance { get; private set; }

    /// <summary>The distance that the server has confirmed for the user's entrant.</summary>
    public int completeDistance { get; private set; }
    int curPoint { get; set; }
    int maxPoint { get; set; }
    int maxCombo { get; set; }
    int curCombo { get; set; }

    /// <summary>Home runs ahead of the opponent, once the pairing is closed.</summary>
    public int result { get; private set; }
    public float remainTime { get; private set; }
    public float concentrate { get; private set; }

    /// <summary>The pairing has been added to the entrant's totals.</summary>
    bool isResult { get; set; }

    public int number => player.number;
    public bool isUserCtrl => player.isUserCtrl;

    /// <summary>For a rematch. Distances, points and combos carry over.</summary>
    public void Reset()
    {
        (simulCount, totalCount, currDistance, result, isResult) = (0, 0, 0, 0, false);
        SetPlaying(HomerunDerbyModule.PLAY_TIME, HomerunDerbyModule.FOCUS_DEFAULT);
    }

    public void SetSimul(int count, float distance) => (simulCount, totalDistance) = (count, distance);

    /// <summary>The whole pairing at once.</summary>
    public void SetHomerun(int count, float distance, int point, int combo)
    {
        totalCount = count;
        totalDistance = MathF.Max(totalDistance, distance);
        SetScore(point, combo);
    }

    /// <summary>One hit. A combo step of 0 ends the combo.</summary>
    public void AddHomerun(int count, float distance, int point, int comboStep)
    {
        currDistance = distance;
        totalCount += count;
        totalDistance += MathF.Max(distance, 0);
        SetScore(curPoint + point, comboStep == 0 ? 0 : curCombo + comboStep);
    }

    void SetScore(int point, int combo)
    {
        (curPoint, curCombo) = (point, combo);
        maxPoint = Math.Max(maxPoint, point);
        maxCombo = Math.Max(maxCombo, combo);
    }

    public void SetResult(int noRound, int lead)
    {
        (result, remainTime, isResult) = (lead, 0, true);
        player.AddRecord(totalCount, totalDistance, curPoint, maxCombo);
        if (lead > 0)
            player.SetResult(noRound);
    }

    public void SetPlaying(float seconds, float concentrate) => (remainTime, this.concentrate) = (seconds, concentrate);

    public void SetRemainTime(float seconds) => remainTime = seconds;

    public void SetCurrDistance(float distance) => currDistance = distance;

    public void SetCompleteDistance(int distance) => completeDistance = distance;

    public override string ToString() => $"HR( {totalCount}/S({simulCount}) ), {player}";

    // Nothing in the game uses this.

    public int sumTotalCount => isResult ? player.totalCount : totalCount + player.totalCount;
}
