/*
 * Keeps the user's club and the address and port of its server. Set replaces the club's data in
 * one go, and the small setters change one value each. The server has its own setter, so Set
 * leaves the address as it was, while Reset clears both.
 */
namespace User;

/// <summary>The user's club, and where its server is.</summary>
public sealed class Club
{
    /// <summary>0: in no club.</summary>
    public int clubUID { get; private set; }
    int clubDIV { get; set; }
    public int clubEmblem { get; private set; }
    public int favoriteTeamTID { get; private set; }
    public int joinType { get; private set; }
    public string ipAdress { get; private set; } = "";
    public ushort port { get; private set; }
    public string clubName { get; private set; } = "";
    int exp { get; set; }

    /// <summary>
    /// Follows from clubUID alone, so there is no flag to keep in step.
    /// </summary>
    public bool isJoinClub => clubUID > 0;

    public void Reset()
    {
        Set(0, 0, "", 0, 0, 0, 0);
        SetServerInfo("", 0);
    }

    /// <summary>
    /// The two lists pair up by position, and swapping two ints would still compile. Where a
    /// property has the name of a parameter, this is needed, or the parameter would be assigned to
    /// itself.
    /// </summary>
    public void Set(int clanUID, int clanDIV, string clanName, int favoriteTeamTID, int clanEmblem, int exp, int joinType) =>
        (clubUID, clubDIV, clubName, this.favoriteTeamTID, clubEmblem, this.exp, this.joinType) = (
            clanUID,
            clanDIV,
            clanName,
            favoriteTeamTID,
            clanEmblem,
            exp,
            joinType
        );

    public void SetServerInfo(string ipAdress, ushort port) => (this.ipAdress, this.port) = (ipAdress, port);

    public void SetName(string clubName) => this.clubName = clubName;

    public void SetJoinType(byte joinType) => this.joinType = joinType;

    public void SetFavoriteTeam(int favoriteTeamTID) => this.favoriteTeamTID = favoriteTeamTID;

    public void SetClubEmblem(int clanEmblem) => clubEmblem = clanEmblem;

    public override string ToString() => $"UID({clubUID}), DIV({clubDIV}), Name({clubName}), JoinClan({isJoinClub})";
}
