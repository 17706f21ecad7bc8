/*
 * Drives two game clients through a club's life: applying, being accepted or refused, chatting,
 * changing grade, expulsion, and losing the club server. `Founder` creates the club "Aces" for the
 * tests that need one, and `AskToJoin` sends an application from the acting client's screen.
 * Inside `Do`, `user` is the client whose `Do` it is; `world.Server` runs code against the servers
 * and their database. Because an act on one client reaches the other later, steps wait for a state
 * to show before they go on. Each step builds on the screen that the last one left open, so their
 * order matters.
 */
using Net;

namespace Tests.Clubs;

/// <summary>What one member does, the other sees.</summary>
public sealed class TwoMembersTests : WorldTest
{
    /// <summary>
    /// These are text ids. The expected wording is looked up on the client, so the assertions hold
    /// whatever the texts say.
    /// </summary>
    const int textMinutesAgo = 6000115,
        textNotAllowed = 118001004,
        textNoServer = 118000001,
        textServerLost = 118000057;

    Player Founder()
    {
        var founder = world.Enter("Mina", 3);
        // This reaches each account that isn't a computer's at this moment. A player who enters
        // after `Founder` has returned keeps his own cash.
        world.Server(() => db.Run($"UPDATE account SET cash = 1000 WHERE NOT computer"));
        founder.Do(() =>
        {
            AppScene.Load(SceneType.ClubScene, true);
            user.WaitFor("ClubEntrySceneUI");
            // The request is sent directly instead of through the form. Pressing Enter next works
            // only once the main club screen has come up in answer. With `Admission`, an applicant
            // waits in the request list until he is accepted or refused.
            GProtocol.OnSend_R_CLUB_CREATE("Aces", (byte)Club.JoinType.Admission, 3, "", 1);
            user.Press("ClubMainSceneUI/Enter");
        });
        return founder;
    }

    /// <summary>
    /// Must run inside `Do`, on the way to the club entry screen. "aces" is searched for a club
    /// created as "Aces", so the tests also rely on a search that ignores case.
    /// </summary>
    static void AskToJoin(string club)
    {
        user.Press("ClubEntrySceneUI/Join");
        user.Type("SearchText", club);
        // Indexes start at 0, so `ClubRow[1]` is the second row. Once it is gone, the search has
        // narrowed the list to one club and `ClubRow` can't hit another.
        user.WaitUntilGone("ClubRow[1]");
        user.Press("ClubRow");
        user.Press("Details/Join");
        user.Press("ClubMessagePopupUI/Ok");
    }

    [Fact]
    public void Both_see_what_becomes_of_an_application_when_they_turn_to_its_page()
    {
        var mina = Founder();
        mina.Press("ClubInfo/Manage");
        var joon = world.Enter("Joon", 7);
        // The same player applies in both rounds, so a withdrawn application must not keep him
        // from applying again.
        foreach (string end in new[] { "Withdraw", "Refuse" })
        {
            joon.Do(() =>
            {
                AppScene.Load(SceneType.ClubScene, true);
                AskToJoin("aces");
                user.Press("ClubJoinPopupUI/Tab2");
                user.Press("Aces");
            });
            OpenRequests();
            mina.WaitFor("RequestRow/Accept");
            if (end == "Refuse")
                mina.Press("RequestRow/Refuse");
            else
            {
                joon.Press("Details/Withdraw");
                joon.Press("ClubMessagePopupUI/Ok");
            }
            OpenRequests();
            mina.WaitUntilGone("RequestRow/Accept");
            // He is still on Tab2, whose list was filled before the application ended. Going to
            // Tab1 and back makes the page load again.
            joon.Press("ClubJoinPopupUI/Tab1");
            joon.Press("ClubJoinPopupUI/Tab2");
            joon.WaitUntilGone("ClubRow");
        }

        // Tab3 holds the requests. By the second call of a round it is already open, so going
        // through Tab2 first is what makes pressing it a change of page.
        void OpenRequests()
        {
            mina.Press("ClubManagementPopupUI/Tab2");
            mina.Press("ClubManagementPopupUI/Tab3");
        }
    }

