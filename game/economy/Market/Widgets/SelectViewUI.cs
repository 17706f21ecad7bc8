/*
 * Fills the panel of the chosen card, or shows the empty text and disables the graph button when
 * there is none. Apply sets the marks and texts that both kinds of player share, then
 * SetSelectPlayerInfo picks the pitcher or the batter part by isPitcher and fills just that one.
 * Init has to come first, because it sets the names of the batter's positions, which later calls
 * skip.
 */
using StatType = UnitS.Stat.Type;

namespace Market;

/// <summary>The chosen card of a page: its face, ratings, and pitches or positions.</summary>
public sealed class SelectViewUI : UIBase
{
    const int throwsText = 117700026,
        batsText = 117700025;
    const int statSlots = 6;

    public Text label_HandPosition = null!,
        label_BigName = null!,
        label_Empty = null!,
        label_RunSpeedValue = null!;
    public Button button_Graph = null!;
    public PlayerCard_Small playerCard = null!;
    public Unit.UnitStatUI statUI = null!;
    public Unit.UnitPitchUI pitcher_PitchUI = null!;
    public Unit.UnitPositionUI pitcher_PositionUI = null!,
        batter_PositionUI = null!;
    public GameObject goPitcherDetailUI = null!,
        goBatterDetailUI = null!,
        goSelectPlayerInfo = null!,
        goLock = null!,
        goNA = null!;
    public Image sprite_Motion = null!;

    public override void Init() => batter_PositionUI.ApplyNames();

    public void Apply(PlayerBase? card)
    {
        UIUtil.SetActive(label_Empty, card == null);
        UIUtil.SetActive(goSelectPlayerInfo, card != null);
        UIUtil.SetButtonEnabled(button_Graph, card != null);
        if (card == null)
            return;
        UIUtil.SetActive(goNA, card.isNACard);
        UIUtil.SetActive(goLock, card.isLock);
        UIUtil.SetActive(sprite_Motion, card.isSpecialMotion);
        UIUtil.SetImage(sprite_Motion, SpriteAtlasType.TeamManage, card.isPitcher ? "motion_pitcher" : "motion_batter");
        UIUtil.SetText(label_HandPosition, card.isPitcher ? throwsText : batsText, Manage.Card.Utility.GetHandName(card));
        UIUtil.SetText(label_BigName, card.fullName);
        SetSelectPlayerInfo(card);
    }

    void SetSelectPlayerInfo(PlayerBase card)
    {
        playerCard.SetPlayer(card);
        playerCard.SetTradeLock(true);
        UIUtil.SetActive(goPitcherDetailUI, card.isPitcher);
        UIUtil.SetActive(goBatterDetailUI, !card.isPitcher);
        if (card.isPitcher)
        {
            pitcher_PitchUI.Apply(card);
            pitcher_PositionUI.Apply(card);
        }
        else
        {
            batter_PositionUI.Apply(card, skipName: true);
            UIUtil.SetText(label_RunSpeedValue, $"{card.GetRunSpeed()}");
        }
        // Relies on the order of the stat enum: six ratings in a row from P_Control for pitchers,
        // and six from B_Contact for batters. Slot 3 of a batter, for example, gets B_Contact + 3,
        // so moving enum members changes what is shown here.
        var first = card.isPitcher ? StatType.P_Control : StatType.B_Contact;
        // The types are set again for each card, since a pitcher may follow a batter in the same
        // slots.
        for (int slot = 0; slot < statSlots; slot++)
            statUI.SetType(slot, first + slot);
        statUI.Apply(card);
    }
}
