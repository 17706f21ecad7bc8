/*
 * Holds references to screen elements, each with the options that say what to put into them. The
 * classes carry data and draw nothing; code that fills the elements reads the type or id beside
 * them. Nearly all references may be null, so a layout can leave out what it doesn't show.
 */
namespace UnitS;

public sealed class String : Setting<String>
{
    public Text? text;
    public int stringID;
}

public sealed class Tab : Setting<Tab>
{
    public int tab_CodeID;

    /// <summary>The button's colours are custom states: 1 for the chosen tab, 0 for the others.</summary>
    public bool isIntegerState;
    public Tarq.UI.UIButton? tab_Button;
    public int tab_NameTID;
    public Text? tab_Name;
    public Image? image_Check;
    public GameObject? root_Active;
}

public sealed class TeamName : Setting<TeamName>
{
    public enum Type
    {
        Full,
        Short,
        Middle,
        Hometown,
    }

    public Type type = Type.Middle;
    public Text? text;
}

public sealed class TeamMark : Setting<TeamMark>
{
    public enum Type
    {
        _32,
        _64,
        _256,
        _256P,
    }

    public Type type = Type._256P;
    public Image? sprite;
    public RawImage? rawImage;
    /// <summary>
    /// True for _32 and _64, which use the sprite element; the default _256P and _256 give false.
    /// </summary>
    public bool isSprite => type is Type._32 or Type._64;
}

public sealed class TeamColor : Setting<TeamColor>
{
    public enum Type
    {
        Main,
        Sub,
        Symbol,
    }

    /// <summary>
    /// Nothing is assigned here, so it starts as the first value, Main. The order of the enum
    /// therefore matters.
    /// </summary>
    public Type type;
    public MaskableGraphic? color;
}

public sealed class User : Setting<User>
{
    public Image? img_Nation;
    public Text? text_Nation,
        text_Name,
        text_Level;
}

public sealed class PlayerText : Setting<PlayerText>
{
    public enum Type
    {
        fullName,
        shortName,
        fullYear,
        shortYear,
        sYearName,
        position,
        posEnglish,
        overall,
        Enchant,

        /// <summary>The grade's name, in its color.</summary>
        grade,
    }

    /// <summary>
    /// The default is set by hand, because the enum's first value is fullName.
    /// </summary>
    public Type type = Type.shortName;
    public Text? text;
}

public sealed class PlayerImage : Setting<PlayerImage>
{
    public enum Type
    {
        Icon,
        Buff,
        Enchant,
        Potential,
        Card_BG,
        Card_Border,
    }

    /// <summary>
    /// Starts as Icon, the enum's first value.
    /// </summary>
    public Type type;
    public Image? img;
}

public sealed class PlayerPhoto : Setting<PlayerPhoto>
{
    public RawImage? image;
}
