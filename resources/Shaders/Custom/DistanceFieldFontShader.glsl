#pragma blend alpha
#pragma soft
// Letters from a picture that tells how far from their edge each point lies: 0.5 is on it. They stay sharp however
// large they get.
vec4 Surface(Point point) {
  float inside = MainTexture(point.at).a, pixel = max(fwidth(inside), 0.001);
  return Tinted(vec4(1.0), point.color * _Color) * smoothstep(0.5 - pixel, 0.5 + pixel, inside);
}
