/*
 * Keeps a table of switches that other code asks for through GetFlag. Initialize empties the table
 * and refills it from a text asset, which ReadFlags turns into flags line by line. ReadFlags,
 * SetFlag and AddFlag can also be called directly, and they add to what is already there until the
 * next Initialize clears it.
 */
namespace Tarq.Mechanism;

/// <summary>Development switches that force or forbid outcomes, so that a play can be reproduced. In normal play none is set.</summary>
public sealed class Option
{
    /// <summary>
    /// The text asset names these members, so renaming one makes its old line unknown, and that
    /// line is then skipped without a message.
    /// </summary>
    public enum Flag
    {
        None,
        Always_Dynamic_Catch,
        Always_Tough_Catch,
        Always_Safe_Catch,
        Always_Line_Drive_Catch,
        Disable_Dynamic_Catch,
        Disable_Tough_Catch,
        Disable_Safe_Catch,
        Disable_Line_Drive_Catch,
        Disable_Running_Throw,
        Disable_Toss,
        Disable_Rounding,
        Disable_AI_Steal,
        Disable_AI_Bunt,
        Disable_AI_Additional_Lead,
        Disable_WildPitch,
        Disable_Error_Center_Pitch,
        Disable_AI_Hold,
        Disable_HitRewind,
        Simple_Defense_Animation,
        Disable_RunCatch,
        Disable_Juggle,
        Disable_ThrowError,
        Disable_SpecialThrow,
        Always_Juggle,
        Always_ThrowError,
        Always_Fumble,
        Always_OutFielder_Success_DivingCatch,
        Always_OutFielder_Success_FenceCatch,
        Always_OutFielder_Miss_DivingCatch,
        Always_OutFielder_Miss_FenceCatch,
        Always_Catcher_Block_Fail,
        Max,
    }

    const string FlagFolder = "Mechanism_Option_Flag";

    readonly Dictionary<Flag, bool> dic_CatchFlag = [];

    public void Initialize()
    {
        // Cleared before loading, so that a switch taken out of the asset doesn't stay on after a
        // second Initialize.
        dic_CatchFlag.Clear();
        LoadData();
    }

    void LoadData()
    {
        if (FindFolder() && Assets.Load<TextAsset>($"{FlagFolder}/Option_Flag") is { } file)
            ReadFlags(file.text);
    }

    bool FindFolder() => Assets.List(FlagFolder).Any();

    /// <summary>One flag name a line, up to the first empty line. Unknown names are skipped.</summary>
    public void ReadFlags(string text)
    {
        using var reader = new StringReader(text);
        // Case matters in the names. A line of spaces isn't empty, so it doesn't end the reading.
        while (reader.ReadLine() is { Length: > 0 } line)
            if (Enum.TryParse(line, out Flag flag))
                SetFlag(flag);
    }

    /// <summary>
    /// A flag that was never set reads as false, so a missing asset means that nothing is forced.
    /// </summary>
    public bool GetFlag(Flag flag) => dic_CatchFlag.GetValueOrDefault(flag);

    public void AddFlag(Flag flag, bool value) => dic_CatchFlag[flag] = value;

    public void SetFlag(Flag flagSetting) => AddFlag(flagSetting, true);
}
