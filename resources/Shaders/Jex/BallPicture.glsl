#pragma blend alpha
#pragma depth read
#pragma soft
#pragma queue 3001
// A ball on a square that faces the camera, lit from above.
vec4 Surface(Point point) {
  vec2 place = point.at * 2.0 - 1.0;
  float radius = length(place);
  float inside = clamp((1.0 - radius) / max(fwidth(radius), 1e-5), 0.0, 1.0);
  return Tinted(vec4(vec3(0.86 + 0.14 * place.y), 1.0), _Color) * inside;
}
