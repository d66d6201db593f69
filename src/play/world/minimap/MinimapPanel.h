#pragma once
#include <string>

#include "play/world/minimap/MinimapPicture.h"
#include "state/options/OptionsTable.h"
#include "ui/BasePanel.h"

class Button;
class ClickListener;
class Label;
class MinimapCameras;
class TweenAlpha;
class TweenPosition;

// The controls beside the map, one set for each side of the screen.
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

// The small map in the lower corner opposite the swing meter, with its markers and the buttons that change the view.
class MinimapPanel final : public BasePanel {
 public:
  using Mode = MinimapPicture::Mode;

  Ref<MinimapPicture> picture;
  Ref<MinimapCameras> cameras;
  Part<GameObject> mapRoot{this, "mapRoot"};
  Part<Button> leftTooltipCloseButton{this, "leftTooltipCloseButton"};
  Part<Button> rightTooltipCloseButton{this, "rightTooltipCloseButton"};

  Ref<ClickListener> CreateClickListener();
  void Refresh();

  // The buttons beside the map
  const UIAlignmentSetup& CurrentCameraSetup() const { return *cameraSetup.at(isMeterRight ? 0 : 1); }
  enum class Fade { In, Out };
  void FadeCameraSwitch(Fade fade);
  void EnableRotateCameraButtons(bool enable);
  void EnableCameraResetButton(bool enable);  // shown instead of the camera button
  Routine ShowLoadingBar(std::string label);
  Routine HideLoadingBar();

  // For the tutorials
  void ReverseCamFteVisibility(bool visible);
  void CloseTooltip() { ReverseCamFteVisibility(false); }
  Vector3 PuttFTECamera() const { return fteCameraSprite->transform.Position(); }

 private:
  void Created() override;
  void Started() override;
  void Destroyed() override;

  void OnMapPosition(OptionsLogic::SwingMeterOption option);
  void ShowLayoutButtons() const;
  Routine PlayLoadingBar(bool show);

  void RefreshMap(Mode to);
  void UpdateMap();
  void PlaceMapRoot(const MinimapPicture::MiniMapAsset& place);
  Routine ResizeToClearHud();
  bool IsTouchOnMap() const;

  Part<GameObject> bottomLeftAnchor{this, "bottomLeftAnchor"}, bottomRightAnchor{this, "bottomRightAnchor"};
  Part<GameObject> mapElements{this, "mapElements"};
  Part<GameObject> leftReverseCamTip{this, "leftReverseCamTip"}, rightReverseCamTip{this, "rightReverseCamTip"};
  PartList<Label> reverseCamTexts{this, "reverseCamTexts"};
  Part<GameObject> fteCameraSprite{this, "fteCameraSprite"};
  PartList<UIAlignmentSetup> cameraSetup{this, "cameraSetup"};  // for the map on the left, and on the right

  Ref<Run> resizing;
  Ref<ClickListener> allButtons;
  bool isMeterRight = true, enableCameraReset = false, enableCameraRotations = false;
};

Ref<MinimapPanel> CreateMinimapPanel();
