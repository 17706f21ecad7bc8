using Tarq.Mechanism;
using static Match.GameStateType;

namespace Match;

// The user leaves, or the program ends.
partial class GameManager
{
    /// <summary>In game seconds. Even an inside-the-park home run with its celebration is over by then.</summary>
    const float longestTurn = 90;

    /// <summary>
    /// Something has happened in this turn that its report has still to tell. The pitch counts from the pitcher's first move on, and a
    /// user's own pitch as soon as he has let go of the gauge, since he knows by then how good it will be.
    /// </summary>
    bool isTurnOpen => GetGameState() == ThrowWait ? defenseTeam.isControl : IsInTurn(GetGameState());

    static bool IsInTurn(GameStateType state) =>
        state
            is ThrowWait
                or ThrowStart
                or Throw
                or Hit
                or ThrowEnd
                or ThrowWildPitch
                or NotOut
                or Hold
                or Control
                or HomeRun
                or HomeRunDugout
                or RunBattedIn
                or Score
                or GoodBye_HomeRun
                or TurnEnd;

    /// <summary>
    /// Plays the turn to its end at once, so that nobody takes a play back by leaving the match. The computer does what the user would
    /// still have to do; a batter who hasn't swung takes the pitch. In a live match the referee knows the score.
    /// </summary>
    public void FinishPlay()
    {
        if (isNetworkGame || Instance.isLoading || !isTurnOpen)
            return;
        bool wasPaused = gameInfo.pause;
        gameInfo.pause = false;
        PlayEngine.UnPause();
        // The sounds of a whole play would be heard at once.
        gameSound.Destroy();
        if (!isHomerunDerby)
            LetComputerFinish();
        float end = Clock.fixedTime + longestTurn;
        World.RunAhead(() => IsInTurn(GetGameState()) && Clock.fixedTime < end);
        gameInfo.pause = wasPaused;
        if (IsInTurn(GetGameState()))
            Log.Error("the turn did not end before the match was left : {0}", GetGameState());
    }

    void LetComputerFinish()
    {
        bool hasRunners = attackTeam.isControl,
            hasFielders = defenseTeam.isControl;
        awayTeam.controlType = homeTeam.controlType = ControlType.AI;
        RefreshControlType();
        TakeOverPlay(hasRunners, hasFielders);
    }
}
