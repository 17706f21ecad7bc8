// The ball, painted on a card: true to size nearby, never under six pixels, with a dark rim against sky and crowd.
#include common
uniform vec4 size; // radius in metres, least radius in pixels
pass vec3 disc;    // the place in radii, and the pixels of a radius

#ifdef VERTEX
void main()
{
    vec3 at = place[3].xyz;
    float radius = size.x * length(place[0].xyz);
    // A rolling ball goes over the mound, not through it.
    at.y = max(at.y, groundAt(at.xz) + radius);
    float pixel = pixelAt(at), pixels = length(vec2(radius / pixel, size.y)), reach = pixels + 2.0;
    disc = vec3(texel * reach / pixels, pixels);
    gl_Position = lifted(at + facing(texel) * reach * pixel, radius + pixel * 8.0 * min(size.y, 1.0));
}
#else
void main()
{
    float r = length(disc.xy);
    vec3 toward = vec3(disc.xy, sqrt(max(1.0 - r * r, 0.0)));
    vec3 own = normalize((right.xyz * toward.x + upward.xyz * toward.y - cross(right.xyz, upward.xyz) * toward.z) * mat3(place));
    float seam = line(own.y - 0.9 * (own.x * own.x - own.z * own.z), 0.06) * saturate(disc.z * 0.25 - 1.0);
    vec3 color = mix(vec3(1.0, 0.99, 0.95), vec3(0.8, 0.2, 0.2), seam) * (0.93 + 0.1 * dot(toward, vec3(0.5, 0.8, 0.4)));
    float beyond = (r - 1.0) * disc.z, cover = saturate(0.5 - beyond);
    result = vec4(color * cover, max(cover, 0.55 * saturate(1.7 - beyond)));
}
#endif
