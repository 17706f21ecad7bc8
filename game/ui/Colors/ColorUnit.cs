namespace Tarq.UI;

/// <summary>How a control paints itself in one state.</summary>
public class ColorUnit
{
    public State mState;

    /// <summary>A registered colour; below 0 the graphic keeps its own.</summary>
    public int mID;
    public int mAlpha = 255;

    /// <summary>Belongs to <see cref="mCustomState"/> instead of <see cref="mState"/>.</summary>
    public bool mCustom;
    public int mCustomState;
    public bool mUseAtlas;
    string mSpriteName = "";
    public bool mGrayScale;

    public ColorUnit() { }

    public ColorUnit(State state) => mState = state;

    public State state => mState;
    public int alpha => mAlpha;

    Color Get(Color orgColor) =>
        ColorRegister.colorSize < 1 ? orgColor : (mID >= 0 ? ColorRegister.GetColor(mID) : orgColor).WithAlpha(mAlpha / 255f);

    public void Set(GameObject? target)
    {
        if (target != null)
            Set(
                (MaskableGraphic?)target.GetComponent<Image>()
                    ?? (MaskableGraphic?)target.GetComponent<Text>()
                    ?? target.GetComponent<RawImage>()
            );
    }

    public void Set<T>(T? target)
        where T : Graphic
    {
        if (target != null)
            target.color = Get(target.color);
    }

    public void SetColorTID(int tid) => mID = tid;

    // Nothing in the game uses these.
    public bool mSprite;
    public int colorID => mID;
    public bool custom => mCustom;
    public int customState => mCustomState;
    public bool useAtlas => mUseAtlas;
    public string spriteName => mSpriteName;
    public bool grayScale => mGrayScale;
}
