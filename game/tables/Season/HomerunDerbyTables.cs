/// <summary>How well the computer's hitters of a difficulty do in the derby.</summary>
public sealed class HomerunDerbyAIData(int difficulty)
{
    /// <summary>A band of ratings, ends included, and its chance of a home run in percent.</summary>
    public sealed class Random(Cells c)
    {
        public readonly int min = c.Int();
        public readonly int max = c.Int();
        public readonly int value = c.Int();

        /// <summary>
        /// Orders bands by their lower end only; bands with equal lower ends may come out in either
        /// order, as List.Sort is not stable.
        /// </summary>
        public static int Compare(Random left, Random right) => left.min.CompareTo(right.min);
    }

    public readonly int difficulty = difficulty;
    public readonly List<Random> randoms = [];

    public void Sort() => randoms.Sort(Random.Compare);
}

/// <summary>The computer's hitters in the home-run derby.</summary>
public sealed class HomerunDerbyAITBL : TableBase<HomerunDerbyAITBL>
{
    readonly Dictionary<int, HomerunDerbyAIData> datas = [];

    HomerunDerbyAITBL() { }

    protected override int Rows => datas.Count;

    protected override bool AddLine(Cells cells)
    {
        // Arguments are evaluated from left to right, so the difficulty is the first cell and the
        // band takes the three after it.
        AddData(cells.Int(), new(cells));
        return true;
    }

    protected override bool Loaded()
    {
        // Bands of a difficulty may stand anywhere in the file, so they are sorted once the rows
        // are in.
        SortData();
        return base.Loaded();
    }

    void SortData()
    {
        foreach (var row in datas.Values)
            row.Sort();
    }

    public override void Destroy() => datas.Clear();

    static void AddData(int difficulty, HomerunDerbyAIData.Random random)
    {
        if (!Inst.datas.TryGetValue(difficulty, out var row))
            Inst.datas.Add(difficulty, row = new(difficulty));
        row.randoms.Add(random);
    }

    /// <summary>
    /// The bands come sorted by their lower end; an unknown difficulty is reported and gives null.
    /// </summary>
    public static HomerunDerbyAIData? GetData(int difficulty)
    {
        if (Inst.datas.TryGetValue(difficulty, out var row))
            return row;
        Missing("{1} is not exists!", difficulty);
        return null;
    }
}

/// <summary>What the derby pays: for winning it, and for each home run that flies far enough.</summary>
public sealed class HomerunDerbyRewardData(Cells c)
{
    public enum Type
    {
        Winning = 1,
        HRCount = 2,
    }

    public readonly int diff = c.Int();
    public readonly Type type = c.EnumByNumber<Type>();
    public readonly int distance = c.Int();
    public readonly MoneyType money = c.EnumByNumber<MoneyType>();
    public readonly int value = c.Int();
}

/// <summary>The rewards of the home-run derby.</summary>
public sealed class HomerunDerbyRewardTBL : ListTable<HomerunDerbyRewardTBL, HomerunDerbyRewardData>
{
    /// <summary>
    /// The difficulty fills {1} and the type fills {2}.
    /// </summary>
    const string missing = "({1}) type({2}) reward is not exists!";

    HomerunDerbyRewardTBL() { }

    protected override HomerunDerbyRewardData Read(Cells c) => new(c);

    /// <summary>
    /// Only the first winning row of a difficulty counts; its distance is not looked at.
    /// </summary>
    public static HomerunDerbyRewardData? GetWinReward(int difficulty) =>
        Find(
            row => row.diff == difficulty && row.type == HomerunDerbyRewardData.Type.Winning,
            missing,
            difficulty,
            HomerunDerbyRewardData.Type.Winning
        );

    /// <summary>
    /// Gives a new list in table order, not sorted by distance, whose rows are the table's own. No
    /// match is reported and gives null, so a list returned has at least one row.
    /// </summary>
    public static List<HomerunDerbyRewardData>? GetDistanceRewardData(int difficulty)
    {
        var rows = Inst.datas.FindAll(row => row.diff == difficulty && row.type == HomerunDerbyRewardData.Type.HRCount);
        if (rows.Count > 0)
            return rows;
        Missing(missing, difficulty, HomerunDerbyRewardData.Type.HRCount);
        return null;
    }
}
