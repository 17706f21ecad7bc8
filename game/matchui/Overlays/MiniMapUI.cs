/*
 * Draws each runner slot as a marker whose position is scaled from the field to the map. OnEnter
 * measures both and writes names and speeds once; OnUpdate then moves, shows or hides the markers.
 * Slot numbers tie it together: the same index picks the marker, the role and the runner.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The runners on a small diamond while the ball is in play.</summary>
public sealed class MiniMapUI : StatePanel
{
    public sealed class Marker
    {
        public GameObject root = null!;
        public Text label_Name = null!,
            label_Stat = null!;
    }

    public RectTransform widget_Minimap = null!;
    public List<Marker> runners = [];

    Vector2 stadiumSize,
        minimapSize;

    /// <summary>Home plate, in the middle of the lower edge.</summary>
    Vector2 minimapHB;

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Control && !isBigHomeRun;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        // The diamond's extent: width from third to first base, depth from home plate to second
        // base. It must be known before OnUpdate divides by it.
        stadiumSize = new(
            MatchUtility.GetBasePos(BaseType.Base_1).X - MatchUtility.GetBasePos(BaseType.Base_3).X,
            MatchUtility.GetBasePos(BaseType.Base_2).Z
        );
        minimapSize = widget_Minimap.size;
        minimapHB = new(0, -minimapSize.Y / 2);
        for (int slot = 0; slot < runners.Count; slot++)
            if (Instance.GetPlayer(RunnerRole.Of(slot)) is { } player)
            {
                UIUtil.SetText(runners[slot].label_Name, player.name);
                SetNumber(runners[slot].label_Stat, player.playerAttribute.GetRunSpeed());
            }
        OnUpdate(state);
    }

    public override void OnUpdate(GameStateType state)
    {
        for (int slot = 0; slot < runners.Count; slot++)
        {
            var body = PlayEngine.GetActor(RunnerRole.Of(slot))?.model;
            // A marker needs a body on the field and a runner who hasn't scored and whose runState
            // isn't 0.
            bool isShown = body != null && FindRunner(slot) is { isScore: false, runState: not 0 };
            UIUtil.SetActive(runners[slot].root, isShown);
            if (!isShown)
                continue;
            var foot = body!.GetFootStepPos();
            // With bases at X 20 and -20, second at Z 40 and a map of 100 by 100, a runner at (20,
            // 20) is (50, 50) from home; adding (0, -50) puts him at (50, 0), the right corner.
            var fromHome = new Vector2(foot.X, foot.Z) * minimapSize / stadiumSize;
            runners[slot].root.transform.localPosition = new(minimapHB + fromHome, 0);
        }
    }
}
