/// <summary>A popup that the server has announced.</summary>
public interface IEventUIData
{
    int orderNo { get; set; }
    Action? onFinish { get; set; }

    /// <summary>Already shown.</summary>
    bool isClosedInClient { get; set; }

    /// <summary>The user is looking at it.</summary>
    bool isOpen => false;
    void Begin();
    void Finish();
}

/// <summary>Shows announced popups one after the other when the user arrives in a lobby scene: the highest order number first.</summary>
public sealed class EventUIDispenser : Singleton<EventUIDispenser>
{
    List<IEventUIData>? list;

    EventUIDispenser() { }

    public void Initialize() => list = [];

    public static void AddEvent(IEventUIData evt)
    {
        if (Inst.list is not { } list)
            return;
        list.Add(evt);
        (evt.onFinish, evt.isClosedInClient) = (Inst.NextEvent, false);
        list.Sort(CompareByOrderNo);
    }

    /// <summary>What comes while one is open waits until that is closed.</summary>
    public static void Execute()
    {
        if (IsAbleToShow() && Inst.list?.Exists(static e => e.isOpen) != true)
            Inst.NextEvent();
    }

    /// <summary>Shows all of them again.</summary>
    public static void Resurrect()
    {
        if (!IsAbleToShow())
            return;
        Inst.list?.ForEach(static e => e.isClosedInClient = false);
        Inst.NextEvent();
    }

    public void NextEvent()
    {
        if (list?.Find(static e => !e.isClosedInClient) is not { } next)
            return;
        next.isClosedInClient = true;
        next.Begin();
    }

    static bool IsAbleToShow() =>
        AppScene.sceneType is not (SceneType.LogoScene or SceneType.LoginScene or SceneType.TeamCreateScene or SceneType.GamePlayScene);

    static int CompareByOrderNo(IEventUIData left, IEventUIData right) => right.orderNo.CompareTo(left.orderNo);
}
