/*
 * Ties a team's players to recorders and sums their figures up for the scoreboard and the match
 * result. Initialize has to come first: it takes over the scoreboard's record and makes the
 * recorders that the other methods loop over. During the match the Add methods raise the
 * scoreboard line directly, while RefreshRecords can build it again from the players.
 * GetTeamRecord takes copies out, and Destroy ends the link to the scoreboard.
 */
namespace Match;

/// <summary>One side's statistics in the running match: a recorder for each player, and the side's scoreboard line.</summary>
public sealed class TeamRecorder : IStaff<PlayerRecorder>
{
    bool isUser { get; set; }
    int userID { get; set; }
    public int teamTID { get; private set; }
    public FieldType fieldType { get; private set; }

    /// <summary>The outs that the save candidate needs to get a hold when he is replaced.</summary>
    public int holdCondition { get; private set; }

    /// <summary>The scoreboard's own.</summary>
    BaseRecord? record { get; set; }
    List<PlayerRecorder> playerRecorders { get; } = [];

    public bool Initialize(Team team, BaseRecord gsRecord)
    {
        (isUser, userID, teamTID) = (team.isMyTeam, team.teamInfo.userCode, team.teamInfo.teamTID);
        (fieldType, record, holdCondition) = (team.fieldType, gsRecord, 0);
        playerRecorders.Clear();
        // The right side runs only for a player without a recorder, and that call is also what
        // puts the new one in the list.
        foreach (var player in team.players)
            player.recorder ??= NewPlayerRecorder(player.playerBase, isUser);
        return true;
    }

    PlayerRecorder NewPlayerRecorder(PlayerBase player, bool isUser)
    {
        var recorder = new PlayerRecorder();
        recorder.Initialize(this, player, isUser);
        playerRecorders.Add(recorder);
        return recorder;
    }

    /// <summary>
    /// The recorders are destroyed before the list lets go of them. With record null, later calls
    /// of the Add methods do nothing.
    /// </summary>
    public void Destroy()
    {
        (userID, teamTID, record) = (0, 0, null);
        playerRecorders.ForEach(static player => player.Destroy());
        playerRecorders.Clear();
    }

    /// <summary>
    /// Unlike Destroy, this keeps the recorders and the link to the scoreboard line, so recording
    /// can go on with the same objects.
    /// </summary>
    public void Reset()
    {
        record?.Reset();
        playerRecorders.ForEach(static player => player.Reset());
    }

    public void SetHoldCondition(int condition) => holdCondition = condition;

    public void GameStart(Team team)
    {
        // The pattern does two jobs: it passes over a batter who is null, has no card or stands at
        // or beyond the lineup count, and it hands his index on as the lineup place.
        foreach (var batter in team.batters)
            if (batter is { playerBase.batterIndex: < LineupCountDefine.BatterLineupCount and var lineup })
                GameRecorder.OnStartPlayer(batter, lineup, 1, true);
        GameRecorder.OnStartPlayer(team.pitcher, 0, 1, false);
    }

    public void GameEnd() => playerRecorders.ForEach(static player => player.OnGameEnd());

    public PlayerRecorder? GetPitcherByOrder(int order)
    {
        // The order alone is not enough: a recorder that has not pitched is passed over even when
        // its number matches.
        foreach (var player in playerRecorders)
            if (player.pitcherRecord.isGamePlay && player.pitcherOrder == order)
                return player;
        return null;
    }

    public int MaxPitcherOrder()
    {
        // Starting from 0 makes 0 the answer when there are no recorders.
        int max = 0;
        foreach (var player in playerRecorders)
            max = Math.Max(max, player.pitcherOrder);
        return max;
    }

    public void AddHits(int value) => record?.AddHits(value);

    public void AddError(int value) => record?.AddErrors(value);

    public void AddBaseOnBalls(int value) => record?.AddBalls(value);

    /// <summary>Rebuilds hits, balls and errors of the scoreboard line from the players' counters.</summary>
    public void RefreshRecords()
    {
        // The Add methods only add, so without this reset a second call would double the figures.
        record?.Reset();
        foreach (var player in playerRecorders)
        {
            // A player may count both as batter and as pitcher. Errors are kept in both records,
            // so one in each adds 2 to the line.
            if (player.batterRecord is { isGamePlay: true } batting)
            {
                AddHits(batting.HIT);
                AddBaseOnBalls(batting.BSD);
                AddError(batting[BatterRecord.Type.BError]);
            }
            if (player.pitcherRecord.isGamePlay)
                AddError(player.GetRecord(PitcherRecord.Type.PError));
        }
    }

    /// <summary>Copies of the records of all who took part.</summary>
    public TeamRecord GetTeamRecord()
    {
        var team = new TeamRecord(userID, teamTID, isUser);
        foreach (var player in playerRecorders)
        {
            // The clones keep a later play or Reset from changing a result that has been handed
            // out. Someone who both batted and pitched goes in under each.
            if (player.batterRecord.isGamePlay)
                team.InsertBatterRecord(player.batterRecord.Clone(), false);
            if (player.pitcherRecord.isGamePlay)
                team.InsertPitcherRecord(player.pitcherRecord.Clone(), false);
            if (player is { isGamePlay: true, streakRecord: { } streaks })
                team.InsertStreakRecord(streaks.Clone(false), false);
        }
        return team;
    }

    // Nothing in the game uses these.

    public PlayerRecorder? GetBatterByOrder(int lineup, int order) =>
        playerRecorders.Find(player => player.batterRecord is { isGamePlay: true } bat && bat.lineup == lineup && bat.order == order);

    /// <summary>
    /// Someone from another lineup place counts as 0. DefaultIfEmpty supplies a 0 when there are no
    /// recorders, where Max alone would throw.
    /// </summary>
    public int MaxBatterOrder(int lineup) =>
        playerRecorders.Select(player => player.batterRecord.lineup == lineup ? player.batterRecord.order : 0).DefaultIfEmpty().Max();

    public PlayerRecorder? FindPlayerRecorder(int uniqueID) => playerRecorders.Find(player => player.cardUID == uniqueID);
}
