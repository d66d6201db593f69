#pragma color none
#pragma queue 1900
#pragma scenery ignore
// Writes only depth, in a ring. `_Opening` is the share of its width that stays open.
uniform float _Opening;
vec4 Surface(Point point) {
  float radius = length(point.at * 2.0 - 1.0);
  if (radius < _Opening || radius > 1.0) discard;
  return vec4(0.0);
}
