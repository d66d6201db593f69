#pragma depth none
#pragma sides both
#pragma scenery ignore
// The picture runs from straight down at its left end to straight up at its right.
vec4 Surface(Point point) {
  return vec4(MainTexture(vec2(normalize(point.position - cameraPosition).y * 0.5 + 0.5, 0.5)).rgb, 1.0);
}
