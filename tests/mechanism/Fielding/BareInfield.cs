/*
 * Sets up the play engine for tests of fielding without models or animation. The constructor loads
 * the tables, starts the engine, registers the fielders and then tells the formation that the
 * pitcher is ready, which needs the fielders to be in place. Derived tests move a man with Put and
 * look him up by role.
 */
using System.Numerics;
using Engine;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Mechanism;

/// <summary>The play engine with nine fielders who have no bodies, throw at 30 m/s and never err. They stand where a test puts them.</summary>
public abstract class BareInfield : EngineTest
{
    protected BareInfield()
    {
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
        PlayEngine.Initialize();
        Vector3[] places =
        [
            new(0, 0, 18.8f),
            new(0, 0, -1),
            new(18, 0, 26),
            new(9, 0, 42),
            new(-18, 0, 26),
            new(-9, 0, 42),
            new(-35, 0, 78),
            new(0, 0, 95),
            new(35, 0, 78),
        ];
        // Roles from pitcher to right fielder are consecutive, so role - ePP_P indexes both the
        // places and the defence's slots. Keep the list of places in the order of the roles.
        for (var role = ePP_P; role <= ePP_RF; role++)
        {
            var fielder = new GameObject(role.ToString()).GetOrAdd<DPlayer>();
            fielder.SetPlayer(new Actor { playerRole = role, dPlayer = fielder });
            fielder.transform.position = places[role - ePP_P];
            fielder.Base_Throw_Speed = 30;
            fielder.Throw_Front_Speed_Rate =
                fielder.Throw_Back_Speed_Rate =
                fielder.Throw_ForeHand_Speed_Rate =
                fielder.Throw_BackHand_Speed_Rate =
                    100;
            (fielder.Safe_Zone_Start_Speed, fielder.Safe_Zone_Speed, fielder.Full_Speed_Reach_Dist) = (2, 5, 10);
            Defense.SetPlayer(role - ePP_P, fielder);
        }
        PlayEngine.INFO_CONTAINER.SetDefenseControlType(MControlType.AI);
        PlayEngine.OPTION.SetFlag(Tarq.Mechanism.Option.Flag.Disable_ThrowError);
        PlayEngine.OPTION.SetFlag(Tarq.Mechanism.Option.Flag.Disable_Juggle);
        Formation.OnEvent(FIELD_FORMATION_EVENT.PitcherThrow_Ready);
    }

    protected static DefenseManager Defense => PlayEngine.DEFENSE_MANAGER;
    protected static DFieldFormationManager Formation => Defense.FIELD_FORMATION_MANAGER;

    protected static DPlayer Fielder(E_PLAYER_POSITION role) => Defense.GetDPlayer(role)!;

    protected static DPlayer Put(E_PLAYER_POSITION role, Vector3 place)
    {
        Fielder(role).transform.position = place;
        return Fielder(role);
    }

    public override void Dispose()
    {
        // The engine is reached through static members and would otherwise outlive the test, so it
        // is torn down here, before the base class cleans up.
        PlayEngine.Destroy();
        base.Dispose();
    }
}
