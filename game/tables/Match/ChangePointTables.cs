/// <summary>Points that speak for another pitcher, the sums that matter and their chances in percent.</summary>
public enum PitcherChangePointDataType
{
    P_ChangePoint_SP,
    P_ChangePoint_RP,
    P_ChangePoint_CP,
    P_ChangePoint_Fatigue,
    P_ChangePoint_Inn,
    P_ChangePoint_Ball,
    P_ChangePoint_Out,
    P_ChangePoint_ER,
    P_ChangePoint_HIT,
    P_ChangePoint_HR,
    P_ChangePoint_Inn1,
    P_ChangePoint_Inn1Score,
    P_ChangePoint_Inn1Point,
    P_ChangePoint_Inn2,
    P_ChangePoint_Inn2Score,
    P_ChangePoint_Inn2Point,
    P_ChangePoint_Inn3,
    P_ChangePoint_Inn3Score,
    P_ChangePoint_Inn3Point,
    P_ChangePoint_1BaseRunner,
    P_ChangePoint_2BaseRunner,
    P_ChangePoint_3BaseRunner,
    P_ChangePoint_ChangePoint1,
    P_ChangePoint_ChangePoint2,
    P_ChangePoint_ChangePoint3,
    P_ChangePoint_ChangeProtage1,
    P_ChangePoint_ChangeProtage2,
    P_ChangePoint_ChangeProtage3,
    Max,
}

/// <summary>Points that speak for a pinch hitter, the sums that matter and their chances in percent.</summary>
public enum BatterChangePointDataType
{
    B_ChangePoint_Inn1,
    B_ChangePoint_Inn1Point,
    B_ChangePoint_Inn2,
    B_ChangePoint_Inn2Point,
    B_ChangePoint_Inn3,
    B_ChangePoint_Inn3Point,
    B_ChangePoint_AB1,
    B_ChangePoint_AB1Point,
    B_ChangePoint_AB2,
    B_ChangePoint_AB2Point,
    B_ChangePoint_AB3,
    B_ChangePoint_AB3Point,
    B_ChangePoint_SO,
    B_ChangePoint_Cond0,
    B_ChangePoint_Cond1,
    B_ChangePoint_Cond2,
    B_ChangePoint_Cond3,
    B_ChangePoint_Cond4,
    B_ChangePoint_ChangePoint1,
    B_ChangePoint_ChangePoint2,
    B_ChangePoint_ChangePoint3,
    B_ChangePoint_ChangeProtage1,
    B_ChangePoint_ChangeProtage2,
    B_ChangePoint_ChangeProtage3,
    Max,
}

/// <summary>Points that speak for a pinch runner, the sums that matter and their chances in percent.</summary>
public enum RunnerChangePointDataType
{
    R_ChangePoint_Inn1,
    R_ChangePoint_Inn1Score,
    R_ChangePoint_Inn1Point,
    R_ChangePoint_Inn2,
    R_ChangePoint_Inn2Score,
    R_ChangePoint_Inn2Point,
    R_ChangePoint_Inn3,
    R_ChangePoint_Inn3Score,
    R_ChangePoint_Inn3Point,
    R_ChangePoint_Inn4,
    R_ChangePoint_Inn4Score,
    R_ChangePoint_Inn4Point,
    R_ChangePoint_1BRunner,
    R_ChangePoint_2BRunner,
    R_ChangePoint_3BRunner,
    R_ChangePoint_ChangePoint1,
    R_ChangePoint_ChangePoint2,
    R_ChangePoint_ChangePoint3,
    R_ChangePoint_ChangeProtage1,
    R_ChangePoint_ChangeProtage2,
    R_ChangePoint_ChangeProtage3,
    Max,
}

/// <summary>Six rules of four numbers: inning, lead, change value, most players.</summary>
public enum DefenderChangePointDataType
{
    D_ChangePoint_Inn1,
    D_ChangePoint_Inn1Score,
    D_ChangePoint_Inn1Point,
    D_ChangePoint_Inn1PlayerCount,
    D_ChangePoint_Inn2,
    D_ChangePoint_Inn2Score,
    D_ChangePoint_Inn2Point,
    D_ChangePoint_Inn2PlayerCount,
    D_ChangePoint_Inn3,
    D_ChangePoint_Inn3Score,
    D_ChangePoint_Inn3Point,
    D_ChangePoint_Inn3PlayerCount,
    D_ChangePoint_Inn4,
    D_ChangePoint_Inn4Score,
    D_ChangePoint_Inn4Point,
    D_ChangePoint_Inn4PlayerCount,
    D_ChangePoint_Inn5,
    D_ChangePoint_Inn5Score,
    D_ChangePoint_Inn5Point,
    D_ChangePoint_Inn5PlayerCount,
    D_ChangePoint_Inn6,
    D_ChangePoint_Inn6Score,
    D_ChangePoint_Inn6Point,
    D_ChangePoint_Inn6PlayerCount,
    Max,
}

/// <summary>When the computer thinks of another pitcher.</summary>
public sealed class PitcherChangePointTBL : ConstTable<PitcherChangePointTBL, PitcherChangePointDataType>
{
    PitcherChangePointTBL() { }

    protected override string missing => "[TBL] {0} : rule({1}) find failed!";
}

/// <summary>When the computer thinks of a pinch hitter.</summary>
public sealed class BatterChangePointTBL : ConstTable<BatterChangePointTBL, BatterChangePointDataType>
{
    BatterChangePointTBL() { }

    protected override string missing => "[TBL] {0} : rule({1}) find failed!";
}

/// <summary>When the computer thinks of a pinch runner. Its file may be of any length.</summary>
public sealed class RunnerChangePointTBL : ConstTable<RunnerChangePointTBL, RunnerChangePointDataType>
{
    RunnerChangePointTBL() { }

    protected override int maxData => 0;

    protected override bool AddLine(Cells cells)
    {
        AddData(cells.Float());
        return true;
    }
}

/// <summary>When the computer thinks of defensive substitutions.</summary>
public sealed class DefenderChangePointTBL : ConstTable<DefenderChangePointTBL, DefenderChangePointDataType>
{
    DefenderChangePointTBL() { }

    protected override string missing => "[TBL] {0} : rule({1}) find failed!";
}
