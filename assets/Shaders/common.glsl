// What the engine gives every shader.
uniform mat4 camera, place;
uniform vec4 eye;           // w: metres that a pixel covers one metre ahead
uniform vec4 right, upward; // the camera's axes
uniform vec4 screen;        // width, height, seconds, strength of shadows
uniform sampler2D picture;

// The light of the hour: see ParkLight.
uniform vec4 _ELVLightColor, _ELVAmbientColor;
#define sunLight _ELVLightColor.rgb
#define skyLight _ELVAmbientColor.rgb
uniform vec4 toSun;         // w: its slope
uniform vec4 floodLight;    // a: how far the lamps are on
uniform vec4 haze;          // a: its share 400 m away

// The same as in ParkPlan.
const vec2 mound = vec2(0.0, 18.5);
const float moundRadius = 2.74, moundTop = 0.95, moundHeight = 0.23;

float saturate(float v) { return clamp(v, 0.0, 1.0); }
float groundAt(vec2 p) { return moundHeight * saturate((moundRadius - distance(p, mound)) / (moundRadius - moundTop)); }

#ifdef VERTEX
#define pass out
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 texel;
layout(location = 3) in vec4 tint;   // a: how open the surface lies to the light
layout(location = 4) in vec4 traits; // floodlit, glowing, swaying, at least a pixel wide
layout(location = 5) in vec4 spare;

float pixelAt(vec3 p) { return max((camera * vec4(p, 1.0)).w, 0.05) * eye.w; }
float hazeAt(vec3 p) { return haze.a * min(distance(p, eye.xyz) / 400.0, 1.2); }
vec3 facing(vec2 offset) { return right.xyz * offset.x + upward.xyz * offset.y; }

// Projects a point after moving it towards the eye, so that it wins against the surface that it lies on.
vec4 lifted(vec3 p, float metres) { return camera * vec4(mix(p, eye.xyz, min(metres / distance(p, eye.xyz), 0.1)), 1.0); }

vec3 lit(vec3 p, vec3 n)
{
    float open = tint.a;
    vec3 light = skyLight * (0.88 + 0.12 * n.y) * (0.45 + 0.55 * open);
    light += sunLight * saturate(dot(n, toSun.xyz) * 0.8 + 0.3) * open;
    light += floodLight.rgb * traits.x * open * (0.85 + 0.15 * n.y) / (1.0 + p.y * p.y * 0.0014);
    return tint.rgb * mix(light, vec3(0.85 + 0.15 * floodLight.a), traits.y);
}
#else
#define pass in
out vec4 result;

// The share of this pixel in which a distance is above 0.
float inside(float d) { return saturate(d / (fwidth(d) + 1e-6) + 0.5); }

// The share of this pixel in which a distance is within a half width of 0. Far lines get faint, but do not break up.
float line(float d, float halfWidth)
{
    float perMetre = 1.0 / (fwidth(d) + 1e-6), pixels = max(halfWidth * perMetre, 0.32);
    return clamp(pixels + 0.5 - abs(d) * perMetre, 0.0, min(1.0, 2.0 * pixels));
}
#endif
