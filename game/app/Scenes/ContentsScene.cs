/// <summary>The one engine scene of all lobby scenes: it adds the component of the scene that is asked for.</summary>
public sealed class ContentsScene : Component
{
    public const string sceneName = "ContentsScene";

    /// <summary>Says that a place of the game is not open yet.</summary>
    public const int notBuilt = 101000001;

    public static void SayNotBuilt() => ToastPopupUI.Open(notBuilt, 0, false, true);

    protected override void OnWake() => InitScene(AppScene.sceneType);

    public static bool IsScene(SceneType type) =>
        type is >= SceneType.MainMenuScene and <= SceneType.ClubScene and not SceneType.GrowthScene;

    /// <summary>Scenes that come later are found as soon as their class is there.</summary>
    static Type? Find(SceneType type) =>
        type switch
        {
            SceneType.MainMenuScene => Find("MainMenu"),
            SceneType.TeamCreateScene => Find("TeamCreate"),
            SceneType.TeamManageScene => Find("TeamManage"),
            SceneType.VersusScene => Find("Versus"),
            SceneType.SeasonScene => Find("Season"),
            SceneType.InvenScene => Find("Inven"),
            SceneType.ShopScene => Find("Shop"),
            SceneType.FriendScene => Find("Friend"),
            SceneType.MissionScene => Find("Mission"),
            SceneType.MarketScene => Find("Market"),
            SceneType.ClubScene => Find("Club"),
            SceneType.GamePlayScene => typeof(ContentsScene).Assembly.GetType("GamePlayScene"),
            _ => null,
        };

    static Type? Find(string feature) => typeof(ContentsScene).Assembly.GetType($"{feature}.{feature}Scene");

    public static bool IsBuilt(SceneType type) => !IsScene(type) && type != SceneType.GamePlayScene || Find(type) != null;

    public void InitScene(SceneType type)
    {
        if (!IsScene(type) || Find(type) is not { } component)
            throw new InvalidOperationException(LogLine.Make("[[ SCENE ]]", "{0} load failed!!!", type));
        gameObject.AddComponent(component);
    }
}
