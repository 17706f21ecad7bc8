/*
 * Holds what the versus modes exchange with the server, such as opponents, pass rewards, rankings,
 * statistics and gains, and turns some of it into the client's own objects. Fields fixes the order
 * and width of the values; ToRank, ToRecentMatch and the Apply methods carry them on. Fields has
 * to run before those, because until then a row holds only its defaults. The two abstract answers
 * give both modes one layout and one Apply, to which each mode adds its own type.
 */
using Versus;

namespace Net;

/// <summary>An opponent that the league offers.</summary>
public sealed class OpponentRow : IFields
{
    public int slotIndex,
        accountID;
    public byte division;
    public string accountName = "";
    public int teamTID,
        power,
        nationTID;
    public long expPoint;
    public int winBonusPoint;
    /// <summary>
    /// Without this start value, a row that hasn't been read yet would hold whichever result the
    /// enum numbers 0.
    /// </summary>
    public MatchResult result = MatchResult.max;

    public void Fields(Wire w)
    {
        w.Byte(ref slotIndex).Int(ref accountID).Byte(ref division).Text(ref accountName);
        w.Int(ref teamTID).Int(ref power).Int(ref nationTID).Long(ref expPoint).Int(ref winBonusPoint).Byte(ref result);
    }
}

/// <summary>The two rewards of a pass rank: which are asked for, or which have been received.</summary>
public struct PassRewardRow(int passRankNo, byte passRewardType, bool free, bool premium) : IFields
{
    public int passRankNo = passRankNo;
    public byte passRewardType = passRewardType;
    public bool free = free,
        premium = premium;

    public void Fields(Wire w) => w.Int(ref passRankNo).Byte(ref passRewardType).Bool(ref free).Bool(ref premium);
}

/// <summary>A record mission's counter, and how many of its rewards have been claimed.</summary>
public struct RecordMissionRow(Versus.Mission.Type type, int recordValue, int rewardClass) : IFields
{
    public Versus.Mission.Type type = type;
    public int recordValue = recordValue,
        rewardClass = rewardClass;

    /// <summary>
    /// The type takes a full int here, unlike the enums in the other rows, which take a byte.
    /// </summary>
    public void Fields(Wire w) => w.Int(ref type).Int(ref recordValue).Int(ref rewardClass);
}

/// <summary>One row of a ranking.</summary>
public sealed class RankerRow : IFields
{
    public int rank,
        prevRank,
        gameIndex;
    byte division;
    public string name = "";
    public int teamID,
        power,
        nationID;
    public long userExp;
    public int rankPoint;

    public void Fields(Wire w)
    {
        w.Int(ref rank).Int(ref prevRank).Int(ref gameIndex).Byte(ref division).Text(ref name);
        w.Int(ref teamID).Int(ref power).Int(ref nationID).Long(ref userExp).Int(ref rankPoint);
    }

    /// <summary>
    /// Copies the row through the setters into a new Rank at each call, so a caller may keep or
    /// change the result without touching the row.
    /// </summary>
    public Rank ToRank()
    {
        var row = new Rank();
        row.SetRank(rank);
        row.SetPrevRank(prevRank);
        row.SetGameIndex(gameIndex);
        row.SetDivision(division);
        row.SetName(name);
        row.SetTeamID(teamID);
        row.SetPower(power);
        row.SetNationID(nationID);
        row.SetUserExp(userExp);
        row.SetRankPoint(rankPoint);
        return row;
    }
}

/// <summary>The answer of either mode with its season's statistics.</summary>
public abstract class VersusRecordAnswer : Answer
{
    /// <summary>For batters too, who use only the first 15.</summary>
    const int counterCount = 18;

    public sealed class PlayerRow : IFields
    {
        /// <summary>See <see cref="Record.MakeKey"/>.</summary>
        public long key;
        /// <summary>
        /// Starts as 18 zeros, the same number that Fields passes to Rows, so each index has a
        /// value even before anything is read.
        /// </summary>
        public List<int> counters = [.. new int[counterCount]];

        /// <summary>
        /// A player's counter has two bytes, room for 0 to 65535, whereas the team totals below
        /// travel as ints.
        /// </summary>
        public void Fields(Wire w) => w.Long(ref key).Rows(ref counters, counterCount, static (w, ref value) => w.UShort(ref value));
    }

    public sealed class MatchRow : IFields
    {
        public int accountID;
        byte divisionID;
        public string accountName = "";
        public int userTeamID,
            nationTID;
        public long expPoint;
        public MatchResult matchResult;
        public int awayScore,
            homeScore,
            getPoint;

        public void Fields(Wire w)
        {
            w.Int(ref accountID).Byte(ref divisionID).Text(ref accountName).Int(ref userTeamID).Int(ref nationTID).Long(ref expPoint);
            w.Byte(ref matchResult).Int(ref awayScore).Int(ref homeScore).Int(ref getPoint);
        }

