/*
 * Draws one deck of the list: its badge, the progress of the roster towards it, an equip button
 * and boosts that stay folded until a click. Apply must come first, because it stores the deck
 * that the click handlers and teamDeckTID read. Clicks go out through the two callbacks, and the
 * owner answers a click on the item by calling SetSelected. The static SetBadge and SetStatUIs
 * also serve the panel of equipped decks.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>A deck, and how near the roster is to it. A click shows its boosts.</summary>
public sealed class TeamDeckItemUI : UIBase
{
    const int bonusText = 1920005,
        equippedText = 1920006,
        chooseTeamText = 1920007,
        equipText = 1920008,
        ofCardsOnRosterText = 114000011,
        allRatingsText = 114000015;

    const string enableBtn = "btn_yes",
        unEnableBtn = "btn_basic";
    const int onAccentColor = 29;
    const float unmetAlpha = 0.25f;

    public Gradient gradient = null!;
    public Image badgeImg = null!,
        metIcon = null!,
        unmetIcon = null!,
        buttonImg = null!;
    public Text defaultText = null!,
        enchantGradeText = null!,
        conditionText = null!,
        countText = null!,
        buttonText = null!,
        gainText = null!,
        gainNameText = null!;
    public CanvasGroup btnCanvasGrp = null!;
    public Button equipButton = null!;
    public GameObject goStatUIS = null!;
    public Unit.UnitStatUI pitcherStatUI = null!,
        batterStatUI = null!;
    public Action<TeamDeckData>? onTeamDeckItemClick,
        onEquipClick;
    TeamDeckData data = null!;
    bool isEquip;

    public int teamDeckTID => data.tID;
    bool isOfTeam => data.teamDeckType == TeamDeckType.Team;

    /// <summary>The team's emblem, or the sign of the level with its number.</summary>
    public static void SetBadge(TeamDeckData deck, Image badge, Text level)
    {
        // The condition is a team's TID for a team deck and a level for an upgrade deck, so the
        // type has to be tested before it is used. A team deck leaves the level text as it was;
        // callers hide it themselves.
        if (deck.teamDeckType == TeamDeckType.Team)
        {
            Controls.SetEmblem(badge, deck.teamDeckCondition);
            return;
        }
        Controls.SetEnchantBadge(badge, deck.teamDeckCondition);
        SetText(level, bonusText, deck.teamDeckCondition);
    }

    public static void SetStatUIs(Unit.UnitStatUI pitching, Unit.UnitStatUI batting, int[] addStat)
    {
        foreach (var widget in (Unit.UnitStatUI[])[pitching, batting])
        {
            // The slot i is the place of the rating in the list for pitchers or batters, while its
            // boost is found in addStat under the rating's own number. The two differ, so addStat
            // must cover the whole enum.
            foreach (var (i, stat) in GrowthRules.StatsOf(widget == pitching).Index())
                widget.SetStat(i, stat.WidgetType(), addStat[(int)stat], usePlusFormat: true);
            widget.ApplyNames();
            widget.ApplyIcons();
        }
    }

    public void Apply(TeamDeckData deck, bool isEquipped)
    {
        (data, isEquip) = (deck, isEquipped);
        // Items come from a pool and may still be unfolded from an earlier deck.
        goStatUIS.SetActive(false);
        SetStatUIs(pitcherStatUI, batterStatUI, deck.addStat);
        SetGain();
        SetBadgeState();
        SetConditionState();
        SetButtonState();
        CheckActiveState();
    }

    /// <summary>What every rating gains, at least.</summary>
    void SetGain()
    {
        // The smallest entry is what no rating falls below: boosts of 3, 3 and 5 show as 3. Min
        // throws on an empty array.
        gainText.text = Unit.UnitStatUI.PlusText(data.addStat.Min());
        SetText(gainNameText, allRatingsText);
    }

    /// <summary>
    /// A general team deck belongs to no team until it is equipped, so it has no emblem and shows
    /// the number of cards it needs instead.
    /// </summary>
    void SetBadgeState()
    {
        bool hasBadge = !isOfTeam || isEquip;
        defaultText.text = $"{data.teamDeckValue}";
        defaultText.Show(!hasBadge);
        badgeImg.Show(hasBadge);
        enchantGradeText.Show(!isOfTeam);
        if (hasBadge)
            SetBadge(data, badgeImg, enchantGradeText);
        SetGradient(gradient, isOfTeam ? 3 : 6, isOfTeam ? 4 : 7);
    }

    void SetConditionState() => conditionText.text = data.name;

    void SetButtonState()
    {
        SetImage(buttonImg, SpriteAtlasType.Common, isEquip ? enableBtn : unEnableBtn);
        UIUtil.SetColor(buttonText, isEquip ? onAccentColor : Controls.lightColor);
        SetText(
            buttonText,
            isEquip ? equippedText
                : isOfTeam ? chooseTeamText
                : equipText
        );
    }

    void CheckActiveState()
    {
        var roster = UserInfo.Inst.team.players.GetRosterPlayers();
        // Before a team is chosen any team may qualify, so the largest group decides: 5, 3 and 1
        // cards of three teams count as 5. In the other cases the cards that satisfy this very
        // deck are counted. Max needs at least one group, hence a card on the roster.
        int count =
            isOfTeam && !isEquip
                ? roster.CountBy(static card => card.teamTID).Max(static team => team.Value)
                : roster.Count(card => card.IsSatisfyTeamDeck(data));
        // The shown count stops at the requirement, so 7 cards for a deck of 5 read as 5 of 5.
        SetText(countText, ofCardsOnRosterText, Math.Min(count, data.teamDeckValue), data.teamDeckValue);
        // An equipped deck counts as met whatever the roster holds, so its button stays lit.
        bool isMet = isEquip || count >= data.teamDeckValue;
        metIcon.Show(isMet);
        unmetIcon.Show(!isMet);
        SetButtonEnable(isMet);
    }

    void SetButtonEnable(bool isEnable)
    {
        btnCanvasGrp.alpha = isEnable ? 1 : unmetAlpha;
        equipButton.interactable = isEnable;
    }

    /// <summary>
    /// Called on each item with the clicked deck, so the matching one unfolds and the others fold.
    /// </summary>
    public void SetSelected(TeamDeckData deck) => goStatUIS.SetActive(deck == data);

    /// <summary>
    /// An open item folds itself without telling the owner. A folded one asks the owner, which has
    /// to reach all items to close another that is open.
    /// </summary>
    public void OnTeamDeckItemClick()
    {
        if (goStatUIS.activeSelf)
            goStatUIS.SetActive(false);
        else
            onTeamDeckItemClick?.Invoke(data);
    }

    public void OnEquipClick() => onEquipClick?.Invoke(data);
}
