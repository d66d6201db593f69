// A veil over a piece of the figure, which is denser towards the piece's outline.
#pragma blend alpha
#pragma depth read
#pragma queue 3000
uniform float _Middle;
uniform float _Outline;
vec4 Surface(Point point) {
  float facing = abs(dot(normalize(point.normal), normalize(cameraPosition - point.position)));
  return vec4(_Color.rgb, 1.0) * mix(_Outline, _Middle, facing);
}
