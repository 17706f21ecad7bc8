/*
 * Stores an on/off switch and a volume for the master and four groups of sounds. The properties
 * and the channels table share the same Unit objects, so a change made through one is seen through
 * the other. No setting has an action: whatever plays sound has to read the values itself.
 */
using Option.Units;

namespace Option;

/// <summary>What is heard, and how loud.</summary>
public static class Sound
{
    /// <summary>The volume of each group of sounds until the user changes it.</summary>
    public const float defVolume = 0.5f;

    /// <summary>
    /// Static fields are initialized from top to bottom, so these settings must stay above
    /// channels, which would otherwise be filled with nulls.
    /// </summary>
    static readonly Units.Boolean isPlayMaster_ = new("Sound.IsPlay.Master", true);
    /// <summary>
    /// Kept apart from the switch, so turning a group off and on again brings back its old volume.
    /// </summary>
    static readonly Units.Single volumeMaster_ = new("Sound.Volume.Master", defVolume);
    static readonly Units.Boolean isPlayBGM_ = new("Sound.IsPlay.BGM", true);
    static readonly Units.Single volumeBGM_ = new("Sound.Volume.BGM", defVolume);
    static readonly Units.Boolean isPlayEffect_ = new("Sound.IsPlay.Effect", true);
    static readonly Units.Single volumeEffect_ = new("Sound.Volume.Effect", defVolume);
    static readonly Units.Boolean isPlayCommentary_ = new("Sound.IsPlay.Commentary", true);
    static readonly Units.Single volumeCommentary_ = new("Sound.Volume.Commentary", defVolume);
    static readonly Units.Boolean isPlayCheerSong_ = new("Sound.IsPlay.CheerSong", true);
    static readonly Units.Single volumeCheerSong_ = new("Sound.Volume.CheerSong", defVolume);

    /// <summary>In the order of the options' rows.</summary>
    internal static readonly (Units.Boolean isPlay, Units.Single volume)[] channels =
    [
        (isPlayMaster_, volumeMaster_),
        (isPlayBGM_, volumeBGM_),
        (isPlayEffect_, volumeEffect_),
        (isPlayCommentary_, volumeCommentary_),
        (isPlayCheerSong_, volumeCheerSong_),
    ];

    public static bool isPlayMaster
    {
        get => isPlayMaster_.val;
        set => isPlayMaster_.Set(value);
    }
    public static float volumeMaster
    {
        // Not multiplied into the groups here: with master and BGM both at 0.5, volumeBGM still
        // gives 0.5.
        get => volumeMaster_.val;
        // Stores the number as given, without limiting its range. This holds for the other volumes
        // too.
        set => volumeMaster_.Set(value);
    }
    public static bool isPlayBGM
    {
        get => isPlayBGM_.val;
        set => isPlayBGM_.Set(value);
    }
    public static float volumeBGM
    {
        get => volumeBGM_.val;
        set => volumeBGM_.Set(value);
    }
    public static bool isPlayEffect
    {
        get => isPlayEffect_.val;
        set => isPlayEffect_.Set(value);
    }
    public static float volumeEffect
    {
        get => volumeEffect_.val;
        set => volumeEffect_.Set(value);
    }
    public static bool isPlayCommentary
    {
        get => isPlayCommentary_.val;
        set => isPlayCommentary_.Set(value);
    }
    public static float volumeCommentary
    {
        get => volumeCommentary_.val;
        set => volumeCommentary_.Set(value);
    }
    public static bool isPlayCheerSong
    {
        get => isPlayCheerSong_.val;
        set => isPlayCheerSong_.Set(value);
    }
    public static float volumeCheerSong
    {
        get => volumeCheerSong_.val;
        set => volumeCheerSong_.Set(value);
    }
}
