/*
 * Turns a small text language for flags into one SVG file and an atlas entry that takes in its
 * pictures. Write reads designs line by line, opens a group for each flag and gives each shape,
 * split into words, to Draw. Draw appends the shape to the same StringBuilder, so shapes lie over
 * those named before them and their order in a line matters. Both files are written after the last
 * line has been drawn; a mistake in any design throws before that, and neither is written.
 */
using System.Globalization;
using System.Text;

namespace Tools;

/// <summary>Small flags of the nations, 24 x 16: stripes, discs, stars and crosses that can be told apart at that size.</summary>
sealed class Flags : Topic
{
    /// <summary>
    /// Draw looks up the first letter of a shape's second word, and stripes look up their further
    /// letters too. A letter that is missing here throws KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<char, string> colors = new()
    {
        ['r'] = "#C8202F",
        ['w'] = "#F4F6FA",
        ['b'] = "#1F4FA3",
        ['n'] = "#12285C",
        ['s'] = "#6FB4E6",
        ['g'] = "#1B7F4A",
        ['y'] = "#F8CF3A",
        ['o'] = "#EE8A2F",
        ['k'] = "#1B1B20",
        ['m'] = "#7A2634",
        ['t'] = "#1793A5",
    };

    // H and V: stripes, a letter each, a repeated letter for a wider one. Then shapes: colour, place (x y) and size.
    const string designs = """
        earth: H b; disc s 12 8 6.5; path g M8 4L13 3L14 6L11 8L12 11L9 12L7 8Z; path g M15 8L18 8L17 12L14 12Z
        kr: H w; disc r 12 8 4; path b M8 8A2 2 0 0 1 12 8A2 2 0 0 0 16 8A4 4 0 0 1 8 8Z; rect k 3 3 3 .7; rect k 3 4.2 3 .7; rect k 18 3 3 .7; rect k 18 4.2 3 .7; rect k 3 11 3 .7; rect k 3 12.2 3 .7; rect k 18 11 3 .7; rect k 18 12.2 3 .7
        jp: H w; disc r 12 8 4.5
        tw: H r; rect b 0 0 12 8; star12 w 6 4 3
        cn: H r; star y 5 5 3; star y 9.5 2.5 1; star y 11 4.5 1; star y 11 7 1; star y 9.5 9 1
        hk: H r; star w 12 8 4.5
        ph: H br; tri w 11; star12 y 3.7 8 2
        th: H rwbbwr
        vn: H r; star y 12 8 4.5
        id: H rw
        my: H rwrwrwrw; rect b 0 0 12 8; moon y 5 4 2.8; star y 8.5 4 1.8
        sg: H rw; moon w 5 4 2.8; star w 8 4 1.2
        in: H owg; ring b 12 8 2
        pk: V wggg; moon w 14.5 8 4; star w 17.5 6 1.4
        lk: H y; rect g 1.5 1.5 3.5 13; rect o 5 1.5 3.5 13; rect m 10 1.5 12.5 13; disc y 16 8 2.6
        il: H wwbwwwwbww; ring b 12 8 2.2
        tr: H r; moon w 9 8 4; star w 14.5 8 1.8
        us: H rwrwrwr; rect b 0 0 11 8; dots w 2 2 2.2 4 3
        ca: V rwwr; path r M12 3L13 5L15 4.5L14.5 7.5L17 7L16.3 9L13 10.5H12.4V13H11.6V10.5H11L7.7 9L7 7L9.5 7.5L9 4.5L11 5Z
        mx: V gwr; disc m 12 8 1.7
        cu: H bwbwb; tri r 10; star w 3.6 8 2
        do: H br; rect r 0 8 12 8; rect b 12 8 12 8; rect r 12 0 12 8; rect w 10.5 0 3 16; rect w 0 6.5 24 3
        pr: H rwrwr; tri b 10; star w 3.6 8 2
        ve: H ybr; star w 8 8.5 1; star w 10.6 7.4 1; star w 13.4 7.4 1; star w 16 8.5 1
        pa: H w; rect r 12 0 12 8; rect b 0 8 12 8; star b 6 4 2.2; star r 18 12 2.2
        co: H yybr
        ni: H bwb; disc s 12 8 1.6
        cw: H b; rect y 0 10 24 2; star w 4 4 1.5; star w 7.5 6 2
        aw: H s; rect y 0 10 24 1.1; rect y 0 12.2 24 1.1; star r 4.5 4.5 2.4
        bs: H tyt; tri k 10
        jm: H g; path k M0 0L12 8L0 16Z; path k M24 0L12 8L24 16Z; x y 2.6
        br: H g; path y M12 2L21.5 8L12 14L2.5 8Z; disc b 12 8 3.2
        ar: H sws; disc y 12 8 1.9
        cl: H wr; rect b 0 0 8 8; star w 4 4 2.4
        pe: V rwr
        ec: H yybr; disc m 12 8 2
        gt: V sws; disc g 12 8 1.6
        cr: H bwrrwb
        hn: H bwb; star b 12 8 1; star b 8.5 6.8 1; star b 15.5 6.8 1; star b 8.5 9.4 1; star b 15.5 9.4 1
        sv: H bwb; disc g 12 8 1.7; disc y 12 8 1
        uy: H wbwbwbwbw; rect w 0 0 9 9; star12 y 4.5 4.5 3
        es: H ryyr; disc m 8 8 1.7
        it: V gwr
        nl: H rwb
        de: H kry
        fr: V bwr
        gb: H n; x w 3.4; x r 1.3; rect w 9.5 0 5 16; rect w 0 5.5 24 5; rect r 10.6 0 2.8 16; rect r 0 6.6 24 2.8
        ie: V gwo
        pt: V ggrrr; disc y 9.6 8 2.4; disc r 9.6 8 1.4
        be: V kyr
        ch: H r; rect w 10.5 3.5 3 9; rect w 7.5 6.5 9 3
        at: H rwr
        cz: H wr; tri b 12
        pl: H wr
        se: H b; rect y 6.5 0 3 16; rect y 0 6.5 24 3
        no: H r; rect w 6 0 4 16; rect w 0 6 24 4; rect n 7 0 2 16; rect n 0 7 24 2
        dk: H r; rect w 6.8 0 2.4 16; rect w 0 6.8 24 2.4
        fi: H w; rect b 6.3 0 3.4 16; rect b 0 6.3 24 3.4
        gr: H bwbwbwbwb; rect b 0 0 9 8.9; rect w 3.6 0 1.8 8.9; rect w 0 3.6 9 1.8
        hu: H rwg
        ro: V byr
        ua: H by
        au: H n; x4 w 2; rect w 5 0 2 8; rect w 0 3 12 2; rect r 5.5 0 1 8; rect r 0 3.5 12 1; star w 6 12 1.8; star w 18 4 1.2; star w 18 12 1.2; star w 21 7.5 1.2; star w 15 8 1.2
        nz: H n; x4 w 2; rect w 5 0 2 8; rect w 0 3 12 2; rect r 5.5 0 1 8; rect r 0 3.5 12 1; star r 18 4 1.4; star r 18 12.5 1.4; star r 21 7 1.4; star r 15 8 1.4
        za: H rb; path w M0 0L9 5H24V11H9L0 16Z; path g M0 1L9.5 6.5H24V9.5H9.5L0 15Z; path y M0 3.5L7 8L0 12.5Z; path k M0 5L5 8L0 11Z
        ng: V gwg
        ug: H kyrkyr; disc w 12 8 2.4; disc r 12 8 1.1
        ke: H kkwrrrwgg; path r M12 4C14.5 6 14.5 10 12 12C9.5 10 9.5 6 12 4Z
        gh: H ryg; star k 12 8 2.6
        eg: H rwk; disc y 12 8 1.7
        ma: H r; star g 12 8 3.4
        """;

