// A plain background for close views, because a figure that is cut off would look wrong in front of the grass. It is
// visible only if the picture's edges cut through the figure.
#pragma blend alpha
bool IsCut() {
  for (int i = 1; i < 64; ++i) {
    float along = float(i) / 64.0;
    float across = max(MainTexture(vec2(along, 0.003)).a, MainTexture(vec2(along, 0.997)).a);
    float beside = max(MainTexture(vec2(0.003, along)).a, MainTexture(vec2(0.997, along)).a);
    if (max(across, beside) > 0.9) return true;
  }
  return false;
}
vec4 Surface(Point point) {
  if (!IsCut()) return vec4(0.0);
  float fromMiddle = length((point.at - 0.5) * vec2(4.0, 3.0));
  vec3 ground = mix(vec3(0.36, 0.58, 0.65), vec3(0.09, 0.25, 0.31), smoothstep(0.1, 1.0, fromMiddle));
  return Tinted(vec4(ground, 1.0), point.color);
}
