/*
 * Builds the shaders that draw meshes by joining fixed pieces of GLSL with the text of a
 * ShaderSource. Make puts the pieces in order, and the #define lines in front of them switch parts
 * on or off. The vertex stage passes the place, normal, colour and shadow position to the fragment
 * stage, which hands them as a Point to the source's Surface. MeshShader keeps finished shaders by
 * name, and ShadowShader keeps one of its own.
 */
#include "engine/draw/MeshShader.h"

#include "engine/files/Resources.h"

static constexpr const char* vertexStart = R"(
layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec3 cornerNormal;
layout(location = 2) in vec2 cornerAt;
layout(location = 3) in vec4 cornerColor;

uniform mat4 toWorld;
uniform mat4 normalToWorld;
uniform mat4 worldToScreen;
uniform mat4 worldToShadow;
uniform vec4 shadowCovered;

out vec3 position;
out vec3 normal;
out vec2 at;
out vec4 color;
out vec3 inShadow;
)";
// Used where the source doesn't move corners, because vertexEnd calls Move in either case.
static constexpr const char* vertexStill =
    "vec3 Move(vec3 corner, vec3 facing, vec2 where, vec4 how) { return corner; }\n";
// Shadow positions go from -1..1 to 0..1, the range of a texture lookup. With ONLY_SHADOWS, the
// four clip distances cut away what lies outside the rectangle in shadowCovered, whose lower
// corner is in x and y and whose upper one is in z and w.
static constexpr const char* vertexEnd = R"(
void main() {
  vec4 place = toWorld * vec4(Move(cornerPosition, cornerNormal, cornerAt, cornerColor), 1.0);
  position = place.xyz;
  normal = (normalToWorld * vec4(cornerNormal, 0.0)).xyz;
  at = cornerAt;
  color = cornerColor;
  inShadow = (worldToShadow * place).xyz * 0.5 + 0.5;
  gl_Position = worldToScreen * place;
#ifdef ONLY_SHADOWS
  gl_ClipDistance[0] = inShadow.x - shadowCovered.x;
  gl_ClipDistance[1] = inShadow.y - shadowCovered.y;
  gl_ClipDistance[2] = shadowCovered.z - inShadow.x;
  gl_ClipDistance[3] = shadowCovered.w - inShadow.y;
#endif
}
)";

// Points outside the shadow map count as sunlit, and depths past its far end are held at 0.9999 so
// that they can still be compared. A lamp fades with the square of what is left of its range:
// halfway out, `reach` is 0.5 and a quarter of its light arrives. Light needs a `facing` of length
// 1.
static constexpr const char* fragmentStart = R"(
in vec3 position;
in vec3 normal;
in vec2 at;
in vec4 color;
in vec3 inShadow;

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST;
uniform sampler2DShadow shadowDepths;
uniform float shadowStrength;
uniform vec2 screenOrigin;
uniform bool hasScenery;
uniform vec4 ambient;
uniform vec4 toSun;
uniform vec4 sunColor;
#ifdef LAMPS
uniform int lampCount;
uniform vec4 lampPlaces[3];  // with w = 0 the way to one more sun
uniform vec4 lampColors[3];  // with its range
#endif

out vec4 result;

vec4 MainTexture(vec2 where) { return texture(_MainTex, where * _MainTex_ST.xy + _MainTex_ST.zw); }
vec2 MainTextureSize() { return vec2(textureSize(_MainTex, 0)); }

// 1 in the sun, 0 in a shadow.
float SunlightAt(vec3 place) {
  bool isCovered = all(greaterThan(place, vec3(0.0))) && all(lessThan(place.xy, vec2(1.0)));
  if (shadowStrength == 0.0 || !isCovered) return 1.0;
  return textureLod(shadowDepths, vec3(place.xy, min(place.z, 0.9999)), 0.0);
}
float Sunlight() { return SunlightAt(inShadow); }

