#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 3050
#pragma moves 8
// The arc to the aim: a ribbon that always faces the camera, is some pixels wide, and has dark edges.
uniform vec4 _Course;  // xyz: from its start to its end, w: how hard it is pulled down
uniform float _Width;
uniform float _Dashes;  // 0: a solid line
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 side = vec3(_Course.z, 0.0, -_Course.x);
  vec3 middle = corner - side / max(length(side), 1e-5) * (at.y - 0.5) * _Width;
  vec3 across = cross(_Course.xyz + vec3(0.0, _Course.w * (at.x - 0.5), 0.0), middle - cameraPosition);
  float pixel = PixelAt(middle), least = screenSize.y / 115.0;
  float width = clamp(_Width, least * pixel, 1.4 * least * pixel);
  return middle + across / max(length(across), 1e-9) * (at.y - 0.5) * width;
}
#else
vec4 Surface(Point point) {
  float off = abs(point.at.y * 2.0 - 1.0), pixel = 2.0 * length(vec2(dFdx(point.at.y), dFdy(point.at.y)));
  float core = clamp((0.6 - off) / pixel + 0.5, 0.0, 1.0), edge = clamp((1.0 - off) / pixel, 0.0, 1.0);
  if (fract(point.at.x * _Dashes) > 0.7) core *= 0.25;
  vec4 line = mix(vec4(0.01, 0.05, 0.07, 0.55) * edge, Tinted(vec4(1.0), _Color), core);
  return line * mix(0.3, 1.0, Uncovered(point));
}
#endif
