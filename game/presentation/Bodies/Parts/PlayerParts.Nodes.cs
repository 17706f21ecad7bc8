/*
 * Forms the tree that shows, hides and finds the built parts of a body. PartsList passes each call
 * on to its members, PartsBase handles a single object, and the subclasses for hands, helmets and
 * trousers add parts that depend on each other. Equip sets visibility afresh from a role and a
 * batting or throwing side, while Active overrides one type until the next Equip. Helmets and
 * trousers swap their unit for a variant's during Equip, so the object behind a node can change.
 */
using static partsType;

public sealed partial class PlayerParts
{
    /// <summary>A node of the part tree.</summary>
    public interface IParts
    {
        /// <summary>
        /// Hides the whole node with everything it owns.
        /// </summary>
        void Inactive();
        /// <summary>
        /// Sets one type regardless of role and hand; nodes of other types ignore the call.
        /// </summary>
        void Active(partsType type, bool value);

        /// <summary>Whether anything of it is shown afterwards.</summary>
        bool Equip(PartsFlag flag);
        /// <summary>
        /// Adds to the list without clearing it, so that nodes can fill it one after another.
        /// </summary>
        void Gather(List<PartsUnit> units);
        PartsBase? Find(int tID);
        PartsBase? Find(partsType type);
    }

    /// <summary>An ordered group; missing members are left out.</summary>
    sealed class PartsList(params IEnumerable<IParts?> members) : IParts
    {
        /// <summary>
        /// Copying the sequence here runs it a single time; later calls work on the same nodes.
        /// </summary>
        readonly List<IParts> list = [.. members.OfType<IParts>()];

        public void Inactive() => list.ForEach(member => member.Inactive());

        public void Active(partsType type, bool value)
        {
            foreach (var member in list)
                member.Active(type, value);
        }

        public bool Equip(PartsFlag flag)
        {
            bool isAnyShown = false;
            // The compound assignment calls Equip on every member. A short-circuiting || would
            // stop at the first shown part and leave the rest in their previous state.
            foreach (var member in list)
                isAnyShown |= member.Equip(flag);
            return isAnyShown;
        }

        public void Gather(List<PartsUnit> units) => list.ForEach(member => member.Gather(units));

        /// <summary>
        /// The first match in member order wins, and later members are then not asked.
        /// </summary>
        public PartsBase? Find(int tID) => list.Select(member => member.Find(tID)).FirstOrDefault(found => found != null);

        public PartsBase? Find(partsType type) => list.Select(member => member.Find(type)).FirstOrDefault(found => found != null);
    }

    /// <summary>One part object.</summary>
    public class PartsBase(PartsUnit unit) : IParts
    {
        /// <summary>
        /// Replaced by _Switch, which is why role, type, tID and gObj read through it instead of
        /// being stored.
        /// </summary>
        protected PartsUnit unit = unit;

        PartsRole role => unit.role;
        partsType type => unit.type;
        int tID => unit.tID;
        public GameObject? gObj => unit.gObj;
        bool isValid => gObj != null;
        bool isActive => gObj is { activeSelf: true };

        public virtual void Inactive() => gObj?.SetActive(false);

        public virtual void Active(partsType type, bool value)
        {
            if (type == this.type)
                gObj?.SetActive(value);
        }

        /// <summary>
        /// Both conditions must hold: the role's bit is set and the side fits. A unit without an
        /// object reports false, so an empty slot never counts as shown.
        /// </summary>
        public virtual bool Equip(PartsFlag flag)
        {
            gObj?.SetActive(flag.flag[(int)role] && SuitsHand(flag.isLeftHand));
            return isActive;
        }

        /// <summary>A right-hander has glove and bat in his left hand, and guards his left side.</summary>
        bool SuitsHand(bool isLeftHand) =>
            type switch
            {
                bat_L
                or elbow_guard_L
                or foot_guard_L
                or glove_pitcher_L
                or glove_1stbase_L
                or glove_infield_L
                or glove_outfield_L
                or catcher_glove_L => !isLeftHand,
                bat_R
                or elbow_guard_R
                or foot_guard_R
                or glove_pitcher_R
                or glove_1stbase_R
                or glove_infield_R
                or glove_outfield_R
                or catcher_glove_R => isLeftHand,
                _ => true,
            };

        public virtual void Gather(List<PartsUnit> units)
        {
            if (isValid)
                units.Add(unit);
        }

        /// <summary>
        /// Matches by id whether the object is shown or hidden.
        /// </summary>
        public virtual PartsBase? Find(int tID) => tID == this.tID ? this : null;

        public virtual PartsBase? Find(partsType type) => type == this.type ? this : null;

        /// <summary>Takes over a variant's object, shown exactly when the present one was.</summary>
        protected void _Switch(PartsBase? variant)
        {
            // A missing variant leaves the present object in place, so a team without special
            // trousers keeps those already worn. An equal id means that the same item is already
            // on.
            if (variant is not { isValid: true } || variant.tID == tID)
                return;
            if (variant.type != type)
            {
                Log.Error($"[PARTS] Parts switching error! : {type} != {variant.type}");
                return;
            }
            // Has to be read before the old object is hidden. If helmet 301 is shown and 302 takes
            // over, 301 goes off and 302 on; if 301 was hidden, both stay hidden.
            bool wasActive = isActive;
            gObj?.SetActive(false);
            unit = variant.unit;
            gObj!.SetActive(wasActive);
        }
    }

