/*
 * Reads the two match-end events, one for simulated matches and one for action matches, and turns
 * each into the user's reward and result. In both readers Recv fills the event body first. On
 * success the shared Receive stores the user's totals and hands the reward to the match data, the
 * points of the mode are added, OnRecv_PVPMatchResult takes the final figures and UserResult
 * decides between win, lose and draw. The order of calls in each Fields is the order on the wire,
 * so it must stay in step with the sender.
 */
using Versus;

namespace Net;

/// <summary>The match server's last word on a league or ranked game.</summary>
partial class GProtocol
{
    partial class AX
    {
        public sealed class E_PVPSIMUL_MATCHEND : EventWithResult
        {
            public int playPoint,
                matchPoint,
                bonusPoint,
                passPoint;
            public VersusGains gains = new();
            public List<(Versus.Mission.Type type, int gain)> missions = [];
            public KeptResult final = new();

            public override void Fields(Wire w)
            {
                w.Int(ref playPoint).Int(ref matchPoint).Int(ref bonusPoint).Int(ref passPoint).Row(ref gains);
                w.List(ref missions, static (w, ref row) => w.Int(ref row.type).Int(ref row.gain)).Row(ref final);
            }
        }

        public sealed class E_PVPACTION_MATCHEND : EventWithResult
        {
            public int matchPoint,
                bonusPoint,
                rankPoint,
                maxStreak,
                rankNo;
            public VersusGains gains = new();
            public KeptResult final = new();

            public override void Fields(Wire w)
            {
                w.Int(ref matchPoint).Int(ref bonusPoint).Int(ref rankPoint).Int(ref maxStreak).Int(ref rankNo);
                w.Row(ref gains).Row(ref final);
            }
        }

        public static Result Recv_E_PVPSIMUL_MATCHEND(PacketReader reader)
        {
            var result = Recv(reader, out E_PVPSIMUL_MATCHEND e);
            if (result.isOK)
            {
                var reward = new MatchReward(vsSimul.simulInfo);
                // Only after a successful read: a failed event holds just the values its class
                // begins with, and storing those would overwrite the user's gold, cash and
                // experience.
                Receive(e.gains, reward);
                foreach (var (type, gain) in e.missions)
                    reward.simulReward!.SetRecordMission(type, gain);
                OnRecv_PVPMatchResult(e.final);
                reward.simulReward!.SetPassPoint(e.passPoint, e.playPoint, e.bonusPoint, e.matchPoint, UserResult(e.final));
            }
            // Stands outside the check, so the running match is told of its end even when the
            // event reports failure. When no match runs, gameMgr is null and the call is skipped.
            gameMgr?.OnMatchEnd();
            return result;
        }

        public static Result Recv_E_PVPACTION_MATCHEND(PacketReader reader)
        {
            var result = Recv(reader, out E_PVPACTION_MATCHEND e);
            if (result.isOK)
            {
                var reward = new MatchReward(vsAction.actionInfo);
                Receive(e.gains, reward);
                reward.actionReward!.SetRankInfo(e.rankNo, e.rankPoint, e.matchPoint, e.bonusPoint);
                OnRecv_PVPMatchResult(e.final);
                reward.actionReward.SetStreakWinInfo(e.maxStreak, UserResult(e.final));
            }
            gameMgr?.OnMatchEnd();
            return result;
        }

        /// <summary>Sets the user's totals and makes <paramref name="reward"/> that of the current match.</summary>
        static void Receive(VersusGains gains, MatchReward reward)
        {
            // The totals replace what the user has; the gain fields further down only go into the
            // reward.
            SetGoldCash(gains.gold, gains.cash);
            UserInfo.Inst.ChangeExpPoint(gains.expPoint, false);
            reward.SetGainMoney(MoneyType.Gold, gains.gainMoney);
            reward.SetGainRecMoney(MoneyType.Gold, gains.gainRecMoney);
            reward.SetGainUserExp(gains.expPoint, gains.gainExp);
            Match.Info.matchDataMgr?.gameReward.SetReward(reward);
        }

        /// <summary>From the server's score: the match gathers its own result only when it has ended.</summary>
        static MatchResult UserResult(KeptResult final)
        {
            var side = Match.Info.matchDataMgr?.userTeamInfo?.fieldType;
            // Adds the runs of the user's side and subtracts those of the other rows, over all
            // innings. With the user on the home side, home innings of 2 and 3 runs and an away
            // inning of 4 give 2 + 3 - 4 = 1, a win. No rows give 0, a draw.
            return final.scores.Sum(row => row.side == side ? row.runs : -row.runs) switch
            {
                > 0 => MatchResult.Win,
                < 0 => MatchResult.Lose,
                _ => MatchResult.Draw,
            };
        }
    }
}
