// A figure, faded out where the edges of a close view cut through it.
#pragma blend alpha
#pragma value _Edge 0.07
uniform float _Edge;
vec4 Surface(Point point) {
  vec2 inside = min(point.at, 1.0 - point.at);
  return Tinted(MainTexture(point.at), point.color) * smoothstep(0.0, _Edge, min(inside.x, inside.y));
}
