namespace Match;

// The numbered views that the user goes through with the camera button. His choices are kept between matches.
public sealed partial class GameCamera
{
    const string viewKey = "ViewCameraNumber",
        batterKey = "BatterCameraNumber",
        pitcherKey = "PitcherCameraNumber";

    public int curViewCamera,
        curBatterCamera,
        curPitcherCamera;

    /// <summary>The number that the button shows.</summary>
    public int uiCameraNO;

    void LoadCameraNumbers()
    {
        curViewCamera = Prefs.GetInt(viewKey);
        curBatterCamera = Prefs.GetInt(batterKey);
        curPitcherCamera = Prefs.GetInt(pitcherKey);
    }

    public void ActiveViewCamera() => ActiveNumbered("AutoPlayCamera", ref curViewCamera, viewKey, false);

    public void ActiveBatterCamera(bool mirror) => ActiveNumbered("Batter_View", ref curBatterCamera, batterKey, mirror);

    public void ActivePitcherCamera(bool mirror) => ActiveNumbered("Pitcher_View", ref curPitcherCamera, pitcherKey, mirror);

    public void NextViewCamera()
    {
        curViewCamera++;
        ActiveViewCamera();
    }

    public void NextBatterCamera(bool mirror)
    {
        curBatterCamera++;
        ActiveBatterCamera(mirror);
    }

    public void NextPitcherCamera(bool mirror)
    {
        curPitcherCamera++;
        ActivePitcherCamera(mirror);
    }

    void ActiveNumbered(string family, ref int number, string key, bool mirror)
    {
        if (cameraSetter == null)
            return;
        if (!cameraSetter.TryGetValue($"{family}_{number:00}", out _))
            number = 1;
        uiCameraNO = number;
        ActiveCamera($"{family}_{number:00}", mirror);
        // This runs for every pitch, and setting a preference writes its file. The first view needs no entry.
        if (Prefs.GetInt(key, 1) != number)
            Prefs.SetInt(key, number);
    }

    // Nothing in the game uses this.
    /// <param name="bZoomInMove">The camera rushes in from behind second base.</param>
    public void ActivePitcherZoomCamera(bool left, bool bZoomInMove)
    {
        if (isLock || goCamera == null)
            return;
        ActiveCamera(left ? "Pitcher_ZoomInCam_L" : "Pitcher_ZoomInCam_R");
        if (!bZoomInMove)
            return;
        var place = goCamera.transform.position;
        goCamera.transform.position = new(left ? 1 : -1, 3, 40);
        camMove!.Set(place, 0.25f, 0.75f);
    }
}
