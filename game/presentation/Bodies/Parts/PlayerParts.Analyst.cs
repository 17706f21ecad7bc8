/*
 * Turns a part type and a PartsSource into the item id that the Builder loads. GetPartsID answers
 * for all types from the player's row, the team's row or both. Helmets and trousers that come in
 * variants are answered by GetHelmetPartsID and GetPantsPartsID instead, and GetPartsID then gives
 * -1 for them. The methods keep no state, and the Builder reads any id below 1 as no part.
 */
using static armType;
using static partsType;

public sealed partial class PlayerParts
{
    /// <summary>Chooses the equipment id of each part; -1 or 0 is none.</summary>
    static class Analyst
    {
        /// <summary>
        /// The second id is handed back unchecked, so the result may itself be 0 or -1. With (12,
        /// 501) the answer is 12, with (0, 501) or (-1, 501) it is 501, and with (0, 0) it is 0.
        /// </summary>
        static int PriorityPartsID(int first, int second) => first >= 1 ? first : second;

        public static int GetPartsID(partsType type, PartsSource source)
        {
            // The pattern fails when either row is null, so the arms below can read both without
            // further checks.
            if (source is not { player: { } player, team: { } team })
                return -1;
            // The body type is used as an index into the team's uniform and undershirt entries, so
            // each of those needs an entry for every body type that can occur.
            int body = (int)source.body;
            // Where both rows have a say, the player's own item usually wins and the team's fills
            // the gap. Sleeves go the other way round: the team's undershirt comes first and the
            // player's sleeve shows only without one. Trousers answer here only for over_socks,
            // and helmets only for coach and both; the remaining kinds depend on a guard or on the
            // batting side, so their ids come from the variant methods.
            return type switch
            {
                face => player.common.face,
                hair => player.common.hair,
                beard => player.common.beard,
                goggle => player.common.goggle,
                neckless => player.common.neckless,
                jersey => team.uniform[body].upperBody,
                pants => player.type_pants == pantsType.over_socks ? team.uniform[body].lowerSocks : -1,
                sleeve_L => PriorityPartsID(LeftUndershirt(player.type_arm, team.common, body), player.common.sleeveL),
                sleeve_R => PriorityPartsID(RightUndershirt(player.type_arm, team.common, body), player.common.sleeveR),
                hand_L => player.common.handL,
                hand_R => player.common.handR,
                spike => PriorityPartsID(player.common.spike, team.common.spike),
                helmet => player.type_helmet switch
                {
                    helmetType.coach => team.batter.helmetCoach,
                    helmetType.both => team.batter.helmetBoth,
                    _ => -1,
                },
                bat_L => PriorityPartsID(player.batter.batL, team.batter.batL),
                bat_R => PriorityPartsID(player.batter.batR, team.batter.batR),
                arm_band_L => player.batter.armGuardL,
                arm_band_R => player.batter.armGuardR,
                elbow_guard_L => player.batter.elbowGuardL,
                elbow_guard_R => player.batter.elbowGuardR,
                foot_guard_L => player.batter.footGuardL,
                foot_guard_R => player.batter.footGuardR,
                glove_batter_L => player.batter.batGloveL,
                glove_batter_R => player.batter.batGloveR,
                glove_runner_L => player.runner.runnerGloveL,
                glove_runner_R => player.runner.runnerGloveR,
                cap => player.type_cap switch
                {
                    capType.snapback => team.defense.capSnapback,
                    capType.normal => team.defense.capNormal,
                    _ => -1,
                },
                glove_pitcher_L => PriorityPartsID(player.defense.pitcherGloveL, team.defense.pitcherGloveL),
                glove_pitcher_R => PriorityPartsID(player.defense.pitcherGloveR, team.defense.pitcherGloveR),
                glove_1stbase_L => PriorityPartsID(player.defense.fbGloveL, team.defense.fbGloveL),
                glove_1stbase_R => PriorityPartsID(player.defense.fbGloveR, team.defense.fbGloveR),
                glove_infield_L => PriorityPartsID(player.defense.infieldGloveL, team.defense.infieldGloveL),
                glove_infield_R => PriorityPartsID(player.defense.infieldGloveR, team.defense.infieldGloveR),
                glove_outfield_L => PriorityPartsID(player.defense.outfieldGloveL, team.defense.outfieldGloveL),
                glove_outfield_R => PriorityPartsID(player.defense.outfieldGloveR, team.defense.outfieldGloveR),
                catcher_helmet => PriorityPartsID(player.catcher.catcherHelmet, team.catcher.catcherHelmet),
                catcher_chest_guard => PriorityPartsID(player.catcher.catcherBody, team.catcher.catcherBody),
                catcher_foot_guard => PriorityPartsID(player.catcher.catcherGuard, team.catcher.catcherGuard),
                catcher_glove_L => PriorityPartsID(player.catcher.catcherGloveL, team.catcher.catcherGloveL),
                catcher_glove_R => PriorityPartsID(player.catcher.catcherGloveR, team.catcher.catcherGloveR),
                _ => Unknown(type),
            };
        }

