/*
 * Declares the controller behind the viewer scene, with the settings its template can supply and
 * the state of the current build. The panel calls the public methods; the private ones are the
 * stages of loading and building and the handlers of the scene's events. The Value members carry
 * the defaults used for a figure, its camera and its recording.
 */
#pragma once
#include "avatar/AvatarAssetConfig.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/draw/Color.h"
#include "engine/ui/templates/TemplateParts.h"

class AvatarMenuController;
class AvatarViewPanel;
class Camera;

// The scene "AvatarViewer": builds a figure from the chosen options, plays its animations and records them.
class AvatarViewerController final : public TemplateParts {
 public:
  // Written by the panel and played by PlayAnimation; changing it doesn't start anything.
  AvatarAnimationController::State animationState = AvatarAnimationController::State::None;
  Value<int> samples{this, "samples", 16};

  void Refresh(std::string assetId, std::string_view handedness, std::vector<std::string> wearableIds);
  // Builds the figure again from the choices last given to Refresh.
  void UpdateAvatar();
  static std::vector<WearableDef> GetWearableList(const AvatarAssetDef& def, const std::vector<std::string>& ids);

  void PlayAnimation();
  void StopAnimation();
  // Does nothing before a build has set the camera.
  void AttachFrameCapture();
  void RemoveFrameCapture();

  void ResetView();
  void OnCameraUpdate(float value);  // 0 to 1, from the camera's start position to its end position

 private:
  void Created() override;
  void Started() override;
  void Update() override;
  void Destroyed() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

  Routine LoadConfigs();
  Routine InitAvatar();
  Routine LoadClub();
  void TakeCamera(const AvatarMenuController& figure);
  void PrepareFigure(AvatarMenuController& figure);
  void ShowProfileView(AvatarMenuController& figure);
  void SetFramingCamera();
  void ResetRotation();
  void ShowGloves();

  Part<GameObject> pivotPoint{this, "pivotPoint"}, lookAtTarget{this, "lookAtTarget"};
  Value<Vector3> camStartPos{this, "camStartPos", {}}, camEndPos{this, "camEndPos", {}};
  Value<Vector3> defaultAvatarPosition{this, "defaultAvatarPosition", {}};
  // Separate from the right-handed position, so that ResetRotation can shift the figure for the
  // other hand.
  Value<Vector3> defaultAvatarPositionLeftHanded{this, "defaultAvatarPositionLeftHanded", {-5, 0, 0}};
  // An empty id means no club, and an empty prefab leaves the manager's own in use.
  Value<std::string> clubDefId{this, "clubDefId", ""}, customAvatarPrefab{this, "customAvatarPrefab", ""};
  Value<bool> disableAvatarLightsOnLoad{this, "disableAvatarLightsOnLoad", false};
  // disableOtherCameras only has an effect together with forceProfileView.
  Value<bool> forceProfileView{this, "forceProfileView", false},
      disableOtherCameras{this, "disableOtherCameras", false};
  // Has to be the name of an animation state; other texts count as None.
  Value<std::string> profileViewState{this, "profileViewState", "None"};
  Value<float> farClipPlane{this, "farClipPlane", 40}, timeScale{this, "timeScale", 1};
  Value<Color> background{this, "background", colors::Black};
  Value<int> recordingFrameRate{this, "recordingFrameRate", 60};
  // frameAvatar applies the framing values below and keeps the camera turned to lookAtTarget.
  Value<bool> superSample{this, "superSample", false}, frameAvatar{this, "frameAvatar", false};
  Value<float> framingFOV{this, "framingFOV", 60};
  Value<Vector2> viewPortSize{this, "viewPortSize", {1, 1}}, viewPortPosition{this, "viewPortPosition", {}};

  std::string avatarAssetId;
  std::vector<std::string> wearablesList;
  bool isLeftHanded = false;
  // Weak because the camera belongs to the figure and goes with it when the figure is destroyed.
  Weak<Camera> mainAvatarCamera;
  Ref<AvatarViewPanel> avatarPanel;
  // The build in progress, kept so that a new one can stop it.
  Ref<Run> building;
};