// The same over the whole pixel, where a shadow may be thinner than one.
float SmoothSunlight() {
  vec3 aside = dFdx(inShadow) * 0.5 + dFdy(inShadow) / 3.0;
  return (SunlightAt(inShadow - aside) + SunlightAt(inShadow) + SunlightAt(inShadow + aside)) / 3.0;
}

// What reaches a point from all lights. Less of the light from everywhere comes from below.
vec3 Light(vec3 place, vec3 facing) {
  vec3 sum = ambient.rgb * (1.0 + 0.3 * min(facing.y, 0.0));
  sum += sunColor.rgb * (max(dot(facing, toSun.xyz), 0.0) * Sunlight());
#ifdef LAMPS
  for (int i = 0; i < lampCount; ++i) {
    vec3 way = lampPlaces[i].xyz - place * lampPlaces[i].w;
    float distance = length(way);
    if (distance == 0.0) continue;
    float reach = lampPlaces[i].w == 0.0 ? 1.0 : clamp(1.0 - distance / lampColors[i].w, 0.0, 1.0);
    sum += lampColors[i].rgb * (max(dot(facing, way / distance), 0.0) * reach * reach);
  }
#endif
  return sum;
}

// The picture in its colour, in that light.
vec4 Lit(Point point) {
  vec4 own = Tinted(MainTexture(point.at), point.color * _Color);
  return vec4(own.rgb * Light(point.position, point.normal), own.a);
}
)";
// The normal is turned round on back faces, so that each side is lit from where it is seen. It is
// normalized here because interpolation between corners can shorten it.
static constexpr const char* fragmentEnd = R"(
void main() {
  vec3 facing = normalize(gl_FrontFacing ? normal : -normal);
  vec2 onScreen = (gl_FragCoord.xy - screenOrigin) / screenSize;
  Point point = Point(at, color, position, facing, onScreen, dot(position - cameraPosition, cameraForward));
  result = Surface(point);
#ifdef HIDES
  if (Uncovered(point) < 0.5) discard;
#endif
}
)";

// HIDES has to be defined ahead of the scenery code; the test in fragmentEnd depends on it too.
static std::string SceneryTest(const ShaderSource& source) {
  return (source.hidesBehindScenery ? "#define HIDES\n" : "") + Resources::FindBytes("Shaders/Scenery").value();
}

// A source that moves corners has its text in both stages and must define Move. CORNERS is defined
// in the vertex stage alone, so the text can tell the two apart.
static std::unique_ptr<Shader> Make(std::string_view name, const ShaderSource& source, bool hasLamps = false) {
  const std::string defines = source.showsOnlyShadows ? "#define CORNERS\n#define ONLY_SHADOWS\n" : "#define CORNERS\n";
  const std::string vertex =
      defines + surfaceTools + vertexStart + (source.moves ? source.text : vertexStill) + vertexEnd;
  const std::string fragment = (hasLamps ? "#define LAMPS\n" : "") +
                               (surfaceTools + (fragmentStart + SceneryTest(source))) + source.text + fragmentEnd;
  return std::make_unique<Shader>("mesh " + std::string(name), vertex, fragment, source);
}

Shader& MeshShader(std::string_view name, bool hasLamps) {
  // Nothing is removed from these maps, so the returned references stay valid. std::less<> lets a
  // string_view be searched for without making a string.
  static std::map<std::string, std::unique_ptr<Shader>, std::less<>> withSun, withLamps;
  auto& shaders = hasLamps ? withLamps : withSun;
  if (const auto known = shaders.find(name); known != shaders.end()) return *known->second;
  const ShaderSource* found = ShaderSource::Find(name);
  // An unknown name is stored too, with the plain source, so it is looked up and built once per
  // variant.
  return *shaders.emplace(name, Make(name, found ? *found : ShaderSource::Plain(), hasLamps)).first->second;
}

// Built on the first call. The colour is a constant because the depths are what counts, and HIDES
// stays off so that scenery discards nothing.
Shader& ShadowShader() {
  static const std::unique_ptr<Shader> shader =
      Make("shadow", {.text = "vec4 Surface(Point point) { return vec4(1.0); }\n", .hidesBehindScenery = false});
  return *shader;
}
