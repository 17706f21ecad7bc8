/// <summary>Edits the flight paths of the pitches.</summary>
public sealed class BallDataToolUI : TableEditorUI
{
    /// <summary>The limits of a curve's points.</summary>
    const int minPoints = 3,
        maxPoints = 32;
    /// <summary>
    /// The position of a name is also the index of its manager and of its button, so all three must
    /// keep one order.
    /// </summary>
    static readonly string[] files = ["BallData", "BallData_zero"];

    public Text label_Entry = null!;
    public List<PathGraph> graphs = [];
    public List<Button> fileButtons = [];
    public Button btn_Delete = null!;

    /// <summary>One for each file, so that edits outlast a change of file.</summary>
    readonly BallDataManager[] managers = new BallDataManager[files.Length];
    /// <summary>
    /// The fields and graphs read from this, while edits go to ball. Show brings the two together.
    /// </summary>
    BallDataED entry = null!;
    int file,
        point;

    BallDataManager manager => managers[file];
    /// <summary>
    /// Looked up at each use, so it follows every step and change of file. It needs a list that is
    /// not empty: Load fills an empty one, and Show disables deleting at the last entry.
    /// </summary>
    BallData ball => manager.GetCurBallData();

    protected override void Build()
    {
        entry = gameObject.AddComponent<BallDataED>();
        values.AddText("dataName", () => entry.dataName, name => ball.dataName = name, name => name != "" && !IsTaken(name));
        values.AddInt("TID", () => entry.TID, id => ball.TID = id, id => id > 0 && !manager.ballList.Exists(other => other.TID == id));
        // Goes through Resize because both curves must have exactly count points.
        values.AddInt("count", () => entry.count, Resize, count => count is >= minPoints and <= maxPoints);
        // The chosen point is read at each call, so the field follows it without being built
        // again.
        values.AddVector("SPMax", () => entry.SPMax[point], place => ball.SPMax[point] = place);
        values.AddVector("SPMin", () => entry.SPMin[point], place => ball.SPMin[point] = place);
        values.AddFloat("inTime", () => entry.inTime, time => ball.inTime = time, IsShare);
        values.AddFloat("outTime", () => entry.outTime, time => ball.outTime = time, IsShare);
        // IsPositive looks at the sign bit, so 0 passes and -0 does not.
        values.AddFloat("minSpeed", () => entry.minSpeed, speed => ball.minSpeed = speed, float.IsPositive);
        values.AddFloat("maxSpeed", () => entry.maxSpeed, speed => ball.maxSpeed = speed, float.IsPositive);
        values.AddFloat("throwSpeedRatio", () => entry.throwSpeedRatio, ratio => ball.throwSpeedRatio = ratio, ratio => ratio > 0);
        foreach (var graph in graphs)
        {
            graph.onChosen = ChoosePoint;
            // The graph has by then written the new place into the curve, which the entry shares
            // with the manager's ball.
            graph.onMoved = OnEdited;
        }
    }

    protected override void Load()
    {
        for (int i = 0; i < files.Length; i++)
        {
            managers[i] = new(TableFile.Read(files[i]));
            if (managers[i].ballList.Count == 0)
                managers[i].InsertData("new");
        }
    }

    protected override void Save()
    {
        // Writes both files, as the one that is not shown may have edits too.
        for (int i = 0; i < files.Length; i++)
            managers[i].SaveData(files[i] + ".txt");
    }

    protected override void Show()
    {
        // An entry without points gets the smallest curve first. Otherwise the next line would
        // make point -1.
        if (ball.count == 0)
            Resize(minPoints);
        // The entry shown before may have had more points: point 9 becomes 4 on an entry of 5.
        point = Math.Min(point, ball.count - 1);
        // Must come before the graphs and the fields are refreshed, since both read entry.
        entry.SetData(ball);
        label_Entry.text = $"{manager.curIndex + 1} / {manager.ballList.Count}";
        btn_Delete.interactable = manager.ballList.Count > 1;
        for (int i = 0; i < fileButtons.Count; i++)
            fileButtons[i].interactable = i != file;
        graphs.ForEach(graph => graph.Show(entry, point));
        values.Refresh();
    }

    public void OnFile(int index)
    {
        file = index;
        Show();
    }

    public void OnPrevious()
    {
        manager.GetPrevBallData();
        Show();
    }

    public void OnNext()
    {
        manager.GetNextBallData();
        Show();
    }

    /// <summary>Appends a copy of the shown entry, and goes to it.</summary>
    public void OnCopy()
    {
        string name = ball.dataName;
        // The entry's own name is taken, so at least one suffix is added: "a" becomes "a-copy", or
        // "a-copy-copy" if that exists.
        while (IsTaken(name))
            name += "-copy";
        // InsertData slices the arrays, which copies them, so editing the new entry leaves this
        // one alone.
        manager.InsertData(
            name,
            ball.count,
            ball.SPMax,
            ball.SPMin,
            ball.inTime,
            ball.outTime,
            ball.minSpeed,
            ball.maxSpeed,
            ball.throwSpeedRatio
        );
        // The copy is last in the list, and a step back from the first entry wraps to it: of five
        // entries, index 0 and then 4.
        manager.GetFirstBallData();
        manager.GetPrevBallData();
        OnEdited();
    }

    public void OnDelete()
    {
        // This also moves to the first entry, which is shown next.
        manager.DeleteData(ball.dataName);
        OnEdited();
    }

    void ChoosePoint(int index)
    {
        point = index;
        Show();
    }

    /// <summary>Entries are deleted by name, so no two may share one.</summary>
    bool IsTaken(string name) => manager.ballList.Exists(other => other.dataName == name);

    /// <summary>
    /// PathGraph uses inTime as a place along the curve, where 0 is the start and 1 the end.
    /// </summary>
    static bool IsShare(float value) => value is >= 0 and <= 1;

    /// <summary>Spreads a new number of points along the present curves.</summary>
    void Resize(int count)
    {
        (ball.count, ball.SPMax, ball.SPMin) = (count, Resample(ball.SPMax), Resample(ball.SPMin));

        // A count of 5 samples the curve at 0, 0.25, 0.5, 0.75 and 1, so both ends stay. Along
        // divides by count - 1, which minPoints keeps above zero. Places are rounded to three
        // decimals, as a drag in PathGraph does.
        Vector3[] Resample(Vector3[] curve) => [.. PathGraph.Along(curve, count).Select(place => Vector3.Round(place * 1000) / 1000)];
    }
}
