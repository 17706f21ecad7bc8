namespace Bodies;

/// <summary>
/// Keeps a drawn foot where it stands while the play moves or turns the body above it. A foot that is left too far behind
/// takes a quick step after the body.
/// </summary>
sealed class Footing(Transform body, Side side)
{
    /// <summary>In metres: toes below this are down; how far a foot may stay behind, and how far once the body rests.</summary>
    const float downHeight = 0.042f,
        farthest = 0.26f,
        farthestStanding = 0.4f,
        farthestAtRest = 0.07f;

    /// <summary>Metres in a fixed step. A body that moves less is at rest; one that moves more has been put somewhere else.</summary>
    const float restingMove = 0.002f,
        leap = 0.5f;

    /// <summary>From so many metres in a fixed step on, both feet may be in the air.</summary>
    const float runningMove = 0.03f;

    /// <summary>With his hips lower than this he slides, kneels or lies.</summary>
    const float lowestHips = 0.56f;
    const float stepSeconds = 0.16f,
        stepHeight = 0.11f;

    /// <summary>The share of its lag that a foot in the air keeps in each fixed step.</summary>
    const float keptInAir = 0.75f;

    readonly Transform pelvis = Bone(body, Skeleton.pelvis),
        thigh = Bone(body, Skeleton.Of(side).thigh),
        calf = Bone(body, Skeleton.Of(side).calf),
        foot = Bone(body, Skeleton.Of(side).foot),
        toes = Bone(body, Skeleton.Of(side).toes),
        hip = Bone(body, Skeleton.Of(side).hip),
        knee = Bone(body, Skeleton.Of(side).knee);

    /// <summary>Where the motion had the toes in the last step, and the way from there to where they were drawn.</summary>
    Vector3 posed,
        lag;
    float stepLeft;
    bool wasDown;

    bool isStepping => stepLeft > 0;

    static Transform Bone(Transform body, int bone) => body.gameObject.Find(Skeleton.names[bone])!.transform;

    public void Step(Footing other, bool isCut)
    {
        var moved = (toes.position - posed) with { Y = 0 };
        posed = toes.position;
        float floor = body.position.Y;
        bool isDown = posed.Y - floor < downHeight && pelvis.position.Y - floor > lowestHips;
        if (isCut || moved.Length() > leap)
            (lag, stepLeft) = (default, 0);
        else if (isStepping)
        {
            lag *= Math.Max(0, 1 - Clock.fixedDelta / stepLeft);
            stepLeft -= Clock.fixedDelta;
        }
        else if (isDown && wasDown)
            Hold(moved, mayStep: !other.isStepping || moved.Length() > runningMove);
        else if (wasDown && lag.Length() > farthestAtRest)
            stepLeft = stepSeconds;
        else
            lag *= keptInAir;
        wasDown = isDown;

        float lift = isStepping ? stepHeight * MathF.Sin(MathF.PI * stepLeft / stepSeconds) : 0;
        if (lift > 0 || lag.Length() > restingMove)
            Reach(foot.position + lag + Vector3.UnitY * lift);
    }

    void Hold(Vector3 moved, bool mayStep)
    {
        lag -= moved;
        float behind = lag.Length();
        if (mayStep && behind > (moved.Length() < restingMove ? farthestAtRest : farthest / 2))
            stepLeft = stepSeconds;
        // While he stands, a foot waits until the other has made its step.
        float most = moved.Length() > runningMove ? farthest : farthestStanding;
        if (behind > most)
            lag *= most / behind;
    }

    /// <summary>Bends the leg for its ankle to be there; knee and foot go on pointing the way they do.</summary>
    void Reach(Vector3 ankle)
    {
        var (top, footTurn) = (thigh.position, foot.rotation);
        Vector3 upper = calf.position - top,
            lower = foot.position - calf.position;
        var (wanted, _) = Turns.TwoBones(ankle - top, upper.Length(), lower.Length(), thigh.forward + calf.forward, 1);
        thigh.rotation = Turns.Between(upper.Unit(), -Vector3.UnitY.Turned(wanted)) * thigh.rotation;
        calf.rotation = Turns.Between((foot.position - calf.position).Unit(), (ankle - calf.position).Unit()) * calf.rotation;
        foot.rotation = footTurn;
        hip.rotation = Quaternion.Slerp(pelvis.rotation, thigh.rotation, 0.5f);
        knee.rotation = Quaternion.Slerp(thigh.rotation, calf.rotation, 0.5f);
    }
}
