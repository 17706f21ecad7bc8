/*
 * Shows the name and grade of the chosen pitch; OnSelected keeps the old label when there is no
 * pitcher or he lacks that pitch.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Names the chosen pitch, on the release gauge.</summary>
public sealed class PitchSelected : StatePanel
{
    public PitchLabel label = null!;

    public void OnSelected(PitchType type)
    {
        if (pitcher?.playerBase.GetPitch(type) is { } pitch)
            label.Show(pitch);
    }

    protected override bool IsShownIn(GameStateType state) =>
        state == GameStateType.ThrowRelease || state == GameStateType.Ready2Hit && gameMgr.isCatcherLead;
}
