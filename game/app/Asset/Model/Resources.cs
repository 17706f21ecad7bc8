/*
 * Keeps loaded assets in one table per kind, shared by the whole program. A table's Load answers
 * from its dictionary first, and on a miss goes through the private LoadAsset methods to the
 * bundles and built-in assets, then stores what it found. Clone hands out copies of stored assets,
 * so a body can change its own without touching the shared one. Entries stay until they are
 * removed, cleared or dropped by Cleanup.
 */
namespace Tarq.Model;

/// <summary>Loads the parts of people's bodies, and keeps them by kind.</summary>
public static class Resources
{
    public enum CacheType
    {
        Font,
        Model,
        Shader,
        Texture,
        Material,
        Animation,
        /// <summary>
        /// Gives the number of kinds, so it must stay last: the tables are made for the values
        /// below it.
        /// </summary>
        Max,
    }

    /// <summary>Assets by a key of the caller's. Everybody gets the same one, or a copy when he asks for it.</summary>
    public sealed class CacheTable(CacheType type)
    {
        readonly Dictionary<object, object> table = new(16);

        public readonly CacheType type = type;

        /// <summary>
        /// The file name alone is the key. Files of the same name in different folders need the
        /// overload that takes a key, or the one loaded first answers for both.
        /// </summary>
        public T? Load<T>(string? folder, string? file, bool log)
            where T : class => Load<T>(file ?? "", folder, file, log);

        public T? Load<T>(object key, string? folder, string? file, bool log)
            where T : class
        {
            // A stored asset of another type gives null here, without a load or a log line.
            if (table.TryGetValue(key, out object? known))
                return known as T;
            if (LoadAsset<T>(folder ?? "", file ?? "") is { } made)
            {
                // Only successes are stored, so a failed load is tried again at the next call.
                table[key] = made;
                return made;
            }
            // LoadFor has already reported the missing path; this adds the folder and file as the
            // caller gave them.
            if (log)
                Log.Error("resource load failed! : {0}, {1}", folder, file);
            return null;
        }

        public T? Find<T>(object key)
            where T : class => table.GetValueOrDefault(key) as T;

        /// <summary>A new copy, for what each body changes.</summary>
        public T? Clone<T>(object key)
            where T : class
        {
            // Works only on what is already stored. A missing key, or an asset that is neither a
            // GameObject nor ICloneable, ends as null and is logged.
            var copy = Find<T>(key) switch
            {
                GameObject original => original.Copy() as T,
                ICloneable original => original.Clone() as T,
                _ => null,
            };
            if (copy == null)
                Log.Error("resource clone failed! : {0}", key);
            return copy;
        }

        /// <summary>With the check a key that is already there is refused.</summary>
        public bool Add(object key, object asset, bool check)
        {
            if (check && table.ContainsKey(key))
                return false;
            // Without the check a key that is already there makes the dictionary throw.
            table.Add(key, asset);
            return true;
        }

        public void Remove(object key) => table.Remove(key);

        public void Clear() => table.Clear();

        public int Count() => table.Count;

        public bool ContainsKey(object key) => table.ContainsKey(key);

        // Nothing in the game uses this.
        public bool ContainsValue(object asset) => table.ContainsValue(asset);
    }

    sealed class CacheManager
    {
        /// <summary>
        /// The table at index i has the CacheType of value i, which the table properties rely on
        /// when they cast a kind to an index.
        /// </summary>
        public readonly CacheTable[] tables = [.. Enumerable.Range(0, (int)CacheType.Max).Select(i => new CacheTable((CacheType)i))];
    }

    static readonly CacheManager cacheMgr = new();

    public static CacheTable FontTable => cacheMgr.tables[(int)CacheType.Font];
    public static CacheTable ModelTable => cacheMgr.tables[(int)CacheType.Model];
    public static CacheTable TextureTable => cacheMgr.tables[(int)CacheType.Texture];
    public static CacheTable MaterialTable => cacheMgr.tables[(int)CacheType.Material];
    public static CacheTable AnimationTable => cacheMgr.tables[(int)CacheType.Animation];

    public static void Cleanup()
    {
        // The tables themselves stay, so a reference to one remains usable after this.
        foreach (var table in cacheMgr.tables)
            table.Clear();
    }

    static T? LoadAsset<T>(string path)
        where T : class => Tarq.Asset.Resources.LoadFor<T>(path, Log.Error);

    static T? LoadAsset<T>(string folder, string file)
        where T : class => LoadAsset<T>(string.IsNullOrEmpty(folder) ? file : $"{folder}/{file}");

    // Nothing in the game uses this.
    public static CacheTable ShaderTable => cacheMgr.tables[(int)CacheType.Shader];
}
