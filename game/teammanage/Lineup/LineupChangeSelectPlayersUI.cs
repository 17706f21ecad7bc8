/*
 * Compares the outgoing and the incoming card in two columns. Apply stores one card and redraws
 * everything through ApplyAbilitys; the tab buttons change tabType or abilityType and end in the
 * same redraw. SetSubAbilityType has to come before Apply, since isBatter decides which ratings
 * are listed and whether positions or pitches are shown. The views are paired lists in which index
 * 0 is the outgoing card and index 1 the incoming one.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>The two picks of an exchange side by side: their ratings, or their positions or pitches.</summary>
public sealed class LineupChangeSelectPlayersUI : UIBase
{
    const int outText = 1911016,
        inText = 1911017,
        ratingsText = 1911018,
        positionsText = 1911019,
        pitchesText = 1911020,
        currentText = 1911021,
        baseText = 1911022,
        positionsLowerFieldingText = 1911023,
        gradesOfPitchesText = 1911024,
        positionText = 1911047;

    enum TabType
    {
        Ability,
        SubAbility,
        Max,
    }

    enum AbilityType
    {
        Current,
        Default,
        Max,
    }

    const int betterColor = 22;

    /// <summary>Like all pairs here: first the card that goes out.</summary>
    public List<PlayerCard_Small> go_SelPlayer = [];
    public Text label_Out = null!,
        label_In = null!,
        label_Position = null!,
        label_Desc = null!;
    public List<ToggleBtn> btn_Tabs = [],
        btn_AbilityTab = [];
    public GameObject go_Ability = null!,
        go_SubAbility = null!,
        go_PitchRoot = null!,
        go_PositionRoot = null!;
    public List<Text> label_Names = [];
    public List<PlayerStatUI> statUIs = [];
    public List<Unit.UnitPitchUI> unitPitchUIs = [];
    public List<Unit.UnitPositionUI> unitPositionUIs = [];
    public Action<PlayerBase>? onClickCard;
    /// <summary>
    /// The indexes match the slots the exchange popup passes to Apply, so both sides must keep the
    /// same order.
    /// </summary>
    readonly PlayerBase?[] player = new PlayerBase?[2];
    TabType tabType;
    AbilityType abilityType;
    bool isBatter;

    public override void Init()
    {
        Controls.SetTexts((label_Out, outText), (label_In, inText), (label_Position, positionText));
        btn_Tabs[(int)TabType.Ability].SetString(ratingsText);
        btn_AbilityTab[(int)AbilityType.Current].SetString(currentText);
        btn_AbilityTab[(int)AbilityType.Default].SetString(baseText);
        // SetPlayer hides the view of an empty slot, so a click is expected to bring a card.
        go_SelPlayer.ForEach(view => view.onClickCard.Set(card => onClickCard?.Invoke(card!)));
    }

    /// <summary>
    /// Empties the two cards but doesn't redraw the ratings; the next Apply does that.
    /// </summary>
    public override void Clear()
    {
        for (int i = 0; i < player.Length; i++)
            SetPlayer(i, null);
    }

    public void SetSubAbilityType(bool forBatters)
    {
        isBatter = forBatters;
        btn_Tabs[(int)TabType.SubAbility].SetString(isBatter ? positionsText : pitchesText);
        SetText(label_Desc, isBatter ? positionsLowerFieldingText : gradesOfPitchesText);
    }

    /// <summary>
    /// A new pick brings the view back to the ratings tab with current values, whatever the user
    /// had open.
    /// </summary>
    public void Apply(int index, PlayerBase? card)
    {
        (tabType, abilityType) = (TabType.Ability, AbilityType.Current);
        SetPlayer(index, card);
        ApplyAbilitys();
    }

    void SetPlayer(int index, PlayerBase? card)
    {
        player[index] = card;
        go_SelPlayer[index].SetActive(card != null);
        go_SelPlayer[index].SetPlayer(card);
        go_SelPlayer[index].SetTradeLock(true);
    }

    void ApplyAbilitys()
    {
        SetActiveAbility(tabType == TabType.Ability);
        SetActiveSubAbility();
        SetAbility();
        // One loop serves the cards and both rows of buttons. That works because there are two
        // cards and each enum has two values before Max; a third tab would need a loop of its own.
        for (int i = 0; i < player.Length; i++)
        {
            SetSubAbility(i, player[i]);
            btn_Tabs[i].SetIcon(i == (int)tabType);
            btn_AbilityTab[i].SetIcon(i == (int)abilityType);
        }
    }

    void SetActiveAbility(bool isAbility)
    {
        go_Ability.SetActive(isAbility);
        go_SubAbility.SetActive(!isAbility);
    }

    void SetActiveSubAbility()
    {
        go_PositionRoot.SetActive(isBatter);
        go_PitchRoot.SetActive(!isBatter);
    }

    void SetAbility()
    {
        // The Current tab reads the overall values, the Default tab those of the table.
        var flags = abilityType == AbilityType.Current ? PlayerBase.StatFlags.OverallStat : PlayerBase.StatFlags.TableStat;
        foreach (var (column, card) in statUIs.Zip(player))
            column.ApplyUI(isPosition: true, card, isEnglish: true);
        // The position of a rating in StatsOf is also its row in label_Names and in both columns,
        // so the layout needs a label for each rating.
        foreach (var (row, stat) in GrowthRules.StatsOf(!isBatter).Index())
        {
            label_Names[row].text = Manage.Stat.Utility.GetStatName(stat);
            // The values lie in the order of player, so values[side] belongs to the card in the
            // same column.
            int[] values = Array.ConvertAll(player, card => Manage.Stat.Utility.GetStatValue(stat.WidgetType(), card, flags));
            foreach (var (side, column) in statUIs.Index())
            {
                // 1 - side is the other column. With 80 against 75 the first is highlighted and
                // the second stays faint; equal values leave both faint, and so does a missing
                // opponent.
                bool isBetter = player[1 - side] != null && values[side] > values[1 - side];
                column.stats.SetStat(row, stat.WidgetType(), values[side]);
                column.stats.SetColor(row, isBetter ? betterColor : Controls.faintColor);
            }
        }
    }

    /// <summary>
    /// Both views follow the presence of the card, but only the kind that SetActiveSubAbility shows
    /// is filled.
    /// </summary>
    void SetSubAbility(int index, PlayerBase? card)
    {
        unitPositionUIs[index].Show(card != null);
        unitPitchUIs[index].Show(card != null);
        if (isBatter)
            unitPositionUIs[index].Apply(card);
        else
            unitPitchUIs[index].Apply(card);
    }

    /// <summary>
    /// Each button changes one of the two choices and passes the other on as it stands.
    /// </summary>
    public void OnClickAbility() => Switch(TabType.Ability, abilityType);

    public void OnClickSubAbility() => Switch(TabType.SubAbility, abilityType);

    public void OnClickCurrent() => Switch(tabType, AbilityType.Current);

    public void OnClickDefault() => Switch(tabType, AbilityType.Default);

    void Switch(TabType tab, AbilityType ability)
    {
        (tabType, abilityType) = (tab, ability);
        ApplyAbilitys();
        Sounds.Ok();
    }
}
