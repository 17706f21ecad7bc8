namespace Match;

// Between the field and the world in which the panels lie. Nothing in the game uses these.
partial class GameUtil
{
    static Camera? uguiCam => UIManager.uiMainMgr?.uiCamera;

    static Vector3 UIWorldToScreen(Vector3 pos) => uguiCam?.WorldToScreenPoint(pos) ?? Vector3.Zero;

    static Vector3 ScreenToUIWorld(Vector3 pos) => uguiCam?.ScreenToWorldPoint(pos) ?? Vector3.Zero;

    public static Vector3 WorldToUIWorld(Vector3 pos) => ScreenToUIWorld(new(GameWorldToScreen(pos), 0)) with { Z = 0 };

    public static Vector3 UIWorldToWorld(Vector3 pos) => ScreenToGameWorld(UIWorldToScreen(pos).AsVector2());
}
