using Match;

namespace Tarq.Sound;

/// <summary>
/// Turns moments of the match into commentary: of each of a situation's groups one line that suits the moment, spoken one after the other.
/// A situation cuts off those of the same priority or less.
/// </summary>
public sealed partial class CommentaryManager(GameSound sound)
{
    readonly Queue<string> m_SoundList = [];

    /// <summary>Whom the last situation was about; 0 for nobody.</summary>
    int playerID;

    // The batter's day so far.
    int m_AtBat,
        m_Hits;
    bool m_bHomerun;

    /// <summary>That of the situation being spoken; 0 in silence.</summary>
    public int curSoundPriority { get; private set; }

    static GameManager gameMgr => Match.Instance.match;

    public void PlayCommentary(CommentarySituation Situation, int playerID)
    {
        if (gameMgr.isSimulationGame || CommentatorTBL.GetCommentatorData(Situation) is not { } row || row.Priority < curSoundPriority)
            return;
        this.playerID = playerID;
        ReadBatter();
        string[] lines = [.. row.CommentatorList.Where(group => group != 0).Select(CommentatorConditionCheck).OfType<string>()];
        if (lines.Length == 0)
            return;
        StopSound();
        curSoundPriority = row.Priority;
        foreach (string line in lines)
            m_SoundList.Enqueue(line);
        PlaySound();
    }

    void ReadBatter()
    {
        var today = gameMgr.attackTeam.curBatter?.batterRec;
        m_AtBat = today?.AB ?? 0;
        m_Hits = today?.HIT ?? 0;
        m_bHomerun = today?.GetRecord(BatterRecord.Type.Homerun) > 0;
    }

    /// <summary>One of the group's lines whose condition holds; null when none does.</summary>
    string? CommentatorConditionCheck(int GroupID)
    {
        var suited = CommentatorListTBL.GetCommentatorListData(GroupID)?.FindAll(line => Holds(line.Func, line.Param));
        return suited is { Count: > 0 } ? suited[Chance.Show.Int(0, suited.Count)].FileName : null;
    }

    /// <summary>Speaks the next line of the queue.</summary>
    void PlaySound()
    {
        if (m_SoundList.TryDequeue(out string? line))
            sound.PlayCommentary(line);
    }

    /// <summary>The line that is being spoken goes on.</summary>
    public void StopSound()
    {
        m_SoundList.Clear();
        curSoundPriority = 0;
    }

    public void Update()
    {
        if (sound.isPlayingCommentary)
            return;
        if (m_SoundList.Count == 0)
            StopSound();
        else
            PlaySound();
    }
}
