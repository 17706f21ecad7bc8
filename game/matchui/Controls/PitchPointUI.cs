/*
 * Draws the crossing point of a pitch during its flight, and after the call swaps it for a call
 * mark and a board with type and speed. OnEnter sets what each state starts with, and OnUpdate
 * moves or hides the marker during Throw. What is shown depends on the side, on the release grade
 * and, for the batter, on carelessPitch. ShowCall reads the marker's place back, so that place is
 * shared even while the marker is hidden.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Marks where a pitch crosses the plate, and after the call says what it was and how fast.</summary>
public sealed class PitchPointUI : StatePanel
{
    public Image img_Picker = null!,
        sprite_PitchStrike = null!;
    public GameObject go_Board = null!;
    public Text label_PitchType = null!,
        label_Speed = null!;

    /// <summary>On the fielding side the marker follows the ball.</summary>
    bool pitchFollow = true;

    /// <summary>From the mark to the middle of the board.</summary>
    const float boardDistance = 48;

    /// <summary>The part of the flight after which it starts to follow.</summary>
    float defaultShowRatio = 0.2f;

    static Vector3 pitchPos => new(gameInfo.pitchPos, 0);

    public override void Init() => defaultShowRatio = AtBatTables.Value(DefaultCommonData.DefaultShowRatio);

    void SetPosition(Vector3 position) => PlaceAt(img_Picker, GameUtil.GameWorldToScreen(position));

    void SetBoardText()
    {
        UIUtil.SetText(label_PitchType, Manage.Pitch.Utility.GetPitchTypeString(gameInfo.pitchTID, false));
        UIUtil.SetText(label_Speed, GameUtil.GetPitchSpeedForUI(gameInfo.ballReachTime));
    }

    /// <summary>
    /// Before the call the batter sees the panel only in a derby, the fielding side unless the
    /// result is already Balls. TurnEnd keeps a shown panel, so that OnEnter goes on to clear its
    /// marks.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.ThrowStart or GameStateType.Throw => isBatting ? isDerby : gameInfo.hitResult != HitResult.Balls,
            GameStateType.ThrowEnd => isCalledPitch,
            GameStateType.TurnEnd => isActive,
            _ => false,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        switch (state)
        {
            case GameStateType.TurnEnd:
                Show(marker: false, call: false);
                break;
            case GameStateType.ThrowStart:
                Show(marker: isBatting && gameInfo.pitchRelease is PitchRelease.Bad or PitchRelease.Missing, call: false);
                SetPosition(pitchPos);
                break;
            case GameStateType.Throw when isBatting && gameInfo.pitchRelease == PitchRelease.Normal:
                Show(marker: true, call: false);
                break;
            case GameStateType.ThrowEnd:
                ShowCall();
                break;
        }
    }

    void ShowCall()
    {
        SetPosition(pitchPos);
        // The fielding side gets the board for each called pitch, the batter only for a strike or
        // a missed swing. A batter who lets a ball outside the zone pass gets the bare marker.
        bool hasBoard = isFielding || GameUtil.IsStrike(gameInfo.pitchPos) || gameInfo.isSwing && !gameInfo.isHit;
        Show(marker: !hasBoard, call: hasBoard);
        // Must follow SetPosition, because the call mark takes its place from the marker.
        sprite_PitchStrike.transform.position = img_Picker.transform.position;
        // Below a low pitch are the captions.
        bool isLow = pitchPos.Y < MatchUtility.strikeZoneCenter.Y;
        go_Board.transform.localPosition = new(0, isLow ? boardDistance : -boardDistance, 0);
        SetBoardText();
    }

    void Show(bool marker, bool call)
    {
        UIUtil.SetActive(img_Picker, marker);
        UIUtil.SetActive(sprite_PitchStrike, call);
        UIUtil.SetActive(go_Board, call);
    }

    public override void OnUpdate(GameStateType state)
    {
        if (state != GameStateType.Throw)
            return;
        if (!isBatting)
        {
            if (pitchFollow)
                FollowBall(bShowAll: false);
            return;
        }
        // The better the pitch, the less the batter is told.
        bool isCareful = gameInfo.carelessPitch == CarelessPitchType.Max;
        // The grade counts only at carelessPitch Max: Good lets the marker follow the ball,
        // Perfect hides it. Otherwise the final point shows from the first update of the flight.
        if (isCareful && gameInfo.pitchRelease == PitchRelease.Good)
            FollowBall(bShowAll: true);
        else
        {
            UIUtil.SetActive(img_Picker, !(isCareful && gameInfo.pitchRelease == PitchRelease.Perfect));
            SetPosition(pitchPos);
        }
    }

    void FollowBall(bool bShowAll)
    {
        // When no position comes back the marker stays as it was, so a hidden one remains hidden
        // until the ball can be followed.
        if (
            !GameUtil.GetBallPickingPosition(
                new(gameInfo.pitchIndicatorStartPos, 0),
                pitchPos,
                bShowAll,
                defaultShowRatio,
                out var position
            )
        )
            return;
        SetPosition(position);
        UIUtil.SetActive(img_Picker, true);
    }
}
