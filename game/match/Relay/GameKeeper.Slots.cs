/*
 * Routes the match messages through static slots, so the match code need not know which server it
 * talks to. Link fills the slots for a game mode, the OnSend and OnRecv methods call them and
 * reduce the Result to a bool, and Unlink empties them again. The slots and the pause flag are
 * static and so shared by all keepers: what one match leaves in them is still there for the next.
 * Sending an inning change raises the flag, and UnPauseInningChange lowers it.
 */
using Net;
using static Net.GProtocol;

namespace Match;

/// <summary>The senders and readers of the server in charge. With an empty slot a match goes on by itself; a derby can't.</summary>
partial class GameKeeper
{
    public static Func<Result>? onSendTurnEnd { get; set; }
    static Func<Result>? onSendGameEnd { get; set; }
    public static Func<FieldType, List<ChangeData>, Result>? onSendPlayerChange { get; set; }
    public static Func<Result>? onSendInningChange { get; set; }
    static bool isPauseInningChange;
    static Func<PacketReader, Result>? onRecvInningChange { get; set; }
    public static Func<PacketReader, Result>? onRecvPlayerChange { get; set; }
    static Func<PlayStyle, Result>? onSendMatchStyle { get; set; }
    static Func<PacketReader, Result>? onRecvMatchStyle { get; set; }
    public static Func<HRDerbyRound, Result>? onSendHrMatchStart { get; set; }
    static Func<PacketReader, Result>? onRecvHrMatchStart { get; set; }
    public static Func<float, HRDerbyRound, Result>? onSendHrMatchPlay { get; set; }
    public static Func<HRDerbyRound, Result>? onSendHrMatchEnd { get; set; }
    static Func<PacketReader, Result>? onRecvHrMatchEnd { get; set; }

    /// <summary>Binds the slots to the server in charge of a game mode.</summary>
    public static void Link(GameMode mode)
    {
        // Other modes match neither branch and leave the slots as they are, which after Unlink
        // means empty.
        if (mode == GameMode.Season)
            LinkGameServer();
        else if (mode is GameMode.NetworkMatch_Simul or GameMode.ExerciseMatch)
            LinkRelay();
    }

    static void LinkGameServer()
    {
        onSendTurnEnd = GX.OnSend_N_MATCH_TURN_END;
        // This server is told no game end. The null also removes a sender that LinkRelay may have
        // left here.
        onSendGameEnd = null;
        onSendInningChange = GX.OnSend_R_MATCH_INNING_CHANGE;
        onRecvInningChange = GX.OnRecv_A_MATCH_INNING_CHANGE;
        onSendPlayerChange = GX.OnSend_R_MATCH_PLAYER_CHANGE;
        onRecvPlayerChange = GX.OnRecv_A_MATCH_PLAYER_CHANGE;
        onSendMatchStyle = GX.OnSend_R_MATCH_STYLE;
        onRecvMatchStyle = GX.OnRecv_A_MATCH_STYLE;
        (onSendHrMatchStart, onRecvHrMatchStart) = (GX.OnSend_R_HR_MATCHSTART, GX.OnRecv_A_HR_MATCHSTART);
        onSendHrMatchPlay = GX.OnSend_N_HR_MATCHPLAY;
        (onSendHrMatchEnd, onRecvHrMatchEnd) = (GX.OnSend_R_HR_MATCHEND, GX.OnRecv_A_HR_MATCHEND);
    }

    /// <summary>
    /// Only these six slots are set. The style and derby slots keep what they held; when they are
    /// empty, a style change reports true and a derby call false.
    /// </summary>
    static void LinkRelay()
    {
        onSendTurnEnd = AX.OnSend_N_INGAME_TURNEND;
        onSendGameEnd = AX.OnSend_N_MATCH_END;
        onSendInningChange = AX.OnSend_R_MATCH_INGAME_INNING_CHANGE;
        onRecvInningChange = AX.OnRecv_A_MATCH_INGAME_INNING_CHANGE;
        onSendPlayerChange = AX.OnSend_R_MATCH_INGAME_PLAYER_CHANGE;
        onRecvPlayerChange = AX.OnRecv_A_MATCH_INGAME_PLAYER_CHANGE;
    }

