#pragma once
#include <optional>

#include "play/world/minimap/MinimapCommand.h"

// Changes the view of the range while a ball is set up: behind the golfer, near the bonus target, or near another
// target.
class VelMoraCameraCommand final : public TypedBaseCommand<VelMoraCameraCommand> {
 public:
  Event<void(MinimapCommand::Notification)> OnMapNotify;

  bool IsZoomed() const { return inZoom; }
  MinimapPanel* Panel() const { return minimapPanel; }
  void Display(bool display);
  void Reset();
  void OnShotBegin();
  void ResetCameraZoom();  // back to the golfer, if it is zoomed
  void ApplyCameraZoom(bool updateUI) { StartCoroutineWithSuspend(CameraZoom(updateUI)); }
  void Refresh();

 private:
  using MapDisplay = MinimapCommand::MapDisplay;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;

  Routine CameraZoom(bool updateUI);
  void MarkSelected(MinimapCamera* camera);
  void SwitchToCamera(MinimapCamera* camera);
  Routine LoadCoverage(CoverageDef coverage, bool updateUI, bool keepCameraIconsVisible, bool hideAvatar);
  std::optional<CoverageDef> BonusView() const;
  void SetUI();

  Ref<MinimapPanel> minimapPanel;
  Ref<ClickListener> click;
  Ref<::Run> swinging;  // locks this command during a swing
  bool inZoom = false;
  std::string labelText;
  std::optional<CoverageDef> lastSelectedCamera;
  MapDisplay requestedMapDisplay = MapDisplay::Init;
};
