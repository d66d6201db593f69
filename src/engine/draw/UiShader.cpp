/*
 * Builds the shaders for panel shapes on first request and keeps them for later ones. All share a
 * vertex stage, which spreads a shape over four corners, and a set of fragment helpers for edges,
 * masks and clipping. The kind picks the main function that follows: short ones for common shapes,
 * and a general one that runs the material's own surface code.
 */
#include "engine/draw/UiShader.h"

namespace {
// The quad is larger than the shape by a margin, so that soft edges are not cut off: one pixel,
// and with a blur of 8 it is 8 * 1.5 + 1 = 13. SHARP kinds have none, and need that, since
// inPicture spans the whole quad and would otherwise be stretched. Corner radii arrive in eighths
// of a pixel, so 20 means 2.5. The paint is multiplied by its alpha here, once per shape instead
// of per pixel.
constexpr const char* panelVertex = R"(
layout(location = 0) in vec4 axes;
layout(location = 1) in vec4 frame;
layout(location = 2) in vec4 source;
layout(location = 3) in vec4 mask;
layout(location = 4) in vec3 edge;
layout(location = 5) in vec2 arc;
layout(location = 6) in vec4 corners;
layout(location = 7) in vec4 maskCorners;
layout(location = 8) in vec4 from;
layout(location = 9) in vec4 to;
layout(location = 10) in vec4 lineColor;
layout(location = 11) in vec4 kind;

uniform vec4 viewAxes;   // pixels of the panel to pixels of the target
uniform vec4 viewPlace;  // x, y; size of the target

uniform float alpha;

out vec2 place;  // from the shape's middle
out vec2 panel;  // in the panel
out vec2 inPicture;
flat out vec4 paint;  // the colour of what has only one
flat out vec2 halfSize;
flat out vec4 partOfPicture;
flat out vec4 maskArea;
flat out vec4 look;  // line, blur, hollow, pixels of the screen for one of the shape
flat out vec2 turn;
flat out vec4 round;
flat out vec4 maskRound;
flat out vec4 colorFrom;
flat out vec4 colorTo;
flat out vec4 colorLine;
flat out ivec4 what;

void main() {
  what = ivec4(kind + 0.5);
#ifdef SHARP
  float margin = 0.0;
#else
  float margin = edge.y > 0.0 ? edge.y * 1.5 + 1.0 : 1.0;
#endif
  vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
  halfSize = frame.zw;
  place = corner * (halfSize + margin);
  panel = frame.xy + axes.xy * place.x + axes.zw * place.y;
  inPicture = mix(source.xy, source.zw, corner * 0.5 + 0.5);
  paint = vec4(from.rgb, 1.0) * from.a * alpha;
  partOfPicture = source;
  maskArea = mask;
  look = vec4(edge, length(viewAxes.xy) * length(axes.xy));
  turn = arc;
  round = corners / 8.0;
  maskRound = maskCorners / 8.0;
  colorFrom = from;
  colorTo = to;
  colorLine = lineColor;
  vec2 pixel = viewPlace.xy + viewAxes.xy * panel.x + viewAxes.zw * panel.y;
  gl_Position = vec4(pixel / viewPlace.zw * 2.0 - 1.0, 0.0, 1.0);
}
)";

constexpr const char* panelFragment = R"(
in vec2 place;
in vec2 panel;
in vec2 inPicture;
flat in vec4 paint;
flat in vec2 halfSize;
flat in vec4 partOfPicture;
flat in vec4 maskArea;
flat in vec4 look;
flat in vec2 turn;
flat in vec4 round;
flat in vec4 maskRound;
flat in vec4 colorFrom;
flat in vec4 colorTo;
flat in vec4 colorLine;
flat in ivec4 what;

uniform sampler2D picture;
uniform sampler2DArray glyphs;
uniform float alpha;
uniform vec4 clipArea;  // in the panel
uniform vec4 clipSoft;

out vec4 result;

float CornerAt(vec2 p, vec4 corners) {
  return p.y > 0.0 ? (p.x < 0.0 ? corners.x : corners.y) : (p.x < 0.0 ? corners.w : corners.z);
}
float BoxDistance(vec2 p, vec2 size, float corner) {
  vec2 q = abs(p) - size + corner;
  return min(max(q.x, q.y), 0.0) + length(max(q, 0.0)) - corner;
}
float Covered(float distance) { return clamp(0.5 - distance, 0.0, 1.0); }