    static void Unlink()
    {
        onSendTurnEnd = onSendGameEnd = onSendInningChange = null;
        onRecvInningChange = onRecvPlayerChange = onRecvMatchStyle = onRecvHrMatchStart = onRecvHrMatchEnd = null;
        onSendHrMatchStart = onSendHrMatchEnd = null;
        (onSendPlayerChange, onSendMatchStyle, onSendHrMatchPlay) = (null, null, null);
        // The flag is static, so a wait that was still open would otherwise hold up the next
        // match.
        UnPauseInningChange();
    }

    /// <summary>The next half inning waits for the server's answer.</summary>
    public static bool IsPauseInningChange() => isPauseInningChange;

    public static void UnPauseInningChange() => isPauseInningChange = false;

    /// <summary>
    /// An empty slot makes the left side null, which turns into true. False therefore means that a
    /// sender was there and its Result was not OK.
    /// </summary>
    public static bool OnSend_INGAME_TURNEND() => onSendTurnEnd?.Invoke().isOK ?? true;

    public static bool OnSend_INGAME_GAMEEND() => onSendGameEnd?.Invoke().isOK ?? true;

    public static bool OnSend_INGAME_PLAYER_CHANGE(FieldType side, List<ChangeData> datas) =>
        onSendPlayerChange?.Invoke(side, datas).isOK ?? true;

    /// <summary>A request that could not be sent does not hold the match.</summary>
    public static bool OnSend_INGAME_INNING_CHANGE()
    {
        // With no server to ask, the result is true and no pause is set. True after a real request
        // means the opposite, that the match has to wait, so IsPauseInningChange is what tells the
        // two apart.
        if (onSendInningChange == null)
            return true;
        // The flag takes the outcome of this very request, so a failed one also ends an earlier
        // wait.
        isPauseInningChange = onSendInningChange().isOK;
        return isPauseInningChange;
    }

    /// <summary>
    /// The flag is not touched here; lifting the pause takes a call of UnPauseInningChange.
    /// </summary>
    public static bool OnRecv_INGAME_INNING_CHANGE(PacketReader reader) => onRecvInningChange?.Invoke(reader).isOK ?? true;

    public static bool OnRecv_INGAME_PLAYER_CHANGE(PacketReader reader) => onRecvPlayerChange?.Invoke(reader).isOK ?? true;

    public static bool OnSend_INGAME_STYLE_CHANGE(PlayStyle style) => onSendMatchStyle?.Invoke(style).isOK ?? true;

    public static bool OnRecv_INGAME_STYLE_CHANGE(PacketReader reader) => onRecvMatchStyle?.Invoke(reader).isOK ?? true;

    /// <summary>
    /// From here on the fallback is false, so a derby call without a linked server looks to the
    /// caller like one that failed.
    /// </summary>
    public static bool OnSend_INGAME_HR_MATCHSTART(HRDerbyRound round) => onSendHrMatchStart?.Invoke(round).isOK ?? false;

    public static bool OnRecv_INGAME_HR_MATCHSTART(PacketReader reader) => onRecvHrMatchStart?.Invoke(reader).isOK ?? false;

    public static bool OnSend_INGAME_HR_MATCHPLAY(float playSeconds, HRDerbyRound round) =>
        onSendHrMatchPlay?.Invoke(playSeconds, round).isOK ?? false;

    public static bool OnSend_INGAME_HR_MATCHEND(HRDerbyRound round) => onSendHrMatchEnd?.Invoke(round).isOK ?? false;

    public static bool OnRecv_INGAME_HR_MATCHEND(PacketReader reader) => onRecvHrMatchEnd?.Invoke(reader).isOK ?? false;
}
