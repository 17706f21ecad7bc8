/*
 * Exchanges the friend messages and keeps the client's lists in step with the answers. Three
 * groups in friendMgr are shared: userGroup holds the friends, saveGroup the recommendations, and
 * tempGroup in turn a search result, the sent requests or the received ones. An answer with a list
 * goes through Refill, which resets a group and sets its type; an answer about one user goes
 * mostly through Take, which removes him and checks that type. So the list that a user is picked
 * from must still be the loaded one when the answer about him arrives.
 */
using Friend;

namespace Net;

// The friend lists and requests. A user is named by his account id, the user key.
partial class GProtocol
{
    /// <summary>The results with which friend requests are refused.</summary>
    public static class FriendRefusal
    {
        /// <summary>No such user, request or friend.</summary>
        public const byte notFound = 2;
        public const byte alreadyFriends = 3;
        public const byte alreadyAsked = 4;
        public const byte ownListFull = 5;
        public const byte otherListFull = 6;
        public const byte tooManySent = 7;
        public const byte tooManyReceived = 8;
    }

    /// <summary>
    /// One user as the search, the recommendations and the request lists send him. Fields is
    /// virtual because the friend list needs another order.
    /// </summary>
    public class UserRow : IFields
    {
        public int accountID,
            teamTID,
            nationTID,
            logoutSec;
        public string accountName = "";
        public long expPoint;
        public bool isConnect;

        public virtual void Fields(Wire w)
        {
            w.Int(ref accountID).Text(ref accountName).Int(ref teamTID).Int(ref nationTID).Long(ref expPoint);
            w.Int(ref logoutSec).Bool(ref isConnect);
        }

        /// <summary>
        /// The constructor takes nationTID before expPoint and teamTID last, unlike the order on
        /// the wire. Both TIDs are ints, so a swap would compile and give the user the wrong team
        /// and nation.
        /// </summary>
        public User.Friend ToFriend()
        {
            var friend = new User.Friend(accountID, accountName, nationTID, expPoint, teamTID);
            friend.SetLogoutSec(isConnect, logoutSec);
            return friend;
        }
    }

    /// <summary>The friend list has the same values in another order.</summary>
    public sealed class FriendRow : UserRow
    {
        /// <summary>
        /// The name comes after expPoint here, but second in UserRow. Reading one layout with the
        /// other would take a number for the start of the name, so an answer must use the row class
        /// that fits it.
        /// </summary>
        public override void Fields(Wire w)
        {
            w.Int(ref accountID).Int(ref teamTID).Int(ref nationTID).Long(ref expPoint).Text(ref accountName);
            w.Int(ref logoutSec).Bool(ref isConnect);
        }
    }

    /// <summary>
    /// For the lists that use the UserRow layout. A_FRIEND_LIST isn't one of them: it has FriendRow
    /// entries and a further flag behind them.
    /// </summary>
    public abstract class UserListAnswer : Answer
    {
        public List<UserRow> users = [];

        public sealed override void Fields(Wire w) => w.List(ref users);
    }

    /// <summary>
    /// Pairs a request about one user with an answer that names him again. The constraint refuses
    /// an answer without a userKey at compile time.
    /// </summary>
    public abstract class UserKeyRequest<A> : SafeRequest<A>
        where A : UserKeyAnswer, new()
    {
        public int nFriendUserKey;

        public sealed override void Fields(Wire w) => w.Int(ref nFriendUserKey);
    }

    public abstract class UserKeyAnswer : Answer
    {
        /// <summary>
        /// The handlers find the user by this key and not by the one that was sent, so they needn't
        /// remember which request is being answered.
        /// </summary>
        public int userKey;

        public sealed override void Fields(Wire w) => w.Int(ref userKey);
    }

    public abstract class UserKeysRequest<A> : Request<A>
        where A : Answer, new()
    {
        public List<int> vecIDs = [];

        /// <summary>
        /// The list needs to be told how to handle one entry, since an int has no Fields of its
        /// own. The lambda is static and uses the Wire it is given, so it captures nothing.
        /// </summary>
        public sealed override void Fields(Wire w) => w.List(ref vecIDs, static (w, ref id) => w.Int(ref id));
    }

    public abstract class PointAnswer : Answer
    {
        public List<int> values = [];

