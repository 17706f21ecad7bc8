// The streak behind the ball: a ribbon from the object through its last places. The texel holds the place's number and the side.
#include common
const int count = 14; // as in BallTrail
uniform vec4 places[count];
pass vec2 ribbon; // strength, side

#ifdef VERTEX
vec3 placeAt(int i) { return i <= 0 ? place[3].xyz : places[min(i, count - 1)].xyz; }

void main()
{
    int i = int(texel.x + 0.5);
    vec3 at = placeAt(i), way = placeAt(i - 1) - placeAt(i + 1), side = cross(way, at - eye.xyz);
    float left = 1.0 - texel.x / float(count - 1), pixel = pixelAt(at);
    // A ball that only trickles leaves none.
    ribbon = vec2(left * saturate(length(way) * 4.0 - 0.6), texel.y);
    gl_Position = lifted(at + side / (length(side) + 1e-6) * texel.y * length(vec2(0.04, pixel * 3.2)) * (0.35 + 0.65 * left), pixel * 6.0);
}
#else
void main() { result = vec4(1.0, 0.96, 0.84, 0.85) * 0.7 * ribbon.x * (1.0 - ribbon.y * ribbon.y); }
#endif
