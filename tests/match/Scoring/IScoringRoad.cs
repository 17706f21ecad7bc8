using Bench.Matches;
using Match;

namespace Tests.Scoring;

/// <summary>
/// One of the ways in which the game plays, and books what happens: on the field, in a live match, without a scene. At the start the
/// runners are the batters who were up last, and the starters have pitched all innings.
/// </summary>
public interface IScoringRoad
{
    bool isHalfOver { get; }
    void Start(Situation situation);
    void Play(PlayScript play);

    /// <summary>The fielding side brings in its next pitcher.</summary>
    void Relieve();
    void ChangeSides();
    void EndGame();
    TeamRecord Records(FieldType side);

    /// <summary>Of a batter, as at the start.</summary>
    int PositionOf(FieldType side, int cardTID);
}