        public sealed override void Fields(Wire w) => w.List(ref values, static (w, ref value) => w.Int(ref value));
    }

    public sealed class R_FRIEND_LIST : SafeRequest<A_FRIEND_LIST>;

    public sealed class A_FRIEND_LIST : Answer
    {
        public List<FriendRow> friends = [];

        /// <summary>There is an unfinished friendly match.</summary>
        public bool isMatch;

        public override void Fields(Wire w) => w.List(ref friends).Bool(ref isMatch);
    }

    public sealed class R_FRIEND_SEARCH : SafeRequest<A_FRIEND_SEARCH>
    {
        public string userName = "";

        public override void Fields(Wire w) => w.Text(ref userName);
    }

    public sealed class A_FRIEND_SEARCH : Answer
    {
        public UserRow user = new();

        public override void Fields(Wire w) => w.Row(ref user);
    }

    /// <summary>
    /// The shared base is a plain Request, which the point messages use too. A class has only one
    /// base, so this one adds the interface itself instead of deriving from SafeRequest.
    /// </summary>
    public sealed class R_FRIEND_RECOMMEND_LIST : UserKeysRequest<A_FRIEND_RECOMMEND_LIST>, ISafeRequest;

    public sealed class A_FRIEND_RECOMMEND_LIST : UserListAnswer;

    /// <summary>The requests that the user has sent.</summary>
    public sealed class R_FRIEND_REQUEST_LIST : SafeRequest<A_FRIEND_REQUEST_LIST>;

    public sealed class A_FRIEND_REQUEST_LIST : UserListAnswer;

    /// <summary>The requests that wait for his answer.</summary>
    public sealed class R_FRIEND_CONFIRM_LIST : SafeRequest<A_FRIEND_CONFIRM_LIST>;

    public sealed class A_FRIEND_CONFIRM_LIST : UserListAnswer;

    public sealed class R_FRIEND_REQUEST : UserKeyRequest<A_FRIEND_REQUEST>;

    public sealed class A_FRIEND_REQUEST : UserKeyAnswer;

    public sealed class R_FRIEND_CANCEL_REQUEST : UserKeyRequest<A_FRIEND_CANCEL_REQUEST>;

    public sealed class A_FRIEND_CANCEL_REQUEST : UserKeyAnswer;

    public sealed class R_FRIEND_CONFIRM : UserKeyRequest<A_FRIEND_CONFIRM>;

    public sealed class A_FRIEND_CONFIRM : UserKeyAnswer;

    public sealed class R_FRIEND_REFUSE : UserKeyRequest<A_FRIEND_REFUSE>;

    public sealed class A_FRIEND_REFUSE : UserKeyAnswer;

    public sealed class R_FRIEND_DELETE : UserKeyRequest<A_FRIEND_DELETE>;

    public sealed class A_FRIEND_DELETE : UserKeyAnswer;

    public sealed class R_FRIEND_SEND_POINT : UserKeysRequest<A_FRIEND_SEND_POINT>;

    public sealed class A_FRIEND_SEND_POINT : PointAnswer;

    public sealed class R_FRIEND_RECV_POINT : UserKeysRequest<A_FRIEND_RECV_POINT>;

    public sealed class A_FRIEND_RECV_POINT : PointAnswer;

    public static Result OnSend_R_FRIEND_LIST() => Send(new R_FRIEND_LIST());

    public static Result OnRecv_A_FRIEND_LIST(PacketReader reader, out Group? group, out bool isMatch)
    {
        var result = Recv(reader, out A_FRIEND_LIST a);
        // A list of FriendRow passes as a sequence of UserRow, so Refill serves both layouts. On a
        // failure userGroup keeps its old friends and the caller gets null.
        group = result.isOK ? Refill(friendMgr.userGroup, Group.Type.Friend, a.friends) : null;
        // Copied out even on a failure, so it counts only when the result is OK.
        isMatch = a.isMatch;
        return result;
    }

    /// <summary>
    /// Spaces around the name are cut off: " Ann " is sent as "Ann". A name of spaces alone becomes
    /// empty and is still sent, while null throws before anything is sent.
    /// </summary>
    public static Result OnSend_R_FRIEND_SEARCH(string userName) => Send(new R_FRIEND_SEARCH { userName = userName.Trim() });

