namespace Season;

partial class PostSeason
{
    /// <summary>What a team has clinched: Z the top seed, Y one of the top two, W a place.</summary>
    public enum Tag
    {
        None,
        Z,
        Y,
        W,
    }

    /// <summary>The race for one league's places: the first three of each division with their seeds and tags.</summary>
    public sealed class EntryTeams(int league, int divCount)
    {
        const int candidatesPerDivision = 3,
            divisionWinner = 1,
            contender = 2;

        sealed class Team(TeamRankInfo info, int step)
        {
            public readonly TeamRankInfo info = info;

            /// <summary>1 for a team that has won its division, else 2.</summary>
            public readonly int step = step;
            public int seed { get; internal set; }
            public Tag tag { get; internal set; }

            /// <summary>Never 0 for two teams, so that the screens and the server give the same seeds.</summary>
            public static int Compare(Team left, Team right) =>
                left.step != right.step ? left.step.CompareTo(right.step) : TeamRankInfo.CompareByGameRecordsEx(left.info, right.info);

            public override string ToString() => $"Seed({seed}), {tag}, Step({step}), {info}";
        }

        public readonly int league = league;
        readonly int divCount = divCount;
        readonly List<Team> teams = new(divCount * candidatesPerDivision);

        public bool Refresh(SeasonManager sMgr) => Refresh(sMgr, sMgr.seriesType > Series.PennantRace);

        bool Refresh(SeasonManager sMgr, bool isFinish) => RefreshRanking(sMgr.teamRanking, isFinish);

        /// <summary>The first team can no longer be caught by the second.</summary>
        bool IsDecidedRanking(TeamRankInfo topRank, TeamRankInfo nextRank)
        {
            float lead = Utility.CulcSeasonGameBehind(topRank, nextRank);
            return lead > 0 && (Utility.GetRemainMatchCount(topRank) + Utility.GetRemainMatchCount(nextRank)) * 0.5f < lead;
        }

        public bool RefreshRanking(TeamRankingEx teamRanking, bool isFinal)
        {
            teams.Clear();
            for (int division = 1; division <= divCount; division++)
            {
                if (teamRanking.GetRanking(league, division)?.teamRanks is not [var first, var second, var third, ..])
                {
                    teams.Clear();
                    return false;
                }
                teams.Add(new(first, isFinal || IsDecidedRanking(first, second) ? divisionWinner : contender));
                teams.Add(new(second, contender));
                teams.Add(new(third, contender));
            }
            teams.Sort(Team.Compare);
            for (int i = 0; i < teams.Count; i++)
                teams[i].seed = i + 1;

            if (isFinal)
            {
                foreach (var team in teams)
                    team.tag = GetTag(team.seed);
                return true;
            }
            LowerUndecidedSeeds();
            List<List<TeamRankInfo>> divisions =
            [
                .. Enumerable.Range(1, divCount).Select(division => teamRanking.GetRanking(league, division)!.teamRanks),
            ];
            foreach (var team in teams)
                team.tag = GetTag(GetWorstSeed(team.info, divisions));
            return true;
        }

        static Tag GetTag(int seed) =>
            seed switch
            {
                1 => Tag.Z,
                2 => Tag.Y,
                <= Config.psEntryTeamCount => Tag.W,
                _ => Tag.None,
            };

        /// <summary>A team that can still be caught counts at the seed that it could drop to.</summary>
        void LowerUndecidedSeeds()
        {
            var anchor = teams[^1];
            for (int i = teams.Count - 2; i >= 0; i--)
            {
                if (teams[i].step != anchor.step || IsDecidedRanking(teams[i].info, anchor.info))
                    anchor = teams[i];
                else
                    teams[i].seed = anchor.seed;
            }
        }

        /// <summary>The seed that a team ends with if every team that can still catch it does. Without a place it is out of range.</summary>
        int GetWorstSeed(TeamRankInfo team, List<List<TeamRankInfo>> divisions)
        {
            int[] rivals = [.. divisions.Select(division => division.Count(other => other != team && !IsDecidedRanking(team, other)))];
            int ownRivals = rivals[team.division - 1];
            if (ownRivals == 0)
                return 1 + rivals.Count(static count => count > 0);
            if (ownRivals >= candidatesPerDivision)
                return int.MaxValue;
            // A division whose teams are all behind still sends its winner, who is seeded first.
            return 1 + rivals.Sum(static count => Math.Clamp(count, 1, candidatesPerDivision));
        }

        public int GetSeedNo(int teamTID) => teams.Find(team => team.info.teamTID == teamTID)?.seed ?? 0;

        public Tag GetEntryTag(int teamTID) => teams.Find(team => team.info.teamTID == teamTID)?.tag ?? Tag.None;

        public int GetSeedTeamTID(int seedNo) => teams.Find(team => team.seed == seedNo)?.info.teamTID ?? 0;
    }

    /// <summary>The races of the leagues that a screen has asked for.</summary>
    public sealed class EntryTeamsEx(int capacity)
    {
        readonly List<EntryTeams> lstLeague = new(Math.Max(1, capacity));

        EntryTeams? Find(int league) => lstLeague.Find(entries => entries.league == league);

        public void Cleanup() => lstLeague.Clear();

        public bool IsValid(int league) => Find(league) != null;

        public bool Refresh(SeasonManager sMgr, int league)
        {
            if (!IsValid(league))
                lstLeague.Add(new(league, Config.divisionCount));
            return Find(league)!.Refresh(sMgr);
        }

        public Tag GetEntryTag(int teamTID, int league) => Find(league)?.GetEntryTag(teamTID) ?? Tag.None;

        // Nothing in the game uses these.
        public int GetSeedNo(int teamTID, int league) => Find(league)?.GetSeedNo(teamTID) ?? 0;

        public int GetSeedTeamTID(int seedNo, int league) => Find(league)?.GetSeedTeamTID(seedNo) ?? 0;
    }
}
