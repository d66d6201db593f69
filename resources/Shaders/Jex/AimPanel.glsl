#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma scenery ignore
#pragma queue 3100
// Widgets in the world. Behind the scenery they only grow faint, so that the player can still find them.
uniform float _MaskAlpha;
vec4 Surface(Point point) {
  point.depth *= 0.85;  // The ground and the grass that they stand in don't count as being in front.
  return MainTexture(point.at) * _Color.a * mix(_MaskAlpha, 1.0, Uncovered(point));
}
