namespace Engine;

/// <summary>
/// Pictures too large for the atlas, each in a texture of its own size, kept while they are shown. Painting one takes a while. So a picture
/// that changes its size keeps its old texture until two frames in a row have asked for the new one, which is painted during the second.
/// </summary>
sealed class PictureCache
{
    const int framesKept = 240;

    readonly record struct Key(SpriteImage image, int width, int height);

    readonly Dictionary<Key, (Texture texture, int seen)> held = [];
    readonly Dictionary<SpriteImage, Key> latest = [];

    /// <summary>In which frame a size was asked for last, while an older one was shown instead.</summary>
    readonly Dictionary<Key, int> asked = [];
    int frame;

    /// <summary>The picture, and whether it is still that of another size.</summary>
    public (Texture texture, bool isOld) Get(SpriteImage image, int width, int height)
    {
        var key = new Key(image, width, height);
        if (held.TryGetValue(key, out var known))
        {
            held[key] = (known.texture, frame);
            latest[image] = key;
            return (known.texture, false);
        }
        if (latest.TryGetValue(image, out var other) && held.TryGetValue(other, out var old) && frame - old.seen <= 1)
        {
            if (asked.TryGetValue(key, out int before) && before == frame - 1)
                held[key] = (Begin(image, width, height), frame);
            asked[key] = frame;
            held[other] = (old.texture, frame);
            return (old.texture, true);
        }
        var texture = Begin(image, width, height);
        held[key] = (texture, frame);
        latest[image] = key;
        return (texture, false);
    }

    /// <summary>It is painted in the background, so that a new screen's pictures are made in parallel.</summary>
    static Texture Begin(SpriteImage image, int width, int height) => new(width, height, () => image.Paint(width, height));

    public void EndFrame()
    {
        if (++frame % 60 != 0)
            return;
        foreach (var (key, (_, seen)) in held)
            if (frame - seen > framesKept)
            {
                held.Remove(key);
                if (latest.GetValueOrDefault(key.image) == key)
                    latest.Remove(key.image);
            }
        asked.Clear();
    }
}
