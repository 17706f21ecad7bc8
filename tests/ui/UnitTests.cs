/*
 * Checks the widgets that show a player card, an item, stats, pitches, tabs, texts and team names,
 * and the portraits drawn for the cards. A test takes a real layout through Open or SmallCard, or
 * assembles a bare object with just the parts it needs, applies data from the game's tables, and
 * reads labels and visibility or presses the widget through user. The tables are loaded in the
 * constructor, because the card helpers look their players up there. The portrait tests work on
 * state shared by the process, namely the log event, the portrait cache and the bundles, and undo
 * their own subscription and bundle.
 */
using Engine;
using Unit;

namespace Tests.Ui;

/// <summary>Cards, items and display units with the game's own tables and layouts.</summary>
public class UnitTests : PanelTest
{
    public UnitTests()
    {
        WidgetGallery.LoadTables();
    }

    /// <summary>
    /// Copies the layout beneath the same layer that SmallCard uses, so that user can find and
    /// press the widget by name.
    /// </summary>
    static T Open<T>(string layout)
        where T : Component => Assets.Load<GameObject>("UIs/" + layout)!.Copy(MainUI.Layer(1)!.transform).GetComponent<T>()!;

    /// <summary>
    /// Takes the first row that matches; First throws if the table has none, so the condition must
    /// fit at least one player.
    /// </summary>
    static PlayerBase Card(Func<PlayerData, bool> which) => new(PlayerTBL.GetDicData().Values.First(which).cardTID);

    static PlayerBase Card(PlayerPosition position) => Card(p => p.mainposition == (int)position);

    static PlayerCard_Small SmallCard(PlayerBase card)
    {
        var widget = Manage.Card.Utility.CreatePlayerCard_Small(MainUI.Layer(1)!, card)!;
        // One frame passes before the widget is handed out, so a test does not press or read it in
        // the frame of its creation.
        Frames(1);
        return widget;
    }

    [Fact]
    public void A_card_takes_presses_only_when_code_listens()
    {
        var card = SmallCard(Card(PlayerPosition.SS));
        int clicks = 0,
            holds = 0;
        user.Press("PlayerCard_Small");
        // This lambda was never added, so removing it must be harmless and leave the count at
        // zero.
        card.onClickCard.RemoveListener(_ => { });
        Assert.Equal(0, card.onClickCard.Count);
        card.onClickCard.AddListener(_ => clicks += 100);
        // Set replaces the listener added before. If both ran, the next press would make 101 of
        // clicks instead of 1.
        card.onClickCard.Set(p => clicks += p == card.playerBase ? 1 : 0);
        card.onLongPress.AddListener(_ => holds++);
        user.Press("PlayerCard_Small");
        Assert.Equal((1, 0), (clicks, holds));
        // Holding for 1.6 seconds raises the long press and, on release, the click too: clicks
        // goes from 1 to 2 and holds from 0 to 1.
        user.Hold("PlayerCard_Small", 1.6f);
        Assert.Equal((2, 1), (clicks, holds));
        user.Drag("PlayerCard_Small", 400, 0);
        // The wait leaves time for a late long press, which a drag must not cause.
        user.Wait(2);
        Assert.Equal((2, 1), (clicks, holds));
    }

    [Fact]
    public void A_users_own_lock_hides_what_the_market_says()
    {
        var player = Card(PlayerPosition.SS);
        player.SetTradeType(TradeType.Lock);
        var card = SmallCard(player);
        (bool own, bool wait, bool never) Marks() =>
            (card.go_Lock!.activeSelf, card.sprite_TradeLock!.gameObject.activeSelf, card.sprite_TradeImpossible!.gameObject.activeSelf);
        // The trade type Lock shows no mark by itself; the card has to be told with SetLock.
        Assert.Equal((false, false, false), Marks());
        card.SetLock(true);
        Assert.Equal((false, true, false), Marks());
        // The same call on the card now gives the other mark, because the player's own lock goes
        // before the trade type.
        player.SetLock(true);
        card.SetLock(true);
        Assert.Equal((true, false, false), Marks());
        // The trade lock can be switched on separately, and then stands beside the user's own.
        card.SetTradeLock(true);
        Assert.Equal((true, true, false), Marks());
    }

