#pragma once
#include <span>
#include <string>
#include <vector>

#include "engine/draw/CardName.h"
#include "engine/draw/Material.h"
#include "engine/draw/ShaderSource.h"
#include "engine/draw/ShownValues.h"
#include "engine/draw/Texture.h"

// An OpenGL shader program. Uniforms with "_" in their names are set from materials.
class Shader final {
 public:
  Shader(std::string name, std::string vertex, std::string fragment, const ShaderSource& source);

  const ShaderSource& Source() const { return source; }

  // Activates the program. Returns true if this call built it, so that constant uniforms are set only once.
  bool Use();
  void Set(const char* uniform, float value);
  void Set(const char* uniform, int value);
  void Set(const char* uniform, const Vector2& value);
  void Set(const char* uniform, const Vector3& value);
  void Set(const char* uniform, const Vector4& value) { Set(uniform, std::span(&value, 1)); }
  void Set(const char* uniform, std::span<const Vector4> values);
  void Set(const char* uniform, const Matrix4& value);

  ShownValues ValuesOf(const Material* material);  // the values that `SetMaterial` would set

  // Values come from the material, else from `Material::Shared()`, else from the shader's defaults. Textures use
  // `firstUnit` and the units after it.
  void SetMaterial(const Material* material, int firstUnit);

 private:
  void Build();
  int Place(const char* uniform);
  Material::Value Choose(const std::string& uniform, const Material* material) const;

  const std::string name, vertex, fragment;
  const ShaderSource source;
  CardProgram program;
  std::map<std::string, int, std::less<>> places;
  struct Property {
    std::string name;
    int place;
    enum class Kind { Float, Vector, Texture } kind;
  };
  std::vector<Property> properties;
};

// GLSL functions for a material's `Surface`, in mesh and panel shaders.
extern const char* const surfaceTools;
