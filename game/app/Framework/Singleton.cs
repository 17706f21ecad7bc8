using System.Reflection;

/// <summary>The single instance of a manager or table, made at its first use. Its class must have a private constructor.</summary>
public abstract class Singleton<T>
    where T : class
{
    static readonly object _syncObj = new();
    static volatile T? _instance;

    public static T Inst => _instance ?? Create();

    static T Create()
    {
        lock (_syncObj)
        {
            if (_instance != null)
                return _instance;
            if (typeof(T).GetConstructors().Length > 0)
                throw new InvalidOperationException(string.Format("{0} constructor exception.", typeof(T).Name));
            return _instance = (T)Activator.CreateInstance(typeof(T), BindingFlags.Instance | BindingFlags.NonPublic, null, null, null)!;
        }
    }
}
