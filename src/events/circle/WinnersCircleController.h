#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/motion/PlayTween.h"
#include "events/circle/WinnersCircleGrid.h"
#include "play/world/objects/CourseTargets.h"

// A ring in the air around the pin, for a target that can still be won.
class WinnersCircleRing final : public TemplateParts {
 public:
  void PlayWin() { Play(winPlayTweenGroup); }
  void PlayExit() { Play(exitPlayTweenGroup); }

 private:
  static constexpr int winPlayTweenGroup = 2, exitPlayTweenGroup = 3;
  void Play(int group);
  Part<PlayTween> playTween{this, "playTween"};
};

// Sparks at the pin, shown when only the hole-in-one chest is left, and when the ball drops.
class WinnersCircleHioController final : public TemplateParts {
 public:
  void ShowHioEffect();
  void HideHioEffect();

 private:
  static constexpr int enterTweenGroup = 1, exitTweenGroup = 3;
  Part<PlayTween> playTween{this, "playTween"};
  PartList<ParticleSystem> emitters{this, "emitters"};
};

// All that the winners' circle adds to a hole.
class WinnersCircleController final : public CourseTargets {
 public:
  static Ref<WinnersCircleController> Create(GameObject* pin);

 private:
  void Init(GameObject* pin);
  void InitHoleInOne(GameObject* pin);
  void InitTargets(GameObject* pin, const WinnersCircleGrid::Bands& bands);
  void BeginShotSetup(const Shot& shot) override { GridController->BeginShotSetup(shot); }
  void FollowBall(const Vector3& ball) override { GridController->CheckTarget(ball); }
  Routine JudgeShot(std::shared_ptr<const ShotResult> shot) override;
  void SetInCup();
  void SetFinalPosition(int wonTarget);

  Ref<WinnersCircleGridController> GridController;
  std::map<int, Ref<WinnersCircleRing>> rings;
  Ref<WinnersCircleHioController> hioController;  // null once the pin's chest is won
};
