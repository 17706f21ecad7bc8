/// <summary>The rewards for coming back every day.</summary>
public class AttendancePopupUI : UIBase
{
    public static void Open() => ContentsScene.SayNotBuilt();
}
