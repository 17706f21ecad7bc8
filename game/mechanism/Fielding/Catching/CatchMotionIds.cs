/*
 * Gives names to single motion rows, so that a number here has to change together with its row in
 * the table.
 */
namespace Tarq.Mechanism;

/// <summary>The rows of <see cref="DHitCatchMotionInfoTBL"/> that are asked for by number.</summary>
public static class CatchMotionIds
{
    public const int Default = 1;
    public const int OnTheRun = 101;
    public const int HighFly = 4001;
    public const int Chase = 10110;
    public const int CatcherChase = 20000;
    public const int PickUpFront = 20010;
    public const int PickUpBack = 20011;
    public const int PickUpForeHand = 20012;
    public const int PickUpBackHand = 20013;
    /// <summary>
    /// The backhand comes first here, but after the forehand among the pick-ups and dive misses, so
    /// no common offset gives the side.
    /// </summary>
    public const int FenceMissBackHand = 30011;
    public const int FenceMissForeHand = 30012;
    public const int FoulFenceMissBackHand = 30205;
    public const int FoulFenceMissForeHand = 30206;
    public const int DiveMissFront = 90011;
    public const int DiveMissForeHand = 90012;
    public const int DiveMissBackHand = 90013;
}
