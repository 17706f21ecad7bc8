using Engine;
using Net;

namespace Bench.Hands;

/// <summary>What happens to the player from outside: slow answers, silent servers, broken connections, new days, riches and ruin.</summary>
partial class RandomHands
{
    /// <summary>The client notices a broken connection within this time.</summary>
    const double noticeSeconds = 3;

    /// <summary>A hitch, one that the client waits for, and two that it must give up on.</summary>
    static readonly int[] silences = [5, 20, 40, 120];

    int cuts,
        silentTimes,
        lostAnswers,
        days,
        gifted,
        lateFrames;
    float serversOwed;
    double troubledUntil,
        silentUntil;

    /// <summary>The next request breaks its connection, or finds the servers silent.</summary>
    bool cutsNextRequest,
        silencesNextRequest;

    /// <summary>A trouble may have left the client with something else than the servers have.</summary>
    bool doubtsClient;

    bool isSilent => Clock.preciseRealTime < silentUntil;

    static int account => UserInfo.Inst.accountID;

    void OnLog(LogLevel level, string text)
    {
        if (acts >= tracesFrom)
            print($"{acts}. {text}");
        if (level != LogLevel.Error)
            return;
        bool isTroubled = Clock.preciseRealTime < troubledUntil;
        // That is how the client notes an answer that was lost with its connection, or didn't come in time.
        if (isTroubled && text.StartsWith("Packet force unlock"))
            lostAnswers++;
        else if (!isTroubled || !text.Contains("disorder", StringComparison.OrdinalIgnoreCase))
            findings.Error(text);
    }

    void StepServers()
    {
        serversOwed += frame;
        if (lateFrames-- > 0 || isSilent)
            return;
        if (cutsNextRequest && Packet.IsDisorder(0))
            Cut(SERVER_TYPE.GSERVER, random.Next(2) == 0);
        if (silencesNextRequest && Packet.IsDisorder(0))
        {
            FallSilent();
            return;
        }
        stepServers(serversOwed);
        serversOwed = 0;
    }

    void Interfere()
    {
        StartAgainAfterQuitting();
        if (isInLobby && gifted != account)
            ChangeFortune(true);
        switch (random.Next(3000))
        {
            case < 150:
                lateFrames = random.Next(25);
                break;
            case < 158:
                cutsNextRequest = true;
                break;
            case < 166:
                Cut(Any([SERVER_TYPE.GSERVER, SERVER_TYPE.ASERVER, SERVER_TYPE.CSERVER]), false);
                break;
            case < 167:
                NoteCut("the servers start again");
                servers.Do(SteppedServers.Restart);
                break;
            case < 173:
                Skip(TimeSpan.FromHours(random.Next(4) == 0 ? random.Next(24 * 10) : random.Next(30)));
                break;
            case < 175:
                ChangeFortune(random.Next(4) > 0);
                break;
            case < 183:
                silencesNextRequest = true;
                break;
            case < 185:
                FallSilent();
                break;
        }
    }

    void Cut(SERVER_TYPE server, bool losesAnswer)
    {
        if (!NetworkManager.Inst.HasConnection(server))
            return;
        NoteCut($"{server} is cut{(losesAnswer ? " before its answer" : "")}");
        (int who, int which) = (account, (int)server);
        servers.Do(() => SteppedServers.Cut(who, which, losesAnswer));
    }

    void NoteCut(string what)
    {
        cutsNextRequest = false;
        cuts++;
        NoteTrouble(what, 0);
    }

    /// <summary>The servers stand still, like a stopped process, and then go on with all that has come meanwhile.</summary>
    void FallSilent()
    {
        int seconds = Any(silences);
        silencesNextRequest = false;
        silentTimes++;
        waitsSince = Clock.preciseRealTime;
        silentUntil = waitsSince + seconds;
        NoteTrouble($"the servers are silent for {seconds} seconds", seconds);
    }

    void NoteTrouble(string what, double seconds)
    {
        Tell(what);
        curiosity.LoseTrack();
        troubledUntil = Math.Max(troubledUntil, Clock.preciseRealTime + seconds + noticeSeconds);
        doubtsClient = true;
    }

    void Skip(TimeSpan span)
    {
        Tell($"{span.TotalHours:0} hours pass");
        servers.Do(() => Clock.Skip(span));
        Clock.Skip(span);
        days = (Clock.utcNow - firstDay).Days;
    }

    /// <summary>It happens while the player is away: he learns of it at his next login.</summary>
    void ChangeFortune(bool isRich)
    {
        int who = gifted = account;
        servers.Do(() => SteppedServers.SetFortune(who, isRich));
        StartAgain(isRich ? "he becomes rich" : "he loses his money");
    }

    void StartAgainAfterQuitting()
    {
        if (Host.isQuitting)
            StartAgain("the game has ended");
    }

    void StartAgain(string why)
    {
        Tell($"a new start: {why}");
        curiosity.LoseTrack();
        Host.isQuitting = false;
        Until(static () => !Scenes.isReplacing && !Packet.IsDisorder(0), noticeSeconds);
        Frames(2);
        troubledUntil = Math.Max(troubledUntil, Clock.preciseRealTime + noticeSeconds);
        Pylon.View.Shut();
        MessagePopupUI.main?.SetActive(false);
        AppScene.Load(SceneType.LoginScene, true);
        Frames(4);
    }
}