float InMask() {
  if (maskArea.z <= maskArea.x) return 1.0;
  vec2 size = (maskArea.zw - maskArea.xy) * 0.5;
  vec2 p = panel - maskArea.xy - size;
  return Covered(BoxDistance(p, size, CornerAt(p, maskRound)));
}
float InClip() {
#ifdef SOFT
  vec4 visible = clamp(vec4(panel - clipArea.xy, clipArea.zw - panel) / clipSoft, 0.0, 1.0);
  return visible.x * visible.y * visible.z * visible.w;
#else
  return 1.0;
#endif
}
// The colour at a place of the shape, 0 to 1 each way.
vec4 Tint(vec2 share) {
  return mix(colorFrom, colorTo, clamp((what.z & 1) == 1 ? share.x : 1.0 - share.y, 0.0, 1.0));
}
// Nothing shows where the box stands that this one lies below.
float OutsideHollow(float scale) {
  if (look.z < -1e5) return 1.0;
  vec2 p = place - vec2(0.0, look.z);
  return 1.0 - Covered(BoxDistance(p, halfSize, CornerAt(p, round)) * scale);
}
// With the line along its edge.
vec4 Edged(vec4 color, float distance, float scale) {
  float onLine = look.x > 0.0 ? colorLine.a * (1.0 - Covered((distance + look.x) * scale)) : 0.0;
  return (color * (1.0 - onLine) + vec4(colorLine.rgb, 1.0) * onLine) * Covered(distance * scale);
}
)";

// Reads neither mask nor corners, so it suits only shapes that have none; the same holds for the
// two below.
constexpr const char* fillMain = "void main() { result = paint * InClip(); }\n";
constexpr const char* pictureMain = "void main() { result = texture(picture, inPicture) * paint * InClip(); }\n";
// Reads single texels without filtering, for pictures shown pixel by pixel: 0.5 in a picture 64
// wide is texel 32.
constexpr const char* copyMain = R"(
void main() {
  result = texelFetch(picture, ivec2(inPicture * vec2(textureSize(picture, 0))), 0) * paint * InClip();
}
)";
// The atlas holds only coverage, in its red channel, and what.w is the layer. The glyph's own
// pixels carry its soft edge, so no distance is needed.
constexpr const char* letterMain = R"(
void main() { result = paint * texture(glyphs, vec3(inPicture, what.w)).r * InMask() * InClip(); }
)";

// The distance is multiplied by look.w to count screen pixels, so the edge stays one pixel wide
// when the panel is enlarged. The lower limit for halfSize avoids dividing by zero in an empty
// box. Unlike paint, the tint does not contain the panel's alpha, which is therefore applied at
// the end.
constexpr const char* boxMain = R"(
void main() {
  vec4 tint = Tint(place / max(halfSize, 0.0001) * 0.5 + 0.5);
  float distance = BoxDistance(place, halfSize, CornerAt(place, round));
  vec4 color = Edged(vec4(tint.rgb, 1.0) * tint.a, distance, look.w);
  result = color * OutsideHollow(look.w) * InMask() * alpha * InClip();
}
)";

// Sigma is half the blur, so the vertex stage's margin of 1.5 blurs reaches 3 sigma, where the
// shadow has all but faded. The six rows share the part of the box within that reach: in the
// middle of a tall box with sigma 4 they lie at -10, -6, -2, 2, 6 and 10. Rows that cross a
// rounded corner are shortened to its curve. The blur must be above 0, since sigma is a divisor.
constexpr const char* shadowMain = R"(
// How much of a Gaussian lies below each of two places.
vec2 Erf(vec2 x) {
  vec2 s = sign(x), a = abs(x);
  x = 1.0 + (0.278393 + (0.230389 + 0.078108 * (a * a)) * a) * a;
  x *= x;
  return s - s / (x * x);
}
float ShadowRow(float x, float y, float sigma, float corner, vec2 size) {
  float delta = min(size.y - corner - abs(y), 0.0);
  float curved = size.x - corner + sqrt(max(0.0, corner * corner - delta * delta));
  vec2 integral = 0.5 + 0.5 * Erf((x + vec2(-curved, curved)) * (sqrt(0.5) / sigma));
  return integral.y - integral.x;
}
// A blurred box: exact along each row, and a few rows stand for the height.
float Shadow(vec2 p, vec2 size, float corner, float sigma) {
  float low = p.y - size.y, high = p.y + size.y;
  float start = clamp(-3.0 * sigma, low, high), end = clamp(3.0 * sigma, low, high);
  float step = (end - start) / 6.0;
  float y = start + step * 0.5, sum = 0.0;
  for (int i = 0; i < 6; ++i, y += step) {
    sum += ShadowRow(p.x, p.y - y, sigma, corner, size) * exp(-0.5 * y * y / (sigma * sigma)) * step;
  }
  return sum / (sqrt(6.2831853) * sigma);
}

void main() {
  vec4 tint = Tint(place / max(halfSize, 0.0001) * 0.5 + 0.5);
  float dark = Shadow(place, halfSize, CornerAt(place, round), look.y * 0.5);
  result = vec4(tint.rgb, 1.0) * tint.a * dark * OutsideHollow(look.w) * InMask() * alpha * InClip();
}
)";

