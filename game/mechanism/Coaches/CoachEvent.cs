namespace Tarq.Mechanism;

/// <summary>The base number of a coach's motion; the animator gets it plus a variant.</summary>
public enum CoachEvent
{
    Ready,
    FoulBall = 100,
    Fair = 150,
    RunnerReach = 200,
    RunnerOut = 230,
    DeadHeat = 250,
    Regret = 260,
    DefenderThrow = 400,
    RunnerRun = 500,
    JudgeRun = 550,
    RunnerStop = 580,
    RunnerReturn = 630,
    PushRunner = 660,
    LoseBall = 700,
    TurnEnd = 800,
    Move = 1000,
}

/// <summary>A coach's posture.</summary>
public enum CoachReadyType
{
    Stand,
    Bend,
    Kneel,
}
