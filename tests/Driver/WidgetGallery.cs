/*
 * Builds screens that lay out the shared widgets side by side, filled from the game's tables, so
 * that their states can be seen together. LoadTables has to run first, because the screens look up
 * cards, teams and items, and SignIn has to run before Units, which shows the account. Cards,
 * Units and Items each get an empty root from Screen and place copies of layouts on it with Put;
 * Cards also labels its states with Write. Nothing here takes a screen down again, so that is up
 * to the caller.
 */
using Engine;

namespace Tests.Driver;

/// <summary>Every shared widget in each of its states, with the game's own data: screens that only tests open.</summary>
static class WidgetGallery
{
    /// <summary>
    /// Put and Write add these margins, so positions in the screens count from the upper left
    /// corner of the content.
    /// </summary>
    const float top = 72,
        left = 32;

    /// <summary>The tables that cards, teams and items are read from.</summary>
    public static void LoadTables()
    {
        TableRegister.OnMatchTBLs();
        TableRegister.OnCommonTBLs();
        TableRegister.OnPlayerTBLs();
        TableRegister.OnTeamManageTBLs();
        TableRegister.OnUserInfoTBLs();
        TableRegister.OnPvPSimulTBLs();
        TableRegister.OnPvPActionTBLs();
        TableRegister.OnMarketTBLs();
        // Has to follow the registrations above, so that the tables they name are known when the
        // manager sets them up.
        TableManager.Inst.Initialize(false);
        ColorRegister.Initialize();
    }

    /// <summary>
    /// Fills the UserInfo singleton directly, without any server. The values stay there for
    /// whatever runs afterwards in the same game.
    /// </summary>
    public static void SignIn()
    {
        var user = UserInfo.Inst;
        user.SetAccountInfo(1, "Juniper", 17, 0);
        user.SetMoney(MoneyType.Gold, 386500);
        user.SetMoney(MoneyType.Cash, 1240);
        user.team.SetTeamTID(1);
    }

    /// <summary>
    /// Puts up the bars at the top and bottom, then a root stretched over the scene layer. That
    /// layer must exist already, as its absence is not handled.
    /// </summary>
    static Transform Screen(string name)
    {
        MainTopUI.Active(SceneType.MainMenuScene, null, null);
        MainBottomUI.Active(true, true, 1000012, "J. Marrow of Port Calder hits for the cycle against Northmere.", null);
        var screen = new GameObject(name, MainUI.Layer((int)UIDepth.SceneUI)!.transform);
        screen.AddComponent<RectTransform>().Stretch();
        return screen.transform;
    }

    /// <summary>
    /// Copies a layout onto the screen and returns the component by which the caller fills it. The
    /// layout must exist under UIs/ and carry a T on its root object. Several layouts can share one
    /// T: the large, small and mini cards are all PlayerCard_Small.
    /// </summary>
    static T Put<T>(Transform screen, string layout, float x, float y)
        where T : Component
    {
        var rt = Assets.Load<GameObject>("UIs/" + layout)!.Copy(screen).rectTransform!;
        // Anchors and pivot lie in the upper left corner, where y grows upwards, so the distance
        // down is negated. A widget put at (240, 112) gets the position (272, -184).
        rt.anchorMin = rt.anchorMax = rt.pivot = new(0, 1);
        rt.anchoredPosition = new(left + x, -top - y);
        return rt.GetComponent<T>()!;
    }

    static Text Write(Transform screen, string text, float x, float y)
    {
        var label = new GameObject("Label", screen).AddComponent<Text>();
        var rt = label.gameObject.AddComponent<RectTransform>();
        rt.anchorMin = rt.anchorMax = rt.pivot = new(0, 1);
        (rt.anchoredPosition, rt.sizeDelta) = (new(left + x, -top - y), new(240, 20));
        (label.text, label.fontSize, label.color) = (text, 14, Color.Parse("#8DA4C0"));
        return label;
    }

    /// <summary>Some cards of each grade.</summary>
    public static List<PlayerData> Players(int ofEach)
    {
        // The picks are spread evenly over each grade: of 10 cards, three picks take those at 0, 3
        // and 6. A grade with fewer cards than picks repeats some, and one without cards throws.
        // The list runs from grade 1 to 5, so with three of each, index 6 is the first card of
        // grade 3.
        var grades = PlayerTBL.GetDicData().Values.ToLookup(p => p.cardGradeTID);
        return
        [
            .. Enumerable
                .Range(1, 5)
                .SelectMany(g => Enumerable.Range(0, ofEach).Select(i => grades[g].ElementAt(grades[g].Count() * i / ofEach))),
        ];
    }