        /// <summary>
        /// Reached by a type that has no arm in GetPartsID. The -1 makes the Builder skip that
        /// part, so a new partsType costs a log line and a missing object until it gets an arm.
        /// </summary>
        static int Unknown(partsType type)
        {
            Log.Error($"[ERROR] parts type : {type}");
            return -1;
        }

        /// <summary>
        /// Mixed arm types name both sides: undershirt_long_L_short_R takes the long shirt here and
        /// the half one in RightUndershirt. The -1 for other arm types lets PriorityPartsID fall
        /// through to the player's own sleeve.
        /// </summary>
        static int LeftUndershirt(armType arms, TeamPartsData.Common team, int body) =>
            arms switch
            {
                undershirt_long or undershirt_long_L or undershirt_long_L_short_R => team.undershirtL[body],
                undershirt_short or undershirt_long_R_short_L => team.undershirtHalfL[body],
                _ => -1,
            };

        /// <summary>
        /// Mirrors LeftUndershirt, so a new mixed arm type has to be entered in both methods, long
        /// in one and short in the other.
        /// </summary>
        static int RightUndershirt(armType arms, TeamPartsData.Common team, int body) =>
            arms switch
            {
                undershirt_long or undershirt_long_R or undershirt_long_R_short_L => team.undershirtR[body],
                undershirt_short or undershirt_long_L_short_R => team.undershirtHalfR[body],
                _ => -1,
            };

        /// <summary>A variant is named after the side of its flap, a helmet after the batter who wears it.</summary>
        public static int GetHelmetPartsID(helmetVar variant, PartsSource source)
        {
            // Here team is bound to the team's batter section, not to the whole row as in
            // GetPartsID.
            if (source is not { player: { } player, team.batter: { } team })
                return -1;
            // A right-handed batter gets the left variant from HelmetParts.Equip, which leads to
            // helmetNormalR or helmetGuardR. The coach helmet has no sides, so both variants carry
            // the id that GetPartsID also gives, and switching between them does nothing.
            return player.type_helmet switch
            {
                helmetType.normal => variant == helmetVar.left ? team.helmetNormalR : team.helmetNormalL,
                helmetType.faceGuard => variant == helmetVar.left ? team.helmetGuardR : team.helmetGuardL,
                helmetType.coach => team.helmetCoach,
                _ => -1,
            };
        }

        /// <summary>
        /// Complements the pants arm of GetPartsID: normal trousers get their ids here, over_socks
        /// ones there, so the two never both answer for one player.
        /// </summary>
        public static int GetPantsPartsID(pantsVar variant, PartsSource source)
        {
            // A null player fails the nested pattern as well, so he needs no check of his own.
            if (source is not { player.type_pants: pantsType.normal, team: { } team })
                return -1;
            var uniform = team.uniform[(int)source.body];
            return variant switch
            {
                pantsVar.off => uniform.lowerNormal,
                pantsVar.left => uniform.lowerGuardL,
                pantsVar.right => uniform.lowerGuardR,
                _ => -1,
            };
        }
    }
}