    /// <summary>A hand, hidden while one of its gloves is shown.</summary>
    sealed class OverrapParts(PartsUnit hand, PartsList list) : PartsBase(hand)
    {
        public override void Inactive()
        {
            list.Inactive();
            base.Inactive();
        }

        /// <summary>
        /// Showing a glove this way doesn't hide the hand; a caller who forces one has to set the
        /// other too.
        /// </summary>
        public override void Active(partsType type, bool value)
        {
            list.Active(type, value);
            base.Active(type, value);
        }

        public override bool Equip(PartsFlag flag)
        {
            // The gloves are equipped first because their result decides about the hand. For a
            // right-handed first baseman glove_1stbase_L shows and hides the left hand, while
            // glove_1stbase_R stays off and the right hand remains visible.
            if (!list.Equip(flag))
                return base.Equip(flag);
            // The base call hides the hand alone; this node's own Inactive would also hide the
            // glove just shown.
            base.Inactive();
            return true;
        }

        public override void Gather(List<PartsUnit> units)
        {
            list.Gather(units);
            base.Gather(units);
        }

        public override PartsBase? Find(int tID) => list.Find(tID) ?? base.Find(tID);

        public override PartsBase? Find(partsType type) => list.Find(type) ?? base.Find(type);
    }

    /// <summary>A batting helmet with its flap on the side that faces the pitcher.</summary>
    sealed class HelmetParts : PartsBase
    {
        /// <summary>
        /// Both objects exist from the start, and a change of side only swaps which one the node
        /// holds.
        /// </summary>
        readonly PartsBase?[] variants;
        readonly PartsList list;

        /// <param name="variants">By <see cref="helmetVar"/>.</param>
        public HelmetParts(PartsUnit main, PartsBase?[] variants)
            : base(main)
        {
            (this.variants, list) = (variants, new(variants));
            // Gives the node an object when the main unit has none. It stays hidden, because
            // nothing was shown before.
            _Switch(variants[(int)helmetVar.left]);
        }

        public override bool Equip(PartsFlag flag)
        {
            // The swap comes before the base call, so that the visibility is applied to the helmet
            // for this side.
            _Switch(variants[(int)(flag.isLeftHand ? helmetVar.right : helmetVar.left)]);
            return base.Equip(flag);
        }

        public override void Gather(List<PartsUnit> units)
        {
            list.Gather(units);
            base.Gather(units);
        }

        /// <summary>
        /// Searching the variants lets an id match even when the other side is worn. Find by type
        /// stays with the base, which returns this node and so the present helmet.
        /// </summary>
        public override PartsBase? Find(int tID) => list.Find(tID) ?? base.Find(tID);
    }

    /// <summary>Trousers that make room for the foot guard that is worn.</summary>
    sealed class PantsParts : PartsBase
    {
        readonly PartsBase?[] variants;
        /// <summary>
        /// Kept singly, besides the guards group, because Equip has to know which side is shown.
        /// </summary>
        readonly PartsBase? guardL,
            guardR;
        readonly PartsList list,
            guards;

        /// <param name="variants">By <see cref="pantsVar"/>.</param>
        public PantsParts(PartsUnit main, PartsBase?[] variants, PartsBase? guardL, PartsBase? guardR)
            : base(main)
        {
            (this.variants, this.guardL, this.guardR) = (variants, guardL, guardR);
            (list, guards) = (new(variants), new(guardL, guardR));
            // Starts with the plain trousers, so the node has an object before the first Equip.
            _Switch(variants[(int)pantsVar.off]);
        }

        public override void Inactive()
        {
            guards.Inactive();
            base.Inactive();
        }

        public override void Active(partsType type, bool value)
        {
            guards.Active(type, value);
            base.Active(type, value);
        }

        public override bool Equip(PartsFlag flag)
        {
            // SuitsHand lets at most one guard show: the left for a right-hander, the right for a
            // left-hander. Both are still equipped so that the other one is hidden. A right-handed
            // batter with a left guard thus gets the left variant, and once the role no longer
            // shows the guard the trousers return to off.
            var variant = pantsVar.off;
            if (guardL?.Equip(flag) == true)
                variant = pantsVar.left;
            if (guardR?.Equip(flag) == true)
                variant = pantsVar.right;
            _Switch(variants[(int)variant]);
            // Reports only the trousers; a shown guard doesn't count in the result.
            return base.Equip(flag);
        }

        public override void Gather(List<PartsUnit> units)
        {
            guards.Gather(units);
            list.Gather(units);
            base.Gather(units);
        }

        public override PartsBase? Find(int tID) => guards.Find(tID) ?? list.Find(tID) ?? base.Find(tID);

        /// <summary>
        /// The variants are left out on purpose: all have the type pants, so the search would
        /// return the first of them and not the pair being worn.
        /// </summary>
        public override PartsBase? Find(partsType type) => guards.Find(type) ?? base.Find(type);
    }
}
