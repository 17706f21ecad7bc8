/*
 * Builds a fixed row of small player cards for pitchers or batters and fills it from a line-up.
 * InitUIs comes first: it sets the headings and adds hidden copies of the card template, those of
 * the main group before those of the second. Apply may then run as often as needed; it pairs card
 * i with player i, so the order of the list alone decides who stands in which group.
 */
namespace User.UIs;

/// <summary>The pitchers or the batters of a line-up as small cards: those who start, then the others.</summary>
public sealed class TeamLineupUI : Component
{
    const int rotationText = 1900008,
        bullpenText = 1900009,
        battingOrderText = 1900010,
        benchText = 1900011,
        designatedHitterText = 1910009;

    /// <summary>
    /// The staff of 12 is the rotation and the bullpen together; rotation and starters also serve
    /// in Show as the bounds between the groups.
    /// </summary>
    const int rotation = 5,
        bullpen = 7,
        staff = 12,
        starters = 9,
        bench = 6;

    public Text? label_Main,
        label_Sub;
    public GameObject? root_Main,
        root_Sub,
        root_DH;
    public Text? label_DH;
    public GameObject? sprite_DHCheck;
    /// <summary>
    /// In the order of the line-up, main group first. The capacity of 15 fits the batters; a whole
    /// staff needs 19 and the list grows.
    /// </summary>
    readonly List<PlayerCard_Small> cards = new(starters + bench);

    /// <summary>
    /// Call it once: the cards are added to those already there, not put in their place.
    /// </summary>
    public void InitUIs(bool isPitcher, bool isAllPitcher)
    {
        if (isPitcher)
            InitPitcherUIs(isAllPitcher);
        else
            InitBatterUIs();
    }

    void InitPitcherUIs(bool isAllPitcher)
    {
        UIUtil.SetActive(root_DH, false);
        UIUtil.SetText(label_Main, rotationText);
        UIUtil.SetText(label_Sub, bullpenText);
        // With isAllPitcher the main group gets 12 cards, so a staff of 12 fills it and the 7 of
        // the second group stay hidden; otherwise the split is 5 and 7.
        AddChildren(isAllPitcher ? staff : rotation, bullpen);
    }

    void InitBatterUIs()
    {
        UIUtil.SetActive(root_DH, Config.isWithoutDH);
        UIUtil.SetText(label_DH, designatedHitterText);
        UIUtil.SetText(label_Main, battingOrderText);
        UIUtil.SetText(label_Sub, benchText);
        AddChildren(starters, bench);
    }

    void AddChildren(int main, int sub)
    {
        // Without a template no cards are made, and Apply then has nothing to fill.
        if (Manage.Card.Utility.goPlayerSmallCard is not { } template)
            return;
        for (int i = 0; i < main + sub; i++)
            if (AddChild(i < main ? root_Main : root_Sub, template) is { } card)
                cards.Add(card);
    }

    static PlayerCard_Small? AddChild(GameObject? parent, GameObject template)
    {
        var go = template.Copy();
        // Hidden until Apply finds a player for it.
        go.SetActive(false);
        GameObjectUtil.AttachObject_UI(parent, go);
        return go.GetComponent<PlayerCard_Small>();
    }

    public void Apply(List<PlayerBase>? lineup, bool isPitcher, bool isWithDH)
    {
        if (lineup == null)
            return;
        UIUtil.SetActive(sprite_DHCheck, isWithDH);
        for (int i = 0; i < cards.Count; i++)
        {
            // Nine players on 15 cards show cards 0 to 8 and hide the rest; players beyond the
            // last card aren't shown.
            var player = i < lineup.Count ? lineup[i] : null;
            UIUtil.SetActive(cards[i], player != null);
            if (player != null)
                Show(cards[i], player, isPitcher);
        }
    }

    static void Show(PlayerCard_Small card, PlayerBase player, bool isPitcher)
    {
        card.SetPlayer(player);
        if (isPitcher)
        {
            // Indexes count from 0: 4 is the last starter and is named by pitcherPosition, 5 is
            // the first reliever and is named by his place in the roster.
            bool isStarter = player.pitcherIndex < rotation;
            card.SetTags(
                true,
                isStarter,
                player.pitcherIndex,
                isStarter
                    ? Manage.Utility.GetPlayerPositionText(player.pitcherPosition, true)
                    : Manage.Utility.GetPlayerRosterPositionText(player, true)
            );
        }
        else
            card.SetTags(
                player.batterIndex < starters,
                true,
                player.batterIndex,
                Manage.Utility.GetPlayerPositionText(player.batterPosition, true)
            );
    }
}
