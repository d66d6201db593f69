#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class SkyTrakSwingDevice;
struct ShotParameters;

// The launch monitor's measurements, the shot's distance, and the choice between a full swing and a putt or chip. Also
// shown during the flight and beside the hole's scorecard.
class SkyTrakSwingDataPanel final : public BasePanel {
 public:
  void Init();  // for the shot that is being set up
  void SetData(bool endOfHole);
  void UpdateSwingModeVisuals();
  void HideLogo(bool hide) { logo->SetActive(!hide); }
  void Reset();

 private:
  void Enabled() override;
  void Update() override;
  void DisplayShotResult(const ShotParameters& shot);
  void ShowDistance();
  void ShowOn(GameObject* background);
  void ToggleSwingMode();
  void SetSwingMode(bool isPutting);
  void UpdatePuttingOptions();
  void FadeModeButton(bool hide);

  Part<GameObject> logo{this, "logo"}, armedLogo{this, "armedLogo"};  // armedLogo: the player may swing
  Part<GameObject> figures{this, "figures"};
  Part<GameObject> backgroundBanner{this, "backgroundBanner"};  // parent of `figures` beside the scorecard
  Part<GameObject> backgroundInGameBanner{this, "backgroundInGameBanner"};
  Part<Label> totalYards{this, "totalYards"}, ballSpeed{this, "ballSpeed"}, launchAngle{this, "launchAngle"};
  Part<Label> backSpin{this, "backSpin"}, sideSpin{this, "sideSpin"}, horAngle{this, "horAngle"};
  Part<Label> labelToggleMode{this, "labelToggleMode"};
  Part<Label> speedUnitLabel{this, "speedUnitLabel"}, distanceUnitLabel{this, "distanceUnitLabel"};
  Part<Button> buttonToggleMode{this, "buttonToggleMode"};

  Vector3 startBallPos{0};
  bool trackTotalDistance = false;
  Weak<SkyTrakSwingDevice> device;
  struct Distance {
    float feet;
    bool isPutt;
  };
  static inline ProcessWide<Distance> lastCalculatedTotalDistance;  // also shown on the scorecard
};
Ref<SkyTrakSwingDataPanel> CreateSkyTrakSwingDataPanel();
