/*
 * Builds the objects for one body and arranges them as a tree of IParts nodes. PartsSource.Of
 * collects the table rows for a card, and Builder.Build walks a fixed order of types, asks the
 * Analyst for each id and has ResourceBuilder make the object. Hands, trousers and helmets get
 * nodes that own further parts, while the other types become plain leaves. Objects start hidden,
 * and a later Equip on the tree decides which of them show.
 */
using static partsType;

public sealed partial class PlayerParts
{
    /// <summary>All that decides what a body wears.</summary>
    public readonly record struct PartsSource(
        PlayerPartsData? player,
        TeamPartsData? team,
        bodyType body,
        int skin,
        string playerNo,
        string playerName
    )
    {
        /// <summary>Null if his photo doesn't tell them.</summary>
        public Looks? looks { get; init; }

        /// <summary>
        /// Build refuses a source without both rows, because ids are drawn from the two together.
        /// </summary>
        public bool isValid => player != null && team != null;

        /// <summary>
        /// Lookups that fail leave a usable value instead of stopping: without a card the skin is
        /// -1, the texts are empty and looks is null. Only a missing player or team row makes the
        /// source invalid.
        /// </summary>
        public static PartsSource Of(int uPlayerID, int cardTID, int teamPartsTID)
        {
            // The card leads to the parts row through partsTID; without a card the row is looked
            // up under 0.
            var card = PlayerTBL.GetData(cardTID);
            var player = PlayerPartsTBL.GetData(card?.partsTID ?? 0);
            if (!PlayerScaleTBL.GetData(uPlayerID, out var scale) && player != null)
                PlayerScaleTBL.GetData(player.scaleTID, out scale);
            // The scale entry of the player himself comes first, then the one his parts row points
            // to. When neither is found, the body counts as normal.
            return new(
                player,
                TeamPartsTBL.GetData(teamPartsTID),
                scale?.type ?? bodyType.normal,
                card?.skin ?? -1,
                card?.backNO.ToString() ?? "",
                card?.uniformBackName ?? ""
            )
            {
                looks = card == null ? null : Looks.Of(card),
            };
        }

        public override string ToString() =>
            $"{player?.TID.ToString() ?? "null"}, {team?.TID.ToString() ?? "null"}, {body}, {skin}, {playerNo}, {playerName}";
    }

    static class Builder
    {
        /// <summary>
        /// Foot guards and gloves are absent because the trousers and hand nodes build them;
        /// listing them here would build them twice. The order is also the one in which the tree is
        /// equipped and searched.
        /// </summary>
        static readonly partsType[] order =
        [
            face,
            hair,
            beard,
            goggle,
            neckless,
            jersey,
            pants,
            sleeve_L,
            sleeve_R,
            hand_L,
            hand_R,
            spike,
            helmet,
            bat_L,
            bat_R,
            arm_band_L,
            arm_band_R,
            elbow_guard_L,
            elbow_guard_R,
            cap,
            catcher_helmet,
            catcher_chest_guard,
            catcher_foot_guard,
        ];

        /// <summary>Each right-hand glove is the type after its left-hand one.</summary>
        static readonly partsType[] leftGloves =
        [
            glove_batter_L,
            glove_runner_L,
            glove_pitcher_L,
            glove_1stbase_L,
            glove_infield_L,
            glove_outfield_L,
            catcher_glove_L,
        ];

        /// <summary>
        /// Looks up the rows first; coaches, who have no card, use the other overload with a source
        /// of their own.
        /// </summary>
        public static IParts? Build(GameObject? body, int uPlayerID, int cardTID, int teamPartsTID) =>
            Build(body, PartsSource.Of(uPlayerID, cardTID, teamPartsTID));

        /// <summary>
        /// Returns null without a body or with an incomplete source, and the callers keep that null
        /// as their list.
        /// </summary>
        public static IParts? Build(GameObject? body, PartsSource source)
        {
            if (body == null || !source.isValid)
                return null;
            // Select is lazy, so the objects are made while the PartsList constructor copies the
            // sequence, once and in this order. Types that yield null drop out there.
            return new PartsList(
                order.Select(type =>
                    type switch
                    {
                        pants => BuildPantsParts(body, source, type),
                        hand_L or hand_R => BuildHandParts(body, source, type),
                        helmet => BuildHelmetParts(body, source, type),
                        _ => BuildBaseParts(body, source, type),
                    }
                )
            );
        }

