using System.Text;
using Net;
using static CommonConfigType;
using static Net.GProtocol;
using static Net.GProtocol.FriendRefusal;

namespace Server;

/// <summary>Friend lists and requests. Computer managers accept every request after a short while, and never send one.</summary>
sealed class Friends : Handlers
{
    const int minAnswerSeconds = 3,
        maxAnswerSeconds = 15;

    /// <summary>The number of managers about as strong as the user from whom the recommended ones are drawn.</summary>
    const int nearManagers = 60;

    public A_FRIEND_LIST R_FRIEND_LIST(R_FRIEND_LIST m)
    {
        Badge(me.id, GameNotiType.Friend_New, 0);
        return new()
        {
            friends = FriendsOf(me.id).ConvertAll(Describe<FriendRow>),
            isMatch = Feature<FriendlyRooms>().OfferToContinue(me.id),
        };
    }

    public A_FRIEND_REQUEST_LIST R_FRIEND_REQUEST_LIST(R_FRIEND_REQUEST_LIST m) =>
        new() { users = AskedBy(me.id).ConvertAll(Describe<UserRow>) };

    public A_FRIEND_CONFIRM_LIST R_FRIEND_CONFIRM_LIST(R_FRIEND_CONFIRM_LIST m) =>
        new() { users = WaitingFor(me.id).ConvertAll(Describe<UserRow>) };

    public A_FRIEND_SEARCH R_FRIEND_SEARCH(R_FRIEND_SEARCH m)
    {
        // No name has other characters, and some of them can't be normalized.
        if (!m.userName.EnumerateRunes().All(static r => Rune.IsLetterOrDigit(r) || r.Value == '-'))
            throw Refuse(notFound);
        int id = db.One($"SELECT id FROM account WHERE key = {Account.KeyOf(m.userName)}", r => r.Int());
        return id == 0 ? throw Refuse(notFound) : new() { user = Describe<UserRow>(id) };
    }

    /// <summary>Up to half of the list are people, those who were online last. The ids in the request are not needed: friends are stored here.</summary>
    public A_FRIEND_RECOMMEND_LIST R_FRIEND_RECOMMEND_LIST(R_FRIEND_RECOMMEND_LIST m)
    {
        int count = CommonConfigTBL.GetValue(Friend_Recommend),
            power = UserData.Power(db, me);
        HashSet<int> known = [me.id, .. FriendsOf(me.id), .. AskedBy(me.id), .. WaitingFor(me.id)];
        var people = db.All($"SELECT id FROM account WHERE NOT computer ORDER BY seen DESC LIMIT {known.Count + count}", r => r.Int())
            .Except(known)
            .Take(count / 2);
        var dice = Managers.Dice(me.id, "recommend", now);
        var managers = Managers
            .All(db)
            .OrderBy(manager => Math.Abs(manager.power - power))
            .Select(static manager => manager.id)
            .Except(known)
            .Take(nearManagers)
            .OrderBy(_ => dice.value);
        return new() { users = [.. people.Concat(managers).Take(count).Select(Describe<UserRow>)] };
    }

    /// <summary>When the other has already asked the user, this accepts his request.</summary>
    public A_FRIEND_REQUEST R_FRIEND_REQUEST(R_FRIEND_REQUEST m)
    {
        var other = Who(m.nFriendUserKey);
        if (other.id == me.id)
            throw Refuse(Reason.Wrong);
        if (AreFriends(me.id, other.id))
            throw Refuse(alreadyFriends);
        CheckRoom(other);
        if (RemoveRequest(other, me))
            Befriend(other, me);
        else
            AddRequest(other);
        return new() { userKey = other.id };
    }

    void AddRequest(Account receiver)
    {
        var asked = AskedBy(me.id);
        if (asked.Contains(receiver.id))
            throw Refuse(alreadyAsked);
        if (asked.Count >= CommonConfigTBL.GetValue(Friend_Max_Send))
            throw Refuse(tooManySent);
        if (WaitingFor(receiver.id).Count >= CommonConfigTBL.GetValue(Friend_Max_Receive))
            throw Refuse(tooManyReceived);
        long? due = null;
        if (receiver.computer)
        {
            due = now + Managers.Dice(receiver.id, "friend", now).Int(minAnswerSeconds, maxAnswerSeconds);
            CatchUpAfter(due.Value);
        }
        db.Run($"INSERT INTO friend_request VALUES ({me.id}, {receiver.id}, {due})");
    }

    /// <summary>The sender may stay on a screen that settles nothing.</summary>
    void CatchUpAfter(long due)
    {
        int sender = me.id;
        Later(due - now + 1, (Friends friends) => friends.CatchUp(friends.Who(sender)));
    }

