/*
 * Writes one text file that describes a park for each club, as blocks of lines that start with a
 * keyword and are parted by blank lines. Write joins three sources by club: the literal table of
 * styles, found by club code, the club's own emblem, colours and park name, and the field size
 * from TeamTables, which Fence turns into a line of distances. The columns of the literal go out
 * by position, so their order must agree with the list of keywords in Write.
 */
using System.Text;

namespace Tools;

/// <summary>The recipes from which the game builds the thirty ball parks.</summary>
sealed class ParkRecipes : Topic
{
    /// <summary>Club | metres by which the two gaps lie deeper than usual, shape of the fence | wall | decks | roofs | board | mowing | backdrop.</summary>
    const string styles = """
        PCL |  0  0 round   | 3 3 3 #1C4466     | 2 2 1 1 #9A5A48 | home lines            |   0 | checks  | skyline
        HRV |  1 -2 corners | 3 3 5 #24503E     | 2 1 1 0 #A8765A | home                  | -14 | stripes | hills
        NOR |  0  0 round   | 3 3 3 #2A2C5E     | 2 2 2 2 #6C6A86 | home lines left right |   0 | rays    | peaks
        ELD | -1  1 round   | 2.4 2.4 2.4 #24503E | 1 1 0 0 #8C7458 | home lines          |  13 | rings   | hills
        STV |  2 -3 corners | 3 3 7 #30384A     | 2 2 1 1 #7E4638 | home lines left       |   0 | stripes | works
        MSB |  0  0 round   | 2.6 2.6 2.6 #135458 | 2 2 0 0 #D2BC98 | home                | -13 | rays    | harbour
        THB | -2  2 corners | 5 3 3 #2C4A38     | 2 1 1 1 #94624A | home right            |   0 | checks  | hills
        BRK |  1  1 corners | 4 4 4 #2E3C50     | 2 2 1 0 #8A4A3C | home lines            |  14 | stripes | works
        HLV |  0 -2 corners | 3 3 3 #173A60     | 2 2 1 0 #8E8A90 | home lines            | -14 | stripes | harbour
        SLV |  2  2 round   | 3 3 3 #222E58     | 2 2 2 1 #9A9EB2 | home lines left       |  14 | rings   | peaks
        CPM |  1  1 round   | 2.6 2.6 2.6 #4E3428 | 2 1 0 1 #B8784E | home lines          |  14 | rays    | mesas
        CDG | -2  0 corners | 3 5 3 #2A4636     | 1 1 1 1 #7A5640 | home lines left right |   0 | stripes | peaks
        VLM |  0 -1 round   | 3 3 6 #38284E     | 2 2 1 2 #A08E86 | home                  | -14 | checks  | skyline
        HGR |  2  0 corners | 8 3 3 #2A4250     | 2 2 1 1 #8C8878 | home lines            |  14 | checks  | peaks
        LWK | -1 -1 corners | 3 3 3 #2C4838     | 2 1 1 1 #B09468 | home lines            |   0 | rings   | works
        STO |  0  0 round   | 3 3 3 #1A3A74     | 2 2 1 1 #B8A890 | home lines right      | -14 | rays    | hills
        GUL | -2  1 corners | 4 3 2.4 #134A60   | 2 1 0 1 #7C8C98 | home                  |  14 | checks  | harbour
        KGR |  2  2 round   | 3 3 3 #34265A     | 2 2 2 2 #C0AC88 | home lines            |   0 | checks  | skyline
        FNL |  0  1 round   | 2.6 2.6 2.6 #1C463C | 2 1 0 0 #74604C | home lines          |   0 | stripes | peaks
        GLV |  1 -1 corners | 3 3 3 #242A3C     | 2 2 2 1 #5C6274 | left                  |  14 | rays    | works
        HPT |  0  0 round   | 3 4 3 #1A2A54     | 2 1 1 1 #A8A4B0 |                       | -14 | rings   | hills
        WXC |  1  1 round   | 3 3 3 #18486C     | 2 2 1 1 #A4A8A8 | home                  |   0 | rings   | harbour
        HNF | -1  0 corners | 2.4 3 4 #30482C   | 1 1 1 0 #B89058 | home                  | -14 | checks  | hills
        TNP |  2  1 corners | 3 3 4 #284658     | 2 2 0 1 #84808A | home lines right      | -13 | rays    | peaks
        CWY |  0  0 corners | 5 3 5 #3C2440     | 2 2 1 1 #A86050 | home lines left right |   0 | stripes | skyline
        AMB |  1  1 round   | 2.4 2.4 2.4 #284A2E | 2 1 0 1 #A89470 | home                |  14 | stripes | hills
        SBD |  2 -1 corners | 3 3 3 #38462A     | 2 2 0 0 #C89868 | home lines            |   0 | checks  | mesas
        WHC | -1 -1 round   | 3 3 3 #204670     | 2 2 1 2 #B8C4D0 | home lines right      | -14 | stripes | peaks
        WDC |  0  2 corners | 3 3 3 #22385A     | 2 2 1 0 #8A7C84 | home                  | -14 | rays    | skyline
        PRL |  1  0 round   | 3 2.6 2.6 #34345E | 2 1 1 0 #C8B4A8 | home lines left       |   0 | rings   | harbour
        """;

