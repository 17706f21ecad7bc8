namespace Tarq.UI;

/// <summary>An image that changes colour, or loses it, with the state of the control that it is part of.</summary>
public class UISprite : Image, IStatePicture
{
    public List<ColorUnit>? mColors = [];

    protected override void OnWake()
    {
        base.OnWake();
        SetColorOption(State.Normal);
    }

    public void UpdateState(State state, bool applyChild) => this.Show(state, applyChild);

    public void UpdateState(int state, bool applyChild) => this.Show(state, applyChild);

    public void SetColorOption(State state) => mColors?.Find(u => u.mState == state && !u.mCustom)?.Set(this);

    public void SetColorOption(int state) => mColors?.Find(u => u.mCustom && u.mCustomState == state)?.Set(this);

    public void SetGrayScale(State state) => GrayScaling.Apply(gameObject, mColors?.Find(u => u.mState == state));

    public void SetGrayScale(int state) => GrayScaling.Apply(gameObject, mColors?.Find(u => u.mCustomState == state));
}

/// <summary>A picture that changes colour, or loses it, with the state of the control that it is part of. No layout uses it yet.</summary>
public class UITexture : RawImage, IStatePicture
{
    public List<ColorUnit>? mColors = [];

    protected override void OnWake()
    {
        base.OnWake();
        SetColorOption(State.Normal);
    }

    public void UpdateState(State state, bool applyChild) => this.Show(state, applyChild);

    public void UpdateState(int state, bool applyChild) => this.Show(state, applyChild);

    /// <summary>Every unit of the state, the last one on top.</summary>
    public void SetColorOption(State state) => mColors?.FindAll(u => u.mState == state && !u.mCustom).ForEach(u => u.Set(this));

    public void SetColorOption(int state) => mColors?.FindAll(u => u.mCustom && u.mCustomState == state).ForEach(u => u.Set(this));

    public void SetGrayScale(State state) => GrayScaling.Apply(gameObject, mColors?.Find(u => u.mState == state));

    public void SetGrayScale(int state) => GrayScaling.Apply(gameObject, mColors?.Find(u => u.mCustomState == state));
}

/// <summary>What the two share: they have no base class of their own.</summary>
interface IStatePicture : IStateHandler
{
    Transform transform { get; }
    void SetColorOption(State state);
    void SetColorOption(int state);
    void SetGrayScale(State state);
    void SetGrayScale(int state);
}

static class StatePictures
{
    public static void Show(this IStatePicture picture, State state, bool applyChild)
    {
        picture.SetColorOption(state);
        picture.SetGrayScale(state);
        if (applyChild)
            UIUtil.UpdateChildState(picture.transform, state, true);
    }

    public static void Show(this IStatePicture picture, int state, bool applyChild)
    {
        picture.SetColorOption(state);
        picture.SetGrayScale(state);
        if (applyChild)
            UIUtil.UpdateChildState(picture.transform, state, true);
    }
}

static class GrayScaling
{
    public static void Apply(GameObject target, ColorUnit? unit)
    {
        if (unit != null)
            Apply(target, unit.mGrayScale);
    }

    public static void Apply(GameObject target, bool isOn)
    {
        var effect = target.GetComponent<GrayScale>();
        if (isOn)
        {
            effect ??= target.AddComponent<GrayScale>();
            (effect.enabled, effect.effectFactor, effect.colorFactor) = (true, 1, 1);
        }
        else if (effect != null)
            effect.enabled = false;
    }
}
