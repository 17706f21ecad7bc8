/// <summary>The three forms of a player's name; the last is the one on the uniform.</summary>
public enum StringPlayerType { FullName, ShortName, BackName, Max }

/// <summary>What a card keeps to name its player.</summary>
public readonly struct PlayerName(int stringTID, StringPlayerType nameType)
{
    public readonly int stringTID = stringTID;
    public readonly StringPlayerType nameType = nameType;

    public string GetString() => GetString(nameType);
    /// <summary>Without a text, the digits of the id.</summary>
    public string GetString(StringPlayerType type) => stringTID.ToString();
}
