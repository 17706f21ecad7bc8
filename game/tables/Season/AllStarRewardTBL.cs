/// <summary>What the all-star game pays at a difficulty.</summary>
public sealed class AllStarRewardData(Cells c)
{
    public enum Type
    {
        /// <summary>
        /// Rows give the result by number, so these values must agree with the table.
        /// </summary>
        Win = 1,
        Lose = 2,
    }

    public readonly int diff = c.Int();
    public readonly Type type = c.EnumByNumber<Type>();
    public readonly MoneyType money = c.EnumByNumber<MoneyType>();
    public readonly int value = c.Int();
}

/// <summary>The rewards of the all-star game.</summary>
public sealed class AllStarRewardTBL : ListTable<AllStarRewardTBL, AllStarRewardData>
{
    AllStarRewardTBL() { }

    protected override AllStarRewardData Read(Cells c) => new(c);

    /// <summary>
    /// The type comes as a plain number and is compared as one; the cast at the end only lets the
    /// message show its name. The first matching row is returned, null if none.
    /// </summary>
    public static AllStarRewardData? GetData(int difficulty, int type) =>
        Find(
            row => row.diff == difficulty && (int)row.type == type,
            "({1}) type({2}) reward is not exists!",
            difficulty,
            (AllStarRewardData.Type)type
        );
}
