/*
 * Shows the equipped decks with the sum of their boosts, and the list of decks to equip. Init must
 * run before Apply, because it creates the pool of items. Apply gathers the equipped decks and
 * their boosts in two arrays, indexed by deck type and by rating, and hands them to StateViewUI
 * and ItemListViewUI. An equip click travels from the item through onEquipClick to the scene,
 * while a click on the item itself is settled inside the list.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>All decks, and what the equipped ones add.</summary>
public sealed class TeamDeckSceneUI : UIBase
{
    const int equippedDecksText = 1920001,
        teamDeckText = 1920002,
        upgradeDeckText = 1920003,
        noneText = 1920004;

    /// <summary>The two equipped decks and the sum of their boosts.</summary>
    public sealed class StateViewUI
    {
        public Text titleText = null!,
            teamEffTitleText = null!,
            enchantEffTitleText = null!,
            enchantGradeText = null!;

        /// <summary>By the type of deck.</summary>
        public List<Text> descText = [];
        public List<Image> badgeImg = [];
        public Unit.UnitStatUI pitcherStatUI = null!,
            batterStatUI = null!;

        public void Init() =>
            Controls.SetTexts((titleText, equippedDecksText), (teamEffTitleText, teamDeckText), (enchantEffTitleText, upgradeDeckText));

        /// <summary>
        /// A null entry means that no deck of that type is equipped. The position in teamDeckDatas
        /// also picks the text and the badge, so both lists need an element for each deck type.
        /// </summary>
        public void Apply(TeamDeckData?[] teamDeckDatas, int[] addStat)
        {
            foreach (var (type, deck) in teamDeckDatas.Index())
            {
                descText[type].text = deck == null ? GetString(noneText) : deck.name;
                UIUtil.SetColor(descText[type], deck == null ? Controls.faintColor : Controls.lightColor);
                badgeImg[type].Show(deck != null);
                if (deck != null)
                    TeamDeckItemUI.SetBadge(deck, badgeImg[type], enchantGradeText);
            }
            // The level text is separate from the badge, so hiding the badge isn't enough: without
            // this line the level of a former upgrade deck would stay visible.
            enchantGradeText.Show(teamDeckDatas[(int)TeamDeckType.Enchant] != null);
            TeamDeckItemUI.SetStatUIs(pitcherStatUI, batterStatUI, addStat);
        }
    }

    /// <summary>The decks in two groups.</summary>
    public sealed class ItemListViewUI
    {
        public Text teamGroupText = null!,
            enchantGroupText = null!;
        public GameObject goTeamGroup = null!,
            goEnchantGroup = null!,
            goPrefab = null!;
        public ScrollRect scroll = null!;
        public Action<TeamDeckData>? onEquipClick;
        readonly List<TeamDeckItemUI> teamDeckItemUIs = [];
        GameObjectPool goPool = null!;

        public void Init(GameObject goOwner)
        {
            Controls.SetTexts((teamGroupText, teamDeckText), (enchantGroupText, upgradeDeckText));
            goPool = GameObjectPool.MakeComponent(goOwner, goPrefab, 5, 5)!;
        }

        public void Apply(TeamDeckData?[] teamDeckDatas, bool isReposition)
        {
            // Both groups are emptied before they are filled again, or items would pile up with
            // each refresh. The list is cleared with them, since it must hold just the items on
            // show, in their order, for RebuildLayout to find the bottom one.
            goPool.Remove(goTeamGroup);
            goPool.Remove(goEnchantGroup);
            teamDeckItemUIs.Clear();
            SetTeamGroupItems(teamDeckDatas[(int)TeamDeckType.Team]);
            SetEnchantGroupItems(teamDeckDatas[(int)TeamDeckType.Enchant]);
            if (isReposition)
                scroll.verticalNormalizedPosition = 1;
        }

        /// <summary>The equipped deck, which is that of one team, replaces the general deck of the same size.</summary>
        void SetTeamGroupItems(TeamDeckData? equipped)
        {
            foreach (var deck in TeamDeckTBL.GetDefaultTeamTypeDatas())
            {
                // Compares sizes, because the equipped deck belongs to a team and the general ones
                // don't. With general decks of 5, 10 and 15 cards and a team's deck of 10
                // equipped, the middle item shows that team's deck. With none equipped, the
                // comparison of null with a number is false for each item.
                bool isEquip = equipped?.teamDeckValue == deck.teamDeckValue;
                AddItem(goTeamGroup, isEquip ? equipped! : deck, isEquip);
            }
        }

        void SetEnchantGroupItems(TeamDeckData? equipped)
        {
            // Upgrade decks have no general form, so the equipped one is matched as the deck
            // itself and not by size.
            foreach (var deck in TeamDeckTBL.GetDatas(TeamDeckType.Enchant))
                AddItem(goEnchantGroup, deck, deck == equipped);
        }

        void AddItem(GameObject group, TeamDeckData deck, bool isEquip)
        {
            var item = goPool.AddChild<TeamDeckItemUI>(group)!;
            // The count is taken before the item is added, so the names run from Deck1 on through
            // both groups.
            item.gameObject.name = $"Deck{teamDeckItemUIs.Count + 1}";
            item.Apply(deck, isEquip);
            item.onTeamDeckItemClick = OnTeamDeckItemClick;
            // The lambda reads onEquipClick at the moment of the click, so a handler that is set
            // after the items were built is still called.
            item.onEquipClick = data => onEquipClick?.Invoke(data);
            teamDeckItemUIs.Add(item);
        }

        void OnTeamDeckItemClick(TeamDeckData data)
        {
            // Selection comes before the layout, because the scrolling below has to reckon with
            // the unfolded boosts.
            teamDeckItemUIs.ForEach(item => item.SetSelected(data));
            RebuildLayout(data);
        }

        /// <summary>The last row unfolds below the view, so the list scrolls down to it.</summary>
        void RebuildLayout(TeamDeckData data)
        {
            if (teamDeckItemUIs[^1].teamDeckTID != data.tID)
                return;
            // Unfolding changes the height of the content. The layout is brought up to date first,
            // so that position 0, the bottom, refers to the new height.
            Canvas.ForceUpdate();
            scroll.verticalNormalizedPosition = 0;
        }
    }

    public StateViewUI stateViewUI = new();
    public ItemListViewUI itemListViewUI = new();
    readonly TeamDeckData?[] appliedTeamDeckDatas = new TeamDeckData?[(int)TeamDeckType.Max];
    readonly int[] addStat = new int[(int)PlayerStat.Max];

    public override void Init()
    {
        stateViewUI.Init();
        itemListViewUI.Init(gameObject);
    }

    public void Apply(bool isReposition)
    {
        // Both arrays are reused and the boosts are added up, so without clearing, the sums would
        // grow with each call and released decks would remain.
        Array.Clear(appliedTeamDeckDatas);
        Array.Clear(addStat);
        // A TID without a deck in the table gives null, which OfType drops.
        foreach (var deck in UserInfo.Inst.team.roster.teamDecks.Select(TeamDeckTBL.GetData).OfType<TeamDeckData>())
            SetEquipTeamDeck(deck);
        stateViewUI.Apply(appliedTeamDeckDatas, addStat);
        itemListViewUI.Apply(appliedTeamDeckDatas, isReposition);
    }

    /// <summary>
    /// Counts on one equipped deck per type: a second would take over the slot, while the boosts of
    /// both would be summed. The deck's addStat needs an entry for each PlayerStat.
    /// </summary>
    void SetEquipTeamDeck(TeamDeckData deck)
    {
        appliedTeamDeckDatas[(int)deck.teamDeckType] = deck;
        for (int i = 0; i < addStat.Length; i++)
            addStat[i] += deck.addStat[i];
    }
}
