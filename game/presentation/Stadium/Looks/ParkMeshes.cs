namespace Parks;

/// <summary>All that is seen of a park, in one mesh for each shader and texture. The builders add to them.</summary>
sealed class ParkMeshes(ParkTextures textures)
{
    /// <summary>The object with the stars and street lamps.</summary>
    public const string nightLights = "NightLights";

    /// <summary>The order of what is drawn after the whole park.</summary>
    public const int afterPark = 100;

    static readonly Shader pictured = new("building", "PICTURED"),
        card = new("card"),
        glow = new("card", "GLOW");

    public readonly ParkMesh plain = new("Concrete", new("building"));
    public readonly ParkMesh panels = new("Panels", new("building", "RIBBED"));
    public readonly ParkMesh crowd = new("Crowd", new("building", "CROWD"), textures.crowd);
    public readonly ParkMesh ribbon = new("Ribbon", pictured, textures.ribbon);
    public readonly ParkMesh concourse = new("Concourse", pictured, textures.concourse);
    public readonly ParkMesh facade = new("Facade", pictured, textures.facade);
    public readonly ParkMesh screen = new("Screen", pictured, textures.screen);
    public readonly ParkMesh homeBench = new(Ballpark.homeDugout, pictured, textures.bench);
    public readonly ParkMesh awayBench = new(Ballpark.awayDugout, pictured, textures.bench);
    public readonly ParkMesh houses = new("Houses", pictured, textures.houses);
    public readonly ParkMesh land = new("Land", pictured, textures.land);
    public readonly ParkMesh horizon = new("Horizon", new("sky", "HORIZON"), textures.horizon);
    public readonly ParkMesh sky = new("Sky", new("sky"));

    public readonly ParkMesh farLights = new(nightLights, glow, null, true);
    public readonly ParkMesh clouds = new("Clouds", new("card", "CLOUD"), textures.cutOuts, true);
    public readonly ParkMesh trees = new("Trees", card, textures.cutOuts, true);
    public readonly ParkMesh strokes = new("Strokes", new("stroke"), null, true);
    public readonly ParkMesh signs = new("Signs", card, textures.cutOuts, true);
    public readonly ParkMesh glows = new("Glows", glow, null, true);

    public static void Build(ParkPlan plan, GameObject root)
    {
        var meshes = new ParkMeshes(new(plan.recipe));
        new Stands(plan, meshes).Build();
        new Fittings(plan, meshes).Build();
        new Surroundings(plan, meshes).Build();

        int order = 0;
        Scenery Show(ParkMesh mesh) => mesh.ShowOn(root.Find(mesh.name) ?? new(mesh.name, root.transform), order++);
        foreach (var piece in FieldSurface.Build(plan))
            Show(piece).takesShadows = true;
        foreach (var mesh in meshes.InOrder())
            Show(mesh);
    }

    /// <summary>Solid ones that hide others come first, so that those cost nothing there; the blended ones go from far to near.</summary>
    ParkMesh[] InOrder() =>
        [
            panels,
            ribbon,
            screen,
            homeBench,
            awayBench,
            crowd,
            concourse,
            facade,
            houses,
            plain,
            land,
            horizon,
            sky,
            farLights,
            clouds,
            trees,
            strokes,
            signs,
            glows,
        ];
}
