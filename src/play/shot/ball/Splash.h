#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "play/shot/ball/Divots.h"

// Sand, water or turf that a ball or a club throws up: a copy of one child of a holder in
// "RenderObjects/SplashEffects". Destroys itself.
class Splash final : public TemplateParts {
 public:
  enum class Size { Small, Large };

  // Returns null if the holder has no splash of that size.
  static Ref<Splash> Play(const GameObject* holder, Size size, const Vector3& place,
                          const Quaternion& rotation = {1, 0, 0, 0});

 private:
  Routine Live();

  Part<DivotCollision> divotCollision{this, "divotCollision", Optional};  // both only in a divot
  Part<DivotGroundSpawm> groundMark{this, "groundMark", Optional};
  Value<float> lifetime{this, "lifetime", 3};
};
