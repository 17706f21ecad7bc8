// All that is built, lit at its corners. RIBBED has a seam at each whole step of the texel and PICTURED a texture;
// CROWD turns a slope into rows of people. Alpha must be 1, or shadows would fall on it.
#include common
pass vec4 color; // a: haze
pass vec2 uv;
#ifdef CROWD
pass vec4 seat; // the line of sight along the row and across it; metres to the aisles on both sides
#endif

#ifdef VERTEX
void main()
{
    float hazy = hazeAt(corner);
    color = vec4(lit(corner, normal) * (1.0 - hazy), hazy);
    uv = texel;
#ifdef CROWD
    vec2 back = -normalize(normal.xz), sight = corner.xz - eye.xz;
    float isLow = saturate(1.0 - (eye.y - 12.0) / 20.0);
    seat = vec4(dot(sight, vec2(back.y, -back.x)) * isLow, dot(sight, back), spare.xy * 40.0);
#endif
    gl_Position = camera * vec4(corner, 1.0);
}
#else
#ifdef CROWD
// The texel counts seats and rows; the texture has 32 of each, of 32 pixels.
vec3 surface()
{
    vec2 dx = dFdx(uv), dy = dFdy(uv);
    float rowsAPixel = abs(dx.y) + abs(dy.y), isNear = saturate(2.0 - rowsAPixel * 10.0);
    // Seen from the side a slope would tilt everybody, so each near row is sheared back.
    float shear = clamp(seat.x / max(seat.y, 1.0), -2.5, 2.5) * 1.5 * isNear;
    dx.x -= dx.y * shear;
    dy.x -= dy.y * shear;
    vec2 at = vec2(uv.x - (fract(uv.y) - 0.5) * shear, uv.y);
    // Everybody shifts in his seat at a pace of his own.
    float seed = fract(dot(floor(at), vec2(0.7549, 0.5698)));
    at.y += abs(fract(screen.z * (0.25 + seed * 0.6) + seed * 7.0) - 0.5) * 0.22 * (1.0 - fract(uv.y)) * isNear;
    float level = 0.5 * log2(max(dot(dx, dx), dot(dy, dy))) + 5.15;
    vec3 people = textureLod(picture, vec2(at.x, -at.y) / 32.0, level).rgb;

    float stairs = clamp((abs(fract(uv.y * 2.0) - 0.5) - 0.2) / (rowsAPixel * 2.0 + 0.02), -1.0, 1.0) * saturate(1.6 - rowsAPixel * 8.0);
    return mix(people, vec3(0.36, 0.37, 0.47) * (1.0 + 0.13 * stairs), inside(0.45 - min(seat.z, seat.w)));
}
#elif defined(PICTURED)
vec3 surface() { return texture(picture, uv).rgb; }
#elif defined(RIBBED)
vec3 surface()
{
    float pixel = fwidth(uv.x), seam = saturate(1.0 - (0.49 - abs(fract(uv.x) - 0.5)) / (pixel + 0.004));
    return vec3(1.0 - seam * clamp(0.3 - pixel * 1.2, 0.0, 0.3));
}
#else
vec3 surface() { return vec3(1.0); }
#endif

void main() { result = vec4(surface() * color.rgb + haze.rgb * color.a, 1.0); }
#endif
