using Net;

/// <summary>The messages that arrive while a match is open.</summary>
public sealed class GamePlaySceneProtocol() : SceneProtocol<GamePlayScene>("[GAMEPLAY]", "GamePlayScene")
{
    // TODO(later): the answers and events of the game server and the relay server.
    protected override void RegisterRecvActions(PacketHandlerEx table) { }
}
