/// <summary>The faces of players: photos, and for those without one a drawing of what their tables say, in the colours of their teams.</summary>
public static class Portraits
{
    const int profiles = 4,
        fromBehind = 0;
    const long mostBytes = 64 << 20;
    internal static readonly string[] skins = ["#F0BE98", "#E0A27C", "#C98A62", "#8A5638", "#5E3A2A"],
        hairs = ["#140C10", "#3A2418", "#5A3A1E", "#A8703A"];
    static readonly RecentPictures<(int team, string path, string photo, int profile, bool helmet)> drawn = new(mostBytes);
    static (int bundles, int assets) drawnAt;

    /// <summary>What is kept now, in bytes.</summary>
    internal static long bytes => drawn.bytes;

    public static Texture? Get(PlayerData data)
    {
        // The same person has the same face on all his cards; catchers wear a helmet, and so does one in five of the other batters.
        int profile = data.uPlayerID % profiles + 1;
        bool isHelmet =
            data.mainposition == (int)PlayerPosition.C
            || !PlayerDefinePositionIdTBL.IsPitcher(data.mainposition) && data.uPlayerID % 5 == 0;
        var key = (data.teamTID, data.photoPath, data.photo, profile, isHelmet);
        ForgetOutdated();
        return drawn.Find(key, out var texture)
            ? texture
            : drawn.Add(
                key,
                AssetManager.LoadAsset<Texture>($"PlayerPhoto/{data.photoPath}", data.photo, true) ?? Draw(data, profile, isHelmet)
            );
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
        var key = (wears, "", data.photo, fromBehind, false);
        ForgetOutdated();
        return drawn.Find(key, out var texture) ? texture : drawn.Add(key, DrawBack(data, wears));
    }

    /// <summary>The photo's name says the looks: f, skin, cut and colour of the hair, and a b for a beard.</summary>
    static bool ReadLooks(PlayerData data, out string face, out char cut, out string hair)
    {
        (face, cut, hair) = ("", ' ', "");
        if (data.photo is not ['f', var skin, _, var tone, ..])
            return false;
        (face, cut, hair) = (Pick(skins, skin), data.photo[2], Pick(hairs, tone));
        return true;
        static string Pick(string[] colors, char digit) => colors[Math.Clamp(digit - '1', 0, colors.Length - 1)];
    }

    static Texture? Draw(PlayerData data, int profile, bool isHelmet)
    {
        if (!ReadLooks(data, out string face, out char cut, out string hair))
            return null;
        string team = TeamColors(data.teamTID);
        List<string> layers =
        [
            $"portrait-jersey {team}",
            $"portrait-face-{profile} {face}",
            $"portrait-hair-{Math.Clamp(cut - '0', 1, 3)} {hair}",
        ];
        if (data.photo.EndsWith('b'))
            layers.Add($"portrait-beard-{profile} {hair}");
        if (!isHelmet)
            layers.Add($"portrait-ear {face}");
        layers.Add($"{(isHelmet ? "portrait-helmet" : "portrait-cap")} {team}");
        return Stack("Portrait", data.photo, layers);
    }

    static Texture? DrawBack(PlayerData data, int teamTID)
    {
        if (!ReadLooks(data, out string skin, out _, out string hair))
            return null;
        string team = TeamColors(teamTID);
        return Stack(
            "Hero",
            data.photo,
            [
                "hero-bat",
                $"hero-skin {skin}",
                $"hero-hair {hair}",
                "hero-trousers #B9BDD0",
                $"hero-jersey {team}",
                $"hero-cap {team}",
                "hero-belt #1A1622",
                $"hero-band {team.Split(' ')[1]}",
                "hero-light",
            ]
        );
    }

    static Texture? Stack(string atlas, string name, IEnumerable<string> layers)
    {
        var sprites = AssetManager.LoadAsset<SpriteAtlas>("Atlas", atlas, true);
        var images = layers.Select(layer => sprites?.GetSprite(layer)?.image).OfType<SpriteImage>().ToArray();
        return images.Length == 0 ? null : new Texture(SpriteImage.Stack(images)) { name = name };
    }

    static string TeamColors(int teamTID)
    {
        var team = TeamInfoTBL.GetData(teamTID);
        return $"#{(UIColor)Manage.Utility.GetTeamColor(team?.teamMainColorTID ?? 0)} #{(UIColor)Manage.Utility.GetTeamColor(team?.teamSubColorTID ?? 0)}";
    }
}
