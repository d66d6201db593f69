/*
 * Builds a swing from slider values and feeds it to the device manager as if a device had measured
 * it. Figures ties each value to its label, slider and range, and both Started and Refresh loop
 * over that table. Swing reads the values, updates the active shot and then simulates the swing.
 */
#include "debug/panels/SwingDeviceDebugPanel.h"

#include "debug/panels/SwingMeterDebug.h"
#include "engine/data/Conversion.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/PlayerRules.h"

PANEL(CreateSwingDeviceDebugPanel, SwingDeviceDebugPanel, "SwingDeviceDebugPanel", FixedSize)

static bool IsOnGreen() { return GameLogic::HasGameSession() && GameLogic::IsOnGreen(true); }

std::vector<SwingDeviceDebugPanel::Figure> SwingDeviceDebugPanel::Figures() {
  // Putts need finer control, so the speed slider ends at 10 on the green and at 200 elsewhere.
  return {{&*totalSpeed, speedLabel, speedSlider, 0, IsOnGreen() ? 10.0F : 200.0F},
          {&*angle, angleLabel, angleSlider, 0, 90},
          {&*angleHor, angleHorLabel, angleHorSlider, -90, 90},
          {&*backspin, backspinLabel, backspinSlider, -1000, 1000},
          {&sidespin, sidespinLabel, sidespinSlider, -100, 100}};
}

void SwingDeviceDebugPanel::Started() {
  if (!GameLogic::HasGameSession()) return;  // opened without a game
  // Must precede Refresh, which shows these values on the sliders.
  SetStartValues();
  Refresh();
  for (const Figure& figure : Figures()) {
    // Captures the figure by copy, because the table is gone after the loop. The slider's 0 to 1
    // is spread over the range: 0.75 on -90 to 90 gives 45.
    figure.slider->onChange.Add(this, [figure](ProgressBar* slider) {
      *figure.value = std::lerp(figure.least, figure.most, slider->Value());
      figure.label->SetText(ToText(*figure.value, "F1"));
    });
  }
  const auto swingWith = [this](AccuracyRegion region) {
    return [this, region](GameObject*, bool isDown) {
      // The event also reports the release, which must not cause a second swing.
      if (isDown) Swing(region);
    };
  };
  PointerEvents::Of(buttonLaunch->gameObject)->onPress.Add(this, swingWith(AccuracyRegion::Center));
  PointerEvents::Of(buttonCheatAim->gameObject)->onPress.Add(this, swingWith(AccuracyRegion::CheatAim));
}
void SwingDeviceDebugPanel::Destroyed() { *SwingMeterLogic::mode = SwingMeterLogic::DebugMode::None; }

void SwingDeviceDebugPanel::SetStartValues() {
  const PlayerHoleSession& hole = GameLogic::Game().ActivePlayerHoleSession();
  // Presets apply to the first putt or the first stroke of a hole. When neither case matches, the
  // figures last used stay.
  if (IsOnGreen() && hole.puttCount == 0) {
    *totalSpeed = 2, *angle = 1, *angleHor = 0, *backspin = 0;
  } else if (hole.score == 0) {
    *totalSpeed = 50, *angle = 19, *angleHor = 0, *backspin = -1000;
  }
}

void SwingDeviceDebugPanel::Refresh() {
  for (const Figure& figure : Figures()) {
    // Reverses the interpolation of the slider handlers: 50 on a range of 0 to 200 gives 0.25.
    figure.slider->SetQuietly((*figure.value - figure.least) / (figure.most - figure.least));
    figure.label->SetText(ToText(*figure.value, "F1"));
  }
}

void SwingDeviceDebugPanel::Swing(AccuracyRegion region) {
  const bool isPutt = PlayerLogic::IsPlayerPutting();
  ShotData swing;
  swing.totalSpeedMPH = *totalSpeed;
  swing.vertAngle = *angle;
  swing.horzAngle = *angleHor;
  // Putts get no spin, whatever the sliders show.
  swing.backSpin = isPutt ? 0 : *backspin;
  swing.sideSpin = isPutt ? 0 : sidespin;
  swing.isPutting = isPutt;

  ShotParameters& shot = GameLogic::ActiveShot();
  shot.accuracyRegion = region;
  // Outside CheatAim, 150 mph counts as full power: 75 gives 50, 2 is raised to 5, and 180 is
  // capped at 100.
  shot.power = region == AccuracyRegion::CheatAim ? 100 : std::clamp(*totalSpeed / 150 * 100, 5.0F, 100.0F);
  // Listeners hear of the new power before the swing starts.
  shot.NotifyChanges(ShotParameters::EventFlags::Power);
  GameLogic::ActiveSession().swingMeterParameters->NotifyChanges(SwingMeterParameters::Active);
  SwingDeviceManager::SimulateSwing(swing);
}
