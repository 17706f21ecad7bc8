/*
 * Handles how a player gets into and out of a club: direct entry, applications and their answers,
 * and leaving. An application is a clubApplication row; it ends when the player withdraws it, the
 * club refuses it, or Admit takes him into some club and deletes all his rows. Obstacle holds the
 * entry conditions, shared by the request itself and by the automatic pick, so both agree on which
 * clubs are possible.
 */
using Club;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Applying to a club, answering applications, and leaving, on the game server.</summary>
sealed class ClubJoining : ClubHandlers
{
    /// <summary>
    /// Membership is added to the login's own events because TellMembership skips an account that
    /// is just signing in.
    /// </summary>
    protected internal override void OnLogin(List<Event> events)
    {
        if (StoredClub.Of(db, me.id) is { } club)
            events.Add(Membership(club, connection));
    }

    /// <summary>An open club takes the user at once; any other keeps his application.</summary>
    public A_CLUB_REQUEST R_CLUB_REQUEST(R_CLUB_REQUEST m)
    {
        RequireNoClub();
        var club = StoredClub.Load(db, m.nClubUID) ?? throw Refuse(ClubResult.NotFound);
        if (Obstacle(club) is { } reason)
            throw Refuse(reason);
        if (club.joinType == JoinType.Free)
            Admit(club.id, me);
        else
        {
            // Nothing is pushed to the club; its officers see the row when they ask for the list.
            // A computer master never asks, so a timer answers after answerSeconds.
            db.Run($"INSERT INTO clubApplication VALUES ({club.id}, {me.id}, {now})");
            if (club.master.computer)
                Feature<ComputerClubs>().CatchUpLater(me.id, ComputerClubs.answerSeconds);
        }
        return new() { nClubUID = club.id };
    }

    /// <summary>Why the user can't ask this club now; null when he can.</summary>
    ClubResult? Obstacle(StoredClub club)
    {
        if (club.joinType == JoinType.Impossible)
            return ClubResult.Closed;
        if (db.Any($"SELECT 1 FROM clubBan WHERE club = {club.id} AND account = {me.id} AND ends > {now}"))
            return ClubResult.Expelled;
        if (club.freeSeats <= 0)
            return ClubResult.ClubFull;
        // An open club stores no application, so the limits on applications below don't apply to
        // it.
        if (club.joinType == JoinType.Free)
            return null;
        var appliedTo = AppliedTo();
        if (appliedTo.Contains(club.id))
            return ClubResult.AlreadyApplied;
        if (appliedTo.Count >= ClubDefineTBL.GetValue(ClubDefineType.eCD_APPLY_JOIN_MAX))
            return ClubResult.TooManyApplications;
        return Applicants(club).Count >= ClubDefineTBL.GetValue(ClubDefineType.eCD_MAX_SIGNUP) ? ClubResult.TooManyApplicants : null;
    }

    List<int> AppliedTo() => db.All($"SELECT club FROM clubApplication WHERE account = {me.id} ORDER BY sent, club", r => r.Int());

    /// <summary>Picks an open club if there is one, and of those the one whose teams are most like the user's.</summary>
    public A_CLUB_AUTO_JOIN R_CLUB_AUTO_JOIN(R_CLUB_AUTO_JOIN m)
    {
        RequireNoClub();
        ComputerClubs.CreateIfMissing(db);
        int power = UserData.Power(db, me);
        // Free is the lowest valid join type, so sorting by type puts open clubs first. Strength
        // is compared per member: a club of power 900 with 9 members averages 100, which is 30
        // away from a user of 130. Only the id is returned; joining takes a separate request.
        var best = StoredClub
            .All(db)
            .Where(club => Obstacle(club) == null)
            .OrderBy(static club => club.joinType)
            .ThenBy(club => Math.Abs(club.power / club.members.Count - power))
            .FirstOrDefault();
        return new() { nClubUID = best?.id ?? throw Refuse(ClubResult.NotFound) };
    }

    /// <summary>Also succeeds when the club has refused meanwhile: either way the application is gone.</summary>
    public A_CLUB_REQUEST_CANCEL R_CLUB_REQUEST_CANCEL(R_CLUB_REQUEST_CANCEL m)
    {
        RequireNoClub();
        if (StoredClub.Load(db, m.nClubUID) is { } club)
            Withdraw(club, me.id);
        return new() { nClubUID = m.nClubUID };
    }

    public A_USER_CLUBREQUEST_LIST R_USER_CLUBREQUEST_LIST(R_USER_CLUBREQUEST_LIST m) =>
        new() { clubs = AppliedTo().ConvertAll(id => StoredClub.Load(db, id)!.ToRow<RequestedClubRow>(me)) };

    public A_CLUB_REQUEST_LIST R_CLUB_REQUEST_LIST(R_CLUB_REQUEST_LIST m) =>
        new() { applicants = Applicants(MyClub(Authority.Join_Admission)).ConvertAll(id => ApplicantRow(Who(id))) };

    ClubApplicantRow ApplicantRow(Account who)
    {
        // Experience is capped to fit the row's int: 3,000,000,000 is sent as 2,147,483,647.
        var row = UserRow<ClubApplicantRow>(who);
        (row.nTeamID, row.nExp) = (who.team, (int)Math.Min(who.exp, int.MaxValue));
        return row;
    }

    public A_CLUB_ACCEPT R_CLUB_ACCEPT(R_CLUB_ACCEPT m)
    {
        var club = MyClub(Authority.Join_Admission);
        // The application may have vanished since the list was shown, withdrawn by the player or
        // deleted when another club admitted him.
        if (!Applicants(club).Contains(m.nUserKey))
            throw Refuse(ClubResult.Gone);
        if (club.freeSeats <= 0)
            throw Refuse(ClubResult.ClubFull);
        Admit(club.id, Who(m.nUserKey));
        return new() { nUserKey = m.nUserKey };
    }

    public A_CLUB_REFUSE R_CLUB_REFUSE(R_CLUB_REFUSE m)
    {
        // Deleting a row that is already gone does nothing, so repeating a refusal succeeds.
        Withdraw(MyClub(Authority.Join_Admission), m.nUserKey);
        return new() { nUserKey = m.nUserKey };
    }

    internal void Withdraw(StoredClub club, int account)
    {
        db.Run($"DELETE FROM clubApplication WHERE club = {club.id} AND account = {account}");
    }

    /// <summary>A master who leaves dissolves the club; to keep it he hands it over first.</summary>
    public A_CLUB_EXIT R_CLUB_EXIT(R_CLUB_EXIT m)
    {
        var club = MyClub();
        if (club.master.id == me.id)
        {
            db.Run($"DELETE FROM club WHERE id = {club.id}");
            // The member list was loaded before the delete, so everyone in it, the master
            // included, can still be told.
            club.members.ForEach(Dismiss);
        }
        else
            Remove(club, club.Member(me.id)!);
        return new();
    }
}
