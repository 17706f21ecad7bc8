/*
 * Lets the user pick a new season's difficulty from a list of slots. Apply creates the missing
 * slots, fills them and selects the recommended difficulty. A click on an open slot comes back
 * through OnSelect to Select, the one place that changes selDiff, the slots' marks and the rewards
 * together. The create button then hands selDiff to the callback.
 */
using static Season.SeasonView;

namespace Season;

/// <summary>The choice of a new season's difficulty.</summary>
public sealed class SeasonCreateSceneUI : UIBase
{
    const int chooseFirstText = 2110002;

    public SeasonDifficultySlotUI slot_source = null!;
    public GameObject root_slots = null!;
    public SeasonPowerUI unit_myPower = null!;
    public SeasonTopRewardsUI unit_Rewards = null!;

    readonly List<SeasonDifficultySlotUI> lstSlots = [];
    Action<int>? onCreate;

    /// <summary>0 while none is chosen.</summary>
    int selDiff { get; set; }

    public bool Apply(DifficultyList? list, Action<int>? onCreate)
    {
        // Without a list nothing is changed, and the caller learns that the scene cannot be shown.
        if (list == null)
            return false;
        this.onCreate = onCreate;
        SetDiffSlots(list);
        unit_myPower.SetUserPower(list.myTeamPower);
        // Calls Select and not OnSelect, so that opening the scene makes no click sound.
        Select(list.setRecommendDifficulty);
        return true;
    }

    void SetDiffSlots(DifficultyList list)
    {
        // Slots are kept between calls and only the missing ones are added: with 3 slots and 5
        // units, Difficulty4 and Difficulty5 are made.
        while (lstSlots.Count < list.units.Count)
        {
            lstSlots.Add(UIUtil.AddRow(root_slots, slot_source));
            lstSlots[^1].gameObject.name = $"Difficulty{lstSlots.Count}";
        }
        lstSlots.Fill(list.units, (slot, unit) => slot.Apply(unit.diff, unit.isOpen, OnSelect, unit.isNew));
    }

    void OnSelect(int diff)
    {
        Play(UIEffectSound.Select);
        Select(diff);
    }

    void Select(int diff)
    {
        selDiff = diff;
        // Each slot compares the number with its own, so one pass clears the old mark and sets the
        // new one.
        lstSlots.ForEach(slot => slot.SetSelect(diff));
        unit_Rewards.SetReward(diff);
    }

    public void OnClickCreate()
    {
        Play(UIEffectSound.Ok);
        if (selDiff < 1)
            ToastPopupUI.Open(chooseFirstText);
        else
            onCreate?.Invoke(selDiff);
    }
}

/// <summary>A difficulty to choose. A locked one says what opens it.</summary>
public sealed class SeasonDifficultySlotUI : Component
{
    public SeasonDifficultyUI unit_difficulty = null!;
    public SeasonPowerUI unit_aiPower = null!;
    public GameObject image_stroke = null!,
        root_lock = null!,
        image_new = null!;

    SeasonDifficultyData? diffData;
    Action<int>? onSelect;
    bool isOpen;

    public void Apply(int diff, bool open, Action<int>? onSelect, bool isNew)
    {
        (diffData, isOpen, this.onSelect) = (SeasonDifficultyTBL.GetData(diff), open, onSelect);
        // A difficulty without a row in the table hides its slot; the later checks for null cover
        // that case.
        UIUtil.SetActive(this, diffData != null);
        UIUtil.SetActive(root_lock, !open);
        // A locked slot never shows the mark for new.
        UIUtil.SetActive(image_new, open && isNew);
        unit_difficulty.SetDifficulty(diffData);
        unit_aiPower.SetAIAvgPower(diffData);
    }

    /// <summary>
    /// A locked slot stays unmarked even when its difficulty is the recommended one. Without data
    /// the comparison with null is false.
    /// </summary>
    public void SetSelect(int diff) => UIUtil.SetActive(image_stroke, isOpen && diff == diffData?.difficulty);

    public void OnClickSlot()
    {
        if (diffData == null)
            return;
        // Only an open slot reports its difficulty; a locked one shows its hint and leaves the
        // selection alone.
        if (isOpen)
            onSelect?.Invoke(diffData.difficulty);
        else
            ToastPopupUI.Open(diffData.nextStringTID);
    }
}
