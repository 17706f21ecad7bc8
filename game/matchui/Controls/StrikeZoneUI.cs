using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The frame of the strike zone, and for the fielding side the place where the batter swung.</summary>
public sealed class StrikeZoneUI : StatePanel
{
    /// <summary>
    /// How far a full stick moves the bat and the pitch's target from the middle of the zone, in meters. Farther out the target would lie on
    /// buttons, and out of the catcher's reach.
    /// </summary>
    public const float batReach = 0.45f,
        pitchReach = 1.2f * batReach;
    const float swingBoxScale = 100;

    /// <summary>Resized instead of scaled, so that the lines keep their width.</summary>
    public RectTransform rt_Frame = null!;
    public Image sprite_BatterSwingBox = null!;

    /// <summary>The largest offset of the stick that aims here.</summary>
    public float fullStick { get; set; } = 1;
    public float stickReach { get; set; } = batReach;

    /// <summary>Screen units for a meter in the plane of the plate.</summary>
    public float GetStrikeZoneScale() => rt_Frame.width / MatchUtility.strikeZoneSize.width;

    float aimPerStick => stickReach * GetStrikeZoneScale() / fullStick;

    /// <summary>Where a stick with this offset aims, in screen units from the middle of the zone.</summary>
    public Vector2 ToAim(Vector2 stick) => stick * aimPerStick;

    /// <summary>The offset that aims there, as far as the stick goes.</summary>
    public Vector2 ToStick(Vector2 aim) =>
        aimPerStick > 0 ? Vector2.Clamp(aim / aimPerStick, new(-fullStick), new(fullStick)) : Vector2.Zero;

    public void Refresh()
    {
        var zone = GameUtil.GetStrikeZoneSize();
        rt_Frame.size = zone.size;
        PlaceAt(this, new(zone.x, zone.y));
    }

    public static float CalBatterSwingBoxSize() =>
        AtBatTables.ByStat(
            AddBatterData.Add_PhysicalHittingContactArea_Min,
            batter?.playerAttribute.GetStat(PlayerStat.B_Contact, attackTeam.isAI) ?? 0
        );

    void ResizeBatterSwingBox() => sprite_BatterSwingBox.rectTransform.size = new(swingBoxScale * CalBatterSwingBoxSize());

    void SetPosBatterSwingBox()
    {
        UIUtil.SetActive(sprite_BatterSwingBox, gameInfo.turnResult != TurnResult.StrikeOut);
        PlaceAt(sprite_BatterSwingBox, GameUtil.GameWorldToScreen(new(gameMgr.gameAct.batting.hitIndicatorPos, 0)));
    }

    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.Ready2Hit or GameStateType.ThrowRelease => true,
            GameStateType.ThrowStart => isDerby,
            GameStateType.ThrowEnd => isCalledPitch,
            _ => false,
        };

    public override void OnEnter(GameStateType state)
    {
        UIUtil.SetActive(sprite_BatterSwingBox, false);
        if (state is GameStateType.Ready2Hit or GameStateType.ThrowRelease or GameStateType.ThrowStart)
            Refresh();
        SetActive(state);
        if (isFielding && state == GameStateType.ThrowEnd && gameInfo.isSwing)
            SetPosBatterSwingBox();
        else if (isFielding && state == GameStateType.Ready2Hit)
            ResizeBatterSwingBox();
    }

    public override void OnUpdate(GameStateType state)
    {
        if (state == GameStateType.Ready2Hit)
            Refresh();
    }
}
