/*
 * Hands a colour state, standard or given as a number, to labels, sprites and textures.
 * SetAllColorUnits walks an object and everything below it, and at each step the GameObject
 * overload picks the control to tell.
 */
namespace Tarq.UI;

/// <summary>Applies a colour state to a control. A missing one is ignored.</summary>
public static class ColorUnitUtility
{
    public static void SetColorUnit(UILabel? label, State state) => label?.UpdateState(state, false);

    public static void SetColorUnit(UILabel? label, int state) => label?.UpdateState(state, false);

    static void SetColorUnit(UISprite? sprite, State state) => sprite?.SetColorOption(state);

    public static void SetColorUnit(UISprite? sprite, int state) => sprite?.SetColorOption(state);

    static void SetColorUnit(UITexture? texture, State state) => texture?.SetColorOption(state);

    /// <summary>
    /// Tells one control per object: a sprite hides a label, and a label hides a texture.
    /// </summary>
    static void SetColorUnit(GameObject? go, State state)
    {
        if (go?.GetComponent<UISprite>() is { } sprite)
            SetColorUnit(sprite, state);
        else if (go?.GetComponent<UILabel>() is { } label)
            SetColorUnit(label, state);
        else
            SetColorUnit(go?.GetComponent<UITexture>(), state);
    }

    public static void SetAllColorUnits(GameObject? go, State state)
    {
        if (go == null)
            return;
        SetColorUnit(go, state);
        // Each child repeats the whole step, so the walk goes to any depth, parents first.
        for (int i = 0; i < go.transform.childCount; i++)
            SetAllColorUnits(go.transform[i].gameObject, state);
    }
}
