namespace Bodies;

/// <summary>Turns a body's head towards a point, on top of what its motion does. Switched off, the head goes back softly.</summary>
public sealed class HeadLook : Component
{
    const float weightPerSecond = 5;

    /// <summary>From 0, the motion's own head, to 1.</summary>
    public float weight;

    /// <summary>A place in the world.</summary>
    public Vector3 target;
    Transform? head;
    float shown;

    public void LookAt(Vector3 place) => (target, weight, enabled) = (place, 1, true);

    protected override void OnWake()
    {
        head = gameObject.Find(Skeleton.names[Skeleton.head])?.transform;
        GetComponent<Animator>()?.posed += Turn;
    }

    void Turn(float seconds)
    {
        shown += Math.Clamp((enabled ? weight : 0) - shown, -weightPerSecond * seconds, weightPerSecond * seconds);
        if (shown <= 0 || head?.parent is not { parent: { } chest } neck)
            return;
        var looking = Quaternion.Slerp(head.rotation, Poser.Looking(chest.rotation, target - head.position), shown);
        neck.rotation = Poser.NeckBetween(chest.rotation, looking);
        head.rotation = looking;
    }
}
