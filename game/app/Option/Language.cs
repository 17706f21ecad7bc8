/*
 * Keeps two language choices, one for the game's texts and one for players' names, and refreshes
 * the panels when either changes. The static constructor builds both settings before it applies
 * them, because a Unit runs its action while it is being constructed. Reading goes through Valid,
 * so callers get a real language even from a bad stored number.
 */
namespace Option;

/// <summary>The language of the texts, and that of players' names.</summary>
public static class Language
{
    public enum Type
    {
        KOR,
        ENG,
        JPN,
        CHI,
        SPA,
        /// <summary>
        /// Bounds the check in Valid, so a new language goes right before it. The numbers are
        /// stored, and moving a member would change what users have chosen.
        /// </summary>
        Max,
    }

    static readonly Units.Integer system_,
        player_;

    // The panels ask for the language while they refresh, so both must be known before.
    static Language()
    {
        system_ = new(
            "Language.System",
            (int)GetSystemLanguage(),
            static value =>
            {
                // Still null while either setting is being constructed, so the first run of both
                // actions is skipped and made up for at the constructor's end.
                if (player_ != null)
                    OnSystemLanguage(value);
            }
        );
        player_ = new(
            "Language.Player",
            (int)GetPlayerLanguage(),
            static value =>
            {
                if (player_ != null)
                    OnPlayerLanguage(value);
            }
        );
        OnSystemLanguage(system_.val);
        OnPlayerLanguage(player_.val);
    }

    public static Type system
    {
        get => Valid(system_.val);
        set => system_.Set((int)value);
    }
    public static Type player
    {
        get => Valid(player_.val);
        set => player_.Set((int)value);
    }

    // A stored number that names no language would end every lookup of a text.
    static Type Valid(int value) => value is >= 0 and < (int)Type.Max ? (Type)value : Type.ENG;

    public static Type GetSystemLanguage() =>
        Host.platform?.language switch
        {
            DeviceLanguage.Korean => Type.KOR,
            DeviceLanguage.Japanese => Type.JPN,
            DeviceLanguage.Spanish => Type.SPA,
            DeviceLanguage.Chinese => Type.CHI,
            _ => Type.ENG,
        };

    /// <summary>
    /// Differs from the system's default: a Japanese device starts with JPN for texts but ENG for
    /// names.
    /// </summary>
    public static Type GetPlayerLanguage() => Host.platform?.language == DeviceLanguage.Korean ? Type.KOR : Type.ENG;

    static void OnSystemLanguage(int language)
    {
        // Set before the refresh, so that the panels find the new language when they fetch their
        // texts.
        Host.textLanguage = Valid(language) switch
        {
            Type.KOR => DeviceLanguage.Korean,
            Type.JPN => DeviceLanguage.Japanese,
            Type.CHI => DeviceLanguage.Chinese,
            Type.SPA => DeviceLanguage.Spanish,
            _ => DeviceLanguage.English,
        };
        MainUI.RefreshUIs(RefreshIDx.SystemString);
    }

    static void OnPlayerLanguage(int language) => MainUI.RefreshUIs(RefreshIDx.PlayerString);
}
