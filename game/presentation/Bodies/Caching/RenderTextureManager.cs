namespace Tarq;

/// <summary>A builder that keeps what it has built, by text.</summary>
public sealed class RenderTextureManager : RenderTextureBuilder
{
    const int longText = 7;
    const float longTextScale = 0.8f;

    readonly Dictionary<string, Print> table = [];

    void AddRenderTexture(string text, Bodies.LetteringFont? font)
    {
        if (!table.ContainsKey(text))
            table[text] = Build(text, new Vector3(text.Length < longText ? 1 : longTextScale), font);
    }

    // Nothing in the game uses this.
    public Print GetTexture(string text)
    {
        AddRenderTexture(text, null);
        return table[text];
    }
}
