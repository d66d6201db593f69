#pragma once
#include <string>

// All that the coach of the trainings says. Each answers its words in the player's language of now.
namespace MarbrookLogic {
enum class AdviseLocator { Top, Bottom };

struct MarbrookAdivse {
  std::string header, message;
  std::string buttonText;  // of the button that goes on
  bool hasButton = false;  // from the start; a lesson may show it later
  AdviseLocator locatorPosition = AdviseLocator::Top;
  bool hasHeaderSection = true;
  double secondsToRead = 0;  // before the coach goes on by himself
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

// What has come of a tap
MarbrookAdivse ExcellentSwing();
MarbrookAdivse GoodSwing();
MarbrookAdivse HitTooEarly();
MarbrookAdivse HitTooLate();
MarbrookAdivse AskForTap();  // There was none.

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
