/*
 * Seats a side's players and keeps the seating true through the match. Initialize makes a Player
 * from each card and puts him into the batting order, the staff and the map of fielders, by the
 * places on the card. After that curBattingOrder picks the batter, and ChangePlayer moves the
 * order, the fielders, the lineup data and the actors' roles together, so that they agree. The
 * control properties tell whether this client decides for the side. Most members need Initialize
 * first, and Destroy drops the references again.
 */
namespace Match;

/// <summary>One side of the running match: its batting order, its fielders and who controls it.</summary>
public sealed partial class Team(GameManager gm)
{
    const string tag = "[Team]";

    public int userCode { get; private set; }
    public GameManager gameMgr { get; private set; } = gm;
    public TeamInfo teamInfo { get; private set; } = null!;
    public ControlType controlType { get; set; }
    public MatchPlayerStatus matchPlayerState { get; set; }

    /// <summary>Pauses taken in a networked match.</summary>
    public int pauseCount { get; set; }

    /// <summary>A reliever has come in since the last change of innings.</summary>
    public bool isPitcherChange { get; set; }
    /// <summary>
    /// Who holds each position now; pitcher and catcher are read from here, so a substitution must
    /// update it.
    /// </summary>
    public Dictionary<PlayerPosition, Player> defender { get; private set; } = [];

    /// <summary>The batting order, then the bench. A pitcher who bats is in both arrays.</summary>
    public Player?[] batters { get; private set; } = [];

    /// <summary>The staff as it was at the start; substitutions don't move it.</summary>
    public Player?[] pitchers { get; private set; } = [];
    /// <summary>
    /// Zero-based index into batters, whose first places are the batting order.
    /// </summary>
    public int curBattingOrder { get; private set; }

    public bool isMyTeam => teamInfo.myTeam;
    public FieldType fieldType => teamInfo.fieldType;
    public bool isControl => controlType == ControlType.Player && isMyTeam;
    /// <summary>
    /// The computer's side is run on the main client alone, so that two clients do not both decide
    /// for it.
    /// </summary>
    public bool isAI => controlType == ControlType.AI && gameMgr.gameInfo.mainClient;

    /// <summary>By its user or by the computer. In a live match the other client repeats what this one has decided.</summary>
    public bool isDecidedHere => isControl || isAI;
    public Player? pitcher => GetDefender(PlayerPosition.P);
    public Player? catcher => GetDefender(PlayerPosition.C);
    public Player? curBatter => FindBatterByIndex(curBattingOrder);

    /// <summary>The batters, then the pitchers.</summary>
    public IEnumerable<Player> players => batters.Concat(pitchers).OfType<Player>();

    public bool Initialize(TeamInfo teamInfo)
    {
        (this.teamInfo, userCode) = (teamInfo, teamInfo.userCode);
        (controlType, matchPlayerState) = (ControlType.Player, MatchPlayerStatus.Init);
        // Emptied before the cards are placed, or positions from an earlier set-up would be
        // reported as taken twice.
        defender = [];
        // The arrays need their full size before LocatePosition runs, because it passes over an
        // index that lies outside them.
        batters = new Player?[teamInfo.batterCount];
        pitchers = new Player?[teamInfo.pitcherCount];
        foreach (var card in teamInfo.players)
            if (card != null)
                LocatePosition(new Player(card, false));
        curBattingOrder = 0;
        Array.Clear(pitchAnalysis);
        Array.Clear(pitchTypeAnalysis);
        return true;
    }

    public void Destroy()
    {
        foreach (var player in pitchers.Concat(batters))
            player?.Destroy();
        (batters, pitchers, defender, pitchAnalysisZone) = ([], [], [], null);
        (teamInfo, gameMgr) = (null!, null!);
    }

