/*
 * Builds an editor row for each value from a getter and a setter that the owner supplies. The Add
 * methods copy the template row, switch on the control they need and store a refresher that brings
 * the getter's value into it. Getters are not called until Refresh or an edit, so rows can be
 * added before there is data. An accepted edit goes through Change, which calls the setter and
 * then onChanged.
 */
using System.Globalization;

/// <summary>Named values that a developer edits, one a row. A value that is refused leaves the old one.</summary>
public sealed class ValueList : Component
{
    public GameObject goRow = null!;
    public Action? onChanged;

    /// <summary>Gets the name of the row.</summary>
    public Action<string>? onRefused;

    readonly List<Action> refreshers = [];
    /// <summary>
    /// Set while Refresh writes to the controls, so that the change events this may raise are not
    /// taken for edits by the developer.
    /// </summary>
    bool isRefreshing;

    /// <summary>Shows the present values.</summary>
    public void Refresh()
    {
        isRefreshing = true;
        refreshers.ForEach(refresh => refresh());
        isRefreshing = false;
    }

    public void AddText(string name, Func<string> get, Action<string> set, Predicate<string>? accepts = null) =>
        Bind(AddRow(name), 0, get, set, accepts);

    public void AddInt(string name, Func<int> get, Action<int> set, Predicate<int> accepts) => Bind(AddRow(name), 0, get, set, accepts);

    /// <summary>
    /// Text such as NaN can be parsed as a float, so finiteness is checked first. Without a
    /// predicate the comparison is null != false, which accepts.
    /// </summary>
    public void AddFloat(string name, Func<float> get, Action<float> set, Predicate<float>? accepts = null) =>
        Bind(AddRow(name), 0, get, set, value => float.IsFinite(value) && accepts?.Invoke(value) != false);

    public void AddVector(string name, Func<Vector3> get, Action<Vector3> set)
    {
        var row = AddRow(name);
        // Each field replaces one element of the vector as it is now: with 1, 2, 3, typing 5 in
        // the middle field sets 1, 5, 3.
        foreach (int axis in Enumerable.Range(0, 3))
            Bind(row, axis, () => get()[axis], value => set(get().WithElement(axis, value)), float.IsFinite);
    }

    public void AddSwitch(string name, Func<bool> get, Action<bool> set)
    {
        var toggle = AddRow(name).toggle;
        toggle.gameObject.SetActive(true);
        toggle.onValueChanged.AddListener(isOn => Change(() => set(isOn)));
        refreshers.Add(() => toggle.isOn = get());
    }

    public void AddChoice(string name, IEnumerable<string> options, Func<int> get, Action<int> set)
    {
        var dropdown = AddRow(name).dropdown;
        dropdown.gameObject.SetActive(true);
        dropdown.AddOptions(options);
        dropdown.onValueChanged.AddListener(index => Change(() => set(index)));
        refreshers.Add(() => dropdown.value = get());
    }

    ValueRow AddRow(string name)
    {
        var made = goRow.Copy(transform);
        // Bind passes the row's name to onRefused, so it has to match the label.
        made.name = name;
        made.SetActive(true);
        var row = made.GetComponent<ValueRow>()!;
        row.label.text = name;
        return row;
    }

    void Bind<T>(ValueRow row, int column, Func<T> get, Action<T> set, Predicate<T>? accepts)
        where T : IParsable<T>
    {
        var input = row.inputs[column];
        input.gameObject.SetActive(true);
        refreshers.Add(() => input.text = Shown());
        input.onEndEdit.AddListener(text =>
        {
            // Leaving a field without a change must not count as an edit, or it would call
            // onChanged.
            if (text == Shown())
                return;
            // A comma would be read as a thousands separator here, and as the end of a cell in a table.
            if (
                !text.Contains(',')
                && T.TryParse(text.Trim(), CultureInfo.InvariantCulture, out var value)
                && accepts?.Invoke(value) != false
            )
                Change(() => set(value));
            else
                onRefused?.Invoke(row.name);
            // Whether accepted or refused, the field ends up with what the getter returns: a
            // refused text gives way to the old value, and 1.50 becomes 1.5.
            input.text = Shown();
        });

        // Invariant like the parsing above, so that a shown number can be read back.
        string Shown() => Convert.ToString(get(), CultureInfo.InvariantCulture) ?? "";
    }

    void Change(Action change)
    {
        if (isRefreshing)
            return;
        change();
        onChanged?.Invoke();
    }
}

/// <summary>A row of a <see cref="ValueList"/>, which shows the controls that its value needs.</summary>
public sealed class ValueRow : Component
{
    public Text label = null!;
    /// <summary>
    /// Single values use the first field and vectors the first three, so the template needs at
    /// least three.
    /// </summary>
    public List<InputField> inputs = [];
    public Toggle toggle = null!;
    public Dropdown dropdown = null!;
}
