using Option.UIs;

namespace Option;

/// <summary>What the game does by itself in a match, and the units that it shows.</summary>
public sealed class MatchOptionUI : OptionPageUI
{
    const int zoneText = 113000106;

    public SwitchUI uiAutoThrow = null!,
        uiAutoRun = null!,
        uiPitchGuide = null!,
        uiZone = null!,
        uiUnitDistance = null!,
        uiUnitSpeed = null!;

    protected override int[] strings => [4100036, 4100037, 4100038, 4100035];

    public override void Init()
    {
        base.Init();
        Init(uiAutoThrow, 4100039, OnAutoThrow);
        Init(uiAutoRun, 4100041, OnAutoRun);
        Init(uiPitchGuide, 4100045, OnPitchGuide);
        Init(uiZone, zoneText, OnZone);
        Init(uiUnitDistance, 4100047, OnUnitDistance, 4100049, 4100050);
        Init(uiUnitSpeed, 4100051, OnUnitSpeed, 4100053, 4100054);
    }

    public override void Apply()
    {
        uiAutoThrow.SetSwitch(Match.isAutoThrow);
        uiAutoRun.SetSwitch(Match.isAutoRun);
        uiPitchGuide.SetSwitch(Match.isPitchGuide);
        uiZone.SetSwitch(Match.isZoneKept);
        uiUnitDistance.SetSwitch(Match.unitDistance == Match.Distance.Feet);
        uiUnitSpeed.SetSwitch(Match.unitSpeed == Match.Speed.MPH);
    }

    void OnAutoThrow(bool isOn) => uiAutoThrow.SetSwitch(Match.isAutoThrow = isOn);

    void OnAutoRun(bool isOn) => uiAutoRun.SetSwitch(Match.isAutoRun = isOn);

    void OnPitchGuide(bool isOn) => uiPitchGuide.SetSwitch(Match.isPitchGuide = isOn);

    void OnZone(bool isOn) => uiZone.SetSwitch(Match.isZoneKept = isOn);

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
