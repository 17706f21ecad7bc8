/*
 * Carries named notifications from the match to whatever has attached a handler under the same
 * string key. A typed method packs its arguments into an object array, ExeDelegate hands that to
 * the single UIDelegaters table, and the table calls the handlers stored there. The compiler
 * checks neither the key nor the order and types of the arguments, so a sender and its handlers
 * must be changed together.
 */
namespace Match;

partial class GameInterface
{
    public delegate void dgOnInterface(object?[] args);

    /// <summary>Handlers by key. Those of one key are called in the order in which they were attached.</summary>
    public sealed class UIDelegaters
    {
        /// <summary>
        /// The handlers of one key form one multicast delegate. An exception in one of them keeps
        /// the later ones from running and reaches whoever called Execute.
        /// </summary>
        readonly Dictionary<string, dgOnInterface> dicDelegates = [];

        /// <summary>A handler that is attached again moves to the end.</summary>
        public void Attach(string key, dgOnInterface handler) =>
            dicDelegates[key] = dicDelegates.GetValueOrDefault(key) - handler + handler;

        /// <summary>
        /// Takes away all handlers of the key, not just the one that the caller attached.
        /// </summary>
        public void Remove(string key) => dicDelegates.Remove(key);

        /// <summary>
        /// A key without handlers is passed over silently, so a misspelt key shows no error.
        /// </summary>
        public void Execute(string key, object?[] args) => dicDelegates.GetValueOrDefault(key)?.Invoke(args);

        public bool IsContain(string key) => dicDelegates.ContainsKey(key);

        public void Clear() => dicDelegates.Clear();

        // Nothing in the game uses this.
        public bool isExistData => dicDelegates.Count > 0;
    }

    readonly UIDelegaters uiDelegaters = new();

    public void AttachDelegate(string key, dgOnInterface handler) => uiDelegaters.Attach(key, handler);

    public void DelDelegate(string key) => uiDelegaters.Remove(key);

    /// <summary>
    /// Tells the panels. None listens to SetNameCard, SetChangeNameCard, OnShowEmoticon, OnShowError, OnRefreshScoreBoard,
    /// OnRefreshFormShift and OnSimulationPause.
    /// </summary>
    public void ExeDelegate(string key, params object?[] args) => uiDelegaters.Execute(key, args);

    public void OnGamePause() => ExeDelegate("OnGamePause");

    public void OnPauseClose() => ExeDelegate("OnPauseClose");

    public void OnGameEnd(GameMode gameMode, PlayModuleType moduleType) => ExeDelegate("OnGameEnd", gameMode, moduleType);

    public void OnGameExit() => ExeDelegate("OnGameExit");

    public void OnPlayerChange(List<ChangeData> datas) => ExeDelegate("OnPlayerChange", datas);

    /// <summary>
    /// The player may be null, and handlers have to allow for that.
    /// </summary>
    public void OnTurnResult(TurnResult result, Player? player) => ExeDelegate("OnTurnResult", result, player);

    public void OnShowEmoticon(int emoticonID, bool bAttack) => ExeDelegate("OnShowEmoticon", emoticonID, bAttack);

    public void OnRefreshScoreBoard() => ExeDelegate("OnRefreshScoreBoard");

    public void OnShowExclamationError(Player player, bool bPitcher)
    {
        const int exclamation = 0;
        ExeDelegate("OnShowError", player, exclamation, bPitcher ? 0 : 1);
    }

    public void OnHRDerbyMatchEnd() => ExeDelegate("OnHRDerbyMatchEnd");

    public void OnChangeBatContact() => ExeDelegate("OnChangeBatContact");

    public void OnRefreshJoystick() => ExeDelegate("OnRefreshJoystick");

    void OnResizeStrikeZone() => ExeDelegate("OnResizeStrikeZone");
}
