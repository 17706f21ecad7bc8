/// <summary>The twelve stats of a card: six of a pitcher, six of a batter.</summary>
public enum PlayerStat
{
    P_Control,
    P_BallPower,
    P_Movement,
    P_Mental,
    P_Stamina,
    P_Recovery,
    B_Contact,
    B_Power,
    B_BattingEye,
    R_Steal,
    D_Defense,
    D_Throw,
    Max,
}
