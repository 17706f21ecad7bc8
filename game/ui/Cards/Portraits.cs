/// <summary>The faces of players: photos, and for those without one a drawing of what their tables say, in the colours of their teams.</summary>
public static class Portraits
{
    const int profiles = 4;
    static readonly string[] skins = ["#F0BE98", "#E0A27C", "#C98A62", "#8A5638", "#5E3A2A"], hairs = ["#140C10", "#3A2418", "#5A3A1E", "#A8703A"];
    static readonly Dictionary<(int team, string photo, int profile, bool helmet), Texture?> drawn = [];

    public static Texture? Get(PlayerData data)
    {
        // The same person has the same face on all his cards; catchers wear the helmet, and some of the others.
        int profile = data.uPlayerID % profiles + 1;
        bool isHelmet = data.mainposition == (int)PlayerPosition.C || !PlayerDefinePositionIdTBL.IsPitcher(data.mainposition) && data.uPlayerID % 5 == 0;
        var key = (data.teamTID, data.photo, profile, isHelmet);
        if (!drawn.TryGetValue(key, out var texture))
            drawn[key] = texture = AssetManager.LoadAsset<Texture>($"PlayerPhoto/{data.photoPath}", data.photo, true) ?? Draw(data, profile, isHelmet);
        return texture;
    }

    /// <summary>The photo's name says the looks: f, skin, cut and colour of the hair, and a b for a beard.</summary>
    static Texture? Draw(PlayerData data, int profile, bool isHelmet)
    {
        if (data.photo is not ['f', var skin, var cut, var tone, ..] || AssetManager.LoadAsset<SpriteAtlas>("Atlas", "Portrait", true) is not { } atlas) return null;
        string Pick(string[] colors, char digit) => colors[Math.Clamp(digit - '1', 0, colors.Length - 1)];
        string face = Pick(skins, skin), hair = Pick(hairs, tone), team = TeamColors(data.teamTID);
        List<string> layers = [$"portrait-jersey {team}", $"portrait-face-{profile} {face}", $"portrait-hair-{Math.Clamp(cut - '0', 1, 3)} {hair}"];
        if (data.photo.EndsWith('b')) layers.Add($"portrait-beard-{profile} {hair}");
        if (!isHelmet) layers.Add($"portrait-ear {face}");
        layers.Add($"{(isHelmet ? "portrait-helmet" : "portrait-cap")} {team}");
        var images = layers.Select(name => atlas.GetSprite(name)?.image).OfType<SpriteImage>().ToArray();
        return images.Length == 0 ? null : new Texture(SpriteImage.Stack(images)) { name = data.photo };
    }

    static string TeamColors(int teamTID)
    {
        var team = TeamInfoTBL.GetData(teamTID);
        return $"#{(UIColor)Manage.Utility.GetTeamColor(team?.teamMainColorTID ?? 0)} #{(UIColor)Manage.Utility.GetTeamColor(team?.teamSubColorTID ?? 0)}";
    }
}
