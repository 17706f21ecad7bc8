/// <summary>The colours that widgets and the colour tags of texts can name.</summary>
public sealed partial class ColorRegister : Singleton<ColorRegister>
{
    /// <summary>
    /// Pairs a colour with the id by which it is asked for; the fields cannot be changed
    /// afterwards.
    /// </summary>
    public class ColorData(int ID, Color color)
    {
        public readonly int ID = ID;
        public readonly Color color = color;

        // Nothing in the game uses this.
        public UIColor uiColor => color;
    }

    public sealed class EffectData(int ID, int effectType, Color color, Vector2 distance, bool isGraphicAlpha) : ColorData(ID, color)
    {
        public readonly int effectType = effectType;
        public readonly Vector2 distance = distance;
        public readonly bool isGraphicAlpha = isGraphicAlpha;
    }

    /// <summary>
    /// Colours are kept in a list and not by key, because they are asked for by id and also by
    /// place.
    /// </summary>
    readonly List<ColorData> mColorList = [];
    readonly List<EffectData> mEffectList = [];

    ColorRegister() { }

    public static int colorSize => Inst.mColorList.Count;

    /// <summary>Texts keep their own fonts: none is ever registered.</summary>
    public static int fontSize => 0;

    /// <summary>
    /// Empties both lists first, so a second call does not enter the colours twice.
    /// ContentsColorTBL must be loaded before, as its rows are copied here once. Effects entered by
    /// SetEffect are lost and have to be entered again.
    /// </summary>
    public static void Initialize()
    {
        Destroy();
        LoadColor();
    }

    static void LoadColor()
    {
        foreach (var (id, data) in ContentsColorTBL.GetDicData())
            SetColor(id, data.color);
    }

    /// <summary>
    /// Adds and never replaces: with an id that is already there, GetColor goes on finding the
    /// earlier entry.
    /// </summary>
    public static void SetColor(int id, Color color) => Inst.mColorList.Add(new(id, color));

    static ColorData? GetColorData(int id)
    {
        foreach (var entry in Inst.mColorList)
            if (entry.ID == id)
                return entry;
        return null;
    }

    /// <summary>
    /// An unknown id gives white without a log.
    /// </summary>
    public static Color GetColor(int id) => GetColorData(id)?.color ?? Color.white;

    /// <summary>
    /// Takes a place from 0 to colorSize - 1, not an id; from colorSize on it answers null.
    /// </summary>
    public static ColorData? GetColorByIndex(int index) => index < colorSize ? Inst.mColorList[index] : null;

    /// <summary>
    /// Effects have a list of their own, so an effect and a colour may share an id.
    /// </summary>
    public static EffectData? GetEffectData(int id) => Inst.mEffectList.Find(e => e.ID == id);

    public static void Destroy()
    {
        Inst.mColorList.Clear();
        Inst.mEffectList.Clear();
    }

    // Nothing in the game uses these.
    public static int effectSize => Inst.mEffectList.Count;

    public static void SetEffect(int id, int effectType, Color color, Vector2 distance, bool isGraphicAlpha) =>
        Inst.mEffectList.Add(new(id, effectType, color, distance, isGraphicAlpha));
}
