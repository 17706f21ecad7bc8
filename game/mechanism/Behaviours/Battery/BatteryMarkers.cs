namespace Tarq.Mechanism;

// These only mark their state machines; like every player behaviour they hold the body still.

public sealed class PlayerPitcherStateDefense() : PlayerStateMachineBase("DEFENDER.PITCHER.P_DEFENCE");

public sealed class PlayerPitcherStateSituation() : PlayerStateMachineBase("DEFENDER.PITCHER.P_SITUATION");

public sealed class PlayerPitcherStateWait() : PlayerStateMachineBase("DEFENDER.PITCHER.P_WAIT");

public sealed class PlayerCatcherDefense() : PlayerStateMachineBase("DEFENDER.CATCHER.C_DEFENCE");

public sealed class PlayerCatcherSituationSO() : PlayerStateMachineBase("DEFENDER.CATCHER.C_SITUATION.C_SO");

public sealed class PlayerCatcherStateCatch() : PlayerStateMachineBase("DEFENDER.CATCHER.C_CATCH");
