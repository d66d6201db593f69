#pragma once
#include "engine/draw/Color.h"
#include "engine/object/Component.h"

// Shines on the meshes of the world: the sun along its object's +z everywhere, a lamp around itself.
class Light final : public Component {
 public:
  enum class Kind { Sun, Lamp };
  Kind kind = Kind::Sun;
  Color color;
  float strength = 1;
  float range = 10;              // of a lamp
  bool castsShadows = false;     // the sun's, with hard edges
  std::optional<Color> ambient;  // a sun's own light from everywhere, in place of the world's
  std::uint32_t layers = ~0u;    // a bit for each layer that it shines on

  void Enabled() override;
  void Disabled() override;
};
