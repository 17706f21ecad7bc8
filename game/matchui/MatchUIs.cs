namespace Match.UI;

/// <summary>A group of panels. While it is seen it passes the states of the match on to them.</summary>
public class MatchUIs : UIManager, IGameStateUI
{
    protected readonly GameStateUI gsUIs = new();

    /// <summary>A panel of the group's own layout.</summary>
    protected T? ActiveUI<T>(int type, string name)
        where T : UIBase => ActiveUI<T>(type, new UIResc(name), null, false);

    /// <summary>The panel of the group's own layout that is named after its class.</summary>
    protected T Find<T>(int type)
        where T : UIBase => ActiveUI<T>(type, typeof(T).Name)!;

    /// <summary>Finds or makes a panel and registers it. It stays hidden until its own rules show it.</summary>
    protected T? ActiveUI<T>(int type, UIResc resource, GameObject? parent, bool make)
        where T : UIBase
    {
        var panel = Active<T>(type, resource, parent, !make, make);
        gsUIs.Add(panel as IGameStateUI);
        panel?.SetActive(false);
        return panel;
    }

    protected void InitSlots(int count)
    {
        NewBases(count);
        base.Init();
    }

    public override void Clear()
    {
        ClearStateUIs();
        base.Clear();
    }

    public void ClearStateUIs() => gsUIs.Clear();

    public virtual void SetActive(GameStateType state) { }

    public virtual void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive)
            gsUIs.OnEnter(state);
    }

    public virtual void OnUpdate(GameStateType state)
    {
        if (isActive)
            gsUIs.OnUpdate(state);
    }

    public virtual void OnExit(GameStateType state)
    {
        if (isActive)
            gsUIs.OnExit(state);
    }
}
