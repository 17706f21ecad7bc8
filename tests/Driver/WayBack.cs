using System.Numerics;
using Engine;
using Net;

namespace Tests.Driver;

/// <summary>
/// Holds that the back key undoes one step wherever a tour looks around, and then does the step again, so that the tour can go on.
///
/// A step is a touch that puts its own control out of reach: a popup or an open list has covered it, or another view has taken its place.
/// One step back means that this control is in reach again, and none that an earlier step has put out of reach. What stays in reach, like
/// a tab, a filter or a row that is chosen, is no step; nor is a button that closes its own popup, for its question has been answered.
///
/// How whole pages are left is the matter of <c>PagesBackTests</c>: coming back to one loads it anew.
/// </summary>
sealed class WayBack
{
    const float longestWait = 3;

    sealed class Touched(GameObject control, Vector2 at, Action again)
    {
        readonly object page = Page;
        readonly string name = ScreenText.PathAt(at);
        readonly GameObject? popup = PopupOf(control);

        public readonly Action again = again;
        public bool isStep;

        /// <summary>It has changed what the servers keep, so it can't be done again.</summary>
        public bool isDeed;

        static object Page => (AppScene.scene, AppScene.subSceneType);
        public bool isOnThisPage => page.Equals(Page);
        public bool isAnswer => popup is { activeInHierarchy: false };

        /// <summary>A list may have drawn itself again, with other objects for its rows.</summary>
        public bool isInReach => isHit || ScreenText.PathAt(at) == name;

        bool isHit
        {
            get
            {
                for (var t = HitTest.Find(at)?.transform; t != null; t = t.parent)
                    if (t.gameObject == control)
                        return true;
                return false;
            }
        }

        public override string ToString() => $"{control.transform.parent?.gameObject.name}/{control.name}";
    }

    readonly ScreenUser user;
    readonly List<Touched> way = [];

    public WayBack(ScreenUser user)
    {
        this.user = user;
        user.onTouch = (control, at, again) =>
        {
            Follow();
            way.Add(new(control, at, again));
        };
    }

    /// <summary>Call it before each frame: a request waits for its answer at least that long.</summary>
    public void Watch()
    {
        if (way.Count > 0 && Packet.WaitingFor(SERVER_TYPE.GSERVER).Concat(Packet.WaitingFor(SERVER_TYPE.CSERVER)).Any(ChangesSomething))
            way[^1].isDeed = true;
    }

    static bool ChangesSomething(Packet.Tag request) => Catalogue.Find(request) is not { isSafe: true };

    /// <summary>
    /// Sees what the last touch has led to. Where a step's control is in reach again, the user has gone back himself, or has answered a
    /// question. What he answered is a choice that he has made on the page.
    /// </summary>
    void Follow()
    {
        way.RemoveAll(static touched => !touched.isOnThisPage);
        if (way.Count > 0)
            way[^1].isStep |= !way[^1].isInReach;
        int back = way.FindIndex(static touched => touched is { isStep: true, isInReach: true });
        if (back < 0)
            return;
        var done = way[back..];
        if (done[^1].isAnswer && !done.Exists(static touched => touched.isDeed))
            done.ForEach(static touched => touched.isStep = false);
        else
            way.RemoveRange(back, way.Count - back);
    }

    /// <summary>Presses the key once and looks at where it leads. What was chosen since the last step goes with it, and is chosen again.</summary>
    public void Check(string screen)
    {
        user.WaitUntilGone("ToastPopupUI");
        Follow();
        // A full-screen presentation shows what has been done, which can't be done again.
        if (FxUIBase.IsActive())
            return;
        // A question that was answered may come back, or else what had led to it.
        int from = way.FindLastIndex(static touched => touched is { isStep: true, isAnswer: false });
        if (from < 0 || way.Skip(from).Any(static touched => touched.isDeed))
            return;
        List<Touched> ways = [.. way.Skip(from).Where(static touched => touched.isStep)],
            earlier = [.. way.Take(from).Where(static touched => touched is { isStep: true, isAnswer: false })];

        // The key counts once in half a second.
        user.Wait(0.5f);
        user.GoBack();
        for (float waited = 0; waited < longestWait && !ways.Exists(static touched => touched.isInReach); waited += ScreenUser.frame)
            user.Wait(ScreenUser.frame);
        string before = $"From '{screen}' the back key";
        var reached = ways.FindLast(static touched => touched.isInReach);
        Assert.True(reached != null, $"{before} doesn't lead back to {string.Join(" or ", ways)}.");
        Assert.True(!earlier.Exists(static touched => touched.isInReach), $"{before} leads further back than to {reached}.");
        foreach (var touched in way[way.IndexOf(reached)..])
            Repeat(touched);
    }

    void Repeat(Touched touched)
    {
        // A press too soon would count as a double click.
        user.Wait(0.5f);
        touched.again();
        user.WaitUntilGone("WaitingUI");
        user.Wait(0.4f);
    }

    static GameObject? PopupOf(GameObject control) =>
        ScreenText.LayerOf(control) is { sortingOrder: >= (int)UIDepth.ScenePopupUI } ? ScreenText.PanelOf(control) : null;
}
