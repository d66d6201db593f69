#pragma once
#include <map>
#include <string>
#include <variant>

#include "engine/draw/Color.h"
#include "engine/object/Transform.h"

class Texture;

// A shader and its named values. The values are read in every frame, so a change shows without a rebuild.
class Material final : public Object {
 public:
  explicit Material(std::string shader = {}) : shader(std::move(shader)) {}
  Ref<Material> Copy() const;  // the copy has its own values

  std::string name;
  const std::string& Shader() const { return shader; }
  void SetShader(std::string to) { shader = std::move(to); }  // keeps the values
  static bool HasShader(std::string_view name);

  // A camera draws meshes with a lower queue first. If unset, the shader decides.
  int Queue() const;
  void SetQueue(int to) { queue = to; }

  void SetFloat(const std::string& property, float value) { values[property] = value; }
  void SetColor(const std::string& property, const Color& value) {
    SetVector(property, {value.r, value.g, value.b, value.a});
  }
  void SetVector(const std::string& property, const Vector4& value) { values[property] = value; }
  void SetTexture(const std::string& property, const Ref<Texture>& value) { values[property] = value; }
  void SetTextureScale(const std::string& property, const Vector2& scale, const Vector2& offset = {0, 0}) {
    SetVector(property + "_ST", {scale, offset});
  }
  void SetKeyword(const std::string& keyword, bool on) { SetFloat(keyword, on ? 1 : 0); }

  float Float(const std::string& property) const;  // 0 if unset
  Color ColorOf(const std::string& property) const;
  Vector4 Vector(const std::string& property) const;
  Texture* TextureOf(const std::string& property) const;
  bool Has(const std::string& property) const { return values.contains(property); }

  using Value = std::variant<float, Vector4, Ref<Texture>>;
  const Value* Find(std::string_view property) const;

  // Values that every shader can read if its material doesn't set them.
  static Material& Shared();

 private:
  std::string shader;
  std::optional<int> queue;
  std::map<std::string, Value, std::less<>> values;
};
