namespace Market;

public sealed partial class Search
{
    /// <summary>Stands for every grade in a filter.</summary>
    public const int allGrades = -1;

    /// <summary>What a card must be to be found. An empty name or list lets every card pass.</summary>
    public sealed class FilterData
    {
        public static int lowestOVR => (int)GameGlobal.minStatusLimit;
        public static int highestOVR => (int)GameGlobal.maxStatusLimit;

        public string pName { get; private set; } = "";

        /// <summary>Teams, and whole leagues as <see cref="LeagueType"/>.</summary>
        public List<int> lstTeam { get; private set; } = [];

        /// <summary>Values of <see cref="PositionType"/>.</summary>
        public List<int> lstPosition { get; private set; } = [];
        public List<int> lstGrade { get; private set; } = [];
        public int minOVR { get; private set; } = lowestOVR;
        public int maxOVR { get; private set; } = highestOVR;

        /// <summary>Empties the lists in place, and so also for whoever handed them in.</summary>
        public void Reset()
        {
            pName = "";
            lstTeam.Clear();
            lstPosition.Clear();
            lstGrade.Clear();
            SetOVR(lowestOVR, highestOVR);
        }

        public void SetPlayerName(string pName) => this.pName = pName;

        public void SetOVR(int minOVR, int maxOVR) => (this.minOVR, this.maxOVR) = (minOVR, maxOVR);

        public void SetTeamList(List<int> lstTeam) => this.lstTeam = lstTeam;

        public void SetPositionList(List<int> lstPosition) => this.lstPosition = lstPosition;

        public void SetGradeList(List<int> lstCardGrade) => lstGrade = lstCardGrade;
    }

    /// <summary>A card of the catalogue.</summary>
    /// <param name="leagueNo">The league of its team; 0 for a team outside both.</param>
    public sealed record PlayerInfo(PlayerData pData, int leagueNo)
    {
        /// <summary>The overall comes last, since it takes a whole card to know it.</summary>
        public bool FilterPlayer(FilterData? data) =>
            data != null && CheckName(data.pName) && CheckTeam(data) && CheckPosition(data) && CheckCardGrade(data) && CheckOverall(data);

        bool CheckName(string text) =>
            text.Length == 0
            || pData.fullName.Contains(text, StringComparison.OrdinalIgnoreCase)
            || pData.name.Contains(text, StringComparison.OrdinalIgnoreCase)
            || pData.uniformBackName.Contains(text, StringComparison.OrdinalIgnoreCase);

        bool CheckTeam(FilterData data)
        {
            var teams = data.lstTeam;
            if (teams.Count == 0 || Utility.HasBothLeagues(teams) || teams.Contains(pData.teamTID))
                return true;
            return teams.Contains(Utility.ConvertLeagueIdToLeagueType(TeamInfoTBL.GetData(pData.teamTID)?.leagueID ?? 0));
        }

        bool CheckPosition(FilterData data) => data.lstPosition.Count == 0 || data.lstPosition.Exists(Plays);

        bool Plays(int position) =>
            position == pData.mainposition
            || (PositionType)position switch
            {
                PositionType.PITCHER => PlayerBase.Utility.IsPitcherPosition((PlayerPosition)pData.mainposition),
                PositionType.BATTER => PlayerBase.Utility.IsBatterPosition((PlayerPosition)pData.mainposition),
                PositionType.All => true,
                _ => false,
            };

        bool CheckCardGrade(FilterData data) => data.lstGrade is [] or [allGrades] || data.lstGrade.Contains(pData.cardGradeTID);

        bool CheckOverall(FilterData data)
        {
            int overall = Factory.Player.BuildNewCard(pData.cardTID).overall;
            return overall >= data.minOVR && overall <= data.maxOVR;
        }
    }

    readonly List<PlayerInfo> lstInfo = [];
    readonly Dictionary<int, int> cache_TeamTID_LeagueNo = [];

    public Search()
    {
        foreach (int league in TeamInfoTBL.GetLeagueIDs())
        foreach (var team in TeamInfoTBL.GetTeamListByLeagueID(league, true))
            cache_TeamTID_LeagueNo.TryAdd(team.teamTID, league);
        foreach (var row in PlayerTBL.GetDicData().Values)
            lstInfo.Add(new(row, cache_TeamTID_LeagueNo.GetValueOrDefault(row.teamTID)));
    }

    /// <summary>Makes the cards that pass the market's search result, in the order of the card table, and returns their ids.</summary>
    public List<int> SearchPlayer(FilterData data)
    {
        List<int> found = [.. lstInfo.Where(info => info.FilterPlayer(data)).Select(static info => info.pData.cardTID)];
        SetResult(found);
        return found;
    }

    /// <summary>Makes one card the search result.</summary>
    public void SearchPlayer(int playerTID) => SetResult([playerTID]);

    static void SetResult(List<int> cardTIDs)
    {
        var result = MarketManager.Inst.searchPlayerList;
        result.Clear();
        result.AddRange(cardTIDs.ConvertAll(static tID => Factory.Player.BuildNewCard(tID)));
    }
}
