/*
 * Checks that a card's overall is the same before and after a fresh login, once the card has stood
 * at another's place and then gone to the reserve. The test adds cards on the server, makes both
 * swaps through the client's requests, and reads the value twice. EnterAgain comes between the
 * readings, so that the second one is worked out from what a new session loads.
 */
namespace Tests.TeamManagement;

/// <summary>What a card shows must not depend on what was done to it before the last login.</summary>
public sealed class ReserveTests : WorldTest
{
    [Fact]
    public void A_card_in_reserve_has_no_penalty_for_the_place_that_it_left()
    {
        var player = world.Enter("one", 1);
        // A double of each card, to take its place.
        world.Server(static () =>
        {
            // ToList finishes reading the cards before the first one is created, so the loop
            // doesn't run over its own additions.
            foreach (int cardTID in Server.Cards.All(db, account).Select(static card => card.cardTID).ToList())
                Server.Cards.Create(db, account, new(cardTID, 0));
        });
        player = EnterAgain(player);
        long uid = player.Get(static () =>
        {
            AppScene.Load(SceneType.TeamManageScene, 0, true);
            user.WaitFor<TeamManage.BatterLineupSceneUI>();
            user.Wait(1);
            var roster = UserInfo.Inst.team.roster;
            var starters = roster.GetLineupBatters()[..9].FindAll(static card => card.batterPosition != PlayerPosition.DH);
            // Two who can stand in for each other, but the first worse than at his own place.
            var (card, other) = (
                from a in starters
                from b in starters
                where a != b && b.GetCompetence(a.batterPosition) > 0 && a.GetCompetence(b.batterPosition) > 0
                where a.competence.GetPenalty(b.batterPosition) > 0
                select (a, b)
            ).First();
            // Kept before the swap, because afterwards the position of the other card is no longer
            // the one to wait for.
            var place = other.batterPosition;
            Net.GProtocol.OnSend_R_LINEUP_POSITION_SWAP(true, true, card, other);
            user.Until("he plays there", () => roster.GetLineupBatters().Contains(card) && card.batterPosition == place);
            var copy = UserInfo.Inst.team.players.GetNonRosterPlayers().First(reserve => reserve.cardTID == card.cardTID);
            Net.GProtocol.OnSend_R_LINEUP_SWAP_INVEN(card, copy);
            user.Until("he is in reserve", () => !card.isIncludeRoster);
            return card.cardUID;
        });
        // This must be read before the next login, while the client still holds the card that it
        // moved itself.
        int held = player.Get(() => UserInfo.Inst.team.players.FindCard(uid)!.overall);
        player = EnterAgain(player);
        Assert.Equal(player.Get(() => UserInfo.Inst.team.players.FindCard(uid)!.overall), held);
    }

    Player EnterAgain(Player player)
    {
        world.Leave(player);
        player = world.Enter("one");
        player.Do(static () =>
        {
            Login.SignIn();
            AppScene.Load(SceneType.MainMenuScene, true);
            user.WaitFor("MainMenuSceneUI");
            user.Wait(1);
        });
        return player;
    }
}
