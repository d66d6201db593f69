/*
 * Connects the panel's controls to the parameters of the active game session and to the shared
 * SwingMeterLogic::mode. Started fetches the parameters, fills the controls and then adds the
 * handlers, which write straight into that shared state. ShowOutcome goes the other way and sets
 * the five outcome toggles from the mode. Without a game session the controls stay unconnected.
 */
#include "debug/panels/DebugPanel.h"

#include "core/logging/DebugUtils.h"
#include "debug/panels/SwingMeterDebug.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/ClickListener.h"

PANEL(CreateDebugPanel, DebugPanel, "DebugPanel", FixedSize)

using SwingMeterLogic::DebugMode;

static constexpr float slowestSwing = 5;  // seconds, at the end of the slider

Ref<ClickListener> DebugPanel::CreateClickListener() const { return ListenTo(setPower, setCoords); }

void DebugPanel::Started() {
  if (!GameLogic::HasGameSession()) return;  // opened without a game
  shotParameters = GameLogic::ActiveSession().shotParameters;
  swingMeterParameters = GameLogic::ActiveSession().swingMeterParameters;
  Refresh();

  setPower->onClick.Add(this, [this](GameObject*) { OnSetPower(); });
  setCoords->onClick.Add(this, [this](GameObject*) { OnSetCoords(); });
  // Listens for clicks on the objects, not for changes of the toggles, because OnForce picks the
  // mode by the name of the clicked object.
  for (const auto* toggle : {&forceAim, &forceCup, &hitTheFlag, &forceCoord, &forceDingToggle}) {
    PointerEvents::Of((*toggle)->gameObject)->onClick.Add(this, &DebugPanel::OnForce);
  }
  tweenSlider->onChange.Add(this, &DebugPanel::OnSlider);
  saveShotToggle->onChange.Add(this, [this](Toggle*) { OnSaveShot(); });
  saveShotInput->onChange.Add(this, [](TextInput* input) { *saveShotTag = input->Value(); });

  const RenderObjectController* world = RenderObjectController::Instance();
  // Offers the avatar's position as a starting point for typing coordinates. Without a world or an
  // avatar this step is skipped.
  if (const GameObject* avatar = world ? static_cast<GameObject*>(world->avatar) : nullptr) {
    const Vector3 place = avatar->transform.Position();
    coordInput->SetValue(Format("{0:F1} {1:F1} {2:F1}", {place.x, place.y, place.z}));
    SwingMeterLogic::SetDebugCoords(coordInput->Value(), false);
  }
  saveShotToggle->Set(false, Toggle::Notify::No);
  saveShotInput->SetValue({});
  saveShotParent->SetActive(!*shouldHideSaveShotUI);
}
void DebugPanel::Enabled() {
  // The parameters are null until Started has found a game, and Refresh dereferences them.
  if (shotParameters) Refresh();
}
// The mode is shared and outlives the panel, so without this reset it would stay set after the
// panel is gone.
void DebugPanel::Destroyed() { *SwingMeterLogic::mode = DebugMode::None; }

void DebugPanel::Refresh() {
  // A negative override means that no power is forced; 0 is a forced power.
  const bool isForced = shotParameters->powerOverride >= 0;
  setPowerLabel->SetText(isForced ? "Reset" : "Set");
  powerInput->SetValue(isForced ? ToText(shotParameters->powerOverride) : "");
  // The slider holds a fraction of the slowest swing: 2.5 seconds put it at 0.5. OnSlider does the
  // reverse.
  tweenSlider->SetQuietly(swingMeterParameters->swingSpeed / slowestSwing);
  tweenTime->SetText(ToText(swingMeterParameters->swingSpeed, "F1"));
  ShowOutcome();
}
// Since the mode holds one value, at most one toggle ends up on, and none for DebugMode::None.
// Notify::No keeps these updates from being reported as changes.
void DebugPanel::ShowOutcome() {
  const auto show = [](Toggle* toggle, DebugMode mode) {
    toggle->Set(*SwingMeterLogic::mode == mode, Toggle::Notify::No);
  };
  show(forceAim, DebugMode::Aim);
  show(forceCup, DebugMode::Cup);
  show(hitTheFlag, DebugMode::HitPin);
  show(forceCoord, DebugMode::Coord);
  show(forceDingToggle, DebugMode::Perfect);
}

// One button both sets and resets. With a power of 80 in force, a press returns it to -1 whatever
// the field says; the next press reads the field. Text that does not parse is logged and leaves
// the override negative.
void DebugPanel::OnSetPower() {
  float& power = shotParameters->powerOverride;
  if (power >= 0) {
    power = -1;
  } else if (const auto typed = FromText<std::int32_t>(powerInput->Value())) {
    power = float(*typed);
  } else {
    DebugUtils::LogError(powerInput->Value() + " is not an int");
  }
  setPowerLabel->SetText(power >= 0 ? "Reset" : "Set");
}

void DebugPanel::OnSetCoords() {
  // The coordinates are handed over before the mode that relies on them is switched on.
  SwingMeterLogic::SetDebugCoords(coordInput->Value(), true);
  *SwingMeterLogic::mode = DebugMode::Coord;
  ShowOutcome();
}

// The keys must match the object names in the panel's template; an unknown name selects
// DebugMode::None, as does switching a toggle off.
void DebugPanel::OnForce(GameObject* pressed) {
  static const std::map<std::string_view, DebugMode> modes = {{"CheckBoxForceAim", DebugMode::Aim},
                                                              {"CheckBoxForceCup", DebugMode::Cup},
                                                              {"CheckBoxHitTheFlag", DebugMode::HitPin},
                                                              {"CheckBoxForceCoord", DebugMode::Coord},
                                                              {"CheckBoxForceDing", DebugMode::Perfect}};
  const auto chosen = modes.find(pressed->name);
  const bool isOn = pressed->Find<Toggle>()->Value();
  *SwingMeterLogic::mode = isOn && chosen != modes.end() ? chosen->second : DebugMode::None;
  // Clears the toggle chosen before: pressing the cup toggle while the aim toggle is on leaves
  // only the cup toggle on.
  ShowOutcome();
}

void DebugPanel::OnSlider(ProgressBar* slider) {
  // A slider at 0.3 gives 1.5 seconds.
  swingMeterParameters->swingSpeed = slider->Value() * slowestSwing;
  tweenTime->SetText(ToText(swingMeterParameters->swingSpeed, "F1"));
}

// Stores the tag along with the result, so that the two match the controls at the moment of the
// click.
void DebugPanel::OnSaveShot() {
  *saveShotResult = saveShotToggle->Value();
  *saveShotTag = saveShotInput->Value();
}
