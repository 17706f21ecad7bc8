namespace Versus;

/// <summary>The slot of a reward, which stands out while it can be claimed.</summary>
public sealed class RewardSlotUI : ItemUnitUI
{
    public GameObject? go_Ready;

    /// <summary>Hides the slot when there is no item.</summary>
    /// <param name="onClaim">Without it a press tells what the item is.</param>
    public void Show(ItemUnit? item, bool isComplete = false, bool isLocked = false, Action<int>? onClaim = null)
    {
        SetActive(item is { isValid: true });
        if (item is not { isValid: true })
            return;
        Apply(item);
        SetComplete(isComplete);
        SetLock(isLocked);
        onClick = onClaim;
        UIUtil.SetActive(go_Ready, onClaim != null);
    }

    /// <summary>One side of a row of the season pass.</summary>
    public void Show(PvPSimulSeasonPassRewardData row, bool isFree, Action<int> onClaim)
    {
        var pass = VersusManager.Inst.simul.seasonPass;
        Show(
            isFree ? row.item_Free : row.item_Cost,
            pass.IsClaimed(row, isFree),
            !pass.IsUnlocked(row, isFree),
            pass.CanClaim(row, isFree) ? onClaim : null
        );
    }

    /// <summary>Slots beyond the rewards are hidden.</summary>
    public static void ShowAll(List<RewardSlotUI> slots, ItemUnit[]? rewards)
    {
        foreach (var (i, slot) in slots.Index())
            slot.Show(rewards?.ElementAtOrDefault(i));
    }
}
