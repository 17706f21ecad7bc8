/*
 * Signs players in from records kept on this device: Records holds the present player's id, the
 * player each provider is linked to, and a device id. SignIn, SignOut, Connect and the conflict
 * window change those records, save them, and then answer with the outcome of the save. Answers
 * that follow a window come from its callback, the others through Setup.Answer. A current id of 0
 * means that nobody is signed in. PlayerInfo is built from the records each time it is read.
 */
using System.Security.Cryptography;
using System.Text;
using Manage;

namespace Pylon;

/// <summary>Signs players in. On this device a provider always signs in the same player.</summary>
public static class Auth
{
    /// <summary>
    /// The terms, help and privacy texts are titles, and Show takes the next number as the body:
    /// 101000050 is followed by 101000051. Those next numbers are therefore taken as well.
    /// </summary>
    const int signInText = 101000030,
        howDoYouWantToPlayText = 101000031,
        chooseAccountText = 101000032,
        accountHasAnotherTeamText = 101000033,
        keepThisTeamText = 101000034,
        switchTeamsText = 101000035,
        firstProviderText = 101000040,
        termsOfUseText = 101000050,
        helpText = 101000052,
        yourAccountText = 101000054,
        privacyText = 101000065;

    public delegate void OnSetup(Result result, bool isAutoSignIn, string did, List<Provider> providers);
    /// <summary>
    /// The player can be null, as after a closed list or when nobody is signed in.
    /// </summary>
    public delegate void OnPlayer(Result result, PlayerInfo? player);

    /// <summary>
    /// The order matters: it sets the order of the choices in ShowSignIn, and the chosen index is
    /// looked up here again.
    /// </summary>
    static readonly Provider[] offered = [Provider.Guest, Provider.Account, Provider.Google, Provider.Facebook, Provider.Naver];

    /// <summary>The player who is signed in.</summary>
    public static PlayerInfo? playerInfo
    {
        get
        {
            var records = Records.inst;
            if (records.current == 0)
                return null;
            // The records map providers to players, so this searches backwards for each provider
            // linked to the present player.
            var linked = records.players.Where(p => p.Value == records.current).Select(p => p.Key).ToArray();
            // The name joins the first linked provider's name to the last four digits of the id,
            // so 1234567 ends in 4567. The fourth value is the id as sixteen hex digits: 255
            // becomes 00000000000000ff.
            return new(
                records.current,
                $"{NameOf(linked.FirstOrDefault())} {records.current % 10000:d4}",
                DeviceId(records),
                $"{records.current:x16}",
                linked
            );
        }
    }

    /// <summary>Nobody has ever signed in here.</summary>
    public static bool isFirstStart => Records.inst.players.Count == 0;

