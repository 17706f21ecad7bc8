/// <summary>A row that names a position; one whose text is no position is not valid.</summary>
public abstract class PositionRow<P>
    where P : struct, Enum
{
    public abstract P position { get; }

    int number => Convert.ToInt32(position);
    public bool isValid => number >= 0;

    public override string ToString() => $"{number}, {position}";

    /// <summary>The position that a table writes so: bases as 1B, 2B, 3B, all others by their name. None for any other text, which is logged.</summary>
    protected static P Parse(string text, string tail = "")
    {
        string name = text switch
        {
            "1B" => "FB",
            "2B" => "SB",
            "3B" => "TB",
            "FB" or "SB" or "TB" or "Max" or "None" => "",
            _ => text,
        };
        int at = Array.IndexOf(Enum.GetNames<P>(), name);
        if (at >= 0)
            return Enum.GetValues<P>()[at];
        Table.Log.Error("{0} is parsing failed! : {1}{2}", typeof(P).Name, text, tail);
        return (P)Enum.ToObject(typeof(P), -1);
    }
}

/// <summary>One row for each position, complete or refused.</summary>
public abstract class PositionTable<TBL, P, D> : ListTable<TBL, D>
    where TBL : PositionTable<TBL, P, D>
    where P : struct, Enum
    where D : PositionRow<P>
{
    protected override bool AddLine(Cells cells)
    {
        var row = Read(cells);
        if (row.isValid)
            AddData(row);
        else
            Table.Log.Break("{0} : data({1}) add failed!", this, row);
        return row.isValid;
    }

    public static D? GetData(P pos)
    {
        foreach (var row in Inst.datas)
            if (EqualityComparer<P>.Default.Equals(row.position, pos))
                return row;
        Missing("pos({1}, {2}) is not exists!", Convert.ToInt32(pos), pos);
        return null;
    }
}
