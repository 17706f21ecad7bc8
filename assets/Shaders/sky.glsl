// The sky, behind everything whatever the far plane. HORIZON is its lowest band, with the land of the texture:
// red where something hides the sky, green for how near that is, blue for its lights or, in the free sky, for clouds.
#include common
uniform vec4 _ELVSkyLineColor, skyLow, skyMiddle, skyHigh, _ELVSkyBaseColor;
uniform vec4 land;  // a: how bright its windows are
uniform vec4 cloud;
pass vec3 sky;
pass vec2 uv;

#ifdef VERTEX
void main()
{
    // The glow stands highest over right centre field.
    float west = 0.5 + 0.5 * dot(normal.xz, vec2(0.17, 0.98));
    float height = normal.y * mix(1.9, 0.8, west * west * west * west) + 0.05 * (1.0 - west);
    sky = mix(_ELVSkyLineColor.rgb, skyLow.rgb, smoothstep(0.02, 0.12, height));
    sky = mix(sky, skyMiddle.rgb, saturate((height - 0.09) / 0.09));
    sky = mix(sky, skyHigh.rgb, saturate((height - 0.17) / 0.17));
    sky = mix(sky, _ELVSkyBaseColor.rgb, saturate((height - 0.33) / 0.45));
    uv = texel;
    gl_Position = camera * vec4(corner, 1.0);
    gl_Position.z = gl_Position.w * 0.999999;
}
#elif defined(HORIZON)
void main()
{
    vec3 t = texture(picture, uv).rgb;
    float clouds = min(t.b, 1.0 - t.r), veil = clouds * (1.0 - 0.6 * cloud.a);
    vec3 open = sky * (1.0 - t.r - veil) + cloud.rgb * veil;
    vec3 solid = mix(haze.rgb, sky, 0.3) * (t.r - t.g) + land.rgb * t.g;
    result = vec4(open + solid + vec3(0.95, 0.72, 0.36) * (t.b - clouds) * land.a, 1.0);
}
#else
void main() { result = vec4(sky, 1.0); }
#endif
