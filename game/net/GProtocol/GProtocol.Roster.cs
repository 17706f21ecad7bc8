/*
 * Fetches the team of any user by key and rebuilds it as a UserTeamInfo. The request goes out with
 * the key; on an OK answer ApplyTo writes the account, then the cards, then what depends on the
 * cards: trainings, potentials and line-ups. The target belongs to the caller and may be used
 * again for the next user.
 */
namespace Net;

/// <summary>Another user's team.</summary>
partial class GProtocol
{
    public struct RosterCardRow : IFields
    {
        public long cardUID;
        public int cardTID,
            enchant,
            potentialGrade;

        /// <summary>
        /// enchant and potentialGrade are int in memory but travel as a byte, so only 0 to 255 can
        /// arrive.
        /// </summary>
        public void Fields(Wire w) => w.Long(ref cardUID).Int(ref cardTID).Byte(ref enchant).Byte(ref potentialGrade);
    }

    public sealed class R_USER_ROSTER_INFO : SafeRequest<A_USER_ROSTER_INFO>
    {
        public int nUserKey;

        public override void Fields(Wire w) => w.Int(ref nUserKey);
    }

    public sealed class A_USER_ROSTER_INFO : Answer
    {
        public int accountID;
        public string accountName = "";
        public int teamTID,
            nationTID;
        public long expPoint;
        public byte rosterNo = 1;
        public int teamDeckTeamTypeID,
            teamDeckEnchantTypeID;
        public List<RosterCardRow> cards = [];
        public List<TrainingRow> trainings = [];
        public List<PotentialRow> potentials = [];
        public List<LineupRow> pitchers = [],
            battersWithDH = [],
            battersWithoutDH = [];

        public override void Fields(Wire w) =>
            w.Int(ref accountID)
                .Text(ref accountName)
                .Int(ref teamTID)
                .Int(ref nationTID)
                .Long(ref expPoint)
                .Byte(ref rosterNo)
                .Int(ref teamDeckTeamTypeID)
                .Int(ref teamDeckEnchantTypeID)
                .LongList(ref cards)
                .LongList(ref trainings)
                .LongList(ref potentials)
                .List(ref pitchers)
                .List(ref battersWithDH)
                .List(ref battersWithoutDH);

        public void ApplyTo(UserTeamInfo info)
        {
            var team = info.team;
            info.SetAccount(accountID, accountName, nationTID, expPoint);
            info.SetTeamTID(teamTID);
            // The target may still hold the team of an earlier look-up, so its cards go before the
            // new ones are built.
            team.players.Cleanup();
            team.roster.ApplyTeamDecks(teamDeckTeamTypeID, teamDeckEnchantTypeID);
            foreach (var row in cards)
            {
                // A card that can't be built is left out, and the rest of the team still loads.
                if (team.players.BuildCard(row.cardUID, row.cardTID) is not { } card)
                    continue;
                card.SetEnchant(row.enchant);
                card.SetPotentialGrade(row.potentialGrade);
            }
            // Has to follow the loop above, since trainings and potentials are applied to the
            // players built there.
            trainings.ForEach(row => row.Apply(team.players));
            potentials.ForEach(row => row.Apply(team.players));
            // The first flag separates the two batting orders: true for the one with a designated
            // hitter, false for the one without. Pitchers are passed with true.
            pitchers.ForEach(row => row.Apply(team, true, false));
            battersWithDH.ForEach(row => row.Apply(team, true, false));
            battersWithoutDH.ForEach(row => row.Apply(team, false, false));
            // Runs last, when cards and line-ups are all in place.
            team.roster.RefreshTeamDecks();
        }
    }

    public static Result OnSend_R_USER_ROSTER_INFO(int nUserKey) => Send(new R_USER_ROSTER_INFO { nUserKey = nUserKey });

    public static Result OnRecv_A_USER_ROSTER_INFO(PacketReader reader, ref UserTeamInfo? userInfo)
    {
        var result = Recv(reader, out A_USER_ROSTER_INFO a);
        if (!result.isOK)
            return result;
        // This userInfo is the caller's and hides the member of the same name, so the user's own
        // account is not touched. A null is replaced by a new object only after an OK result; an
        // existing object is refilled in place.
        a.ApplyTo(userInfo ??= new());
        return result;
    }
}
