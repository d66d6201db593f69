#pragma once
#include <memory>

#include "avatar/AvatarCamera.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/model/AvatarController.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Picture.h"

class RenderTarget;
struct ClubDef;
struct Player;

// About the vertical through the pivot, by degrees.
void TurnAbout(Transform& turned, const Vector3& pivot, float angle);

// The player's figure outside the course, from the template "RenderObjects/AvatarMenu". Nobody sees its little scene:
// on demand its camera draws it into one texture that all screens share.
class AvatarMenuController final : public AvatarController {
 public:
  using CameraPosition = AvatarCamera::CameraPosition;
  using State = AvatarAnimationController::State;

  Part<Camera> avatarCamera{this, "avatarCamera"};
  Part<GameObject> profileBackground{this, "profileBackground"};

  void Init(const ClubDef* clubDef, ClubAsset* club);     // both may be absent
  void SetClub(const ClubDef* clubDef, ClubAsset* club);  // hidden until somebody shows it
  void UpdateHandedness(bool left);
  void UpdateMenuCameras(bool left);
  bool IsInitialized() const;  // it can be turned

  // The camera. A share below 1 moves it only so far, so that it glides when asked in every frame.
  const AvatarCamera* GetCameraProperty(CameraPosition position) const;  // absent, with an error, when there is none
  void UpdateCamera(CameraPosition position, float share, bool positionAvatar);
  void RenderCamera(const AvatarCamera* setUp, float share, bool positionAvatar);
  void SetAvatarCamera(const AvatarCamera* setUp, float share, bool positionAvatar);
  void EnableCameras(bool enable) { avatarCamera->SetEnabled(enable); }  // it then draws in every frame
  void RefreshMainCamera() { StartRoutine(Refresh()); }                  // draws it at the end of this frame
  void SetMainPountLightPosition(const Vector3& localPosition);

  // Each draws its view anew.
  RenderTarget* GetFullTexture() { return GetTexture(CameraPosition::Full); }
  RenderTarget* GetSettingsTexture() { return GetTexture(CameraPosition::Settings); }
  RenderTarget* GetProfileTexture() { return GetTexture(CameraPosition::Profile); }
  Picture GetProfileTexture2DCopy(bool applyMovement);  // before its backdrop
  Picture GetTexture2DCopyForProfile(CameraPosition position, bool applyMovement);
  Picture GetSettingsTexture2DCopy();
  Picture GetTexture2DCopy(RenderTarget* texture, CameraPosition position);
  void ClearRenderTexture();

  // Turning, in degrees about the point between its ankles.
  void UpdateRotation(CameraPosition position);
  void Rotate(float angle);
  void ResetRotation();
  void ResetPosition();
  void ResetTransform();

  // Poses
  void SetForHomeMenu();
  void PlayState(State state);
  void SetToMenuIdle() { SetProfileState(State::Idle_Menu); }
  void SetProfileState(State state);
  void UpdateProfileState(bool isProfile);  // with a pose and a backdrop drawn by lot
  void EnableProfileComponents(bool enable);
  bool IsCurrentStateComplete() const;
  void StopAnimation();
  void DisableAnimationLogic();
  void ShowWearables(bool show);

 private:
  void Created() override;
  void Update() override { UpdateShadow(); }
  void Destroyed() override { ClearRenderTexture(); }

  void OnAvatarModelChanged(const AvatarCustomizationConfig::OptionValue& value,
                            AvatarCustomizationConfig::BodyPart part);
  void OnPlayerUpdate(Player& player);

  struct View {
    Vector3 position;
    Quaternion rotation;
  };
  View ViewOf(const AvatarCamera& setUp) const;
  RenderTarget* GetTexture(CameraPosition position);
  Routine Refresh();
  void FindPivots();
  void UpdateShadow();

  // The template's
  PartList<GameObject> cameraSetUps{this, "avatarCameras", Optional};
  PartList<GameObject> profileBackdrops{this, "profileBackroundTextures", Optional};
  PartList<Light> profileImageEffects{this, "profileImageEffects", Optional};
  Part<MeshRenderer> profileBackgroundImage{this, "profileBackgroundImageObject"};
  Part<Light> mainPointLight{this, "mainPointLight", Optional};
  Value<std::string> maleProfileStates{this, "maleProfileStates", ""};
  Value<std::string> femaleProfileStates{this, "femaleProfileStates", ""};
  Value<int> renderTextureWidth{this, "renderTextureWidth", 1024},
      renderTextureHeight{this, "renderTextureHeight", 1024};
  Value<Vector3> leftHandOffset{this, "leftHandOffset", {}}, rightHandOffset{this, "rightHandOffset", {}};
  struct GenderOffsets {
    Value<Vector3> settings, profile, shade, apparel;
    Value<float> profileZoom;
  };
  GenderOffsets male{{this, "maleSettingsOffset", {}},
                     {this, "maleProfileOffset", {}},
                     {this, "maleShadeOffset", {}},
                     {this, "maleApparelOffset", {}},
                     {this, "maleProfileZoomOffset", 0}};
  GenderOffsets female{{this, "femaleSettingsOffset", {}},
                       {this, "femaleProfileOffset", {}},
                       {this, "femaleShadeOffset", {}},
                       {this, "femaleApparelOffset", {}},
                       {this, "femaleProfileZoomOffset", 0}};

  std::vector<AvatarCamera> avatarCameras;
  std::map<CameraPosition, Vector3> offsets;  // those in force, by hand and gender
  float profileZoomOffset = 0;
  Weak<GameObject> rotationTransform, rotationLeftPivot, rotationRightPivot;
  Quaternion defaultRotation{1, 0, 0, 0};
  Ref<GameObject> shadowObject;
  Ref<RenderTarget> renderTexture, profileTexture;
};
