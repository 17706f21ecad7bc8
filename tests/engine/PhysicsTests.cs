/*
 * Casts rays and spheres at walls made of triangles and checks what they hit and how far away.
 * Wall puts its object on one layer, and the casts pass the mask of that layer, or its complement
 * to prove that other layers are left out. Walls stand across the z axis and show their front to
 * the origin.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class PhysicsTests : EngineTest
{
    const int layer = 13,
        mask = 1 << layer;

    /// <summary>A square of 2 m that faces the origin, in many pieces so that its tree has levels.</summary>
    static GameObject Wall(float z)
    {
        List<Vector3> corners = [];
        // Sixteen strips of two triangles each. Steps of 0.125 are exact in binary, so the loop
        // ends at 1 without a stray strip. The order of the corners decides which side is the
        // front, so it must not be changed.
        for (float x = -1; x < 1; x += 0.125f)
            corners.AddRange(
                new Vector3(x, 0, z),
                new(x + 0.125f, 0, z),
                new(x + 0.125f, 2, z),
                new(x, 0, z),
                new(x + 0.125f, 2, z),
                new(x, 2, z)
            );
        var wall = new GameObject("Wall") { layer = layer };
        wall.AddComponent<Collider>().mesh = new(corners);
        return wall;
    }

    [Fact]
    public void A_ray_hits_the_nearest_front_that_is_shown_on_its_layers_and_in_reach()
    {
        // The far wall is made first, so a search that stopped at the first wall found would fail.
        GameObject far = Wall(9),
            near = Wall(5);
        // Along the seam between two pieces.
        Assert.True(Physics.Raycast(Vector3.UnitY, Vector3.UnitZ * 3, out var hit, 20, mask));
        // The direction has length 3, yet the distance is 5: it is measured in metres and not in
        // lengths of the direction.
        Assert.Equal((near, 5f, new Vector3(0, 1, 5), -Vector3.UnitZ), (hit.gameObject, hit.distance, hit.point, hit.normal));
        Assert.False(Physics.Raycast(Vector3.UnitY, Vector3.UnitZ, out _, 4.9f, mask));
        Assert.False(Physics.Raycast(Vector3.UnitY, Vector3.UnitZ, out _, 20, ~mask));
        Assert.False(Physics.Raycast(new(0, 1, 20), -Vector3.UnitZ, out _, 20, mask));
        Assert.False(Physics.Raycast(new(float.NaN, 1, 0), Vector3.UnitZ, out _, 20, mask));
        near.SetActive(false);
        Assert.True(Physics.Linecast(Vector3.UnitY, new(0, 1, 10), out hit, mask));
        Assert.Same(far, hit.gameObject);
    }

    /// <summary>
    /// Radius 0.5, wall at 5. At x = 1.3 the centre passes 0.3 beside the edge, so it stops √(0.25
    /// − 0.09) = 0.4 before the wall, at 4.6. The corner case is 0.18 and 0.24 off, again 0.3 in
    /// all. At 1.51 the sphere misses, written as -1.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 4.5f)] // the face
    [InlineData(1.3f, 1, 4.6f)] // an edge
    [InlineData(1.18f, 2.24f, 4.6f)] // a corner
    [InlineData(1.51f, 1, -1)]
    public void A_sphere_touches_faces_edges_and_corners(float x, float y, float distance)
    {
        Wall(5);
        bool touches = Physics.SphereCast(new(x, y, 0), 0.5f, Vector3.UnitZ, out var hit, 20, mask);
        Assert.Equal(distance, touches ? hit.distance : -1, 0.001f);
    }
}
