// A close view cuts through the figure: it is then shown as a portrait on a ground of its own, with round corners.
#pragma blend alpha
#pragma value _Corner 0.05
uniform float _Corner;
bool IsCut() {
  for (int i = 1; i < 12; ++i) {
    float along = float(i) / 12.0;
    if (max(MainTexture(vec2(along, 0.003)).a, MainTexture(vec2(along, 0.997)).a) > 0.9) return true;
  }
  return false;
}
vec4 Surface(Point point) {
  vec4 figure = MainTexture(point.at);
  if (!IsCut()) return Tinted(figure, point.color);
  vec2 fromMiddle = point.at - 0.5;
  float outside = length(max(abs(fromMiddle) - (0.5 - _Corner), 0.0)) - _Corner;
  vec3 ground = mix(vec3(0.36, 0.58, 0.65), vec3(0.09, 0.25, 0.31), smoothstep(0.1, 0.7, length(fromMiddle)));
  return Tinted(vec4(figure.rgb + ground * (1.0 - figure.a), 1.0), point.color) * smoothstep(0.003, -0.003, outside);
}
