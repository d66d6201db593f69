#pragma once
#include <map>

#include "avatar/AvatarCamera.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Light.h"
#include "engine/draw/Picture.h"
#include "engine/ui/templates/TemplateParts.h"

class AvatarController;
class AvatarTurning;
class RenderTarget;

// The camera of the menus' figure, with a set-up for each view. It draws into one texture that all screens share.
class AvatarMenuCamera final : public TemplateParts {
 public:
  using CameraPosition = AvatarCamera::CameraPosition;

  Part<Camera> avatarCamera{this, "avatarCamera"};
  Part<GameObject> profileBackground{this, "profileBackground"};

  void CreateTexture();  // unless there is one
  void UpdateMenuCameras(bool left);

  // With a `share` below 1 the camera moves only part of the way, and glides if called in every frame.
  const AvatarCamera* GetCameraProperty(CameraPosition position) const;  // null, and logs an error, if there is none
  void UpdateCamera(CameraPosition position, float share, bool positionAvatar);
  void RenderCamera(const AvatarCamera* setUp, float share, bool positionAvatar);
  void SetAvatarCamera(const AvatarCamera* setUp, float share, bool positionAvatar);
  void UpdateRotation(CameraPosition position);                          // rotates the figure for this view
  void EnableCameras(bool enable) { avatarCamera->SetEnabled(enable); }  // if enabled, renders in every frame
  void SetMainPountLightPosition(const Vector3& localPosition);

  // Each renders its view again.
  RenderTarget* GetFullTexture() { return GetTexture(CameraPosition::Full); }
  RenderTarget* GetSettingsTexture() { return GetTexture(CameraPosition::Settings); }
  RenderTarget* GetProfileTexture() { return GetTexture(CameraPosition::Profile); }
  Picture GetProfileTexture2DCopy(bool applyMovement);  // with the profile background
  Picture GetTexture2DCopyForProfile(CameraPosition position, bool applyMovement);
  Picture GetSettingsTexture2DCopy();
  Picture GetTexture2DCopy(RenderTarget* texture, CameraPosition position);
  void ClearRenderTexture();

 private:
  void Created() override;
  void Destroyed() override { ClearRenderTexture(); }

  struct View {
    Vector3 position;
    Quaternion rotation;
  };
  View ViewOf(const AvatarCamera& setUp) const;
  RenderTarget* GetTexture(CameraPosition position);

  // From the template
  PartList<GameObject> cameraSetUps{this, "avatarCameras", Optional};
  Part<Light> mainPointLight{this, "mainPointLight", Optional};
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

  Weak<AvatarController> figure;
  Weak<AvatarTurning> turning;
  std::vector<AvatarCamera> avatarCameras;
  std::map<CameraPosition, Vector3> offsets;  // current ones, for the player's hand and gender
  float profileZoomOffset = 0;
  Ref<RenderTarget> renderTexture, profileTexture;
};
