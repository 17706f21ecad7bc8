/*
 * Deals the candidates of an offer as face-down cards that turn over one after another, and later
 * shows the card that the trade brought. CardList.Init must come before SetItems, which needs the
 * pool and the detail callback. SetItems draws one candidate at random for the rumor and starts a
 * delayed turn on each item. From there the clip's events drive the item: the start event swaps
 * the back for the face, and the finish event lights the chosen candidate and tells the rumor.
 * Skip hurries the same turn on.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The candidates of an offer, and a rumor about one of them.</summary>
public sealed class TradeSelectUI : UIBase
{
    const int hasPackedHisBagsText = 1930020,
        scoutsBetOnHimText = 1930026,
        wasSeenNearBallparkText = 1930027,
        agentKeepsCallingText = 1930028,
        papersNameHimText = 1930029;

    public sealed class CardList
    {
        /// <summary>Each card turns this much later than the one before.</summary>
        const float staggerSeconds = 0.12f;

        /// <summary>A rumor for each place.</summary>
        static readonly int[] lstScriptIDs =
        [
            hasPackedHisBagsText,
            scoutsBetOnHimText,
            wasSeenNearBallparkText,
            agentKeepsCallingText,
            papersNameHimText,
        ];

        public List<GameObject> goRoots = [];
        public GameObject goPrefab = null!;
        public Text predictText = null!;
        readonly List<TradeProcessCardItem> lstCard = [];
        Action<PlayerBase> onDetail = null!;
        GameObjectPool goPool = null!;

        public void Init(GameObject goOwner, Action<PlayerBase> onClick)
        {
            goPool = GameObjectPool.MakeComponent(goOwner, goPrefab, goRoots.Count, 1)!;
            onDetail = onClick;
        }

        public void SetItems(TradeListInfo info, bool isChangeList)
        {
            lstCard.Clear();
            predictText.text = "";
            // The same index reads info.players and lstScriptIDs, so the smaller count bounds the
            // draw: 3 players and 5 rumors give a bound of 3.
            int predicted = Chance.Show.Int(0, Math.Min(info.players.Count, lstScriptIDs.Length));
            foreach (var (i, root) in goRoots.Index())
            {
                // Comes before the check below, so a root that gets no player this time is also
                // handed to Remove.
                goPool.Remove(root);
                root.SetActive(i < info.players.Count);
                if (i >= info.players.Count)
                    continue;
                var item = goPool.AddChild<TradeProcessCardItem>(root)!;
                // All items get the same rumor callback, but OnEffect calls it just for the one
                // whose isPredicted is true.
                item.Init(
                    info.players[i],
                    i == predicted,
                    isChangeList,
                    onDetail,
                    () => SetText(predictText, lstScriptIDs[predicted], info.players[predicted].name)
                );
                // With a stagger of 0.12, the third card (i = 2) gets 0.24 seconds on top of the
                // delay that Turn itself adds.
                item.Turn(i * staggerSeconds);
                lstCard.Add(item);
            }
        }

        public void Skip() => lstCard.ForEach(static item => item.Skip());
    }

    public CardList cardList = new();
}

/// <summary>A candidate. He lies face down, with his team's emblem on the back, and turns over.</summary>
public sealed class TradeProcessCardItem : UIBase
{
    const string turnClip = "Turn";

    /// <summary>The back of a first offer's card, and that of one drawn again.</summary>
    public GameObject goBack = null!,
        goBackReset = null!;
    public GameObject goEffect = null!;
    public RawImage teamMarkTex = null!,
        resetTeamMarkTex = null!;
    public PlayerCard_Small card = null!;
    public EventTriggerFx eventTriggerFx = null!;
    public ClipPlayer motion = null!;
    Action? onPredict;
    /// <summary>
    /// The delay before the turn, kept so that Skip can tell whether the clip has been started yet.
    /// </summary>
    Routine? waiting;
    bool isEffect;

    /// <param name="isPredicted">The rumor is about him: he is lit, and it is told when he has turned.</param>
    public void Init(PlayerBase playerBase, bool isPredicted, bool isChangeList, Action<PlayerBase> onDetail, Action tellRumor)
    {
        (isEffect, onPredict) = (isPredicted, tellRumor);
        // An item may come from the pool with its light still on from an earlier offer, so it is
        // put out here.
        goEffect.SetActive(false);
        goBack.SetActive(!isChangeList);
        goBackReset.SetActive(isChangeList);
        SetTeamMark(playerBase.teamTID);
        SetCard(playerBase, onDetail);
        // The handlers are assigned, not added, so an item that is set up again does not run those
        // of its earlier card.
        eventTriggerFx.onStart = OnBackReset;
        eventTriggerFx.onFinish = OnEffect;
    }

    void SetCard(PlayerBase playerBase, Action<PlayerBase> onDetail)
    {
        // The face stays hidden until OnBackReset; shown earlier, it would give the candidate
        // away.
        card.SetActive(false);
        card.SetPlayer(playerBase, isGrow: false, isLock: true);
        card.onClickCard.Set(_ => onDetail(playerBase));
    }

    void SetTeamMark(int teamTID)
    {
        var emblem = GetTextureTeamMark256Primary(teamTID);
        SetRawImage(teamMarkTex, emblem);
        // Both backs get the emblem, so it does not matter which of them Init has made visible.
        SetRawImage(resetTeamMarkTex, emblem);
    }

    public void Turn(float afterSeconds)
    {
        const float dealSeconds = 0.7f;
        // Skip leaves its higher speed on the motion, so the normal speed is restored before a new
        // turn.
        motion.speed = 1;
        // The first card turns after 0.7 seconds, the third after 0.7 + 0.24 = 0.94.
        waiting = Delay(dealSeconds + afterSeconds, () => motion.Play(turnClip));
    }

    /// <summary>
    /// If the delay is over or was never set, raising the speed is enough. If it still runs, it is
    /// stopped first, or it would start the clip a second time after the turn begun here.
    /// </summary>
    public void Skip()
    {
        motion.speed = TradeFxUI.skipSpeed;
        if (waiting is not { isDone: false })
            return;
        waiting.Stop();
        motion.Play(turnClip);
    }

    /// <summary>Halfway through the turn the back goes, and the card shows.</summary>
    void OnBackReset()
    {
        goBack.SetActive(false);
        goBackReset.SetActive(false);
        card.SetActive(true);
    }

    void OnEffect()
    {
        goEffect.SetActive(isEffect);
        if (isEffect)
            onPredict?.Invoke();
    }
}

/// <summary>The card that a trade has brought.</summary>
public sealed class TradeResultUI : UIBase
{
    const int welcomeToTeamText = 1930014,
        hasJoinedYourTeamText = 1930015;

    public PlayerCard_Small card = null!;
    public List<DetailStatUI> detailStatUIs = [];
    public Text titleText = null!,
        playerDescText = null!;

    /// <summary>For a card that is better than any on offer.</summary>
    public GameObject goEffect = null!;

    public void ConfirmTrade(PlayerBase pb, TradeListInfo info)
    {
        // The comparison is strict: with a highest grade of 4 on offer, a card of grade 4 gets no
        // effect and one of grade 5 does.
        goEffect.SetActive(pb.cardGradeTID > info.grade);
        SetText(titleText, welcomeToTeamText);
        SetText(playerDescText, hasJoinedYourTeamText, pb.name);
        card.SetPlayer(pb, isGrow: false, isLock: true);
        SetDetailUIs(pb);
    }

    void SetDetailUIs(PlayerBase pb)
    {
        // Rows and stats are paired by position and Zip ends with the shorter list, so a surplus
        // row keeps what it showed before.
        foreach (var (row, stat) in detailStatUIs.Zip(GrowthRules.StatsOf(pb.isPitcher)))
            row.Apply(stat, pb, !pb.isPitcher);
    }
}
