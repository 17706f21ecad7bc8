namespace Tools;

/// <summary>One text in the languages of the game.</summary>
public sealed record Languages(string korean, string english, string spanish, string japanese, string chinese)
{
    /// <summary>A name that Spanish leaves in English.</summary>
    public static Languages Name(string english, string korean, string japanese, string chinese) =>
        new(korean, english, english, japanese, chinese);

    /// <summary>Signs that all languages share.</summary>
    public static Languages Same(string text) => new(text, text, text, text, text);

    public string[] all => [korean, english, spanish, japanese, chinese];
}
