namespace Tarq.Mechanism;

/// <summary>A throw around the field after the play, as the other client is told of it.</summary>
public readonly record struct DThrowRoundingInfo(
    E_PLAYER_POSITION throwPlayer,
    E_PLAYER_POSITION targetPlayer,
    float time,
    int motionParam
);
