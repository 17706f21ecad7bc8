/*
 * Measures the frame time and the allocated memory of a long list of player cards while it
 * scrolls, and builds such lists for other benches too. Run loads the tables and layouts, has Open
 * build the list, and moves its content before each frame, first to warm up and then to count
 * bytes. Open gives the list a row template and a callback, which fills a row through Place and
 * then sets the players. Callers load tables and register layouts before Open.
 */
using System.Numerics;
using Engine;
using Server;

namespace Bench;

/// <summary>A list of 5,000 cards, ten in a row, that moves all the time.</summary>
static class CardList
{
    const int all = 5000,
        perRow = 10,
        frames = 400,
        speed = 10;

    /// <summary>
    /// A row keeps the cards it has made, so when it is used again for another index they only get
    /// new players.
    /// </summary>
    sealed class Row : RecyclingListViewItem
    {
        public readonly List<PlayerCard_Small> cards = [];
    }

    public static void Run(GameWindow window)
    {
        World.Clear();
        ServerProcess.LoadTables();
        ColorRegister.Initialize();
        Layouts.Register(typeof(MainUI).Assembly);
        Layouts.text = Manage.Utility.GetString;
        PlayerBase[] cards = [.. PlayerTBL.all.Values.Select(static p => new PlayerBase(p.cardTID))];
        var content = Open(Controls.Canvas(), "PlayerCard_Small", new(124, 128), perRow, all, cards);
        int at = 0;
        // Goes from 0 to 3990 in steps of 10, then jumps back to 0 at the 401st call.
        void Move() => content.anchoredPosition = new Vector2(0, at++ % frames * speed);
        // Every picture and name must have been seen, and every store grown.
        for (int i = 0; i < 2 * frames; i++)
            Frame();
        // The warm-up was two whole rounds of 400, so the counted round starts at 0 again and
        // passes only places already seen.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++)
            Frame();
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        WindowSpeed.Compare(window, "a moving list of 5,000 cards", 16.6, content.parent!.gameObject.SetActive, _ => Move());
        Program.Report("  allocated in each", allocated / (double)frames, "B", 0.5);

        void Frame()
        {
            Move();
            window.Frame(1 / 60f);
        }
    }

    /// <summary>A list of this many cards; the given ones repeat in it. The returned content scrolls by its anchored position.</summary>
    public static RectTransform Open(Transform canvas, string layout, Vector2 cell, int perRow, int count, PlayerBase[] cards)
    {
        var view = new GameObject("List", canvas);
        view.AddComponent<RectTransform>().Stretch();
        view.AddComponent<Mask>();
        var content = new GameObject("Content", view.transform).AddComponent<RectTransform>();
        (content.anchorMin, content.anchorMax, content.pivot, content.sizeDelta) = (new(0, 1), new(1, 1), new(0.5f, 1), default);
        view.AddComponent<ScrollRect>().content = content;

        var list = view.AddComponent<RecyclingListView>();
        var card = Assets.Load<GameObject>($"UIs/PlayerCard/{layout}")!;
        list.ChildObj = CodeTemplate
            .Make(
                "Row",
                go =>
                {
                    var rt = go.AddComponent<RectTransform>();
                    (rt.anchorMin, rt.anchorMax, rt.pivot, rt.sizeDelta) = (new(0, 1), new(1, 1), new(0.5f, 1), new(0, cell.Y));
                    go.AddComponent<Row>();
                }
            )
            .GetComponent<Row>()!;
        list.ItemCallback = (item, index) =>
        {
            var row = (Row)item;
            for (int i = 0; i < perRow; i++)
            {
                if (row.cards.Count == i)
                    row.cards.Add(Place(card, row.transform, i * cell.X));
                // Slots past the last card start over: 40 cards at 17 in a row make 3 rows with 51
                // slots, and the last 11 show cards 0 to 10.
                row.cards[i].SetPlayer(cards[(index * perRow + i) % cards.Length]);
            }
        };
        // Rounded up, so that a row that is only partly needed counts too. Set after the template
        // and the callback, which the rows depend on.
        list.Count = (count + perRow - 1) / perRow;
        return content;
    }

    static PlayerCard_Small Place(GameObject card, Transform row, float x)
    {
        var copy = card.Copy(row);
        var rt = copy.rectTransform!;
        rt.anchorMin = rt.anchorMax = rt.pivot = new(0, 1);
        // Counted from the row's top left corner with a margin of 24: at a cell width of 124 the
        // tenth card starts at 24 + 9 * 124 = 1140.
        rt.anchoredPosition = new(24 + x, 0);
        return copy.GetComponent<PlayerCard_Small>()!;
    }
}
