// A ball with a short line printed on its equator, which shows its roll and points along a putt. The ball is brighter
// than the light would make it, so that it stands out against the sky.
vec4 Surface(Point point) {
  vec4 color = Tinted(MainTexture(point.at), _Color);
  float line = (1.0 - smoothstep(0.012, 0.03, abs(point.at.y - 0.5))) * step(0.5, fract(point.at.x * 2.0 + 0.25));
  vec3 light = min(Light(point.position, point.normal) * 0.6 + 0.42, 1.05);
  return vec4(color.rgb * light * (1.0 - 0.7 * line), 1.0);
}
