// A box of gear, lit by its own studio lights. The metal map holds metal in red, gloss in green, and glow in blue. A
// box without pictures has the plain `_Color`.
uniform sampler2D _BumpMap;
uniform sampler2D _MetallicGlossMap;
uniform float _MainTex_On, _BumpMap_On, _MetallicGlossMap_On;

// The models have no tangents, so the directions of the normal map are derived from how `at` changes on the screen.
vec3 Bumped(Point point) {
  vec3 acrossY = cross(dFdy(point.position), point.normal), acrossX = cross(point.normal, dFdx(point.position));
  vec2 alongX = dFdx(point.at), alongY = dFdy(point.at);
  float side = sign(dot(dFdx(point.position), acrossY));
  vec3 right = acrossY * alongX.x + acrossX * alongY.x, up = acrossY * alongX.y + acrossX * alongY.y;
  float scale = side * inversesqrt(max(max(dot(right, right), dot(up, up)), 1e-20));
  vec2 slope = (texture(_BumpMap, point.at).xy * 2.0 - 1.0) * _BumpMap_On;
  return normalize(point.normal + (right * slope.x + up * slope.y) * scale);
}

// How bright the studio is in a direction: a soft ceiling, and a lamp on either side.
float Studio(vec3 way, float gloss) {
  float focus = mix(2.0, 14.0, gloss);
  float key = pow(max(dot(way, normalize(vec3(-0.55, 0.25, -0.8))), 0.0), focus);
  float rim = pow(max(dot(way, normalize(vec3(0.85, 0.3, 0.2))), 0.0), focus);
  return 0.62 + 0.42 * way.y + 0.9 * key + 0.6 * rim;
}

vec4 Surface(Point point) {
  vec3 paint = mix(_Color.rgb, MainTexture(point.at).rgb, _MainTex_On);
  vec3 finish = mix(vec3(0.2, 0.5, 0.0), texture(_MetallicGlossMap, point.at).rgb, _MetallicGlossMap_On);
  vec3 facing = Bumped(point), view = normalize(point.position - cameraPosition);
  float mirrored = Studio(reflect(view, facing), finish.g);
  float lit = 0.5 + 0.62 * max(dot(facing, normalize(vec3(-0.4, 0.7, -0.6))), 0.0);
  float flatness = pow(1.0 - abs(dot(view, facing)), 3.0);
  vec3 lacquer = paint * lit + max(mirrored - 0.6, 0.0) * finish.g * (0.14 + 0.5 * flatness);
  vec3 metal = paint * (0.35 * lit + 0.75 * mirrored) + max(mirrored - 1.1, 0.0) * 0.5;
  return vec4(mix(mix(lacquer, metal, finish.r), paint, finish.b), 1.0);
}
