/*
 * Signs the user in, creates his game account, renews the day and takes in a logout. A login
 * request is filled by Of and sent; its answer gives the account number, token and address, which
 * the handler stores in userInfo and netMgr for the game server. Where the answer says newAccount,
 * the handler marks the user as new, and R_ACCOUNT_CREATE can then send his team and nation.
 * StartPeriod is shared by the daily answer here and the load of the user data.
 */
namespace Net;

partial class GProtocol
{
    /// <summary>The platform account has no game account yet.</summary>
    public const byte newAccount = 4;

    /// <summary>The client is not of the server's version.</summary>
    public const byte otherVersion = 5;

    /// <summary>Signs in; every server asks the same.</summary>
    public abstract class LoginRequest<A> : SafeRequest<A>
        where A : Answer, new()
    {
        /// <summary>
        /// These defaults hold only until Of runs, which replaces all the values of the request.
        /// </summary>
        public string playerID = "",
            clientVersion = Host.version,
            connectIP = "";
        public int marketType,
            language;
        public DateTime deviceTime;

        public override void Fields(Wire w) =>
            w.Ascii(ref playerID).Ascii(ref clientVersion).Ascii(ref connectIP).Int(ref marketType).Int(ref language).Date(ref deviceTime);

        /// <summary>
        /// Takes the time as an OLE Automation date, in days since 30 December 1899: 1.5 is noon on
        /// 31 December 1899. A number outside that format's range makes FromOADate throw. Returns
        /// the request itself, so the call can stand inside Send.
        /// </summary>
        public LoginRequest<A> Of(string playerID, string clientVersion, string connectIP, int marketType, int language, double deviceTime)
        {
            (this.playerID, this.clientVersion, this.connectIP) = (playerID, clientVersion, connectIP);
            (this.marketType, this.language, this.deviceTime) = (marketType, language, DateTime.FromOADate(deviceTime));
            return this;
        }
    }

    /// <summary>Who has signed in, what resumes his session, and where the server is reached.</summary>
    public abstract class LoginAnswer : Answer
    {
        public int accountID,
            loginToken;
        public string address = "";
        public ushort port;

        public sealed override void Fields(Wire w) => w.Int(ref accountID).Int(ref loginToken).Text(ref address).UShort(ref port);
    }

    public sealed class R_ACCOUNT_LOGIN : LoginRequest<A_ACCOUNT_LOGIN>;

    public sealed class A_ACCOUNT_LOGIN : LoginAnswer;

    public static Result OnSend_R_ACCOUNT_LOGIN(
        string playerID,
        string clientVersion,
        string connectIP,
        int marketType,
        int language,
        double deviceTime
    ) => Send(new R_ACCOUNT_LOGIN().Of(playerID, clientVersion, connectIP, marketType, language, deviceTime));

    /// <summary>
    /// Tests for newAccount before isOK, so the mark is set even if that code counts as a failure
    /// and the method then returns early.
    /// </summary>
    public static Result OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
    {
        var result = Recv(reader, out A_ACCOUNT_LOGIN a);
        if (a.result == newAccount)
            userInfo.SetNewAccount(true);
        if (!result.isOK)
            return result;
        // Only the account number is known yet; name, nation and experience stay blank until
        // OnRecv_E_LOAD_USERDATA calls this again with real values.
        userInfo.SetAccountInfo(a.accountID, "", 0, 0);
        // Address and ticket belong together: the first says where the game server is, the second
        // who is connecting. After a failed login neither is touched.
        netMgr.UpdateAddress(SERVER_TYPE.GSERVER, a.address, a.port);
        netMgr.UpdateTicket(SERVER_TYPE.GSERVER, a.accountID, a.loginToken);
        return result;
    }

    public sealed class R_ACCOUNT_CREATE : SafeRequest<A_ACCOUNT_CREATE>
    {
        public int teamTID,
            nationTID;

        public override void Fields(Wire w) => w.Int(ref teamTID).Int(ref nationTID);
    }

    public sealed class A_ACCOUNT_CREATE : Answer;

    public static Result OnSend_R_ACCOUNT_CREATE(int teamTID, int nationTID) =>
        Send(new R_ACCOUNT_CREATE { teamTID = teamTID, nationTID = nationTID });

    public static Result OnRecv_A_ACCOUNT_CREATE(PacketReader reader) => Recv<A_ACCOUNT_CREATE>(reader);

    /// <summary>The time that a new or returning user is treated as one.</summary>
    public enum UserType : byte
    {
        None = 0,
        NewUser = 1,
        ComebackUser = 2,
    }

    /// <summary>
    /// None, or a value outside the enum, starts no timer. A ComebackUser with 600 seconds goes to
    /// OnComebackUser(600).
    /// </summary>
    static void StartPeriod(UserType type, int seconds)
    {
        if (type == UserType.ComebackUser)
            AppTimer.OnComebackUser(seconds);
        else if (type == UserType.NewUser)
            AppTimer.OnNewUser(seconds);
    }

    public sealed class R_USER_LOGIN : SafeRequest<A_USER_LOGIN>;

    public sealed class A_USER_LOGIN : Answer
    {
        public UserType userType;
        public int periodSec,
            dailySec;

        public override void Fields(Wire w) => w.Byte(ref userType).Int(ref periodSec).Int(ref dailySec);
    }

    /// <summary>Asks for the new day.</summary>
    public static Result OnSend_R_USER_LOGIN() => Send(new R_USER_LOGIN());

    /// <summary>
    /// A failed answer leaves the running timers as they are, since its seconds are not used.
    /// </summary>
    public static Result OnRecv_A_USER_LOGIN(PacketReader reader)
    {
        var result = Recv(reader, out A_USER_LOGIN a);
        if (!result.isOK)
            return result;
        AppTimer.OnDaily(a.dailySec);
        StartPeriod(a.userType, a.periodSec);
        return result;
    }

    public sealed class E_USER_LOGOUT : Event
    {
        public byte logoutType;

        public override void Fields(Wire w) => w.Byte(ref logoutType);
    }

    /// <summary>
    /// Drops the result of Recv and builds one from logoutType and Result.okValue instead, so the
    /// kind of logout reaches the caller both in the result and through the out parameter.
    /// </summary>
    public static Result OnRecv_E_USER_LOGOUT(PacketReader reader, out byte logoutType)
    {
        Recv(reader, out E_USER_LOGOUT e);
        logoutType = e.logoutType;
        return new Result(reader, logoutType, Result.okValue);
    }
}
