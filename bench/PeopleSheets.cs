/*
 * Draws motions as rows of nine poses, or measures them and lists the flawed ones. Run picks Check
 * or Draw by the arguments after the command's name. Draw resolves names through Find, and for
 * each take and view has Stage empty the world and set the camera, then Pose place nine people
 * side by side. Stage and Pose rely on the same cell constants, so the people fill the width of
 * the window evenly.
 */
using System.Numerics;
using Bodies;
using Engine;

namespace Bench;

/// <summary>Contact sheets of the people's motions, and lists of those that need work.</summary>
static class PeopleSheets
{
    const string folder = "artifacts/people";
    const int frames = 9,
        width = 1800,
        rowHeight = 250;
    const float cellHeight = 2.7f,
        cameraDistance = 60;

    [Command("people", "NAME... draws those takes into artifacts/people (a wrong name lists all); 'check' lists flawed takes")]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        return args[1..] switch
        {
            ["check"] or [] => Check(),
            var names => Draw(names),
        };
    }

    static int Check()
    {
        // A take may be listed under several names or styles. It is measured once, under the name
        // that comes first.
        var takes = Repertoire
            .all.Concat(Repertoire.styles.SelectMany(style => Repertoire.Style(style)!))
            .DistinctBy(entry => entry.take)
            .ToList();
        int flawed = 0;
        foreach (var entry in takes)
        {
            var flaws = Rehearsal.Measure(entry.take).Where(flaw => flaw.isTooMuch).ToList();
            if (flaws.Count == 0)
                continue;
            Console.WriteLine($"{entry.name, -32}{string.Join(", ", flaws)}");
            flawed++;
        }
        Console.WriteLine($"takes {takes.Count}\nflawed {flawed}");
        // A flawed take makes the exit code 1, so a script can notice it.
        return flawed == 0 ? 0 : 1;
    }

    /// <summary>A row for each take, from its side, and one from the front.</summary>
    static int Draw(string[] names)
    {
        using var window = GameWindow.Open("People", width, rowHeight, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        // Names are looked up one at a time as the loop goes on, so the sheets of earlier names
        // are already written when a wrong one raises its error.
        foreach (var (name, take) in names.SelectMany(Find))
        {
            foreach (var (view, turn) in new[] { ("side", 90), ("front", 180) })
            {
                Stage();
                // A looping take ends as it began, so its length is split into nine and the end is
                // left out; any other is split into eight, to show its last moment. The cells are
                // 2.7 * 1800 / 250 / 9 = 2.16 wide, and i - 4 centres the row on zero.
                for (int i = 0; i < frames; i++)
                    Pose(
                        take,
                        take.length * i / (take.loop ? frames : frames - 1),
                        (i - frames / 2) * cellHeight * width / rowHeight / frames,
                        turn
                    );
                window.Draw($"{folder}/{name}-{view}.png");
                Console.WriteLine($"{folder}/{name}-{view}.png");
            }
        }
        return 0;
    }

    /// <summary>A take by its name, or all of a style.</summary>
    static IEnumerable<(string name, Take take)> Find(string name)
    {
        // A style wins over a take of the same name. Its name goes before each entry, which keeps
        // the file names of different styles apart.
        if (Repertoire.Style(name) is { } style)
            return style.Select(entry => ($"{name}-{entry.name}", entry.take));
        var found = Repertoire.all.FirstOrDefault(entry => entry.name == name);
        return found != null
            ? [(name, found.take)]
            : throw new UnknownNameException(name, Repertoire.all.Select(static entry => entry.name).Distinct().Concat(Repertoire.styles));
    }

    static void Stage()
    {
        World.Clear();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor, camera.near) = (CameraClear.SolidColor, Color.Parse("#2A2E50"), cameraDistance / 2);
        // The angle at which cellHeight fills the picture at cameraDistance: twice the arc tangent
        // of 1.35 / 60, about 2.6 degrees. So narrow a view shows the people at the ends of the
        // row from nearly the same side as the middle one.
        camera.fieldOfView = 2 * MathF.Atan(cellHeight / 2 / cameraDistance) * Angles.toDegrees;
        camera.transform.position = new(0, 6.5f, -cameraDistance);
        camera.transform.LookAt(new(0, cellHeight / 2 - 0.15f, 0));
        new GameObject("Sun").AddComponent<Light>().transform.eulerAngles = new(62, -50, 0);
        var ground = new GameObject("Ground").AddComponent<MeshRenderer>();
        ground.mesh = new MeshBuilder { color = Color.Parse("#2E6B53") }
            .Quad(new(-80, 0, -4), new(80, 0, -4), new(80, 0, 3), new(-80, 0, 3))
            .Build();
        ground.material.isLit = false;
    }

    static void Pose(Take take, float time, float x, float turn)
    {
        var animator = Rehearsal.Begin(take);
        animator.transform.eulerAngles = new(0, turn, 0);
        animator.Advance(time);
        // The chest is read after the turn and the advance, since both move it. Shifting the root
        // then puts the chest at x and at depth zero, and keeps its height: a chest at (0.5, 1.2,
        // 3) meant for x = 2.16 moves the root by (1.66, 0, -3). Without this, a running take
        // would leave its cell.
        var chest = animator.gameObject.Find(Skeleton.names[Skeleton.chest])!.transform.position;
        animator.transform.position += new Vector3(x - chest.X, 0, -chest.Z);
        animator.GetComponent<Athlete>()!.Refresh();
    }
}
