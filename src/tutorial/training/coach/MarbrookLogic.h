#pragma once
#include <string>

// The coach's texts in the trainings. Each function returns its text in the current language.
namespace MarbrookLogic {
enum class AdviseLocator { Top, Bottom };

struct MarbrookAdivse {
  std::string header, message;
  std::string buttonText;  // of the continue button
  bool hasButton = false;  // from the start; a lesson may show it later
  AdviseLocator locatorPosition = AdviseLocator::Top;
  bool hasHeaderSection = true;
  double secondsToRead = 0;  // before `QueueAdvice` shows the next advice
};

// The swing
MarbrookAdivse ExplainSwingButton();
MarbrookAdivse ExplainSwingPower();
MarbrookAdivse ExplainReleaseToSwing();
MarbrookAdivse ExplainAccuracyMeter();
MarbrookAdivse ExplainHitBall();
MarbrookAdivse GreatShot();
MarbrookAdivse ExplainAccuracy();
MarbrookAdivse AskForSecondShot();

// The result of a tap
MarbrookAdivse ExcellentSwing();
MarbrookAdivse GoodSwing();
MarbrookAdivse HitTooEarly();
MarbrookAdivse HitTooLate();
MarbrookAdivse AskForTap();  // if the player hasn't tapped

// The map and the aim
MarbrookAdivse ExplainMap();
MarbrookAdivse ExplainZoom();
MarbrookAdivse ExplainAimer();
MarbrookAdivse ExplainDraggingAimer();
MarbrookAdivse ExplainZoomOut();
MarbrookAdivse ChallengeUnguidedShot();

// The green
MarbrookAdivse ExplainReverseView();
MarbrookAdivse ExplainReadGreen();
MarbrookAdivse ExplainGreenDots();
MarbrookAdivse ExplainPuttAim();
MarbrookAdivse ExplainToMoveAim();
MarbrookAdivse ExplainGoodAim();
MarbrookAdivse ExplainPuttPower();

inline constexpr float closeEnoughToPutt = 30;  // feet
}  // namespace MarbrookLogic
