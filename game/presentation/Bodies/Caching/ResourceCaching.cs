/*
 * Turns table ids and match roles into cache keys and load requests. The Find methods ask shared
 * tables for models and animators by name, mostly the name of an enum member, while the Load
 * methods fill such tables from data rows. For equipment, collectors walk team and player rows
 * into a list of distinct ids, a source object holds that list, and PartsItemResc feeds it bit by
 * bit to LoadPartsItemResc. CardsOf supplies a team's players both to that collecting and to the
 * choice of who sits on the bench.
 */
using Tarq.Model;
using static E_PLAYER_POSITION;

/// <summary>Knows which assets the people of a match need, and their keys in the model caches.</summary>
public static partial class ResourceCaching
{
    /// <summary>
    /// The member names themselves are the lookup keys, so renaming one changes which model is
    /// asked for.
    /// </summary>
    public enum res_model
    {
        player,
        judge_ch,
        judge,
        shadow,
        total,
    }

    enum res_animator
    {
        offense,
        defense,
        judge_ch,
        judge,
        directing,
        coach,
        total,
    }

    enum res_stadium
    {
        dougout_away,
        dougout_home,
    }

    /// <summary>A template, to be copied.</summary>
    public static GameObject? FindDefaultModel(res_model kind) => Resources.ModelTable.Find<GameObject>(kind.ToString());

    public static AnimatorController? FindDefaultAnimation(E_PLAYER_POSITION role)
    {
        // The ranges rely on the numeric order of E_PLAYER_POSITION; a role that no arm names gets
        // the defense animator.
        var kind = role switch
        {
            >= ePP_BATTER and <= ePP_RUNNER_3B => res_animator.offense,
            ePP_JUDGE_H => res_animator.judge_ch,
            >= ePP_JUDGE_1B and <= ePP_JUDGE_3B => res_animator.judge,
            ePP_COACH_1B or ePP_COACH_3B => res_animator.coach,
            _ => res_animator.defense,
        };
        return FindSpecialAnimation(kind.ToString());
    }

    public static AnimatorController? FindSpecialAnimation(string? name) =>
        string.IsNullOrEmpty(name) ? null : Resources.AnimationTable.Find<AnimatorController>(name);

    public static AnimatorController? FindDirectingAnimation() => FindSpecialAnimation(nameof(res_animator.directing));

    /// <summary>The team's short name; empty when a row is missing.</summary>
    static string GetTeamRescPath(int teamPartsTID) =>
        TeamPartsTBL.GetData(teamPartsTID) is { } row && TeamInfoTBL.GetData(row.groupTID) is { } team
            ? Manage.Utility.GetString(team.teamNameShortNo)
            : "";

    /// <summary>
    /// False means that the id has no table row; true means only that a load was asked for.
    /// </summary>
    static bool LoadPartsItemResc(int partsItemTID, string teamRescPath)
    {
        if (PartsItemTBL.GetData(partsItemTID) is not { } row)
            return false;
        Resources.ModelTable.Load<GameObject>(row.rescPath, row.resource, true);
        return true;
    }

    public static void LoadStadiumTexture(Match.TeamInfo? team)
    {
        if (team != null && Host.hasWindow)
            LoadStadiumDugout(team.uniformTID, team.fieldType);
    }

    static void LoadStadiumDugout(int teamPartsTID, Match.FieldType fieldType)
    {
        if (TeamPartsTBL.GetData(teamPartsTID) is not { res_dugout: not "" } row)
            return;
        // The key names the side, not the team, and any field type but Home counts as away.
        var key = fieldType == Match.FieldType.Home ? res_stadium.dougout_home : res_stadium.dougout_away;
        Resources.TextureTable.Load<Texture>(key.ToString(), $"Player/Texture/Team/{teamPartsTID}", row.res_dugout, true);
    }

    /// <summary>Those of a match's team who don't begin the game. They sit in the dugout.</summary>
    internal static IEnumerable<Looks> BenchOf(int teamPartsTID)
    {
        var data = Match.Instance.dataMgr;
        // Any id but the home team's selects the away team; without match data the bench is empty.
        var team = data?.homeTeam?.uniformTID == teamPartsTID ? data.homeTeam : data?.awayTeam;
        if (team == null)
            return [];
        var starters = team.GetLineupBatters().Take(LineupCountDefine.BatterLineupCount).Append(team.startPitcher);
        // Null starters do no harm, as CardsOf yields no nulls. The query is lazy and runs anew at
        // each enumeration.
        return CardsOf(team).Except(starters.Select(starter => starter?.playerData)).Select(card => Looks.Of(card!) ?? Looks.anybody);
    }

    /// <summary>The cards of a team's players, in their order.</summary>
    internal static IEnumerable<PlayerData> CardsOf(Match.TeamInfo? team) =>
        team == null ? [] : team.players.Select(player => player?.playerData).OfType<PlayerData>();
}
