using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Where the batter aims: a bat that tilts with the height of the aim.</summary>
public sealed class BatterIndicatorUI : StatePanel
{
    /// <summary>The height in meters at which the bat lies level, and how much it tilts for each meter above that.</summary>
    const float levelHeight = 0.82f,
        tiltRate = 0.5f;

    /// <summary>The width of a zone for which the bat is drawn in its own size.</summary>
    const float drawnZoneWidth = 150;

    public GameObject object_Bat = null!;
    public Image img_Bat = null!,
        sprite_BatArea = null!;

    Vector2 sZoneScreenPos;

    Vector2 aim => GameUtil.ScreenToGameWorld(transform.position.AsVector2()).AsVector2();

    public override void Init() => gameInterface.AttachDelegate("OnChangeBatContact", ChangeBatImage);

    /// <param name="offset">From the middle of the zone, in screen units.</param>
    public void Refresh(Vector2 offset)
    {
        PlaceAt(this, sZoneScreenPos + offset);
        bool isLeftHand = batter?.isLeftHand ?? false;
        float degrees = 2 * MathF.Atan((aim.Y - levelHeight) * tiltRate) / Angles.toRadians;
        object_Bat.transform.localEulerAngles = new(0, 0, isLeftHand ? 180 - degrees : degrees);
    }

    public void Reposition()
    {
        ChangeBatImage([]);
        sZoneScreenPos = zoneOnScreen;
        UIUtil.SetLocalScale(img_Bat, GameUtil.GetStrikeZoneSize().width / drawnZoneWidth);
    }

    void ChangeBatImage(object?[] args)
    {
        UIUtil.SetActive(img_Bat, !gameMgr.isAutoContact);
        UIUtil.SetActive(sprite_BatArea, !gameMgr.isAutoContact);
    }

    protected override bool IsShownIn(GameStateType state) =>
        gameInfo.hitResult != HitResult.Balls
        && state switch
        {
            >= GameStateType.ThrowWait and <= GameStateType.Throw => !gameInfo.isBuntReady,
            GameStateType.Hit => !gameInfo.isBuntReady && !isDerby && !isBigHomeRun,
            GameStateType.ThrowEnd => gameInfo
                is { isBuntReady: false, isSwing: true, hitResult: not (HitResult.StrikeOut or HitResult.HitByPitch) },
            GameStateType.TurnEnd => false,
            _ => true,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state == GameStateType.Ready2Hit)
            Center();
    }

    void Center()
    {
        Reposition();
        Refresh(Vector2.Zero);
    }

    public override void OnUpdate(GameStateType state)
    {
        // The camera may still be on its way, and the window may change its size.
        if (state <= GameStateType.Throw && !gameInfo.isSwing && Vector2.Distance(sZoneScreenPos, zoneOnScreen) > 1)
            Center();
        if (state == GameStateType.Throw && !gameInfo.isSwing)
            Instance.MatchInfo.hitIndicatorPos = aim;
        if (state is GameStateType.ThrowStart or GameStateType.Throw)
            SetActive(!gameInfo.isBuntReady);
    }
}