    public static Result OnRecv_A_FRIEND_SEARCH(PacketReader reader, out Group? group)
    {
        var result = Recv(reader, out A_FRIEND_SEARCH a);
        // The one user found is wrapped as a list of one. This replaces what tempGroup held, so a
        // loaded request list has to be asked for again.
        group = result.isOK ? Refill(friendMgr.tempGroup, Group.Type.Invite, [a.user]) : null;
        return result;
    }

    /// <summary>
    /// Sends the keys of the friends known at this moment, so userGroup should be filled first.
    /// ConvertAll makes a new list, which later changes to the group don't reach.
    /// </summary>
    public static Result OnSend_R_FRIEND_RECOMMEND_LIST() =>
        Send(new R_FRIEND_RECOMMEND_LIST { vecIDs = friendMgr.userGroup.friends.ConvertAll(static friend => friend.userKey) });

    public static Result OnRecv_A_FRIEND_RECOMMEND_LIST(PacketReader reader, out Group? group)
    {
        var result = Recv(reader, out A_FRIEND_RECOMMEND_LIST a);
        // Recommendations have a group of their own, and only they ask Reset for a refresh. On
        // success tempGroup is cleared as well, so an earlier search result doesn't stay next to
        // the new suggestions.
        group = result.isOK ? Refill(friendMgr.saveGroup, Group.Type.Invite, a.users, refresh: true) : null;
        if (result.isOK)
            friendMgr.tempGroup.Clear();
        return result;
    }

    public static Result OnSend_R_FRIEND_REQUEST_LIST() => Send(new R_FRIEND_REQUEST_LIST());

    public static Result OnRecv_A_FRIEND_REQUEST_LIST(PacketReader reader, out Group? group)
    {
        var result = Recv(reader, out A_FRIEND_REQUEST_LIST a);
        // The type InviteSent is what the answer to a cancelled request expects to find in
        // tempGroup later.
        group = result.isOK ? Refill(friendMgr.tempGroup, Group.Type.InviteSent, a.users) : null;
        return result;
    }

    public static Result OnSend_R_FRIEND_CONFIRM_LIST() => Send(new R_FRIEND_CONFIRM_LIST());

    public static Result OnRecv_A_FRIEND_CONFIRM_LIST(PacketReader reader, out Group? group)
    {
        var result = Recv(reader, out A_FRIEND_CONFIRM_LIST a);
        // The type InviteRecv is what the answers to confirming and refusing expect to find later.
        // The sent requests, if they were loaded, are gone from tempGroup after this.
        group = result.isOK ? Refill(friendMgr.tempGroup, Group.Type.InviteRecv, a.users) : null;
        return result;
    }

    /// <summary>
    /// Returns the very group it was given, not a copy. A caller who keeps the group of sent
    /// requests will see it turn into the received ones when that list arrives, since both live in
    /// tempGroup.
    /// </summary>
    static Group Refill(Group group, Group.Type type, IEnumerable<UserRow> rows, bool refresh = false)
    {
        // Must come before the rows are added, as it prepares the group for its new content and
        // type.
        group.Reset(type, refresh);
        foreach (var row in rows)
            group.Add(row.ToFriend());
        return group;
    }

    public static Result OnSend_R_FRIEND_REQUEST(int nFriendUserKey) => Send(new R_FRIEND_REQUEST { nFriendUserKey = nFriendUserKey });

    /// <summary>The user came from the recommendations or from a search, and leaves both.</summary>
    public static Result OnRecv_A_FRIEND_REQUEST(PacketReader reader, out User.Friend? friend)
    {
        var result = Recv(reader, out A_FRIEND_REQUEST a);
        // Take user 7. Only recommended: he is removed here and the next step is skipped. Only
        // found by search: this gives null and Take removes him. In both: he is removed here, then
        // Take removes the second entry, and the caller gets that one. In neither: Take logs an
        // error and the caller gets null.
        friend = result.isOK ? friendMgr.saveGroup.Remove(a.userKey) : null;
        if (result.isOK && (friend == null || friendMgr.tempGroup.Exists(a.userKey)))
            friend = Take(friendMgr.tempGroup, Group.Type.Invite, a.userKey, "[FRIEND] friend request error : {0}");
        return result;
    }

