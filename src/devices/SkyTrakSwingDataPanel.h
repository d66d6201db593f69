#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class SkyTrakSwingDevice;
struct ShotParameters;

// What the launch monitor has measured, how far the ball has gone, and the choice between a full swing and a putt or
// chip. It stays for the flight, and stands beside the scorecard of the hole.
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

  Part<GameObject> logo{this, "logo"}, armedLogo{this, "armedLogo"};  // This one says that the player may swing.
  Part<GameObject> figures{this, "figures"};
  Part<GameObject> backgroundBanner{this, "backgroundBanner"};  // where they stand beside the scorecard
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
  static inline ProcessWide<Distance> lastCalculatedTotalDistance;  // The scorecard shows that of the last shot.
};
Ref<SkyTrakSwingDataPanel> CreateSkyTrakSwingDataPanel();
