#pragma blend alpha
#pragma depth none
#pragma sides both
#pragma scenery ignore
#pragma soft
#pragma queue 3100
#pragma moves 1
// Widgets in the world. Scenery in front only makes them a little fainter, so that a distance behind a tree can still
// be read. The golfer never covers them: a head in front of the first digit would show a wrong distance.
uniform float _MaskAlpha;
vec3 Nearer(vec3 place) { return mix(place, cameraPosition, 0.15); }
#ifdef CORNERS
// Moving the widgets towards the camera doesn't change how they look, but the grass and the flagstick beside them no
// longer count as being in front.
vec3 Move(vec3 corner, vec3 normal, vec2 at, vec4 color) {
  return (inverse(toWorld) * vec4(Nearer((toWorld * vec4(corner, 1.0)).xyz), 1.0)).xyz;
}
#else
uniform mat4 toWorld;
// Returns how much of the widgets' upper edge is visible, for all of their points: the ground in front of the aim
// covers what hangs below its foot, which would give a sign two colours. Several places are averaged, so that moving
// leaves cause no flicker.
float Shown(Point point) {
  const float places = 8.0;
  vec2 size = MainTextureSize(), corner = floor(point.screen * screenSize - point.at * size + 0.5);
  point.position = Nearer(toWorld[3].xyz);
  point.depth = dot(point.position - cameraPosition, cameraForward);
  float sum = 0.0;
  for (float place = 0.5; place < places; ++place) {
    point.screen = clamp((corner + size * vec2(place / places, 1.0)) / screenSize, 0.0, 1.0);
    sum += Uncovered(point);
  }
  return sum / places;
}
vec4 Surface(Point point) { return MainTexture(point.at) * _Color.a * mix(1.0 - _MaskAlpha, 1.0, Shown(point)); }
#endif