    /// <summary>Gives a player the places that are on his card.</summary>
    bool LocatePosition(Player? player)
    {
        if (player == null)
            return false;
        player.isHomeTeam = fieldType == FieldType.Home;
        player.uniformTID = teamInfo.uniformTID;
        var card = player.playerBase;
        // An index of -1 becomes 4294967295 as uint and fails the test, so a card without a
        // batting place is skipped here.
        if ((uint)card.batterIndex < batters.Length)
        {
            batters[card.batterIndex] = player;
            // Positions after CP in the enum are no place in the field and get no entry.
            if (card.batterPosition <= PlayerPosition.CP)
                TakePosition(card.batterPosition, card.batterPosition);
        }
        // Not an else: a card with both indices is put into both arrays as the same Player.
        if ((uint)card.pitcherIndex < pitchers.Length)
        {
            pitchers[card.pitcherIndex] = player;
            // Of the whole staff the starter alone takes the mound; the others wait in pitchers.
            if (card.pitcherIndex == teamInfo.starter)
                TakePosition(PlayerPosition.P, "PlayerPosition.P");
        }
        return true;

        void TakePosition(PlayerPosition position, object name)
        {
            // Two cards with the same position are logged, and the later one keeps it.
            if (defender.ContainsKey(position))
                Tarq.Log.Error(tag, "Exist Position : {0}", name);
            defender[position] = player;
        }
    }

    /// <summary>Another card takes a batter's place in the order and in the field, without a substitution.</summary>
    public void ReplaceBatter(int slot, PlayerBase card)
    {
        // The slot must hold a player, since the newcomer inherits his side, uniform and place in
        // the order.
        var old = batters[slot]!;
        batters[slot] = defender[old.batterPos] = new(card)
        {
            isHomeTeam = old.isHomeTeam,
            uniformTID = old.uniformTID,
            batterIdx = old.batterIdx,
            batterPos = card.mainPosition,
        };
    }

    public Player? GetDefender(PlayerPosition position) => defender.GetValueOrDefault(position);

    public void IncBattingOrder() => SetBattingOrder(curBattingOrder + 1);

    /// <summary>
    /// An index past the order goes back to 0 and not to the remainder: one step after the last
    /// batter is the first one again.
    /// </summary>
    public void SetBattingOrder(int index) => curBattingOrder = index < LineupCountDefine.BatterLineupCount ? index : 0;

    /// <summary>Hides the batter who did not reach base.</summary>
    public void OnNextBatter()
    {
        // Acts on whoever curBattingOrder points to at the call. The pattern also covers an empty
        // place.
        if (curBatter is { isBatter: true })
            PlayEngine.SetActorActive(E_PLAYER_POSITION.ePP_BATTER, false);
    }

    public Player? FindBatter(int cardTID) => FindPlayer(cardTID, batters);

    public Player? FindPitcher(int cardTID) => FindPlayer(cardTID, pitchers);

    public Player? FindPlayer(int cardTID) => FindBatter(cardTID) ?? FindPitcher(cardTID);

    Player? FindPlayer(int cardTID, Player?[] list)
    {
        // An empty place gives null, which equals no card ID, not even 0.
        foreach (var player in list)
            if (player?.cardTID == cardTID)
                return player;
        return null;
    }

    public Player? FindBatterByIndex(int slotIndex) => (uint)slotIndex < batters.Length ? batters[slotIndex] : null;

    public float Overall() => teamInfo.GetLineupTotalOverall();

    public void LateUpdate() => ForEachPlayer(static player => player.LateUpdate());

    /// <summary>Like walking <see cref="players"/>, without allocating.</summary>
    public void ForEachPlayer(Action<Player> action)
    {
        // A pitcher who bats is met in both loops, so the action runs twice for him.
        foreach (var player in batters)
            if (player != null)
                action(player);
        foreach (var player in pitchers)
            if (player != null)
                action(player);
    }

