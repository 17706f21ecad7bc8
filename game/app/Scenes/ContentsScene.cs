using System.Reflection;

/// <summary>The one engine scene of all lobby scenes: it adds the component of the scene that is asked for.</summary>
public sealed class ContentsScene : Component
{
    public const string sceneName = "ContentsScene";

    /// <summary>Says that a place of the game is not open yet.</summary>
    public const int notBuilt = 101000001;

    static readonly Dictionary<SceneType, Type> components = typeof(ContentsScene)
        .Assembly.GetTypes()
        .Where(static type => type.IsDefined(typeof(SceneAttribute)))
        .ToDictionary(static type => type.GetCustomAttribute<SceneAttribute>()!.type);

    public static void SayNotBuilt() => ToastPopupUI.Open(notBuilt, 0, false, true);

    protected override void OnWake() => InitScene(AppScene.sceneType);

    public static bool IsScene(SceneType type) =>
        type is >= SceneType.MainMenuScene and <= SceneType.ClubScene and not SceneType.GrowthScene;

    public static bool IsBuilt(SceneType type) => !IsScene(type) && type != SceneType.GamePlayScene || components.ContainsKey(type);

    public void InitScene(SceneType type)
    {
        if (!IsScene(type) || !components.TryGetValue(type, out var component))
            throw new InvalidOperationException(LogLine.Make("[[ SCENE ]]", "{0} load failed!!!", type));
        gameObject.AddComponent(component);
    }
}
