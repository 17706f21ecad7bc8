/*
 * Shows a market entry's player by passing his playerTID and upgrade level to the general Apply.
 */
using Market;

namespace Unit;

partial class UnitPlayerUI
{
    public void Apply(DefaultInfo simpleInfo) => Apply(simpleInfo.playerTID, simpleInfo.playerEnchant, 0, 0, false);
}
