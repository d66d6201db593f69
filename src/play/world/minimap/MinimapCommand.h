#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "play/world/minimap/GreenCameraRing.h"

class ClickListener;
class MinimapCamera;
class MinimapPanel;
struct SwingMeterParameters;

// Runs for a whole hole. It owns the small map, and lets the player change the view while a shot is set up: between the
// golfer and the target, to one of the numbered cameras, or round the green.
class MinimapCommand final : public TypedBaseCommand<MinimapCommand> {
 public:
  enum class MapDisplay { Init, Zoom, ZoomCam };  // the golfer, the target, a numbered camera
  enum class Notification { MiniMapAvatar, MiniMapZoom, MinimapGlamour, MiniMapLoadComplete };
  enum class LoadingBar { Hidden, Shown };

  Event<void(Notification)> onMapNotify;
  Event<void()> onMapCoverageLoaded;  // after every load

  MinimapPanel* Panel() const;
  bool IsZoomed() const { return inZoom; }
  bool IsInitDisplay() const { return !inZoom && greenCameras.IsAtBeginning(); }

  void Display(bool show);
  void Refresh();
  void Reset();  // when a shot's set-up begins
  // The player can change the view only between `BeginShotSetup` and `EndShotSetup`.
  void BeginShotSetup();
  void EndShotSetup();
  void OnSetupShotComplete();

  void ApplyCameraZoom(LoadingBar loadingBar);  // switches between golfer and target
  void ResetCameraZoom();                       // back to the golfer, if it is zoomed
  void FTEPuttView();
  bool ResetForPuttView();  // back to the golfer; true if a load has begun, which ends with `onMapCoverageLoaded`

 private:
  enum class CameraIcons { Hide, Keep };

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;
  void SetLockInputInternal(bool isLocked) override;

  Routine HandleClick(Ref<GameObject> clicked);
  bool AsksForZoom(const GameObject& clicked) const;
  bool AsksForReset(const GameObject& clicked) const;

  Routine CameraZoom(LoadingBar loadingBar);
  Routine ZoomIn(LoadingBar loadingBar);
  Routine ZoomOut(LoadingBar loadingBar);
  void SwitchToCamera(MinimapCamera* camera);

  void InitGreenCameraIndex();
  void OnGreenCamera();
  std::optional<CoverageDef> GetNextGreenCamera(int direction);
  Routine CameraRotate(int direction);

  Routine LoadCoverage(std::optional<CoverageDef> coverageDef, LoadingBar loadingBar, CameraIcons icons);
  void UpdateGreenButtons(const std::optional<CoverageDef>& coverageDef);
  void SetUI();
  bool TakesInput() const;
  void ShowControls();

  Ref<MinimapPanel> minimapPanel;
  Ref<ClickListener> click;
  std::shared_ptr<SwingMeterParameters> localSwingMeter;
  bool inZoom = false, isShotSetUp = false;
  std::string labelText;
  MapDisplay requestedMapDisplay = MapDisplay::Init;
  std::optional<CoverageDef> lastSelectedCamera;
  GreenCameraRing greenCameras;
};
