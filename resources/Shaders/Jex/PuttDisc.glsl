#pragma blend alpha
#pragma depth read
#pragma scenery ignore
#pragma sides both
#pragma soft
#pragma queue 3000
// Where a putt would stop: a faint disc with a bright rim.
vec4 Surface(Point point) {
  float radius = length(point.at - 0.5) * 2.0, pixel = fwidth(radius);
  float disc = 1.0 - smoothstep(1.0 - pixel, 1.0, radius);
  float rim = smoothstep(1.0 - 3.0 * pixel, 1.0 - 2.0 * pixel, radius);
  return vec4(_Color.rgb, 1.0) * disc * max(_Color.a, 0.9 * rim);
}
