#pragma blend alpha
#pragma depth none
#pragma soft
#pragma queue 1600
// The inside of the cup, painted onto its opening: the line of sight is followed down to where it meets the wall.
uniform float _Radius, _Width;  // of the cup, and of the square that it lies in
vec4 Surface(Point point) {
  vec2 place = (point.at - 0.5) * _Width;
  float fromRim = length(place) - _Radius;
  float opening = clamp(0.5 - fromRim / max(fwidth(fromRim), 1e-5), 0.0, 1.0);

  vec3 sight = point.position - cameraPosition;
  vec2 way = normalize(sight.xz + 1e-6);
  float along = dot(place, way);
  float toWall = sqrt(max(along * along - dot(place, place) + _Radius * _Radius, 0.0)) - along;
  float down = toWall * abs(sight.y) / max(length(sight.xz), 1e-4);

  vec3 soil = vec3(0.13, 0.10, 0.06), liner = vec3(0.80, 0.84, 0.83), bottom = vec3(0.04, 0.05, 0.05);
  vec3 color = mix(soil, liner, smoothstep(0.075, 0.09, down));
  color = mix(color, bottom, smoothstep(0.08, 0.36, down));
  return vec4(color, 1.0) * opening;
}
