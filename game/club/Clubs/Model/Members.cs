using System.Diagnostics.CodeAnalysis;

namespace Club;

/// <summary>A member of a club, or a user who has applied to it.</summary>
public sealed class Member
{
    /// <summary>His account id.</summary>
    public int userKey;
    public byte userDIV;
    public MemberGrade grade;
    public bool isOnline;
    public string userName = "";

    /// <summary>Known of applicants only, as is <see cref="exp"/>.</summary>
    public int teamTID;
    public int powerPitcher,
        powerBatter;
    public long exp;

    /// <summary>Seconds since he was last seen, by now.</summary>
    public int lastLoginTime
    {
        get => lastSeen.secondsSince;
        set => lastSeen = new(-value);
    }
    ExpireTimer lastSeen;

    public int power => powerPitcher + powerBatter;

    public override string ToString() => $"Member({GetType()}/{userKey}/{userDIV})";

    // Nothing in the game uses these.
    public Rank? actionRank,
        simulRank,
        activityRank;
    public int loginState;
}

/// <summary>The members of a club. Of a club in a list only their number is known.</summary>
public sealed class Members(int capacity)
{
    int memberCount,
        memberMaxCount;

    public List<Member> list { get; } = new(capacity);
    bool isValid => list.Count > 0;
    public int Count => isValid ? list.Count : memberCount;
    public int MaxCount => memberMaxCount;

    public void SetMemberCount(int count) => memberCount = count;

    public void SetMemberMaxCount(int count) => memberMaxCount = count;

    public void Clear()
    {
        list.Clear();
        memberCount = memberMaxCount = 0;
    }

    public void Add(Member? member)
    {
        if (member != null)
            list.Add(member);
    }

    public void Del(int userKey)
    {
        if (TryGetMember(userKey, out var member))
            list.Remove(member);
    }

    Member? Get(int userKey)
    {
        var member = list.Find(m => m.userKey == userKey);
        if (member == null)
            Log.Warning("Not find User({0})", userKey);
        return member;
    }

    public bool TryGetMember(int userKey, [NotNullWhen(true)] out Member? member) => (member = Get(userKey)) != null;
}

/// <summary>Names a user across the servers' divisions.</summary>
public record struct Account(int uID, int div, string name)
{
    public override readonly string ToString() => $"Account({uID}/{div}/{name})";

    // Nothing in the game uses these.
    public void SetUID(int value) => uID = value;

    public void SetDIV(int value) => div = value;

    public void SetName(string value) => name = value;
}
