/*
 * Shows a short call, such as a strike or an out, when the game raises OnTurnResult. The handler
 * starts a timer, remembers the batter and has FindCall turn the result into a sprite, texts and
 * colors; a result without a call hides the panel. OnUpdate hides it when the time is up, and
 * IsShownIn tells in which states it may stay until then. Init attaches the handler and Clear
 * removes it.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Calls a pitch or a play for a second.</summary>
public sealed class TurnResultUI : StatePanel
{
    const int outText = 9001026,
        safeText = 9001030,
        groundRuleDoubleText = 9001034,
        homeRunText = 9001036,
        foulText = 9001040,
        hitByPitchText = 9001042,
        takeYourBaseText = 9001047,
        droppedThirdStrikeText = 9001050,
        strikeoutText = 9001051,
        intentionalWalkText = 9001052,
        greatPlayText = 9001053;

    /// <summary>A call without a sprite keeps that of the call before it.</summary>
    readonly record struct Call(string? sprite, int color, string text, string situation = "", int situationColor = 0);

    const float shownSeconds = 1;

    public Image sprite_Panel = null!;
    public Text label_Result = null!,
        label_Situation = null!;

    ExpireTimer timer;
    /// <summary>
    /// The batter at the time of the last call; in the Throw state the call stays only while he is
    /// still the one at bat.
    /// </summary>
    Player? atBat;
    bool isDetialOn;

    public override void Init() => gameInterface.AttachDelegate("OnTurnResult", OnTurnResult);

    public override void Clear() => Instance.gameInterface?.DelDelegate("OnTurnResult");

    void OnTurnResult(object?[] args)
    {
        // Only the first argument is read, and further ones are ignored.
        if (args is not [TurnResult result, ..])
        {
            Log.Error("[ TURN RESULT ] NOT Parameter !! ");
            return;
        }
        // The groups of the other play modules receive the event as well.
        if (!transform.parent!.gameObject.activeInHierarchy)
            return;
        timer.Active(shownSeconds);
        atBat = batter;
        // With the detail view on, the call is null, which hides the panel and ends the handler
        // below.
        var call = isDetialOn ? null : FindCall(result);
        SetActive(call != null);
        if (call is not var (sprite, color, text, situation, situationColor))
            return;
        // A call without a sprite skips the color too, so the 0 that such calls pass is not
        // applied.
        if (sprite != null)
        {
            SetFace(sprite_Panel, sprite);
            UIUtil.SetColor(label_Result, color);
        }
        UIUtil.SetText(label_Result, text);
        UIUtil.SetColor(UIUtil.SetText(label_Situation, situation), situationColor);
        // Calls that give no situation leave it empty, and its label is switched off rather than
        // left blank.
        UIUtil.SetActive(label_Situation, situation != "");
    }

    /// <summary>
    /// When CallTexts lacks strikes or balls, the guarded arms fail and the result falls through to
    /// null, so no call is shown. A strikeout is written as strike 3 and a walk as ball 4 without
    /// reading the count from the game info. A strikeout whose hitResult is NotOut gets the text of
    /// the dropped third strike.
    /// </summary>
    static Call? FindCall(TurnResult result) =>
        result switch
        {
            TurnResult.Strike when CallTexts.hasStrikes => new(
                "in_panel_05",
                19,
                CallTexts.Strike(gameInfo.strikeCount),
                CallTexts.Count(),
                19
            ),
            TurnResult.StrikeOut when CallTexts.hasStrikes => new(
                "in_panel_05",
                19,
                CallTexts.Strike(3),
                Text(gameInfo.hitResult == HitResult.NotOut ? droppedThirdStrikeText : strikeoutText),
                13
            ),
            TurnResult.Ball when CallTexts.hasBalls => new("in_panel_04", 17, CallTexts.Ball(gameInfo.ballCount), CallTexts.Count(), 17),
            TurnResult.BaseOnBalls when CallTexts.hasBalls => new("in_panel_04", 17, CallTexts.Ball(4), Text(takeYourBaseText), 17),
            TurnResult.Out => new("in_panel_03", 13, Text(outText)),
            TurnResult.Safe => new("in_panel_02", 11, Text(safeText)),
            TurnResult.Foul => new("in_panel_01", 11, Text(foulText)),
            TurnResult.HitByPitch => new("in_panel_01", 11, Text(hitByPitchText), Text(takeYourBaseText), 8),
            TurnResult.GroundRuleDouble => new("in_panel_02", 11, Text(groundRuleDoubleText)),
            TurnResult.IntentionalWalk => new(null, 0, Text(intentionalWalkText)),
            TurnResult.NicePlay => new(null, 0, Text(greatPlayText)),
            // Elsewhere a home run has an overlay of its own.
            >= TurnResult.SoloHomerun and <= TurnResult.Grandslam when gameMgr.isSimulationGame => new(
                "in_panel_06",
                11,
                Text(homeRunText)
            ),
            _ => null,
        };

    static string Text(int stringID) => Manage.Utility.GetString(stringID);

    /// <summary>
    /// Sets only the flag; a call already on screen goes at the next OnUpdate.
    /// </summary>
    public void OnClickDetail(bool isOn) => isDetialOn = isOn;

    /// <summary>
    /// Tests isActive first, so a change of state can keep a call or end it but not bring back a
    /// hidden one; opening is left to OnTurnResult.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        isActive
        && state switch
        {
            // In fast motion the next batter is there at once, and a call can be read until his first pitch comes, or the ball is hit.
            GameStateType.Throw => atBat == batter,
            GameStateType.Hit => gameInfo.isFoul,
            GameStateType.PitcherAdmission or GameStateType.BatterAdmission or GameStateType.Ready2Hit => gameMgr.isSimulationGame,
            _ => true,
        };

    public override void OnUpdate(GameStateType state)
    {
        if (timer.isExpire || isDetialOn)
            SetActive(false);
    }
}
