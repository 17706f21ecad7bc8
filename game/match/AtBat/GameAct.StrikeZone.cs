namespace Match;

partial class GameAct
{
    /// <summary>A box in the plane of the plate, in metres. Its edges belong to it.</summary>
    public readonly record struct StrikeZone(Vector2 centerPos, float fWidth, float fHeight)
    {
        public float fMinX => centerPos.X - fWidth / 2;
        public float fMaxX => centerPos.X + fWidth / 2;
        public float fMinY => centerPos.Y - fHeight / 2;
        public float fMaxY => centerPos.Y + fHeight / 2;

        public bool CheckPosInZone(Vector2 pos) => pos.X >= fMinX && pos.X <= fMaxX && pos.Y >= fMinY && pos.Y <= fMaxY;
    }
}
