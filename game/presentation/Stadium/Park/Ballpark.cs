namespace Parks;

/// <summary>The root of the stadium scene: builds the park of the match from its recipe. Without a window only what is hit is built.</summary>
public sealed class Ballpark : Component
{
    /// <summary>The prefix of the dugouts' names, as the stadium table has it.</summary>
    const string initials = "BP";
    public const string homeDugout = initials + "_dugout_home",
        awayDugout = initials + "_dugout_away";

    /// <summary>Where cut-scenes put people, and the yaw that they face: the stretches of a home-run trot, and the places of those who celebrate.</summary>
    static readonly (string name, Vector3 place, float yaw)[] marks =
    [
        ("Trot_1B", Tarq.Mechanism.Utility.GetBasePos(Tarq.Mechanism.MBaseType.Base1), -45),
        ("Trot_2B", Tarq.Mechanism.Utility.GetBasePos(Tarq.Mechanism.MBaseType.Base2), -135),
        ("Trot_3B", Tarq.Mechanism.Utility.GetBasePos(Tarq.Mechanism.MBaseType.Base3), 135),
        ("Trot_Home", new(-7, 0, 7.1f), 135),
        ("Huddle", new(0, 0, huddleDepth), 180),
        .. Ring("Huddle", new(0, 0, huddleDepth)),
        ("Plate", Vector3.Zero, 0),
        .. Ring("Plate", Vector3.Zero, 180),
        ("Entrance_Home", new(14, 0, 2), -22),
        ("Entrance_Away", new(-14, 0, 2), 22),
        .. Line("Line_Home", new(20.5f, 0, -2), 45),
        .. Line("Line_Away", new(-20.5f, 0, -2), 135),
        .. Pairs(),
    ];

    const float huddleDepth = 12;

    /// <summary>The start of a walk past a middle, and eight places along it that face the walker from his right.</summary>
    static IEnumerable<(string, Vector3, float)> Line(string name, Vector3 middle, float yaw)
    {
        Vector3 along = ParkPlan.Toward(yaw),
            aside = ParkPlan.Toward(yaw + 90) * 0.95f;
        for (int i = 0; i < 8; i++)
            yield return ($"{name}_{i}", middle + along * (i - 3.3f) * 1.05f + aside, yaw - 110);
        yield return (name, middle - along * 4.2f, yaw);
    }

    /// <summary>Four pairs side by side, who face each other. Every second pair stands a step farther back.</summary>
    static IEnumerable<(string, Vector3, float)> Pairs()
    {
        for (int pair = 0; pair < 4; pair++)
        {
            var left = new Vector3(2 * pair - 3.55f, 0, huddleDepth + pair % 2);
            yield return ($"Pair_{2 * pair}", left, 90);
            yield return ($"Pair_{2 * pair + 1}", left + new Vector3(1.1f, 0, 0), -90);
        }
    }

    /// <summary>Eight places that face a centre, with a gap for the camera towards home plate, or turned by so many degrees.</summary>
    static IEnumerable<(string, Vector3, float)> Ring(string name, Vector3 centre, float turn = 0) =>
        from i in Enumerable.Range(0, 8)
        let yaw = turn + 32 * (i - 3.5f)
        let radius = i % 2 == 0 ? 1.8f : 2.4f
        select (
            $"{name}_{i}",
            centre + radius * new Vector3(MathF.Sin(yaw * MathF.PI / 180), 0, MathF.Cos(yaw * MathF.PI / 180)),
            yaw + 180
        );

    /// <summary>The club whose park this is; empty for the stadium of the running match.</summary>
    string code = "";

    public ParkPlan? plan { get; private set; }

    /// <summary>A park outside a match, for tools and tests.</summary>
    public static Ballpark Create(string code)
    {
        var root = GameObject.Unborn(nameof(Ballpark));
        var park = root.AddComponent<Ballpark>();
        park.code = code;
        root.BringToLife();
        return park;
    }

    /// <summary>All stadiums share one scene; their icon tells whose park it is.</summary>
    public static string CodeOf(StadiumData stadium) => stadium.icon.Replace("park_", "");

    protected override void OnWake()
    {
        if (code == "")
            code = StadiumOfMatch() is { } stadium ? CodeOf(stadium) : "";
        if (ParkRecipe.Load(code) is not { } recipe)
        {
            Log.Error($"there is no recipe for the park '{code}'");
            recipe = ParkRecipe.LoadAll()[0];
        }
        plan = new(recipe);
        ParkColliders.Build(plan, transform);
        _ = new GameObject(homeDugout, transform);
        _ = new GameObject(awayDugout, transform);
        Fittings.PlaceBoard(plan, new GameObject("Board", transform).transform);
        foreach (var (name, place, yaw) in marks)
        {
            var mark = new GameObject(name, transform).transform;
            (mark.position, mark.eulerAngles) = (place, new(0, yaw, 0));
        }
        if (Host.hasWindow)
            ParkMeshes.Build(plan, gameObject);
        ParkLight.Install(gameObject);
    }

    static StadiumData? StadiumOfMatch() =>
        Match.Instance.dataMgr is { } match ? StadiumTBL.GetData(match.setInfo.stadiumTID) : StadiumTBL.GetFirstUsedData();
}
