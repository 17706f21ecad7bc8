/*
 * Builds what clients are told of an account from its stored rows. Load makes the login events and
 * Roster the smaller packet about the line-ups; both draw on the same private readers for deck,
 * line-ups, training and potential. Team and AllCards turn such rows into the game's own objects,
 * and Power is computed from Team. Nothing is cached here: rows are queried afresh, while name,
 * balances and the like come from the Account object in memory.
 */
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>What a client is told of an account: the five events after the login, and the roster that others see.</summary>
static class UserData
{
    /// <summary>The absence after which a player counts as returning.</summary>
    public static int comebackAfterSeconds => Days(CommonConfigType.ReturnUser_Define);

    static int Days(CommonConfigType type) => CommonConfigTBL.GetValue(type) * Calendar.secondsPerDay;

    /// <summary>How many rows of training and of potential fit into one packet beside all cards.</summary>
    const int maxTrainings = 900,
        maxPotentials = 1800;

    /// <summary>The five login events. Rows of training and potential that don't fit follow in further player data events.</summary>
    public static List<Event> Load(Db db, Account who)
    {
        var players = Players(db, who.id);
        List<Event> events =
        [
            User(who),
            players,
            Items(db, who.id),
            new E_LOAD_NOTIFYDATA { rows = Notices.Load(db, who.id) },
            new E_LOAD_CRMDATA(),
        ];
        // Each round trims the last player data event to the limits and appends the rest, which is
        // tested next. With 2,000 trainings and 2,000 potentials, the three events carry 900 and
        // 1,800, then 900 and 200, then 200 and 0.
        while (players.trainings.Count > maxTrainings || players.potentials.Count > maxPotentials)
            events.Add(players = SplitOverflow(players));
        return events;
    }

    /// <summary>
    /// Moves the rows past the limits into a new event, which gets no cards, decks or line-ups. The
    /// cut goes by row count, so one card's rows can end up in two events.
    /// </summary>
    static E_LOAD_PLAYERDATA SplitOverflow(E_LOAD_PLAYERDATA from)
    {
        var rest = new E_LOAD_PLAYERDATA
        {
            trainings = [.. from.trainings.Skip(maxTrainings)],
            potentials = [.. from.potentials.Skip(maxPotentials)],
        };
        // The source may be shortened only now; trimming it before the copy above would lose the
        // overflow.
        from.trainings = [.. from.trainings.Take(maxTrainings)];
        from.potentials = [.. from.potentials.Take(maxPotentials)];
        return rest;
    }

    /// <summary>
    /// The level goes out one lower than it is stored, as in the answer to a level-up: a stored 1
    /// is sent as 0.
    /// </summary>
    static E_LOAD_USERDATA User(Account who)
    {
        var (type, seconds) = Period(who);
        return new()
        {
            accountID = who.id,
            accountName = who.name,
            expPoint = who.exp,
            accountLevel = who.level - 1,
            teamTID = who.team,
            nationTID = who.nation,
            inventorySize = who.inventory,
            gold = who.gold,
            cash = who.cash,
            training = who.training,
            potential = who.potential,
            mileage = who.mileage,
            userType = type,
            periodSec = seconds,
            nameChangeCount = who.nameChanges,
            teamChangeCount = who.teamChanges,
            nationChangeCount = who.nationChanges,
            userSetting = who.settings,
            dailySec = Calendar.secondsToNextDay,
        };
    }

    public static (UserType type, int seconds) Period(Account who)
    {
        // Both are the seconds left, negative once the period is over. With a period of 7 days, an
        // account created 2 days ago has 5 days left, or 432,000 seconds.
        long comeback = who.returned + Days(CommonConfigType.ReturnUser_Maintain) - Calendar.now,
            start = who.created + Days(CommonConfigType.NewUser_Maintain) - Calendar.now;
        // Returning wins over new while both periods run; exactly 0 seconds left counts as over.
        if (comeback > 0)
            return (UserType.ComebackUser, (int)comeback);
        if (start > 0)
            return (UserType.NewUser, (int)start);
        return (UserType.None, 0);
    }

    static E_LOAD_PLAYERDATA Players(Db db, int account)
    {
        var (type, enchant) = Deck(db, account);
        return new()
        {
            cards = Cards.All(db, account).ConvertAll(static card => card.ToRow()),
            trainings = Trainings(db, account, true),
            potentials = Potentials(db, account, true),
            decks =
            [
                new()
                {
                    rosterNo = 1,
                    teamDeckTeamTypeID = type,
                    teamDeckEnchantTypeID = enchant,
                },
            ],
            pitchers = Lineup<RosterLineupRow>(db, account, 0),
            battersWithDH = Lineup<RosterLineupRow>(db, account, 1),
            battersWithoutDH = Lineup<RosterLineupRow>(db, account, 2),
        };
    }

