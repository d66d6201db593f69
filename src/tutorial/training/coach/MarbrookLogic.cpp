#include "tutorial/training/coach/MarbrookLogic.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "play/texts/UnitHelper.h"

namespace MarbrookLogic {
using StringTable::GetExpandedString;

namespace {
enum class Button { None, GotIt, Later };

MarbrookAdivse Advice(const char* header, const char* message, AdviseLocator locator, Button button = Button::None) {
  MarbrookAdivse advice;
  if (*header) advice.header = GetExpandedString(header);
  if (*message) {
    advice.message = ZuzuStrings::TapOrClick(GetExpandedString(std::string("FTEMarbrookEntry.") + message));
  }
  if (button != Button::None) advice.buttonText = GetExpandedString("FTEMarbrookAdvisor.Button");
  advice.hasButton = button == Button::GotIt;
  advice.locatorPosition = locator;
  return advice;
}

constexpr const char *power = "fteSetPower", *accuracy = "FTE.AccuracyGauge", *again = "CashplayLobbyTimeoutMessage";
constexpr const char *aim = "FTETapCameraPanel.title", *green = "FTEPuttReadTheGreenPanel.title";
constexpr auto Top = AdviseLocator::Top, Bottom = AdviseLocator::Bottom;
}  // namespace

MarbrookAdivse ExplainSwingButton() { return Advice(power, "ExplainSwingButton", Bottom); }
MarbrookAdivse ExplainSwingPower() { return Advice(power, "ExplainSwingPower", Bottom); }
MarbrookAdivse ExplainReleaseToSwing() { return Advice(power, "ExplainReleaseToSwing", Bottom); }
MarbrookAdivse ExplainAccuracyMeter() { return Advice(power, "ExplainAccuracyMeter", Top); }
MarbrookAdivse ExplainHitBall() { return Advice(accuracy, "ExplainHitBall", Bottom); }
MarbrookAdivse GreatShot() { return Advice("", "GreatShot", Bottom); }
MarbrookAdivse ExplainAccuracy() { return Advice(accuracy, "ExplainAccuracy", Top, Button::Later); }
MarbrookAdivse AskForSecondShot() { return Advice(power, "AskForSecondShot", Bottom); }

MarbrookAdivse ExcellentSwing() { return Advice("", "ExcellentSwing", Bottom); }
MarbrookAdivse GoodSwing() { return Advice("", "GoodSwing", Bottom); }

static MarbrookAdivse Missed(const std::string& message) {
  MarbrookAdivse advice = Advice(again, "", Bottom);
  advice.message = message;
  advice.secondsToRead = 5;
  return advice;
}
MarbrookAdivse HitTooEarly() { return Missed(ZuzuStrings::HitTooEarly()); }
MarbrookAdivse HitTooLate() { return Missed(ZuzuStrings::HitTooLate()); }
MarbrookAdivse AskForTap() { return Missed(ZuzuStrings::TapOrClick(GetExpandedString("FTEMarbrookEntry.AskForTap"))); }

MarbrookAdivse ExplainMap() { return Advice(aim, "ExplainMap", Top, Button::GotIt); }
MarbrookAdivse ExplainZoom() { return Advice(aim, "ExplainZoom", Top); }
MarbrookAdivse ExplainAimer() { return Advice(aim, "ExplainAimer", Top); }
MarbrookAdivse ExplainDraggingAimer() { return Advice(aim, "ExplainDraggingAimer", Top, Button::GotIt); }
MarbrookAdivse ExplainZoomOut() { return Advice("", "ExplainZoomOut", Top); }
MarbrookAdivse ChallengeUnguidedShot() {
  MarbrookAdivse advice = Advice("FTEMarbrookEntry.PutItAllTogether", "", Top);
  advice.message = Format(GetExpandedString("FTEMarbrookEntry.ChallengeUnguidedShot"),
                          {UnitHelper::GetRoundedDistanceAndUnitsFromFeet(closeEnoughToPutt, true)});
  return advice;
}

MarbrookAdivse ExplainReverseView() { return Advice(green, "ExplainReverseView", Top); }
MarbrookAdivse ExplainReadGreen() { return Advice(green, "ExplainReadGreen", Top, Button::GotIt); }
MarbrookAdivse ExplainGreenDots() { return Advice(green, "ExplainGreenDots", Top, Button::GotIt); }
MarbrookAdivse ExplainPuttAim() { return Advice(green, "ExplainPuttAim", Top, Button::GotIt); }
MarbrookAdivse ExplainToMoveAim() { return Advice(green, "ExplainToMoveAim", Top); }
MarbrookAdivse ExplainGoodAim() { return Advice(green, "ExplainGoodAim", Top, Button::GotIt); }
MarbrookAdivse ExplainPuttPower() { return Advice(green, "ExplainPuttPower", Top); }
}  // namespace MarbrookLogic
