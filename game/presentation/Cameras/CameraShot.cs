namespace Match;

/// <summary>Where a camera stands and looks in one step.</summary>
public readonly record struct CameraShot(Vector3 place, Vector3 direction, float fieldOfView)
{
    /// <summary>More than a camera moves, turns and zooms in a step: metres, the cosine of 8 degrees, the change of its lens.</summary>
    const float longestMove = 1.5f,
        sharpestTurn = 0.99f,
        longestZoom = 1.2f;

    public static CameraShot Of(Camera lens) => new(lens.transform.position, lens.transform.forward, lens.fieldOfView);

    /// <summary>True for a cut, false for a camera that only follows the play. People may be put elsewhere only in a cut.</summary>
    public bool IsCutFrom(CameraShot before) =>
        Vector3.Distance(place, before.place) > longestMove
        || Vector3.Dot(direction, before.direction) < sharpestTurn
        || fieldOfView > before.fieldOfView * longestZoom
        || before.fieldOfView > fieldOfView * longestZoom;
}
