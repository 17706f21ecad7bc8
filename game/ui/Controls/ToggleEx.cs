/// <summary>A toggle that colours its label and shows an object while it is on. No layout uses it yet.</summary>
public class ToggleEx : Toggle
{
    public ColorSetter? mTextColor;
    public GameObject? mObject;
    ColorSetter.State mOffState = ColorSetter.State.Custom0,
        mOnState = ColorSetter.State.Custom1;
    bool isInit;

    /// <summary>Setting the present value shows it again.</summary>
    public override bool isOn
    {
        get => base.isOn;
        set
        {
            base.isOn = value;
            OnToggle(value);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        onValueChanged.AddListener(OnToggle);
        if (!isInit)
            OnToggle(false);
    }

    public void OnToggle(bool isOn)
    {
        isInit = true;
        mTextColor?.SetColor(isOn ? mOnState : mOffState);
        if (mObject == null || mObject.activeSelf == isOn)
            return;
        if (mObject.GetComponent<UIBase>() is { } panel)
            panel.SetActive(isOn);
        else
            mObject.SetActive(isOn);
    }
}
