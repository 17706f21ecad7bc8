/*
 * Turns a stick direction or a slice number into a pitch type, and shows the pitcher's pitches on
 * the slices. At Ready2Hit OnEnter fills the wheel, places it, clears the choice and then lets the
 * catcher's lead replace it. Choose and Reset keep highlight, selectedIdx and selectType together,
 * while the lead sets selectType alone. Slices are places and types are pitches; the tables from
 * Init translate between them for either hand.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The wheel of a pitcher's pitches. Slice 0 is at the top, the others follow counter-clockwise; a left-hander's is mirrored.</summary>
public sealed class PitchSelecterUI : StatePanel
{
    const int pitchCount = (int)PitchType.Max;
    const float sliceDegrees = 60,
        innerRadius = 48,
        outerRadius = 176;

    public List<PitchSelecterUI_Item> item_pitches = [];

    /// <summary>
    /// Indexed by pitch type, giving the slice that shows it. The lists of types below go the other
    /// way, from slice to type.
    /// </summary>
    readonly List<PitchSelecterUI_Item> list_Pitch_RightHand = [],
        list_Pitch_LeftHand = [];
    readonly List<PitchType> list_PitchType_RightHand = [],
        list_PitchType_LeftHand = [];
    bool isLeftHand;

    /// <summary>-1 while no slice is chosen.</summary>
    int selectedIdx { get; set; } = -1;
    public PitchType selectType { get; private set; }
    public Action? onCatcherLead { get; set; }

    public override void Init()
    {
        int count = item_pitches.Count;
        for (int i = 0; i < count; i++)
        {
            // With six slices 1 becomes 5, 2 becomes 4, and 0 and 3 stay. Mirroring twice gives
            // the first slice back, so one formula serves both directions.
            int mirrored = (count - i) % count;
            list_PitchType_RightHand.Add((PitchType)i);
            list_PitchType_LeftHand.Add((PitchType)mirrored);
            if (i >= pitchCount)
                continue;
            list_Pitch_RightHand.Add(item_pitches[i]);
            list_Pitch_LeftHand.Add(item_pitches[mirrored]);
        }
    }

    void Set(Player? player)
    {
        if (player == null)
            return;
        // The last pitcher's slices go dark first, since SetPitch only turns slices on.
        item_pitches.ForEach(item => item.SetActive(false));
        isLeftHand = player.isLeftHand;
        SetPitch(player, isLeftHand ? list_Pitch_LeftHand : list_Pitch_RightHand);
    }

    static void SetPitch(Player player, List<PitchSelecterUI_Item> items)
    {
        for (int i = 0; i < items.Count; i++)
            if (player.playerBase.GetPitch((PitchType)i) is { isValid: true } pitch)
            {
                items[i].SetActive(true);
                items[i].label.Show(pitch);
            }
    }

    void Select(int index)
    {
        selectedIdx = index;
        var types = isLeftHand ? list_PitchType_LeftHand : list_PitchType_RightHand;
        // Without a choice the type falls back to Pitch01, so a pitch thrown before choosing still
        // has a type.
        if (index < types.Count)
            selectType = index < 0 ? PitchType.Pitch01 : types[index];
    }

    void OnSelected(PitchType type) => selectType = type;

    public void OnSelected(StickDirections direction, Vector2 offset)
    {
        int index = ConvertDirection(direction, offset);
        if (HasPitch(index) && index != selectedIdx)
            Choose(index);
    }

    public void Choose(int slice)
    {
        ResetPitches();
        item_pitches[slice].SetValue(true);
        Select(slice);
    }

    public void Reset()
    {
        Select(-1);
        ResetPitches();
    }

    void ResetPitches() => item_pitches.ForEach(item => item.SetValue(false));

    public void OnCalcCathcerLeadType()
    {
        if (MatchUtility.CalcCatcherLead(out PitchType type) && type != PitchType.Max)
            OnSelected(type);
    }

    /// <summary>
    /// No slice lies straight left or right, so the height of the stick decides: Left with offset.Y
    /// at 0.2 gives 1, at 0 or below it gives 2.
    /// </summary>
    static int ConvertDirection(StickDirections direction, Vector2 offset) =>
        direction switch
        {
            StickDirections.Up => 0,
            StickDirections.Left_Up => 1,
            StickDirections.Left => offset.Y > 0 ? 1 : 2,
            StickDirections.Left_Down => 2,
            StickDirections.Down => 3,
            StickDirections.Right_Down => 4,
            StickDirections.Right => offset.Y > 0 ? 5 : 4,
            StickDirections.Right_Up => 5,
            _ => -1,
        };

    /// <summary>
    /// An index of -1 or past the end yields null and so false, which lets ConvertDirection answer
    /// -1 for no direction.
    /// </summary>
    public bool HasPitch(int slice) => item_pitches.ElementAtOrDefault(slice) is { isActive: true };

    public static Vector2 DirectionOf(int slice)
    {
        var (sin, cos) = MathF.SinCos(slice * sliceDegrees * Angles.toRadians);
        return new(-sin, cos);
    }

    /// <summary>The slice with a pitch at a point of the screen, or -1.</summary>
    public int SliceAt(Vector2 point)
    {
        var middle = transform.position.AsVector2();
        if (Vector2.Distance(middle, point) is < innerRadius or > outerRadius)
            return -1;
        // Adding 270 is a turn back by 90 degrees: straight up, at 90, gives 360, then 360 / 60 =
        // 6 and 6 % 6 = 0, the top slice.
        float fromTop = Joystick_N.Vector2Angle(middle, point) + 270;
        int slice = (int)MathF.Round(fromTop / sliceDegrees) % item_pitches.Count;
        return HasPitch(slice) ? slice : -1;
    }

    public void Reposition() => PlaceAt(this, zoneOnScreen);

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Ready2Hit && !gameMgr.isCatcherLead;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state != GameStateType.Ready2Hit)
            return;
        Set(pitcher);
        Reposition();
        // Must come before the callback, which may set the catcher's type; a later Reset would put
        // Pitch01 back. This runs with the lead on too, though the wheel is then hidden.
        Reset();
        onCatcherLead?.Invoke();
    }

    public override void OnUpdate(GameStateType state)
    {
        int pointedAt = SliceAt(Input.pointerPosition);
        for (int i = 0; i < item_pitches.Count; i++)
            item_pitches[i].SetPointedAt(i == pointedAt);
    }
}
