namespace Season;

/// <summary>The two teams and a countdown before a season game. Nothing in the game opens it.</summary>
public sealed class SeasonMatchStartSceneUI : UIBase
{
    MatchStartUI? uiStart;

    public override void Init() => uiStart ??= MatchStartUI.Load(gameObject);

    public void Apply(SeasonManager sMgr, int counter, Action? onStart)
    {
        if (uiStart == null)
            onStart?.Invoke();
        else
            uiStart.Apply(sMgr.matchDataMgr, counter, onStart);
    }
}
