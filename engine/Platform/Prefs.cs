/*
 * Keeps int, float and string settings in one dictionary that mirrors a JSON file. The first
 * access of a setting reads the file, and later reads come from memory. A set that changes
 * something, or a delete that removes something, rewrites the whole file. A failed write leaves
 * the change in memory and its reason in problem, so the next successful save includes it.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small settings that last between runs; each change is written at once.</summary>
public static class Prefs
{
    static readonly JsonSerializerOptions readable = new()
    {
        WriteIndented = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    static string? path;
    static Dictionary<string, object>? values;

    /// <summary>The file that holds them. Each player of a home has one.</summary>
    public static string file
    {
        get => path ?? Path.Combine(Host.dataFolder, "preferences.json");
        // Dropping the values makes the next access read the new file; nothing is saved to the old
        // one here.
        set => (path, values, problem) = (value, null, null);
    }

    /// <summary>Why the last change could not be written; null when it was.</summary>
    public static string? problem { get; private set; }

    static Dictionary<string, object> all => values ??= Read();

    /// <summary>
    /// A value of another kind counts as missing: after SetFloat("a", 1), GetInt("a") gives
    /// otherwise.
    /// </summary>
    public static int GetInt(string key, int otherwise = 0) => all.TryGetValue(key, out var v) && v is int i ? i : otherwise;

    public static float GetFloat(string key, float otherwise = 0) => all.TryGetValue(key, out var v) && v is float f ? f : otherwise;

    public static string GetString(string key, string otherwise = "") => all.TryGetValue(key, out var v) && v is string s ? s : otherwise;

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void SetString(string key, string value) => Set(key, value);

    public static bool HasKey(string key) => all.ContainsKey(key);

    public static void DeleteKey(string key)
    {
        if (all.Remove(key))
            Save();
    }

    static void Set(string key, object value)
    {
        // Equals compares kind as well as value, so int 1 replaced by float 1 is still written,
        // while the same int again costs no write.
        if (all.TryGetValue(key, out var old) && old.Equals(value))
            return;
        all[key] = value;
        Save();
    }

    public static void Save()
    {
        var texts = all.OrderBy(p => p.Key, StringComparer.Ordinal).ToDictionary(p => p.Key, p => ToText(p.Value));
        try
        {
            KeptFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(texts, readable));
            problem = null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            problem = e.Message;
            Log.Fault($"the preferences can't be written: {e.Message}");
        }
    }

    static Dictionary<string, object> Read()
    {
        var read = new Dictionary<string, object>();
        if (!File.Exists(file))
            return read;
        try
        {
            // A file that holds only the JSON word null gives no dictionary, so it is treated as
            // damaged, as is one with a single bad entry.
            foreach (
                var (key, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file))
                    ?? throw new FormatException("it is empty")
            )
                read[key] = FromText(text);
            return read;
        }
        catch (Exception e)
        {
            // A damaged file that can't be moved is never overwritten: this run uses another file.
            if (KeptFile.PutAside(file, e.Message) == null)
                path = file + ".afresh";
            // Starts over with an empty dictionary, so entries read before the failure are
            // dropped. If path was changed above, this reads that other file.
            return Read();
        }
    }

    // The first letter says which kind of value follows: 1 and 1.0 are not the same setting.
    static string ToText(object value) =>
        value switch
        {
            int i => "i" + i.ToString(CultureInfo.InvariantCulture),
            float f => "f" + f.ToString("R", CultureInfo.InvariantCulture),
            _ => "s" + value,
        };

    /// <summary>
    /// Reverses ToText: "i5" gives int 5, "f0.5" gives float 0.5, and "s" alone an empty string.
    /// Empty text has no kind letter and throws.
    /// </summary>
    static object FromText(string text) =>
        (text.Length > 0 ? text[0] : ' ') switch
        {
            'i' => int.Parse(text.AsSpan(1), CultureInfo.InvariantCulture),
            'f' => float.Parse(text.AsSpan(1), CultureInfo.InvariantCulture),
            's' => text[1..],
            _ => throw new FormatException($"'{text}' is no value"),
        };
}
