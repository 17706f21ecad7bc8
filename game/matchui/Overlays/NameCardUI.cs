using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>A small name over whoever bats, runs or has the ball, in the wide pictures of a match.</summary>
public sealed class NameCardUI : StatePanel
{
    public sealed class Card
    {
        public RectTransform root = null!;
        public Text label_Name = null!;
    }

    /// <summary>Two names that are nearer than this stand one above the other.</summary>
    static readonly Vector2 room = new(96, 22);

    /// <summary>Names lower than this would stand on the commentator's words.</summary>
    const float lowest = 56;

    /// <summary>Farther than anybody moves on the screen in a step: the camera has cut.</summary>
    const float cut = 80;

    /// <summary>The batter and the runners, then the fielder.</summary>
    public List<Card> cards = [];

    /// <summary>Where each stands now, and stood a step ago; bodies are drawn between the two.</summary>
    Vector2[] places = [],
        before = [];

    public override void Init() => (places, before) = (new Vector2[cards.Count], new Vector2[cards.Count]);

    protected override bool IsShownIn(GameStateType state) =>
        global::Option.Match.isNameCard && (state == GameStateType.Hit || RunnerUI.IsPlayState(state));

    static Player? Named(int slot)
    {
        var role = RunnerRole.Of(slot);
        if (slot == runnerSlots)
            role = PlayEngine.DEFENSE_MANAGER.BallHavePlayer;
        else if (FindRunner(slot) is not { isScore: false })
            return null;
        return role == E_PLAYER_POSITION.ePP_NONE ? null : Instance.GetPlayer(role);
    }

    // At the end of a step: until then the camera may still turn.
    protected override void OnEnabled() => World.onFixedStepped += Follow;

    protected override void OnDisabled() => World.onFixedStepped -= Follow;

    void Follow()
    {
        var camera = GameCamera.Inst;
        for (int slot = 0; slot < cards.Count; slot++)
        {
            var player = camera.isActiveName ? Named(slot) : null;
            var seen = player?.playerObject?.nameCardPlace is { } place ? camera.camera!.WorldToScreenPoint(place) : default;
            bool isShown = seen.Z > 0 && seen.Y > lowest;
            if (isShown)
            {
                UIUtil.SetText(cards[slot].label_Name, player!.name);
                bool isNew = !cards[slot].root.gameObject.activeSelf || Vector2.Distance(places[slot], seen.AsVector2()) > cut;
                before[slot] = isNew ? seen.AsVector2() : places[slot];
                places[slot] = seen.AsVector2();
            }
            UIUtil.SetActive(cards[slot].root, isShown);
        }
    }

    protected override void OnFrame()
    {
        for (int slot = 0; slot < cards.Count; slot++)
            if (cards[slot].root.gameObject.activeSelf)
                PlaceAt(
                    cards[slot].root,
                    Vector2.Lerp(before[slot], places[slot], World.partOfStep) + new Vector2(0, room.Y * Lower(slot))
                );
    }

    /// <summary>How many names before this one are in its way.</summary>
    int Lower(int slot)
    {
        int lower = 0;
        for (int other = 0; other < slot; other++)
        {
            var apart = Vector2.Abs(places[other] - places[slot]);
            if (cards[other].root.gameObject.activeSelf && apart.X < room.X && apart.Y < room.Y)
                lower++;
        }
        return lower;
    }
}