    [Fact]
    public void The_tags_count_from_one_and_the_frame_follows_the_choice()
    {
        var card = SmallCard(Card(PlayerPosition.SP));
        card.SetTags(true, true, 0, "SP");
        Assert.Equal("1", card.label_Idx!.text);
        // Index 0 was shown as 1. A negative index leaves that label as it is, while the tag stays
        // active.
        card.SetIndex(-1, true);
        Assert.Equal(("1", true), (card.label_Idx.text, card.isTagActive));
        card.SetSelectIcon(PlayerCard_Small.SelectType.In);
        Assert.True(card.sprite_Select!.gameObject.activeSelf);
        // Max is no icon of its own: it hides the one shown before.
        card.SetSelectIcon(PlayerCard_Small.SelectType.Max);
        Assert.False(card.sprite_Select.gameObject.activeSelf);
        // Card number 0 has no player. That logs one error and the card keeps the player it had.
        card.SetPlayer(0, 3);
        Assert.Single(TakeErrors());
        Assert.NotNull(card.playerBase);
    }

    /// <summary>A player who is fully grown has more than 100.</summary>
    [Theory]
    [InlineData("PlayerCard/PlayerCard_Small")]
    [InlineData("PlayerCard/PlayerCard_Mini")]
    public void An_overall_of_three_figures_stays_within_the_flag(string layout)
    {
        var card = Open<PlayerCard_Small>(layout).gameObject;
        var flag = card.Find("Flag")!.transform;
        var overall = card.Find("Overall")!.GetComponent<Text>()!;
        overall.text = "130";
        // The flag is scaled in the layout, so its width must be multiplied before it is compared
        // with the width of the text. Between 2 and 6 units have to remain.
        float width = ((RectTransform)flag).rect.width * flag.localScale.X;
        Assert.InRange(width - overall.Standing().area.width, 2, 6);
    }

    /// <summary>
    /// Without potential, enchant levels from 0 to 10 show their text and mark, while 11 and -1 lie
    /// outside and hide both. With potential 1 the text stays, here +3, but the potential mark
    /// takes the place of the enchant mark.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "+0", true, false)]
    [InlineData(10, 0, "+10", true, false)]
    [InlineData(11, 0, null, false, false)]
    [InlineData(-1, 0, null, false, false)]
    [InlineData(3, 1, "+3", false, true)]
    public void Enchant_and_potential_share_one_place(int enchant, int potential, string? text, bool enchantMark, bool potentialMark)
    {
        Image Mark(string name) => new GameObject(name).AddComponent<Image>();
        var unit = new GameObject("Unit").AddComponent<UnitPlayerUI>();
        var label = new GameObject("Label").AddComponent<Text>();
        unit.mTexts.Add(new() { type = UnitS.PlayerText.Type.Enchant, text = label });
        unit.mImages.Add(new() { type = UnitS.PlayerImage.Type.Enchant, img = Mark("E") });
        unit.mImages.Add(new() { type = UnitS.PlayerImage.Type.Potential, img = Mark("P") });
        unit.Apply(Card(PlayerPosition.SS).cardTID, enchant, potential, 0, true);
        // A hidden label counts as null, since its old text may still be in it.
        Assert.Equal(text, label.gameObject.activeSelf ? label.text : null);
        Assert.Equal([enchantMark, potentialMark], unit.mImages.Select(i => i.img!.gameObject.activeSelf));
    }

    [Fact]
    public void An_item_runs_its_action_once_and_then_tells_what_it_is()
    {
        var slot = Open<ItemUnitUI>("Items/ItemUnitUI");
        slot.Init();
        // The slot has no item yet, so the press must not open a tooltip.
        user.Press("ItemUnitUI");
        Assert.False(ToolTipUI.main!.isActive);
        var item = ItemTBL.all.Values.First();
        slot.Apply(item, 5);
        List<int> claimed = [];
        // The first press uses the action up and opens no tooltip. The second finds no action and
        // shows the description, so claimed still holds one entry.
        slot.onClick = claimed.Add;
        user.Press("ItemUnitUI");
        Assert.False(ToolTipUI.main.isActive);
        user.Press("ItemUnitUI");
        Assert.Equal([item.TID], claimed);
        Assert.Equal(Manage.Utility.GetString(item.descStringTID), user.Read("ToolTipUI/Text"));
        // The cast chooses the overload for item data, which a bare null would leave open.
        slot.Apply((ItemData?)null);
        Assert.False(slot.unit_ItemUI!.item.rawImage!.gameObject.activeSelf);
    }

