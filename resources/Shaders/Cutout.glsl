#pragma blend alpha
uniform float _Cutoff;
vec4 Surface(Point point) {
  vec4 color = MainTexture(point.at);
  if (color.a < _Cutoff) discard;
  return Tinted(color, point.color);
}