    public override void Write(Output output)
    {
        // Cells are trimmed but empty ones stay, since dropping one would shift the columns after
        // it; HPT has an empty roof cell. Trimming also removes a carriage return if the source
        // has such line ends. Two rows with the same club code make ToDictionary throw.
        var byClub = styles.Split('\n').Select(line => line.Split('|', StringSplitOptions.TrimEntries)).ToDictionary(cells => cells[0]);
        var text = new StringBuilder();
        // Parks come out in the order of the clubs, not that of the recipes.
        foreach (var club in Clubs.all)
        {
            // A club without a recipe throws here, while a recipe without a club goes unnoticed.
            string[] style = byClub[club.code];
            text.Append($"park {club.code} {club.park.english}\n");
            text.Append($"club {club.emblem} {club.color} {club.second}\n");
            // The numbers in this cell are padded to line up, so the empty strings between double
            // spaces must go: "0  0 round" has to give three parts.
            text.Append($"fence {Fence(club, style[1].Split(' ', StringSplitOptions.RemoveEmptyEntries))}\n");
            // Six keywords meet cells 2 to 7. Zip stops at the shorter side, so a new column
            // without its keyword would vanish silently. TrimEnd leaves a bare "roof" where the
            // cell is empty.
            foreach (var (word, values) in "wall decks roof board mow backdrop".Split(' ').Zip(style[2..]))
                text.Append($"{word} {values}".TrimEnd()).Append('\n');
            text.Append('\n');
        }
        // Takes off the blank line after the last park and ends the file with one line break.
        output.Text("Stadium/Parks.txt", text.ToString().TrimEnd() + "\n");
    }

    /// <summary>The lines and centre field are those of the stadium table.</summary>
    static string Fence(Club club, string[] style)
    {
        // The fourth value of the size is not needed for the fence.
        var (left, centre, right, _) = TeamTables.ParkSize(club);
        // A gap lies three fifths of the way from the line's distance to that of centre, in whole
        // metres rounded down, plus the club's own shift. With a line of 100, a centre of 122 and
        // a shift of -2: (200 + 366) / 5 = 113, then 111.
        int Gap(int line, string deeper) => (line * 2 + centre * 3) / 5 + int.Parse(deeper);
        // Distances run from the left line across to the right one, so the first shift belongs to
        // the left gap and the second to the right; the shape comes last.
        return $"{left} {Gap(left, style[0])} {centre} {Gap(right, style[1])} {right} {style[2]}";
    }
}
