/*
 * Plays the user's part in a pitch, one fixed step at a time. StepPitch follows the state of the
 * match: before the pitch he thinks for a while, then gets ready as the batter or throws, picks
 * off or walks somebody as the pitcher; while the ball is on its way the batter may swing or bunt.
 * A staged pitch narrows these draws, and Expect must be called again for each one. The watch is
 * told of steals, pick-offs and walks before the button is pressed.
 */
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Bench.Orders;

// Before and during a pitch.
partial class RandomUser
{
    /// <summary>Seconds that he thinks about a pitch, at most.</summary>
    const float longestThought = 1.5f;

    /// <summary>In a staged play he plays his part of this pitch; in a whole game, where there is none, he makes up his own.</summary>
    StagedPitch? staged;
    /// <summary>
    /// Seconds left until he presses. BeforePitch counts it down and refills it after each try.
    /// </summary>
    float thought;
    /// <summary>
    /// With a staged pitch this turns false as soon as the match leaves Ready2Hit and stays so
    /// until the next Expect, so he doesn't start a pitch that nobody has staged. In a whole game
    /// it stays true.
    /// </summary>
    bool isExpected = true,
        swings;
    GameStateType lastState;

    GameInterface game => stage.match.gameInterface;
    bool isBatting => stage.match.attackTeam.isMyTeam;

    /// <summary>
    /// The draw is 0 to 99, so 0 never happens and 100 always does.
    /// </summary>
    bool Sometimes(int inHundred) => chance.Next(100) < inHundred;

    /// <summary>
    /// From 0.1 to just under 1.6 seconds.
    /// </summary>
    float DrawThought() => 0.1f + chance.NextSingle() * longestThought;

    /// <summary>Lets him start the next pitch.</summary>
    public void Expect(StagedPitch pitch) => (staged, isExpected, thought) = (pitch, true, DrawThought());

    void StepPitch()
    {
        var state = stage.state;
        bool isEntered = state != lastState;
        // Kept up before the returns below, so a state entered while he only watches or the game
        // is paused doesn't count as newly entered afterwards.
        lastState = state;
        if (state != GameStateType.Ready2Hit)
            isExpected = staged == null;
        if (!stage.match.isManualGame || stage.match.gameInfo.pause)
            return;
        if (state == GameStateType.PlayerCompare)
            stage.match.SetGameState(GameStateType.Ready2Hit);
        else if (state == GameStateType.Ready2Hit)
            BeforePitch(isEntered);
        else if (state == GameStateType.ThrowRelease && Sometimes(3))
            Shown<PitcherControlUI>()?.OnPitchRelease();
        else if (state is GameStateType.ThrowWait or GameStateType.ThrowStart or GameStateType.Throw && isBatting)
            DuringPitch(isEntered);
    }

    void BeforePitch(bool isEntered)
    {
        // For a staged pitch Expect has already drawn the time.
        if (isEntered && staged == null)
            thought = DrawThought();
        if (!isExpected)
            return;
        if ((thought -= Clock.fixedDelta) > 0)
        {
            if (Sometimes(2))
                Fiddle();
            return;
        }
        // A press that comes too early doesn't count, so he may have to press again.
        thought = longestThought;
        if (isBatting && Shown<BatterControlUI>() is { } batting)
        {
            if (staged is { steals: { } steals })
                OrderSteals(batting, steals);
            batting.OnReady();
        }
        else if (!isBatting)
            StartPitch();
    }

    /// <summary>Presses those buttons that don't show yet what he wants.</summary>
    void OrderSteals(BatterControlUI panel, string bases)
    {
        // The buttons are switches, so pressing one that is already right would undo it. This also
        // makes it harmless to come here again when he has to get ready a second time. Bases "13"
        // want steals from first and third only.
        for (int from = 1; from <= 3; from++)
            if (watch.IsToSteal(from) != bases.Contains((char)('0' + from)))
                SwitchSteal(panel, from);
    }

    void SwitchSteal(BatterControlUI panel, int from)
    {
        Note($"switch the steal from {from}");
        watch.OnSteal(from);
        Action[] switches = [panel.OnSteal1B, panel.OnSteal2B, panel.OnSteal3B];
        switches[from - 1]();
    }

    /// <summary>Presses a switch, often back and forth.</summary>
    void Fiddle()
    {
        if (Shown<BatterControlUI>() is { } batting)
        {
            // The steal buttons follow the one for contact.
            int choice = chance.Next(4);
            // Choice 0 is the automatic contact, and 1 to 3 are also the bases from which
            // SwitchSteal steals.
            if (!batting.items[(int)BatterControlUI.ItemType.AutoContact + choice].isActive)
                return;
            if (choice > 0)
            {
                SwitchSteal(batting, choice);
                return;
            }
            Note("switch automatic contact");
            batting.OnAutoContact();
        }
        else if (Shown<PitcherControlUI>() is { } pitching)
        {
            Note("switch the catcher's lead");
            pitching.OnCatcherLead(false);
        }
    }

    void StartPitch()
    {
        if (Shown<PitcherControlUI>() is not { } panel)
            return;
        // The draw is used only where no staged pitch decides. It gives first to third, as the
        // upper bound is left out.
        var pickOff = staged?.pickOff ?? (Sometimes(10) ? (BaseType)chance.Next(1, 4) : BaseType.Max);
        if (pickOff != BaseType.Max)
        {
            // Without an active button nothing is thrown in this try; he comes back when the
            // refilled thought has run out.
            if (!panel.items[(int)pickOff - 1].isActive)
                return;
            Note($"pick-off at {(int)pickOff}");
            watch.OnPickOff(pickOff);
            Action[] holds = [panel.OnHold1Base, panel.OnHold2Base, panel.OnHold3Base];
            holds[(int)pickOff - 1]();
            // Too late.
            if (Sometimes(20))
                panel.OnPitchPress();
        }
        else if (staged is { hit: null, misses: false, isInDirt: false } or null && Sometimes(4))
        {
            Note("intentional walk");
            watch.OnWalk();
            panel.OnIBB();
        }
        else if (staged is { isInDirt: true })
            game.OnPitch(new(0, 0.4f), PitchType.Pitch01, PitchRelease.Bad, 1, 1, false);
        else
        {
            Note("pitch");
            panel.OnPitchPress();
        }
    }

    /// <summary>The stage swings and bunts for him where the play is to begin with it.</summary>
    void DuringPitch(bool isEntered)
    {
        if (staged is { hit: not null } or { misses: true } || Shown<BatterControlUI>() is not { } panel)
            return;
        // Whether he swings is settled once, as the throw begins; he does it only when the ball is
        // near. Drawn in each step instead, it would soon be nearly certain.
        if (isEntered && stage.state == GameStateType.Throw)
            swings = Sometimes(staged == null ? 55 : 20);
        bool isNear = stage.state == GameStateType.Throw && stage.match.ballMgr.pitchRatio > 0.86f;
        // The rare second case lets him swing at any moment, even before the throw. Clearing
        // swings keeps the planned swing from being repeated.
        if ((isNear && swings) || chance.Next(4000) == 0)
        {
            swings = false;
            Note("swing");
            panel.OnSwingPress();
        }
        else if (chance.Next(1000) == 0)
        {
            Note("bunt");
            panel.OnBuntPressL();
        }
        else if (chance.Next(100) == 0)
            panel.OnBuntReleaseL();
    }
}
