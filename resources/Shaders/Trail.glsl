#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma queue 3000
#pragma moves 2
// A ribbon whose corners lie on its middle line, with normals that point along it. `at.y` says to which side a corner
// moves. The ribbon is never thinner than a pixel and a half.
uniform float _Width;
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 along, vec2 at, vec4 color) {
  vec3 place = (toWorld * vec4(corner, 1.0)).xyz;
  vec3 side = cross(mat3(toWorld) * along, place - cameraPosition);
  float width = max(_Width, 1.5 * PixelAt(place));
  return corner + inverse(mat3(toWorld)) * side / max(length(side), 1e-9) * (at.y - 0.5) * width;
}
#else
vec4 Surface(Point point) { return Tinted(MainTexture(point.at), point.color * _Color); }
#endif
