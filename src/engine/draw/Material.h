#pragma once
#include <map>
#include <string>
#include <variant>

#include "engine/draw/Color.h"
#include "engine/draw/Texture.h"
#include "engine/object/Transform.h"

class Shader;

// A shader with the values it is given, by name. What draws with it reads them at every frame, so that a change shows
// without building anything anew.
class Material final : public Object {
 public:
  explicit Material(std::string shader) : shader(std::move(shader)) {}
  Ref<Material> Copy() const;  // whose values are its own

  const std::string& ShaderName() const { return shader; }
  void SetShader(std::string name) { shader = std::move(name); }  // keeps the values

  void SetFloat(const std::string& name, float value) { values[name] = value; }
  void SetColor(const std::string& name, const Color& value) {
    values[name] = Vector4(value.r, value.g, value.b, value.a);
  }
  void SetVector(const std::string& name, const Vector4& value) { values[name] = value; }
  void SetTexture(const std::string& name, const Ref<Texture>& value) { values[name] = value; }
  float Float(const std::string& name) const;  // 0 when it isn't set, and so on
  Color ColorOf(const std::string& name) const;
  Vector4 Vector(const std::string& name) const;
  Texture* TextureOf(const std::string& name) const;
  bool Has(const std::string& name) const { return values.contains(name); }

 private:
  friend class Shader;
  using Value = std::variant<float, Vector4, Ref<Texture>>;
  std::string shader;
  std::map<std::string, Value> values;
};
