#pragma once
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/TemplateValues.h"

class ClickListener;
class MinimapCamera;
class MinimapCameraIcon;
class MinimapPicture;
struct CoverageDef;

ENUM(GlamCameraAlignment, Horizontal, Vertical)  // the way in which the row of camera buttons grows

// The numbered cameras: their buttons beside the map, and their icons on it.
class MinimapCameras final : public TemplateParts {
 public:
  enum class CameraDisplay { Hidden, IconsOnly, Shown };  // `IconsOnly` hides the buttons and doesn't change the icons
  Weak<MinimapCamera> currentSelectedCamera;
  Weak<MinimapPicture> picture;
  Ref<ClickListener> clicks;  // reports clicks on the camera buttons

  const std::vector<Ref<MinimapCamera>>& GlamCams() const { return glamCams; }
  int CameraCount() const { return int(glamCams.size()); }
  void ResetGlamourCameras();
  void ResetZoomCamera(const CoverageDef& coverageDef);
  void ShowAdditionalCameras(CameraDisplay display);
  void RefreshIcons();  // call after the map has changed
  enum class Side { Left, Right };
  void AnchorCamButtons(GameObject* anchor, Side side);

 private:
  void SetupCameras();
  void SetupGlamourCameras();
  void SetupVelmoraCameras();
  Ref<MinimapCamera> CreateCameraButton(const CoverageDef& view) const;
  bool IsInTheWay(const MinimapCameraIcon& icon) const;
  void AddCameraButton(const Ref<MinimapCamera>& camera);
  void ShowGlamCamsOnMap(CameraDisplay display);
  void PlaceCamButtons();

  Part<GameObject> cameraParent{this, "cameraParent"};
  Part<MinimapCamera> cameraButtonPrefab{this, "cameraButtonPrefab"};
  Value<GlamCameraAlignment> glamCamAlignment{this, "glamCamAlignment", GlamCameraAlignment::Horizontal};

  std::vector<Ref<MinimapCamera>> glamCams;
  int totalOffset = 0;  // of the last camera button
  bool isLeft = true;
};
