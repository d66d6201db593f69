#pragma once
#include "engine/draw/Color.h"
#include "engine/ui/templates/TemplateParts.h"

class BallTrail;

// The ball of a putt preview on the course, with its trail and its sparks. The world has one.
class PuttPreview final : public TemplateParts {
 public:
  static Ref<PuttPreview> Create(GameObject* parent);

  void StartParticles();
  void StopParticles();
  void ClearParticles();
  void ResetTrail();  // removes the last preview
  void LandedInCup();
  void MissedCup();
  void Disable();  // the result turns grey once the real putt is played

  Part<GameObject> sphere{this, "sphere"};
  Part<BallTrail> trail{this, "trail"};
  Value<Color> backDropFadeColor{this, "backDropFadeColor", {0, 0, 0, 0.5F}};
  Value<float> backdropFadeTime{this, "backdropFadeTime", 0.5F};
  Value<float> animationSpeedFactor{this, "animationSpeedFactor", 0.3F};

 private:
  void ShowResult(GameObject& effect, const Color& trailColor);

  Part<GameObject> emitterParticle{this, "emitterParticle"}, succesfulParticle{this, "succesfulParticle"};
  Part<GameObject> failParticle{this, "failParticle"}, disabledParticle{this, "disabledParticle"};
  Value<float> trailLength{this, "trailLength", 1.4F};
  Value<Color> normalColor{this, "normalColor", {}}, missedColor{this, "missedColor", {}};
  Value<Color> successColor{this, "successColor", {}}, disabledColor{this, "disabledColor", {}};
};
