#pragma blend alpha
#pragma queue 1450
// The model of the green. It is drawn before the cup and the shadows, which lie on it.
uniform sampler2D _Detail;
uniform vec4 _Detail_ST;
vec4 Surface(Point point) {
  vec4 color = Tinted(MainTexture(point.at), point.color * _Color);
  vec3 detail = texture(_Detail, point.at * _Detail_ST.xy).rgb;
  if (color.a < 0.02) discard;
  float light = 0.8 + 0.2 * point.normal.y + 0.1 * point.normal.x;
  return vec4(color.rgb * detail * light, color.a);
}
