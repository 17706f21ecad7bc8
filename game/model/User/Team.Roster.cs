/*
 * Keeps which card plays where: one array of slots for the pitching staff and two for the batters.
 * ApplyLineup puts cards into slots, AdjustLineup and ClearLineup change or empty them, and
 * PlayerLineupInfo.Apply tells the old card and the new one. The getters that return cards end in
 * Read, which writes the slot's index and position into the card itself. One card object can stand
 * in several slots, so what it says of its place comes from the last read.
 */
namespace User;

partial class Team
{
    /// <summary>The staff and the two batting line-ups, with and without a designated hitter.</summary>
    public sealed class Roster
    {
        /// <summary>A place in a line-up, with its card or empty.</summary>
        public sealed class PlayerLineupInfo(int index)
        {
            public readonly int index = index;
            public PlayerPosition position { get; private set; } = PlayerPosition.None;
            public PlayerBase? playerBase { get; private set; }
            /// <summary>
            /// An empty slot answers 0, so a search by uid needs the uid of a real card: 0 would
            /// match the empty slots.
            /// </summary>
            public long playerUID => playerBase?.cardUID ?? 0;

            /// <summary>
            /// The position stays when the card changes. An emptied DH slot is therefore still
            /// known as DH, and Read can let a pitcher bat there.
            /// </summary>
            public void Apply(PlayerBase? card) => Apply(position, card);

            public void Apply(PlayerPosition pos, PlayerBase? card)
            {
                // The old card is told first. When the same card is put into its slot again, it
                // ends as active and not as removed.
                playerBase?.OnRemoveRoster();
                (position, playerBase) = (pos, card);
                card?.OnActiveRoster();
            }

            public void Clear() => Apply(null);
        }

        readonly int rosterNo;

        public readonly PlayerLineupInfo[] lineupPitchers = Slots(LineupCountDefine.TotalPitcherCount),
            lineupBattersDHo = Slots(LineupCountDefine.TotalBatterCount),
            lineupBattersDHx = Slots(LineupCountDefine.TotalBatterCountEx);
        public readonly List<int> teamDecks = [];

        string rosterName { get; set; }

        /// <summary>0: the club's own uniform.</summary>
        public int uniformItemID { get; private set; }

        public Roster(int rosterNo) => (this.rosterNo, rosterName) = (rosterNo, rosterNo.ToString());

        /// <summary>
        /// A slot's index equals its place in the array, and Read copies it into the card. The
        /// lambda makes a separate object for each slot.
        /// </summary>
        static PlayerLineupInfo[] Slots(int n) => [.. Enumerable.Range(0, n).Select(static i => new PlayerLineupInfo(i))];

        /// <summary>
        /// Builds a new sequence on each call, but over the same slot objects, so changes made
        /// through it reach the line-ups.
        /// </summary>
        IEnumerable<PlayerLineupInfo> all => [.. lineupPitchers, .. lineupBattersDHo, .. lineupBattersDHx];

        /// <summary>
        /// Only stores the decks; RefreshTeamDecks hands the list to the cards. Ids of zero or less
        /// are dropped: 3, 0, 7 leaves 3 and 7.
        /// </summary>
        public void ApplyTeamDecks(params int[] decks)
        {
            teamDecks.Clear();
            teamDecks.AddRange(decks.Where(static d => d > 0));
        }

        public void RefreshTeamDecks()
        {
            // The line-up without a designated hitter holds the same cards.
            foreach (var slot in lineupPitchers.Concat(lineupBattersDHo))
                slot.playerBase?.SetTeamDecks(teamDecks);
        }

        public void RefreshStats() => RefreshTeamDecks();

        /// <summary>Puts a card into a slot; within its line-up it moves there. Pitchers go to the staff, whatever the flag.</summary>
        public void ApplyLineup(int idx, PlayerPosition pos, PlayerBase? card, bool isWithDH, bool log)
        {
            var lineup =
                PlayerBase.Utility.IsPitcherPosition(pos) ? lineupPitchers
                : isWithDH ? lineupBattersDHo
                : lineupBattersDHx;
            // The limit is that of the line-up chosen above. The check comes before any slot is
            // touched, so a bad index changes nothing.
            if (idx < 0 || idx >= lineup.Length)
            {
                Log.Error(
                    "[ROSTER] player is error! : [{0:D2}/{1}], {2}, {3}",
                    idx,
                    pos,
                    isWithDH ? "With.DH" : "Non.DH",
                    card?.ToString() ?? "CARD( 0, null )"
                );
                return;
            }
            // The card's old slot is emptied before the new one is filled; in the other order this
            // loop would clear the new slot too. Only the chosen line-up is searched, so a card
            // can stand in both batting line-ups. Cards are not swapped: when A moves from slot 2
            // to slot 5, where B stood, slot 2 is empty and B has left slot 5.
            if (card is { isIncludeRoster: true })
                foreach (var slot in lineup)
                    if (slot.playerUID == card.cardUID)
                        slot.Clear();
            lineup[idx].Apply(pos, card);
        }

        public void ClearLineup()
        {
            foreach (var slot in all)
                slot.Clear();
        }

        /// <summary>Puts a card wherever another one was.</summary>
        public void AdjustLineup(uint uOrgID, PlayerBase? card)
        {
            // The loop does not stop at the first match, as a card can stand in both batting
            // line-ups. Each slot keeps its position, and a null card empties it.
            foreach (var slot in all)
                if (slot.playerUID == uOrgID)
                    slot.Apply(card);
        }

