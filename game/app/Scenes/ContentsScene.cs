using System.Reflection;

/// <summary>The one engine scene of all lobby scenes: it adds the component of the scene that is asked for.</summary>
public sealed class ContentsScene : Component
{
    public const string sceneName = "ContentsScene";

    static readonly Dictionary<SceneType, Type> components = typeof(ContentsScene)
        .Assembly.GetTypes()
        .Where(static type => type.IsDefined(typeof(SceneAttribute)))
        .ToDictionary(static type => type.GetCustomAttribute<SceneAttribute>()!.type);

    protected override void OnWake() => InitScene(AppScene.sceneType);

    public static bool IsScene(SceneType type) =>
        type is >= SceneType.MainMenuScene and <= SceneType.ClubScene and not SceneType.GrowthScene;

    void InitScene(SceneType type)
    {
        if (!IsScene(type) || !components.TryGetValue(type, out var component))
            throw new InvalidOperationException(LogLine.Make("[[ SCENE ]]", "{0} load failed!!!", type));
        gameObject.AddComponent(component);
    }
}
