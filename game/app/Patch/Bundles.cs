/*
 * Keeps loaded bundles in one table for the whole program and unloads them when they are removed.
 * Each change goes through the outer class, which raises version before it touches the table, so
 * that holders of looked-up assets can notice by comparing numbers.
 */
namespace Tarq.Asset;

/// <summary>The bundles that are loaded, by name, for as long as the program runs.</summary>
public static class Bundles
{
    sealed class Cache
    {
        readonly Dictionary<string, Bundle> table = new(256);

        /// <summary>
        /// The first bundle under a name stays: a second one, or null, gives false and isn't
        /// stored.
        /// </summary>
        public bool Add(string name, Bundle? bundle) => bundle != null && table.TryAdd(name, bundle);

        public bool Contains(string name) => table.ContainsKey(name);

        public Bundle? Find(string name) => table.GetValueOrDefault(name);

        public void Remove(string name)
        {
            if (table.Remove(name, out var bundle))
                bundle.Unload();
        }

        public void Clear()
        {
            foreach (var bundle in table.Values)
                bundle.Unload();
            table.Clear();
        }
    }

    static readonly Cache cache = new();

    /// <summary>Grows when a name may mean another asset than before.</summary>
    public static int version { get; private set; }

    public static bool Add(string name, Bundle? bundle)
    {
        // Counts the attempt, so version grows even if the bundle is refused.
        version++;
        return cache.Add(name, bundle);
    }

    public static void Remove(string name)
    {
        version++;
        cache.Remove(name);
    }

    public static bool Contains(string name) => cache.Contains(name);

    public static Bundle? Find(string name) => cache.Find(name);

    public static void Clear()
    {
        version++;
        cache.Clear();
    }
}