    public override void Write(Output output)
    {
        var svg = new StringBuilder("<svg xmlns=\"http://www.w3.org/2000/svg\">\n<defs>\n");
        // A rounded rectangle that every group is clipped to. Shapes can thus run to the edge, or
        // past it, and still leave round corners.
        svg.Append(
            "<clipPath id=\"cloth\"><path d=\"M2 0H22A2 2 0 0 1 24 2V14A2 2 0 0 1 22 16H2A2 2 0 0 1 0 14V2A2 2 0 0 1 2 0Z\"/></clipPath>\n"
        );
        foreach (string line in designs.Split('\n'))
        {
            // Only the first ": " divides name from shapes. A blank line in designs would leave no
            // second part, and reading parts[1] would throw.
            string[] parts = line.Split(": ", 2);
            string name = parts[0].Trim();
            // The nations get the prefix "flag_", as in "flag_kr", while "earth" keeps its bare
            // name.
            svg.Append($"<g id=\"{(name == "earth" ? name : "flag_" + name)}\" data-box=\"0 0 24 16\" clip-path=\"url(#cloth)\">");
            foreach (string shape in parts[1].Split("; "))
                Draw(svg, shape.Split(' '));
            svg.Append("</g>\n");
        }
        output.Text("Art/flags.svg", svg.Append("</defs>\n</svg>\n").ToString());
        // "flags" is the name of the SVG written just above without its ending, so the two must be
        // renamed together.
        output.Text("Atlas/Flag.xml", "<!-- Nations, by the names in their table. -->\n<Atlas>\n  <All from=\"flags\"/>\n</Atlas>\n");
    }

