#pragma once
#include <string>
#include <vector>

#include "data/CoverageIncludeDef.h"
#include "engine/data/Enumeration.h"
#include "engine/draw/Rect.h"
#include "engine/ui/TextureWidget.h"
#include "state/options/OptionsTable.h"
#include "ui/BasePanel.h"
#include "ui/TemplateValues.h"

class Button;
class ClickListener;
class DashedLine;
class Label;
class MinimapCamera;
class MinimapCameraIcon;
class Texture;
class TextureWidget;
class TweenAlpha;
class TweenPosition;
class Widget;
struct CoverageDef;

// What stands beside the map. There is one for each side of the screen.
class UIAlignmentSetup final : public TemplateParts {
 public:
  Part<Button> cameraButton{this, "cameraButton"}, cameraResetButton{this, "cameraResetButton"};
  Part<Button> cameraRotateLeftButton{this, "cameraRotateLeftButton"};
  Part<Button> cameraRotateRightButton{this, "cameraRotateRightButton"};
  Part<GameObject> besideMap{this, "besideMap"}, glamCamAnchor{this, "glamCamAnchor"};
  Part<Label> loadingBarLabel{this, "loadingBarLabel"};
  Part<TweenPosition> swingLoadingBarTween{this, "swingLoadingBarTween"};
  Part<TweenAlpha> buttonsAlphaTween{this, "buttonsAlphaTween"};

  void Disable() const;
};

ENUM(GlamCameraAlignment, Horizontal, Vertical)  // the way in which the row of camera buttons grows

// The small map in the lower corner opposite the swing meter, with its markers and the buttons that change the view.
class MinimapPanel final : public BasePanel {
 public:
  enum class Mode { None, Fairway, Green, VelMora };  // a venue has buttons, but no map
  static Mode GetMapMode();
  static Texture* GetTextureForMode(Mode mode);

  Part<GameObject> mapRoot{this, "mapRoot"}, map{this, "map"};  // `map` is what a tap on it reports
  Part<Button> leftTooltipCloseButton{this, "leftTooltipCloseButton"};
  Part<Button> rightTooltipCloseButton{this, "rightTooltipCloseButton"};

  Ref<ClickListener> CreateClickListener();
  void Refresh();
  void UpdateMode(Mode to);

  // The buttons beside the map
  const UIAlignmentSetup& CurrentCameraSetup() const { return *cameraSetup.at(isMeterRight ? 0 : 1); }
  enum class Fade { In, Out };
  void FadeCameraSwitch(Fade fade);
  void EnableRotateCameraButtons(bool enable);
  void EnableCameraResetButton(bool enable);  // it takes the place of the camera button
  Routine ShowLoadingBar(std::string label);
  Routine HideLoadingBar();

  // The numbered cameras
  enum class CameraDisplay { Hidden, IconsOnly, Shown };  // `IconsOnly` leaves the icons as they are
  Weak<MinimapCamera> currentSelectedCamera;
  const std::vector<Ref<MinimapCamera>>& GlamCams() const { return glamCams; }
  int CameraCount() const { return int(glamCams.size()); }
  void ResetGlamourCameras();
  void ResetZoomCamera(const CoverageDef& coverageDef);
  void ShowAdditionalCameras(CameraDisplay display);

  // For the tutorials
  void ReverseCamFteVisibility(bool visible);
  void CloseTooltip() { ReverseCamFteVisibility(false); }
  Vector3 AvatarMapPosition() const;
  Vector3 PuttFTECamera() const { return fteCameraSprite->transform.Position(); }
  void UpdateAimPanelPosFTE(const Vector3& position) { fteAimPanelPos = position; }

 private:
  struct MapAvatarSprite {
    std::string userId;
    Ref<Widget> sprite;
  };

  void Created() override;
  void Started() override;
  void LateUpdate() override;
  int LateUpdateOrder() const override { return 110; }  // after the world's objects have moved
  void Destroyed() override;
  bool HasStarted() const { return bool(objectsR); }
  static bool IsFTE();

  void OnMapPosition(OptionsLogic::SwingMeterOption option);
  void ShowLayoutButtons() const;
  Routine PlayLoadingBar(bool show);

  void CreateMarkers();
  void RefreshMap(Mode to);
  void UpdateMap();
  void PlaceMapRoot();
  Routine ResizeToClearHud();
  bool IsTouchOnMap() const;
  bool IsOnMap(const Vector3& world) const;
  void SetGamePosition(Widget& marker, const Vector3& position) const;
  void UpdateObjectPositions();
  void UpdateAvatarPositions();
  void UpdateAimLine() const;

  void SetupCameras();
  void SetupGlamourCameras();
  void SetupVelmoraCameras();
  Ref<MinimapCamera> CreateCameraButton(const CoverageDef& view) const;
  Ref<MinimapCameraIcon> CreateCameraIcon(const CoverageDef& view, const std::string& name) const;
  bool IsInTheWay(const MinimapCameraIcon& icon) const;
  void AddCameraButton(const Ref<MinimapCamera>& camera);
  void ShowGlamCamsOnMap(CameraDisplay display);
  void AnchorCamButtons();

  Part<TextureWidget> mapTexture{this, "mapTexture"};
  Part<GameObject> bottomLeftAnchor{this, "bottomLeftAnchor"}, bottomRightAnchor{this, "bottomRightAnchor"};
  Part<GameObject> mapElements{this, "mapElements"}, objects{this, "objects"};
  Part<GameObject> cameraMapParent{this, "cameraMapParent"}, cameraParent{this, "cameraParent"};
  Part<GameObject> leftReverseCamTip{this, "leftReverseCamTip"}, rightReverseCamTip{this, "rightReverseCamTip"};
  PartList<Label> reverseCamTexts{this, "reverseCamTexts"};
  Part<GameObject> fteCameraSprite{this, "fteCameraSprite"};
  Part<Widget> pinPrefab{this, "pinPrefab"}, ballPrefab{this, "ballPrefab"};
  Part<Widget> aimPrefab{this, "aimPrefab"}, avatarPrefab{this, "avatarPrefab"};
  Part<MinimapCamera> cameraButtonPrefab{this, "cameraButtonPrefab"};
  Part<MinimapCameraIcon> cameraPrefab{this, "cameraPrefab"};
  PartList<UIAlignmentSetup> cameraSetup{this, "cameraSetup"};  // for the map on the left, and on the right
  Value<GlamCameraAlignment> glamCamAlignment{this, "glamCamAlignment", GlamCameraAlignment::Horizontal};

  // Markers stand in `objectsT` at the feet of the hole; the frames above it move, scale and turn that onto the map.
  Ref<GameObject> objectsR, objectsS, objectsT, camerasS;
  Ref<Widget> mapPin, mapBall, mapAim;
  Ref<DashedLine> aimLine;
  std::vector<MapAvatarSprite> avatarSprites;
  Vector3 fteAimPanelPos{20000, 0, 20000};

  Mode mode = Mode::None;
  CoverageIncludeDef::MiniMapAsset mapAsset;
  float feetPerPixel = 1;
  Quaternion inverseObjectRotation{1, 0, 0, 0};  // keeps markers upright on a map that is turned
  Ref<Run> resizing;

  Ref<ClickListener> allButtons;
  std::vector<Ref<MinimapCamera>> glamCams;
  int totalOffset = 0;  // of the last camera button
  bool isMeterRight = true, enableCameraReset = false, enableCameraRotations = false;
};

Ref<MinimapPanel> CreateMinimapPanel();
