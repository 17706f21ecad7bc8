/*
 * Draws picture sheets of a club's players, seven to a row. Each row gives four pictures: three of
 * modelled heads at different turns, made by Stage and Show, and one of flat pictures made by
 * ShowElsewhere. Each picture begins by clearing the world, so Stage must come before Show, and
 * Draw before the next picture is begun. The tables have to be loaded before the players can be
 * chosen.
 */
using System.Numerics;
using Bodies;
using Engine;

namespace Bench;

/// <summary>The heads of a club's players, near by.</summary>
static class HeadSheets
{
    const int columns = 7,
        width = 1800,
        rowHeight = 300;
    /// <summary>
    /// The height, in units of the world, that one picture shows; Stage derives the lens from it
    /// and Run the distance between the men.
    /// </summary>
    const float cellHeight = 0.46f,
        cameraDistance = 20,
        eyeHeight = 1.7f;

    [Command(
        "heads",
        "[CLUB]: draws its players into artifacts/heads: at rest, celebrating, bareheaded; on their cards, in the dugout and in the lobby"
    )]
    static int Run(string[] args)
    {
        int team = args.Length > 1 ? int.Parse(args[1]) : 1;
        Engine.Log.enabled = false;
        using var window = GameWindow.Open("Heads", width, rowHeight, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        // The tables are loaded with the first match.
        Matches.MatchWindow.Stage(1, World.Step).Dispose();
        // A player can have several cards, of which the first is taken. At most 21 men give three
        // rows and so twelve pictures.
        var men = PlayerTBL.GetDicData().Values.Where(card => card.teamTID == team).DistinctBy(card => card.uPlayerID).Take(21).ToList();
        var club = Wardrobe.ClubOf(TeamPartsTBL.GetDicData().Values.First(row => row.groupTID == team && row.name.EndsWith("home")))!;
        int number = 0;
        foreach (var row in men.Chunk(columns))
        {
            // The turn also decides the headwear: 115 is below the 120 that Show asks for, so the
            // third picture is the bareheaded one.
            foreach (var (turn, isHappy) in new[] { (155, false), (180, true), (115, false) })
            {
                Stage();
                // The picture is 0.46 * 1800 / 300 = 2.76 wide in the world and a column 0.394. So
                // man 0 stands at -1.18, man 3 at 0 and man 6 at 1.18; a shorter row keeps the
                // same places.
                foreach (var (i, card) in row.Index())
                    Show(card, club, (i - (columns - 1) / 2f) * cellHeight * width / rowHeight / columns, turn, isHappy);
                window.Draw($"artifacts/heads/{number++:00}.png");
            }
            ShowElsewhere(row, club);
            window.Draw($"artifacts/heads/{number++:00}.png");
        }
        return 0;
    }

    /// <summary>Each on his card, in the dugout below it, and beside them in the lobby.</summary>
    static void ShowElsewhere(PlayerData[] men, Wardrobe.Club club)
    {
        World.Clear();
        var canvas = Controls.Canvas();
        // Painted once for the row. Each man is then given an equal slice of its middle 0.86,
        // about 0.123 wide with seven men.
        var dugout = Parks.BenchTexture.Paint(club, true, [.. men.Select(card => Looks.Of(card)!)]);
        foreach (var (i, card) in men.Index())
        {
            // Left and right are fractions of the man's column, bottom and top of the whole
            // canvas. The anchors alone set the rectangle, since its own offset and size are zero.
            RawImage Add(Texture? picture, float left, float right, float bottom, float top)
            {
                var shown = new GameObject("Picture", canvas);
                var rect = shown.AddComponent<RectTransform>();
                (rect.anchorMin, rect.anchorMax) = (new((i + left) / columns, bottom), new((i + right) / columns, top));
                (rect.anchoredPosition, rect.sizeDelta) = (default, default);
                var image = shown.AddComponent<RawImage>();
                image.texture = picture;
                return image;
            }
            Add(Portraits.Get(card), 0, 0.5f, 0.57f, 1);
            // The bench doesn't reach the ends of the picture.
            Add(dugout, 0, 0.5f, 0, 0.54f).uvRect = new(0.07f + 0.86f * i / men.Length, 0, 0.86f / men.Length, 1);
            Add(Portraits.GetBack(card), 0.5f, 1, 0.05f, 0.97f);
        }
    }

    static void Stage()
    {
        World.Clear();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor, camera.near) = (CameraClear.SolidColor, Color.Parse("#4A6E8E"), cameraDistance / 2);
        // Twice the angle whose tangent is 0.23 / 20, about 1.3 degrees, so exactly cellHeight
        // fits at the men's distance. From so far away the heads at the sides are hardly
        // distorted.
        camera.fieldOfView = 2 * MathF.Atan(cellHeight / 2 / cameraDistance) * Angles.toDegrees;
        camera.transform.position = new(0, eyeHeight, -cameraDistance);
        camera.transform.LookAt(new(0, eyeHeight + 0.02f, 0));
    }

    static void Show(PlayerData card, Wardrobe.Club club, float x, float turn, bool isHappy)
    {
        var body = new GameObject("head");
        var bones = Skeleton.Build(body.transform);
        var athlete = body.AddComponent<Athlete>();
        var looks = Looks.Of(card)!;
        var own = PlayerPartsTBL.GetData(card.partsTID)!.common;
        // An id of 0 means that he has no such piece; any other must have its row in the table.
        var pieces = new[] { own.face, own.hair, own.beard, own.goggle, own.neckless }
            .Where(id => id > 0)
            .Select(id => PartsItemTBL.GetData(id)!.resource);
        // The order matters: a bare head wins over everything, and a catcher's helmet over his
        // usual headwear.
        string[] worn =
            turn < 120 ? []
            : looks.isCatcher ? ["catcher_helmet"]
            : looks.headwear == Headwear.Helmet ? ["helmet_R"]
            : ["cap"];
        // All parts share the bones of one skeleton, so face, hair, cap and jersey move together.
        foreach (string piece in pieces.Concat(["jersey_home", .. worn]))
        {
            var part = Wardrobe.Wear(new(piece, body.transform), piece, club, looks);
            part.bones = bones;
            part.isHappy = isHappy;
        }
        (body.transform.position, body.transform.eulerAngles) = (new(x, 0, 0), new(0, turn, 0));
        athlete.Refresh();
    }
}
