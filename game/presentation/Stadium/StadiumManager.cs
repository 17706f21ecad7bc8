/// <summary>The stadium of a match once its scene is loaded: its objects by name, its dugouts and the dust of slides.</summary>
public sealed class StadiumManager
{
    public StadiumData? stadiumData;
    public GameObject? stadiumObject;
    /// <summary>
    /// Filled by EnterChildren from the whole tree under stadiumObject. Where a name occurs twice,
    /// the object met first keeps the entry.
    /// </summary>
    readonly Dictionary<string, GameObject> hashObject = [];

    /// <summary>The stadium of a tool, which has no match and gets neither team dugouts nor dust.</summary>
    public int devTID;
    bool isTool;
    StadiumSlideEffect? slideEffect;
    GameObject? awayDugout,
        homeDugout;

    /// <summary>
    /// In tool mode devTID must be set beforehand, as the lookup reads it. Unknown stadium data or
    /// a missing scene object ends the method early, before the dugouts and the dust are set up.
    /// </summary>
    public void Initialize(bool isTool = false)
    {
        this.isTool = isTool;
        // ?? binds more tightly than the conditional, so the 0 stands in for a match without a
        // dataMgr and never replaces devTID.
        int stadiumTID = isTool ? devTID : Match.Instance.dataMgr?.setInfo.stadiumTID ?? 0;
        if ((stadiumData = StadiumTBL.GetData(stadiumTID)) == null)
            return;
        hashObject.Clear();
        if ((stadiumObject = World.Find(stadiumData.resource)) == null)
        {
            Log.Error($"Stadium find failed! : TID({stadiumTID}), Resc({stadiumData.resource})");
            return;
        }
        // This has to come before the dugouts are dressed, because DressDugout looks them up in
        // hashObject.
        EnterChildren(stadiumObject.transform);
        if (isTool)
            return;
        // Dugout names begin with the initials in capitals, whatever the system language: "ab"
        // leads to "AB_dugout_away".
        string key = stadiumData.info.szInitial.ToUpperInvariant();
        awayDugout = DressDugout($"{key}_dugout_away", "dougout_away");
        homeDugout = DressDugout($"{key}_dugout_home", "dougout_home");
        var template = AssetManager.LoadAsset<GameObject>("Stadium/UIs", "FX_Stadium_Slide_V3", true);
        // Without a template the whole chain yields null, and the slide effect methods then do
        // nothing.
        slideEffect = template?.Copy(stadiumObject.transform).GetComponent<StadiumSlideEffect>();
    }

    void EnterChildren(Transform parent)
    {
        for (int i = 0; i < parent.childCount; i++)
        {
            if (!hashObject.TryAdd(parent[i].name, parent[i].gameObject))
                Log.Warning($"Stadium hash add failed! : NAME({parent[i].name})");
            // The walk goes on below a child whose name was already taken, so its own children can
            // still be found.
            EnterChildren(parent[i]);
        }
    }

    GameObject? DressDugout(string objectName, string texture)
    {
        var dugout = FindGameObject(objectName);
        if (dugout != null)
            ResourceBuilder.BuildStadium_Team(dugout, texture);
        return dugout;
    }

    /// <summary>
    /// An empty name quietly gives null; a name that is not in the table gives null too, but is
    /// logged.
    /// </summary>
    public GameObject? FindGameObject(string? objectName)
    {
        if (string.IsNullOrEmpty(objectName))
            return null;
        if (!hashObject.TryGetValue(objectName, out var found))
            Log.Error($"Stadium object find failed! : NAME({objectName})");
        return found;
    }

    public void SetDugoutActive(bool value)
    {
        awayDugout?.SetActive(value);
        homeDugout?.SetActive(value);
    }

    public void SetActive_SlideEffect(StadiumSlideEffect.Type type, bool bActive) => slideEffect?.SetActive(type, bActive);

    public void AllInActive_SlideEffect() => slideEffect?.AllInActive();

    public void Destory()
    {
        hashObject.Clear();
        stadiumObject = awayDugout = homeDugout = null;
        slideEffect = null;
        stadiumData = null;
    }
}
