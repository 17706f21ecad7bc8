namespace Friend;

/// <summary>How far the set-up of a friendly match has come.</summary>
public enum MatchState
{
    /// <summary>The guest has not joined.</summary>
    Matching,
    MatchReady,
    MatchStart,
    MatchResult,
}

/// <summary>A friendly match. The host plays at home, the guest away.</summary>
public sealed class MatchInfo(User.Friend friend, bool isHost)
{
    public User.Friend friend { get; } = friend;
    public bool isHost { get; } = isHost;
    public MatchMode mode { get; private set; } = Utility.GetMatchMode(friend.isConnect);
    public MatchState state { get; private set; } = friend.isConnect ? MatchState.Matching : MatchState.MatchReady;
    public bool isAwayReady { get; private set; } = !friend.isConnect;
    bool isHomeReady { get; set; }
    public Match.DataManager dataMgr { get; } = Match.Info.defaultModeDataMgr;

    /// <summary>The friend is offline, so the computer plays his team.</summary>
    public bool isSingle => !friend.isConnect;
    public bool isMatchingOk => state > MatchState.Matching;
    public bool isStarting => state > MatchState.MatchReady;

    /// <summary>The host need not wait for the guest.</summary>
    public bool canStart => isAwayReady || mode == MatchMode._09_Simulation;

    public void SetMatchMode(MatchMode mode) => this.mode = mode;

    public void SetMatchState(MatchState state) => this.state = state;

    public void SetAwayReady(bool isReady) => isAwayReady = isReady;

    public void SetHomeReady(bool isReady) => isHomeReady = isReady;
}
