/*
 * Carries a whole match as a server keeps it, and turns it into the loader objects that the game
 * starts or resumes from. KeptMatch reads both sides through KeptTeam and KeptPlayer; ToGameLoader
 * then builds the state of play, and ToDataLoader takes such a loader and adds the set-up, sharing
 * its player lists. KeptResult brings the final figures of a match and writes them over a loader
 * whose teams already have their players. As in other messages, each Fields works for reading and
 * writing, and its order of calls is the format.
 */
using Match;

namespace Net;

/// <summary>A match as a server keeps it. The game server and the relay send the same, but for the first field and the sides' progress.</summary>
public sealed class KeptMatch
{
    public GameMode matchMode;
    /// <summary>
    /// Marks the side that gets isPlayTeam in ToDataLoader; with a value other than Away or Home
    /// neither side gets it.
    /// </summary>
    public FieldType myFieldType;
    public PlayStyle matchStyle;
    public GameLevel gameLevel;
    public BallCountRule ballCountRule;
    public bool isWithDH = true;
    public bool isAllStar;

    /// <summary>From the game server: the innings that are simulated before the play style takes over.</summary>
    public int startInning;
    public int playInning = 1;
    public InningType playInningType;
    public int maxInning = 12;
    public int stadiumTID;
    public int weatherTID;
    public int outCount,
        strikeCount,
        ballCount;
    public int winPitcherID,
        losePitcherID,
        savePitcherID;
    public KeptTeam away = new(),
        home = new();
    public List<InningScoreRow> scores = [];
    public BaseRunners runners;

    /// <summary>
    /// The caller says whether the message has the sides' progress. A wrong answer shifts the
    /// reading of all that follows, since nothing in the data marks these fields.
    /// </summary>
    public void Fields(Wire w, bool hasProgress)
    {
        w.Byte(ref matchMode).Byte(ref myFieldType).Byte(ref matchStyle).Byte(ref gameLevel).Byte(ref ballCountRule);
        w.Bool(ref isWithDH).Bool(ref isAllStar).Byte(ref startInning).UShort(ref playInning).Byte(ref playInningType);
        w.Int(ref maxInning).Int(ref stadiumTID).Int(ref weatherTID);
        w.Byte(ref outCount).Byte(ref strikeCount).Byte(ref ballCount);
        w.Int(ref winPitcherID).Int(ref losePitcherID).Int(ref savePitcherID);
        // The fixed fields of both teams come first. Their players and changes follow after the
        // scores, which is why KeptTeam.Fields leaves those lists out.
        away.Fields(w, hasProgress);
        home.Fields(w, hasProgress);
        w.LongList(ref scores).List(ref away.players).List(ref home.players);
        w.List(ref away.changes).List(ref home.changes).Row(ref runners);
    }

    /// <summary>The set-up, without what differs between the two servers.</summary>
    public DataLoader ToDataLoader(GameLoader kept) =>
        new()
        {
            playStyle = matchStyle,
            gameLevel = gameLevel,
            gameRule = ballCountRule,
            extendedInning = maxInning,
            stadiumTID = stadiumTID,
            weatherTID = weatherTID,
            isWithDH = isWithDH,
            awayTeamData = away.ToLoadData(kept.awayTeamInfo, myFieldType == FieldType.Away),
            homeTeamData = home.ToLoadData(kept.homeTeamInfo, myFieldType == FieldType.Home),
        };

    /// <summary>
    /// Builds the state of play only; ToDataLoader needs the team infos made here, so this comes
    /// first.
    /// </summary>
    public GameLoader ToGameLoader()
    {
        var loader = new GameLoader
        {
            playInning = playInning,
            playInningType = playInningType,
            outCount = outCount,
            strikeCount = strikeCount,
            ballCount = ballCount,
            winPitcherID = winPitcherID,
            losePitcherID = losePitcherID,
            savePitcherID = savePitcherID,
            awayTeamInfo = away.ToLoadInfo(),
            homeTeamInfo = home.ToLoadInfo(),
            runner_01base = runners.first,
            runner_02base = runners.second,
            runner_03base = runners.third,
        };
        // Must follow the construction above, because it sets the inning scores on the two team
        // infos that the loader already holds.
        InningScoreRow.Apply(scores, loader);
        return loader;
    }
}

