#pragma once
#include <map>
#include <string>
#include <string_view>
#include <variant>

#include "engine/object/Component.h"
#include "engine/object/Transform.h"

// The custom properties that a modelling tool has saved with an object or a clip.
class ModelValues {
 public:
  using Value = std::variant<float, Vector3, std::string>;
  std::map<std::string, Value, std::less<>> all;

  // Returns the fallback if the value is missing or of another type.
  template <class T>
  T Get(std::string_view name, T fallback) const {
    const auto found = all.find(name);
    const T* value = found == all.end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : fallback;
  }
  bool IsSet(std::string_view name) const { return Get(name, 0.0f) != 0; }
};

// Added to the objects of a model that have custom properties.
class ModelNotes final : public Component {
 public:
  ModelValues values;
};
