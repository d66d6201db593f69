#pragma once
#include <deque>

#include "engine/draw/MeshRenderer.h"

// A ribbon along the object's path that always faces the camera.
class TrailRenderer final : public Component {
 public:
  float time = 1;                                           // game seconds for which each part of the path is shown
  float width = 0.1f;                                       // in the world
  float step = 0.1f;                                        // distance between the recorded points of the path
  Color startColor, endColor = colors::White.WithAlpha(0);  // at the object, and at the oldest piece
  Ref<Material> material;  // with a shader that widens the ribbon as "Trail" does, which is the default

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