    [Fact]
    public void What_a_card_lacks_is_a_dash()
    {
        var stats = Open<UnitStatUI>("Units/BatterStats");
        stats.Apply(Card(PlayerPosition.SS));
        Assert.All(stats.stats, s => Assert.True(int.Parse(s.text_Value!.text) > 0));
        // A plain 0 means that the card lacks the value and becomes a dash, with the slider at its
        // start.
        stats.SetStat(0, stats.stats[0].type, 0);
        // There is no row 99, and the call must pass without an exception or any effect on row 0.
        stats.SetStat(99, stats.stats[0].type, 50);
        Assert.Equal(("-", 0), (stats.stats[0].text_Value!.text, stats.stats[0].slider!.value));
        // With the last argument true the number is an increase, and there 0 is a real value with
        // a sign.
        stats.SetStat(0, stats.stats[0].type, 0, true);
        Assert.Equal("+ 0", stats.stats[0].text_Value!.text);
        var records = Open<UnitRecordUI>("Units/BatterRecord");
        // Without a card each value turns into a dash, but the names of the rows stay filled.
        records.Apply(null);
        Assert.All(records.records, r => Assert.Equal(("-", false), (r.text_Value!.text, r.text_Name!.text.Length == 0)));
    }

    [Fact]
    public void Pitches_fill_their_slots_without_gaps()
    {
        var pitches = Open<UnitPitchUI>("Units/Pitches");
        var pitcher = Card(PlayerPosition.SP);
        pitches.Apply(pitcher);
        // Valid pitches may lie anywhere among the types, while the slots must fill from the
        // front. With three valid ones among five slots the roots read true, true, true, false,
        // false.
        int known = Enumerable.Range(0, (int)PitchType.Max).Count(i => pitcher.GetPitch((PitchType)i) is { isValid: true });
        Assert.Equal(Enumerable.Range(0, pitches.pitches.Count).Select(i => i < known), pitches.pitches.Select(p => p.root!.activeSelf));
        // With one pitch or none the comparison above would hardly show that gaps are closed.
        Assert.True(known > 1);
    }

    [Fact]
    public void A_tab_row_shows_what_was_chosen()
    {
        List<int> chosen = [];
        var tabs = new GameObject("Tabs").AddComponent<UnitTabUI>();
        tabs.onSelect = chosen.Add;
        for (int i = 1; i <= 3; i++)
            tabs.mTabs.Add(
                new()
                {
                    tab_CodeID = i,
                    root_Active = new GameObject("Line"),
                    tab_Button = new GameObject("Tab").AddComponent<Tarq.UI.UIButton>(),
                }
            );
        IEnumerable<bool> Shown() => tabs.mTabs.Select(t => t.root_Active!.activeSelf);
        tabs.OnClickTab(tabs.mTabs[1].tab_Button!);
        Assert.Equal([false, true, false], Shown());
        // A button that belongs to no tab switches every line off and is reported as 0, which is
        // why the tabs themselves count from 1.
        tabs.OnClickTab(new GameObject("Other").AddComponent<Tarq.UI.UIButton>());
        Assert.Equal([false, false, false], Shown());
        Assert.Equal([2, 0], chosen);
    }

    [Fact]
    public void A_text_without_a_number_lasts_until_the_language_changes()
    {
        var texts = new GameObject("Texts").AddComponent<UnitStringUI>();
        texts.mStrings.Add(new() { text = new GameObject("Text").AddComponent<Text>() });
        // A text set by its number is remembered; Refresh goes back to it later.
        texts.SetString(0, 1001001);
        string own = texts.strings[0].text!.text;
        texts.SetString(0, "{0} left", 3);
        // The list has one entry, so index 1 is out of range and must be ignored.
        texts.SetString(1, "nowhere");
        Assert.Equal("3 left", texts.strings[0].text!.text);
        // Without arguments the text must not go through formatting, where a name in braces would
        // be an invalid placeholder.
        texts.SetString(0, "{Ace}");
        Assert.Equal("{Ace}", texts.strings[0].text!.text);
        texts.Refresh();
        Assert.Equal(own, texts.strings[0].text!.text);
    }

