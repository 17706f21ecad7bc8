/*
 * Ties the rows for automatic play, camera shake, pitch guide and units to the values kept in
 * Match. Init gives the rows their texts and handlers, Apply shows the stored values, and each
 * handler stores a choice and redraws its row. During a network game the two rows for automatic
 * play are shown as off and locked, while the stored choices stay as they are.
 */
using Option.UIs;

namespace Option;

/// <summary>What the game does by itself in a match, and the units that it shows.</summary>
public sealed class MatchOptionUI : OptionPageUI
{
    const int canChangeDuringGameText = 4100035,
        controlsText = 4100036,
        assistsText = 4100037,
        unitsText = 4100038,
        autoThrowingText = 4100039,
        aboutAutoThrowingText = 4100040,
        autoBaserunningText = 4100041,
        aboutAutoBaserunningText = 4100042,
        cameraShakeText = 4100043,
        aboutCameraShakeText = 4100044,
        pitchGuideText = 4100045,
        aboutPitchGuideText = 4100046,
        distanceText = 4100047,
        aboutDistanceText = 4100048,
        feetText = 4100049,
        metersText = 4100050,
        velocityText = 4100051,
        aboutVelocityText = 4100052,
        milesPerHourText = 4100053,
        kilometersPerHourText = 4100054,
        liveText = 113000112;

    public SwitchUI uiAutoThrow = null!,
        uiAutoRun = null!,
        uiVibrate = null!,
        uiPitchGuide = null!,
        uiUnitDistance = null!,
        uiUnitSpeed = null!;

    protected override int[] strings => [controlsText, assistsText, unitsText, canChangeDuringGameText];

    public override void Init()
    {
        base.Init();
        Init(uiAutoThrow, autoThrowingText, aboutAutoThrowingText, OnAutoThrow);
        Init(uiAutoRun, autoBaserunningText, aboutAutoBaserunningText, OnAutoRun);
        Init(uiVibrate, cameraShakeText, aboutCameraShakeText, OnVibrate);
        Init(uiPitchGuide, pitchGuideText, aboutPitchGuideText, OnPitchGuide);
        // The On button stands for feet and the Off button for meters, so the usual names of the
        // two are replaced; the speed row does the same with miles and kilometers.
        Init(uiUnitDistance, distanceText, aboutDistanceText, OnUnitDistance, feetText, metersText);
        Init(uiUnitSpeed, velocityText, aboutVelocityText, OnUnitSpeed, milesPerHourText, kilometersPerHourText);
    }

    public override void Apply()
    {
        // The pattern also fails when gameMgr is null, so without a running game the rows stay
        // open to change. global:: names the Match of the global namespace, whatever Match means
        // inside this one.
        bool isLive = global::Match.Instance.gameMgr is { isNetworkGame: true };
        // Only the display is forced to off. A stored true with isLive shows as off, and shows as
        // on again at the next Apply outside a network game.
        uiAutoThrow.SetSwitch(Match.isAutoThrow && !isLive);
        uiAutoRun.SetSwitch(Match.isAutoRun && !isLive);
        foreach (var row in new[] { uiAutoThrow, uiAutoRun })
        {
            row.SetFixed(isLive);
            if (isLive)
                row.SetSubTitle(liveText);
        }
        uiVibrate.SetSwitch(Match.isVibrate);
        uiPitchGuide.SetSwitch(Match.isPitchGuide);
        uiUnitDistance.SetSwitch(Match.unitDistance == Match.Distance.Feet);
        uiUnitSpeed.SetSwitch(Match.unitSpeed == Match.Speed.MPH);
    }

    void OnAutoThrow(bool isOn) => uiAutoThrow.SetSwitch(Match.isAutoThrow = isOn);

    void OnAutoRun(bool isOn) => uiAutoRun.SetSwitch(Match.isAutoRun = isOn);

    void OnVibrate(bool isOn) => uiVibrate.SetSwitch(Match.isVibrate = isOn);

    void OnPitchGuide(bool isOn) => uiPitchGuide.SetSwitch(Match.isPitchGuide = isOn);

    /// <summary>
    /// The switch gives a bool but the option is an enum, so this maps true to Feet and false to
    /// Meter, the reverse of the comparison in Apply.
    /// </summary>
    void OnUnitDistance(bool isFeet)
    {
        Match.unitDistance = isFeet ? Match.Distance.Feet : Match.Distance.Meter;
        uiUnitDistance.SetSwitch(isFeet);
    }

    void OnUnitSpeed(bool isMiles)
    {
        Match.unitSpeed = isMiles ? Match.Speed.MPH : Match.Speed.KPH;
        uiUnitSpeed.SetSwitch(isMiles);
    }
}
