#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 2950
#pragma moves 5
// The line of a putt. Its corners lie in pairs on its middle, and `at.x` says to which side each goes.
uniform vec4 _Course;  // from the ball to the aim
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  vec3 across = cross(_Course.xyz, corner - cameraPosition);
  vec3 place = corner + across / max(length(across), 1e-9) * (at.x - 0.5) * PixelAt(corner) * screenSize.y / 125.0;
  return mix(place, cameraPosition, 0.004);  // in front of a modelled green
}
#else
vec4 Surface(Point point) {
  float off = abs(point.at.x * 2.0 - 1.0), pixel = 2.0 * length(vec2(dFdx(point.at.x), dFdy(point.at.x)));
  float core = clamp((0.55 - off) / pixel + 0.5, 0.0, 1.0), edge = clamp((1.0 - off) / pixel, 0.0, 1.0);
  return mix(vec4(0.01, 0.05, 0.07, 0.5) * edge, vec4(point.color.rgb, 1.0), core) * point.color.a;
}
#endif
