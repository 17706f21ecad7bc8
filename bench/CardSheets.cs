/*
 * Draws the cards of one club or of all clubs into PNG files, page by page, to be looked at. For
 * each club, Run clears the world, collects one card per person from People and puts them into a
 * list from CardList.Open. It then scrolls by whole pages, marks the cards and draws the window.
 * The tables must be loaded before People reads them.
 */
using System.Numerics;
using Engine;
using Server;

namespace Bench;

/// <summary>The cards of all people of a club, with every mark that a card can have.</summary>
static class CardSheets
{
    const int clubs = 30,
        mostEnchant = 10,
        width = 1280,
        height = 720;

    /// <summary>
    /// With the margin of 24, each full row fits into the width of 1280: 17 * 70, 10 * 120 and 5 *
    /// 240 end at 1214, 1224 and 1224.
    /// </summary>
    static readonly Dictionary<string, (Vector2 cell, int perRow)> sizes = new()
    {
        ["Mini"] = new(new(70, 88), 17),
        ["Small"] = new(new(120, 136), 10),
        ["Large"] = new(new(240, 312), 5),
    };

    [Command("cards", "[CLUB] [Mini|Small|Large]: draws the cards of its people into artifacts/cards; of all clubs without a number")]
    static int Run(string[] args)
    {
        int club = args.Length > 1 ? int.Parse(args[1]) : 0;
        string size = args.Length > 2 ? args[2] : "Small";
        // The size must be spelled exactly as a key, or this throws before a window opens.
        var (cell, perRow) = sizes[size];
        Engine.Log.enabled = false;
        using var window = GameWindow.Open("Cards", width, height, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        ServerProcess.LoadTables();
        ColorRegister.Initialize();
        Layouts.Register(typeof(MainUI).Assembly);
        Layouts.text = Manage.Utility.GetString;
        foreach (int shown in club > 0 ? [club] : Enumerable.Range(1, clubs))
        {
            World.Clear();
            PlayerBase[] cards = [.. People(shown)];
            var content = CardList.Open(Controls.Canvas(), $"PlayerCard_{size}", cell, perRow, cards.Length, cards);
            // Only whole rows count: Small has 720 / 136 = 5 rows, so 50 cards a page, and 60
            // cards take 2 pages. A club without cards has 0 pages and gives no picture.
            int rows = (int)(height / cell.Y),
                pages = (cards.Length + rows * perRow - 1) / (rows * perRow);
            for (int page = 0; page < pages; page++)
            {
                content.anchoredPosition = new(0, page * rows * cell.Y);
                window.Frame(1 / 60f);
                // Comes after the frame, which lets the list fill its rows for the new position
                // before they are marked.
                foreach (var card in World.FindAll<PlayerCard_Small>())
                {
                    card.SetGrow(true);
                    card.SetLock(true);
                }
                window.Draw($"artifacts/cards/{size}-{shown:00}{(pages > 1 ? $"-{page + 1}" : "")}.png");
            }
        }
        return 0;
    }

    static IEnumerable<PlayerBase> People(int club)
    {
        foreach (var (i, person) in PlayerTBL.all.Values.Where(card => card.teamTID == club).DistinctBy(card => card.uPlayerID).Index())
        {
            var card = new PlayerBase(person.cardTID);
            // Goes through 0 to 10 and starts over. As 11 is odd, person 11 has enchant 0 like
            // person 0 but the other trade type, so 22 people show every pair.
            card.SetEnchant(i % (mostEnchant + 1));
            card.SetTradeType(i % 2 == 0 ? TradeType.Lock : TradeType.Impossible);
            yield return card;
        }
    }
}
