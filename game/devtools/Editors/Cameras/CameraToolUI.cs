/// <summary>Edits the rows of the camera table, and shows a ball park through the chosen one.</summary>
public sealed class CameraToolUI : TableEditorUI
{
    /// <summary>
    /// Read takes the name as it stands, while Save adds ".csv", because Write joins it to the
    /// folder as a file name.
    /// </summary>
    const string table = "CameraData";

    public Dropdown dropdown_Row = null!;
    public Button btn_Replay = null!;
    public CameraSteering steering = null!;

    /// <summary>
    /// In the order of the file. The dropdown's options are built from this list, so the dropdown's
    /// value is also an index into it.
    /// </summary>
    List<CameraData> rows = [];
    CameraSetting setting = null!;
    Camera camera = null!;
    ClipPlayer player = null!;

    /// <summary>
    /// What the set-up on the staged camera holds. A change here reaches the table only when
    /// OnEdited exports it into the row.
    /// </summary>
    CameraSetting.Value value => setting.cameraValue;
    CameraData row => rows[dropdown_Row.value];

    /// <summary>
    /// Runs once, before the first Load, while rows is still empty. The getters below may therefore
    /// only be handed over here; they first run when Show refreshes the list.
    /// </summary>
    protected override void Build()
    {
        BuildStage();
        steering.camera = camera;
        // A drag or a turn of the wheel is then recorded in the row just as a typed value is.
        steering.onMoved = OnEdited;
        // The place in this list is cast to the enum below, which holds as long as the members
        // before Max count up from 0 without gaps.
        string[] actions = Enum.GetNames<CameraActionType>()[..(int)CameraActionType.Max];
        values.AddText("name", () => value.name, name => value.name = name);
        values.AddText("type", () => value.type, type => value.type = type, type => new CameraData { type = type }.isValid);
        values.AddChoice("action", actions, () => (int)value.action, action => value.action = (CameraActionType)action);
        // The setters of position, rotation and lens act on the camera, and OnEdited exports the
        // result; the getters read the row, so a playing clip does not show up as the row's own
        // values.
        values.AddVector("position", () => row.position, place => camera.transform.localPosition = place);
        values.AddVector("rotation", () => row.rotation, angles => camera.transform.localEulerAngles = angles);
        values.AddFloat("fov", () => row.fov, fov => camera.fieldOfView = fov, fov => fov is >= 1 and < 180);
        values.AddFloat("near", () => row.near, near => camera.near = near, near => near > 0 && near < row.far);
        values.AddFloat("far", () => row.far, far => camera.far = far, far => far > row.near);
        values.AddSwitch("activeName", () => value.activeName, isOn => value.activeName = isOn);
        values.AddSwitch("activeCatcherArm", () => value.activeCatcherArm, isOn => value.activeCatcherArm = isOn);
        values.AddText("animationClip", () => value.animationClip ?? "", clip => value.animationClip = clip == "" ? null : clip);
        values.AddVector("offset", () => value.offset, offset => value.offset = offset);
        // IsPositive lets 0 through. AddFloat has already turned away NaN and infinity.
        values.AddFloat("damping", () => value.damping, damping => value.damping = damping, float.IsPositive);
        values.AddFloat("shadowDistance", () => value.shadowDistance, distance => value.shadowDistance = distance, float.IsPositive);
    }

    /// <summary>A park, with a peg for batter and pitcher to judge a view by.</summary>
    void BuildStage()
    {
        Parks.Ballpark.Create("");
        var peg = new MeshBuilder()
            .Sweep([Vector3.Zero, new(0, 1.4f, 0), new(0, 1.55f, 0)], [0.14f, 0.22f, 0.05f])
            .Ball(new(0, 1.7f, 0), 0.12f)
            .Build();
        foreach (var place in new Vector3[] { new(-0.85f, 0, 0.1f), new(0, 0.23f, 18.44f) })
        {
            var person = new GameObject("Peg").AddComponent<MeshRenderer>();
            (person.mesh, person.transform.position) = (peg, place);
        }
        var holder = Assets.Load<GameObject>("Camera/BatterCamera")!.Copy();
        holder.GetComponent<FixedMotion>()?.RemoveComponent();
        camera = holder.GetComponent<Camera>()!;
        setting = holder.AddComponent<CameraSetting>();
        player = holder.AddComponent<ClipPlayer>();
        // After a clip has moved the camera, Show imports the row again and so puts the camera
        // back in its place.
        player.onFinished.AddListener(Show);
    }

