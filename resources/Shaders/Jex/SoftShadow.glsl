#pragma blend alpha
#pragma depth read
#pragma soft
#pragma queue 3000
// A round blot that is darkest in its middle.
vec4 Surface(Point point) {
  float inside = 1.0 - smoothstep(0.0, 1.0, length(point.at * 2.0 - 1.0));
  return Tinted(vec4(inside), _Color);
}
