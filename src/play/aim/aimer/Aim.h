#pragma once
#include <memory>

#include "engine/object/Component.h"

struct ShotParameters;

// Keeps its object at the aim of the active shot: moving one also moves the other.
// Nothing in the game uses it yet.
class Aim final : public Component {
 private:
  void Created() override;
  void Destroyed() override;
  void Update() override;
  void OnShotChange(const ShotParameters& changed, int flags);

  std::shared_ptr<ShotParameters> shot;
  std::uint32_t seenVersion = 0;  // of its transform
};