    public static void Cards()
    {
        var screen = Screen("Cards");
        var players = Players(3);
        var large = Put<PlayerCard_Small>(screen, "PlayerCard/PlayerCard_Large", 0, 0);
        large.SetPlayer(players[^1].cardTID, 7);
        var second = Put<PlayerCard_Small>(screen, "PlayerCard/PlayerCard_Large", 240, 0);
        second.SetPlayer(players[6].cardTID, 3);
        // The lock is set twice, on the player's data and on the card that shows it. The data is
        // reached through the card, so a player must have been set before.
        second.playerBase!.SetLock(true);
        second.SetLock(true);

        (string state, Action<PlayerCard_Small> show)[] states =
        [
            ("Normal", _ => { }),
            ("Chosen", c => c.SetSelectIcon(PlayerCard_Small.SelectType.Basic)),
            ("In", c => c.SetSelectIcon(PlayerCard_Small.SelectType.In)),
            ("Out", c => c.SetSelectIcon(PlayerCard_Small.SelectType.Out)),
            ("Disabled", c => c.SetShadow(true)),
            ("New", c => c.SetNewIcon(true)),
            ("In the line-up", c => c.SetTags(true, true, 3, "SS")),
            (
                "Locked",
                c =>
                {
                    c.playerBase!.SetLock(true);
                    c.SetLock(true);
                }
            ),
            (
                "Not for trade yet",
                c =>
                {
                    // Differs from "Locked" only in the player's data, where the trade type is set
                    // instead of the lock; the call on the card is the same.
                    c.playerBase!.SetTradeType(TradeType.Lock);
                    c.SetLock(true);
                }
            ),
            (
                "Never for trade",
                c =>
                {
                    c.playerBase!.SetTradeType(TradeType.Impossible);
                    c.SetLock(true);
                }
            ),
            ("Can grow", c => c.SetGrow(true)),
        ];
        for (int i = 0; i < states.Length; i++)
        {
            // Six cards to a row: the one at index 7 stands in the second column of the second
            // row, at x 616 and y 176, with its label at y 312. There must be no more states than
            // the 15 players.
            var card = Put<PlayerCard_Small>(screen, "PlayerCard/PlayerCard_Small", 496 + i % 6 * 120, i / 6 * 176);
            card.SetPlayer(players[i].cardTID, i);
            // Comes after SetPlayer, because some of the states work on the card's playerBase.
            states[i].show(card);
            Write(screen, states[i].state, 496 + i % 6 * 120, 136 + i / 6 * 176);
        }
        // As many as Players(3) returns, five grades of three, so both numbers have to change
        // together. The second value starts again at 0 after 10.
        for (int i = 0; i < 15; i++)
        {
            var mini = Put<PlayerCard_Small>(screen, "PlayerCard/PlayerCard_Mini", i * 80, 392);
            mini.SetPlayer(players[i].cardTID, i % 11);
            if (i == 4)
                mini.SetSelectIcon(PlayerCard_Small.SelectType.Basic);
            if (i == 6)
                mini.SetShadow(true);
        }
    }

    public static void Units()
    {
        var screen = Screen("Units");
        // Last throws when the table has no card of grade 5 for this position; the same goes for
        // the pitcher.
        var batter = new PlayerBase(
            PlayerTBL.GetDicData().Values.Last(p => p.cardGradeTID == 5 && p.mainposition == (int)PlayerPosition.SS).cardTID
        );
        var pitcher = new PlayerBase(
            PlayerTBL.GetDicData().Values.Last(p => p.cardGradeTID == 5 && p.mainposition == (int)PlayerPosition.SP).cardTID
        );
        List<PlayerBase> team = [.. TeamCreateLineupTBL.GetData(1)!.players.Select(row => new PlayerBase(row.cardTID))];

        Put<Unit.UnitPowerUI>(screen, "Units/Power", 0, 0).Apply(team);
        Put<Unit.UnitStatUI>(screen, "Units/BatterStats", 0, 112).Apply(batter);
        Put<Unit.UnitPositionUI>(screen, "Units/Positions", 0, 372).Apply(batter);
        Put<Unit.UnitRecordUI>(screen, "Units/BatterRecord", 0, 448).Apply(batter.realRecord);
        Put<Unit.UnitRecordUI>(screen, "Units/PitcherRecord", 0, 520).Apply(pitcher.realRecord);
        // A pitcher in the layout that also shows the batter, to see that it serves both.
        Put<Unit.UnitStatUI>(screen, "Units/BatterStats", 344, 112).Apply(pitcher);
        Put<Unit.UnitPitchUI>(screen, "Units/Pitches", 688, 112).Apply(pitcher);
        // The widget without a player. The cast tells the compiler which Apply is meant.
        Put<Unit.UnitStatUI>(screen, "Units/BatterStats", 688, 320).Apply((PlayerBase?)null);
        Put<Unit.UnitTeamUI>(screen, "Units/Team", 344, 0).Apply(3);
        Put<Unit.UnitTeamUI>(screen, "Units/Team", 600, 0).Apply(17);
        Put<Unit.UnitUserUI>(screen, "Units/User", 860, 20).Apply(UserInfo.Inst.account);
    }

    public static void Items()
    {
        var screen = Screen("Items");
        int i = 0;
        foreach (var item in ItemTBL.all.Values)
        {
            var slot = Put<ItemUnitUI>(screen, "Items/ItemUnitUI", i % 10 * 112, i / 10 * 128);
            slot.Init();
            // Makes up a count between 1 and 50 that varies from slot to slot but is the same in
            // every run: the item at index 3 gets 111 % 50 + 1, which is 12.
            slot.Apply(item, i * 37 % 50 + 1);
            // The states hang on the column, so every full row shows a locked, a completed and a
            // disabled slot at the same places.
            if (i % 10 == 3)
                slot.SetLock(true);
            if (i % 10 == 6)
                slot.SetComplete(true);
            if (i % 10 == 8)
                slot.GetComponent<Button>()!.interactable = false;
            i++;
        }
        // An empty slot in the last column of the third row, which is where the item at index 29
        // would stand; the place is free while the table has fewer than 30 items.
        Put<ItemUnitUI>(screen, "Items/ItemUnitUI", 9 * 112, 2 * 128).Apply((ItemData?)null);
        Put<Unit.UnitItemUI>(screen, "Items/ItemRow", 0, 400).Apply(ItemTBL.all.Values.First(), 2400);
        Put<Unit.UnitItemUI>(screen, "Items/ItemRow", 240, 400).Apply(ItemTBL.all.Values.Last(), 2);
    }
}
