/*
 * Loads the user's attendance tracks, buys one and claims a day's reward. An OnSend_ method fills
 * a request and passes it to Send; its OnRecv_ partner reads the answer through Recv and returns
 * at once when the result is not OK, before any of the answer's values are used. On success,
 * purchase and reward pass gold and cash to SetGoldCash and give the remaining values to the
 * caller in a DObject, while the load builds a new Attendance.Info.
 */
namespace Net;

/// <summary>The tracks of daily rewards.</summary>
partial class GProtocol
{
    public sealed class R_USER_ATTEND_LOAD : SafeRequest<A_USER_ATTEND_LOAD>;

    /// <summary>A track that is running for the user.</summary>
    public struct AttendRow : IFields
    {
        public int attendGroupID,
            attendID,
            term,
            attendDay,
            attendNextSec,
            attendEndSec;

        public void Fields(Wire w) =>
            w.Int(ref attendGroupID).Int(ref attendID).Int(ref term).Int(ref attendDay).Int(ref attendNextSec).Int(ref attendEndSec);
    }

    public sealed class A_USER_ATTEND_LOAD : Answer
    {
        public List<AttendRow> tracks = [];

        public override void Fields(Wire w) => w.List(ref tracks);
    }

    public static Result OnSend_R_USER_ATTEND_LOAD() => Send(new R_USER_ATTEND_LOAD());

    public static Result OnRecv_A_USER_ATTEND_LOAD(PacketReader reader, out Attendance.Info info)
    {
        // Set before the answer is read, so a failed load still gives the caller an Info, with no
        // table row added, instead of null.
        info = new(0);
        var result = Recv(reader, out A_USER_ATTEND_LOAD a);
        if (!result.isOK)
            return result;
        // The table supplies a unit for each of its rows, while the answer lists only the tracks
        // that run. A unit that no answer row names gets no SetActive call here.
        foreach (var data in AttendActiveTBL.GetDatas())
            info.Add(new(data));
        foreach (var row in a.tracks)
        {
            // Group and id together name a unit, and a row that the table does not know is
            // skipped: with units (1, 10) and (1, 11), a row (2, 10) changes nothing.
            if (info.Get(row.attendGroupID, row.attendID) is not { } unit)
                continue;
            unit.SetActive(true);
            unit.SetTerm(row.term);
            unit.SetAttendDay(row.attendDay);
            unit.SetAttendNextSec(row.attendNextSec);
            unit.SetAttendEndSec(row.attendEndSec);
        }
        info.Optimize();
        return result;
    }

    public sealed class R_USER_ATTEND_PURCHASE : Request<A_USER_ATTEND_PURCHASE>
    {
        public int attendGroupID;

        public override void Fields(Wire w) => w.Int(ref attendGroupID);
    }

    public sealed class A_USER_ATTEND_PURCHASE : Answer
    {
        public int attendGroupID;
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Int(ref attendGroupID).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_USER_ATTEND_PURCHASE(int attendGroupID) =>
        Send(new R_USER_ATTEND_PURCHASE { attendGroupID = attendGroupID });

    public static Result OnRecv_A_USER_ATTEND_PURCHASE(PacketReader reader, out DObject dObject)
    {
        dObject = new();
        var result = Recv(reader, out A_USER_ATTEND_PURCHASE a);
        if (!result.isOK)
            return result;
        SetGoldCash(a.gold, a.cash);
        // The key is plain text, so whoever reads the DObject has to use the same spelling.
        dObject.Add("attendGroupID", a.attendGroupID);
        return result;
    }

    public sealed class R_USER_ATTEND_REWARD : Request<A_USER_ATTEND_REWARD>
    {
        public int attendID,
            attendTermNo,
            attendDay;

        public override void Fields(Wire w) => w.Int(ref attendID).Int(ref attendTermNo).Int(ref attendDay);
    }

    public sealed class A_USER_ATTEND_REWARD : Answer
    {
        public int attendID,
            attendDay,
            attendNextSec;
        public long gold,
            cash;
        public List<ItemRow> items = [];

        public override void Fields(Wire w) =>
            w.Int(ref attendID).Int(ref attendDay).Int(ref attendNextSec).Long(ref gold).Long(ref cash).List(ref items);
    }

    public static Result OnSend_R_USER_ATTEND_REWARD(int attendID, int attendTermNo, int attendDay) =>
        Send(
            new R_USER_ATTEND_REWARD
            {
                attendID = attendID,
                attendTermNo = attendTermNo,
                attendDay = attendDay,
            }
        );

    public static Result OnRecv_A_USER_ATTEND_REWARD(PacketReader reader, out DObject dObject)
    {
        dObject = new();
        var result = Recv(reader, out A_USER_ATTEND_REWARD a);
        if (!result.isOK)
            return result;
        // The totals already hold any money among the items.
        a.items.ForEach(Receive);
        // Has to come after the items. With 400 gold held and 100 among the items, the answer's
        // total is 500; set first, it would have the 100 added again.
        SetGoldCash(a.gold, a.cash);
        dObject.Add("attendID", a.attendID);
        dObject.Add("attendDay", a.attendDay);
        dObject.Add("attendNextSec", a.attendNextSec);
        return result;
    }
}
