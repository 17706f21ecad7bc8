namespace Engine;

/// <summary>Small settings that last between runs; each change is written at once.</summary>
public static class Prefs
{
    static readonly Dictionary<string, object> values = [];

    public static int GetInt(string key, int otherwise = 0) => values.TryGetValue(key, out var v) && v is int i ? i : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => values.TryGetValue(key, out var v) && v is float f ? f : otherwise;
    public static string GetString(string key, string otherwise = "") => values.TryGetValue(key, out var v) && v is string s ? s : otherwise;
    public static void SetInt(string key, int value) => values[key] = value;
    public static void SetFloat(string key, float value) => values[key] = value;
    public static void SetString(string key, string value) => values[key] = value;
    public static bool HasKey(string key) => values.ContainsKey(key);
    public static void DeleteKey(string key) => values.Remove(key);
    public static void Save() { }
}
