/*
 * Plays the user's game by simulation, with the waiting screen up from Enter to Exit. Simulate
 * builds both sides' player records, lets one frame pass, then goes to the result page, or back to
 * the hub when the simulation fails.
 */
using System.Collections;
using Match;

namespace Season;

/// <summary>Simulates the user's quick game under the waiting screen.</summary>
public sealed class SeasonMatchSimulScene(SeasonScene scene) : SubScene(scene, SceneType.MatchSimul)
{
    Routine? coObj;

    public override void Enter()
    {
        base.Enter();
        HideBars();
        WaitingUI.Active(true);
        coObj = scene.StartRoutine(Simulate());
    }

    IEnumerator Simulate()
    {
        var setUp = seasonMgr.matchDataMgr;
        foreach (var side in (FieldType[])[FieldType.Away, FieldType.Home])
            if (!Utility.BuildSeasonPlayerRecords(setUp, side, isSimul: true, isClone: false))
                Log.Broken();
        // The waiting screen is drawn before the game takes its frame.
        yield return null;
        // Cleared before GoTo, so that an Exit run by the page change doesn't stop the routine it
        // is called from.
        coObj = null;
        if (Utility.ApplySimulation(setUp))
            GoTo(Status.MatchResult, SceneType.MatchResult);
        else
            GoTo(Status.Playing, SceneType.SeasonMain);
    }

    public override void Exit()
    {
        WaitingUI.Active(false);
        coObj?.Stop();
        coObj = null;
    }

    public override bool Back() => true;
}
