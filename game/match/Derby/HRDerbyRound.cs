using System.Diagnostics.CodeAnalysis;

namespace Match;

/// <summary>One pairing of a derby. Its indexes are entry numbers in round 1, and after that pairings of the round before.</summary>
public sealed class HRDerbyRound(int noRound, int noMatch, int awayIndex, int homeIndex)
{
    const string noPlayer = "player is null";

    public readonly int noRound = noRound;
    public readonly int noMatch = noMatch;
    public readonly int awayIndex = awayIndex;
    public readonly int homeIndex = homeIndex;

    public bool isPlaying { get; private set; }
    public bool isResult { get; private set; }
    public bool isUserCtrl { get; private set; }
    public HRDerbyPlayerEx? awayPlayer { get; private set; }
    public HRDerbyPlayerEx? homePlayer { get; private set; }

    /// <summary>How often the user has played it, by the server's count.</summary>
    public int userMatchCnt { get; private set; }

    [MemberNotNullWhen(true, nameof(awayPlayer), nameof(homePlayer))]
    public bool isValid => awayPlayer != null && homePlayer != null;
    public bool isDraw => isValid && awayPlayer.totalCount == homePlayer.totalCount;

    public HRDerbyPlayerEx? SetAwayPlayer(HRDerbyPlayer? player) =>
        player == null ? Fail("away player is null") : awayPlayer = Enter(player);

    public HRDerbyPlayerEx? SetHomePlayer(HRDerbyPlayer? player) =>
        player == null ? Fail("home player is null") : homePlayer = Enter(player);

    HRDerbyPlayerEx Enter(HRDerbyPlayer player)
    {
        isUserCtrl |= player.isUserCtrl;
        return new(player);
    }

    public HRDerbyPlayerEx? GetWinner() =>
        !isValid ? Fail(noPlayer)
        : awayPlayer.result > 0 ? awayPlayer
        : homePlayer.result > 0 ? homePlayer
        : null;

    public HRDerbyPlayerEx? GetUserPlayer() => GetSide(isUser: true);

    public HRDerbyPlayerEx? GetAIPlayer() => GetSide(isUser: false);

    HRDerbyPlayerEx? GetSide(bool isUser) =>
        !isUserCtrl || !isValid ? Fail(noPlayer)
        : awayPlayer.isUserCtrl == isUser ? awayPlayer
        : homePlayer.isUserCtrl == isUser ? homePlayer
        : Fail("round draw!");

    public void OnPlaying() => isPlaying = true;

    /// <summary>Closes the pairing. False for a tie, which the server answers with a rematch.</summary>
    public bool OnResult()
    {
        if (!isValid)
        {
            Fail(noPlayer);
            return false;
        }
        int lead = awayPlayer.totalCount - homePlayer.totalCount;
        // Closing it again must not add its home runs to the entrants' totals again.
        if (!isResult)
        {
            awayPlayer.SetResult(noRound, lead);
            homePlayer.SetResult(noRound, -lead);
        }
        isResult = true;
        return lead != 0;
    }

    public void OnRematch()
    {
        isResult = false;
        awayPlayer?.Reset();
        homePlayer?.Reset();
    }

    public void SetUserMatchCount(int count) => userMatchCnt = count;

    HRDerbyPlayerEx? Fail(string what)
    {
        Log.Break("[HR] Round({0},{1}) : {2}", noRound, noMatch, what);
        return null;
    }

    public override string ToString()
    {
        string state =
            isResult ? "result"
            : isPlaying ? "playing"
            : "wating";
        return $"[Round] No( {noRound}/{noMatch} ), State( {state} ), A( {awayPlayer?.ToString() ?? "null"} ), H( {homePlayer?.ToString() ?? "null"} )";
    }

    // Nothing in the game uses this.
    public int playIndex => noMatch;
}

/// <summary>A pairing as the server reports it when a derby is loaded. Nothing in the game uses it.</summary>
public sealed class HRDerbyRoundResult
{
    public int roundNumber,
        matchNumber,
        awayNoPlayer,
        homeNoPlayer,
        awayHRCount,
        homeHRCount;

    /// <summary>The winner's entry number; 0 while undecided.</summary>
    public int winnerSeedNo;

    public static int Compare(HRDerbyRoundResult left, HRDerbyRoundResult right) =>
        (left.roundNumber, left.matchNumber).CompareTo((right.roundNumber, right.matchNumber));
}
