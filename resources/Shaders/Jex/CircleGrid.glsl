#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 2895
#pragma moves 2
#pragma value _Alpha 1
// The rings of the winners' circle on the ground. Radii in feet around `_Center`; less than 0: the ring is won.
uniform float _Alpha;
uniform vec4 _Center;
uniform float _Inner1Radius, _Inner2Radius, _Inner3Radius, _Inner4Radius, _Inner5Radius;
uniform float _Outer1Radius, _Outer2Radius, _Outer3Radius, _Outer4Radius, _Outer5Radius;
uniform vec4 _Target1Color, _Target2Color, _Target3Color, _Target4Color, _Target5Color;
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 place = (toWorld * vec4(corner, 1.0)).xyz;
  return (inverse(toWorld) * vec4(mix(place, cameraPosition, 0.004), 1.0)).xyz;  // It stays above a modelled green.
}
#else
// A faint area, and a line at its edge that gets brighter with the area.
vec4 Ring(float radius, float pixel, float inner, float outer, vec4 color) {
  if (outer < 0.0) return vec4(0.0);
  float width = max(0.35, 2.0 * pixel);
  float inside = smoothstep(inner, inner + pixel, radius) * (1.0 - smoothstep(outer - pixel, outer, radius));
  float edge = smoothstep(outer - width - pixel, outer - width, radius) * inside;
  return vec4(color.rgb, inside * color.a * 0.55 + edge * (0.35 + 0.4 * color.a));
}
vec4 Surface(Point point) {
  float radius = length(point.position.xz - _Center.xz), pixel = fwidth(radius);
  vec4 ring = Ring(radius, pixel, _Inner1Radius, _Outer1Radius, _Target1Color);
  if (ring.a == 0.0) ring = Ring(radius, pixel, _Inner2Radius, _Outer2Radius, _Target2Color);
  if (ring.a == 0.0) ring = Ring(radius, pixel, _Inner3Radius, _Outer3Radius, _Target3Color);
  if (ring.a == 0.0) ring = Ring(radius, pixel, _Inner4Radius, _Outer4Radius, _Target4Color);
  if (ring.a == 0.0) ring = Ring(radius, pixel, _Inner5Radius, _Outer5Radius, _Target5Color);
  float shown = min(ring.a, 1.0) * _Alpha * point.color.a * mix(0.3, 1.0, Uncovered(point));
  return vec4(ring.rgb * shown, shown);
}
#endif