        /// <summary>True when a card of this real player has a place, whichever card it is.</summary>
        public bool IsDuplicate(int uPlayerTID) => all.Any(slot => slot.playerBase?.uPlayerID == uPlayerTID);

        /// <summary>
        /// The line-up without a designated hitter is left out, so that a card in both is counted
        /// once. Empty slots add 0.
        /// </summary>
        public long GetTotalPrice() => lineupPitchers.Concat(lineupBattersDHo).Sum(static slot => slot.playerBase?.price ?? 0);

        // Reading a place tells its card where it plays. The starter is the pitcher of the day, -1 for none.

        public List<PlayerBase> GetLineupPitchers() => Cards(lineupPitchers, true, -1);

        public List<PlayerBase> GetLineupBatters() => Cards(lineupBattersDHo, false, -1);

        /// <summary>
        /// An empty DH slot is filled by the pitcher in staff slot starter, if there is one.
        /// </summary>
        public List<PlayerBase> GetLineupBatters(int starter) => Cards(lineupBattersDHx, false, starter);

        /// <summary>
        /// The index must lie inside the line-up, or the array access throws. An empty DH slot
        /// gives null here, because -1 names no pitcher.
        /// </summary>
        public PlayerBase? GetLineupBatterByIndex(int index) => Read(lineupBattersDHo[index], false, -1);

        public PlayerBase? GetLineupBatterByIndex(int index, int starter) => Read(lineupBattersDHx[index], false, starter);

        /// <summary>
        /// Starter 0 lets the pitcher of staff slot 0 keep the batting place he has, while any
        /// other pitcher loses his.
        /// </summary>
        public PlayerBase? GetLineupPitcher(uint uID) => Read(Of(lineupPitchers, uID), true, 0);

        public PlayerBase? GetLineupBatter(uint uID) => Read(Of(lineupBattersDHo, uID), false, 0);

        public PlayerBase? GetLineupBatter(uint uID, int starter) => Read(Of(lineupBattersDHx, uID), false, starter);

        public List<PlayerBase> GetLineupPlayers() => Whole(lineupBattersDHo, -1);

        public List<PlayerBase> GetLineupPlayers(int starter) => Whole(lineupBattersDHx, starter);

        static PlayerLineupInfo? Of(PlayerLineupInfo[] lineup, uint uID) => Array.Find(lineup, slot => slot.playerUID == uID);

        /// <summary>
        /// Slots without a card are dropped, so a place in the result need not equal the slot
        /// index; the index written into the card does.
        /// </summary>
        List<PlayerBase> Cards(PlayerLineupInfo[] lineup, bool isPitcher, int starter) =>
            [.. lineup.Select(slot => Read(slot, isPitcher, starter)).OfType<PlayerBase>()];

        List<PlayerBase> Whole(PlayerLineupInfo[] batters, int starter)
        {
            // The staff has to be read first, since that clears each pitcher's batting place and
            // the batters' read then sets it again for the one who bats. With starter 2 and an
            // empty DH slot, pitcher 2 comes back among the batters with pitcherIndex 2, so the
            // filter leaves him out.
            var players = GetLineupPitchers();
            // The pitcher who bats stands in the list already.
            players.AddRange(
                Cards(batters, false, starter).Where(static c => c.pitcherIndex is < 0 or >= LineupCountDefine.TotalPitcherCount)
            );
            return players;
        }

        PlayerBase? Read(PlayerLineupInfo? slot, bool isPitcher, int starter)
        {
            // A uid that has no slot arrives here as null and gives null without a log.
            if (slot == null)
                return null;
            var card = slot.playerBase;
            if (card == null)
            {
                // Among empty slots only a batter's DH slot is a normal case; the others are
                // logged.
                if (isPitcher || slot.position != PlayerPosition.DH)
                {
                    Log.Break(
                        "[ROESTER({0})] player isn't exitst! ({1:D2}, {2}, {3})",
                        rosterNo,
                        slot.index,
                        slot.position,
                        isPitcher ? "Pitcher" : "Batter"
                    );
                    return null;
                }
                // Without a starter in range, or with his staff slot empty, the DH slot simply has
                // no card.
                if (starter is < 0 or >= LineupCountDefine.PitcherLineupCount || lineupPitchers[starter].playerBase is not { } pitcher)
                    return null;
                card = pitcher;
                // The index is set to starter so that the comparison further down holds and the
                // pitcher keeps both of his places.
                card.SetPitcherIndex(starter);
                card.SetPitcherPosition(lineupPitchers[starter].position);
            }
            if (isPitcher)
            {
                card.SetPitcherIndex(slot.index);
                card.SetPitcherPosition(slot.position);
            }
            else
            {
                card.SetBatterIndex(slot.index);
                card.SetBatterPosition(slot.position);
            }
            // A card whose pitcherIndex is the starter keeps both roles; any other loses the role
            // that was not read. When the staff is read with -1, no slot index matches, so each
            // pitcher's batting place is cleared.
            if (card.pitcherIndex == starter)
                return card;
            if (isPitcher)
            {
                card.SetBatterIndex(-1);
                card.SetBatterPosition(PlayerPosition.None);
            }
            else
            {
                card.SetPitcherIndex(-1);
                card.SetPitcherPosition(PlayerPosition.None);
            }
            return card;
        }

        // Nothing in the game uses these.
        public bool isTeamUniformValid => uniformItemID > 0;

        public void ApplyRosterName(string name) => rosterName = name;

        public void ApplyTeamUniform(int uniformItemID) => this.uniformItemID = uniformItemID;

        public PlayerBase? GetLineupPitcherByIndex(int index) => Read(lineupPitchers[index], true, -1);
    }
}
