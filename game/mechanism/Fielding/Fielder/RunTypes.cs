namespace Tarq.Mechanism;

/// <summary>Values of the animator's "RunType", named for the side on which the goal lies when the run starts.</summary>
public static class RunTypes
{
    public const int FastForeHand = 31;
    public const int FastBackHand = 32;
    public const int FastStraight = 33;
    public const int PitcherForeHand = 131;
    public const int PitcherBackHand = 132;
    public const int PitcherFront = 133;
    public const int PitcherBack = 134;
    public const int ToBaseForeHand = 201;
    public const int ToBaseBackHand = 202;
    public const int ToBaseFront = 203;
    public const int ToBaseBack = 204;
    public const int BackPedalForeHand = 301;
    public const int BackPedalBackHand = 302;
}
