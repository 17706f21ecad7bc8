/*
 * Writes the club tables in one pass of Write. The loop over Clubs.sides fills TeamInfo,
 * TeamResource and UniformList side by side; WriteParks and WriteDecks then go through Clubs.all
 * for Stadium and TeamDeck. Rows refer to each other by club, stadium and uniform numbers, and to
 * texts by a TextId base plus an offset, so a change to such a number must be made wherever it is
 * used. The cells of each row must match the column count given to output.Table.
 */
namespace Tools;

/// <summary>Clubs: their names, emblems, parks, uniforms and the decks that their cards make.</summary>
sealed class TeamTables : Topic
{
    public override void Write(Output output)
    {
        CsvTable info = output.Table("TeamInfo", 16),
            resource = output.Table("TeamResource", 5),
            uniforms = output.Table("UniformList", 6);
        foreach (var c in Clubs.sides)
        {
            // The last two cells only point at texts. The city's is named in this same row, but
            // the park's is named in WriteParks under the club's id, so the last three digits of
            // stadium must equal the id of the club that owns the park.
            info.Row(
                c.id,
                output.Name(TextId.clubFull + c.id, c.fullName),
                output.Name(TextId.clubCode + c.id, Languages.Same(c.code)),
                output.Name(TextId.clubCity + c.id, c.city),
                output.Name(TextId.clubNickname + c.id, c.nickname),
                c.mainColor,
                c.secondColor,
                c.secondColor,
                c.isClub,
                c.league,
                c.division,
                1,
                c.uniform,
                c.stadium,
                TextId.park + c.stadium % 1000,
                TextId.clubCity + c.id
            );
            resource.Row(c.id, $"{c.emblem}_32", $"{c.emblem}_64", $"{c.emblem}_256", $"{c.emblem}_256_Primary");
            // Keyed by c.uniform, the number that the club's TeamInfo row carries, while the
            // name's text id is built from the club's id.
            uniforms.Row(
                c.uniform,
                output.Name(
                    TextId.uniform + c.id,
                    new(
                        $"{c.nickname.korean} 유니폼",
                        $"{c.nickname.english} uniform",
                        $"Uniforme de {c.nickname.spanish}",
                        $"{c.nickname.japanese}のユニフォーム",
                        $"{c.nickname.chinese}隊球衣"
                    )
                ),
                output.Name(
                    TextId.uniform + 200,
                    new(
                        "홈과 원정 경기에 입습니다.",
                        "Worn at home and away.",
                        "Para casa y fuera.",
                        "ホームとビジターで着用します。",
                        "主客場均可穿著。"
                    )
                ),
                c.homeParts,
                c.awayParts,
                $"uniform_{c.code}"
            );
        }
        WriteParks(output);
        WriteDecks(output);
    }

    /// <summary>Metres down the lines and to centre; every park has its own shape, none an easy one.</summary>
    public static (int left, int centre, int right, int seats) ParkSize(Club club)
    {
        // The source is made anew from the table name and stadium number, so nothing is kept
        // between calls. Left and right are drawn before centre and seats, although the tuple
        // returns centre second.
        var chance = RowChance.Of("Stadium", club.stadium);
        int left = chance.Int(97, 104),
            right = chance.Int(97, 104);
        // Seats are drawn in hundreds, so 415 means 41,500.
        return (left, chance.Int(119, 126), right, chance.Int(320, 480) * 100);
    }

    static void WriteParks(Output output)
    {
        var table = output.Table("Stadium", 20);
        foreach (var c in Clubs.all)
        {
            // The home team sits on the first-base side.
            var (left, centre, right, seats) = ParkSize(c);
            table.Row(
                c.stadium,
                c.park.english,
                c.code,
                1,
                output.Name(TextId.park + c.id, c.park),
                TextId.clubCity + c.id,
                "Ballpark",
                $"park_{c.code}",
                seats,
                left,
                centre,
                right,
                centre,
                0,
                "BP",
                0,
                "HRFlash",
                "HRFire",
                "ScoreBoard",
                "Clock"
            );
        }
    }

    /// <summary>The cards that a team needs from one club, or at one enchant level, and the points that each of them then gets.</summary>
    static void WriteDecks(Output output)
    {
        (int cards, int points, string word)[] sizes =
        [
            (5, 1, "Five"),
            (9, 2, "Nine"),
            (14, 3, "Fourteen"),
            (20, 4, "Twenty"),
            (26, 6, "Twenty-six"),
        ];
        var table = output.Table("TeamDeck", 18);
        // Each size gives one row for any club and then one for each club. The index s is part of
        // the row and text ids, so putting a size in the middle renumbers those after it. Club 7
        // at s = 2 gets row 70002 and text deck + 72, for 14 cards and 3 points. The text ids
        // leave one digit for s, so there is room for ten sizes.
        for (int s = 0; s < sizes.Length; s++)
        {
            var (cards, points, word) = sizes[s];
            // The same points go into twelve cells, which with the six before them fill the 18
            // columns.
            int[] stats = [.. Enumerable.Repeat(points, 12)];
            var any = new Languages(
                $"같은 구단 {cards}인",
                $"Team {word}",
                $"{cards} de un equipo",
                $"同じ球団{cards}人",
                $"同隊{cards}人"
            );
            // The third cell says how to read the fourth: 0 for a club id, where 0 means any club,
            // and 1 for an enchant level.
            table.Row(1000 + s, output.Name(TextId.deck + s, any), 0, 0, cards, "deck_team", stats);
            // Worded like text 1920010, which names a lost deck.
            foreach (var c in Clubs.all)
                table.Row(
                    c.id * 10000 + s,
                    output.Name(
                        TextId.deck + c.id * 10 + s,
                        new($"{c.code} {cards}명", $"{c.code} {cards}", $"{c.code} {cards}", $"{c.code} {cards}人", $"{c.code} {cards}人")
                    ),
                    0,
                    c.id,
                    cards,
                    $"{c.emblem}_64",
                    stats
                );
        }
        // Later levels are rare, so fewer cards of them are asked for, and they give more.
        (int level, int cards, int points)[] enchants =
        [
            (3, 10, 1),
            (3, 20, 2),
            (5, 10, 2),
            (5, 20, 3),
            (7, 10, 3),
            (7, 20, 5),
            (10, 5, 4),
            (10, 10, 6),
            (10, 26, 10),
        ];
        // Row ids start at 2000, between the any-club rows from 1000 and the club rows from 10000
        // up. The texts start at deck + 900, which club texts reach at club id 90. The first entry
        // becomes row 2000: 10 cards at +3 for 1 point.
        for (int i = 0; i < enchants.Length; i++)
        {
            var (level, cards, points) = enchants[i];
            table.Row(
                2000 + i,
                output.Name(
                    TextId.deck + 900 + i,
                    new(
                        $"+{level} 카드 {cards}장",
                        $"{cards} cards at +{level}",
                        $"{cards} cartas a +{level}",
                        $"+{level}カード{cards}枚",
                        $"{cards}張+{level}卡"
                    )
                ),
                1,
                level,
                cards,
                "deck_enchant",
                Enumerable.Repeat(points, 12)
            );
        }
    }
}
