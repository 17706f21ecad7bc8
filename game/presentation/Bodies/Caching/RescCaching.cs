/*
 * Queues on RescLoader the steps that load models, parts, lettering and stadium for two teams, and
 * starts motions and faces in the background. Initialize takes the teams and registers each kind
 * in turn. The loaders of models and lettering keep their own position, so that each step goes on
 * where the last one stopped. The step registered last lets go of the teams, and Destroy cleans up
 * the resources.
 */
using static ResourceCaching;

namespace Match;

/// <summary>Registers the loading steps for the people of one match. The steps themselves hold their loaders and sources.</summary>
public sealed class RescCaching
{
    const int itemsPerStep = 2;

    TeamInfo? awayTeamInfo,
        homeTeamInfo;

    /// <summary>
    /// Evaluated anew at each use and without nulls, so it is empty once the step of RegRemove has
    /// run.
    /// </summary>
    IEnumerable<TeamInfo> teams => new[] { awayTeamInfo, homeTeamInfo }.OfType<TeamInfo>();

    public void Initialize(DataManager? data)
    {
        if (data == null)
            return;
        (awayTeamInfo, homeTeamInfo) = (data.awayTeam, data.homeTeam);
        BuildInBackground();
        RegDefaultResc();
        RegPartsItems();
        RegPartsNameRTTx();
        RegPartsBackNoRTTx();
        RegPartsFrontNoRTTx();
        RegStadium();
        RegRemove();
    }

    public void Destroy() => Tarq.Model.Resources.Cleanup();

    /// <summary>
    /// Reports true whatever the step did: the bool that Setup or Build returns is discarded here.
    /// </summary>
    static void Add(RescType type, Action step) =>
        RescLoader.ADD(
            type,
            () =>
            {
                step();
                return true;
            }
        );

    /// <summary>As many steps as it takes for so many items.</summary>
    static void AddSteps(int items, int perStep, Action step)
    {
        // Rounds up: 5 items at 2 per step make three steps, for done = 0, 2 and 4; no items make
        // none.
        for (int done = 0; done < items; done += perStep)
            Add(RescType.Player, step);
    }

    void RegDefaultResc()
    {
        var basicUnitResc = new BasicUnitResc();
        basicUnitResc.AddDefaults(teams.SelectMany(CardsOf));
        AddSteps(basicUnitResc.count, 1, () => basicUnitResc.Load(1));
    }

    /// <summary>Motions and faces are made on other threads while the steps are taken.</summary>
    void BuildInBackground()
    {
        if (Host.hasWindow)
            Bodies.Repertoire.PrepareInBackground();
        var faces = teams.SelectMany(CardsOf).Select(Looks.Of).OfType<Looks>().Concat(Looks.umpires).ToList();
        foreach (var team in teams)
            faces.AddRange([Looks.OfCoach(team.teamTID, false), Looks.OfCoach(team.teamTID, true)]);
        faces.ForEach(Bodies.Heads.Prepare);
    }

    void RegPartsItems()
    {
        var loadPartsItem = new PartsItemResc();
        foreach (var sources in teams.Select(team => new PartsItemTeamSRCs(team)))
            AddSteps(sources.count, itemsPerStep, () => loadPartsItem.Load(sources, itemsPerStep));
    }

    void RegPartsNameRTTx() => RegLettering("VRX3_RTTX_Name", team => new PartsRTTxNameSRCs(team));

    void RegPartsBackNoRTTx() => RegLettering("VRX3_RTTX_NumB", team => new PartsRTTxNumberSRCs(team, isBack: true));

    void RegPartsFrontNoRTTx() => RegLettering("VRX3_RTTX_NumF", team => new PartsRTTxNumberSRCs(team, isBack: false));

    void RegLettering(string builderFile, Func<TeamInfo, PartsRTTxResc.ISources> sourcesOf)
    {
        // Kept in a list, since All and the loop would otherwise each build the sources, and load
        // their fonts, again.
        var all = teams.Select(sourcesOf).ToList();
        if (all.All(sources => sources.count == 0))
            return;
        var builder = new PartsRTTxResc();
        // Setup must run before the Build steps and Remove after them, as Build does nothing
        // without a builder.
        Add(RescType.Player, () => builder.Setup("RTTx", builderFile));
        foreach (var sources in all)
            AddSteps(sources.count, itemsPerStep, () => builder.Build(sources, itemsPerStep));
        Add(RescType.Player, builder.Remove);
    }

    void RegStadium()
    {
        // The field is read when the step runs, not now, so the teams must not be cleared before.
        Add(RescType.Stadium, () => LoadStadiumTexture(awayTeamInfo));
        Add(RescType.Stadium, () => LoadStadiumTexture(homeTeamInfo));
        Add(RescType.Stadium, () => Instance.match.stadiumMgr.Initialize(false));
    }

    void RegRemove() =>
        Add(
            RescType.Match,
            () =>
            {
                awayTeamInfo = homeTeamInfo = null;
                Tarq.Model.Resources.FontTable.Clear();
            }
        );
}
