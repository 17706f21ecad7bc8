/*
 * Holds one club: its row from the team table, the cards it owns and the roster that plays.
 * Players has the list of owned cards, while Roster keeps its own references in slots, so adding
 * or removing a card in one does not change the other. Until SetTeamTID finds a row, teamTID is -1
 * and isWithDH is true. Reset empties the same objects in place, so references to players and
 * roster remain usable.
 */
namespace User;

/// <summary>A user's club: its cards, and the roster that plays.</summary>
public sealed partial class Team
{
    public TeamInfoData? team { get; private set; }
    readonly Rotation rotation = new();
    public readonly Players players = new(LineupCountDefine.TotalCount);
    public readonly Roster roster;

    public Team() => roster = new(1);

    public int teamTID => team?.teamTID ?? -1;
    public bool isCreated => team != null;
    public bool isWithDH => team?.isWithDH ?? true;
    public int playerCount => players.cardCount;

    public void Reset()
    {
        team = null;
        rotation.Cleanup();
        players.Cleanup();
        // The slots hold their cards apart from players and must be cleared on their own; this
        // also tells each card that it leaves the roster.
        roster.ClearLineup();
    }

    void SetTeam(TeamInfoData? row)
    {
        // A missing row is stored too, so a failed lookup leaves isCreated false even when a team
        // was set before.
        team = row;
        if (row == null)
            Log.Break("[TEAM] team setting failed!");
    }

    public void SetTeamTID(int teamTID) => SetTeam(TeamInfoTBL.GetData(teamTID));

    public override string ToString() => $"User Team : TID({teamTID}), Players({playerCount})";

    /// <summary>Who starts as pitcher, by the kind of game.</summary>
    sealed class Rotation
    {
        sealed class Unit(GameMode mode)
        {
            public readonly GameMode mode = mode;
            public int starter { get; private set; }

            public void SetStarter(int index) => starter = index;

            public void Reset() => starter = 0;
        }

        readonly List<Unit> lstStater = new(5);

        Unit? Find(GameMode mode) => lstStater.Find(u => u.mode == mode);

        public void SetStarter(GameMode mode, int index)
        {
            // The first call for a mode adds its unit and later calls change that one, so each
            // mode has a single entry.
            var unit = Find(mode);
            if (unit == null)
                lstStater.Add(unit = new(mode));
            unit.SetStarter(index);
        }

        /// <summary>
        /// The units stay in the list with starter 0, the same answer that GetStarter gives for a
        /// mode without a unit.
        /// </summary>
        public void Cleanup() => lstStater.ForEach(static u => u.Reset());

        // Nothing in the game uses this.
        public int GetStarter(GameMode mode) => Find(mode)?.starter ?? 0;
    }

    /// <summary>The cards that the user owns, in the order in which they came.</summary>
    public sealed class Players(int capacity)
    {
        readonly List<PlayerBase> cards = new(Math.Max(2, capacity));

        public int cardCount => cards.Count;
        public PlayerBase this[int index] => cards[index];

        public void Cleanup() => cards.Clear();

        public bool AddCard(PlayerBase? card)
        {
            if (card == null)
                return false;
            // Keeps each uid in the list once. The new card goes to the end: adding 5 again to 5,
            // 6, 7 gives 6, 7, 5.
            Replace(card.cardUID);
            cards.Add(card);
            return true;
        }

        public PlayerBase? BuildCard(long uID, int tID)
        {
            // The card that had this uid is removed before the build, whether or not the build
            // succeeds.
            Replace(uID);
            var card = Factory.Player.BuildNewCard(uID, tID);
            // A build counts as failed when the card has no playerData; such a card does not enter
            // the list.
            if (card.playerData == null)
            {
                Log.Break("[CARD] build is failed! : uID({0}), tID({1})", uID, tID);
                return null;
            }
            cards.Add(card);
            return card;
        }

        void Replace(long uID)
        {
            if (RemoveCard(uID) is { } old)
                Log.Error("[CARD] card is exists! : DELETE {0}", old);
        }

        /// <summary>
        /// Gives back the removed card, or null when there was none, which tells Replace whether to
        /// log. A roster slot that holds the card keeps it.
        /// </summary>
        public PlayerBase? RemoveCard(long uID)
        {
            var card = FindCard(uID);
            if (card != null)
                cards.Remove(card);
            return card;
        }

        public PlayerBase? FindCard(long uID) => cards.Find(c => c.cardUID == uID);

        /// <summary>
        /// The result is a copy, so sorting or changing it leaves the order of the owned cards
        /// alone.
        /// </summary>
        public List<PlayerBase> GetPlayers() => [.. cards];

        public List<PlayerBase> GetBatters() => cards.FindAll(static c => !c.isPitcher);

        public List<PlayerBase> GetPitchers() => cards.FindAll(static c => c.isPitcher);

        public List<PlayerBase> GetRosterPlayers() => cards.FindAll(static c => c.isIncludeRoster);

        public List<PlayerBase> GetRosterBatters() => cards.FindAll(static c => c.isIncludeRoster && !c.isPitcher);

        public List<PlayerBase> GetNonRosterPlayers() => cards.FindAll(static c => !c.isIncludeRoster);

        // Nothing in the game uses these.
        public PlayerBase? FindCardByTID(int tID) => cards.Find(c => c.cardTID == tID);

        public List<PlayerBase> GetRosterPitchers() => cards.FindAll(static c => c.isIncludeRoster && c.isPitcher);

        public List<PlayerBase> GetNonRostetBatters() => cards.FindAll(static c => !c.isIncludeRoster && !c.isPitcher);

        public List<PlayerBase> GetNonRosterPitchers() => cards.FindAll(static c => !c.isIncludeRoster && c.isPitcher);
    }
}
