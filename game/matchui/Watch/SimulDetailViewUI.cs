/*
 * Keeps the recent plays since the last ChangeInning and puts the result of a pitch or play on the
 * pitcher's or batter's card. State entries drive it: TurnEnd turns the hit result into text and
 * colour, ChangeInning empties the list, and Ready2Hit, Throw or a later update moves the cards on
 * to the next pair. These paths share the result flag and the timer, so that a result stays
 * readable for a moment. The detail button redraws everything and tells its listener.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The play-by-play of a simulated match, with pitcher and batter, and the button that opens it.</summary>
public sealed class SimulDetailViewUI : StatePanel
{
    const int outText = 9001026,
        hitText = 9001029,
        safeText = 9001030,
        homeRunText = 9001036,
        hitByPitchText = 9001042;

    public sealed record SituationData(int index, int turnResultColorID, string name, string resultString);

    public sealed class Row
    {
        public GameObject root = null!;
        public Text label_Index = null!,
            label_Name = null!,
            label_Result = null!;
        public Image sprite_Result = null!;
    }

    const int keptPlays = 5,
        onColor = 4,
        offColor = 11,
        onBaseColor = 15,
        homeRunColor = 18;
    public const int outColor = 13;
    const float resultSeconds = 1;

    public GameObject go_Details = null!;
    public Image sprite_DetailButton = null!;
    public List<MaskableGraphic> detailIcons = [];
    public Button button_Pause = null!;
    public List<Row> lst_SituationUIs = [];
    public PlayerBlockUI pitcherBlock = null!,
        batterBlock = null!;
    public Action<bool>? onClickDetial;

    /// <summary>
    /// Oldest first, so row 0 shows the oldest play kept. It is filled even while the details are
    /// closed, so that opening them finds the plays ready.
    /// </summary>
    readonly Queue<SituationData> situationDatas = [];

    /// <summary>Between two half innings still those of the last out.</summary>
    Player? pitching,
        batting;
    ExpireTimer timer;
    bool isDetialOn,
        isResultOn;

    public override void Init() => SetDetail();

    protected override bool IsShownIn(GameStateType state) => Season.AutoPlayer.autoStep == Season.Auto.Step.None;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state == GameStateType.ChangeInning)
        {
            situationDatas.Clear();
            SetRows();
        }
        else if (state == GameStateType.TurnEnd)
            SetResult(gameInfo.hitResult);
        else if (state == GameStateType.Ready2Hit)
            ShowNextPlayers();
        // With the next batter's first pitch the count is his.
        else if (state == GameStateType.Throw && batter != batting)
            SetPlayers();
    }

    /// <summary>Takes the last result away and shows who is pitching and batting now.</summary>
    void SetPlayers()
    {
        isResultOn = false;
        pitcherBlock.SetResultActive(false);
        batterBlock.SetResultActive(false);
        // Outside Ready2Hit to TurnEnd the remembered pair is left alone, so a redraw there still
        // shows the last pitcher and batter.
        if (IsAtBat(gameState))
            (pitching, batting) = (pitcher, batter);
        // The pair is remembered before this return, so that cards opened later have the right
        // players.
        if (!isDetialOn)
            return;
        pitcherBlock.Apply(pitching);
        batterBlock.Apply(batting);
    }

    void SetResult(HitResult result)
    {
        var (color, text) = Describe(result);
        // Describe gives colour 0 for a result with nothing to show; the cards and the list then
        // stay untouched.
        if (color == 0)
            return;
        // A fair ball is a hit only if the scorer has given one.
        if (
            result == HitResult.GroundBall
            && attackTeam.curBatter is { } atBat
            && LastOf(atBat) is { situation: > GameSituationType.HR } entry
        )
        {
            // FC and ROE count as safe; any other entry past HR turns the ground ball's hit text
            // into an out.
            bool isSafe = entry.situation is GameSituationType.FC or GameSituationType.ROE;
            (color, text) = (isSafe ? onBaseColor : outColor, Manage.Utility.GetString(isSafe ? safeText : outText));
        }
        bool isPitch = result is HitResult.Strike or HitResult.StrikeOut or HitResult.Ball or HitResult.Balls;
        // The next batter comes fast here. Both cards keep their players until the result has been seen or the next one is there.
        SetPlayers();
        (isPitch ? pitcherBlock : batterBlock).ShowResult(text, color);
        // Set after SetPlayers, which clears the flag. From here ShowNextPlayers holds the cards
        // until the timer runs out.
        isResultOn = true;
        timer.Active(resultSeconds);
        // Results ordered before HitByPitch are shown on a card only and add no row.
        if (result < HitResult.HitByPitch || attackTeam.curBatter is not { } player)
            return;
        if (situationDatas.Count == keptPlays)
            situationDatas.Dequeue();
        situationDatas.Enqueue(new(player.batterIdx + 1, color, player.name, text));
        SetRows();
    }

    /// <summary>The plate appearance that has just ended, as the scorer has written it down.</summary>
    static GameSituationInfo? LastOf(Player player) =>
        gameMgr.gameSituation.GetListByCardTID(player.cardTID, gameInfo.inningType, true).FindLast(static entry => entry.isPlateAppearance)
            is { } entry
        && entry.inning == gameInfo.inning
            ? entry
            : null;

    /// <summary>
    /// The first arm that matches decides. Where a when guard fails, the result goes on to the
    /// later arms and, if none takes it, ends as colour 0. At a full count a strike or ball shows
    /// CallTexts.Count() instead of its own number.
    /// </summary>
    static (int color, string text) Describe(HitResult result) =>
        result switch
        {
            HitResult.Strike when CallTexts.hasStrikes => (
                19,
                CallTexts.isFullCount ? CallTexts.Count() : CallTexts.Strike(gameInfo.strikeCount)
            ),
            HitResult.StrikeOut when CallTexts.hasStrikes => (outColor, CallTexts.Strike(3)),
            HitResult.Ball when CallTexts.hasBalls => (17, CallTexts.isFullCount ? CallTexts.Count() : CallTexts.Ball(gameInfo.ballCount)),
            HitResult.Balls => (17, CallTexts.Ball(4)),
            HitResult.HitByPitch => (onBaseColor, Manage.Utility.GetString(hitByPitchText)),
            >= HitResult.FlyOut and <= HitResult.SacrificeBunt => (outColor, Manage.Utility.GetString(outText)),
            HitResult.GroundBall or HitResult.GroundDouble => (onBaseColor, Manage.Utility.GetString(hitText)),
            HitResult.Homerun => (homeRunColor, Manage.Utility.GetString(homeRunText)),
            _ => (0, ""),
        };

    void SetRows()
    {
        for (int i = 0; i < lst_SituationUIs.Count; i++)
        {
            var row = lst_SituationUIs[i];
            var play = isDetialOn ? situationDatas.ElementAtOrDefault(i) : null;
            UIUtil.SetActive(row.root, play != null);
            if (play == null)
                continue;
            SetNumber(row.label_Index, play.index);
            UIUtil.SetText(row.label_Name, play.name);
            UIUtil.SetText(row.label_Result, play.resultString);
            UIUtil.SetColor(row.sprite_Result, play.turnResultColorID);
        }
    }

    /// <summary>Between two half innings the last out stays, as the count above it does.</summary>
    public override void OnUpdate(GameStateType state)
    {
        // A result that was still showing when Ready2Hit was entered is tried again here until its
        // second is over.
        if (isResultOn && IsAtBat(state))
            ShowNextPlayers();
    }

    static bool IsAtBat(GameStateType state) => state is >= GameStateType.Ready2Hit and <= GameStateType.TurnEnd;

    /// <summary>
    /// With a result at 0 s and Ready2Hit entered at 0.4 s, the entry changes nothing, and the
    /// first at-bat update after 1 s brings the next players. Without a result they change at once.
    /// </summary>
    void ShowNextPlayers()
    {
        if (!isResultOn || timer.isExpire)
            SetPlayers();
    }

    public void OnClickDetial()
    {
        isDetialOn = !isDetialOn;
        SetDetail();
    }

    /// <summary>
    /// Brings everything that depends on the flag in line with it, on Init as well as on a click.
    /// SetPlayers also takes away a result that is still showing, so a click cuts it short.
    /// </summary>
    void SetDetail()
    {
        UIUtil.SetActive(go_Details, isDetialOn);
        SetFace(sprite_DetailButton, isDetialOn ? "in_btn_07_02" : "in_btn_07_01");
        detailIcons.ForEach(icon => UIUtil.SetColor(icon, isDetialOn ? onColor : offColor));
        // Only Escape pauses a match on the relay.
        UIUtil.SetActive(button_Pause, isDetialOn && !gameMgr.isNetSimulGame);
        SetRows();
        SetPlayers();
        onClickDetial?.Invoke(isDetialOn);
    }

    public void OnClickPause() => gameInterface.OnGamePause();

    // Nothing in the game uses this.
    public static void OnClickChangeSpeed() => GameMenuUI.OnSpeedChange();
}
