namespace User;

/// <summary>A friend, or an opponent in a friendly match.</summary>
public sealed class Friend(Account account, int teamTID)
{
    public readonly Account account = account;
    public readonly int teamTID = teamTID;
    public bool isConnect { get; private set; }

    /// <summary>Seconds since he was last here, when the server told of him.</summary>
    public int logoutSec { get; private set; }
    ExpireTimer lastSeen;

    /// <summary>The same by now; 0 while he is here.</summary>
    public int secondsAway => isConnect ? 0 : lastSeen.secondsSince;

    public Friend(int accountID, string accountName, int nationTID, long expPoint, int teamTID)
        : this(new(accountID, accountName, nationTID, expPoint), teamTID) { }

    public int userKey => account.accountID;
    public string userName => account.accountName;

    public void SetLogoutSec(bool isConnect, int logoutSec) =>
        (this.isConnect, this.logoutSec, lastSeen) = (isConnect, logoutSec, new(-logoutSec));

    /// <summary>Who is here stands first, then who was here last.</summary>
    public static int Compare(Friend left, Friend right) =>
        left.isConnect != right.isConnect
            ? left.isConnect
                ? -1
                : 1
            : left.logoutSec.CompareTo(right.logoutSec);

    public override string ToString() => $"{GetType().Name}, {account}, {teamTID}, {(isConnect ? "Online" : "Offline")}, {logoutSec}";
}
