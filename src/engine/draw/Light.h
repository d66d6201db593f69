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
  bool castsShadows = false;     // only the strongest sun does; hard edges
  std::optional<Color> ambient;  // replaces the world's ambient light; for suns
  std::uint32_t layers = ~0u;    // one bit per lit layer

  void Enabled() override;
  void Disabled() override;
};
