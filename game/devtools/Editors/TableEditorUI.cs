/// <summary>A tool that edits a table: its list of values, saving, reloading, and a line that says how things stand.</summary>
public abstract class TableEditorUI : Component
{
    const int unsavedTID = 119000024,
        savedTID = 119000025,
        badValueTID = 119000026,
        failedTID = 119000027;

    public ValueList values = null!;
    public Text label_Status = null!;
    bool isLoaded;

    /// <summary>Adds the rows of <see cref="values"/>.</summary>
    protected abstract void Build();

    protected abstract void Load();

    protected abstract void Save();

    protected abstract void Show();

    protected override void OnStart()
    {
        values.onChanged = OnEdited;
        values.onRefused = name => label_Status.text = Manage.Utility.GetStringFormat(badValueTID, name);
        Build();
        OnReload();
    }

    public void OnReload()
    {
        if (!Try(Load))
            return;
        isLoaded = true;
        label_Status.text = "";
        Show();
    }

    public void OnSave()
    {
        // A file that could not be read must not be replaced by an empty one.
        if (isLoaded && Try(Save))
            label_Status.text = Manage.Utility.GetString(savedTID);
    }

    protected virtual void OnEdited()
    {
        label_Status.text = Manage.Utility.GetString(unsavedTID);
        Show();
    }

    bool Try(Action fileWork)
    {
        try
        {
            fileWork();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            label_Status.text = Manage.Utility.GetStringFormat(failedTID, e.Message);
            return false;
        }
    }
}
