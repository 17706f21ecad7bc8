/// <summary>
/// Loads the cameras of a match from one table file and their depth of field from a second, and
/// hands them out by group. Initialize reads the cameras first, because each depth-of-field row is
/// attached to a camera already in the list. Both files go through LoadVersion, which checks the
/// version and passes each row to the action it was given. GatherFromTBL then fills a caller's list
/// with one group; choosing a camera from it is left to the caller.
/// </summary>
public enum CameraActionType
{
    None,
    TraceTarget,
    TraceHit,
    TraceHomerun,
    BatterLink,
    WildPitch,
    StealDefense,
    NotOut,
    Max,
}

/// <summary>One camera, or several of which one is drawn. Nothing uses it as a type.</summary>
public interface ICameraData
{
    bool isValid { get; }
    string getType { get; }
    CameraData getData { get; }
}

/// <summary>One camera of a group of cameras.</summary>
public sealed class CameraData : ICameraData
{
    /// <summary>What is sharp in a camera's picture.</summary>
    public sealed class DOF
    {
        public enum FocusType
        {
            Distance,
            Position,
            Object,
        }

        public int cameraNo;
        public string? cameraType;
        public FocusType focusType;
        public Vector3 focusPosition;
        public float focusDistance;
        public float aperture;
        public float focalLength;

        public DOF() { }

        public DOF(Cells c)
        {
            cameraNo = c.Int();
            cameraType = c.Text();
            focusType = c.EnumByName<FocusType>();
            focusPosition = c.Vector();
            focusDistance = c.Float();
            aperture = c.Float();
            focalLength = c.Float();
        }
    }

    public int no;
    public string name = "";
    public CameraActionType action;

    /// <summary>The group, of which one camera is chosen.</summary>
    public string type = "";
    public Vector3 position,
        rotation;
    public float fov,
        near,
        far;
    public bool activeName,
        activeCatcherArm;
    public string? animationClip;
    public Vector3 offset;
    public float damping,
        shadowDistance;
    public DOF? dof;

    public CameraData() { }

    /// <summary>
    /// Cells are taken one after another, so the order of these reads is the order of the columns;
    /// C# evaluates a tuple from left to right, which keeps it intact.
    /// </summary>
    public CameraData(Cells c)
    {
        (no, name, action, type) = (c.Int(), c.Text(), c.EnumByName<CameraActionType>(), c.Text());
        (position, rotation) = (c.Vector(), c.Vector());
        (fov, near, far) = (c.Float(), c.Float(), c.Float());
        (activeName, activeCatcherArm) = (c.Bool(), c.Bool());
        animationClip = c.Text() is var clip && clip == "-" ? null : clip;
        (offset, damping) = (c.Vector(), c.Float());
        // The last column may be absent; such a row gets 0.
        shadowDistance = c.more ? c.Float() : 0;
    }

    /// <summary>
    /// A group name of five characters is not valid, one of six is; a camera built without cells
    /// has an empty group and is not valid either.
    /// </summary>
    public bool isValid => type.Length > 5;
    public string getType => type;
    public CameraData getData => this;
}

/// <summary>The cameras of a match, and their depth of field from a file of its own.</summary>
public sealed class CameraDataTBL : ListTable<CameraDataTBL, CameraData>
{
    public const int camDataVersion = 20191206;
    const int dofDataVersion = 20191206;

    /// <summary>The version that the last file named.</summary>
    public int readVersion { get; private set; } = 1;

    CameraDataTBL() { }

    protected override CameraData Read(Cells c) => new(c);

    public override bool Initialize(bool isBinary)
    {
        if (!LoadData("TBL", "CameraData"))
            return false;
        if (LoadData_DOF("TBL", "CameraData_DOF"))
            return true;
        Table.Log.Error("Table load failed! : {0}'s DOF( DepthOfField )", this);
        return false;
    }

    public override bool LoadData(string path, string file) => LoadVersion(path, file, camDataVersion, "CAM", c => AddData(Read(c)));

    bool LoadData_DOF(string path, string file) => LoadVersion(path, file, dofDataVersion, "DOF", c => AddData_DOF(new(c)));

    bool LoadVersion(string path, string file, int wanted, string kind, Action<Cells> add)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false))
            return false;
        bool named = reader.ReadVersion(out int version);
        // Set even when the file names no version; after a full load it holds the version of the
        // depth-of-field file, which is read last.
        readVersion = version;
        // A different version is only reported; the rows are read all the same.
        if (named && version != wanted)
            Table.Log.Warning("Versions do not match : {0} != {1}.(" + kind + " file)", wanted, version);
        foreach (var cells in reader.Lines(file))
            add(cells);
        return true;
    }

    void AddData_DOF(CameraData.DOF dof)
    {
        // Number and group must both match, and the first such camera gets the row. A later row
        // for the same camera replaces it; one without a camera is dropped.
        if (datas.Find(camera => camera.no == dof.cameraNo && camera.type == dof.cameraType) is { } camera)
            camera.dof = dof;
        else
            Table.Log.Warning("{0} : camera({1}, {2}) isn't exists!", this, dof.cameraNo, dof.cameraType);
    }

    public static IReadOnlyList<CameraData> GetData() => Inst.datas;

    /// <summary>Puts the cameras of a group into the list.</summary>
    public static bool GatherFromTBL(string camType, List<CameraData> datList)
    {
        // Earlier contents go even when no camera matches, so false comes with an empty list. The
        // cameras added are the table's own objects, so a change to one shows everywhere.
        datList.Clear();
        datList.AddRange(Inst.datas.Where(camera => camera.type == camType));
        return datList.Count > 0;
    }
}
