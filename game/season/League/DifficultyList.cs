namespace Season;

/// <summary>The difficulties on offer for a new season.</summary>
public sealed class DifficultyList(int capacity)
{
    public record struct Unit(int diff, int playCount, int vectoryCount, bool isOpen, bool isNew);

    public readonly List<Unit> units = new(Math.Max(4, capacity));

    public int myTeamPower { get; private set; }

    /// <summary>The difficulty that fits the user's team, open or not; 0 when none does.</summary>
    public int recommendDifficulty { get; private set; }

    /// <summary>The best of the open ones: it is preselected, and what the user is advised to play.</summary>
    public int setRecommendDifficulty { get; private set; }

    public void Add(int diff, bool isOpen, int playCount, int vectoryCount, bool isNew) =>
        units.Add(new(diff, playCount, vectoryCount, isOpen, isNew));

    public void Clear() => units.Clear();

    public void Recommend(int myTeamPower)
    {
        this.myTeamPower = myTeamPower;
        var fitting = units.FindAll(Fits);
        recommendDifficulty = fitting.LastOrDefault().diff;
        setRecommendDifficulty = fitting.FindLast(IsOpen).diff;
        if (setRecommendDifficulty < 1)
            setRecommendDifficulty = units.FindLast(IsOpen).diff;

        bool Fits(Unit unit) =>
            SeasonDifficultyTBL.GetData(unit.diff) is { } row && row.minTeamPower <= myTeamPower && myTeamPower <= row.maxTeamPower;

        static bool IsOpen(Unit unit) => unit.isOpen || unit.isNew;
    }
}
