/*
 * Shows a team's batters and pitchers on two tabs, with its power, its equipped decks and the
 * bonus they add. Init sets the texts and builds the cards, which Apply needs in place before it
 * can fill them. Open then passes the team to Apply, which draws every part from that team's
 * roster. Decks turns the equipped ids into table rows for both the deck slots and the power line.
 * The edit button leaves for the line-up screen of the tab in view.
 */
using Tarq.UI;

namespace User;

/// <summary>The line-up of a team with its power and the decks that help it.</summary>
public sealed class UserLineupPopupUI : UIBase
{
    const int strengthText = 1000011,
        pitchersText = 1100029,
        battersText = 1100030,
        lineupText = 1919001,
        editLineupText = 1919002,
        decksText = 1919003,
        boostsText = 1919004,
        deckStrengthText = 1919005,
        deckBonusText = 1919006,
        noTeamDeckText = 1919007,
        noUpgradeDeckText = 113000113,
        boostBonusText = 1919008,
        allRatingsText = 113000108;

    /// <summary>An equipped deck.</summary>
    public sealed class TeamDeckInfo
    {
        /// <summary>
        /// Must be no less than the length of addStat, or CopyTo throws; it is also the number of
        /// PlayerStat values listed in the tooltip.
        /// </summary>
        const int statCount = 12;

        public Image? sprite;
        public Text? label_EnchantVal,
            label_TeamDeckName,
            label_TeamDeckEmpty;
        public GameObject? obj_ToolTip;
        /// <summary>
        /// Ratings of the deck shown, indexed by PlayerStat; OnClickToolTip reads them later, when
        /// the deck itself is no longer at hand.
        /// </summary>
        int[] stats = new int[statCount];

        public void Init(int noDeckText) => UIUtil.SetText(label_TeamDeckEmpty, noDeckText);

        public void Apply(TeamDeckData? data)
        {
            // Comes before the null check, so an empty slot holds zeros and not the ratings of the
            // deck shown before.
            Reset();
            UIUtil.SetActive(sprite, data != null);
            UIUtil.SetActive(label_EnchantVal, data != null);
            UIUtil.SetActive(label_TeamDeckName, data != null);
            UIUtil.SetActive(obj_ToolTip, data != null);
            UIUtil.SetActive(label_TeamDeckEmpty, data == null);
            if (data == null)
                return;
            // Copied into an array of its own, so the table's row is not shared.
            data.addStat.CopyTo(stats, 0);
            UIUtil.SetText(label_TeamDeckName, data.nameID);
            SetDeckSprite(data);
        }

        void Reset() => stats = new int[statCount];

        void SetDeckSprite(TeamDeckData data)
        {
            // Emptied first, since only an upgrade deck has a "+" text and the slot may have held
            // one before.
            UIUtil.SetText(label_EnchantVal, "");
            // The meaning of teamDeckCondition depends on the type: for an Enchant deck it is the
            // step, so 5 reads "+5"; for the others it is a team id, and the emblem of that team
            // is shown.
            if (data.teamDeckType == TeamDeckType.Enchant)
            {
                UIUtil.SetImage(sprite, SpriteAtlasType.PlayerCard, Manage.Card.Utility.GetEnchantSpriteName(data.teamDeckCondition), true);
                UIUtil.SetText(label_EnchantVal, $"+{data.teamDeckCondition}");
            }
            else if (TeamResourceTBL.GetData(data.teamDeckCondition) is { } team)
                UIUtil.SetImage(sprite, SpriteAtlasType.TeamMark64, team.emblem_64);
        }

        /// <summary>One line for a deck that raises all ratings alike, as they all do today, else one for each rating.</summary>
        public void OnClickToolTip()
        {
            // Twelve ratings of 3 have one distinct value and give a single line with 3; if one of
            // them were 4, twelve lines would follow.
            string text =
                stats.Distinct().Count() == 1
                    ? Manage.Utility.GetStringFormat(allRatingsText, stats[0])
                    : string.Join("\n", Enumerable.Range(0, statCount).Select(stat => GetStatTextUnit((PlayerStat)stat)));
            ToolTipUI.Active(obj_ToolTip?.rectTransform, text, ToolTipUI.AlignType.Left);
        }

        /// <summary>
        /// The stat is used as an index, so it must lie between 0 and 11, as the range in
        /// OnClickToolTip ensures.
        /// </summary>
        string GetStatTextUnit(PlayerStat stat) =>
            Manage.Utility.GetStringFormat(boostBonusText, Manage.Stat.Utility.GetStatName(stat), stats[(int)stat]);
    }

