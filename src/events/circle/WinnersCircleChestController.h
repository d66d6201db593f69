/*
 * Offers the chest as one object that its users texture, animate and view through chestCamera.
 * Create opens it without a parent.
 */
#pragma once
#include "engine/draw/Camera.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/templates/TemplateParts.h"

// The chest of a target, with a camera of its own.
class WinnersCircleChestController final : public TemplateParts {
 public:
  static Ref<WinnersCircleChestController> Create();

  // Any of the maps may be null, which switches its keyword off.
  void SetShader(const Ref<Texture>& main, const Ref<Texture>& bump, const Ref<Texture>& metallic);
  void StopParticles();
  void PlayFanfareForWin();  // opens it
  // An empty audioEvent plays the animation alone.
  void SetTrigger(const std::string& trigger, const std::string& audioEvent);

  Part<Camera> chestCamera{this, "chestCamera"};

 private:
  Part<Animation> animationController{this, "animationController"};
  Part<SoundSource> popSound{this, "popSound"}, awardSound{this, "awardSound"};
  PartList<ParticleSystem> particleEmitters{this, "particleEmitters"};
};
