/*
 * Interrupts a whole game at random. TakeBreaks draws one button of the game menu and, if it can
 * be pressed, switches the mode, pauses or makes a substitution. Pause and Substitute let the
 * stage run on through Wait until the next panel can show, and give up if it doesn't. As Wait runs
 * frames itself, TakeBreaks belongs between frames and not inside one.
 */
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Bench.Orders;

// Pauses, substitutions, and the switches between playing, watching and fast-forward. Only in whole games.
partial class RandomUser
{
    /// <summary>Between two frames of a whole game.</summary>
    public void TakeBreaks()
    {
        // In frames. He soon wants to play again himself.
        int timeToNext = stage.match.isManualGame ? 500 : 50;
        // On average this passes once in 500 calls while he plays and once in 50 while he doesn't.
        if (chance.Next(timeToNext) != 0 || Shown<GameMenuUI>() is not { } menu)
            return;
        (Button button, string name, Action press)[] presses =
        [
            (menu.button_View, "watch", menu.OnViewMode),
            (menu.button_Manual, "play", menu.OnManualMode),
            (menu.button_Manual, "play", menu.OnManualMode),
            (menu.button_Simulation, "fast-forward", menu.OnSimulationMode),
            (menu.button_Pause, "pause", Pause),
            (menu.button_Pause, "substitute", Substitute),
            (menu.button_Pause, "substitute", Substitute),
        ];
        // Entries listed twice are twice as likely: play and substitute come up 2 times in 7, the
        // others once. A hidden or disabled button is not replaced by another draw.
        var (button, name, press) = presses[chance.Next(presses.Length)];
        if (!button.gameObject.activeInHierarchy || !button.interactable)
            return;
        Note(name);
        press();
    }

    void Wait(float seconds)
    {
        // Waits in whole frames, so a little longer than asked if the time doesn't divide evenly.
        // The frame time must be above zero or this never ends.
        for (float waited = 0; waited < seconds; waited += stage.frameTime)
            stage.Frame();
    }

    void Pause()
    {
        game.OnGamePause();
        Wait(0.3f);
        if (Shown<GamePauseUI>() is not { } pause)
            return;
        Option.Match.isAutoThrow = Sometimes(30);
        Option.Match.isAutoRun = Sometimes(30);
        pause.OnClose();
    }

    void Substitute()
    {
        game.OnGamePause();
        Wait(0.1f);
        if (Shown<GamePauseUI>() is not { } pause)
            return;
        if (!pause.playerChange.interactable)
        {
            pause.OnClose();
            return;
        }
        pause.OnPlayerChange();
        Wait(0.1f);
        if (Shown<PlayerChangeUI>() is not { } page)
            return;
        var changes = stage.match.gameAct.change.manager;
        // ChangeComplete is asked only after a change has been accepted. If either says no, the
        // page is cancelled below and then the pause menu, if it still shows.
        if (DrawChange(changes) && changes.ChangeComplete((byte)stage.match.gameInfo.inning, out var made))
        {
            Note($"changes {string.Join(", ", made.Select(static change => $"{change.inCardTID} for {change.outCardTID}"))}");
            // The watch has to know of the change before the game carries it out.
            watch.OnChange(made);
            page.SetActive(false);
            Instance.OnChangePlayer(made);
            return;
        }
        page.OnCancle();
        Wait(0.2f);
        Shown<GamePauseUI>()?.OnClose();
    }

    bool DrawChange(ChangeManager changes)
    {
        var inPlay = changes.mainPlayers!.Where(static entry => entry.isValid).ToList();
        var outgoing = inPlay[chance.Next(inPlay.Count)];
        // On defence the first of mainPlayers is taken for the pitcher.
        bool isPitcher = !isBatting && outgoing == changes.mainPlayers![0];
        // He must face three batters.
        if (isPitcher && stage.match.defenseTeam.pitcher!.pitcherRec![PitcherRecord.Type.OpponentBat] < 3)
            return false;
        // In the field, 40 times in 100, the partner comes from the men already playing, so two of
        // them are to swap. Then both draws may hit the same man, which counts as no change.
        var bench =
            isPitcher ? changes.subPitchers
            : !isBatting && Sometimes(40) ? inPlay
            : changes.subBatters;
        return bench.Count > 0
            && bench[chance.Next(bench.Count)] is var incoming
            && incoming != outgoing
            && changes.Change(incoming.cardTID, outgoing.cardTID);
    }
}
