using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Names the chosen pitch, beside the strike zone.</summary>
public sealed class PitchSelected : StatePanel
{
    /// <summary>Meters below the middle of the zone, clear of the lowest target.</summary>
    const float drop = 0.52f;

    public PitchLabel label = null!;

    public void OnSelected(PitchType type)
    {
        if (pitcher?.playerBase.GetPitch((int)type) is { } pitch)
            label.Show(pitch);
    }

    public void Reposition()
    {
        PlaceAt(this, zoneOnScreen);
        PlaceAt(label, GameUtil.GameWorldToScreen(MatchUtility.strikeZoneCenter - Vector3.UnitY * drop));
    }

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.ThrowRelease || state == GameStateType.Ready2Hit && gameMgr.isCatcherLead;

    public override void OnEnter(GameStateType state)
    {
        Reposition();
        SetActive(state);
    }
}
