#pragma value _Gloss 0.3
// Lit, and mirrors a little of the sky and the ground, the more at a flat angle.
uniform float _Gloss;
uniform sampler2D jex_Surroundings;  // from straight down at its left end to straight up at its right
vec4 Surface(Point point) {
  vec3 view = normalize(point.position - cameraPosition);
  vec3 mirrored = texture(jex_Surroundings, vec2(reflect(view, point.normal).y * 0.5 + 0.5, 0.5)).rgb;
  float flatness = 1.0 - abs(dot(view, point.normal));
  vec4 color = Lit(point);
  return vec4(mix(color.rgb, mirrored * color.a, _Gloss * (0.5 + 0.5 * flatness * flatness)), color.a);
}