/// <summary>One side of a kept match.</summary>
public sealed class KeptTeam
{
    public int userID;
    int div;
    public string teamName = "";
    public int teamTID;
    public int countryCode;
    public long experience;
    /// <summary>
    /// 0 means that the place has no deck; teamDecks drops it.
    /// </summary>
    public int firstDeck,
        secondDeck;
    public int pitcherPower,
        batterPower;
    public int starter;
    public int ranking,
        rankPoint,
        winStreak;
    public int batterIndex;
    public int pitchCount;
    public int holdCondition;

    // These two follow later in the message.
    public List<KeptPlayer> players = [];
    public List<SubstitutionRow> changes = [];

    public void Fields(Wire w, bool hasProgress)
    {
        // Placeholders for fields that the client has no use for. They must still be passed to the
        // Wire in their places, or the fields behind them would be read from the wrong bytes. A
        // writer sends zeros there.
        var (unused, unusedText) = (0, "");
        w.Int(ref userID).Byte(ref div).Text(ref teamName).Int(ref teamTID).Int(ref countryCode).Long(ref experience).Byte(ref unused);
        w.Int(ref firstDeck).Int(ref secondDeck).Int(ref pitcherPower).Int(ref batterPower).Byte(ref starter);
        w.Int(ref ranking).Int(ref rankPoint).Int(ref winStreak);
        w.Int(ref unused).Byte(ref unused).Text(ref unusedText).Int(ref unused).Int(ref unused).Int(ref unused);
        // When these are absent, a new team keeps 0 for all three, and ToLoadInfo passes the zeros
        // on.
        if (hasProgress)
            w.Byte(ref batterIndex).UShort(ref pitchCount).Int(ref holdCondition);
    }

    /// <summary>
    /// Keeps the order of the two: decks 7 and 0 give a list with just 7, and two zeros give an
    /// empty list.
    /// </summary>
    public List<int> teamDecks => [.. new[] { firstDeck, secondDeck }.Where(static deck => deck > 0)];

    /// <summary>
    /// Flattens the counters of all players into lists for the team, each record carrying the card
    /// it belongs to. Season records come in pairs, so 9 players give 18 of them.
    /// </summary>
    public xTeamLoadInfo ToLoadInfo() =>
        new()
        {
            userID = userID,
            teamTID = teamTID,
            batterIndex = batterIndex,
            pitchCount = pitchCount,
            holdCondition = holdCondition,
            players = [.. players.Select(static player => player.ToPlayerData())],
            pitcherRecords = [.. players.SelectMany(static p => CounterRow.ToRecords(p.pitching, p.cardUID, p.cardTID))],
            batterRecords = [.. players.SelectMany(static p => CounterRow.ToRecords(p.batting, p.cardUID, p.cardTID))],
            seasonRecords = [.. players.SelectMany(player => player.ToSeasonRecords(teamTID))],
            changeDatas = SubstitutionRow.ToChangeDatas(changes),
        };

    /// <summary>Shares the players and season records of <paramref name="kept"/>.</summary>
    public xTeamLoadData ToLoadData(xTeamLoadInfo kept, bool isPlayTeam) =>
        new()
        {
            userID = userID,
            div = div,
            teamName = teamName,
            teamTID = teamTID,
            countryCode = countryCode,
            userLevel = UserLevelTBL.GetLevelFromExp(experience),
            teamDecks = teamDecks,
            pitcherPower = pitcherPower,
            batterPower = batterPower,
            starter = starter,
            ranking = ranking,
            rankPoint = rankPoint,
            winStreak = winStreak,
            isPlayTeam = isPlayTeam,
            players = kept.players,
            seasonRecords = kept.seasonRecords,
        };
}

