namespace Tarq.Mechanism;

/// <summary>The catcher's signs before a pitch.</summary>
public enum CATCHER_SIGN_TYPE
{
    None,
    Sign_Normal,
    Sign_Normal_2,
    Sign_Normal_3,
    Sign_Runner_2B_1 = 11,
    Sign_Runner_2B_2,
    Sign_Runner_2B_3,
    Sign_Runner_2B_4,
    Sign_Low = 21,
    Sign_Wide,
}

/// <summary>Where the catcher takes a pitch, as he sees it. Ex is outside the zone.</summary>
public enum E_CATCHER_CATCH_AREA
{
    None,
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
    ExTopLeft,
    ExTop,
    ExTopRight,
    ExLeft,
    ExRight,
    ExBottomLeft,
    ExBottom,
    ExBottomRight,
    BlockingRight,
    BlockingCenter,
    BlockingLeft,
    NoBlock_Right,
    NoBlock_Left,
    TOTAL,
}
