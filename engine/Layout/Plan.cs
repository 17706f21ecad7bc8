namespace Engine;

/// <summary>A component that an object of a layout gets.</summary>
sealed class Piece(Type type, Markup writer, bool isNamed)
{
    public Type type = type;
    public readonly Markup writer = writer;

    /// <summary>Written as component="..."; those alone take the fields and handlers of the elements below.</summary>
    public readonly bool isNamed = isNamed;
    public int id;
    public readonly List<Setter> setters = [];
}

/// <summary>Puts a value into a component: always the same one, or what the source gives for each copy.</summary>
sealed record Setter(MemberPath path, object? value, Func<object?>? source);

/// <summary>An object of a layout, ready to be built again and again.</summary>
sealed class Plan(string name, bool isRect, Markup markup)
{
    public readonly string name = name;
    public readonly bool isRect = isRect;
    public readonly Markup markup = markup;
    public bool isActive = true;
    public int layer;
    public Placement placement = null!;
    public Plan? parent;
    public readonly List<Piece> pieces = [];
    public readonly List<Plan> children = [];
    public readonly List<Binding> bindings = [];

    // Numbers in the order of the file, so that all below an object lie between its first and last.
    public int firstObject,
        lastObject,
        firstPiece,
        lastPiece;
    Binding[]? all;
    bool lacksSomething;

    /// <summary>Something in the file is wrong, so controls may be missing.</summary>
    public bool isFaulty
    {
        get => lacksSomething || parent?.isFaulty == true;
        set => lacksSomething = value;
    }

    public Binding[] allBindings => all ??= [.. Collect()];

    /// <summary>Keep the file's order: a later binding may replace a control's default.</summary>
    IEnumerable<Binding> Collect() => bindings.Concat(children.SelectMany(c => c.Collect()));

    /// <summary>The nearest object of a name: below this one first, then around it.</summary>
    public Plan? Near(string wanted)
    {
        for (var at = this; at != null; at = at.parent)
            if (at.Below(wanted) is { } found)
                return found;
        return null;
    }

    Plan? Below(string wanted)
    {
        if (name == wanted)
            return this;
        foreach (var child in children)
            if (child.Below(wanted) is { } found)
                return found;
        return null;
    }
}

/// <summary>The objects of one copy. What lies outside it is looked up in the copy that it was taken from.</summary>
sealed class Built(Plan root, Built? outer)
{
    readonly GameObject?[] objects = new GameObject?[root.lastObject - root.firstObject];
    readonly Component?[] pieces = new Component?[root.lastPiece - root.firstPiece];

    public bool Has(Plan plan) => plan.firstObject >= root.firstObject && plan.firstObject < root.lastObject;

    public bool Has(Piece piece) => piece.id >= root.firstPiece && piece.id < root.lastPiece;

    public GameObject? this[Plan plan] => Has(plan) ? objects[plan.firstObject - root.firstObject] : outer?[plan];
    public Component? this[Piece piece] => Has(piece) ? pieces[piece.id - root.firstPiece] : outer?[piece];

    public GameObject Build()
    {
        var made = Build(root, null);
        Bind();
        return made;
    }

    /// <summary>The objects directly below the root, each on its own.</summary>
    public List<GameObject> BuildChildren()
    {
        var made = root.children.ConvertAll(c => Build(c, null));
        Bind();
        return made;
    }

    GameObject Build(Plan plan, Transform? parent)
    {
        var made = GameObject.Unborn(plan.name, plan.isRect);
        objects[plan.firstObject - root.firstObject] = made;
        made.template = new LayoutTemplate(plan, this);
        made.layer = plan.layer;
        if (parent != null)
            made.transform.SetParent(parent, false);
        plan.placement.Apply(made.transform);
        foreach (var piece in plan.pieces)
        {
            try
            {
                var c = made.AddComponent(piece.type);
                pieces[piece.id - root.firstPiece] = c;
                foreach (var s in piece.setters)
                    s.path.Set(c, s.source == null ? s.value : s.source());
            }
            catch (Exception e)
            {
                plan.markup.Error($"{piece.type.Name}: {e.GetBaseException()}");
            }
        }
        foreach (var child in plan.children)
            Build(child, made.transform);
        if (!plan.isActive)
            made.SetActive(false);
        return made;
    }

    void Bind()
    {
        foreach (var binding in root.allBindings)
        {
            try
            {
                binding.Apply(this);
            }
            catch (Exception e)
            {
                binding.writer.Error(e.GetBaseException().ToString());
            }
        }
        if (root.isFaulty)
            foreach (var c in pieces)
                if (c != null)
                    StandIns.Fill(c);
    }
}

/// <summary>Builds an object of a layout again; handlers that lie outside it stay those of the first copy's surroundings.</summary>
sealed class LayoutTemplate(Plan plan, Built? around) : ITemplate
{
    public GameObject Build() => new Built(plan, around).Build();

    /// <summary>An object that stands for the template: it can be looked at and copied, but never lives.</summary>
    public GameObject Make()
    {
        var made = Build();
        made.template = this;
        return made;
    }
}
