// Puffs of dust. The corner is where one starts, the normal how far it drifts; the tint holds its delay and its radius.
#include common
uniform vec4 age; // x: seconds since the start, y: seconds that a puff lasts
pass vec2 disc;
pass vec4 color;

#ifdef VERTEX
void main()
{
    float life = saturate((age.x - tint.r) / age.y), spread = 1.0 - (1.0 - life) * (1.0 - life);
    vec3 at = (place * vec4(corner + normal * spread, 1.0)).xyz;
    vec3 light = min(skyLight + sunLight + floodLight.rgb, 1.1);
    color = vec4(vec3(0.8, 0.69, 0.58) * light, 1.0) * 0.6 * min(life * 12.0, 1.0) * (1.0 - life);
    disc = texel;
    gl_Position = lifted(at + facing(texel) * tint.g * (0.3 + 0.7 * spread), 0.4);
}
#else
void main() { result = color * (1.0 - smoothstep(0.35, 1.0, length(disc))); }
#endif