    [Fact]
    public void A_join_a_message_and_an_expulsion_show_on_both_sides()
    {
        var mina = Founder();
        var joon = world.Enter("Joon", 7);
        joon.Do(() =>
        {
            AppScene.Load(SceneType.MainMenuScene, true);
            user.Press("MainMenu/Club");
            AskToJoin("aces");
            user.WaitFor("ToastPopupUI");
            // Leaving the club scene puts him on the main menu when the acceptance comes, so it
            // has to reach him without a club page that asks for it.
            AppScene.Load(SceneType.MainMenuScene, true);
            user.WaitFor("MainMenuSceneUI");
        });

        // He is accepted while he is elsewhere.
        mina.Press("ClubInfo/Manage");
        mina.Press("ClubManagementPopupUI/Tab3");
        mina.Press("RequestRow/Accept");
        mina.WaitUntilGone("RequestRow/Accept");
        mina.Press("ClubManagementPopupUI/Close");
        // Both halves matter: his own copy of the club data must name the club, and the separate
        // connection to the club server must be up.
        joon.Do(() => user.Until("he is on the club server", () => UserInfo.Inst.club.clubName == "Aces" && ClubConnection.isLinked));
        joon.Do(() =>
        {
            // So he is after every later login.
            ClubConnection.Close();
            Login.SignIn();
            user.Until("he is on the club server again", () => ClubConnection.isLinked);
            AppScene.Load(SceneType.MainMenuScene, true);
        });
        joon.Press("MainMenu/Club");
        joon.Press("ClubMainSceneUI/Enter");

        // She sees him when she comes back.
        mina.Do(() =>
        {
            // Reloading replaces her club screen. The old lobby must be gone before Enter is
            // pressed, or the steps after it could act on the screen that is going away.
            AppScene.Reload();
            user.WaitUntilGone("ClubMainLobbyPopupUI");
        });
        mina.Press("ClubMainSceneUI/Enter");

        // A message that comes leaves what the reader is typing.
        mina.Do(() => ScreenUser.Shown<Club.ClubChatListViewUI>()!.inputField.text = "Welc");
        // `Type` also submits: nothing is pressed afterwards, yet the message arrives on both
        // sides.
        joon.Type("NewMessage", "Hello all");
        mina.WaitFor("Hello all");
        joon.WaitFor("Hello all");
        // Her half-typed "Welc" survives the arrival. The founder may delete his message, while
        // its writer, still an ordinary member, may not.
        Assert.Equal(("Welc", true, false), (mina.Read("NewMessage"), mina.Sees("Delete"), joon.Sees("Delete")));
        world.Skip(TimeSpan.FromMinutes(5));
        string ago = mina.Get(() => Manage.Utility.GetStringFormat(textMinutesAgo, 5));
        mina.Do(() => user.Until("the message is five minutes old", () => user.Read("MessageRow/Time") == ago));

        mina.Press("ClubInfo/Manage");
        mina.Press("ClubManagementPopupUI/Tab2");
        mina.Press("ClubManagementPopupUI/MemberRow[1]");
        mina.Press("Grades/Choice1");
        mina.Press("ChangeGrade");
        mina.Press("ClubMessagePopupUI/Ok");
        // His new grade lets him change the join type here, but not the emblem further down.
        joon.Press("ClubInfo/Manage");
        joon.Press("Settings/Choice3");
        mina.Do(() => user.Until("the club is closed", () => UserInfo.Inst.club.joinType == (int)Club.JoinType.Impossible));
        // A new setting leads back to the settings.
        mina.WaitUntilGone("ClubManagementPopupUI/MemberRow");
        mina.Press("ClubManagementPopupUI/Tab2");
        // The page with Expel is opened again before he tries the emblem. An accepted setting
        // would lead her away from it, so pressing Expel later also shows that the refused change
        // left her page alone.
        mina.Press("ClubManagementPopupUI/MemberRow[1]");
        joon.Press("Settings/ChangeEmblem");
        joon.Press("EmblemItemUI[5]");
        joon.Press("ClubEmblemChangePopupUI/Yes");
        Assert.Equal(joon.Get(() => Manage.Utility.GetString(textNotAllowed)), joon.Read("MessagePopupUI/Message"));
        joon.Press("MessagePopupUI/Ok");

        mina.Press("Expel");
        mina.Press("ClubMessagePopupUI/Ok");
        joon.WaitFor("ClubEntrySceneUI");
        // Expulsion has to end both the membership and the link to the club server; either one
        // left over fails the test.
        Assert.False(joon.Get(() => UserInfo.Inst.club.isJoinClub || ClubConnection.isLinked));
    }

