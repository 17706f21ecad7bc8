// A soft dark spot on the ground straight below its object, or with RING a light ring. Seen flat from afar a spot gets longer,
// and so stays some pixels high where a true shadow would flicker away.
#include common
uniform vec4 mark; // radius, strength, least radius in pixels
pass vec2 disc;

#ifdef VERTEX
void main()
{
    vec3 at = vec3(place[3].x, groundAt(place[3].xz), place[3].z);
    vec3 sight = at - eye.xyz, away = normalize(vec3(sight.x, 0.0, sight.z + 1e-4));
    float pixel = pixelAt(at), wide = max(mark.x, pixel * mark.z);
    float deep = max(wide, pixel * 2.2 / max(abs(normalize(sight).y), 0.01));
    disc = texel;
    gl_Position = lifted(at + vec3(away.z, 0.0, -away.x) * texel.x * wide + away * texel.y * deep, pixel * 12.0);
}
#elif defined(RING)
void main()
{
    float r = length(disc);
    result = vec4(1.0, 0.86, 0.45, 1.0) * mark.y * max(line(r - 0.8, 0.045), 0.16 * inside(0.8 - r));
}
#else
void main() { result = vec4(0.02, 0.03, 0.08, 1.0) * mark.y * (1.0 - smoothstep(0.25, 1.0, length(disc))); }
#endif
