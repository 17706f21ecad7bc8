/// <summary>A text on a dark ground above all panels.</summary>
public sealed class TextOverlay : Component
{
    public Text label = null!;

    public static TextOverlay Create(GameObject parent, string layout) =>
        Assets.Load<GameObject>($"UIs/DevTools/{layout}")!.Copy(parent.transform).GetComponent<TextOverlay>()!;
}
