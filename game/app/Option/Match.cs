/*
 * Holds the user's choices for a match, each in a Unit that reads its stored value when it is
 * built and writes every change. The properties only pass values through, casting enums to and
 * from the stored int. No setting has an action, so nothing is told of a change and code that
 * depends on one has to read it again.
 */
namespace Option;

/// <summary>How a match is played and which units it shows.</summary>
public static class Match
{
    /// <summary>
    /// Stored as a number, like Speed and Distance: Auto is 0 and Physical is 1. Reordering the
    /// members would turn one stored choice into the other.
    /// </summary>
    public enum Contact
    {
        Auto,
        Physical,
    }

    public enum Speed
    {
        KPH,
        MPH,
    }

    public enum Distance
    {
        Meter,
        Feet,
    }

    static readonly Units.Boolean isVibrate_ = new("Match.IsVibrate", true);
    static readonly Units.Boolean isSpeed3X_ = new("Match.IsSpeed3X", false);
    static readonly Units.Boolean isNameCard_ = new("Match.IsNameCard", true);
    /// <summary>
    /// The key's small "i" is part of the stored name. Spelling it like the others would lose the
    /// stored choice and bring back the default.
    /// </summary>
    static readonly Units.Boolean isCatcherLead_ = new("Match.isCatcherLead", true);
    static readonly Units.Boolean isAutoTracking_ = new("Match.Auto.Tracking", true);
    static readonly Units.Boolean isAutoPitchRelease_ = new("Match.Auto.PitchRelease", true);
    static readonly Units.Boolean isAutoThrow_ = new("Match.Auto.Throw", true);
    static readonly Units.Boolean isAutoRun_ = new("Match.Auto.Run", true);
    static readonly Units.Boolean isPitchGuide_ = new("Match.Pitch.Guide", true);
    static readonly Units.Integer unitContact_ = new("Match.Unit.Contact", (int)Contact.Physical);
    static readonly Units.Integer unitSpeed_ = new("Match.Unit.Speed", (int)Speed.MPH);
    static readonly Units.Integer unitDistance_ = new("Match.Unit.Distance", (int)Distance.Feet);

    /// <summary>Only an earlier version had a button for the speed. Nobody could turn off what it has stored.</summary>
    public static void OnStart() => isSpeed3X = false;

    public static bool isVibrate
    {
        get => isVibrate_.val;
        set => isVibrate_.Set(value);
    }
    /// <summary>
    /// A true is stored like any other value, but OnStart sets it back to false.
    /// </summary>
    public static bool isSpeed3X
    {
        get => isSpeed3X_.val;
        set => isSpeed3X_.Set(value);
    }
    public static bool isNameCard
    {
        get => isNameCard_.val;
        set => isNameCard_.Set(value);
    }
    public static bool isCatcherLead
    {
        get => isCatcherLead_.val;
        set => isCatcherLead_.Set(value);
    }
    public static bool isAutoTracking
    {
        get => isAutoTracking_.val;
        set => isAutoTracking_.Set(value);
    }
    public static bool isAutoPitchRelease
    {
        get => isAutoPitchRelease_.val;
        set => isAutoPitchRelease_.Set(value);
    }
    public static bool isAutoThrow
    {
        get => isAutoThrow_.val;
        set => isAutoThrow_.Set(value);
    }
    public static bool isAutoRun
    {
        get => isAutoRun_.val;
        set => isAutoRun_.Set(value);
    }
    public static bool isPitchGuide
    {
        get => isPitchGuide_.val;
        set => isPitchGuide_.Set(value);
    }
    public static Contact unitContact
    {
        // The cast checks no range, so a stored number outside the enum comes through as it is.
        get => (Contact)unitContact_.val;
        set => unitContact_.Set((int)value);
    }
    public static Speed unitSpeed
    {
        get => (Speed)unitSpeed_.val;
        set => unitSpeed_.Set((int)value);
    }
    public static Distance unitDistance
    {
        get => (Distance)unitDistance_.val;
        set => unitDistance_.Set((int)value);
    }

    /// <summary>
    /// Applies the user's choice. A direct call of Host.Vibrate would vibrate even with the setting
    /// off.
    /// </summary>
    public static void OnPlayVibrate()
    {
        if (isVibrate)
            Host.Vibrate();
    }
}
