/*
 * Compiles a vertex and a fragment text into an OpenGL program and feeds its uniforms. `Use`
 * builds the program when it isn't live and activates it, and has to come before `Set` and
 * `SetMaterial`, which write to the active program. `Build` lists the uniforms with an underscore,
 * and `Choose` finds a value for each. `ValuesOf` and `SetMaterial` share that choice, so a
 * comparison of values matches what is drawn.
 */
#include "engine/draw/Shader.h"

#include <epoxy/gl.h>

// `Tinted` multiplies the colour by its alpha, so (1, 0.5, 0, 0.5) on a white pixel gives (0.5,
// 0.25, 0, 0.5). `PixelAt` treats places behind the camera as being at depth 0.
const char* const surfaceTools = R"(
struct Point {
  vec2 at;        // in the texture
  vec4 color;     // of the corner or the widget, not multiplied by its alpha
  vec3 position;  // in the world, or in the panel
  vec3 normal;
  vec2 screen;  // 0 to 1, from the lower left corner of what the camera shows
  float depth;  // in front of the camera, along its axis
};
uniform vec4 _Color;
uniform vec3 cameraPosition, cameraForward;
uniform vec2 screenSize;  // pixels
uniform vec2 pixelSize;   // in the world: at the camera, and more for each unit of depth
uniform float time;       // seconds of the game
float PixelAt(vec3 place) { return pixelSize.x + pixelSize.y * max(dot(place - cameraPosition, cameraForward), 0.0); }
vec4 Tinted(vec4 picture, vec4 color) { return picture * vec4(color.rgb * color.a, color.a); }
)";

Shader::Shader(std::string name, std::string vertex, std::string fragment, const ShaderSource& source)
    : name(std::move(name)), vertex(std::move(vertex)), fragment(std::move(fragment)), source(source) {}

// Uniform locations belong to one linked program, so both caches are emptied first.
void Shader::Build() {
  places.clear();
  properties.clear();
  program.Make();
  const auto fail = [this](const char* log) { throw std::runtime_error("shader \"" + name + "\": " + log); };
  char log[1000] = "";
  for (const auto& [kind, text] : {std::pair(GL_VERTEX_SHADER, &vertex), std::pair(GL_FRAGMENT_SHADER, &fragment)}) {
    const GLuint part = glCreateShader(GLenum(kind));
    // The version has to come first in GLSL, so the texts themselves must not contain a version
    // line.
    const char* const texts[] = {"#version 330 core\n", text->c_str()};
    glShaderSource(part, 2, texts, nullptr);
    glCompileShader(part);
    glAttachShader(*program, part);
    GLint good = 0;
    glGetShaderiv(part, GL_COMPILE_STATUS, &good);
    if (!good) glGetShaderInfoLog(part, sizeof log, nullptr, log);
    // An attached shader is only marked for deletion here and lives on with the program. Its log
    // has to be read before this.
    glDeleteShader(part);
    if (!good) fail(log);
  }
  glLinkProgram(*program);
  GLint good = 0, count = 0;
  glGetProgramiv(*program, GL_LINK_STATUS, &good);
  if (!good) {
    glGetProgramInfoLog(*program, sizeof log, nullptr, log);
    fail(log);
  }
  glGetProgramiv(*program, GL_ACTIVE_UNIFORMS, &count);
  for (GLuint i = 0; i < GLuint(count); ++i) {
    char uniform[100] = "";
    GLint size = 0;
    GLenum type = 0;
    glGetActiveUniform(*program, i, sizeof uniform, nullptr, &size, &type, uniform);
    // The others are set by name through `Set`.
    if (std::string_view(uniform).find('_') == std::string_view::npos) continue;
    using enum Property::Kind;
    // Types other than float and 2D sampler count as vectors.
    properties.push_back({uniform, glGetUniformLocation(*program, uniform),
                          type == GL_FLOAT        ? Float
                          : type == GL_SAMPLER_2D ? Texture
                                                  : Vector});
  }
}

