using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;

namespace Bench.Hands;

/// <summary>All that a client holds and shows, as lines "path = value". Two clients of one account must give the same.</summary>
/// <param name="wait">Lets the client and the servers go on for so many frames.</param>
sealed class ClientPicture(Action<int> wait)
{
    const int deepest = 14,
        longestWait = 1000,
        pauseAfterLoading = 40;
    const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The places to see, in the order of the visit.</summary>
    static readonly (SceneType scene, int page)[] places =
    [
        // A visit to these two brings the day's tickets and rewards.
        (SceneType.VersusScene, 0),
        (SceneType.VersusScene, 1),
        (SceneType.MainMenuScene, 0),
        (SceneType.InvenScene, 0),
        (SceneType.InvenScene, 1),
        (SceneType.TeamManageScene, 0),
        (SceneType.TeamManageScene, 1),
        (SceneType.TeamManageScene, 2),
        (SceneType.TeamManageScene, 8),
        (SceneType.FriendScene, 0),
        (SceneType.FriendScene, 2),
        (SceneType.FriendScene, 3),
        (SceneType.MissionScene, 0),
        (SceneType.MissionScene, 1),
        (SceneType.MarketScene, 2),
        (SceneType.MarketScene, 3),
        (SceneType.ClubScene, 0),
        (SceneType.VersusScene, 0),
        (SceneType.VersusScene, 1),
        (SceneType.SeasonScene, 0),
        (SceneType.ShopScene, 0),
        (SceneType.ShopScene, 1),
        (SceneType.MainMenuScene, 0),
    ];
    const int givingPlaces = 2;

    /// <summary>Fields, by the end of their path, that say nothing of the account or are not the server's to tell.</summary>
    static readonly string[] leftOut =
    [
        // What others do goes on meanwhile.
        ".dicRank",
        ".isOnline",
        // When something was last seen, and where the user was.
        ".note",
        ".noteForAll",
        ".latest",
        ".linkInfo",
        // The screens ask the store itself.
        ".lstIAPPrd",
        ".logoutSec",
        ".writeTime",
        ".lastLoginTime",
        ".remainSec",
        // Loaded with its own page only.
        "in the lobby: UserInfo.mails",
        "UserInfo.club.exp",
        // A lost connection to the club server is opened again there, and brings the settings.
        "in the lobby: UserInfo.club.joinType",
        "in the lobby: UserInfo.club.favoriteTeamTID",
        "in the lobby: UserInfo.club.clubEmblem",
        ".clubList",
        ".regCntInfoList",
        ".searchPlayerList",
        // What a game or a search leaves behind.
        ".matchDataMgr",
        ".matchInfo",
        ".hrDerbyMgr",
        ".isQuickHRDerby",
        ".isAction",
        ".isAccountCreate",
        ".saveGroup",
        ".tempGroup",
        ".iapUnit",
        ".asFactory",
        // A season sets it when it is loaded.
        ".stamina",
        // The same cards once more.
        ".staffs",
        ".roster.players",
        ".previous",
        // Worked out when they are asked for, as the cards' properties are below.
        ".basicStats",
        ".pitchStat",
        ".playerPosExList",
        ".isUpdate",
        ".adjustFlag",
        ".adjustPenalty",
        ".adjustCondition",
        ".adjustStamina",
        ".texture",
        // Of past games, for their result pages.
        ".prevRanking",
        ".streakRecords",
        ".pitchCount",
        "ecord.lineup",
        "ecord.order",
        "].lineup",
        "].order",
    ];

    /// <summary>Panels that come and go by themselves, or show what others do meanwhile.</summary>
    static readonly string[] restless =
    [
        "Ticker",
        nameof(ToastPopupUI),
        nameof(NoticeUI),
        "ActionRankItemUI",
        // A new kind of item stands last there until the next start. The items themselves are compared.
        nameof(Inven.ItemInvenSceneUI),
    ];

