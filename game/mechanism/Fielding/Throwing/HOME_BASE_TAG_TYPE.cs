namespace Tarq.Mechanism;

/// <summary>The kind of a close play at the plate.</summary>
public enum HOME_BASE_TAG_TYPE
{
    None,
    Home_Base_Tag_Short_1,
    Home_Base_Tag_Short_2,
    Home_Base_Tag_Short_3,
    Home_Base_Tag_Long_1,
    Home_Base_Tag_Long_2,
    Home_Base_Tag_Long_3,
}