    /// <summary>
    /// The words of a shape are its kind, its colour letters and then its numbers, so N(2) is the
    /// first number. A shape without a colour fails, as paint is looked up before the kind is
    /// known.
    /// </summary>
    static void Draw(StringBuilder svg, string[] shape)
    {
        float N(int i) => float.Parse(shape[i], CultureInfo.InvariantCulture);
        // Taking a FormattableString puts off the formatting until the invariant culture can be
        // applied. A plain string would be formatted with the machine's culture, and a decimal
        // comma would spoil the coordinates.
        void Path(string color, FormattableString d) => svg.Append($"<path fill=\"{color}\" d=\"{FormattableString.Invariant(d)}\"/>");
        string paint = colors[shape[1][0]];
        switch (shape[0])
        {
            case "H" or "V":
                // The first lies under all, so that no gap shows between stripes.
                int all = shape[1].Length;
                Path(paint, $"M0 0H24V16H0Z");
                for (int i = 1; i < all; i++)
                {
                    // A repeated letter draws nothing, so the stripe before it simply goes on. In
                    // "rwbbwr" the blue starts at 5.33 and the next white at 10.67, which makes
                    // blue twice as wide.
                    if (shape[1][i] == shape[1][i - 1])
                        continue;
                    // The cast keeps the division from being done in whole numbers, where each
                    // start would be 0. H divides the height of 16, V the width of 24.
                    float from = i / (float)all * (shape[0] == "H" ? 16 : 24);
                    if (shape[0] == "H")
                        Path(colors[shape[1][i]], $"M0 {from:0.##}H24V16H0Z");
                    else
                        Path(colors[shape[1][i]], $"M{from:0.##} 0H24V16H{from:0.##}Z");
                }
                break;
            case "disc":
                // Two half circles, since an SVG arc that ends where it starts draws nothing.
                // "disc r 12 8 4" starts at 8 8, goes 8 to the right and comes back.
                Path(paint, $"M{N(2) - N(4):0.##} {N(3)}a{N(4)} {N(4)} 0 1 0 {2 * N(4)} 0a{N(4)} {N(4)} 0 1 0 {-2 * N(4)} 0Z");
                break;
            case "ring":
                svg.Append(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"<circle cx=\"{N(2)}\" cy=\"{N(3)}\" r=\"{N(4)}\" fill=\"none\" stroke=\"{paint}\" stroke-width=\".8\"/>"
                    )
                );
                break;
            case "rect":
                Path(paint, $"M{N(2)} {N(3)}h{N(4)}v{N(5)}h{-N(4)}Z");
                break;
            case "tri":
                // The base is the whole left edge; the one number says how far the tip reaches to
                // the right.
                Path(paint, $"M0 0L{N(2)} 8L0 16Z");
                break;
            case "star":
                Star(5, 0.42);
                break;
            case "star12":
                Star(12, 0.6);
                break;
            case "moon":
                // The tips lie 0.6 of the radius right of the centre and 0.8 above and below it,
                // which is on the outer circle. The outer arc goes round the left side, and a half
                // circle of 0.8 times the radius hollows it out, so the moon opens to the right.
                // For "moon w 9 8 4" the tips are at 11.4 4.8 and 11.4 11.2.
                Path(
                    paint,
                    $"M{N(2) + N(4) * 0.6f:0.##} {N(3) - N(4) * 0.8f:0.##}A{N(4)} {N(4)} 0 1 0 {N(2) + N(4) * 0.6f:0.##} {N(3) + N(4) * 0.8f:0.##}A{N(4) * 0.8f:0.##} {N(4) * 0.8f:0.##} 0 1 1 {N(2) + N(4) * 0.6f:0.##} {N(3) - N(4) * 0.8f:0.##}Z"
                );
                break;
            case "dots":
                // The last two numbers are columns and rows. Only the step between columns can be
                // set; rows are 2 apart. "2 2 2.2 4 3" gives twelve squares of 0.8, with centres
                // at x 2, 4.2, 6.4 and 8.6 and y 2, 4 and 6.
                for (int x = 0; x < N(5); x++)
                for (int y = 0; y < N(6); y++)
                    Path(paint, $"M{N(2) + x * N(4) - 0.4f:0.##} {N(3) + y * 2 - 0.4f:0.##}h.8v.8h-.8Z");
                break;
            case "x":
                // The width goes into the SVG as it is written in the design, without being
                // parsed. The strokes cross the whole cloth, while those of x4 keep to its upper
                // left quarter.
                svg.Append($"<path fill=\"none\" stroke=\"{paint}\" stroke-width=\"{shape[2]}\" d=\"M0 0L24 16M24 0L0 16\"/>");
                break;
            case "x4":
                svg.Append($"<path fill=\"none\" stroke=\"{paint}\" stroke-width=\"{shape[2]}\" d=\"M0 0L12 8M12 0L0 8\"/>");
                break;
            case "path":
                // Draw's caller has split the path data at its spaces, so they are put back here.
                // The data must not contain "; ", which would end the shape.
                svg.Append($"<path fill=\"{paint}\" d=\"{string.Join(' ', shape[2..])}\"/>");
                break;
            default:
                throw new FormatException($"no such shape: {shape[0]}");
        }

        // Walks round the centre through outer and inner corners in turn, inner being the share of
        // the radius for the inner ones. The first corner points straight up, as the cosine is
        // subtracted where y grows downwards. "star y 12 8 4.5" starts at 12 3.5 and goes on to
        // 13.11 6.47, with an inner radius of 1.89.
        void Star(int points, double inner)
        {
            var d = new StringBuilder();
            for (int i = 0; i < 2 * points; i++)
            {
                double angle = Math.PI * i / points,
                    radius = N(4) * (i % 2 == 0 ? 1 : inner);
                d.Append(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"{(i == 0 ? 'M' : 'L')}{N(2) + radius * Math.Sin(angle):0.##} {N(3) - radius * Math.Cos(angle):0.##}"
                    )
                );
            }
            svg.Append($"<path fill=\"{paint}\" d=\"{d}Z\"/>");
        }
    }
}