bool Shader::Use() {
  const bool isNew = !program.IsLive();
  if (isNew) Build();
  glUseProgram(*program);
  return isNew;
}

// A uniform that the program lacks gives -1, which is remembered too. OpenGL ignores values set at
// -1, so callers may set uniforms that a shader doesn't use.
int Shader::Place(const char* uniform) {
  const auto known = places.find(uniform);
  if (known != places.end()) return known->second;
  return places.emplace(uniform, glGetUniformLocation(*program, uniform)).first->second;
}
void Shader::Set(const char* uniform, float value) { glUniform1f(Place(uniform), value); }
void Shader::Set(const char* uniform, int value) { glUniform1i(Place(uniform), value); }
void Shader::Set(const char* uniform, const Vector2& value) { glUniform2fv(Place(uniform), 1, &value[0]); }
void Shader::Set(const char* uniform, const Vector3& value) { glUniform3fv(Place(uniform), 1, &value[0]); }
// Needs at least one value, as it takes the address of the first.
void Shader::Set(const char* uniform, std::span<const Vector4> values) {
  glUniform4fv(Place(uniform), GLsizei(values.size()), &values[0][0]);
}
void Shader::Set(const char* uniform, const Matrix4& value) {
  glUniformMatrix4fv(Place(uniform), 1, GL_FALSE, &value[0][0]);
}

// Stands in where a material has no texture: multiplying by white leaves the colour as it is.
static Texture* White() {
  static const Ref<Texture> white = New<Texture>(Picture(1, 1, colors::White), Texture::Access::Readable);
  return white;
}

Material::Value Shader::Choose(const std::string& uniform, const Material* material) const {
  if (const auto* value = material ? material->Find(uniform) : nullptr) return *value;
  if (const auto* value = Material::Shared().Find(uniform)) return *value;
  for (const ShaderSource::Value& value : source.values) {
    if (value.name == uniform) return value.value;
  }
  if (uniform == "_Color") return Vector4(1);
  // A texture without a value also ends here. The vector holds no texture, so `SetMaterial` falls
  // back to `White`.
  return uniform.ends_with("_ST") ? Vector4(1, 1, 0, 0) : Vector4(0);
}

// `Use` comes first because `properties` is empty until the program is built. This also leaves the
// program active.
ShownValues Shader::ValuesOf(const Material* material) {
  Use();
  ShownValues values;
  for (const Property& property : properties) values.Add(Choose(property.name, material));
  return values;
}

void Shader::SetMaterial(const Material* material, int firstUnit) {
  for (const Property& property : properties) {
    const Material::Value value = Choose(property.name, material);
    const auto* number = std::get_if<float>(&value);
    const auto* vector = std::get_if<Vector4>(&value);
    if (property.kind == Property::Kind::Texture) {
      const auto* held = std::get_if<Ref<::Texture>>(&value);
      ::Texture* texture = held && *held ? static_cast<::Texture*>(*held) : White();
      // Has to come before the unit is selected, since a texture that is made on the card here may
      // select and bind another unit, as `RenderTarget::Make` does.
      const unsigned used = texture->Use();
      glActiveTexture(GLenum(GL_TEXTURE0 + firstUnit));
      glBindTexture(GL_TEXTURE_2D, used);
      // Only textures advance the unit: with `firstUnit` 3, two textures take 3 and 4, whatever
      // lies between them.
      glUniform1i(property.place, firstUnit++);
    } else if (property.kind == Property::Kind::Float) {
      // Kinds may differ between material and shader. A float takes the x of a vector, and a
      // vector repeats a number in all four parts, so 0.5 becomes (0.5, 0.5, 0.5, 0.5).
      glUniform1f(property.place, number ? *number : vector ? vector->x : 0);
    } else {
      const Vector4 all = vector ? *vector : Vector4(number ? *number : 0);
      glUniform4fv(property.place, 1, &all[0]);
    }
  }
}
