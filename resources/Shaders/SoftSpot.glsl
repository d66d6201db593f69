#pragma blend alpha
#pragma depth read
#pragma soft
#pragma queue 1600
#pragma value _Core 0.3
// A round patch on the ground that thins out from `_Core` to its edge: a ball's shadow, a divot.
uniform float _Core;
vec4 Surface(Point point) {
  return Tinted(vec4(1.0), _Color) * (1.0 - smoothstep(_Core, 1.0, length(point.at * 2.0 - 1.0)));
}
