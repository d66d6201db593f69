#pragma once
#include "engine/ui/templates/TemplateParts.h"

// A shower of coins on a panel. With `awardType="Target"` it flies from one object to another.
class CoinAward final : public TemplateParts {
 public:
  void InstantiatePrefab();

 private:
  class CoinAwardFX;

  void Started() override;
  Routine FlyToTarget(Ref<GameObject> effect);
  Vector3 PointOfFlight(float share) const;

  Value<std::string> awardType{this, "awardType", "Light"};  // or "Heavy", or "Target"
  Value<bool> createOnStart{this, "createOnStart", true};
  Value<bool> overrideMaxParticleCount{this, "overrideMaxParticleCount", false};
  Value<int> newParticleCount{this, "newParticleCount", 0};

  Part<GameObject> transformStart{this, "transformStart", Optional}, transformEnd{this, "transformEnd", Optional};
  Value<Vector3> midPointOffset{this, "midPointOffset", Vector3(0)};
  Value<float> targetTime{this, "targetTime", 1}, disableDelay{this, "disableDelay", 1};
  Value<bool> disableOnTargetCompletion{this, "disableOnTargetCompletion", false};
};