/// <summary>One card of a kept match, with its counters in this match and in the season.</summary>
public sealed class KeptPlayer : IFields, IPitchingLine
{
    /// <summary>For a batter too, who uses only the first 15.</summary>
    public const int seasonCounterCount = 18;
    /// <summary>
    /// Means that the card has no such place. Places are sent as one byte, and this is the largest
    /// that fits; 0 would not do, as it is what an unset number holds.
    /// </summary>
    public const int noPlace = 255;

    public long cardUID;
    public int cardTID;
    public int enchant,
        potential;
    public int staminaScale;
    public int condition;
    public int pitcherIndex = noPlace,
        pitcherPosition = noPlace;
    public int batterIndex = noPlace,
        batterPosition = noPlace;
    public AddedStats addedStats = new();
    public List<CounterRow> pitching = [],
        batting = [];
    /// <summary>
    /// Filled with zeros to the full count, because Fields and ToSeasonRecords rely on exactly 18
    /// entries, even for a card without a season.
    /// </summary>
    public List<int> seasonPitching = [.. new int[seasonCounterCount]],
        seasonBatting = [.. new int[seasonCounterCount]];

    public void Fields(Wire w)
    {
        w.Long(ref cardUID).Int(ref cardTID).Byte(ref enchant).Byte(ref potential).Int(ref staminaScale).Byte(ref condition);
        w.Byte(ref pitcherIndex).Byte(ref pitcherPosition).Byte(ref batterIndex).Byte(ref batterPosition).Row(ref addedStats);
        // Match counters are rows with a type and a value, so only those present are sent. Season
        // counters have no type and no count: the position in the 18 is the type, and each takes
        // two bytes where a match counter takes one.
        w.List(ref pitching).Rows(ref seasonPitching, seasonCounterCount, static (w, ref value) => w.UShort(ref value));
        w.List(ref batting).Rows(ref seasonBatting, seasonCounterCount, static (w, ref value) => w.UShort(ref value));
    }

    /// <summary>
    /// The stats gained are applied last, and Apply clears what the new player had of them before
    /// it adds.
    /// </summary>
    public xPlayerData ToPlayerData()
    {
        var player = new xPlayerData();
        player.SetUID(cardUID);
        player.SetCardTID(cardTID);
        player.SetEnchant(enchant);
        player.SetPotential(potential);
        player.SetStaminaScale(staminaScale);
        player.SetCondition(condition);
        player.SetPitcherIndex(pitcherIndex);
        player.SetPitcherPosition(pitcherPosition);
        player.SetBatterIndex(batterIndex);
        player.SetBatterPosition(batterPosition);
        addedStats.Apply(player);
        return player;
    }

    /// <summary>
    /// CounterRow is a struct, so a type that isn't in the list gives a default row and with it the
    /// value 0.
    /// </summary>
    public int GetRecord(PitcherRecord.Type type) => pitching.Find(counter => counter.type == (int)type).value;

    public void SetRecord(PitcherRecord.Type type, int value) => Set(pitching, (int)type, value);

    public int GetRecord(BatterRecord.Type type) => batting.Find(counter => counter.type == (int)type).value;

    public void SetRecord(BatterRecord.Type type, int value) => Set(batting, (int)type, value);

    /// <summary>
    /// Keeps one row for each type, which the Find in GetRecord depends on: with two rows it would
    /// return the older one.
    /// </summary>
    static void Set(List<CounterRow> counters, int type, int value)
    {
        counters.RemoveAll(counter => counter.type == type);
        // The value is sent as a byte, so it stops at 255: a count of 300 is kept as 255. The new
        // row goes to the end of the list.
        counters.Add(new(type, Math.Min(value, byte.MaxValue)));
    }

