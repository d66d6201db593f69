#pragma blend alpha
#pragma depth none
#pragma sides both
#pragma scenery ignore
#pragma soft
#pragma queue 3100
#pragma moves 1
// Widgets in the world. Behind the scenery they only grow a little fainter, so that a distance can still be read before
// a tree. The golfer never hides them: a head before the first digit would tell a wrong distance.
uniform float _MaskAlpha;
#ifdef CORNERS
// A step towards the camera changes nothing on the screen, but the grass and the flagstick that they stand at no longer
// count as being in front.
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  return (inverse(toWorld) * vec4(mix((toWorld * vec4(corner, 1.0)).xyz, cameraPosition, 0.15), 1.0)).xyz;
}
#else
vec4 Surface(Point point) { return MainTexture(point.at) * _Color.a * mix(1.0 - _MaskAlpha, 1.0, Uncovered(point)); }
#endif
