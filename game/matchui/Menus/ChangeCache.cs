using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The two players of a substitution that is being put together: who goes out, and who comes in or swaps with him.</summary>
public sealed class ChangeCache
{
    public PlayerChangeData? srcData { get; private set; }
    public PlayerChangeData? dstData { get; private set; }

    /// <summary>The second player is on the field too: the two swap positions.</summary>
    public bool isSwap { get; private set; }

    public bool isSrcValid => srcData?.player != null;
    bool isDstValid => dstData?.player != null;
    public bool isChangeable => isSrcValid && isDstValid;

    void SetData(PlayerChangeData? data, bool isSource)
    {
        if (isSource)
            srcData = data ?? srcData;
        else
            dstData = data ?? dstData;
    }

    void ResetData(bool isSource)
    {
        if (isSource)
            srcData = null;
        else
            (dstData, isSwap) = (null, false);
    }

    public void ResetAll() => (srcData, dstData, isSwap) = (null, null, false);

    /// <summary>Takes a press on a card. A second press on a chosen card takes it back.</summary>
    public void Press(PlayerChangeData card, bool isOnField, bool isFielding)
    {
        if (!isSrcValid)
            Restart(card);
        else if (card.cardTID == srcData!.cardTID)
            Restart(isSwap ? dstData : null);
        else if (card.cardTID == dstData?.cardTID)
            ResetData(isSource: false);
        else if (isOnField && (!isFielding || IsPitcher(card) != IsPitcher(srcData)))
            Restart(card);
        else
        {
            SetData(card, isSource: false);
            isSwap = isOnField;
        }
    }

    void Restart(PlayerChangeData? outgoing)
    {
        ResetAll();
        SetData(outgoing, isSource: true);
    }

    public static bool IsPitcher(PlayerChangeData data) =>
        data.position is PlayerPosition.P or PlayerPosition.SP or PlayerPosition.RP or PlayerPosition.CP;
}
