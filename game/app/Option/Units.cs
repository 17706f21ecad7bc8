/*
 * Provides the typed settings that the option classes are built from. Unit holds the value in
 * memory, and its subclasses only translate between their type and Prefs. Construction reads the
 * value and runs the action; Set compares, stores, runs the action and writes, in that order.
 */
namespace Option.Units;

/// <summary>Bits of the settings that the server keeps for a user.</summary>
public enum ServerSetting
{
    Push_Trade,
    Push_Friend,
    /// <summary>
    /// Has to stay last: its value, 2, is then the number of entries before it.
    /// </summary>
    Push_Max,
}

/// <summary>One setting: kept under its key, written at every change. The action runs with the first value and with each new one.</summary>
public abstract class Unit<T>
    where T : notnull
{
    const int settingCantBeSavedText = 101000023;

    readonly string key;
    readonly Action<T>? act;
    T reg;

    protected Unit(string key, T otherwise, Action<T>? act)
    {
        (this.key, this.act) = (key, act);
        // Calls the subclass's Read from the base constructor, so Read may use only its arguments.
        // The action follows at once, before the caller's field has been assigned.
        reg = Read(key, otherwise);
        act?.Invoke(reg);
    }

    public T val
    {
        get => reg;
        set => Set(value);
    }

    public void Set(T value)
    {
        // An equal value ends here: no action, no write, no message.
        if (EqualityComparer<T>.Default.Equals(value, reg))
            return;
        // Assigned before the action runs, so an action that reads val gets the new value.
        reg = value;
        act?.Invoke(value);
        Write(key, reg);
        // The new value stays in force for this run even if it couldn't be saved.
        if (Prefs.problem is { } why)
            ToastPopupUI.Open(Manage.Utility.GetStringFormat(settingCantBeSavedText, why));
    }

    protected abstract T Read(string key, T otherwise);
    protected abstract void Write(string key, T value);

    public override string ToString() => $"<color=white>{key}</color> (<color=yellow>{reg}</color>)";
}

public sealed class Boolean(string key, bool otherwise, Action<bool>? act = null) : Unit<bool>(key, otherwise, act)
{
    /// <summary>
    /// Prefs is used without a bool type: true is written as 1 and false as 0, and any number above
    /// 0 reads as true.
    /// </summary>
    protected override bool Read(string key, bool otherwise) => Prefs.GetInt(key, otherwise ? 1 : 0) > 0;

    protected override void Write(string key, bool value) => Prefs.SetInt(key, value ? 1 : 0);
}

public sealed class Integer(string key, int otherwise, Action<int>? act = null) : Unit<int>(key, otherwise, act)
{
    protected override int Read(string key, int otherwise) => Prefs.GetInt(key, otherwise);

    protected override void Write(string key, int value) => Prefs.SetInt(key, value);
}

public sealed class Single(string key, float otherwise, Action<float>? act = null) : Unit<float>(key, otherwise, act)
{
    protected override float Read(string key, float otherwise) => Prefs.GetFloat(key, otherwise);

    protected override void Write(string key, float value) => Prefs.SetFloat(key, value);
}

public sealed class String(string key, string otherwise, Action<string>? act = null) : Unit<string>(key, otherwise, act)
{
    protected override string Read(string key, string otherwise) => Prefs.GetString(key, otherwise);

    protected override void Write(string key, string value) => Prefs.SetString(key, value);
}
