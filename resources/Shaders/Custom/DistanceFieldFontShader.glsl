#pragma blend alpha
#pragma soft
// Letters from a distance field, which is 0.5 on a letter's edge and keeps the letters sharp at any size.
vec4 Surface(Point point) {
  float inside = MainTexture(point.at).a, pixel = max(fwidth(inside), 0.001);
  return Tinted(vec4(1.0), point.color * _Color) * smoothstep(0.5 - pixel, 0.5 + pixel, inside);
}
