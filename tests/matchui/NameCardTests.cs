/*
 * Follows the name cards through a fly ball and measures how far they are drawn from their
 * players' heads. The stage is given its own frame function: after each world step it pairs the
 * shown cards with players through Named and keeps the largest distance on the screen. The
 * assertions read the totals once the play is over.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class NameCardTests : EngineTest
{
    [Fact]
    public void Names_stay_over_their_players_while_the_camera_rises_with_a_fly()
    {
        int looks = 0;
        float farthest = 0;
        using var stage = new MatchStage(
            1,
            runFrame: seconds =>
            {
                World.Step(seconds);
                // A frame may run before the match has its manager, and there is nothing to
                // measure then.
                if (global::Match.Instance.gameMgr == null)
                    return;
                foreach (var (card, player) in Named())
                {
                    looks++;
                    var head = GameCamera.Inst.camera!.WorldToScreenPoint(player.playerObject!.nameCardPlace!.Value).AsVector2();
                    farthest = MathF.Max(farthest, Vector2.Distance(head, card.root.position.AsVector2()));
                }
            }
        )
        {
            frameTime = Clock.fixedDelta,
        };
        stage.Begin(new() { bases = "1" });
        stage.Play(new() { hit = BattedBall.Fly(-30, 90) });
        // Without this a play that showed no names would pass.
        Assert.True(looks > 100, $"only {looks} names were seen");
        // A name may stand over another one, and is drawn a step later.
        Assert.InRange(farthest, 0, 120);
    }

    static IEnumerable<(NameCardUI.Card card, global::Match.Player player)> Named()
    {
        var match = global::Match.Instance.match;
        foreach (var card in HandPlayer.display.GetInChildren<NameCardUI>()?.cards ?? [])
            if (card.root.gameObject.activeInHierarchy)
                foreach (var player in match.attackTeam.players)
                    if (player.name == card.label_Name.text && player.playerObject?.nameCardPlace != null)
                        yield return (card, player);
    }
}
