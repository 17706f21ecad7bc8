// The playing surface. Grass, dirt and chalk come from distances in metres, so lines are smooth and nothing fights for depth.
// It fills most of the picture, and reads no texture: in software one would cost more than all of this.
// STRIPES, CHECKS, RINGS or RAYS is the mowing; INFIELD, MOUND, COACH, HOME, DECK and TRACK add what only some triangles show.
#include common
pass vec4 ground; // x, z, metres to the wall, above 0 in the sun
pass vec3 light;  // all but the sun's
pass vec2 vignette;

#ifdef VERTEX
void main()
{
    // The normal holds the height and the distance of the edge that shades this corner.
    ground = vec4(corner.xz, texel.x, 0.5 + (normal.y * toSun.w - normal.x) * 0.6);
    vec2 fromMound = corner.xz - mound;
    float pool = 0.86 + 0.5 / (1.0 + dot(fromMound, fromMound) * 0.005);
    light = (skyLight + floodLight.rgb * pool) * tint.r * 2.0;
    gl_Position = camera * vec4(corner, 1.0);
    vignette = gl_Position.xy * (0.22 + 0.17 * floodLight.a);
}
#else
const vec3 grass = vec3(0.235, 0.49, 0.32), dirt = vec3(0.66, 0.44, 0.31), chalk = vec3(0.97, 0.94, 0.88);
const float trackWidth = 4.2;

// -1 and 1 by turns; 0 where the bands get narrower than pixels.
float bands(float u, float pixel)
{
    float wave = abs(fract(u) - 0.5) * 4.0 - 1.0;
    return clamp(wave / (pixel * 2.0 + 0.02), -1.0, 1.0) * saturate(1.6 - pixel * 3.2);
}

// One soft fleck in each cell, light or dark by chance. They fade before they could flicker.
float flecks(vec2 p, float pixel)
{
    p.x += floor(p.y) * 0.618;
    vec2 cell = floor(p), within = p - cell, bump = within - within * within;
    float seed = fract(dot(cell, vec2(0.7549, 0.5698)));
    return (fract(seed * (seed + 0.3) * 91.7) - 0.5) * bump.x * bump.y * clamp(24.0 - pixel * 22.0, 0.0, 16.0);
}

float toBox(vec2 p, vec2 halfSize) { vec2 d = abs(p) - halfSize; return max(d.x, d.y); }

float mowing(vec2 diamond, vec2 pixel)
{
#if defined(CHECKS)
    return (bands(diamond.x * 0.109, pixel.x * 0.109) + bands(diamond.y * 0.109, pixel.y * 0.109)) * 0.65;
#else
#if defined(RINGS)
    float u = length(ground.xy) * 0.1;
#elif defined(RAYS)
    float u = ground.x / (ground.y + 60.0) * 13.0;
#else
    float u = ground.x * 0.125;
#endif
    return bands(u, fwidth(u));
#endif
}

void main()
{
    // Both halves of the field are painted as that of first base: along its foul line, and from there into foul ground.
    vec2 p = vec2(abs(ground.x), ground.y), diamond = vec2(ground.y + ground.x, ground.y - ground.x) * 0.7071, pixel = fwidth(diamond);
    float along = max(diamond.x, diamond.y), foul = -min(diamond.x, diamond.y), blur = max(pixel.x, pixel.y);

    float grain = flecks(diamond * 6.0, blur * 6.0) * 0.6;
    float bare = trackWidth - ground.z; // above 0 on dirt
    float wear = 1.0;
    float white = line(foul + 0.05, 0.05) * step(1.62, along);
#ifdef INFIELD
    grain += flecks(ground.xy * vec2(34.0, 22.0), blur * 24.0);
    float toMound = distance(p, mound), toBase = length(vec2(along, foul) - vec2(26.9, foul > -13.5 ? -0.5 : -26.9));
    float lawn = min(min(-foul - 0.95, 26.2 - along), toBase - 3.9);
    float paths = min(min(29.0 - toMound, 0.95 - foul), -lawn);
    bare = max(max(bare, paths), max(4.2 - length(p), moundRadius - toMound));
    wear = min(0.9 + toBase * 0.03, 1.0);
#endif
#ifdef MOUND
    white = line(p.y - 18.52, 0.08) * inside(0.3 - p.x);
#endif
#ifdef COACH
    white = max(white, line(toBox(vec2(along - 25.6, foul - 4.2), vec2(3.0, 1.5)), 0.04) * step(foul, 5.0));
#endif
#ifdef DECK
    float toDeck = distance(p, vec2(3.4, -8.6));
    bare = max(bare, 1.15 - toDeck);
    white = max(white, line(toDeck - 0.85, 0.035) * 0.85);
#endif
#ifdef HOME
    vec2 stance = (p - vec2(0.9, 0.1)) * vec2(1.5, 0.9);
    wear = min(0.87 + dot(stance, stance) * 0.13, 1.0);
    float batterBox = line(toBox(p - vec2(0.98, 0.22), vec2(0.58, 0.88)), 0.032);
    float catcherBox = line(toBox(p - vec2(0.0, -1.3), vec2(0.55, 1.2)), 0.032) * step(p.y, -0.66);
    float plate = inside(min(min(0.216 - p.x, 0.432 - p.y), -foul));
    white = max(max(white, max(batterBox, catcherBox)) * (0.8 + grain * 0.3), plate);
#endif

    bare += grain * 0.06;
    vec3 lawnColor = grass * (1.0 + mowing(diamond, pixel) * 0.075 + grain * 0.2);
    vec3 color = mix(lawnColor, dirt * (wear + grain * 0.13), saturate(bare / (fwidth(bare) + 0.06) + 0.5));

    // Darker where grass meets dirt, and towards the corners of the picture.
    vec2 fromMiddle = vignette * gl_FragCoord.w;
    float shade = min(0.9 + abs(bare) * 0.25, 1.0) - dot(fromMiddle, fromMiddle);
#ifdef TRACK
    // The last pixel smooths the foot of the wall.
    shade *= min(0.4 + 0.6 * ground.z / (fwidth(ground.z) + 1e-6), 1.0);
#endif
    vec3 total = (light + sunLight * saturate(ground.w)) * shade;
    result = vec4(mix(color * total, chalk * min(total.g * 1.2, 1.0), white), 1.0 - screen.w);
}
#endif
