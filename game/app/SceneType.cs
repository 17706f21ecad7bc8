/// <summary>The scenes of the client.</summary>
public enum SceneType
{
    None = 0,
    LogoScene = 1,
    LoginScene = 2,
    /// <summary>
    /// ContentsScene.IsScene takes the numbers from here to ClubScene, except GrowthScene, as lobby
    /// scenes that share one engine scene.
    /// </summary>
    MainMenuScene = 5,
    TeamCreateScene = 6,
    TeamManageScene = 7,
    VersusScene = 8,
    SeasonScene = 9,
    InvenScene = 10,
    ShopScene = 11,
    FriendScene = 12,
    MissionScene = 13,
    GrowthScene = 14,
    MarketScene = 15,
    ClubScene = 16,
    GamePlayScene = 17,
}
