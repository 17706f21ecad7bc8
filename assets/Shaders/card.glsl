// Cut-outs: signs on walls, and pennants, trees and clouds, which face the camera. The normal holds the offset from the anchor
// in the picture's plane, and the metres by which the card is lifted. GLOW is a halo that is added to what lies behind it.
#include common
uniform vec4 cloud; // a: how bright the stars are
pass vec2 uv;
pass vec4 color;

#ifdef VERTEX
void main()
{
    vec2 offset = normal.xy;
    float wind = screen.z * 4.0 + corner.x * 0.7 + corner.z * 0.45;
    offset += traits.z * vec2(0.1 * sin(wind * 0.6), 0.2 * sin(wind - offset.x * 1.5));
    uv = texel;
#if defined(GLOW)
    // Lamps glow towards the field; stars keep their size in pixels; what is dark covers no pixels.
    float isStar = traits.w;
    float aimed = saturate(dot(normalize(eye.xz - corner.xz), normalize(vec2(0.0, 30.0) - corner.xz)) * 2.0 + 0.8);
    float strength = mix(floodLight.a * aimed, cloud.a, isStar) * tint.a;
    offset *= mix(1.0, pixelAt(corner), isStar) * step(0.01, strength);
    color = vec4(tint.rgb * strength, 0.0);
#elif defined(CLOUD)
    color = vec4(cloud.rgb, 1.0) * tint.a * (1.0 - 0.35 * cloud.a) * (1.0 - 0.4 * floodLight.a);
#else
    color = vec4(mix(lit(corner, vec3(0.0, 0.5, 0.0)), haze.rgb, hazeAt(corner)), 1.0);
#endif
    gl_Position = lifted(corner + facing(offset), normal.z + pixelAt(corner) * 2.0);
}
#elif defined(GLOW)
void main()
{
    float r2 = dot(uv, uv), fade = max(1.0 - r2, 0.0);
    result = color * (fade * fade / (1.0 + r2 * 7.0));
}
#else
void main() { result = texture(picture, uv) * color; }
#endif
