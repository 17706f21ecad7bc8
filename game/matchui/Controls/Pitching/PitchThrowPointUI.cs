using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The target of a pitch, with a ring as wide as the pitch may stray and arrows that show its break.</summary>
public sealed class PitchThrowPointUI : StatePanel
{
    public sealed class BallMovement
    {
        public GameObject? object_Group;
        public List<Image> img_Arrows = [];

        public bool IsNone => object_Group == null || img_Arrows.Count == 0;

        public void Set(int count)
        {
            for (int i = 0; i < img_Arrows.Count; i++)
                UIUtil.SetActive(img_Arrows[i], i < count);
        }

        public void SetActive(bool value) => UIUtil.SetActive(object_Group, value);
    }

    /// <summary>Meters. Without any scatter the ring is as wide as this.</summary>
    const float ballWidth = 0.072f;

    public GameObject object_catcherLead = null!;
    public BallMovement object_movement = new();
    public RectTransform rct_pitchPoint = null!;
    public Image img_pitcherTension = null!;

    /// <summary>The stick may move the target.</summary>
    bool isRefresh;

    /// <summary>Screen units for a meter when the target was last placed; the sign of x says whether the camera looks in or out.</summary>
    Vector2 screenScale;

    /// <summary>From the middle of the zone, in screen units.</summary>
    public Vector2 pointPos { get; private set; }

    public Vector3 pitchingPosition => GameUtil.ScreenToGameWorld(transform.position.AsVector2() + pointPos) with { Z = 0 };

    public override void OnUpdate(GameStateType state)
    {
        rct_pitchPoint.localPosition = new(pointPos, 0);
        float scatter = MatchUtility.GetPitchControlRange(pitchingPosition.AsVector2());
        // Resized instead of scaled, so that the line keeps its width.
        img_pitcherTension.rectTransform.size = new(MathF.Round((ballWidth + scatter) * MathF.Abs(screenScale.X)));
    }

    public void Refresh(Vector2 offset)
    {
        if (isRefresh)
            MoveTo(offset);
    }

    void MoveTo(Vector2 offset)
    {
        pointPos = offset;
        rct_pitchPoint.localPosition = new(offset, 0);
    }

    public void SetCatcherLead(PitchType type, Vector3 position)
    {
        MoveTo(GameUtil.GameWorldToScreen(position) - transform.position.AsVector2());
        object_catcherLead.transform.localPosition = new(pointPos, 0);
        OnSelectedPitchType(type);
        SetCatcherLeadActive(true);
    }

    void RefreshCurveData(BallMovement movement, PitchType type)
    {
        if (movement.IsNone)
            return;
        GameUtil.GetPitchDirIndicatorsData(type, out byte btTurn, out byte btCount);
        movement.Set(btCount);
        // The angle is that of the view from the mound; from behind the plate the break is mirrored.
        rct_pitchPoint.localEulerAngles = new(0, 0, (225 - 45 * btTurn) * (screenScale.X > 0 ? -1 : 1));
    }

    public void SetCatcherLeadActive(bool value) => UIUtil.SetActive(object_catcherLead, value);

    /// <summary>Target and sign keep their places in the zone when the camera changes.</summary>
    public void Reposition()
    {
        PlaceAt(this, zoneOnScreen);
        var half = new Vector3(MatchUtility.strikeZoneSize.size / 2, 0);
        var center = MatchUtility.strikeZoneCenter;
        var scale =
            (GameUtil.GameWorldToScreen(center + half) - GameUtil.GameWorldToScreen(center - half)) / MatchUtility.strikeZoneSize.size;
        if (screenScale.X != 0 && screenScale.Y != 0 && scale != screenScale)
        {
            MoveTo(pointPos * scale / screenScale);
            object_catcherLead.transform.localPosition *= new Vector3(scale / screenScale, 1);
        }
        screenScale = scale;
    }

    public void OnSelectedPitchType(PitchType type) => RefreshCurveData(object_movement, type);

    public void OnPitch() => object_movement.SetActive(false);

    protected override bool IsShownIn(GameStateType state) => state is >= GameStateType.Ready2Hit and <= GameStateType.ThrowStart;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        isRefresh = state == GameStateType.Ready2Hit;
        bool isAiming = state is GameStateType.Ready2Hit or GameStateType.ThrowRelease;
        object_movement.SetActive(isAiming && Option.Match.isPitchGuide);
        SetCatcherLeadActive(isAiming && gameMgr.isCatcherLead);
        if (!isRefresh)
            return;
        Reposition();
        if (!gameMgr.isCatcherLead)
            Refresh(Vector2.Zero);
    }
}
