using Net;

namespace TeamManage;

/// <summary>The pages of team management.</summary>
public enum SceneType
{
    BatterLineup,
    PitcherLineup,
    PlayerInven,
    PlayerGrowth,
    PlayerEnchant,
    PlayerTraining,
    PlayerPotential,
    PlayerTrade,
    TeamDeck,
    Max,
}

/// <summary>What an answer asks of the current page.</summary>
public enum RefreshID
{
    RefreshLineup,
    RefreshInven,
    RefreshLock,
    OpenEnchantResultBox,
    OpenEnchantFx,
    OpenEnchantFxFail,
    OpenEnchantFxRestore,
    OpenTrainingResultBox,
    TrainingReset,
    PotentialOpen,
    PotentialChange,
    PotentialGrowth,
    TEAMDECK_UPDATE,
    TEAMDECK_RELEASE,
    TRADE_LOAD,
    TRADE_START,
    TRADE_CHANGE,
    TRADE_RESULT,
}

/// <summary>The popups' slots follow those of the pages. Each has the layout of its name.</summary>
public enum PopupType
{
    LineupChange = SceneType.Max,
    PlayerDetail,
    PlayerGrowSelect,
    BatterOrderChange,
    TotalPower,
    InvenAddCount,
    PlayerRemove,
    AutoLineup,
    PlayerEnchantItem,
    PlayerEnchant,
    PlayerTrainingOption,
    PlayerTrainingReset,
    PotentialChange,
    PotentialGrowth,
    TeamDeckSelect,
    Max,
}

public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=green>[TeamManage]</color>";
}
