#pragma once
#include <vector>

#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"

// What something is drawn with. As long as it stays the same, so does its picture.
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
    // One that is being drawn, or was changed, shows something new under the same name.
    if (texture && !texture->IsSettled()) isSettled = false;
    values.emplace_back(texture ? 1.0f : 0.0f);  // a released one is no longer the same
  }
  bool IsStill(const ShownValues& before) const { return isSettled && values == before.values; }

 private:
  std::vector<Material::Value> values;
  bool isSettled = true;
};
