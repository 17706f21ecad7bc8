/*
 * Walks a user from the ranked hub into a live match and takes a look at each state worth seeing.
 * LookAt waits for a state, lets it settle and then looks, so the states must be named in the
 * order in which the match reaches them. From the idle warning on, the user does nothing until the
 * match is played for him.
 */
using Bench.Relay;
using Match;
using static Match.GameStateType;

namespace Tests.LiveMatches;

/// <summary>From the ranked hub into a live match against a computer manager: what only a live match shows.</summary>
public sealed class LiveMatchTour : Tour
{
    protected override void Go()
    {
        user.timeoutSeconds = 300;
        user.OpenRanked();
        user.WaitUntilGone("ActionWeekStartingUI");
        user.Press("VersusActionSceneUI/Play");
        // The cast is needed because a collection expression has no type of its own to loop over.
        foreach (var state in (GameStateType[])[StadiumInfo, DefenseLineupInfo, PitcherAdmission, PlayerCompare, Ready2Hit])
            LookAt(state);
        Match.Instance.OnBack();
        LookAt(Pause);
        Match.Instance.gameInterface!.OnUnPause();
        Match.Instance.gameInterface.OnPauseClose();
        LookAt(Ready2Hit);
        Match.Instance.match.SetGameState(Reconnect, true);
        LookAt(Reconnect);
        LookAt(BatterAdmission);
        user.Until("he is asked whether he is there", () => user.Sees("IdleWarningUI/Box"));
        user.Wait(1);
        Look("idle");
        user.Until("the user has been idle for long", static () => LiveClient.match!.isViewGame);
        LookAt(Throw, 0.2f);
        LookAt(ChangeInningEnd);
        LookAt(BatterAdmission);
    }

    void LookAt(GameStateType state, float after = 1)
    {
        user.Until($"{state} begins", () => LiveClient.state == state);
        user.Wait(after);
        Look($"{state}");
    }
}

public class LiveMatchPictures : TourPictures<LiveMatchTour>;
