#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 2900
#pragma moves 6
#pragma value _Alpha 1
// A white dot with a dark rim. The corners of its triangle all lie at its middle, and `at` spreads them.
uniform float _Alpha;
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 place = (toWorld * vec4(corner, 1.0)).xyz;
  vec3 right = normalize(cross(vec3(0.0, 1.0, 0.0), cameraForward) + vec3(1e-6, 0.0, 0.0));
  // The dot is always smaller than a near ball, but still visible from far away.
  float pixel = PixelAt(place), radius = clamp(0.06, pixel * screenSize.y / 250.0, pixel * screenSize.y / 190.0);
  place += (right * at.x + cross(cameraForward, right) * at.y) * radius;
  return (inverse(toWorld) * vec4(mix(place, cameraPosition, 0.02), 1.0)).xyz;
}
#else
vec4 Surface(Point point) {
  float off = length(point.at), pixel = abs(dFdx(point.at.x));
  float core = clamp((0.62 - off) / pixel + 0.5, 0.0, 1.0), rim = clamp((1.0 - off) / pixel + 0.3, 0.0, 1.0);
  vec4 pip = mix(vec4(0.01, 0.05, 0.07, 0.5) * rim, Tinted(vec4(1.0), _Color), core);
  return pip * _Alpha * mix(0.3, 1.0, Uncovered(point));
}
#endif