    /// <summary>Brings a substitute in, or lets two fielders exchange positions.</summary>
    public bool ChangePlayer(int inning, int outCardTID, int inCardTID)
    {
        // Both cards must belong to this side; otherwise nothing has changed yet when this
        // returns.
        if (FindPlayer(outCardTID) is not { } outPlayer || FindPlayer(inCardTID) is not { } inPlayer)
            return false;
        if (outPlayer.isLineupSubPlayer)
        {
            Tarq.Log.Error(tag, "out는 후보여서는 안됨!! in이 후보여야함!!");
            return false;
        }
        // Shared lineup data means that the same player was named twice.
        if (outPlayer.lineupData == inPlayer.lineupData)
            return false;

        // In an all-star match a pitcher of the lineup counts as a substitute too, though he is
        // not on the bench. Decided once, before the swaps, and used again after them.
        bool isSubstitute = inPlayer.isLineupSubPlayer || (gameMgr.isAllStar && inPlayer.isLineupPitcher);
        if (isSubstitute)
            Substitute(inPlayer, outPlayer);
        else
        {
            // The keys are the positions held before the exchange, so the map is updated ahead of
            // the lineup data. If a shortstop and a second baseman trade, each is filed under the
            // other's old position.
            defender[inPlayer.batterPos] = outPlayer;
            defender[outPlayer.batterPos] = inPlayer;
            LineupData.SwapDefensePosition(outPlayer.lineupData, inPlayer.lineupData);
        }
        var role = outPlayer.actorPosition;
        outPlayer.SetActorPosition(inPlayer.actorPosition);
        inPlayer.SetActorPosition(role);
        // Recorded after the swaps, so the roles and the pitcher that it reads are the new ones.
        if (isSubstitute)
            RecordSubstitution(inPlayer, outPlayer, inning);

        var type = isSubstitute ? ChangeInfo.ChangeType.PlayerChange : ChangeInfo.ChangeType.PositionChange;
        gameMgr.gameAct.change.AddData(this, new ChangeInfo(inPlayer, outPlayer, type));
        // The fielding ratios depend on his position, which has just changed.
        inPlayer.playerAttribute.RefreshAttributes();
        return true;
    }

    void Substitute(Player inPlayer, Player outPlayer)
    {
        // A negative index means that the outgoing player does not bat, so the order stays as it
        // is. Otherwise, with him at 4 and the substitute at 11, batters[4] gets the substitute
        // and batters[11] the outgoing player.
        if (outPlayer.batterIdx >= 0)
        {
            batters[outPlayer.batterIdx] = inPlayer;
            if (inPlayer.batterIdx >= 0)
                batters[inPlayer.batterIdx] = outPlayer;
        }
        defender[outPlayer.isLineupPitcher ? PlayerPosition.P : outPlayer.batterPos] = inPlayer;
        // A substitute who already held a position leaves it to the outgoing player; from DH or
        // from no position there is nothing to hand over.
        if (inPlayer.batterPos is not (PlayerPosition.DH or PlayerPosition.Max))
            defender[inPlayer.batterPos] = outPlayer;
        // These tests and the indices above read the old places, so the lineup data is swapped
        // last.
        if (outPlayer.isLineupPitcher && inPlayer.isLineupPitcher)
        {
            LineupData.SwapPitcher(outPlayer.lineupData, inPlayer.lineupData);
            isPitcherChange = true;
        }
        else
            LineupData.SwapPlayer(outPlayer.lineupData, inPlayer.lineupData);
    }

    void RecordSubstitution(Player inPlayer, Player outPlayer, int inning)
    {
        if (gameMgr.isWithDH)
        {
            GameRecorder.OnChangePlayer(inPlayer, outPlayer, !inPlayer.isLineupPitcher, inning);
            return;
        }
        // Without a designated hitter a pitcher also takes a place in the batting order.
        GameRecorder.OnChangePlayer(inPlayer, outPlayer, true, inning);
        // The batting change is recorded above in any case; this adds the pitching one when either
        // of them pitches. The pitcher property already shows who is on the mound after the
        // change.
        if (inPlayer.isPitcher || outPlayer.isLineupPitcher || pitcher == inPlayer || pitcher == outPlayer)
            GameRecorder.OnChangePlayer(inPlayer, outPlayer, false, inning);
    }

    // Nothing in the game uses these.
    public void Update() => ForEachPlayer(static player => player.Update());

    public bool catcherLead => isControl && gameMgr.isCatcherLead;
    public bool autoDefThrow => isControl && gameMgr.isAutoThrow;
    public bool autoBaseRun => isControl && gameMgr.isAutoRun;
}
