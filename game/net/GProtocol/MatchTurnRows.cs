/*
 * Moves the state of a running match between GameKeeper and the wire: score, count, runners and
 * record totals after a turn, the half inning that begins, and the substitutions asked for and
 * kept. Each type names its values by ref in Fields, and the order and width of those calls are
 * the message layout, so both ends have to agree on them. The static Of methods take a snapshot of
 * the keeper or of a change list. Nothing here writes back to the keeper.
 */
using Match;

namespace Net;

/// <summary>Where a match stands after a turn, and the counters that the turn has changed.</summary>
public sealed class TurnReport : IFields
{
    /// <summary>A counter's new total.</summary>
    public struct Total(int cardTID, int type, int value) : IFields
    {
        public int cardTID = cardTID,
            type = type,
            value = value;

        /// <summary>
        /// The type and the value get one byte each, which has room for 0 to 255, while the card's
        /// number keeps a full int.
        /// </summary>
        public void Fields(Wire w) => w.Int(ref cardTID).Byte(ref type).Byte(ref value);
    }

    public int playInningScore;
    public int batterIndex;
    public int outCount,
        strikeCount,
        ballCount;

    // Of the fielding side's pitcher.
    public int pitchCount,
        staminaScale;
    public int winPitcherTID,
        losePitcherTID,
        savePitcherTID;
    public BaseRunners runners;
    public List<Total> awayPitching = [],
        awayBatting = [],
        homePitching = [],
        homeBatting = [];

    public void Fields(Wire w)
    {
        // Moving or resizing one call here shifts each value behind it, and the other end would
        // then read the wrong fields.
        w.UShort(ref playInningScore).Byte(ref batterIndex).Byte(ref outCount).Byte(ref strikeCount).Byte(ref ballCount);
        w.UShort(ref pitchCount).Int(ref staminaScale).Int(ref winPitcherTID).Int(ref losePitcherTID).Int(ref savePitcherTID);
        w.Row(ref runners).List(ref awayPitching).List(ref awayBatting).List(ref homePitching).List(ref homeBatting);
    }

    /// <summary>
    /// Reads the keeper as it stands at the call, so the turn has to be entered in the keeper
    /// first.
    /// </summary>
    public static TurnReport Of(GameKeeper keeper) =>
        new()
        {
            playInningScore = keeper.playInningScore,
            batterIndex = keeper.batterIndex,
            outCount = keeper.outCount,
            strikeCount = keeper.strikeCount,
            ballCount = keeper.ballCount,
            pitchCount = keeper.pitchCount,
            staminaScale = keeper.staminaScale,
            winPitcherTID = keeper.winPitcherTID,
            losePitcherTID = keeper.losePitcherTID,
            savePitcherTID = keeper.savePitcherTID,
            runners = new()
            {
                first = keeper.runner_01Base,
                second = keeper.runner_02Base,
                third = keeper.runner_03Base,
            },
            awayPitching = Totals(keeper.awayTeamData.pitcherRecords),
            awayBatting = Totals(keeper.awayTeamData.batterRecords),
            homePitching = Totals(keeper.homeTeamData.pitcherRecords),
            homeBatting = Totals(keeper.homeTeamData.batterRecords),
        };

    /// <summary>
    /// Nothing is filtered or compared here: each record in the list gives one Total in the same
    /// order, and an empty list gives an empty one. The numbers are copied, so a record that
    /// changes later leaves the report as it was.
    /// </summary>
    static List<Total> Totals(List<xPlayerRecord> records) =>
        records.ConvertAll(static record => new Total(record.cardTID, record.recordType, record.recordValue));
}

/// <summary>The top or the bottom of an inning.</summary>
public struct HalfInning(InningType inningType, int inning) : IFields
{
    public InningType inningType = inningType;
    public int inning = inning;

    public void Fields(Wire w) => w.Byte(ref inningType).UShort(ref inning);
}

/// <summary>The half inning that begins, and the stamina of its pitcher.</summary>
public struct InningReport : IFields
{
    public HalfInning half;
    public int staminaScale;

    public void Fields(Wire w) => w.Row(ref half).Int(ref staminaScale);

    public static InningReport Of(GameKeeper keeper) =>
        new() { half = new(keeper.playInningType, keeper.playInning), staminaScale = keeper.staminaScale };
}

/// <summary>The substitutions that a side asks for.</summary>
public sealed class WantedChanges : IFields
{
    public FieldType fieldType;
    public List<(int outCardTID, int inCardTID)> changes = [];

    /// <summary>
    /// A tuple can't implement IFields, so the lambda gives the layout of one pair: the card that
    /// leaves, then the card that comes in.
    /// </summary>
    public void Fields(Wire w) =>
        w.Byte(ref fieldType).List(ref changes, static (w, ref change) => w.Int(ref change.outCardTID).Int(ref change.inCardTID));

    /// <summary>
    /// Keeps only the two card numbers of each change, in the order of the list.
    /// </summary>
    public static WantedChanges Of(FieldType fieldType, List<ChangeData> changeList) =>
        new() { fieldType = fieldType, changes = changeList.ConvertAll(static change => (change.outCardTID, change.inCardTID)) };
}

/// <summary>The substitutions that the server has kept.</summary>
public sealed class GrantedChanges : IFields
{
    public FieldType fieldType;
    public List<SubstitutionRow> changes = [];

    public void Fields(Wire w) => w.Byte(ref fieldType).List(ref changes);
}
