#pragma once
#include <memory>
#include <string>

#include "engine/object/ProcessWide.h"
#include "ui/BasePanel.h"

class Button;
class ClickListener;
class Label;
class ProgressBar;
class Slider;
class TextInput;
class Toggle;
struct ShotParameters;
struct SwingMeterParameters;

// Lets a developer force the outcome of the next swings: in the cup, at the aim, at the pin or at given coordinates,
// with a chosen power and meter speed.
class DebugPanel final : public BasePanel {
 public:
  // Whether to save shots, and under which name
  static bool SaveShotResult() { return *saveShotResult; }
  static const std::string& SaveShotTag() { return *saveShotTag; }
  static void SetShouldHideSaveShotUI(bool isHidden) { *shouldHideSaveShotUI = isHidden; }

  Ref<ClickListener> CreateClickListener() const;

 private:
  void Started() override;
  void Enabled() override;
  void Destroyed() override;
  void Refresh();
  void ShowOutcome();
  void OnSetPower();
  void OnSetCoords();
  void OnForce(GameObject* pressed);
  void OnSlider(ProgressBar* slider);
  void OnSaveShot();

  Part<Label> tweenTime{this, "tweenTime"}, setPowerLabel{this, "setPowerLabel"};
  Part<Toggle> forceAim{this, "forceAim"}, forceCup{this, "forceCup"}, hitTheFlag{this, "hitTheFlag"};
  Part<Toggle> forceCoord{this, "forceCoord"}, forceDingToggle{this, "forceDingToggle"};
  Part<Toggle> saveShotToggle{this, "saveShotToggle"};
  Part<Button> setPower{this, "setPower"}, setCoords{this, "setCoords"};
  Part<TextInput> powerInput{this, "powerInput"}, coordInput{this, "coordInput"}, saveShotInput{this, "saveShotInput"};
  Part<GameObject> saveShotParent{this, "saveShotParent"};
  Part<Slider> tweenSlider{this, "tweenSlider"};

  std::shared_ptr<ShotParameters> shotParameters;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;

  static inline ProcessWide<bool> saveShotResult, shouldHideSaveShotUI;
  static inline ProcessWide<std::string> saveShotTag;
};

Ref<DebugPanel> CreateDebugPanel();
