using Tarq.Mechanism;

namespace Match;

/// <summary>Plays the cut-scenes of a match.</summary>
public sealed partial class GameDirection
{
    // TODO(park)
    public float directionPlayTime,
        directionTime;
    public string currDirectionType = "",
        nextDirectionType = "";

    public void Initialize() => Clear();

    public void Clear() { }

    public void Update() { }

    public float PlayDirection(IngameDirectionType type, E_PLAYER_POSITION position = E_PLAYER_POSITION.TOTAL, bool Link = false) =>
        PlayDirection(type.ToString(), position, Link);

    public float PlayDirection(string type, E_PLAYER_POSITION position = E_PLAYER_POSITION.TOTAL, bool Link = false) => 0;
}
