/// <summary>The flow of scenes.</summary>
public static class AppScene
{
    public static SceneType sceneType { get; private set; }
    static Action<SceneType, int>? onChange;

    /// <summary>The one handler of scene changes.</summary>
    public static void OnChangeScene(Action<SceneType, int> handler) => onChange = handler;

    public static void Load(SceneType type, int subType = 0, bool force = false)
    {
        sceneType = type;
        onChange?.Invoke(type, subType);
    }
}