    [Fact]
    public void A_computers_club_answers_although_the_game_was_started_again()
    {
        var joon = world.Enter("Joon", 7);
        joon.Do(() =>
        {
            AppScene.Load(SceneType.ClubScene, true);
            AskToJoin("Rally Caps");
            user.WaitFor("ToastPopupUI");
        });
        // The application is still unanswered when he leaves, so it has to outlast both his
        // absence and the restart to be answered at all.
        world.Leave(joon);
        world.RestartServers();
        joon = world.Enter("Joon");
        joon.Do(() =>
        {
            Login.SignIn();
            AppScene.Load(SceneType.ClubScene, true);
            // Seeing the entry screen first proves that he isn't a member yet. After the skip he
            // presses nothing, so the main club screen must appear by itself.
            user.WaitFor("ClubEntrySceneUI");
        });
        world.Skip(TimeSpan.FromSeconds(Server.ComputerClubs.answerSeconds));
        joon.WaitFor("ClubMainSceneUI");
    }

    [Fact]
    public void Without_the_club_server_a_request_is_refused_at_once_and_the_scene_connects_again()
    {
        var mina = Founder();
        Cut();
        mina.Do(() =>
        {
            user.Type("NewMessage", "Anybody there");
            Assert.Equal(Manage.Utility.GetString(textNoServer), user.Read("MessagePopupUI/Message"));
            // The waiting screen and the packet's lock must both be clear, or she could not send
            // the same request again.
            Assert.False(user.Sees("WaitingUI") || Packet.IsLock(PROTOCOL_TYPE_CX.R_CLUBBOARD_UPDATE));
            user.Press("MessagePopupUI/Ok");
            Assert.Equal("Anybody there", user.Read("NewMessage"));
        });
        Assert.False(world.Server(() => db.Any($"SELECT 1 FROM clubMessage")));

        // A request that the loss overtakes is not dropped in silence either.
        Cut(static () => GProtocol.CX.OnSend_R_CLUBBOARD_UPDATE("Too late"));
        Assert.Equal(mina.Get(static () => Manage.Utility.GetString(textServerLost)), mina.Read("MessagePopupUI/Message"));
        mina.Press("MessagePopupUI/Ok");
        Assert.False(mina.Sees("WaitingUI") || world.Server(() => db.Any($"SELECT 1 FROM clubMessage")));
        // Exactly one error is expected here, the one about the forced unlock. A second error
        // would fail `Single`.
        Assert.Contains("force unlock", Assert.Single(mina.TakeErrors()));
        // `Cut` begins by waiting for a link, so she must be connected again before the next one.
        mina.Do(ClubConnection.Reopen);

        Cut();
        // The row is changed while she is cut off, so no message can tell her. The new join type
        // can reach her only when the scene connects again.
        world.Server(() => db.Run($"UPDATE club SET joinType = {Club.JoinType.Impossible}"));
        mina.Do(() =>
        {
            AppScene.Reload();
            user.WaitUntilGone("ClubMainLobbyPopupUI");
            user.Press("ClubMainSceneUI/Enter");
            user.Type("NewMessage", "Back again");
            user.WaitFor("Back again");
            Assert.Equal((int)Club.JoinType.Impossible, UserInfo.Inst.club.joinType);
        });

        // A client that missed the end of its membership learns it from the next load.
        world.Server(() => db.Run($"DELETE FROM club WHERE name = 'Aces'"));
        mina.Do(() => AppScene.Reload());
        mina.WaitFor("ClubEntrySceneUI");

        // Cuts her connection from the server's side. It waits for the link first, because without
        // it `Find` has no connection to return. The account is found as the one that isn't a
        // computer's, so this works with a single player. `beforeSheKnows` runs between the
        // shutdown and the wait for the loss.
        void Cut(Action? beforeSheKnows = null)
        {
            mina.Do(() => user.Until("she is on the club server", () => ClubConnection.isLinked));
            world.Server(() =>
                servers
                    .Find(SERVER_TYPE.CSERVER, db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int()))!
                    .socket.Shutdown(System.Net.Sockets.SocketShutdown.Both)
            );
            if (beforeSheKnows != null)
                mina.Do(beforeSheKnows);
            mina.Do(() =>
            {
                user.Until("the connection is lost", () => !ClubConnection.isLinked);
                user.Wait(0.1f);
            });
        }
    }

    [Fact]
    public void A_long_board_opens_at_its_end_scrolls_through_every_message_and_obeys_no_markup()
    {
        var mina = Founder();
        world.Server(() =>
        {
            for (int i = 0; i < 60; i++)
                db.Run(
                    $"INSERT INTO clubMessage SELECT NULL, club, account, {$"<b>{i}</b>"}, 0 FROM clubMember WHERE joined > {Server.Calendar.StartOf(0)}"
                );
        });
        mina.Do(() =>
        {
            AppScene.Reload();
            user.WaitUntilGone("ClubMainLobbyPopupUI");
            user.Press("ClubMainSceneUI/Enter");
            var scroll = user.WaitFor<InfiniteScrollRect>();
            // Filling it again adds no second listener.
            int listeners = scroll.onValueChanged.listenerCount;
            ScreenUser.Shown<Club.ClubInfoViewUI>()!.RefreshMessageList();
            user.Wait(0.5f);
            Assert.Equal((1, 1), (listeners, scroll.onValueChanged.listenerCount));
            // There are 60 messages and 24 rows, so a board at its end starts with message 36 (60
            // - 24).
            Shows(36);
            Assert.Equal(0, scroll.verticalNormalizedPosition, 0.001);

            int ends = 0;
            scroll.onEndScroll.AddListener(() => ends++);
            // Twelve drags one way must lead from message 36 to 0, and twelve the other way back
            // to 36. The rows are compared after every drag, so a reused row that keeps an old
            // text is caught on the way.
            foreach (var (up, first) in new[] { (-200, 0), (200, 36) })
            {
                for (int i = 0; i < 12; i++)
                {
                    user.Drag("Messages", 0, up);
                    Shows(scroll.first);
                }
                Assert.Equal(first, scroll.first);
            }
            // The two journeys together may raise the event only once.
            Assert.Equal(1, ends);
            scroll.ResetPosition();
            Shows(0);

            // Compares the rows in child order, so reused rows must be in the right order as well
            // as hold the right texts. The tags must appear as typed, with markup off.
            void Shows(int first)
            {
                var texts = scroll
                    .content!.gameObject.GetAllInChildren<Club.ClubChatListItemUI>()
                    .Select(row => row.label_Message)
                    .ToList();
                Assert.Equal(Enumerable.Range(first, 24).Select(i => $"<b>{i}</b>"), texts.Select(text => text.text));
                Assert.DoesNotContain(texts, text => text.markup);
            }
        });
    }
}
