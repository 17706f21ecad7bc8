/*
 * Stores a player's counters in one int array, with a slot for each value of the enum E below
 * RecordMax, beside the IDs and card data. R is the derived class itself, so that Add, CopyTo and
 * the comparers take records of the same kind. Access by type goes through GetRecord and
 * SetRecord, which guard the index, while Add and CopyTo work on the arrays directly. Derived
 * classes extend Reset and CopyTo with their own fields and build their rankings from Most, Least
 * and Or.
 */
using System.Runtime.CompilerServices;

/// <summary>A player's counters for a match, a season or a team. None is ever below 0.</summary>
public abstract class CountRecord<R, E>(long uniqueID, int cardTID, int teamTID) : IRecord, IRecCardInfo
    where R : CountRecord<R, E>
    where E : struct, Enum
{
    /// <summary>
    /// A static field of a generic class exists once per pair of R and E, so batters and pitchers
    /// have their own sizes. An enum without RecordMax makes this throw when the class is first
    /// used.
    /// </summary>
    static readonly int max = Convert.ToInt32(Enum.Parse<E>("RecordMax"));

    protected readonly int[] record = new int[max];

    public long uniqueID { get; private set; } = uniqueID;
    public int cardTID { get; private set; } = cardTID;
    public int teamTID { get; private set; } = teamTID;
    public abstract RecordType recordType { get; }
    public int position { get; protected set; } = -1;

    /// <summary>When he came into the match; 0 when he did not.</summary>
    public int order { get; protected set; }
    public int enchant { get; private set; }
    public int potential { get; private set; }

    public bool isGamePlay => order > 0;
    public abstract string cardInfo { get; }

    public int this[E type]
    {
        get => GetRecord(type);
        set => SetRecord(type, value);
    }

    public void SetRecord(E type, int value)
    {
        // Reads the enum as an int without boxing, which requires that E has int as its underlying
        // type.
        int i = Unsafe.As<E, int>(ref type);
        // As a uint a negative index becomes huge, so one comparison covers both ends. A type out
        // of range is ignored.
        if ((uint)i < (uint)max)
            record[i] = Math.Max(0, value);
    }

    /// <summary>
    /// The sum is clamped, not the step: 3 plus -5 gives 0.
    /// </summary>
    public void AddRecord(E type, int value) => SetRecord(type, GetRecord(type) + value);

    public int GetRecord(E type)
    {
        int i = Unsafe.As<E, int>(ref type);
        return (uint)i < (uint)max ? record[i] : 0;
    }

    public virtual void Reset()
    {
        Array.Clear(record);
        order = enchant = potential = 0;
    }

    /// <summary>
    /// Only counters are summed; this record keeps its own IDs, position and order.
    /// </summary>
    public void Add(R other)
    {
        for (int i = 0; i < max; i++)
            record[i] = Math.Max(0, record[i] + other.record[i]);
    }

    public virtual void CopyTo(R target)
    {
        (target.uniqueID, target.cardTID, target.teamTID) = (uniqueID, cardTID, teamTID);
        (target.position, target.order, target.enchant, target.potential) = (position, order, enchant, potential);
        record.CopyTo(target.record, 0);
    }

    public void SetTeamTID(int teamTID) => this.teamTID = teamTID;

    public void SetBaseInfo(int position) => this.position = position;

    public void SetCardInfo(int enchant, int potential) => (this.enchant, this.potential) = (enchant, potential);

    protected string Text(string head, int info1, int info2, int info3) =>
        $"{head} :\tID( {uniqueID}/{cardTID}/{teamTID} )\tINF( {info1}/{info2}/{info3} )\tREC( {string.Concat(record.Select(static n => $"{n:D2}, "))})";

    // The lower one stands first. Most and Least order by a counter or a figure.
    protected static int Most(R left, R right, E type) => right.GetRecord(type).CompareTo(left.GetRecord(type));

    /// <summary>
    /// Swapping the two sides turns the order round.
    /// </summary>
    protected static int Least(R left, R right, E type) => Most(right, left, type);

    /// <summary>
    /// For figures that are worked out, such as AVG, rather than stored in a slot.
    /// </summary>
    protected static int Most<V>(V left, V right)
        where V : IComparable<V> => right.CompareTo(left);

    protected static int Least<V>(V left, V right)
        where V : IComparable<V> => left.CompareTo(right);

    /// <summary>
    /// Both results are worked out before the call; the second counts only when the first is a tie.
    /// </summary>
    protected static int Or(int first, int second) => first != 0 ? first : second;

    // Nothing in the game uses this.

    public static int CompareByTeam(R left, R right) => Least(left.teamTID, right.teamTID);
}