    /// <summary>
    /// Counts are read as long but sent as int, so 3,000,000,000 goes out as 2,147,483,647 while
    /// the stored count stays. Money isn't among these rows; User sends it.
    /// </summary>
    static E_LOAD_ITEMDATA Items(Db db, int account) =>
        new()
        {
            items = db.All(
                $"SELECT item, count FROM item WHERE account = {account}",
                r => new ItemRow(r.Int(), (int)Math.Min(r.Long(), int.MaxValue))
            ),
        };

    /// <summary>
    /// Gives only the cards in a line-up, each once even if it stands in several lists. The null
    /// card of an empty slot matches no uid in the IN test.
    /// </summary>
    public static A_USER_ROSTER_INFO Roster(Db db, Account who)
    {
        var (type, enchant) = Deck(db, who.id);
        return new()
        {
            accountID = who.id,
            accountName = who.name,
            teamTID = who.team,
            nationTID = who.nation,
            expPoint = who.exp,
            teamDeckTeamTypeID = type,
            teamDeckEnchantTypeID = enchant,
            cards = db.All(
                $"""
                SELECT uid, card, enchant, grade FROM card
                WHERE account = {who.id} AND uid IN (SELECT card FROM lineup WHERE account = {who.id}) ORDER BY uid
                """,
                r => new RosterCardRow
                {
                    cardUID = r.Long(),
                    cardTID = r.Int(),
                    enchant = r.Int(),
                    potentialGrade = r.Int(),
                }
            ),
            trainings = Trainings(db, who.id, false),
            potentials = Potentials(db, who.id, false),
            pitchers = Lineup<LineupRow>(db, who.id, 0),
            battersWithDH = Lineup<LineupRow>(db, who.id, 1),
            battersWithoutDH = Lineup<LineupRow>(db, who.id, 2),
        };
    }

    /// <summary>An account's line-ups with all their growth, for the game's own rules.</summary>
    public static User.Team Team(Db db, Account who)
    {
        var info = new UserTeamInfo();
        Roster(db, who).ApplyTo(info);
        return info.team;
    }

    /// <summary>All of an account's cards with their growth, also those outside the line-ups.</summary>
    public static User.Team.Players AllCards(Db db, Account who)
    {
        var players = new User.Team.Players(who.inventory);
        foreach (var row in Cards.All(db, who.id))
        {
            // BuildCard can give null; such a card gets no enchant or grade.
            var card = players.BuildCard(row.uid, row.cardTID);
            card?.SetEnchant(row.enchant);
            card?.SetPotentialGrade(row.grade);
        }
        // Comes after the cards are built, because these rows name their card only by uid.
        Trainings(db, who.id, true).ForEach(row => row.Apply(players));
        Potentials(db, who.id, true).ForEach(row => row.Apply(players));
        return players;
    }

    /// <summary>
    /// Reads the whole roster anew with seven queries, so keep the result if it is needed
    /// repeatedly.
    /// </summary>
    public static int Power(Db db, Account who) => Manage.Power.Utility.GetTeamPower(Team(db, who).roster.GetLineupPlayers());

    static (int type, int enchant) Deck(Db db, int account) =>
        db.One($"SELECT type, enchant FROM deck WHERE account = {account}", r => (r.Int(), r.Int()));

    /// <summary>
    /// The list is 0 for pitchers, 1 for batters with DH and 2 for batters without. T only chooses
    /// the row type; the query is the same. An empty slot comes out as card 0.
    /// </summary>
    static List<T> Lineup<T>(Db db, int account, int list)
        where T : LineupRow, new() =>
        db.All(
            $"SELECT ifnull(card, 0), slot, position FROM lineup WHERE account = {account} AND list = {list} ORDER BY slot",
            r => new T
            {
                nCardUID = r.Long(),
                btLineUpIndex = r.Int(),
                btLineUpPosition = (PlayerPosition)r.Int(),
            }
        );

    /// <param name="all">False: only of the cards in the line-ups.</param>
    static List<TrainingRow> Trainings(Db db, int account, bool all) =>
        db.All(
            $"""
            SELECT uid, step, state, stats FROM training JOIN card ON uid = training.card
            WHERE account = {account} AND ({all} OR uid IN (SELECT card FROM lineup WHERE account = {account})) ORDER BY uid, step
            """,
            r => new TrainingRow
            {
                cardUID = r.Long(),
                noStep = r.Int(),
                state = (PlayerBase.Training.State)r.Int(),
                stats = [.. r.Bytes().Chunk(2).Select(static pair => (pair[0], pair[1]))],
            }
        );

    /// <summary>
    /// The join ties each row to its account through the card. When all is true the OR accepts
    /// every card of the account, so the line-ups don't matter.
    /// </summary>
    static List<PotentialRow> Potentials(Db db, int account, bool all) =>
        db.All(
            $"""
            SELECT uid, stat, step, most FROM potential JOIN card ON uid = potential.card
            WHERE account = {account} AND ({all} OR uid IN (SELECT card FROM lineup WHERE account = {account})) ORDER BY uid, stat
            """,
            r => new PotentialRow
            {
                cardUID = r.Long(),
                type = (PlayerStat)r.Int(),
                curStep = r.Int(),
                maxStep = r.Int(),
            }
        );
}
