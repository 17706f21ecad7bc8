// Lines with smooth sides: poles, rails, cables, and the trim that hides the steps of long edges.
// The normal is the line's direction; the texel holds the side and the half width.
#include common
pass vec3 color;
pass vec4 across; // metres from the middle, half width, metres of a pixel, strength

#ifdef VERTEX
void main()
{
    // A pole thinner than a pixel gets fainter instead; a trim stays solid.
    float pixel = pixelAt(corner), isTrim = traits.w;
    float halfWidth = max(texel.y, pixel * mix(0.5, 0.8, isTrim)), offset = (halfWidth + pixel * 0.5) * texel.x;
    across = vec4(offset, halfWidth, pixel, max(texel.y / halfWidth, isTrim));
    color = mix(lit(corner, vec3(0.0, 0.3, 0.0)), haze.rgb, hazeAt(corner));
    gl_Position = lifted(corner + normalize(cross(normal, corner - eye.xyz)) * offset, texel.y + pixel * 6.0);
}
#else
void main() { result = vec4(color, 1.0) * saturate((across.y - abs(across.x)) / across.z + 0.5) * across.w; }
#endif
