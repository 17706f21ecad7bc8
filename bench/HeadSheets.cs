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
    const float cellHeight = 0.46f,
        cameraDistance = 20,
        eyeHeight = 1.7f;

    [Command("heads", "[CLUB]: draws the heads of its players into artifacts/heads: at rest, celebrating, and bareheaded")]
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
        var men = PlayerTBL.GetDicData().Values.Where(card => card.teamTID == team).DistinctBy(card => card.uPlayerID).Take(21).ToList();
        var club = Wardrobe.ClubOf(TeamPartsTBL.GetDicData().Values.First(row => row.groupTID == team && row.name.EndsWith("home")))!;
        int number = 0;
        foreach (var row in men.Chunk(columns))
        foreach (var (turn, isHappy) in new[] { (155, false), (180, true), (115, false) })
        {
            Stage();
            foreach (var (i, card) in row.Index())
                Show(card, club, (i - (columns - 1) / 2f) * cellHeight * width / rowHeight / columns, turn, isHappy);
            window.Draw($"artifacts/heads/{number++:00}.png");
        }
        return 0;
    }

    static void Stage()
    {
        World.Clear();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor, camera.near) = (CameraClear.SolidColor, Color.Parse("#4A6E8E"), cameraDistance / 2);
        camera.fieldOfView = 2 * MathF.Atan(cellHeight / 2 / cameraDistance) * Angles.toDegrees;
        camera.transform.position = new(0, eyeHeight, -cameraDistance);
        camera.transform.LookAt(new(0, eyeHeight + 0.02f, 0));
    }

    static void Show(PlayerData card, Wardrobe.Club club, float x, float turn, bool isHappy)
    {
        var body = new GameObject("head");
        var bones = Skeleton.Build(body.transform);
        var athlete = body.AddComponent<Athlete>();
        var looks = PlayerPartsTBL.GetData(card.partsTID)!.common;
        var pieces = new[] { looks.face, looks.hair, looks.beard, looks.goggle, looks.neckless }
            .Where(id => id > 0)
            .Select(id => PartsItemTBL.GetData(id)!.resource);
        string[] worn =
            turn < 120 ? []
            : card.backNO % 4 == 0 ? ["helmet_R"]
            : card.backNO % 4 == 1 ? ["catcher_helmet"]
            : ["cap"];
        foreach (string piece in pieces.Concat(["jersey_home", .. worn]))
        {
            var part = Wardrobe.Wear(new(piece, body.transform), piece, club, card.skin);
            part.bones = bones;
            part.isHappy = isHappy;
        }
        (body.transform.position, body.transform.eulerAngles) = (new(x, 0, 0), new(0, turn, 0));
        athlete.Refresh();
    }
}
