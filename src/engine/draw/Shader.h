#pragma once
#include <map>
#include <string>
#include <string_view>

#include "engine/draw/CardName.h"
#include "engine/object/Transform.h"

class Material;

// A program of the graphics card.
class Shader final {
 public:
  Shader(std::string name, std::string vertex, std::string fragment);

  // Makes it the one that draws; built when first used.
  void Use();
  void Set(const char* uniform, float value);
  void Set(const char* uniform, int value);
  void Set(const char* uniform, const Vector2& value);
  void Set(const char* uniform, const Vector4& value);
  void Set(const char* uniform, const Matrix4& value);
  // The values that the shader knows; textures from this unit on.
  void Set(const Material& material, int firstUnit);

 private:
  void Build();
  int Place(const char* uniform);

  const std::string name, vertex, fragment;
  CardProgram program;
  std::map<std::string, int, std::less<>> places;
};
