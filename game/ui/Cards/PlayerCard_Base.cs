/// <summary>A card that can be touched: a click, or a long press.</summary>
public class PlayerCard_Base : UIBase, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    /// <summary>Counts the listeners that code has added; what a layout binds does not count.</summary>
    public class CardEvent : IUIEvent
    {
        readonly UIEvent<PlayerBase?> listeners = new();

        Type? IUIEvent.valueType => typeof(PlayerBase);

        void IUIEvent.Bind(Action<object?> action) => listeners.Bind(action);

        public int Count => listeners.listenerCount;

        public void AddListener(Action<PlayerBase?> action) => listeners.AddListener(action);

        public void RemoveListener(Action<PlayerBase?> action) => listeners.RemoveListener(action);

        void RemoveAllListeners() => listeners.RemoveAllListeners();

        public void Set(Action<PlayerBase?> action)
        {
            RemoveAllListeners();
            AddListener(action);
        }

        public void Invoke(PlayerBase? card) => listeners.Invoke(card);
    }

    public CardEvent onClickCard = new(),
        onLongPress = new();
    float longPressTime = 1.5f;
    Routine? waiting;

    /// <summary>The long press has come during this touch.</summary>
    bool mLongPress { get; set; }
    public PlayerBase? playerBase { get; protected set; }
    public PlayerData? playerData => playerBase?.playerData;
    bool mInteractable => onClickCard.Count > 0 || onLongPress.Count > 0;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!mInteractable)
            return;
        mLongPress = false;
        waiting?.Stop();
        waiting = Delay(longPressTime, OnLongPress);
    }

    public virtual void OnPointerUp(PointerEvent e) => LetGo();

    public virtual void OnPointerExit(PointerEvent e) => LetGo();

    void LetGo()
    {
        if (mInteractable && !mLongPress)
            waiting?.Stop();
    }

    /// <summary>A long press needs no check here: what it has opened covers the card and takes the click.</summary>
    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!mInteractable)
            return;
        LetGo();
        onClickCard.Invoke(playerBase);
    }

    void OnLongPress()
    {
        mLongPress = true;
        onLongPress.Invoke(playerBase);
    }

    public virtual void SetPlayer(int cardTID) => SetPlayer(Factory.Player.BuildNewCard(cardTID));

    public virtual void SetPlayer(PlayerBase? pb) => playerBase = pb;

    public virtual void SetPlayer(Match.Player player) => SetPlayer(player.playerBase);
}

/// <summary>A card that shows its player and his team.</summary>
public class PlayerCard_Basic : PlayerCard_Base
{
    public Unit.UnitTeamUI? unit_Team;
    public Unit.UnitPlayerUI? unit_Player;
    public Image? image_Main;

    public override void SetPlayer(int cardTID) => SetPlayer(Factory.Player.BuildNewCard(cardTID));

    public override void SetPlayer(PlayerBase? pb)
    {
        base.SetPlayer(pb);
        if (pb != null)
            SetPlayerUnit();
    }

    void SetPlayerUnit() => unit_Player?.Apply(playerBase, true);

    public void SetTeamUnit()
    {
        if (playerData != null)
            unit_Team?.Apply(playerData.teamTID);
    }

    // Nothing in the game uses this.
    public void SetRaycastTarget(bool bActive)
    {
        if (image_Main != null)
            image_Main.raycastTarget = bActive;
    }
}
