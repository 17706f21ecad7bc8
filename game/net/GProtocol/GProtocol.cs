namespace Net;

/// <summary>
/// Every message: its body, the client's sender and the client's reader. One file a topic; game/net/README.md shows the shape.
/// </summary>
public static partial class GProtocol
{
    /// <summary>Messages of the game server about matches and the home-run derby.</summary>
    public static partial class GX;

    /// <summary>Messages of the match server.</summary>
    public static partial class AX;

    /// <summary>Messages of the club server.</summary>
    public static partial class CX;

    public static NetworkManager netMgr => NetworkManager.Inst;

    /// <summary>Nothing when no match runs.</summary>
    static Match.GameManager? gameMgr => Match.Instance.gameMgr;
    public static UserInfo userInfo => UserInfo.Inst;
    public static User.Team userTeam => userInfo.team;
    static User.Items userItems => userInfo.items;
    static User.Mails userMails => userInfo.mails;
    static VersusManager vsMgr => VersusManager.Inst;
    static Versus.Simul vsSimul => vsMgr.simul;
    static Versus.Action vsAction => vsMgr.action;
    static ShopManager shopMgr => ShopManager.Inst;
    static FriendManager friendMgr => FriendManager.Inst;
    static SeasonManager seasonMgr => SeasonManager.Inst;
    static ClubManager clubManager => ClubManager.Inst;
    public static ServerInfo serverInfo => ServerInfo.Inst;

    /// <summary>Sends a request: locked until its answer comes, under the waiting screen.</summary>
    static Result Send<A>(Request<A> request)
        where A : Answer, new()
    {
        // The body comes first: what can't be written must leave no lock behind.
        if (Write(request) is not { } writer)
            return Result.Failed;
        var entry = Catalogue.Of(request.GetType());
        if (!Packet.Lock(entry.tag))
            return Result.Locked;
        if (entry.showsWaiting)
            WaitingUI.Active(true, null);
        bool sent = writer.SendPacket(false);
        if (!sent)
            Release(entry.tag, entry.showsWaiting);
        return new Result(writer, sent);
    }

    static Result Send(Notice notice) => Write(notice) is { } writer ? new Result(writer, writer.SendPacket(false)) : Result.Failed;

    /// <summary>
    /// Reads an answer or event to its end. An answer first releases its request. Without success the body keeps the values
    /// that its class begins with.
    /// </summary>
    static Result Recv<B>(PacketRead reader, out B body)
        where B : Body, new()
    {
        body = new B();
        if (body is Answer)
        {
            var answer = Catalogue.Of(typeof(B));
            Release(answer.request, answer.showsWaiting);
        }
        body.Exchange(new Wire(reader));
        return body is BodyWithResult withResult ? new Result(reader, withResult.result, Result.okValue) : new Result(reader, true);
    }

    /// <summary>Reads an answer that says no more than its result.</summary>
    static Result Recv<B>(PacketRead reader)
        where B : Body, new() => Recv<B>(reader, out _);

    static PacketWriter? Write(Body body)
    {
        var entry = Catalogue.Of(body.GetType());
        var writer = netMgr.Packet(entry.tag.serverType, entry.tag.packetType, entry.encryption);
        try
        {
            body.Fields(new Wire(writer));
        }
        catch (BodyException e)
        {
            Log.Error("{0} : {1}", entry.tag, e.Message);
            return null;
        }
        return writer.fits ? writer : null;
    }

    static void Release(Packet.Tag request, bool showsWaiting)
    {
        Packet.Unlock(request);
        if (showsWaiting)
            WaitingUI.Active(false, null);
    }
}