    /// <summary>A player's id is his password, so servers know him by this. It is longer than any player id.</summary>
    public static string Digest(string playerID) => "sha256:" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(playerID)));

    /// <summary>
    /// Provider names are consecutive texts in the order of the enum's values: value 2 reads
    /// 101000042. A value of 10 would run into termsOfUseText.
    /// </summary>
    static string NameOf(Provider provider) => Utility.GetString(firstProviderText + (int)provider);

    /// <summary>
    /// Made on first need and saved, so later calls give the same id. Reading playerInfo can
    /// therefore write the records.
    /// </summary>
    static string DeviceId(Records records)
    {
        if (records.deviceId.Length > 0)
            return records.deviceId;
        records.deviceId = Guid.NewGuid().ToString("n");
        records.Save();
        return records.deviceId;
    }

    /// <summary>
    /// The second value, whether someone is signed in, becomes PylonManager.isAutoSignIn. The
    /// provider list is a copy, so a receiver can't alter offered.
    /// </summary>
    public static void Start(OnSetup answer) =>
        Setup.Answer(() => answer(Result.OK, playerInfo != null, DeviceId(Records.inst), [.. offered]));

    /// <summary>Signs in whoever was here before.</summary>
    public static void SignInImplicit(OnPlayer answer)
    {
        // Taken before the answer is handed over, so the result and the player agree even if the
        // records change in between.
        var player = playerInfo;
        Setup.Answer(() => answer(player == null ? Result.Failed(Result.needsSignIn, "nobody has signed in here yet") : Result.OK, player));
    }

    /// <summary>Lets the player choose a provider to sign in with.</summary>
    public static void ShowSignIn(OnPlayer answer) =>
        View.Show(
            Utility.GetString(signInText),
            Utility.GetString(howDoYouWantToPlayText),
            choice =>
            {
                // A negative choice means the window was closed without choosing. listClosed lets
                // OnAuthSignIn tell this from an error.
                if (choice < 0)
                    answer(Result.Canceled(Result.listClosed), null);
                else
                    SignIn(offered[choice], answer);
            },
            [.. offered.Select(NameOf)]
        );

    public static void SignIn(Provider provider, OnPlayer answer)
    {
        var records = Records.inst;
        // Auto stands for whoever is signed in. It has to be handled before the lookup, which
        // would otherwise record it as a provider with a new player of its own.
        if (provider == Provider.Auto)
        {
            SignInImplicit(answer);
            return;
        }
        // The first use of a provider creates its player; later uses find the same one again.
        if (!records.players.TryGetValue(provider, out long id))
            records.players[provider] = id = NewPlayer();
        records.current = id;
        var saved = records.Save();
        Setup.Answer(() => answer(saved, playerInfo));
    }

    /// <summary>
    /// Clears the sign bit and raises 0 to 1, because 0 is reserved for nobody: -1 would become
    /// long.MaxValue.
    /// </summary>
    static long NewPlayer() => Math.Max(1, PylonManager.BuildRandomPID() & long.MaxValue);

    public static void SignOut(Action<Result> answer)
    {
        // The links in players stay, so signing in with the same provider brings the same player
        // back.
        Records.inst.current = 0;
        var saved = Records.inst.Save();
        Setup.Answer(() => answer(saved));
    }

    /// <summary>Links a provider to the present player. When it is already linked to another, the user chooses between the two.</summary>
    public static void Connect(Provider provider, OnPlayer answer)
    {
        var records = Records.inst;
        // There are three cases: nobody is signed in, which fails; the provider has another
        // player, which asks the user; or it is free or already linked to this player, which links
        // it and keeps the player.
        if (records.current == 0)
            Setup.Answer(() => answer(Result.Failed(Result.needsSignIn, "nobody is signed in"), null));
        else if (records.players.TryGetValue(provider, out long other) && other != records.current)
            ShowConflict(provider, answer);
        else
        {
            records.players[provider] = records.current;
            var saved = records.Save();
            Setup.Answer(() => answer(saved, playerInfo));
        }
    }

    /// <summary>
    /// For a caller that was told of a conflict but not of the provider; it assumes
    /// Provider.Account.
    /// </summary>
    public static void ShowConflict(OnPlayer answer) => ShowConflict(Provider.Account, answer);

    static void ShowConflict(Provider provider, OnPlayer answer) =>
        View.Show(
            Utility.GetString(chooseAccountText),
            Utility.GetString(accountHasAnotherTeamText),
            choice =>
            {
                // The records are read when the user answers, since they may have changed while
                // the window was open.
                var records = Records.inst;
                // Choice 1 is the second button, switching teams. Keeping the team, closing the
                // window or a link that has vanished all answer as canceled, with the present
                // player.
                if (choice != 1 || !records.players.TryGetValue(provider, out long other))
                {
                    answer(Result.Canceled(), playerInfo);
                    return;
                }
                // Only the present player changes; both players keep their providers. Keeping the
                // links lets the user return to the first team through a provider linked to it.
                records.current = other;
                var saved = records.Save();
                // accountChanged is reported once the switch is saved; it is the code on which
                // OnAuthShowConflict reloads the login scene.
                answer(saved.isSuccess ? new Result(Result.accountChanged, 0, "") : saved, playerInfo);
            },
            Utility.GetString(keepThisTeamText),
            Utility.GetString(switchTeamsText)
        );

    public static void ShowTerms(Action<Result> answer) => Show(termsOfUseText, answer);

    public static void ShowPrivacy(Action<Result> answer) => Show(privacyText, answer);

    public static void ShowInquiry(Action<Result> answer) => Show(helpText, answer);

    /// <summary>
    /// Closing the window counts as success. With nobody signed in, the body is empty.
    /// </summary>
    public static void ShowProfile(Action<Result> answer) =>
        View.Show(
            Utility.GetString(yourAccountText),
            playerInfo == null ? "" : $"{playerInfo.playerName}\n{playerInfo.playerId}",
            _ => answer(Result.OK)
        );

    /// <summary>A window that is only read: its text follows its title.</summary>
    internal static void Show(int titleID, Action<Result> answer) =>
        View.Show(Utility.GetString(titleID), Utility.GetString(titleID + 1), _ => answer(Result.OK));
}