    /// <summary>What tells an element of a list from its neighbours, wherever it stands.</summary>
    static readonly string[] keys =
    [
        "cardUID",
        "uid",
        "UID",
        "goodsUID",
        "mailUID",
        "itemUID",
        "userKey",
        "accountID",
        "clubUID",
        "notiType",
        "category",
        "TID",
        "tID",
        "cardTID",
        "teamTID",
    ];

    /// <summary>Remaining times and ages, in the game's languages.</summary>
    static readonly Regex times = new(@"(\d+ ?((d|h|min|m|s)\b|時間|小時|시간|[天日時分秒일분초]) ?)+|\d+:\d\d(:\d\d)?");

    readonly List<string> lines = [];

    /// <summary>What he has in the lobby, before a visit elsewhere loads anything anew.</summary>
    public static string[] OfLobby(Action<int> wait)
    {
        var picture = new ClientPicture(wait);
        picture.WaitForPage();
        picture.NoteFields("in the lobby", UserInfo.Inst, GameNotiManager.Inst, ShopManager.Inst);
        picture.NoteTexts("in the lobby");
        return [.. picture.lines];
    }

    /// <summary>What he sees on his way through all screens, and has in the end.</summary>
    public static string[] OfAllScreens(Action<int> wait)
    {
        var picture = new ClientPicture(wait);
        foreach (var (i, (scene, page)) in places.Index())
        {
            picture.Open(scene, page);
            string place = $"{i} {scene} {page}";
            if (i >= givingPlaces)
                picture.NoteTexts(place);
            if (scene == SceneType.SeasonScene && SeasonManager.Inst.isValid)
                picture.NoteFields(place, SeasonManager.Inst);
        }
        picture.NoteFields(
            "in the end",
            UserInfo.Inst,
            GameNotiManager.Inst,
            VersusManager.Inst,
            ShopManager.Inst,
            FriendManager.Inst,
            ClubManager.Inst,
            MarketManager.Inst
        );
        picture.NoteOptions();
        return [.. picture.lines];
    }

    void Open(SceneType scene, int page)
    {
        for (int i = 0; i < 5 && MessagePopupUI.main is { isActive: true }; i++)
        {
            AppMaster.OnBack();
            wait(15);
        }
        AppScene.Load(scene, page, true);
        wait(2);
        WaitForPage();
    }

    /// <summary>What has come may ask for more.</summary>
    void WaitForPage()
    {
        WaitWhileLoading();
        wait(pauseAfterLoading);
        WaitWhileLoading();
        // The lobby opens on different pages.
        World.FindAll<MainMenu.MainMenuSceneUI>().FirstOrDefault()?.OnChangeState(MainMenu.State.MainMenu);
        wait(pauseAfterLoading);
    }

    void WaitWhileLoading()
    {
        for (int i = 0; i < longestWait && (Scenes.isReplacing || WaitingUI.main is { activeCount: > 0 }); i++)
            wait(1);
    }

    void NoteOptions()
    {
        var types = typeof(UserInfo)
            .Assembly.GetTypes()
            .Where(static type => type is { Namespace: "Option", IsAbstract: true, IsSealed: true });
        foreach (var option in types.SelectMany(static type => type.GetProperties(BindingFlags.Static | own)))
            if (option.PropertyType.IsPrimitive || option.PropertyType.IsEnum)
                lines.Add($"options: {option.DeclaringType!.Name}.{option.Name} = {option.GetValue(null)}");
    }

