namespace Engine;

/// <summary>Pictures too large for the atlas, each in a texture of its own size, kept while they are shown.</summary>
sealed class PictureCache
{
    const int framesKept = 240;

    readonly Dictionary<(SpriteImage image, int width, int height), (Texture texture, int seen)> held = [];
    int frame;

    public Texture Get(SpriteImage image, int width, int height)
    {
        var key = (image, width, height);
        var texture = held.TryGetValue(key, out var known) ? known.texture : new Texture(width, height, image.Paint(width, height));
        held[key] = (texture, frame);
        return texture;
    }

    public void EndFrame()
    {
        if (++frame % 60 != 0) return;
        foreach (var (key, (_, seen)) in held) if (frame - seen > framesKept) held.Remove(key);
    }
}
