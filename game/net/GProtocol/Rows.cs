namespace Net;

/// <summary>An item and how many of it.</summary>
public struct ItemRow(int itemTID, int count) : IFields
{
    public int itemTID = itemTID,
        count = count;

    public void Fields(Wire w) => w.Int(ref itemTID).Int(ref count);
}

/// <summary>A pair of numbers that the client takes no notice of.</summary>
public struct PairRow : IFields
{
    public int first,
        second;

    public void Fields(Wire w) => w.Int(ref first).Int(ref second);
}

/// <summary>One training step of a card.</summary>
public sealed class TrainingRow : IFields
{
    const int statCount = (int)PlayerStat.Max;

    public long cardUID;
    public int noStep;
    public PlayerBase.Training.State state = PlayerBase.Training.State.None;
    public List<(byte type, byte value)> stats = [];

    public void Fields(Wire w) =>
        w.Long(ref cardUID)
            .Byte(ref noStep)
            .List(ref stats, static (w, ref stat) => w.Byte(ref stat.type).Byte(ref stat.value))
            .Byte(ref state);

    public void Apply(User.Team.Players players)
    {
        // A row with a stat that doesn't exist is skipped.
        if (stats.Exists(static stat => stat.type >= statCount))
            return;
        var values = new int[statCount];
        foreach (var (type, value) in stats)
            values[type] = value;
        players.FindCard(cardUID)?.SetTrainingStepValue(noStep, state, values);
    }
}

/// <summary>How far one stat of a card has grown, and can grow.</summary>
public sealed class PotentialRow : IFields
{
    public long cardUID;
    public PlayerStat type;
    public int curStep,
        maxStep;

    public void Fields(Wire w) => w.Long(ref cardUID).Byte(ref type).Byte(ref curStep).Byte(ref maxStep);

    public void Apply(User.Team.Players players)
    {
        if (type < PlayerStat.Max)
            players.FindCard(cardUID)?.SetPotentialStatUnit(type, maxStep, curStep);
    }
}

/// <summary>A place in a line-up and the card that has it.</summary>
public class LineupRow : IFields
{
    public long nCardUID;
    public int btLineUpIndex;
    public PlayerPosition btLineUpPosition;

    public virtual void Fields(Wire w) => w.Long(ref nCardUID).Byte(ref btLineUpIndex).Byte(ref btLineUpPosition);

    public void Apply(User.Team team, bool isWithDH, bool log) =>
        team.roster.ApplyLineup(btLineUpIndex, btLineUpPosition, team.players.FindCard(nCardUID), isWithDH, log);
}

/// <summary>The same with the number of its roster, of which there is only one.</summary>
public sealed class RosterLineupRow : LineupRow
{
    byte rosterNo = 1;

    public override void Fields(Wire w)
    {
        w.Byte(ref rosterNo);
        base.Fields(w);
    }
}