        public Record.RecentMatch ToRecentMatch()
        {
            var match = new Record.RecentMatch();
            match.SetAccount(accountID, accountName, nationTID, expPoint);
            match.SetDivisionID(divisionID);
            match.SetUserTeamID(userTeamID);
            match.SetMatchResult(matchResult);
            match.SetAwayScore(awayScore);
            match.SetHomeScore(homeScore);
            match.SetPoint(getPoint);
            return match;
        }
    }

    /// <summary>
    /// The position in these lists is the record type, so their order carries meaning and they
    /// mustn't be sorted or shortened.
    /// </summary>
    public List<int> teamPitching = [.. new int[counterCount]],
        teamBatting = [.. new int[counterCount]];
    public List<PlayerRow> pitchers = [],
        batters = [];
    public List<MatchRow> recent = [];

    public override void Fields(Wire w)
    {
        w.Rows(ref teamPitching, counterCount, static (w, ref value) => w.Int(ref value));
        w.Rows(ref teamBatting, counterCount, static (w, ref value) => w.Int(ref value));
        w.LongList(ref pitchers).LongList(ref batters).List(ref recent);
    }

    /// <summary>
    /// Replaces the whole record with this answer. Each list is cleared before its rows are added,
    /// or a second answer would pile its rows onto those of the first. The caller's teamTID goes
    /// into each pitcher and batter record, because the rows don't carry a team of their own.
    /// </summary>
    public void Apply(Record record, int teamTID)
    {
        // The team totals belong to no single player, so they are built with key 0 by the same
        // helpers as the players' rows.
        record.SetTeamPitcherRecord(Pitching(0, teamPitching));
        record.SetTeamBatterRecord(Batting(0, teamBatting));
        record.ClearPitcherRecords();
        pitchers.ForEach(row => record.AddPitcherRecord(Pitching(row.key, row.counters)));
        record.ClearBatterRecords();
        batters.ForEach(row => record.AddBatterRecord(Batting(row.key, row.counters)));
        record.ClearRecentMatchs();
        recent.ForEach(row => record.AddRecentMatch(row.ToRecentMatch()));

        // Turns a list of counters into a record by taking each index as the type: a 7 at index 3
        // becomes SetRecord((PitcherRecord.Type)3, 7). The card's number isn't sent separately but
        // derived from the key.
        PitcherRecord Pitching(long key, List<int> counters)
        {
            var pitched = new PitcherRecord(key, Record.CardTIDOf(key), teamTID);
            foreach (var (type, value) in counters.Index())
                pitched.SetRecord((PitcherRecord.Type)type, value);
            return pitched;
        }

        // Walks the list as Pitching does, but casts the index to BatterRecord.Type, so the same
        // position is read by another enum.
        BatterRecord Batting(long key, List<int> counters)
        {
            var batted = new BatterRecord(key, Record.CardTIDOf(key), teamTID);
            foreach (var (type, value) in counters.Index())
                batted.SetRecord((BatterRecord.Type)type, value);
            return batted;
        }
    }
}

/// <summary>The answer of either mode to a request for tickets.</summary>
public abstract class TicketRefillAnswer : Answer
{
    public int ticketItemID,
        addCount;

    /// <summary>Until the next ticket; 0 when none is to come.</summary>
    public int refillSec;

    public override void Fields(Wire w) => w.Int(ref ticketItemID).Int(ref addCount).Int(ref refillSec);

    /// <summary>
    /// Adds the new tickets to the user's items and restarts the countdown. With addCount 2 and
    /// refillSec 600, two tickets are added and the timer is set to 600; with addCount 0, only the
    /// timer changes.
    /// </summary>
    public void Apply(TicketInfo tickets)
    {
        // Added, not set: the item is gone once its last ticket has been spent.
        if (addCount > 0)
            UserInfo.Inst.items.AddItem(ticketItemID, addCount);
        // Stands outside the condition so that the countdown follows the server even when no
        // ticket has been added.
        tickets.SetRefillTime(refillSec, isChecking: false);
    }
}

/// <summary>What a match against another manager has paid, and the user's totals after it.</summary>
public sealed class VersusGains : IFields
{
    /// <summary>
    /// The three gain fields are amounts from this one match, while gold, cash and expPoint are
    /// totals, to be set and not added.
    /// </summary>
    public long gainMoney,
        gainRecMoney,
        gainExp,
        gold,
        cash,
        expPoint;

    public void Fields(Wire w)
    {
        // The layout has one more long between gainRecMoney and gainExp. It has to pass through
        // the wire to keep the four values behind it in place, and what is read into it is
        // dropped.
        long unused = 0;
        w.Long(ref gainMoney).Long(ref gainRecMoney).Long(ref unused).Long(ref gainExp).Long(ref gold).Long(ref cash).Long(ref expPoint);
    }
}
