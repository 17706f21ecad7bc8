using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The frame of the strike zone, and for the fielding side the place where the batter swung.</summary>
public sealed class StrikeZoneUI : StatePanel
{
    /// <summary>How far a full stick aims from the middle of the zone, in meters.</summary>
    const float stickReach = 0.45f;
    const float swingBoxScale = 100;

    /// <summary>The ground of the zone. Its scale is the gain of the stick.</summary>
    public Image img_StrikeZone = null!;

    /// <summary>The lines: resized instead of scaled, so that they keep their width.</summary>
    public RectTransform rt_Frame = null!;
    public Image sprite_BatterSwingBox = null!;

    /// <summary>How far the group's aim goes with a full stick at scale 1, in screen units.</summary>
    public float fullStick { get; set; } = 1;

    /// <summary>Screen units for a meter in the plane of the plate.</summary>
    public float unitsPerMeter => rt_Frame.width / MatchUtility.strikeZoneSize.width;

    public void Refresh()
    {
        var zone = GameUtil.GetStrikeZoneSize();
        Resize(zone);
        Reposition(zone.x, zone.y);
    }

    void Resize(Rect zone)
    {
        var image = img_StrikeZone.rectTransform;
        image.size = new(fullStick * MatchUtility.strikeZoneSize.width / stickReach);
        image.localScale = new(zone.size / image.size, 1);
        rt_Frame.size = zone.size;
    }

    void Reposition(float x, float y) => PlaceAt(this, new(x, y));

    public Vector3 GetStrikeZoneScale() => img_StrikeZone.transform.localScale;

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