    /// <summary>
    /// Gives both records for every card, whether it pitches or bats; the one that doesn't apply
    /// holds whatever was sent, zeros by default.
    /// </summary>
    public IRecord[] ToSeasonRecords(int teamTID)
    {
        var asPitcher = new PitcherRecord(cardUID, cardTID, teamTID);
        var asBatter = new BatterRecord(cardUID, cardTID, teamTID);
        for (int i = 0; i < seasonCounterCount; i++)
        {
            // The index is used as the number of the type, so the order of the sent counters must
            // match that of both enums.
            asPitcher.SetRecord((PitcherRecord.Type)i, seasonPitching[i]);
            asBatter.SetRecord((BatterRecord.Type)i, seasonBatting[i]);
        }
        return [asPitcher, asBatter];
    }
}

/// <summary>What a card has gained: points from training, and steps of potential.</summary>
public sealed class AddedStats : IFields
{
    /// <summary>
    /// Here the value is the points themselves, while in potentialSteps it is a step that has to be
    /// looked up in a table.
    /// </summary>
    public List<CounterRow> trained = [];
    public List<CounterRow> potentialSteps = [];

    public void Fields(Wire w) => w.List(ref trained).List(ref potentialSteps);

    public static AddedStats Of(PlayerBase card)
    {
        // A card without training stats gives an empty list and so no rows.
        var training = card.playerStats.Get(PlayerBase.StatCategory.Training)?.stats ?? [];
        return new()
        {
            trained = [.. training.Select(static (value, type) => new CounterRow(type, value)).Where(static stat => stat.value > 0)],
            potentialSteps = [.. card.potential.stats.Select(static stat => new CounterRow((int)stat.type, stat.curStep))],
        };
    }

    public void Apply(xPlayerData player)
    {
        // What follows only adds, so without this a second call would put the same gains on top of
        // the first.
        player.ClearAddStats();
        foreach (var stat in trained)
            player.AddAddStat(stat.type, stat.value);
        // Steps of 0 are passed over, since Of writes a row for each potential stat, even one not
        // yet raised. The points come from the table row of the current step alone, not from a sum
        // over the steps; a step without a row adds 0.
        foreach (var stat in potentialSteps.Where(static stat => stat.value > 0))
            player.AddAddStat(stat.type, PotentialStepTBL.GetData(stat.value)?.accStat ?? 0);
    }
}

/// <summary>A counter or a stat, by the number of its type.</summary>
public struct CounterRow(int type, int value) : IFields
{
    public int type = type,
        value = value;

    /// <summary>
    /// One byte each, so types and values must lie between 0 and 255; KeptPlayer.Set caps the
    /// values for this reason.
    /// </summary>
    public void Fields(Wire w) => w.Byte(ref type).Byte(ref value);

    /// <summary>
    /// The rows carry no card, so the caller names it. The records are made only as the result is
    /// walked through, so a caller should copy them into a list at once, before the rows can
    /// change.
    /// </summary>
    public static IEnumerable<xPlayerRecord> ToRecords(List<CounterRow> rows, long cardUID, int cardTID) =>
        rows.Select(row => new xPlayerRecord(cardUID, cardTID, row.type, row.value));
}

/// <summary>A side's runs in one inning.</summary>
public struct InningScoreRow : IFields
{
    public int inning;
    public FieldType side;
    public int runs;

    public void Fields(Wire w) => w.UShort(ref inning).Byte(ref side).UShort(ref runs);

    /// <summary>Rows of any other side than away and home are dropped.</summary>
    public static void Apply(List<InningScoreRow> rows, GameLoader loader)
    {
        // Replaces the lists instead of adding to them; a side without rows gets an empty one.
        loader.awayTeamInfo.inningScore = Of(FieldType.Away);
        loader.homeTeamInfo.inningScore = Of(FieldType.Home);

        // Keeps the rows in the order they were sent. The casts lose nothing from a message, where
        // both numbers are two bytes wide.
        List<xInningScore> Of(FieldType side) =>
            [.. rows.Where(row => row.side == side).Select(static row => new xInningScore((ushort)row.inning, (ushort)row.runs))];
    }
}

