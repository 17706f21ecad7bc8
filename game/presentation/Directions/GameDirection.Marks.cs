/*
 * Turns a row's mark into a place in the stadium and puts an actor or an object there. Both
 * setters branch on the position type: Default moves nothing, Dummy uses a stadium object found by
 * name, Position takes the row's own coordinates, Mound the rubber, and other types are cast to a
 * base. OnDirection builds one mark for each row and passes it to a target or to a prop.
 */
using Tarq.Mechanism;

namespace Match;

public sealed partial class GameDirection
{
    /// <summary>Where a row puts its person or prop: on a base, the mound, a point, or an object of the stadium.</summary>
    public readonly record struct DirectionSetPositionInfo(DirectionSetPositionType posType, string posName, Vector3 posValue)
    {
        const float aboveGround = 0.0001f;
        static readonly Vector3 rubber = new(0, 0.23f, 18.44f);

        GameObject? dummy => Instance.match.stadiumMgr.FindGameObject(posName);
        /// <summary>
        /// On the rubber, at Z 18.44, looking along -Z means facing back toward the origin.
        /// </summary>
        Quaternion facing => posType == DirectionSetPositionType.Mound ? Vec.LookRotation(-Vector3.UnitZ) : Quaternion.Identity;

        /// <summary>
        /// Default and Dummy would fall into the last arm and be cast to a base, so both setters
        /// deal with them before reading this.
        /// </summary>
        Vector3 point =>
            posType switch
            {
                DirectionSetPositionType.Mound => rubber,
                DirectionSetPositionType.Position => posValue,
                _ => MatchUtility.GetBasePos((BaseType)posType),
            };

        public void SetActorPosition(Actor actor)
        {
            // A Dummy mark whose object is not found, or an actor without a model, leaves the
            // actor where it was.
            if (posType is not (DirectionSetPositionType.Default or DirectionSetPositionType.Dummy))
                PlayEngine.SetActorPosAndResetRotate(actor, point, posType == DirectionSetPositionType.Mound);
            else if (posType == DirectionSetPositionType.Dummy && dummy is { } mark && actor.model?.transform is { } body)
                (body.position, body.rotation) = (mark.transform.position, mark.transform.rotation);
        }

        public void SetObjectPosition(GameObject go)
        {
            switch (posType)
            {
                case DirectionSetPositionType.Default:
                    break;
                case DirectionSetPositionType.Dummy:
                    GameObjectUtil.AttachObject(dummy, go);
                    break;
                case DirectionSetPositionType.Position:
                    SetPosition(go, point, true);
                    break;
                default:
                    // Without force the height is at least 0.0001: a base at Y 0 ends at 0.0001,
                    // while the rubber keeps its 0.23.
                    SetPosition(go, point, false);
                    go.transform.rotation = facing;
                    break;
            }
        }

        /// <param name="bForce">Also below the ground.</param>
        static void SetPosition(GameObject go, Vector3 place, bool bForce)
        {
            if (float.IsNaN(place.X))
                Engine.Log.Error("Position Error : {NaN, NaN, NaN}");
            else
                go.transform.position = bForce ? place : place with { Y = Math.Max(place.Y, aboveGround) };
        }
    }
}