    void NoteTexts(string place)
    {
        Dictionary<string, int> seen = [];
        foreach (var text in World.FindAll<Text>())
        {
            string name = $"{place}: {Target.NameOf(text.gameObject)}";
            if (text.text is not { Length: > 0 } shown || restless.Any(name.Contains))
                continue;
            int number = seen[name] = seen.GetValueOrDefault(name) + 1;
            lines.Add($"{name}[{number}] = {times.Replace(shown, "#").Replace('\n', ' ')}");
        }
    }

    void NoteFields(string place, params object[] managers)
    {
        foreach (var manager in managers)
            Note($"{place}: {manager.GetType().Name}", manager, new(ReferenceEqualityComparer.Instance), 0);
    }

    /// <param name="above">The objects around this one: some point back to them.</param>
    void Note(string path, object? value, HashSet<object> above, int depth)
    {
        if (Array.Exists(leftOut, path.EndsWith))
            return;
        switch (value)
        {
            case Delegate or Component or GameObject or Type or TimeSpan or GameNotiInfo { isActive: false }:
            case PlayerBase.StatUnit layer when Array.TrueForAll(layer.stats, static stat => stat == 0):
            // A manager may answer while the other client starts.
            case GameNotiInfo { notiType: GameNotiType.Friend_New }:
            // Known by its number only, until the user looks at it.
            case Shop.GoodsData { mainCategory: Shop.CategoryType.SpecialPrice }:
                return;
            case PlayerBase card when path.EndsWith(".playerBase"):
                lines.Add($"{path} = {card.cardUID}");
                return;
            case ExpireTimer timer:
                lines.Add($"{path} = {(timer.isExpire ? "over" : "runs")}");
                return;
            case DateTime time:
                lines.Add($"{path} = {time:yyyy-MM-dd}");
                return;
            case null or string or Enum or decimal:
            case var simple when simple.GetType().IsPrimitive:
                lines.Add($"{path} = {Convert.ToString(value, CultureInfo.InvariantCulture)}");
                return;
            case var row when IsTableRow(row.GetType()):
                lines.Add($"{path} = {row.GetType().Name} {KeyOf(row)}");
                return;
        }
        if (depth > deepest || !value.GetType().IsValueType && !above.Add(value))
            return;
        if (value is IDictionary map)
            foreach (DictionaryEntry entry in map)
                Note($"{path}[{entry.Key}]", entry.Value, above, depth + 1);
        else if (value is IEnumerable list)
            NoteElements(path, list, above, depth);
        else
            NoteMembers(path, value, above, depth);
        above.Remove(value);
    }

    void NoteElements(string path, IEnumerable list, HashSet<object> above, int depth)
    {
        int count = 0;
        Dictionary<string, int> seen = [];
        foreach (var item in list)
        {
            string key = (item == null || item.GetType().IsPrimitive ? null : KeyOf(item)) ?? $"{count}";
            int number = seen[key] = seen.GetValueOrDefault(key) + 1;
            Note($"{path}[{key}{(number > 1 ? $" again {number}" : "")}]", item, above, depth + 1);
            count++;
        }
        // Badges that show nothing, and stats that add nothing, may be there or not.
        if (list is not (List<GameNotiInfo> or List<PlayerBase.StatUnit>))
            lines.Add($"{path}.count = {count}");
    }

    void NoteMembers(string path, object value, HashSet<object> above, int depth)
    {
        for (var type = value.GetType(); type != null && type != typeof(object) && type != typeof(ValueType); type = type.BaseType)
            foreach (var field in type.GetFields(own))
                Note($"{path}.{NameOf(field)}", field.GetValue(value), above, depth + 1);
        // What is worked out of them: ratings, powers, prices.
        if (value is PlayerBase or User.Team or User.Team.Roster)
            foreach (var property in value.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
                if (property.GetIndexParameters().Length == 0 && property.PropertyType.IsPrimitive)
                    Note($"{path}.{property.Name}()", property.GetValue(value), above, depth + 1);
    }

    /// <summary>The field behind a property is called "&lt;name&gt;k__BackingField".</summary>
    static string NameOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    /// <summary>Those are the same for everybody, and large.</summary>
    static bool IsTableRow(Type type) =>
        type.Name.EndsWith("TBL")
        || type == typeof(RealRecord)
        || type.GetConstructors().Any(static made => made.GetParameters() is [{ ParameterType.Name: "Cells" }, ..]);

    static string? KeyOf(object item)
    {
        foreach (string key in keys)
            for (var type = item.GetType(); type != null; type = type.BaseType)
                if ((type.GetField(key, own)?.GetValue(item) ?? type.GetProperty(key, own)?.GetValue(item)) is { } value)
                    return $"{key} {value}";
        return null;
    }
}
