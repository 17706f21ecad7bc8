namespace Tarq.Mechanism;

/// <summary>The situation from which the ball is thrown around after a play.</summary>
public enum ROUNDING_TYPE
{
    None,
    Normal,
    Base1_Leg_hard,
    Base1_Leg_easy,
    After_Fly_Catch,
    Outfielder_Running,
    Special_Motion,
    After_Fly_Catch_Front,
    After_Fly_Catch_Front_TwoHand,
    After_Fly_Catch_Front_OneHand,
}
