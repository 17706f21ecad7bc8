/*
 * Loads the engine's tables from the generated data, asks them for a few known values, and checks
 * that the flag atlas has a sprite for each nation row. The tables are reached through shared
 * static instances, so the first test destroys each one before loading it and destroys them again
 * at the end, whatever fails. The lookups need the loaded tables and therefore stand inside the
 * try block.
 */
using Engine;
using Tools;

namespace Tests.Tools;

/// <summary>The game's own tables read what the tools wrote.</summary>
public class WorldLoadTests : EngineTest
{
    [Fact]
    public void The_world_loads_and_answers()
    {
        ITable[] tables =
        [
            TeamInfoTBL.Inst,
            TeamResourceTBL.Inst,
            TeamColorTBL.Inst,
            TeamPartsTBL.Inst,
            TeamDeckTBL.Inst,
            ManageTeamPowerTBL.Inst,
            StadiumTBL.Inst,
            PlayerTBL.Inst,
            PlayerStatTBL.Inst,
            PlayerBallStatTBL.Inst,
            PlayerBaseRecordTBL.Inst,
            PlayerPositionTBL.Inst,
            PlayerReportBatterTBL.Inst,
            PlayerReportPitcherTBL.Inst,
            PlayerPartsTBL.Inst,
            PlayerDefineKindTBL.Inst,
            PlayerDefineCardGradeTBL.Inst,
            PlayerDefineCardPositionIdTBL.Inst,
            PlayerDefinePositionIdTBL.Inst,
            PlayerDefinePositionGradeTBL.Inst,
            PlayerDefinePitchTBL.Inst,
            PlayerDefinePitchGradeTBL.Inst,
            PlayerDefineRosterPositionIdTBL.Inst,
            TeamCreateLineupTBL.Inst,
            UserInfoNationListTBL.Inst,
            ContentsColorTBL.Inst,
            StringTBL.Inst,
            StringPlayerTBL.Inst,
            StringTipTBL.Inst,
            PacketResultTBL.Inst,
        ];
        try
        {
            // Destroy comes first because an earlier test may have used the same instance; a
            // failed load names its table.
            foreach (var table in tables)
            {
                table.Destroy();
                Assert.True(table.Initialize(false), table.ToString());
            }
            // Any card of person 101 would do for the names; the grade and the club are those of
            // the first.
            var ace = PlayerTBL.GetDatasFromUniquePlayerID(101)![0];
            Assert.Equal(
                ("Drayton", "Miles Drayton"),
                (
                    StringPlayerTBL.GetString(ace.uPlayerID, StringPlayerType.ShortName, 1),
                    StringPlayerTBL.GetString(ace.uPlayerID, StringPlayerType.FullName, 1)
                )
            );
            Assert.Equal(5, ace.cardGradeTID);
            // The tools dress him for the field by these, the game draws his cards by them.
            var looks = People.all.ToDictionary(person => person.id, person => person.looks);
            // Looks are compared by person, so two cards of one person must agree. A card whose
            // person is not in People.all fails at the dictionary.
            Assert.All(PlayerTBL.GetDicData().Values, card => Assert.Equal(looks[card.uPlayerID], Looks.Of(card)));
            Assert.Equal("Port Calder Lanterns", StringTBL.GetString(TeamInfoTBL.GetData(ace.teamTID)!.teamNameFullNo, 1));
            Assert.Equal("Kestrel", StringTBL.GetString(1100058, 1));
            Assert.Equal(26, TeamCreateLineupTBL.GetData(1)!.players.Count);
        }
        finally
        {
            // Runs after a failed check too, so later tests don't meet tables filled here.
            foreach (var table in tables)
                table.Destroy();
        }
    }

    [Fact]
    public void Every_nation_has_its_flag()
    {
        var atlas = Assets.Load<SpriteAtlas>("Atlas/Flag")!;
        Assert.All(Generated.Rows("UserInfoNationList"), nation => Assert.NotNull(atlas.GetSprite(nation[3])));
        Assert.NotNull(atlas.GetSprite("earth"));
    }
}