/// <summary>A substitution as the server has numbered and dated it.</summary>
public struct SubstitutionRow : IFields
{
    public int seqNO;
    public int inning;
    public InningType inningType;
    public int outCardTID,
        inCardTID;

    public void Fields(Wire w) => w.Int(ref seqNO).UShort(ref inning).Byte(ref inningType).Int(ref outCardTID).Int(ref inCardTID);

    /// <summary>
    /// Sorts by the server's number, so that later substitutions come after those they build on:
    /// rows numbered 3, 1, 2 come out as 1, 2, 3.
    /// </summary>
    public static List<xChangeData> ToChangeDatas(List<SubstitutionRow> rows) =>
        [
            .. rows.OrderBy(static row => row.seqNO)
                .Select(static row => new xChangeData
                {
                    seqNO = row.seqNO,
                    inning = (ushort)row.inning,
                    inningType = (int)row.inningType,
                    outCardTID = row.outCardTID,
                    inCardTID = row.inCardTID,
                }),
        ];
}

/// <summary>Who stands on the three bases.</summary>
public struct BaseRunners : IFields
{
    public xRunnerData first,
        second,
        third;

    public void Fields(Wire w)
    {
        Runner(w, ref first);
        Runner(w, ref second);
        Runner(w, ref third);
    }

    /// <summary>
    /// The Wire needs variables that it can take by reference, so the runner is split into two
    /// numbers and put together again. When writing, the numbers are unchanged and the runner stays
    /// the same.
    /// </summary>
    static void Runner(Wire w, ref xRunnerData runner)
    {
        var (cardTID, pitcherTID) = runner;
        w.Int(ref cardTID).Int(ref pitcherTID);
        runner = new(cardTID, pitcherTID);
    }
}

/// <summary>The relay's final figures of a match: the tail of its match-end events.</summary>
public sealed class KeptResult : IFields
{
    /// <summary>
    /// Names a card by its cardTID only; Apply finds the unique number among the team's players.
    /// </summary>
    public sealed class PlayerRow : IFields
    {
        public int cardTID;
        public List<CounterRow> pitching = [],
            batting = [];

        public void Fields(Wire w) => w.Int(ref cardTID).List(ref pitching).List(ref batting);
    }

    public List<InningScoreRow> scores = [];
    public List<PlayerRow> awayPlayers = [],
        homePlayers = [];
    public List<SubstitutionRow> awayChanges = [],
        homeChanges = [];

    public void Fields(Wire w) =>
        w.LongList(ref scores).List(ref awayPlayers).List(ref homePlayers).List(ref awayChanges).List(ref homeChanges);

    /// <summary>
    /// The loader must already have both team infos with their players. Scores, match records and
    /// changes are replaced, so applying the same result twice leaves the same figures; players and
    /// season records stay.
    /// </summary>
    public void Apply(GameLoader loader)
    {
        InningScoreRow.Apply(scores, loader);
        Apply(loader.awayTeamInfo, awayPlayers, awayChanges);
        Apply(loader.homeTeamInfo, homePlayers, homeChanges);
    }

    static void Apply(xTeamLoadInfo team, List<PlayerRow> rows, List<SubstitutionRow> changes)
    {
        (team.pitcherRecords, team.batterRecords) = ([], []);
        team.changeDatas = SubstitutionRow.ToChangeDatas(changes);
        foreach (var row in rows)
        {
            // A card that the team doesn't have is logged and skipped, so one unknown row doesn't
            // cost the others their records.
            if (GameLoader.GetPlayer(row.cardTID, team.players) is not { } player)
            {
                Log.Error("xPlayerData is null.(playerID{0})", row.cardTID);
                continue;
            }
            // The unique number comes from the loaded player, as the row has none.
            team.pitcherRecords.AddRange(CounterRow.ToRecords(row.pitching, player.uniqueID, player.cardTID));
            team.batterRecords.AddRange(CounterRow.ToRecords(row.batting, player.uniqueID, player.cardTID));
        }
    }
}
