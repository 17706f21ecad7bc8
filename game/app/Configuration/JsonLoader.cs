using System.Text.Json;
using System.Text.Json.Nodes;

/// <summary>Reads JSON: keys by exact name, unknown ones skipped, missing ones left at their defaults.</summary>
public static class JsonLoader
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    /// <summary>Throws for a text that is no JSON or holds nothing.</summary>
    public static T Load<T>(string text)
        where T : class => Read<T>(text) ?? throw new InvalidDataException("[ JSON LOADER ] jsonClass is Null!");

    public static JsonNode Load(string text) =>
        JsonNode.Parse(text) ?? throw new InvalidDataException("[ JSON LOADER ] jsonClass is Null!");

    internal static T? Read<T>(string text)
        where T : class => JsonSerializer.Deserialize<T>(text, options);

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);
}
