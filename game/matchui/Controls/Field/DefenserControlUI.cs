/*
 * Offers the fielder one button for each base and a fifth whose target depends on the hit. On
 * entering Control, OnEnter decides whether the panel is shown, counts towards the hint and sets
 * up the fifth button; OnUpdate then highlights the base the defense has orders for. Presses go
 * straight to gameInterface.OnThrow. Buttons, captions and bases are matched by position, so their
 * orders must agree.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Tells the fielder with the ball where to throw.</summary>
public sealed class DefenserControlUI : StatePanel
{
    const int homeText = 9000016,
        firstText = 9000017,
        secondText = 9000018,
        thirdText = 9000019;

    /// <summary>
    /// Indexes into items, with captions in the same order; the four bases must come first and in
    /// running order for the loop in OnUpdate.
    /// </summary>
    enum defenserItem
    {
        FB,
        SB,
        TB,
        HB,
        ThrowBall,
    }

    const int relayText = 9000020,
        toFirstText = 9000033,
        throwHint = 112000052;

    public List<ControlItem> items = [];
    public ControlHint hint = null!;

    ControlItem throwBall => items[(int)defenserItem.ThrowBall];

    public override void Init() => SetStrings();

    void SetStrings() => ControlItem.SetCaptions(items, firstText, secondText, thirdText, homeText, relayText);

    public void OnThrow_FB() => gameInterface.OnThrow(BaseType.Base_1);

    public void OnThrow_SB() => gameInterface.OnThrow(BaseType.Base_2);

    public void OnThrow_TB() => gameInterface.OnThrow(BaseType.Base_3);

    public void OnThrow_HB() => gameInterface.OnThrow(BaseType.Base_H);

    /// <summary>
    /// After an infield hit the button throws to first; otherwise it passes Max, which names no
    /// single base and stands for the relay. SetThrowText makes the same test, so caption and
    /// action agree.
    /// </summary>
    public void OnRelay() => gameInterface.OnThrow(IsInfieldHit() ? BaseType.Base_1 : BaseType.Max);

    /// <summary>
    /// Only the five outfield types count as outfield; any other catch type is taken for an infield
    /// hit.
    /// </summary>
    static bool IsInfieldHit() =>
        PlayEngine.INFO_CONTAINER.hitBallCatchType
            is not (
                HITBALL_CATCH_TYPE.EasyOutfieldFly_Short
                or HITBALL_CATCH_TYPE.EasyOutfieldFly_Long
                or HITBALL_CATCH_TYPE.HardOutfieldFly
                or HITBALL_CATCH_TYPE.OutfieldHit_Short
                or HITBALL_CATCH_TYPE.OutfieldHit_Long
            );

    /// <summary>After a pitch or a pick-off throw that got away, nobody runs to first and there is no cut-off man.</summary>
    static bool doesBatterRun => gameInfo.isHit || gameInfo.hitResult == HitResult.NotOut;

    void SetThrowText() => throwBall.SetText(IsInfieldHit() ? toFirstText : relayText);

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Control && DefenderUI.userThrows && !isBallGone;

    public override void OnUpdate(GameStateType state)
    {
        // Takes the buttons away as soon as the play is decided, without waiting for the next
        // state.
        if (isPlayDecided)
            SetActive(false);
        var ordered = PlayEngine.DEFENSE_MANAGER.orderedBase;
        // Finds a button's base by offset: TB is 2, so it lights up for Base1 + 2. At most one
        // button matches, and the others return to their plain face.
        for (var item = defenserItem.FB; item <= defenserItem.HB; item++)
            items[(int)item].SetBaseChosen(ordered == MBaseType.Base1 + (int)item);
    }

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        // Here the hint counts showings of this panel instead of pitches: the first ten show it,
        // the eleventh doesn't.
        hint.CountPitch();
        hint.Show(throwHint);
        SetThrowText();
        // Without a batter running, or during a steal, only the four base buttons remain.
        throwBall.SetActive(doesBatterRun && !DefenderUI.isSteal);
    }
}
