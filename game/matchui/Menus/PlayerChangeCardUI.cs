namespace Match.UI;

/// <summary>A player who can be picked for a substitution.</summary>
public abstract class PlayerChangeCardUI : UIBase
{
    public enum ChangeState
    {
        NotSelect,
        IN,
        OUT,
    }

    public GameObject sprite_PosWarning = null!;
    public Action<PlayerChangeCardUI>? onSelectedCard;

    public PlayerChangeData? playerChangeData { get; protected set; }
    public bool isWarning { get; private set; }
    public abstract bool isMinimap { get; }

    public abstract void SetSelect(ChangeState state);

    public void OnClick() => onSelectedCard?.Invoke(this);

    /// <summary>Warns when the player has not learned a position; null is no position.</summary>
    public void WarnAgainst(PlayerPosition? position)
    {
        isWarning = position is { } place and not PlayerPosition.DH && playerChangeData?.player?.playerBase.competence.GetValue(place) < 1;
        UIUtil.SetActive(sprite_PosWarning, isWarning);
    }
}
