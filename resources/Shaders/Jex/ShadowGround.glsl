#pragma blend alpha
#pragma depth read
#pragma shadows only
#pragma soft
#pragma queue 1500
#pragma value _Color 0.01 0.07 0.08 0.46
// Ground that is seen only where a shadow falls on it. It fades at its rim, so that no shadow ends in a straight edge.
vec4 Surface(Point point) {
  float shade = 1.0 - SmoothSunlight();
  if (shade <= 0.0) discard;
  vec2 fromRim = min(point.at, 1.0 - point.at);
  return Tinted(vec4(shade * smoothstep(0.0, 0.06, min(fromRim.x, fromRim.y))), _Color);
}
