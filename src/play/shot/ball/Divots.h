#pragma once
#include <map>
#include <optional>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// Passes the slope that a splash's particles have hit to the ground mark of the same splash.
class DivotCollisionHandler final : public Component {
 public:
  struct DivotInfo {
    Vector3 divotNormal{0}, divotPosition{0};
  };

  static void Init();
  static DivotCollisionHandler* Instance() { return *instance; }

  void AddDivotInfo(const Vector3& normal, const Vector3& position, const GameObject& splash);  // only the first counts
  std::optional<DivotInfo> UseDivotInfo(const GameObject& splash);                              // also removes it

 private:
  std::map<std::int32_t, DivotInfo> divotInfos;  // by the id of the splash's object
  static inline ProcessWide<Weak<DivotCollisionHandler>> instance;
};

// On the particles of a divot: reports where they hit the ground.
class DivotCollision final : public Component {
 private:
  void Created() override;
};

// On the ground mark of a divot: tilts the mark to the slope.
class DivotGroundSpawm final : public Component {
 private:
  void Update() override;

  bool isTilted = false;
};
