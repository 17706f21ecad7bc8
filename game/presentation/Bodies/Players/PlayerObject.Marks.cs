/*
 * Holds what a body carries besides gear and shadow: power effects, the name's place, pitch marks
 * and dirt. Each helper finds or copies its objects in Setting and keeps them through repeated
 * calls, so Remove has to come before it can serve another body. PlayerObject owns the helpers,
 * sets and removes them together, and passes commands on to them in between.
 */
using Match;

public sealed partial class PlayerObject
{
    /// <summary>
    /// The member names are the keys under which ModelTable is searched, so renaming one loses its
    /// model. Max is the number of effects and must stay last.
    /// </summary>
    public enum EffectType
    {
        powder_B,
        powder_P,
        Max,
    }

    enum DirtyType
    {
        None,
        HeadFirst,
        LegFirst,
    }

    /// <summary>The glow of a power swing or pitch.</summary>
    sealed class Effect
    {
        GameObject? obj;

        public void Setting(GameObject? root, EffectType type)
        {
            // If the table has no such model, obj stays null and Active does nothing.
            obj = Tarq.Model.Resources.ModelTable.Find<GameObject>(type.ToString())?.Copy(root?.transform);
            obj?.SetActive(false);
        }

        public void Remove()
        {
            obj?.Destroy();
            obj = null;
        }

        public void Active(bool value, GameObject? attach)
        {
            if (obj == null)
                return;
            // Passing false keeps the local values rather than the place in the world. With a null
            // attach the effect stays under its present parent.
            if (attach != null)
                obj.transform.SetParent(attach.transform, false);
            if (value)
                Normalize(obj.transform);
            obj.SetActive(value);
        }

        /// <summary>
        /// Position and scale are set relative to the parent but rotation in the world, so the
        /// effect's own object starts unturned however hand or bat is held.
        /// </summary>
        static void Normalize(Transform transform)
        {
            for (int i = 0; i < transform.childCount; i++)
                Normalize(transform[i]);
            (transform.localPosition, transform.rotation, transform.localScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        }
    }

    sealed class Effects
    {
        readonly Effect?[] list = new Effect?[(int)EffectType.Max];

        public void Setting(GameObject? body)
        {
            for (int i = 0; i < list.Length; i++)
            {
                if (list[i] == null)
                    (list[i] = new()).Setting(body, (EffectType)i);
                // Each Setting hides the effect and brings it back under the body, as it may still
                // hang on a hand or bat.
                list[i]!.Active(false, body);
            }
        }

        public void Remove()
        {
            foreach (var effect in list)
                effect?.Remove();
            // Emptied slots make the next Setting create new effects.
            Array.Clear(list);
        }

        /// <summary>
        /// A type outside the list, such as Max, is ignored.
        /// </summary>
        public void Active(EffectType type, bool value, GameObject? attach) => list.ElementAtOrDefault((int)type)?.Active(value, attach);
    }

    /// <summary>The place above the head where a player's name floats.</summary>
    public sealed class NameMark
    {
        public const string strNameCard = "NameCard";

        GameObject? nameCard;

        public void Setting(GameObject? body)
        {
            // Since a found card is kept, the option is read only when the card is first found.
            if (nameCard != null)
                return;
            nameCard = body?.Find(strNameCard);
            nameCard?.SetActive(global::Option.Match.isNameCard);
        }

        /// <summary>Null while the option is off or the body hidden.</summary>
        public Vector3? place => nameCard is { activeInHierarchy: true } ? nameCard.transform.position : null;

        /// <summary>
        /// The y is not used: null makes Place keep the mark's own height.
        /// </summary>
        public void Reposition(float x, float y, float z, bool force) => Place(nameCard, x, null, z, force);

        public void Remove() => nameCard = null;
    }

    /// <summary>The marks over a pitcher whose pitch gets away from him.</summary>
    public sealed class ErrorMark
    {
        /// <summary>
        /// Names of objects within the body's model; the three marks are searched for under the
        /// group.
        /// </summary>
        public const string strErrorGroup = "Error_Group",
            strBadPitch = "bad_pitch",
            strHitPitch = "hit_pitch",
            strWildPitch = "wild_pitch";

        /// <summary>Metres that two of the marks stand beside him.</summary>
        const float aside = 0.7f;

        GameObject? markRoot,
            badPitchMark,
            hitPitchMark,
            wildPitchMark;

        public void Setting(GameObject? body)
        {
            if (markRoot == null)
            {
                markRoot = body?.Find(strErrorGroup);
                (badPitchMark, hitPitchMark, wildPitchMark) = (
                    markRoot?.Find(strBadPitch),
                    markRoot?.Find(strHitPitch),
                    markRoot?.Find(strWildPitch)
                );
            }
            // Max matches none of the three marks, so this hides them all.
            Active(CarelessPitchType.Max);
        }

        public void Reposition(float x, float y, float z, bool force)
        {
            // With the pelvis at x = 2 the bad pitch mark stands at 2 and the other two at 1.3.
            // Those two can share a place because Active shows at most one mark.
            Place(badPitchMark, x, null, z, force);
            Place(hitPitchMark, x - aside, null, z, force);
            Place(wildPitchMark, x - aside, null, z, force);
        }

        public void Active(CarelessPitchType type)
        {
            badPitchMark?.SetActive(type == CarelessPitchType.CenterPitch);
            hitPitchMark?.SetActive(type == CarelessPitchType.HitByPitch);
            wildPitchMark?.SetActive(type == CarelessPitchType.WildPitch);
        }

        public void Remove() => markRoot = badPitchMark = hitPitchMark = wildPitchMark = null;
    }

    /// <summary>The dirt of slides; one of each kind leaves both marks.</summary>
    sealed class Dirty
    {
        List<PlayerObject_Dirty>? list;
        Vector4 value;

        public void Setting(GameObject? body)
        {
            // A new list starts with no dirt; while the list is kept, so is the dirt.
            if (list == null)
                (list, value) = (body?.GetAllInChildren<PlayerObject_Dirty>(), default);
        }

        public void SetDirty(DirtyType type)
        {
            if (list == null)
                return;
            // Marks add up: head first gives (1, 0, 0, 0), and leg first after it (1, 1, 0, 0).
            // None puts all four back to 0.
            value = type switch
            {
                DirtyType.HeadFirst => value with { X = 1 },
                DirtyType.LegFirst => value with { Y = 1 },
                _ => default,
            };
            foreach (var part in list)
                part.SetDirty(value);
        }

        public void Remove() => list = null;
    }
}
