using Tarq.Mechanism;
using static Match.GameStateType;

namespace Match;

// The user leaves, or the program ends.
partial class GameManager
{
    /// <summary>In game seconds. Even a home run's celebration is over by then.</summary>
    const float longestTurnEnd = 60;

    static bool IsCalled(GameStateType state) =>
        state is ThrowEnd or HomeRun or HomeRunDugout or RunBattedIn or Score or GoodBye_HomeRun or TurnEnd;

    /// <summary>
    /// What has been called is reported at the end of its turn, which therefore comes at once. A play that still runs doesn't count. In
    /// a live match the referee knows the score.
    /// </summary>
    public void FinishTurn()
    {
        if (isNetworkGame || Instance.isLoading || !IsCalled(GetGameState()))
            return;
        bool wasPaused = gameInfo.pause;
        gameInfo.pause = false;
        PlayEngine.UnPause();
        // The sounds of the whole time would be heard at once.
        gameSound.Destroy();
        float end = Clock.fixedTime + longestTurnEnd;
        World.RunAhead(() => IsCalled(GetGameState()) && Clock.fixedTime < end);
        gameInfo.pause = wasPaused;
    }
}
