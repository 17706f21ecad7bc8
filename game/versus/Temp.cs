/// <summary>
/// Answers each lookup with no result: null for grade data, -1 for ranks.
/// </summary>
public class PvPActionGradeTBL { public class D { public string imageName=""; public int gradeStringID, fxCode; } public static D? GetData(int a, int b) => null; }
public class PvPSimulSeasonPassRewardTBL { public static int GetRank(int a, int b) => -1; }
