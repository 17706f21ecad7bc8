using System.Numerics;

namespace Engine;

/// <summary>A text file of the game's assets.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    public string name { get; } = name;
    public byte[] bytes { get; } = bytes;
    public string text => System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}

public class Texture
{
    public string name { get; init; } = "";
    public int width { get; protected set; }
    public int height { get; protected set; }
}

/// <summary>A texture that is drawn into.</summary>
public class RenderTexture : Texture
{
    public RenderTexture(int width, int height) => (this.width, this.height) = (width, height);
}

/// <summary>A named picture of an atlas. Borders (left, bottom, right, top) keep their size when it is stretched.</summary>
public sealed class Sprite(string name, Vector2 size, Vector4 border = default)
{
    public string name { get; } = name;
    public Vector2 size { get; } = size;
    public Vector4 border { get; } = border;
    public Texture? texture { get; init; }
}

public abstract class SpriteAtlas
{
    public string name { get; init; } = "";
    /// <summary>Null when the atlas has no such sprite.</summary>
    public abstract Sprite? GetSprite(string name);
}

/// <summary>A sound that a source can play.</summary>
public sealed class AudioClip(string name, float length)
{
    public string name { get; } = name;
    public float length { get; } = length;
}
