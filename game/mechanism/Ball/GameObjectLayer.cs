/// <summary>The layers of scene objects, by their index.</summary>
public enum GameObjectLayer
{
    _3D = 8,
    UI = 9,

    /// <summary>The playing surface and the mound.</summary>
    Floor = 10,
    Shadow = 11,

    /// <summary>Surfaces that nobody sees, such as the sheet above the fence that marks a home run.</summary>
    InvCollision = 12,

    /// <summary>Walls, fences, nets and stands.</summary>
    VisCollision = 13,
    UI_Main = 14,
    UI_3D = 15,
    Floor_Mound = 16,
}
