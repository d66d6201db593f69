#pragma blend alpha
#pragma depth read
#pragma sides both
#pragma queue 3000
#pragma moves 12
#pragma value _Softness 0.5
// The ribbon behind a ball. Its corners lie on the path, with horizontal normals across it. `at.x` is -0.5 or 0.5 for
// the two edges, and `at.y` is the share of the flight. Only the part from `_Fade.x` to `_Fade.y` is visible.
uniform vec4 _Fade;
uniform float _Width, _LeastPixels, _Softness;
#ifdef CORNERS
vec3 Move(vec3 corner, vec3 across, vec2 at, vec4 color) {
  vec3 place = (toWorld * vec4(corner, 1.0)).xyz;
  // Seen from the side, a horizontal ribbon would be a line, so it stands up as the camera comes round.
  float sideOn = dot(across, normalize(place - cameraPosition));
  vec3 side = across * sqrt(max(1.0 - sideOn * sideOn, 0.0)) + vec3(0.0, sideOn, 0.0);
  float width = max(_Width, _LeastPixels * PixelAt(place));
  return corner + side * at.x * width + vec3(0.0, max(0.07, 3.0 * PixelAt(place)), 0.0);  // through the ball's middle
}
#else
vec4 Surface(Point point) {
  vec4 picture = MainTexture(vec2(fract(point.at.x), 0.5));
  float along = (point.at.y - _Fade.x) / max(_Fade.y - _Fade.x, 1e-6);  // 0 at the tail, 1 at the ball
  if (along <= 0.0 || along >= 1.0) discard;
  float edge = 1.0 - smoothstep(1.0 - _Softness, 1.0, abs(point.at.x) * 2.0);
  float tail = smoothstep(0.0, 0.7, along) * smoothstep(0.0, 0.015, point.at.y);  // it also begins softly
  // The middle is denser than the trail's alpha says, which makes up for the soft edges and the thin tail.
  vec4 tint = vec4(_Color.rgb, min(_Color.a * 2.8, 1.0));
  return Tinted(picture, tint) * edge * tail;
}
#endif
