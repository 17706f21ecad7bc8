namespace Engine;

/// <summary>
/// A least-recently-used cache of pictures that are slow to make, limited in bytes. An evicted picture stays valid
/// for whoever still shows it.
/// </summary>
public sealed class RecentPictures<TKey>(long limit)
    where TKey : notnull
{
    // Misses are cached too.
    const int least = 256;

    readonly Dictionary<TKey, LinkedListNode<(TKey key, Texture? picture)>> held = [];

    /// <summary>Most recently used first.</summary>
    readonly LinkedList<(TKey key, Texture? picture)> order = [];

    /// <summary>Bytes of all pictures, each in its own size.</summary>
    public long bytes { get; private set; }

    static long SizeOf(Texture? picture) => least + (picture == null ? 0 : (long)picture.width * picture.height * 4);

    /// <summary>Whether the key is known; its picture may still be null.</summary>
    public bool Find(TKey key, out Texture? picture)
    {
        picture = null;
        if (!held.TryGetValue(key, out var node))
            return false;
        order.Remove(node);
        order.AddFirst(node);
        picture = node.Value.picture;
        return true;
    }

    /// <summary>Adds a picture, evicting the oldest ones over the limit.</summary>
    public Texture? Add(TKey key, Texture? picture)
    {
        held.Add(key, order.AddFirst((key, picture)));
        bytes += SizeOf(picture);
        while (bytes > limit && order.Count > 1)
        {
            var (old, gone) = order.Last!.Value;
            order.RemoveLast();
            held.Remove(old);
            bytes -= SizeOf(gone);
        }
        return picture;
    }

    public void Clear()
    {
        held.Clear();
        order.Clear();
        bytes = 0;
    }
}
