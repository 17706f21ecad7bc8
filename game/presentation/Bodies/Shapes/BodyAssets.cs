/*
 * Connects asset paths to the code that makes each asset, so that a load by path ends in one of
 * the methods below. Register sets up the connections and has to run before the first such load.
 * People start from Person, which gives bones, animator and shadow; Player then adds marks and
 * stays undressed, while Umpire dresses the body and starts its controller. Names that Model or
 * LetteringBuilder does not know give null.
 */
using Tarq.Mechanism;

namespace Bodies;

/// <summary>Answers the paths under which the match looks for its people's models, parts, controllers and props; code makes all of them.</summary>
static class BodyAssets
{
    /// <summary>
    /// Metres above the ground, 0.29 over the top of a body of 1.86 m; the name card and the
    /// exclamation marks share it.
    /// </summary>
    const float markHeight = 2.15f;

    /// <summary>Pale blue shirts, which no club wears, under dark caps.</summary>
    static readonly Wardrobe.Club umpireShirt = new(Color.Parse("#8FB4DC"), Paints.darkColor, ""),
        umpireGear = new(Paints.darkColor, Paints.darkColor, "");

    /// <summary>
    /// The makers get the path without its prefix: Model compares with a bare "PlayerCommon". Where
    /// a folder is left it carries the team, so a texture path "12/x" parses to 12, and a folder
    /// that is no number throws.
    /// </summary>
    public static void Register()
    {
        CodeAssets.Register("Bodies/", Repertoire.Clips);
        CodeAssets.Register("Player/Animator/", path => Controller(Path.GetFileName(path)));
        CodeAssets.Register("Player/Model/", Model);
        CodeAssets.Register("Player/Texture/Team/", path => DugoutTexture(int.Parse(Path.GetDirectoryName(path)!)));
        // The last character is the digit of the skin, so a name ending in 3 gives skin 3. These
        // paths also begin with the next prefix, "Parts/"; keep the more specific one first.
        CodeAssets.Register("Parts/Skin/", name => Wardrobe.Skin(name[^1] - '0'));
        CodeAssets.Register("Parts/", path => Wardrobe.Part(Path.GetFileName(path), Wardrobe.FindClub(Path.GetDirectoryName(path)!)));
        CodeAssets.Register("Font/Team_lettering/", path => new LetteringFont(Path.GetFileName(path)));
        CodeAssets.Register("RTTx/", LetteringBuilder);
        CodeAssets.Register("HelmBouncePrefab", _ => Prop("HelmBouncePrefab"));
        CodeAssets.Register("JudgeAttachHelmetToHand", _ => Prop("JudgeAttachHelmetToHand"));
        CodeAssets.Register("Swing_broken", _ => CodeTemplate.Make("Swing_broken", BrokenBarrel));
    }

    /// <summary>
    /// A controller formed by Repertoire wins over one stored under "Animators/". The "_CH" name is
    /// an alias that goes through the same two places as "Animator_Judge".
    /// </summary>
    static AnimatorController? Controller(string name) =>
        name switch
        {
            "Animator_DIRECTING" => new(name, Repertoire.Clips("Plain")!),
            "Animator_Judge_CH" => Controller("Animator_Judge"),
            _ => Repertoire.Form(name) ?? Assets.Load<AnimatorController>($"Animators/{name}"),
        };

    static GameObject? Model(string name) =>
        name switch
        {
            "PlayerCommon" => CodeTemplate.Make(name, Player),
            "Judgment_A_01_H" => CodeTemplate.Make(name, body => Umpire(body, isAtPlate: true)),
            "Judgment_B_01_H" => CodeTemplate.Make(name, body => Umpire(body, isAtPlate: false)),
            "Eff_BallPowder_Batter" or "Eff_BallPowder_Pitcher" => CodeTemplate.Make(name, effect => effect.AddComponent<PowerGlow>()),
            _ => null,
        };

    /// <summary>Bones, an animator on the fixed steps, and a shadow; no clothes.</summary>
    static Transform[] Person(GameObject body)
    {
        // The bones go back to the caller because clothes must be bound to this very array; Umpire
        // does so, Player ignores them.
        var bones = Skeleton.Build(body.transform);
        var animator = body.AddComponent<Animator>();
        (animator.clock, animator.bodyBone) = (AnimatorClock.FixedSteps, Skeleton.names[Skeleton.hips]);
        // Between two pitches everybody is put back in his place, under the same camera.
        animator.softensJumps = true;
        body.AddComponent<Bearing>();
        body.AddComponent<Athlete>().fieldShadow = new(PlayerObject.Shadow.strShadow, body.transform);
        return bones;
    }

