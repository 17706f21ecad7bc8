namespace Tools;

/// <summary>A kind of pitch. The break is one of eight directions, seen from behind the plate against a right-handed pitcher: 1 up, 3 left, 5 down, 7 right.</summary>
public sealed record Pitch(int id, string key, bool isFast, int turn, float sideways, float upright, Languages name, string code)
{
    public int nameText => TextId.pitch + id % 100;
    public int shortText => TextId.pitchShort + id % 100;
}

/// <summary>The pitches that the game knows. Flight data, cards and texts share these ids.</summary>
public static class Pitches
{
    /// <summary>Ids lie above 99999: below that the computer's pitcher does not throw.</summary>
    public static readonly IReadOnlyList<Pitch> all =
    [
        new(
            100001,
            "four-seam",
            true,
            1,
            0,
            0.05f,
            new("포심 패스트볼", "Four-seamer", "Cuatro costuras", "フォーシーム", "四縫線直球"),
            "FF"
        ),
        new(100002, "two-seam", true, 3, 0.05f, 0, new("투심 패스트볼", "Two-seamer", "Dos costuras", "ツーシーム", "二縫線直球"), "FT"),
        new(100003, "sinker", true, 4, 0.05f, 0.05f, new("싱커", "Sinker", "Sinker", "シンカー", "伸卡球"), "SI"),
        new(100004, "cutter", true, 7, 0.04f, 0, new("커터", "Cutter", "Cutter", "カットボール", "卡特球"), "FC"),
        new(100005, "slider", false, 6, 0.08f, 0.05f, new("슬라이더", "Slider", "Slider", "スライダー", "滑球"), "SL"),
        new(100006, "sweeper", false, 7, 0.12f, 0, new("스위퍼", "Sweeper", "Sweeper", "スイーパー", "橫掃球"), "SW"),
        new(100007, "curve", false, 6, 0.07f, 0.12f, new("커브", "Curveball", "Curva", "カーブ", "曲球"), "CU"),
        new(
            100008,
            "knuckle-curve",
            false,
            5,
            0,
            0.12f,
            new("너클 커브", "Knuckle curve", "Curva de nudillos", "ナックルカーブ", "彈指曲球"),
            "KC"
        ),
        new(100009, "change-up", false, 4, 0.06f, 0.08f, new("체인지업", "Changeup", "Cambio", "チェンジアップ", "變速球"), "CH"),
        new(100010, "splitter", false, 5, 0, 0.11f, new("스플리터", "Splitter", "Splitter", "スプリット", "快叉球"), "FS"),
        new(100011, "forkball", false, 5, 0, 0.13f, new("포크볼", "Forkball", "Tenedor", "フォーク", "指叉球"), "FO"),
        new(100012, "knuckleball", false, 5, 0, 0.09f, new("너클볼", "Knuckleball", "Bola de nudillos", "ナックル", "蝴蝶球"), "KN"),
    ];

    public static Pitch Of(string key) => all.First(p => p.key == key);
}
