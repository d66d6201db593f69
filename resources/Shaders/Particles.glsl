#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma soft
#pragma queue 3000
// Round and soft at the edge, whatever the picture.
vec4 Surface(Point point) {
  float edge = 1.0 - smoothstep(0.7, 1.0, length(point.at * 2.0 - 1.0));
  return Tinted(MainTexture(point.at), point.color * _Color) * edge;
}
