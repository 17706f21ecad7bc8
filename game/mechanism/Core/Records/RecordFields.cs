using Net;

namespace Tarq.Mechanism;

/// <summary>The kinds of field that play records share, and the checks of what arrives in them.</summary>
static class RecordFields
{
    public static Wire Point(this Wire w, ref Vector3 point) => w.Float(ref point.X).Float(ref point.Y).Float(ref point.Z);

    /// <summary>A runner travels as 0 for the batter, or the base that he started from.</summary>
    public static Wire Runner(this Wire w, ref E_PLAYER_POSITION role)
    {
        int attackerRole = w.isReading ? 0 : role.RunnerNumber();
        w.Byte(ref attackerRole);
        role = RunnerRole.Of(attackerRole);
        return w;
    }

    public static bool IsBatterOrRunner(E_PLAYER_POSITION role) =>
        role is >= E_PLAYER_POSITION.ePP_BATTER and <= E_PLAYER_POSITION.ePP_RUNNER_3B;

    /// <summary>No place, time, angle or speed of a play comes near this. The work for a throw grows with them.</summary>
    public static bool ArePlausible(params ReadOnlySpan<float> numbers) => LiveLimits.AreWithin(1000, numbers);

    public static bool AreFinite(params ReadOnlySpan<float> numbers)
    {
        foreach (float number in numbers)
            if (!float.IsFinite(number))
                return false;
        return true;
    }
}