    public static Result OnSend_R_FRIEND_CANCEL_REQUEST(int nFriendUserKey) =>
        Send(new R_FRIEND_CANCEL_REQUEST { nFriendUserKey = nFriendUserKey });

    public static Result OnRecv_A_FRIEND_CANCEL_REQUEST(PacketReader reader, out User.Friend? friend)
    {
        var result = Recv(reader, out A_FRIEND_CANCEL_REQUEST a);
        // Looks in tempGroup, so the sent requests must still be loaded there. If another list has
        // replaced them, Take logs it.
        friend = result.isOK ? Take(friendMgr.tempGroup, Group.Type.InviteSent, a.userKey, "[FRIEND] request cancel error : {0}") : null;
        return result;
    }

    public static Result OnSend_R_FRIEND_CONFIRM(int nFriendUserKey) => Send(new R_FRIEND_CONFIRM { nFriendUserKey = nFriendUserKey });

    public static Result OnRecv_A_FRIEND_CONFIRM(PacketReader reader, out User.Friend? friend)
    {
        var result = Recv(reader, out A_FRIEND_CONFIRM a);
        // Confirming moves the same object from the received requests to the friends, without
        // asking for the list again. If it isn't found, nothing is added, and friend is null
        // although the result is OK.
        friend = result.isOK ? Take(friendMgr.tempGroup, Group.Type.InviteRecv, a.userKey, "[FRIEND] friend confirm error : {0}") : null;
        if (friend != null)
            friendMgr.userGroup.Add(friend);
        return result;
    }

    public static Result OnSend_R_FRIEND_REFUSE(int nFriendUserKey) => Send(new R_FRIEND_REFUSE { nFriendUserKey = nFriendUserKey });

    public static Result OnRecv_A_FRIEND_REFUSE(PacketReader reader, out User.Friend? friend)
    {
        var result = Recv(reader, out A_FRIEND_REFUSE a);
        friend = result.isOK ? Take(friendMgr.tempGroup, Group.Type.InviteRecv, a.userKey, "[FRIEND] friend refuse error : {0}") : null;
        return result;
    }

    public static Result OnSend_R_FRIEND_DELETE(int nFriendUserKey) => Send(new R_FRIEND_DELETE { nFriendUserKey = nFriendUserKey });

    public static Result OnRecv_A_FRIEND_DELETE(PacketReader reader, out User.Friend? friend)
    {
        var result = Recv(reader, out A_FRIEND_DELETE a);
        // The one answer of this kind that takes the user out of userGroup, where the friends
        // themselves are kept.
        friend = result.isOK ? Take(friendMgr.userGroup, Group.Type.Friend, a.userKey, "[FRIEND] friend delete error : {0}") : null;
        return result;
    }

    /// <summary>
    /// Removes a user and reports a list that doesn't fit. Both checks only log: a user found in a
    /// group of the wrong type is still removed and returned, and a missing one gives null. The
    /// caller therefore has to test for null even after a successful result.
    /// </summary>
    static User.Friend? Take(Group group, Group.Type expected, int userKey, string missingText)
    {
        var friend = group.Remove(userKey);
        if (friend == null)
            Log.Error(missingText, userKey);
        if (group.type != expected)
            Log.Error("[FRIEND] friend group type error : {0} != {1}, {2}", expected, group.type, friend);
        return friend;
    }

    // No screen sends friendship points, and the server has none.

    // Nothing in the game uses these.
    public static Result OnSend_R_FRIEND_SEND_POINT(List<int> vecIDs) => Send(new R_FRIEND_SEND_POINT { vecIDs = vecIDs });

    /// <summary>
    /// Gives back only the result; the values in the answer are read but not passed on.
    /// </summary>
    public static Result OnRecv_A_FRIEND_SEND_POINT(PacketReader reader) => Recv<A_FRIEND_SEND_POINT>(reader);

    /// <summary>
    /// The message holds the caller's own list and not a copy, unlike the keys for the
    /// recommendations.
    /// </summary>
    public static Result OnSend_R_FRIEND_RECV_POINT(List<int> vecIDs) => Send(new R_FRIEND_RECV_POINT { vecIDs = vecIDs });

    public static Result OnRecv_A_FRIEND_RECV_POINT(PacketReader reader) => Recv<A_FRIEND_RECV_POINT>(reader);
}
