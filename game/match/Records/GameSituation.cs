/*
 * Stores the entries of the play log in the order in which they arrive and gives them sequence
 * numbers. Happend is where entries are added and numbered; Clone uses it too. The queries filter
 * by half inning and one further test, and sort by sequence number on request.
 */
namespace Match;

/// <summary>The play log of a match. Queries answer new lists of the stored entries.</summary>
public sealed class GameSituation(int capacity = 0)
{
    const int minCapacity = 16;

    public List<GameSituationInfo> lstInfo { get; } = new(Math.Max(minCapacity, capacity));

    /// <summary>The highest sequence number so far.</summary>
    int index { get; set; }
    public int count => lstInfo.Count;

    /// <summary>
    /// The position in the list, not the sequence number; outside the list the answer is null.
    /// </summary>
    public GameSituationInfo? this[int index] => lstInfo.ElementAtOrDefault(index);

    public void Initialize()
    {
        lstInfo.Clear();
        index = 0;
    }

    public void Destroy() => Initialize();

    /// <summary>Appends an entry, and numbers it unless it has a number.</summary>
    public void Happend(GameSituationInfo? info)
    {
        if (info == null)
            return;
        // Writes into the caller's object. An entry that brings a number keeps it, and the count
        // goes on from the highest: after 1, 2 and 7 the next is 8.
        if (info.sequence <= 0)
            info.sequence = index + 1;
        index = Math.Max(index, info.sequence);
        lstInfo.Add(info);
    }

    /// <summary>
    /// Needed when numbered entries arrive out of order, as they are simply appended.
    /// </summary>
    public void Sort() => lstInfo.Sort(GameSituationInfo.CompareBySequence);

    public GameSituation Clone()
    {
        // The count is copied too, so that the clone goes on numbering where this log stands.
        var copy = new GameSituation(count) { index = index };
        foreach (var info in lstInfo)
            copy.Happend(info.Clone());
        return copy;
    }

    public List<GameSituationInfo> GetListByInning(int inning, InningType inningType) =>
        Query(inningType, true, info => info.inning == inning);

    public List<GameSituationInfo> GetListByCardTID(int cardTID, InningType inningType, bool sort) =>
        Query(inningType, sort, info => info.cardTID == cardTID);

    public List<GameSituationInfo> GetListByType(GameSituationType type, InningType inningType, bool sort) =>
        Query(inningType, sort, info => info.situation == type);

    public List<GameSituationInfo> GetListBy(int cardTID, GameSituationType type, InningType inningType, bool sort) =>
        Query(inningType, sort, info => info.cardTID == cardTID && info.situation == type);

    List<GameSituationInfo> Query(InningType inningType, bool sort, Predicate<GameSituationInfo> match)
    {
        // The list is new but its entries are the log's own, so changing one changes the log.
        // Unsorted, they stay in the order of the log.
        var found = lstInfo.FindAll(info => info.inningType == inningType && match(info));
        if (sort)
            found.Sort(GameSituationInfo.CompareBySequence);
        return found;
    }

    // Nothing in the game uses this.

    public GameSituationInfo? FindFromDesc(int cardTID, InningType inningType) =>
        lstInfo.FindLast(info => info.cardTID == cardTID && info.inningType == inningType);
}
