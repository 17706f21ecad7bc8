namespace Parks;

/// <summary>The root of the stadium scene: builds the park of the match from its recipe. Without a window only what is hit is built.</summary>
public sealed class Ballpark : Component
{
    /// <summary>The prefix of the dugouts' names, as the stadium table has it.</summary>
    const string initials = "BP";
    public const string homeDugout = initials + "_dugout_home",
        awayDugout = initials + "_dugout_away";

    /// <summary>The club whose park this is; empty for the stadium of the running match.</summary>
    public string code = "";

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
        if (Host.hasWindow)
            ParkMeshes.Build(plan, gameObject);
        ParkLight.Install(gameObject);
    }

    static StadiumData? StadiumOfMatch() =>
        Match.Instance.dataMgr is { } match ? StadiumTBL.GetData(match.setInfo.stadiumTID) : StadiumTBL.GetFirstUsedData();
}
