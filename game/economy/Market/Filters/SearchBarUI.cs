/*
 * Takes a typed name and offers matching names in a list below the field. Typing goes through
 * OnChangeInputValues, which looks up the suggestions, shows them and tells onChangeInput. A name
 * is chosen either by clicking a suggestion or by Return, and both end in onSelectName. The bar
 * doesn't close itself on a choice; its owner calls Close.
 */
namespace Market;

/// <summary>A field for a player's name, which suggests names as the user types. Return searches for what he has typed.</summary>
public sealed class SearchBarUI : UIBase
{
    const int fewestCharacters = 2;

    public InputField inputField = null!;
    public SearchListUI listUI = new();

    /// <summary>Told of the name to search for. Set it before <see cref="Init"/>.</summary>
    public Action<string>? onSelectName;
    public Action<string>? onChangeInput;

    public override void Init()
    {
        // The list takes the delegate as it is now. One set later would still serve Return, but
        // not a click on a suggestion.
        listUI.onSelectName = onSelectName;
        listUI.Init();
    }

    public void OnChangeInputValues(string text)
    {
        if (text.Length < fewestCharacters)
        {
            listUI.Close();
            return;
        }
        listUI.Apply(Utility.SearchNameListByString(text));
        onChangeInput?.Invoke(text);
    }

    public void OnEndInput(string text)
    {
        // Editing can end without Return, for example when the field loses focus, and that must
        // not start a search.
        if (!Input.WentDown(Key.Enter) || text == "")
            return;
        if (listUI.hasNames)
            onSelectName?.Invoke(text);
        else
            inputField.FocusAgain();
    }

    public void Close()
    {
        listUI.Close();
        inputField.text = "";
    }
}

/// <summary>The suggestions below a <see cref="SearchBarUI"/>.</summary>
public sealed class SearchListUI
{
    public GameObject root = null!,
        root_closeBtn = null!;
    public RecyclingListView recyclingList = null!;
    public Text label_Empty = null!;
    public Action<string>? onSelectName;

    List<string> lstNames = [];

    /// <summary>
    /// Close only hides the list and keeps its names, so old suggestions count only while the list
    /// is visible.
    /// </summary>
    public bool hasNames => root.activeSelf && lstNames.Count > 0;

    public void Init()
    {
        recyclingList.ItemCallback = (item, index) =>
        {
            if (item is not SearchListItemUI row)
                return;
            row.Apply(lstNames[index]);
            // Rows are reused for other names while scrolling, so name and callback are set
            // whenever a row is filled.
            row.onSelect = onSelectName;
        };
        Close();
    }

    public void Apply(List<string> names)
    {
        SetActive(true);
        UIUtil.SetActive(label_Empty, names.Count == 0);
        recyclingList.Clear();
        // The item callback reads lstNames by index, so the new names must be in place before
        // Count asks for that many rows.
        lstNames = names;
        recyclingList.Count = names.Count;
    }

    public void Close() => SetActive(false);

    void SetActive(bool value)
    {
        UIUtil.SetActive(root, value);
        UIUtil.SetActive(root_closeBtn, value);
    }
}

/// <summary>
/// One suggestion. It keeps no copy of its name: a click passes on the label's text, so the label
/// must show the bare name.
/// </summary>
public sealed class SearchListItemUI : RecyclingListViewItem
{
    public Text label_Name = null!;
    public Action<string>? onSelect;

    public void Apply(string name) => UIUtil.SetText(label_Name, name);

    public void OnSelect() => onSelect?.Invoke(label_Name.text);
}
