/*
 * Creates a coin effect chosen by the award type and, for the flying kind, moves it along a curve
 * frame by frame, after which it can switch the whole object off.
 */
#include "events/coins/CoinAward.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/object/Waits.h"
#include "engine/ui/templates/Template.h"

class CoinAward::CoinAwardFX final : public TemplateParts {
 public:
  Part<ParticleSystem> mainParticleSystem{this, "mainParticleSystem"};
};

void CoinAward::Started() {
  if (createOnStart) InstantiatePrefab();
}

void CoinAward::InstantiatePrefab() {
  const bool flies = *awardType == "Target";
  const std::string name = flies ? "CoinTargetFX" : *awardType == "Heavy" ? "CoinAwardFX" : "CoinAwardSmallFX";
  const auto effect = Instantiate<CoinAwardFX>("Coin_Award_FX/" + name, gameObject);
  if (overrideMaxParticleCount) effect->mainParticleSystem->most = newParticleCount;
  // Both ends are optional parts; if either is absent, the effect stays where it was created.
  if (flies && transformStart && transformEnd) StartRoutine(FlyToTarget(Ref<GameObject>(effect->gameObject)));
}

Routine CoinAward::FlyToTarget(Ref<GameObject> effect) {
  for (double flown = 0; flown < targetTime; flown += Clock::DeltaTime()) {
    effect->transform.SetPosition(PointOfFlight(float(flown) / targetTime));
    co_await NextFrame();
  }
  // The loop stops short of the end: with a `targetTime` of 1 and frames of 0.4 seconds it sets
  // the shares 0, 0.4 and 0.8. This line sets the last point.
  effect->transform.SetPosition(PointOfFlight(1));
  if (!disableOnTargetCompletion) co_return;
  co_await Seconds(disableDelay);
  gameObject->SetActive(false);
}

// Reads both ends on each call, so the flight follows them if they move.
Vector3 CoinAward::PointOfFlight(float share) const {
  const Vector3 start = transformStart->transform.Position(), end = transformEnd->transform.Position();
  const Vector3 control = start + end + *midPointOffset;
  return glm::mix(glm::mix(start, control, share), glm::mix(control, end, share), share);
}