    /// <summary>The game has no team boosts.</summary>
    public sealed class BuffInfo
    {
        public void Apply() { }
    }

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserLineupPopupUI));

    public PopupFrameUI frameUI = null!;
    public Unit.UnitTabUI uiTabs = null!;
    public UIs.TeamLineupUI battersUI = null!,
        pitchersUI = null!;
    public Unit.UnitPowerUI powerUI = null!;
    public Text label_Title_Batter = null!,
        label_Title_Pitcher = null!,
        label_Title_DeckPower = null!,
        label_Title_Power = null!,
        label_Title_Deck = null!,
        label_Title_Buff = null!,
        label_ModifyBtn = null!;
    public UILabel label_DeckPower = null!;
    public List<TeamDeckInfo> teamDeckInfos = [];

    /// <summary>
    /// Without a team nothing opens and null comes back, so callers have to check the result.
    /// </summary>
    public static UserLineupPopupUI? Open(Team? team)
    {
        if (team == null)
            return null;
        var popup = MainUI.ActiveUI<UserLineupPopupUI>(UI.UserLineupPopupUI, rUI);
        popup?.Apply(team);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        frameUI.Init(OnClose);
        frameUI.SetTitle(lineupText);
        battersUI.InitUIs(isPitcher: false, isAllPitcher: false);
        // All pitchers go into the main group, so its heading and 12 cards serve the whole staff.
        pitchersUI.InitUIs(isPitcher: true, isAllPitcher: true);
        uiTabs.SetTab(0, 0, battersText);
        uiTabs.SetTab(1, 1, pitchersText);
        uiTabs.SelectTab(0);
        // The list needs at least two entries, and their order counts: SetDeckInfo matches the
        // index with the value of TeamDeckType.
        teamDeckInfos[0].Init(noTeamDeckText);
        teamDeckInfos[1].Init(noUpgradeDeckText);
        UIUtil.SetText(label_Title_Batter, battersText);
        UIUtil.SetText(label_Title_Pitcher, pitchersText);
        UIUtil.SetText(label_Title_DeckPower, deckStrengthText);
        UIUtil.SetText(label_Title_Power, strengthText);
        UIUtil.SetText(label_Title_Deck, decksText);
        UIUtil.SetText(label_Title_Buff, boostsText);
        UIUtil.SetText(label_ModifyBtn, editLineupText);
    }

    public void Apply(Team team)
    {
        // Back to the batters at each opening, whichever tab was left open; OnModifyLineup depends
        // on the tab in view.
        uiTabs.SelectTab(0);
        pitchersUI.Apply(team.roster.GetLineupPitchers(), true, false);
        SetLineupBatters(team);
        UIs.UserInfoUI.ShowPower(powerUI, team.roster);
        SetDeckInfo(team);
        SetDeckPower(team);
    }

    /// <summary>
    /// With a designated hitter the default batters are taken, otherwise the overload with 0; the
    /// flag also sets the check mark on the cards' panel.
    /// </summary>
    void SetLineupBatters(Team team) =>
        battersUI.Apply(team.isWithDH ? team.roster.GetLineupBatters() : team.roster.GetLineupBatters(0), false, team.isWithDH);

    /// <summary>
    /// An id without a row gives null, which OfType leaves out. The query is lazy and runs anew at
    /// each call, so it follows the roster as it is then.
    /// </summary>
    static IEnumerable<TeamDeckData> Decks(Team team) =>
        team.roster.teamDecks.Select(static id => TeamDeckTBL.GetData(id)).OfType<TeamDeckData>();

    void SetDeckInfo(Team team)
    {
        // Slot i takes the first equipped deck whose type has the value i; if there is none, null
        // makes the slot show its empty text.
        for (int i = 0; i < teamDeckInfos.Count; i++)
            teamDeckInfos[i].Apply(Decks(team).FirstOrDefault(d => d.teamDeckType == (TeamDeckType)i));
    }

    void SetDeckPower(Team team)
    {
        // Each deck's ratings are weighed twice, once as a batter's and once as a pitcher's,
        // because the same deck may help both.
        int batters = Decks(team).Sum(static d => Manage.Power.Utility.GetBatterStatPower(d.addStat));
        int pitchers = Decks(team).Sum(static d => Manage.Power.Utility.GetPitcherStatPower(d.addStat));
        List<string> texts = [];
        if (batters > 0)
            texts.Add(Manage.Utility.GetStringFormat(deckBonusText, Manage.Utility.GetString(battersText), batters));
        if (pitchers > 0)
            texts.Add(Manage.Utility.GetStringFormat(deckBonusText, Manage.Utility.GetString(pitchersText), pitchers));
        // A side without a bonus is left out: batters 12 and pitchers 0 give one part, both above
        // 0 give two, and none gives "-" in the other colour.
        UIUtil.SetText(label_DeckPower, texts.Count > 0 ? string.Join("  ", texts) : "-");
        UIUtil.SetColor(label_DeckPower, texts.Count > 0 ? 11 : 8);
    }

    public void OnClickToolTip(int index)
    {
        // The index comes from outside, so one beyond the slots is ignored.
        if (index >= 0 && index < teamDeckInfos.Count)
            teamDeckInfos[index].OnClickToolTip();
    }

    public void OnModifyLineup()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        // The tab in view picks the screen. It must be read before the popup is hidden, because
        // activeInHierarchy is false for anything below an inactive parent.
        AppMove.Action(battersUI.gameObject.activeInHierarchy ? ContentsID._11001_BatterLineup : ContentsID._11002_PitcherLineup);
        SetActive(false);
    }

    void OnClose() => SetActive(false);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}
