/*
 * Shows a user's account, team, level and power, and holds the level bar as a component of its
 * own. The overloads of UserInfoUI.Apply all end in the one that takes an account and a team,
 * which hands each part to its unit. InitUIs sets the fixed headings and is separate from Apply,
 * so the data can be drawn again without them. UserLevelExpUI turns total points into progress
 * within the level, and can set apart points just earned.
 */
using UnitS;

namespace User.UIs;

/// <summary>A user with his team, level and power.</summary>
public sealed class UserInfoUI : Component
{
    const int teamText = 4000003,
        countryText = 4000004,
        managerText = 4000005,
        teamStrengthText = 4000008,
        battingStrengthText = 4000009,
        pitchingStrengthText = 4000010;

    /// <summary>
    /// The position is the slot in unit_StringUI: titles[3], the team strength, goes to slot 3. A
    /// new order here moves the headings.
    /// </summary>
    static readonly int[] titles = [teamText, countryText, managerText, teamStrengthText, battingStrengthText, pitchingStrengthText];

    public Unit.UnitStringUI unit_StringUI = null!;
    public Unit.UnitUserUI unit_UserUI = null!;
    public Unit.UnitTeamUI unit_TeamUI = null!;
    public UserLevelExpUI unit_LevelExpUI = null!;
    public Unit.UnitPowerUI unit_PowerUIs = null!;

    public void InitUIs()
    {
        for (int i = 0; i < titles.Length; i++)
            unit_StringUI.SetString(i, titles[i]);
    }

    public void Apply(UserInfo user) => Apply(user.account, user.team);

    public void Apply(UserTeamInfo user) => Apply(user.account, user.team);

    public void Apply(Account account, Team team)
    {
        unit_UserUI.Apply(account);
        unit_TeamUI.Apply(team.team);
        // A gain of 0 puts both bars at the same length and shows plain progress as text.
        unit_LevelExpUI.Apply(account.accountLevel, 0);
        ShowPower(unit_PowerUIs, team.roster);
    }

    /// <summary>The whole line-up, its batters, its pitchers.</summary>
    internal static void ShowPower(Unit.UnitPowerUI ui, Team.Roster roster)
    {
        // Slots 0, 1 and 2 are fixed by position; the line-up popup shares this method and so
        // needs the same order in its own unit.
        ui.SetPower(0, TotalPower.Type.All, roster.GetLineupPlayers());
        ui.SetPower(1, TotalPower.Type.B_All, roster.GetLineupBatters());
        ui.SetPower(2, TotalPower.Type.P_All, roster.GetLineupPitchers());
    }
}

/// <summary>A level and how far the next one is; what was just earned stands out.</summary>
public sealed class UserLevelExpUI : Component
{
    const int experienceText = 4001007,
        fullExperienceText = 4001008,
        managerLevelText = 4001009,
        gainedText = 4001010;

    public Text? label_Title,
        label_Level,
        label_Exp;
    public Slider? slider_Now,
        slider_Prev;

    public void Apply(long expPoint, long gainPoint) => Apply(new Level(expPoint), gainPoint);

    public void Apply(Level level, long gainPoint)
    {
        // Points that match no row leave the labels and bars untouched.
        if (UserLevelTBL.GetDataFromExp(level.expPoint) is not { } row)
            return;
        // Points are a running total, while the bar counts from the start of the level: a total of
        // 1250 with a startPoint of 1000 gives 250.
        long exp = level.expPoint - row.startPoint;
        UIUtil.SetText(label_Title, managerLevelText);
        UIUtil.SetText(label_Level, GetLevelText(level.value));
        UIUtil.SetText(label_Exp, GetExpPointText(exp, row, gainPoint));
        // The bar of the old points covers that of the new ones, of which only the points just earned remain in sight.
        long before = gainPoint > 0 ? Math.Max(0, exp - gainPoint) : exp;
        // A row with no points left to earn is the last level; both bars are then set to 1 of 1,
        // which fills them and avoids a range of zero length.
        bool isLastLevel = row.upPoint < 1;
        SetSlider(slider_Now, isLastLevel ? 1 : exp, isLastLevel ? 1 : row.upPoint);
        // With exp 250, a gain of 100 and an upPoint of 400, this bar stands at 150 and the other
        // at 250. A gain of 300 reaches back into the level before, so this one stands at 0.
        SetSlider(slider_Prev, isLastLevel ? 1 : before, isLastLevel ? 1 : row.upPoint);
    }

    /// <summary>
    /// The limit is applied while the value is still a long, so a large number can't overflow in
    /// the cast to int.
    /// </summary>
    static void SetSlider(Slider? slider, long value, int max) => UIUtil.SetSlider(slider, (int)Math.Min(value, max), 0, max);

    static string GetLevelText(int level) => Manage.Utility.GetUserLevel(level);

    /// <summary>
    /// A gain of 1 or more replaces the progress text with the points earned.
    /// </summary>
    static string GetExpPointText(long exp, UserLevelData row, long gainPoint) =>
        gainPoint >= 1 ? Manage.Utility.GetStringFormat(gainedText, gainPoint) : GetExpPointText(exp, row);

    /// <summary>
    /// The last level picks another text, though both are given the same two arguments.
    /// </summary>
    static string GetExpPointText(long exp, UserLevelData row) =>
        Manage.Utility.GetStringFormat(row.upPoint < 1 ? fullExperienceText : experienceText, exp, row.upPoint);
}
