using Bodies;

namespace Tarq.Mechanism;

/// <summary>The barrel of a bat that breaks on contact: it spins away over the infield while the batter keeps the handle.</summary>
public sealed class BrokenBat : Component
{
    public Animator? animator;
    public List<MeshRenderer> ObjMeshRenderer = [];
    BodyPart? batSmr;

    public void ApplyMeshRenderer(BodyPart? smr)
    {
        if (smr == null)
            return;
        batSmr = smr;
        SetMask(0);
        foreach (var piece in ObjMeshRenderer)
            piece.material = new() { painting = smr.ToPainting() };
    }

    public void Launch(bool isLeftHand)
    {
        if (animator == null)
            return;
        animator.SetBool("bLeft", isLeftHand);
        animator.SetInt("Type", Instance.BALL_MANAGER?.ballPhysics?.LRDegree > 0 ? 0 : 1);
        animator.SetFloat("Speed", 1);
        animator.SetTrigger("Launch");
    }

    public void Reset() => SetMask(1);

    void SetMask(float value) => batSmr?.sharedMaterials.FirstOrDefault()?.Set(BodyMaterial.vertexMask, value);
}
