#pragma blend alpha
#pragma depth read
#pragma scenery ignore
#pragma sides both
#pragma soft
#pragma queue 3000
#pragma moves
// The predicted line of a putt: a cone that widens from the ball to the disc at its end, around a bright middle line.
// `at.x` is -1 and 1 at its edges, and `at.y` the way from the ball in feet.
uniform vec4 _DiscPos;
uniform float _PuttDistance, _DiscRadius;
float HalfWidth(float way) { return mix(0.05, _DiscRadius, way / max(_PuttDistance, 0.001)); }
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 side, vec2 at, vec4 color) { return corner + side * at.x * HalfWidth(at.y); }
#else
vec4 Surface(Point point) {
  float aside = abs(point.at.x), pixel = fwidth(point.at.x);
  float outsideDisc = smoothstep(0.96, 1.0, distance(point.position.xz, _DiscPos.xz) / max(_DiscRadius, 0.001));
  float cone = (1.0 - smoothstep(1.0 - pixel, 1.0, aside)) * outsideDisc * _Color.a;
  float line = 1.0 - smoothstep(pixel, 2.0 * pixel, aside);
  return vec4(_Color.rgb, 1.0) * max(cone, 0.9 * line);
}
#endif
