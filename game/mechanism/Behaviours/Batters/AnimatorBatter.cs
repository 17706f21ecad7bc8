/*
 * Lets a batter's clip carry his body only in a fixed list of states. The state paths are composed
 * once from zones, swings and sides, each instance turns them into hashes through AddHashes, and
 * every update looks the running state up among them.
 */
namespace Tarq.Mechanism;

/// <summary>Keeps the batter on the root of those motions that move him: swings, bunts, and leaving the box.</summary>
public sealed class AnimatorBatter : PlayerStateMachineBase
{
    static readonly string[] zones =
    [
        "Top_Left",
        "Top_Center",
        "Top_Right",
        "Center_Left",
        "Center",
        "Center_Right",
        "Bottom_Left",
        "Bottom_Center",
        "Bottom_Right",
    ];
    static readonly string[] swings = ["hit_normal_swing", "hit_power_swing", "miss_swing", "miss_swing_out"];
    static readonly string[] sides = ["RIGHT", "LEFT"];
    static readonly string[] clearings = ["Normal", "Stop", "Run_Action", "Run_End", "Swing"];

    /// <summary>
    /// Static fields are initialised in textual order, so the four arrays above must stay before
    /// this one. It yields 9 x 4 x 2 = 72 swings, such as
    /// NORMAL.SWING.RIGHT.StrikeZone_Top_Left.hit_normal_swing, and 20 other paths.
    /// </summary>
    static readonly string[] movingStates =
    [
        .. from zone in zones from swing in swings from side in sides select $"NORMAL.SWING.{side}.StrikeZone_{zone}.{swing}",
        .. new[] { "cancel_normal", "cancel_normal_L", "cancel_in", "cancel_in_L" }.Select(name => $"NORMAL.CANCEL.{name}"),
        .. new[] { "swing", "swing_L", "foul", "foul_L" }.Select(name => $"BUNT.BUNT_SWING.HIT_SWING.{name}"),
        .. from side in sides from clearing in clearings select $"BATTER_EVENT.CLAER_BATTERBOX.{side}.BatterBox_{clearing}",
        "NORMAL.SWING.Batter_Right_Notout",
        "NORMAL.SWING.Batter_Left_Notout",
    ];

    readonly int[] ListMovePos;

    public AnimatorBatter()
        : base("ATTACKER.BATTER") => ListMovePos = AddHashes(movingStates);

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        // && binds before ||, so without a model the root is followed in any state.
        if (model == null || ListMovePos.Contains(state.fullPathHash) && IsCurrent(animator, state, layer))
            FollowRoot(animator);
    }
}
