using System.Numerics;

/// <summary>The faces of players: photos, and for those without one a drawing of what their tables say, in the colours of their teams.</summary>
public static class Portraits
{
    const long mostBytes = 64 << 20;
    static readonly RecentPictures<(int team, string path, string photo, int person, int position)> drawn = new(mostBytes);
    static (int bundles, int assets) drawnAt;

    /// <summary>What is kept now, in bytes.</summary>
    internal static long bytes => drawn.bytes;

    public static Texture? Get(PlayerData data)
    {
        var key = (data.teamTID, data.photoPath, data.photo, data.uPlayerID, data.mainposition);
        ForgetOutdated();
        return drawn.Find(key, out var texture)
            ? texture
            : drawn.Add(key, AssetManager.LoadAsset<Texture>($"PlayerPhoto/{data.photoPath}", data.photo, true) ?? Draw(data));
    }

    /// <summary>Drops the kept pictures. Those on the screen stay.</summary>
    internal static void Forget() => drawn.Clear();

    /// <summary>New bundles may bring photos of those who had none, or better ones.</summary>
    static void ForgetOutdated()
    {
        var now = (Tarq.Asset.Bundles.version, Assets.version);
        if (drawnAt == now)
            return;
        drawnAt = now;
        drawn.Clear();
    }

    /// <summary>The same man from behind, a bat on his shoulder: 330 x 710. His name belongs at (160, 234), his number at (160, 308).</summary>
    public static Texture? GetBack(PlayerData data, int? teamTID = null)
    {
        int wears = teamTID ?? data.teamTID;
        var key = (wears, "", data.photo, data.uPlayerID, data.mainposition);
        ForgetOutdated();
        return drawn.Find(key, out var texture) ? texture : drawn.Add(key, DrawBack(data, wears));
    }

    static Texture? Draw(PlayerData data)
    {
        if (Looks.Of(data) is not { } looks)
            return null;
        string mark = TeamResourceTBL.GetData(data.teamTID)?.emblem_64.Split('_')[0] ?? "";
        return Stack("Portrait", data.photo, new Face(looks, TeamColors(data.teamTID), mark).layers);
    }

    static Texture? DrawBack(PlayerData data, int teamTID)
    {
        if (Looks.Of(data) is not { } looks)
            return null;
        string team = TeamColors(teamTID),
            hair = Looks.hairs[looks.hairColor - 1];
        string?[] layers =
        [
            "hero-bat",
            looks.beard == "full" ? $"hero-beard {hair}" : null,
            $"hero-skin {Looks.skins[looks.skin - 1]}",
            looks.trinket == Trinket.Chain ? "hero-chain" : null,
            "hero-trousers #B9BDD0",
            $"hero-jersey {team}",
            "hero-belt #1A1622",
            $"hero-band {team.Split(' ')[1]}",
            "hero-light",
            // From behind, only long hair differs by its style.
            $"hero-hair-{(looks.hair[0] == '3' ? looks.hair : looks.hair[..1])} {hair}",
            looks.trinket == Trinket.Glasses ? "hero-glasses" : null,
            $"hero-cap {team}",
            "hero-cap-light",
        ];
        return Stack("Hero", data.photo, layers.OfType<string>().Select(static layer => new Face.Layer(layer, Matrix3x2.Identity)));
    }

    static Texture? Stack(string atlas, string name, IEnumerable<Face.Layer> layers)
    {
        if (AssetManager.LoadAsset<SpriteAtlas>("Atlas", atlas, true) is not { } pieces)
            return null;
        List<(SpriteImage, Matrix3x2)> images = [];
        foreach (var (sprite, place) in layers)
            if (pieces.ExpectSprite(sprite)?.image is { } image)
                images.Add((image, place));
        return images.Count == 0 ? null : new Texture(SpriteImage.Stack([.. images])) { name = name };
    }

    static string TeamColors(int teamTID)
    {
        var team = TeamInfoTBL.GetData(teamTID);
        return $"#{(UIColor)Manage.Utility.GetTeamColor(team?.teamMainColorTID ?? 0)} #{(UIColor)Manage.Utility.GetTeamColor(team?.teamSubColorTID ?? 0)}";
    }
}
