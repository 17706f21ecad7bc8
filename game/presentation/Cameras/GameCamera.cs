namespace Match;

public sealed partial class GameCamera : Singleton<GameCamera>
{
    GameCamera() { }
}
