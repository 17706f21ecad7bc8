/// <summary>Swing, bunt, foul and hit values of an average batter.</summary>
public sealed class DefaultBatterTBL : ConstTable<DefaultBatterTBL, DefaultBatterData>
{
    DefaultBatterTBL() { }
}

/// <summary>Control, stamina and release values of an average pitcher.</summary>
public sealed class DefaultPitcherTBL : ConstTable<DefaultPitcherTBL, DefaultPitcherData>
{
    DefaultPitcherTBL() { }
}

/// <summary>Catching, running and throwing values of an average fielder.</summary>
public sealed class DefaultDefenderTBL : ConstTable<DefaultDefenderTBL, DefaultDefenderData>
{
    DefaultDefenderTBL() { }
}

/// <summary>The limits of stats, the strike zone and the distances that grade a pitch or a hit.</summary>
public sealed class DefaultCommonTBL : ConstTable<DefaultCommonTBL, DefaultCommonData>
{
    DefaultCommonTBL() { }
}

/// <summary>Running speeds, delays and checks of an average runner; the first two cells of a line are notes.</summary>
public sealed class DefaultRunnerConstTBL : ConstTable<DefaultRunnerConstTBL, DefaultRunnerConstType>
{
    DefaultRunnerConstTBL() { }

    protected override int Column => 2;
}

/// <summary>What a batter's stats add to the values of an average one.</summary>
public sealed class AddBatterTBL : ConstTable<AddBatterTBL, AddBatterData>
{
    AddBatterTBL() { }
}

/// <summary>What a pitcher's stats add to the values of an average one.</summary>
public sealed class AddPitcherTBL : ConstTable<AddPitcherTBL, AddPitcherData>
{
    AddPitcherTBL() { }
}

/// <summary>What a fielder's stats add to the values of an average one.</summary>
public sealed class AddDefenderTBL : ConstTable<AddDefenderTBL, AddDefenderData>
{
    AddDefenderTBL() { }
}

/// <summary>What a runner's stats add to the values of an average one.</summary>
public sealed class AddRunnerConstTBL : ConstTable<AddRunnerConstTBL, AddRunnerConstType>
{
    AddRunnerConstTBL() { }

    protected override string File => "AddRunner";
}

/// <summary>Numbers that the running match, its screens and the season share.</summary>
public sealed class IngameCommonTBL : ConstTable<IngameCommonTBL, IngameCommonData>
{
    IngameCommonTBL() { }
}

/// <summary>Decisions and errors of the fielders.</summary>
public sealed class AIDefenseConstTBL : ConstTable<AIDefenseConstTBL, AIDefenseConstantsType>
{
    AIDefenseConstTBL() { }

    protected override bool OneLine => true;
}

/// <summary>The limits within which two players' stats work on each other.</summary>
public sealed class CorrectionStatValueTBL : ConstTable<CorrectionStatValueTBL, CorrectionStatValueData>
{
    CorrectionStatValueTBL() { }
}

/// <summary>How much a batted ball slices.</summary>
public sealed class SliceBattedBallTBL : ConstTable<SliceBattedBallTBL, SliceBattedBallData>
{
    SliceBattedBallTBL() { }

    protected override bool OneLine => true;
}
