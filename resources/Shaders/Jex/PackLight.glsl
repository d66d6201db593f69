#pragma blend add
#pragma depth read
#pragma changes
#pragma queue 3000
#pragma sides both
// A fan of slowly shifting rays that rises from the lower edge.
vec4 Surface(Point point) {
  float aside = (point.at.x - 0.5) / (0.26 + 0.24 * point.at.y);
  float rays = 0.62 + 0.22 * sin(aside * 13.0 + time * 1.3) + 0.16 * sin(aside * 23.0 - time * 0.9);
  float fade = (1.0 - smoothstep(0.6, 1.0, abs(aside))) * pow(1.0 - point.at.y, 1.7) * smoothstep(0.0, 0.06, point.at.y);
  return vec4(_Color.rgb * rays * fade * 0.85, 0.0);
}
