/// <summary>Names the template that a panel is made from.</summary>
public struct UIResc
{
    int tID;
    public string uiPath,
        uiName;
    GameObject? uiObject;

    public UIResc(int tID) => (this.tID, uiPath, uiName) = (tID, "", "");

    public UIResc(string uiName) => (uiPath, this.uiName) = ("", uiName);

    public UIResc(string uiPath, string uiName) => (this.uiPath, this.uiName) = (uiPath, uiName);

    public UIResc(GameObject? uiObject) => (uiPath, uiName, this.uiObject) = ("", uiObject?.name ?? "", uiObject);

    /// <summary>The template; kept in this copy of the value once it is loaded.</summary>
    public GameObject? GetObject() =>
        uiObject ??= tID >= 1 ? AssetManager.LoadAsset<GameObject>(tID) : AssetManager.LoadAsset<GameObject>(uiPath, uiName, true);

    public override readonly string ToString() => string.Format("RC({0}, {1}, {2})", tID, uiName ?? "", uiPath ?? "");
}
