#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma soft
#pragma queue 3000
#pragma turns
// A ring that lies flat, but never looks flatter than a third of its width. Its line has the same thickness all round.
uniform float _Line;   // both as shares of its radius
uniform float _Inset;
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 middle = toWorld[3].xyz, right = toWorld[0].xyz;
  float height = max(abs(dot(normalize(toWorld[2].xyz), normalize(middle - cameraPosition))), 0.36);
  vec3 place = middle + right * corner.x + cross(cameraForward, right) * corner.y * height;
  // A step towards the camera isn't visible, but keeps the ring's lower half out of a modelled green.
  return (inverse(toWorld) * vec4(mix(place, cameraPosition, 0.06), 1.0)).xyz;
}
#else
vec4 Surface(Point point) {
  vec2 place = point.at * 2.0 - 1.0, radii = 1.0 / abs(vec2(dFdx(place.x), dFdy(place.y)));
  float radius = length(place);
  float inside = (1.0 - radius) * radius / max(length(place / radii), 1e-6);  // pixels from the edge
  float outer = _Inset * radii.x, inner = outer + _Line * radii.x;
  float covered = clamp(inside - outer, 0.0, 1.0) * clamp(inner - inside + 1.0, 0.0, 1.0);
  return Tinted(vec4(covered), _Color);
}
#endif