    /// <summary>Timers end with the servers: whoever comes back after that still hears of an answer when it is given.</summary>
    protected internal override void OnLogin(List<Event> events) =>
        db.All($"SELECT due FROM friend_request WHERE sender = {me.id} AND due > {now}", static r => r.Long()).ForEach(CatchUpAfter);

    public A_FRIEND_CONFIRM R_FRIEND_CONFIRM(R_FRIEND_CONFIRM m)
    {
        var sender = Who(m.nFriendUserKey);
        if (!RemoveRequest(sender, me))
            throw Refuse(notFound);
        CheckRoom(sender);
        Befriend(sender, me);
        return new() { userKey = sender.id };
    }

    // The next three succeed also when the other has ended it first, so that his row leaves the user's list.

    public A_FRIEND_CANCEL_REQUEST R_FRIEND_CANCEL_REQUEST(R_FRIEND_CANCEL_REQUEST m)
    {
        if (AreFriends(me.id, m.nFriendUserKey))
            throw Refuse(alreadyFriends);
        RemoveRequest(me, Who(m.nFriendUserKey));
        return new() { userKey = m.nFriendUserKey };
    }

    public A_FRIEND_REFUSE R_FRIEND_REFUSE(R_FRIEND_REFUSE m)
    {
        RemoveRequest(Who(m.nFriendUserKey), me);
        return new() { userKey = m.nFriendUserKey };
    }

    public A_FRIEND_DELETE R_FRIEND_DELETE(R_FRIEND_DELETE m)
    {
        int other = m.nFriendUserKey;
        db.Run($"DELETE FROM friend WHERE account = {me.id} AND other = {other} OR account = {other} AND other = {me.id}");
        return new() { userKey = other };
    }

    public GX.A_EXERCISE_MATCH_CREATE R_EXERCISE_MATCH_CREATE(GX.R_EXERCISE_MATCH_CREATE m)
    {
        if (!AreFriends(me.id, m.nUserKey))
            throw Refuse(notFound);
        Feature<FriendlyRooms>().Create(me, Who(m.nUserKey));
        return new();
    }

    /// <summary>A manager declines only when one of the two lists is full.</summary>
    protected internal override void CatchUp(Account who)
    {
        foreach (
            int id in db.All($"SELECT receiver FROM friend_request WHERE sender = {who.id} AND due <= {now} ORDER BY due", r => r.Int())
        )
        {
            RemoveRequest(who, Who(id));
            if (HasRoom(who.id) && HasRoom(id))
                Befriend(who, Who(id));
        }
    }

    protected internal override void CountBadges(Account who) => Badge(who.id, GameNotiType.Friend_Confirm, WaitingFor(who.id).Count);

    void Befriend(Account sender, Account receiver)
    {
        db.Run($"INSERT INTO friend VALUES ({sender.id}, {receiver.id}), ({receiver.id}, {sender.id})");
        AddBadge(sender.id, GameNotiType.Friend_New, 1);
    }

    /// <summary>It takes accounts, since only those that a message has loaded get their badges counted.</summary>
    bool RemoveRequest(Account sender, Account receiver) =>
        db.Run($"DELETE FROM friend_request WHERE sender = {sender.id} AND receiver = {receiver.id}") > 0;

    void CheckRoom(Account other)
    {
        if (!HasRoom(me.id))
            throw Refuse(ownListFull);
        if (!HasRoom(other.id))
            throw Refuse(otherListFull);
    }

    bool HasRoom(int account) => FriendsOf(account).Count < CommonConfigTBL.GetValue(Friend_Max_Resist);

    internal bool AreFriends(int account, int other) => db.Any($"SELECT 1 FROM friend WHERE account = {account} AND other = {other}");

    List<int> FriendsOf(int account) => db.All($"SELECT other FROM friend WHERE account = {account}", r => r.Int());

    List<int> AskedBy(int account) => db.All($"SELECT receiver FROM friend_request WHERE sender = {account}", r => r.Int());

    List<int> WaitingFor(int account) => db.All($"SELECT sender FROM friend_request WHERE receiver = {account}", r => r.Int());

    T Describe<T>(int id)
        where T : UserRow, new()
    {
        // Not through Who: that would have the badges of everybody on a list counted.
        var who = Account.Load(db, id)!;
        return new()
        {
            accountID = who.id,
            accountName = who.name,
            teamTID = who.team,
            nationTID = who.nation,
            expPoint = who.exp,
            logoutSec = SecondsAway(who),
            isConnect = IsOnline(who),
        };
    }
}
