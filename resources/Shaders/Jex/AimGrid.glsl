#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 2900
#pragma moves 2
#pragma value _Alpha 1
// The lines of the grid on the ground.
uniform float _Alpha;
uniform vec4 _Shift;  // pixels to the right and up
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 place = (toWorld * vec4(corner, 1.0)).xyz;
  vec3 right = normalize(cross(vec3(0.0, 1.0, 0.0), cameraForward) + vec3(1e-6, 0.0, 0.0));
  place += (right * _Shift.x + cross(cameraForward, right) * _Shift.y) * PixelAt(place);
  return (inverse(toWorld) * vec4(mix(place, cameraPosition, 0.004), 1.0)).xyz;  // in front of a modelled green
}
#else
vec4 Surface(Point point) { return Tinted(vec4(_Alpha), point.color * _Color) * mix(0.3, 1.0, Uncovered(point)); }
#endif