        /// <summary>
        /// Serves the leaves of the tree, and also the gloves and foot guards that other nodes own.
        /// </summary>
        static PartsBase? BuildBaseParts(GameObject body, PartsSource source, partsType type) =>
            Plain(body, source, type, Analyst.GetPartsID(type, source));

        /// <summary>
        /// The node is made even when no trousers load, since it also carries the foot guards. For
        /// normal trousers the main unit has id -1 and no object, and the variants supply it; for
        /// over_socks the main unit has the object and all variants are null.
        /// </summary>
        static PartsBase? BuildPantsParts(GameObject body, PartsSource source, partsType type)
        {
            if (type != pants)
                return Failed($"Pants parts type error! : {type}");
            PartsBase? Variant(pantsVar variant) => Plain(body, source, type, Analyst.GetPantsPartsID(variant, source));
            return new PantsParts(
                Unit(body, source, type),
                [Variant(pantsVar.off), Variant(pantsVar.left), Variant(pantsVar.right)],
                BuildBaseParts(body, source, foot_guard_L),
                BuildBaseParts(body, source, foot_guard_R)
            );
        }

        /// <summary>
        /// The bare hand must load, or the whole node is given up together with its gloves.
        /// </summary>
        static PartsBase? BuildHandParts(GameObject body, PartsSource source, partsType type)
        {
            if (type is not (hand_L or hand_R))
                return Failed($"Hand parts type error! : {type}");
            var hand = Unit(body, source, type);
            if (hand.gObj == null)
                return Failed($"Hand parts build failed! : {type}, {hand.tID}");
            // For hand_R each entry moves on by one, so glove_batter_L becomes glove_batter_R.
            // This holds only while partsType keeps every such pair adjacent.
            return new OverrapParts(
                hand,
                new(leftGloves.Select(glove => BuildBaseParts(body, source, type == hand_L ? glove : glove + 1)))
            );
        }

        /// <summary>
        /// Normal and face guard helmets live in the two variants, a both helmet only in the main
        /// unit. HelmetParts takes whichever exists.
        /// </summary>
        static PartsBase? BuildHelmetParts(GameObject body, PartsSource source, partsType type)
        {
            if (type != helmet)
                return Failed($"Helmet parts type error! : {type}");
            PartsBase? Variant(helmetVar variant) => Plain(body, source, type, Analyst.GetHelmetPartsID(variant, source));
            return new HelmetParts(Unit(body, source, type), [Variant(helmetVar.left), Variant(helmetVar.right)]);
        }

        /// <summary>Below the body, and hidden.</summary>
        static GameObject? BuildPartsObject(GameObject body, PartsSource source, int partsItemTID)
        {
            // Ids of 0 and -1 both end here, so the Analyst may use either for an empty slot.
            if (partsItemTID < 1 || source.team == null)
                return null;
            var made = ResourceBuilder.BuildPartsItem(body, partsItemTID, source.skin, source.playerNo, source.playerName, source.team);
            if (made == null)
                return null;
            // The component is there because ResourceBuilder returns the object of a BodyPart it
            // has just added.
            if (source.looks is { } looks)
                Bodies.Heads.Fit(made.GetComponent<Bodies.BodyPart>()!, made.name, looks);
            // Hidden before it joins the body, so a new part doesn't show until a role is
            // equipped.
            made.SetActive(false);
            made.transform.SetParent(body.transform, false);
            return made;
        }

        /// <summary>
        /// Always yields a unit, with a null gObj when nothing was built. The composite nodes need
        /// one to start from, whereas Plain yields null so that an empty leaf is dropped.
        /// </summary>
        static PartsUnit Unit(GameObject body, PartsSource source, partsType type)
        {
            int id = Analyst.GetPartsID(type, source);
            return new(type, id, BuildPartsObject(body, source, id));
        }

        static PartsBase? Plain(GameObject body, PartsSource source, partsType type, int id) =>
            BuildPartsObject(body, source, id) is { } made ? new(new(type, id, made)) : null;

        /// <summary>
        /// Typed as a part so that a caller can log and give up in one return statement.
        /// </summary>
        static PartsBase? Failed(string text)
        {
            Log.Error($"[PARTS] {text}");
            return null;
        }
    }
}
