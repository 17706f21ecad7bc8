public enum StringPlayerType
{
    FullName,
    ShortName,
    BackName,
    Max,
}

/// <summary>Names a player in the language that the user chose for names.</summary>
public readonly struct PlayerName(int stringTID, StringPlayerType nameType)
{
    readonly int stringTID = stringTID;
    readonly StringPlayerType nameType = nameType;

    public string GetString() => GetString(nameType);

    /// <summary>A player without a name is called by the digits of his string id.</summary>
    public string GetString(StringPlayerType type)
    {
        string? name = AppString.GetPlayerString(stringTID, type, (int)Option.Language.player);
        return string.IsNullOrEmpty(name) ? stringTID.ToString() : name;
    }

    public override bool Equals(object? other) => other is PlayerName name && name.stringTID == stringTID && name.nameType == nameType;

    public override int GetHashCode() => GetString().ToLowerInvariant().GetHashCode();

    public override string ToString() => GetString();
}
