using System.Text;

/// <summary>Fills and drives the controls of panels. A missing control is ignored; the control comes back, so that calls can be chained.</summary>
public static partial class UIUtil
{
    /// <summary>What every text goes through on its way to a label.</summary>
    static string Prepare(string? desc)
    {
        if (string.IsNullOrEmpty(desc))
            return desc ?? "";
        if (desc.Contains("\\n"))
            desc = desc.Replace("\\n", "\n");
        return desc.Contains("/colorid") ? ColorStringReplace(desc) : desc;
    }

    public static Text? SetText(Text? label, string? desc)
    {
        if (label == null)
            return null;
        label.gameObject.GetComponent<LiveText>()?.End();
        Write(label, desc);
        return label;
    }

    internal static void Write(Text label, string? desc) => label.text = Prepare(desc);

    /// <summary>For a text with a time or an age in it: it is read again for as long as it is shown.</summary>
    public static Text? SetLiveText(Text? label, Func<string> read)
    {
        if (label == null)
            return null;
        Write(label, read());
        label.gameObject.GetOrAdd<LiveText>().Begin(label, read);
        return label;
    }

    public static Text? SetText(Text? label, int stringID) => label == null ? null : SetText(label, Manage.Utility.GetString(stringID));

    public static Text? SetText(Text? label, string format, params object?[] args) =>
        label == null ? null : SetText(label, args.Length == 0 ? format : string.Format(WordForm.inst, format, args));

    public static Text? SetText(Text? label, int stringTID, params object?[] args) =>
        label == null ? null : SetText(label, Manage.Utility.GetStringFormat(stringTID, args));

    static Text? SetText(Transform? root, string name, string? desc) =>
        SetText(GameObjectUtil.FindChildComponentByName<Text>(root, name), desc);

    static Text? SetText(Transform? root, string name, int stringID) =>
        SetText(GameObjectUtil.FindChildComponentByName<Text>(root, name), stringID);

    public static Text? SetText(GameObject? root, string name, string? desc) => SetText(root?.transform, name, desc);

    public static Text? SetText(GameObject? root, string name, int stringID) => SetText(root?.transform, name, stringID);

    static InputField? SetText(InputField? field, string? desc)
    {
        if (field != null)
            field.text = Prepare(desc);
        return field;
    }

    public static InputField? SetText(InputField? field, int stringID) =>
        field == null ? null : SetText(field, Manage.Utility.GetString(stringID));

    static Tarq.UI.UIDualText? SetText(Tarq.UI.UIDualText? dual, string? desc)
    {
        dual?.setText(Prepare(desc));
        return dual;
    }

    public static Tarq.UI.UIDualText? SetText(Tarq.UI.UIDualText? dual, int stringID) =>
        dual == null ? null : SetText(dual, Manage.Utility.GetString(stringID));

    static Button? SetButtonName(Button? button, string? name)
    {
        SetText(GameObjectUtil.FindChildInComponent<Text>(button?.transform), name);
        return button;
    }

    public static Button? SetButtonName(Button? button, int stringID) =>
        button == null ? null : SetButtonName(button, Manage.Utility.GetString(stringID));

    public static Text? SetTextFontStyle(Text? label, FontStyle style)
    {
        if (label != null)
            label.fontStyle = style;
        return label;
    }

    /// <summary>Turns colour ids in the markup into the registered colours; unknown ids keep their tag.</summary>
    static string ColorStringReplace(string source)
    {
        var text = new StringBuilder(source).Replace("</colorid>", "</color>");
        for (int i = 0; i < ColorRegister.colorSize; i++)
            if (ColorRegister.GetColorByIndex(i) is { } entry)
                text.Replace($"<colorid=#{entry.ID}>", $"<color=#{(UIColor)entry.color}>");
        return text.ToString();
    }

    /// <summary>Spaces out a short name, as it stands on the back of a uniform.</summary>
    public static string ConvertName(string name) =>
        name.Length switch
        {
            2 => string.Join("     ", name.ToCharArray()),
            3 => string.Join("   ", name.ToCharArray()),
            4 => string.Join(" ", name.ToCharArray()),
            _ => name,
        };

    // Nothing in the game uses these.
    public static Text? SetTextFontSize(Text? label, int size)
    {
        if (label != null)
            label.fontSize = size;
        return label;
    }

    public static Text? SetTextAlign(Text? label, TextAnchor anchor)
    {
        if (label != null)
            label.alignment = anchor;
        return label;
    }

    static Toggle? SetToggleName(Toggle? toggle, string? name)
    {
        SetText(GameObjectUtil.FindChildInComponent<Text>(toggle?.transform), name);
        return toggle;
    }
}
