#pragma once
#include <deque>

#include "engine/draw/MeshRenderer.h"

// A ribbon along the way that its object has come, which always faces the camera.
class TrailRenderer final : public Component {
 public:
  float time = 1;                                           // seconds of the game for which a piece of the way stays
  float width = 0.1f;                                       // in the world
  float step = 0.1f;                                        // the way is noted whenever the object has come this far
  Color startColor, endColor = colors::White.WithAlpha(0);  // at the object, and at the oldest piece
  Ref<Material> material;  // of a shader that widens it as "Trail" does; absent: that one

  void Clear();

  void Created() override;
  void Enabled() override;
  void Disabled() override;
  void LateUpdate() override;
  int LateUpdateOrder() const override { return 50; }  // after whatever moves the object

 private:
  void Shape();

  struct Mark {
    Vector3 place;
    double time;
  };
  std::deque<Mark> marks;  // the oldest first
  Ref<MeshRenderer> ribbon;
};