    /// <summary>
    /// Person has to come first, since the Athlete fetched below is added there. Head look, mound
    /// shadow and error marks all start switched off and wait for other code to turn them on.
    /// </summary>
    static void Player(GameObject body)
    {
        Person(body);
        body.AddComponent<HeadLook>().enabled = false;
        var mound = body.GetComponent<Athlete>()!.moundShadow = new(PlayerObject.Shadow.strShadowPJ, body.transform);
        mound.SetActive(false);
        new GameObject(PlayerObject.NameMark.strNameCard, body.transform).transform.localPosition = new(0, markHeight, 0);
        var marks = new GameObject(PlayerObject.ErrorMark.strErrorGroup, body.transform).transform;
        ExclamationMark(PlayerObject.ErrorMark.strBadPitch, "#FFD98A", marks);
        ExclamationMark(PlayerObject.ErrorMark.strHitPitch, "#E5484D", marks);
        ExclamationMark(PlayerObject.ErrorMark.strWildPitch, "#F28C38", marks);
    }

    /// <summary>
    /// The dot is a ball of 0.07 m about the origin; the stroke runs from 0.13 up to 0.6 and is
    /// widest, 0.085, at 0.55. Radii of 0 close both its ends. Raised by markHeight, the mark spans
    /// about 2.08 to 2.75 m.
    /// </summary>
    static void ExclamationMark(string name, string color, Transform parent)
    {
        var mark = new GameObject(name, parent).AddComponent<MeshRenderer>();
        var shape = new MeshBuilder { color = Color.Parse(color) }.Ball(default, 0.07f, 4);
        mark.mesh = shape
            .Sweep([new(0, 0.13f, 0), new(0, 0.16f, 0), new(0, 0.55f, 0), new(0, 0.6f, 0)], [0, 0.045f, 0.085f, 0])
            .Build(name);
        (mark.material.isLit, mark.transform.localPosition) = (false, new(0, markHeight, 0));
        mark.gameObject.SetActive(false);
    }

    static void Umpire(GameObject body, bool isAtPlate)
    {
        var bones = Person(body);
        body.GetComponent<Bearing>()!.isUmpire = true;
        var looks = Looks.umpires[isAtPlate ? 0 : 1];
        // The piece's name picks the colours: what begins with "jersey" is pale, the rest dark.
        // The optional name changes just the object's name, as for the plate umpire's helmet, and
        // not the piece that is worn.
        void Wear(string piece, string? name = null) =>
            Wardrobe.Wear(new(name ?? piece, body.transform), piece, piece.StartsWith("jersey") ? umpireShirt : umpireGear, looks).bones =
                bones;
        foreach (
            string piece in new[] { Heads.face, Heads.hair, "jersey_heavy", "pants_heavy", "arm_L", "arm_R", "hand_L", "hand_R", "spike" }
        )
            Wear(piece);
        if (isAtPlate)
            Wear("catcher_helmet", "KHelmet_J_CA");
        else
            Wear("cap");
        var animator = body.GetComponent<Animator>()!;
        // Both umpires run the same controller and differ by IsPlate, which is set once the
        // controller that reads it is in place.
        animator.controller = Controller("Animator_Judge");
        animator.SetBool("IsPlate", isAtPlate);
    }

    static GameObject Prop(string name) =>
        CodeTemplate.Make(
            name,
            made =>
            {
                // The renderer sits on a child and gets no mesh here, while the root is what
                // moves; whoever uses the prop supplies the mesh.
                var prop = made.AddComponent<MovingPartsObject>();
                prop.ObjMeshRenderer = new GameObject("Mesh", made.transform).AddComponent<MeshRenderer>();
                (prop.TargetObject, prop.ObjMeshRenderer.shadowHeight) = (made.transform, 0);
            }
        );

    static void BrokenBarrel(GameObject made)
    {
        var piece = new GameObject("Barrel", made.transform).AddComponent<MeshRenderer>();
        (piece.mesh, piece.shadowHeight) = (Wardrobe.Shape("splinter", GearShapes.Splinter).Value, 0);
        // One colour for each paint index, in order, because the mesh refers to paints by index; a
        // splinter belongs to no club, so the common colours serve.
        piece.material.painting = new([.. Enumerable.Range(0, Paints.count).Select(Paints.Common)]);
        var bat = made.AddComponent<BrokenBat>();
        bat.animator = made.AddComponent<Animator>();
        bat.animator.controller = Controller("BrokenBat");
        bat.ObjMeshRenderer.Add(piece);
    }

    static GameObject? LetteringBuilder(string name)
    {
        Print.Mark? place = name switch
        {
            "VRX3_RTTX_Name" => new("", false, 0, 1.43f, 0.062f, 0.27f),
            "VRX3_RTTX_NumB" => new("", false, 0, 1.2f, 0.2f, 0.26f),
            "VRX3_RTTX_NumF" => new("", true, 0.075f, 1.22f, 0.085f, 0.1f),
            _ => null,
        };
        return place is { } mark ? CodeTemplate.Make(name, made => made.AddComponent<Tarq.RenderTextureBuilder>().place = mark) : null;
    }

    static Texture? DugoutTexture(int teamPartsTID)
    {
        // A team without a row or without a club gets no texture. Below, the ending "home" in the
        // outfit's name, in lower case, chooses the home version.
        if (TeamPartsTBL.GetData(teamPartsTID) is not { } outfit || Wardrobe.ClubOf(outfit) is not { } club)
            return null;
        return Parks.BenchTexture.Paint(club, outfit.name.EndsWith("home"), [.. ResourceCaching.BenchOf(teamPartsTID)]);
    }
}