    protected override void Load()
    {
        // Without the trim, the line break at the end of the file would make an empty last row.
        // The first row of data gets line number 2, since lines count from 1 and the version takes
        // the first. If a line fails to parse, rows keeps its former content, as it is assigned
        // last.
        string[] lines = TableFile.Read(table).text.ReplaceLineEndings("\n").TrimEnd('\n').Split('\n');
        // The first line names the version.
        rows = [.. lines.Skip(1).Select((line, i) => new CameraData(new Cells(table, i + 2, line)))];
    }

    protected override void Save() => TableFile.Write(table + ".csv", [$"Ver.{CameraDataTBL.camDataVersion}", .. rows.Select(ToLine)]);

    /// <summary>
    /// Runs after loading, on a choice of row and after each edit. The options are rebuilt because
    /// an edit may have changed a type, and the values are refreshed last, once the row has been
    /// imported.
    /// </summary>
    protected override void Show()
    {
        dropdown_Row.options.Clear();
        dropdown_Row.AddOptions(rows.Select(each => $"{each.no}  {each.type}"));
        setting.Replay(false);
        setting.Import(row);
        btn_Replay.interactable = setting.animClipObject != null;
        values.Refresh();
    }

    /// <summary>
    /// Setters and steering change only the set-up or the camera; this gathers the result into the
    /// row. The row must be stored before the base method, which calls Show, and that imports the
    /// row again.
    /// </summary>
    protected override void OnEdited()
    {
        setting.Export(out var edited);
        // Where a clip has moved the camera is not the row's place.
        if (player.isPlaying)
            (edited.position, edited.rotation, edited.fov) = (row.position, row.rotation, row.fov);
        // Angles come back from the camera with rounding errors.
        edited.rotation = new(TidyAngle(edited.rotation.X), TidyAngle(edited.rotation.Y), TidyAngle(edited.rotation.Z));
        // To thousandths: 1.23456 becomes 1.235. Adding zero keeps a tiny negative such as -0.0001
        // from being written as -0.
        edited.position = Vector3.Round(edited.position * 1000) / 1000 + Vector3.Zero;
        rows[dropdown_Row.value] = edited;
        base.OnEdited();
    }

    public void OnRow() => Show();

    /// <summary>
    /// Wraps around at both ends: with 10 rows, a step of -1 from row 0 gives (0 - 1 + 10) % 10 =
    /// 9. Needs at least one row, and no step back longer than the list.
    /// </summary>
    public void OnStep(int step) => dropdown_Row.value = (dropdown_Row.value + step + rows.Count) % rows.Count;

    public void OnReplay() => setting.Replay(true);

    /// <summary>From -180 to 180, in hundredths. Adding 0 turns a negative zero into a plain one.</summary>
    static float TidyAngle(float degrees) => MathF.Round(MathF.IEEERemainder(degrees, 360), 2) + 0;

    static string ToLine(CameraData r)
    {
        // Kept as FormattableString so that the numbers are formatted invariantly below. A culture
        // with a decimal comma would turn 1.5 into two cells. A row has 21 cells: 4, 3, 3, 6, 3
        // and 2.
        FormattableString[] parts =
        [
            $"{r.no},{r.name},{r.action},{r.type}",
            Cells(r.position),
            Cells(r.rotation),
            $"{r.fov},{r.near},{r.far},{r.activeName},{r.activeCatcherArm},{r.animationClip ?? "-"}",
            Cells(r.offset),
            $"{r.damping},{r.shadowDistance}",
        ];
        return string.Join(',', parts.Select(FormattableString.Invariant));

        static FormattableString Cells(Vector3 v) => $"{v.X},{v.Y},{v.Z}";
    }
}
