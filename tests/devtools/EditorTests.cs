/*
 * Tests the ball data behind the pitch editor, both editors as a user works them, and the replay
 * of a camera's clip. The constructor copies the assets into the test's home and points
 * Assets.root there, so whatever an editor saves lands in the copy, where Saved reads it back.
 * Manager builds small ball tables from nothing but ids.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;

namespace Tests.Developer;

/// <summary>The editors of pitch paths and cameras, on a copy of the assets.</summary>
public sealed class EditorTests : EngineTest
{
    readonly ScreenUser user = new();

    public EditorTests()
    {
        string copy = Path.Combine(home, "assets");
        foreach (string file in Directory.GetFiles(Assets.root, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".wav")))
        {
            string to = Path.Combine(copy, Path.GetRelativePath(Assets.root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
        // Must come after the loop, which still reads from the old root.
        Assets.root = copy;
        Host.platform = new HeadlessPlatform();
        DevTools.isOn = true;
    }

    static string Saved(string file) => File.ReadAllText(Path.Combine(Assets.root, "TBL", file));

    /// <summary>
    /// Writes the table as text: the number of balls, then eight lines for each. Without ids it is
    /// an empty table.
    /// </summary>
    static BallDataManager Manager(params int[] ids)
    {
        string text = $"1\n{ids.Length}\n" + string.Concat(ids.Select(id => $"{id}\nball {id}\n0\n1\n1\n1\n1\n1\n"));
        return new(new TextAsset("test", Encoding.UTF8.GetBytes(text)));
    }

    [Fact]
    public void Ball_data_ids_and_stepping()
    {
        Assert.Equal(1000007, Manager(1000005).InsertData("new").TID);
        Assert.Equal(1000002, Manager().InsertData("new").TID);
        // The new id is one above the highest, 7, not above the last in the list.
        Assert.Equal(8, Manager(7, 5).InsertData("new").TID);

        var balls = Manager(1, 2, 3);
        // Stepping wraps around at both ends: from 1 back to 3, then on to 1 and 2.
        Assert.Equal([3, 1, 2], [balls.GetPrevBallData().TID, balls.GetNextBallData().TID, balls.GetNextBallData().TID]);
        // An unknown name removes nothing, but the current ball goes from 2 back to the first.
        balls.DeleteData("unknown");
        Assert.Equal((1, 3), (balls.GetCurBallData().TID, balls.ballList.Count));
    }

    [Fact]
    public void Ball_data_saved_in_one_culture_is_read_exactly_in_another()
    {
        var balls = Manager();
        // A third has no exact decimal form and -1e-7 is usually written with an exponent, so
        // careless writing would lose digits or fail to read.
        Vector3[] points = [new(1 / 3f, -1e-7f, 1234.5678f)];
        balls.InsertData("odd, one", 1, points, [-points[0]], 0.1f, 0.2f, 135000.5f, 4, 5);
        var culture = CultureInfo.CurrentCulture;
        // German writes a comma for the decimal point, which must not get into the file. The old
        // culture is back before the reading starts.
        CultureInfo.CurrentCulture = new("de-DE");
        balls.SaveData("BallData.txt");
        CultureInfo.CurrentCulture = culture;
        var read = Assert.Single(BallDataTBL.ReadEntries(new StringReader(Saved("BallData.txt")), "BallData"));
        Assert.Equal(("odd, one", points[0], -points[0]), (read.dataName, read.SPMax[0], read.SPMin[0]));
        Assert.Equal([0.1f, 0.2f, 135000.5f, 4, 5], [read.inTime, read.outTime, read.minSpeed, read.maxSpeed, read.throwSpeedRatio]);
    }

    [Fact]
    public void A_pitch_path_is_edited_and_saved()
    {
        string aimed = Saved("BallData_zero.txt");
        DevTools.Start(DevTool.Balls);
        user.Press("Copy");
        user.Type("maxSpeed/Value", "170000.5");
        // A decimal comma is refused and the status names the field; the copy keeps the original's
        // inTime, as checked below.
        user.Type("inTime/Value", "0,5");
        Assert.Contains("inTime", user.Read("Status"));
        user.Type("count/Value", "9");
        user.Type("SPMax/Value[1]", "0.25");
        Assert.Empty(Legibility.Complaints());
        user.Press("Save");

        var balls = new BallDataManager(TableFile.Read("BallData")).ballList;
        var (original, copy) = (balls[0], balls[^1]);
        Assert.Equal(("four-seam-copy", 170000.5f, original.inTime), (copy.dataName, copy.maxSpeed, copy.inTime));
        // The original still has 0 where the copy has 0.25, so the two share no points.
        Assert.Equal((0, 0.25f, 9), (original.SPMax[0].Y, copy.SPMax[0].Y, copy.SPMin.Length));
        Assert.Equal(original.SPMax[^1], copy.SPMax[^1]);
        Assert.Equal(aimed, Saved("BallData_zero.txt"));
    }

    [Fact]
    public void A_camera_is_edited_and_saved_and_the_other_rows_stay()
    {
        string[] before = Saved("CameraData.csv").Split('\n');
        DevTools.Start(DevTool.Cameras);
        user.Press("Next");
        user.Type("fov/Value", "41.5");
        user.Type("rotation/Value[1]", "-170.25");
        // A comma would split the cell in the file, so this name is not taken: the row expected
        // below has no trace of it.
        user.Type("name/Value", "a,b");
        user.Press("activeName/Switch");
        user.Choose("action/Choice", "TraceHit");
        Assert.Empty(Legibility.Complaints());
        user.Press("Save");

        before[2] = "2,Over the catcher,TraceHit,Batter_View_02,0,2.9,-6.2,12.53,-170.25,0,41.5,4.2,600,True,True,-,0,0,0,3,80";
        Assert.Equal(before, Saved("CameraData.csv").Split('\n'));
    }

    /// <summary>
    /// The clip lifts the camera from 1 to 4. It plays only with the long type, a clip and the
    /// switch together; in the other cases the camera stays at the row's own height, 1.
    /// </summary>
    [Theory]
    [InlineData("Long_Enough", "Rise", true, 4)]
    [InlineData("Long_Enough", "Rise", false, 1)]
    [InlineData("Long_Enough", null, true, 1)]
    [InlineData("Short", "Rise", true, 1)]
    public void A_camera_replays_the_clip_of_its_row(string type, string? clip, bool isAnimActive, float height)
    {
        File.WriteAllText(Path.Combine(Assets.root, "Camera/Rise.xml"), """<Clip><Move position="0: 0 1 0; 0.1: 0 4 0"/></Clip>""");
        var setting = new GameObject("Camera").AddComponent<CameraSetting>();
        setting.Export(out var empty);
        Assert.Equal(0, empty.fov);
        // Gives the camera a clip beforehand, so the row without one also shows that the second
        // import clears it.
        setting.Import(new() { animationClip = "Rise" });
        setting.Import(
            new()
            {
                type = type,
                animationClip = clip,
                position = Vector3.UnitY,
            }
        );
        setting.Replay(isAnimActive);
        Frames(10);
        Assert.Equal(height, setting.transform.position.Y, 0.001f);
    }
}
