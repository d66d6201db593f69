#pragma once
#include <vector>

#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"

// The values and textures that something is drawn with. While they are unchanged, so is its picture.
class ShownValues final {
 public:
  void Add(const Material::Value& value) {
    const auto* texture = std::get_if<Ref<Texture>>(&value);
    if (texture) {
      Add(*texture);
    } else {
      values.push_back(value);
    }
  }
  void Add(const Ref<Texture>& texture) {
    values.emplace_back(texture);
    // A texture that was changed or drawn into looks different although the reference is the same.
    if (texture && !texture->IsSettled()) isSettled = false;
    values.emplace_back(texture ? 1.0f : 0.0f);  // so that a released texture compares as different
  }
  bool IsStill(const ShownValues& before) const { return isSettled && values == before.values; }

 private:
  std::vector<Material::Value> values;
  bool isSettled = true;
};
