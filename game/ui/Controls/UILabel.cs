namespace Tarq.UI;

/// <summary>A label that changes colour with the state of the control that it is part of.</summary>
public class UILabel : Text, IStateHandler
{
    public List<ColorUnit>? mColors = [];
    List<TextSetUnit>? mTextSets = [];

    protected override void OnWake()
    {
        base.OnWake();
        SetTextSet(State.Normal);
        SetColorOption(State.Normal);
    }

    public void UpdateState(State state, bool applyChild)
    {
        SetTextSet(state);
        SetColorOption(state);
        if (applyChild)
            UIUtil.UpdateChildState(transform, state, true);
    }

    public void UpdateState(int state, bool applyChild)
    {
        SetTextSet(state);
        SetColorOption(state);
        if (applyChild)
            UIUtil.UpdateChildState(transform, state, true);
    }

    void SetColorOption(State state)
    {
        foreach (var unit in mColors ?? [])
            if (unit.mState == state && !unit.mCustom)
                unit.Set(this);
    }

    public void SetColorOption(int state)
    {
        foreach (var unit in mColors ?? [])
            if (unit.mCustom && unit.mCustomState == state)
                unit.Set(this);
    }

    void SetTextSet(State state)
    {
        foreach (var set in mTextSets ?? [])
            if (set.mState == state && !set.mCustom)
                set.Set(gameObject);
    }

    void SetTextSet(int state)
    {
        foreach (var set in mTextSets ?? [])
            if (set.mCustom && set.mCustomState == state)
                set.Set(gameObject);
    }

    /// <summary>Gives a state a registered colour and paints it.</summary>
    public void SetColor(int colorTID, State state)
    {
        if (colorTID > 0)
            CheckColor((int)state);
        foreach (var unit in mColors ?? [])
        {
            if (unit.mState != state)
                continue;
            unit.SetColorTID(colorTID);
            unit.Set(this);
        }
    }

    void CheckColor(int state)
    {
        mColors ??= [];
        if (!mColors.Exists(u => (int)u.mState == state))
            mColors.Add(new ColorUnit((State)state));
    }
}

/// <summary>A label and a rich-text label that show the same text; either may be absent. No layout uses it yet.</summary>
public class UIDualText
{
    public Text? txt;
    public RichText? txtPro;

    public void setText(string desc)
    {
        if (txt != null)
            txt.text = desc;
        if (txtPro != null)
            txtPro.text = desc;
    }

    // Nothing in the game uses this.
    public Graphic? getGraphic() => (Graphic?)txt ?? txtPro;
}