// Stands before the material's text, as GLSL needs functions declared before their use. Light and
// shade are constantly 1, so panels are unlit. MainTexture takes its gradients from globals, which
// main must set before it calls Surface.
constexpr const char* otherStart = R"(
vec2 pictureDx, pictureDy;
vec4 MainTexture(vec2 at) { return textureGrad(picture, at, pictureDx, pictureDy); }
vec2 MainTextureSize() { return vec2(textureSize(picture, 0)); }
vec3 Light(vec3 position, vec3 normal) { return vec3(1.0); }
float Sunlight() { return 1.0; }
float SmoothSunlight() { return 1.0; }
float Uncovered(Point point) { return 1.0; }
vec4 Lit(Point point) { return Tinted(MainTexture(point.at), point.color * _Color); }
)";

// what.z packs two things: bit 0 is the gradient's direction and the rest the side for Shown, so 5
// means sideways and side 2. Turns run clockwise: start 0 and share 0.25 show the upper right
// quarter. Up to half a turn a point must pass both limits, beyond that either one. Gradients are
// taken before the place is clamped, because the clamped one stands still in the margin; the clamp
// keeps the margin from reading beyond the picture's part.
constexpr const char* otherEnd = R"(
float EllipseDistance(vec2 p, vec2 size) {  // near its edge
  float a = length(p / size);
  float b = length(p / (size * size));
  return b > 0.0 ? a * (a - 1.0) / b : -min(size.x, size.y);
}

// The part of the shape that is shown: from one side, or of a turn from the top.
float Shown(vec2 p, vec2 arc, int side, float scale) {
  if (arc.y >= 1.0) return 1.0;
  if (side == 1) return Covered((p.x + halfSize.x - arc.y * 2.0 * halfSize.x) * scale);
  if (side == 2) return Covered((halfSize.x - p.x - arc.y * 2.0 * halfSize.x) * scale);
  if (side == 3) return Covered((p.y + halfSize.y - arc.y * 2.0 * halfSize.y) * scale);
  if (side == 4) return Covered((halfSize.y - p.y - arc.y * 2.0 * halfSize.y) * scale);
  float begin = arc.x * 6.2831853, end = (arc.x + arc.y) * 6.2831853;
  float afterBegin = (p.x * cos(begin) - p.y * sin(begin)) * scale;
  float beforeEnd = -(p.x * cos(end) - p.y * sin(end)) * scale;
  return Covered(-(arc.y <= 0.5 ? min(afterBegin, beforeEnd) : max(afterBegin, beforeEnd)));
}

void main() {
  float scale = look.w;
  vec2 share = place / max(halfSize, 0.0001) * 0.5 + 0.5;
  vec2 at = mix(partOfPicture.xy, partOfPicture.zw, share);
  pictureDx = dFdx(at);
  pictureDy = dFdy(at);
  vec2 inside = clamp(at, min(partOfPicture.xy, partOfPicture.zw), max(partOfPicture.xy, partOfPicture.zw));
  vec4 color = Surface(Point(inside, Tint(share), vec3(panel, 0.0), vec3(0.0, 0.0, -1.0), vec2(0.0), 0.0));
  float distance =
      what.x == 1 ? EllipseDistance(place, halfSize) : BoxDistance(place, halfSize, CornerAt(place, round));
  color = Edged(color, distance, scale) * OutsideHollow(scale) * Shown(place, turn, what.z >> 1, scale);
  result = color * InMask() * alpha * InClip();
}
)";

// Only Other contains the material's text; the remaining kinds ignore its surface code.
std::string FragmentOf(UiKind kind, const ShaderSource& material) {
  switch (kind) {
    case UiKind::Fill: return fillMain;
    case UiKind::Copy: return copyMain;
    case UiKind::Picture: return pictureMain;
    case UiKind::Letter: return letterMain;
    case UiKind::Box: return boxMain;
    case UiKind::Shadow: return shadowMain;
    case UiKind::Other: break;
  }
  return std::string(otherStart) + material.text + otherEnd;
}
}  // namespace

// The key owns a copy of the name, so the view need not outlive the call. Nothing is erased, so
// returned references stay valid.
Shader& UiShader(UiKind kind, UiClip clip, std::string_view material) {
  using Key = std::tuple<UiKind, UiClip, std::string>;
  static std::map<Key, std::unique_ptr<Shader>> shaders;
  std::unique_ptr<Shader>& shader = shaders[Key(kind, clip, material)];
  if (shader) return *shader;
  const ShaderSource* found = ShaderSource::Find(material);
  // An unknown name gets the plain source, and the result is kept under the name that was asked
  // for.
  const ShaderSource& source = found ? *found : ShaderSource::Plain();
  // Relies on the order of UiKind: kinds without a margin must come before Box.
  const bool isSharp = kind < UiKind::Box;
  const std::string settings =
      std::string(isSharp ? "#define SHARP\n" : "") + (clip == UiClip::Soft ? "#define SOFT\n" : "");
  // The settings go to both stages, as SHARP is read in the vertex text and SOFT in the fragment
  // text.
  shader = std::make_unique<Shader>("panel " + std::string(material), settings + panelVertex,
                                    settings + surfaceTools + panelFragment + FragmentOf(kind, source), source);
  return *shader;
}