    [Fact]
    public void A_team_keeps_what_its_row_does_not_have()
    {
        var team = new GameObject("Team").AddComponent<UnitTeamUI>();
        var label = new GameObject("Text").AddComponent<Text>();
        label.text = "Before";
        team.mNames.Add(new() { type = UnitS.TeamName.Type.Hometown, text = label });
        // A missing row leaves the label alone instead of emptying it.
        team.Apply((TeamInfoData?)null);
        Assert.Equal("Before", label.text);
        team.Apply(3);
        Assert.Equal(Manage.Utility.GetString(TeamInfoTBL.GetData(3)!.teamHometownNo), label.text);
    }

    [Fact]
    public void No_player_lacks_a_piece_of_his_face_or_uniform_and_one_that_is_missing_is_logged_once()
    {
        List<string> logged = [];
        void Listen(LogLevel level, string text) => logged.Add(text);
        Log.written += Listen;
        // One player for each pair of team and photo is enough, as others with the same pair would
        // ask for the same pictures.
        foreach (var player in PlayerTBL.GetDicData().Values.DistinctBy(static p => (p.teamTID, p.photo)))
        {
            Portraits.Get(player);
            Portraits.GetBack(player);
        }
        Assert.Empty(logged);
        // The same piece is missing in two colours, yet only one line may be logged, so the colour
        // does not count as a new piece.
        foreach (string color in new[] { "#FFFFFF", "#000000" })
            Manage.Utility.GetSpriteAtlas("Portrait")!.ExpectSprite($"portrait-third-eye {color}");
        Assert.Contains("portrait-third-eye", Assert.Single(logged));
        // The event outlives the test, so the listener has to be taken off again.
        Log.written -= Listen;
    }

    [Fact]
    public void Faces_are_kept_up_to_a_limit_and_a_new_bundle_brings_better_ones()
    {
        var players = PlayerTBL.GetDicData().Values.DistinctBy(static p => (p.teamTID, p.photo)).ToArray();
        var first = players[0];
        var face = Portraits.Get(first);
        Assert.NotNull(face);
        Assert.Same(face, Portraits.Get(first));
        Assert.Same(Portraits.GetBack(first), Portraits.GetBack(first));
        // Drawing a back for each distinct player fills the cache until the oldest pictures are
        // dropped.
        foreach (var player in players)
            Portraits.GetBack(player);
        // The limit is 64 << 20, or 67,108,864 bytes. The lower bound shows that something is kept
        // at all.
        Assert.InRange(Portraits.bytes, 1, 64 << 20);
        // The first face has been pushed out, so this call draws a new one and puts it in the
        // cache again.
        Assert.NotSame(face, Portraits.Get(first));

        using var zip = new MemoryStream();
        // The archive writes its directory when it is disposed, so the bytes are taken only after
        // this block. The last argument keeps the memory stream open beyond it.
        using (var archive = new System.IO.Compression.ZipArchive(zip, System.IO.Compression.ZipArchiveMode.Create, true))
        using (var entry = archive.CreateEntry(first.photo + ".png").Open())
        using (var photo = new SkiaSharp.SKBitmap(3, 5))
            photo.Encode(entry, SkiaSharp.SKEncodedImageFormat.Png, 100);
        // The face drawn above is cached at this point, so a photo of 3 by 5 can only appear if
        // the new bundle goes before the cache.
        Tarq.Asset.Bundles.Add("playerphoto", new Bundle("playerphoto", zip.ToArray()));
        try
        {
            Assert.Equal((3, 5), (Portraits.Get(first)!.width, Portraits.Get(first)!.height));
        }
        finally
        {
            // Bundles are shared by the process; without this, later portraits of this player
            // would stay 3 by 5.
            Tarq.Asset.Bundles.Remove("playerphoto");
        }
        Assert.Equal(face!.width, Portraits.Get(first)!.width);
    }
}
