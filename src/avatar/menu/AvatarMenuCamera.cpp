/*
 * Renders the menus' figure from named camera set-ups, into the texture that the screens share or
 * into a square one for the profile picture. The set-ups are read from the template once, at
 * creation. A request then looks up its set-up, derives a view from it and the figure's bones,
 * adds the offset for the player's hand or gender, moves the camera and renders. CreateTexture and
 * UpdateMenuCameras have to run first, and without a skeleton nothing is rendered.
 */
#include "avatar/menu/AvatarMenuCamera.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarTurning.h"
#include "avatar/model/AvatarController.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "state/options/OptionsLogic.h"

namespace {
constexpr int profileTextureSide = 800;  // twice the size of the uploaded picture, for smooth edges

// An object of the template, named after a camera position and placed where the camera goes.
struct CameraSetUp final : TemplateParts {
  Value<float> fieldOfView{this, "fieldOfView", 60}, lookAtZAxis{this, "lookAtZAxis", 0};
  Value<std::string> boneAttachment{this, "boneAttachment", ""};
  Value<Vector3> boneAttachmentOffset{this, "boneAttachmentOffset", {}}, lookAtOffset{this, "lookAtOffset", {}};
  Value<bool> useLookAt{this, "useLookAt", false};
  Value<float> avatarLeftAngle{this, "avatarLeftAngle", 0}, avatarRightAngle{this, "avatarRightAngle", 0};

  AvatarCamera For(AvatarCamera::CameraPosition position) const {
    return {.position = gameObject->transform.LocalPosition(),
            .rotation = gameObject->transform.LocalEulerAngles(),
            .boneAttachment = boneAttachment,
            .boneAttachmentOffset = boneAttachmentOffset,
            .cameraPosition = position,
            .fieldOfView = fieldOfView,
            .useLookAt = useLookAt,
            .lookAtOffset = lookAtOffset,
            .lookAtZAxis = lookAtZAxis,
            .avatarLeftAngle = avatarLeftAngle,
            .avatarRightAngle = avatarRightAngle};
  }
};

// Gives an empty picture, not an error, if there is no texture or no graphics, so callers have to
// test for that.
Picture PixelsOf(RenderTarget* texture) { return texture && Graphics::Exists() ? texture->Read() : Picture(); }
}  // namespace

void AvatarMenuCamera::Created() {
  figure = gameObject->Find<AvatarController>();
  turning = gameObject->Find<AvatarTurning>();
  for (const auto& object : cameraSetUps) {
    // An object whose name is no camera position is skipped without a message; the gap shows up
    // later, when GetCameraProperty logs an error.
    const auto position = FindEnum<CameraPosition>(object->name);
    if (position) avatarCameras.push_back(PartOf<CameraSetUp>(object)->For(*position));
  }
  // From here on the camera draws only when Render is called, until someone enables it.
  EnableCameras(false);
}

void AvatarMenuCamera::CreateTexture() {
  if (renderTexture) return;
  avatarCamera->target = renderTexture = New<RenderTarget>(renderTextureWidth, renderTextureHeight);
  renderTexture->name = "AvatarManagerTexture";
}

void AvatarMenuCamera::UpdateMenuCameras(bool left) {
  using enum CameraPosition;
  const GenderOffsets& own = OptionsLogic::GetAvatarMale() ? male : female;
  // Full depends on the hand, the other views on the gender. The whole map is replaced, so this
  // has to run again when either changes.
  offsets = {{Full, left ? *leftHandOffset : *rightHandOffset},
             {Settings, *own.settings},
             {Profile, *own.profile},
             {Shaded, *own.shade},
             {Apparel, *own.apparel}};
  profileZoomOffset = own.profileZoom;
}

const AvatarCamera* AvatarMenuCamera::GetCameraProperty(CameraPosition position) const {
  const AvatarCamera* setUp = FindFirst(avatarCameras, &AvatarCamera::cameraPosition, position);
  if (!setUp) DebugUtils::LogError("Unable to find camera with id:" + NameOf(position));
  return setUp;
}

void AvatarMenuCamera::UpdateCamera(CameraPosition position, float share, bool positionAvatar) {
  if (figure->GetAvatarSkeleton()) RenderCamera(GetCameraProperty(position), share, positionAvatar);
}
void AvatarMenuCamera::RenderCamera(const AvatarCamera* setUp, float share, bool positionAvatar) {
  if (!setUp || !figure->GetAvatarSkeleton()) return;
  SetAvatarCamera(setUp, share, positionAvatar);
  avatarCamera->Render();
}

void AvatarMenuCamera::SetAvatarCamera(const AvatarCamera* setUp, float share, bool positionAvatar) {
  if (!setUp || !figure->GetAvatarSkeleton()) return;
  // The figure is turned before the view is worked out, because ViewOf reads bone positions and
  // turning moves the bones.
  if (positionAvatar) UpdateRotation(setUp->cameraPosition);
  const View view = ViewOf(*setUp);
  const float t = std::clamp(share, 0.0f, 1.0f);
  Transform& eye = avatarCamera->gameObject->transform;
  // Each call covers a share of what is left: with 0.25, a camera at x = 0 bound for 4 goes to 1,
  // then to 1.75. A share of 1 jumps there.
  eye.SetPosition(glm::mix(eye.Position(), view.position + offsets[setUp->cameraPosition], t));
  // A quaternion and its negative are the same rotation. Flipping the target when the dot product
  // is negative makes the blend take the shorter way round.
  const Quaternion from = eye.Rotation(), to = glm::dot(from, view.rotation) < 0 ? -view.rotation : view.rotation;
  eye.SetRotation(glm::normalize(glm::lerp(from, to, t)));
  avatarCamera->fieldOfView = glm::mix(avatarCamera->fieldOfView, setUp->fieldOfView, t);
  turning->UpdateShadow();
}

void AvatarMenuCamera::UpdateRotation(CameraPosition position) {
  const AvatarCamera* setUp = GetCameraProperty(position);
  if (!setUp) return;
  // Resetting first makes the angle count from the rest position, whatever turn the figure had
  // before.
  turning->ResetTransform();
  turning->Rotate(OptionsLogic::GetAvatartHandednessLeft() ? setUp->avatarLeftAngle : setUp->avatarRightAngle);
}

AvatarMenuCamera::View AvatarMenuCamera::ViewOf(const AvatarCamera& setUp) const {
  const View own{setUp.position, Transform::FromEulerAngles(setUp.rotation)};
  // A set-up without a bone, or whose bone isn't found, uses the position and rotation from the
  // template as they are.
  if (setUp.boneAttachment.empty()) return own;
  const GameObject* bone = figure->GetAvatarSkeleton()->FindBoneByNameSubstr(setUp.boneAttachment);
  if (!bone) {
    DebugUtils::LogWarning("The figure has no bone for the camera to follow: " + setUp.boneAttachment);
    return own;
  }
  const Vector3 at = bone->transform.Position();
  // Follows the bone sideways only: a bone at x = 0.3 and a set-up at (0, 1.2, -3) give (0.3, 1.2,
  // -3).
  if (!setUp.useLookAt) return {{at.x, own.position.y, own.position.z}, own.rotation};

  // Both points hang on the same bone, so its position cancels out of `way`: the bone moves the
  // eye but doesn't change the viewing direction.
  const Vector3 eye = at + setUp.boneAttachmentOffset, way = at + setUp.lookAtOffset - eye;
  // Equal offsets leave no direction to look in, and normalizing a zero vector would give NaN.
  if (glm::length(way) <= 0.00001f) return {eye, own.rotation};
  // A positive distance moves the eye away from its target: with `way` = (0, 0, 2) and 0.5, an eye
  // at z = -2 goes to -2.5. Only the profile view adds the gender's zoom.
  const float back = setUp.lookAtZAxis + (setUp.cameraPosition == CameraPosition::Profile ? profileZoomOffset : 0);
  return {eye - back * glm::normalize(way), glm::quatLookAtLH(glm::normalize(way), Vector3(0, 1, 0))};
}

void AvatarMenuCamera::SetMainPountLightPosition(const Vector3& localPosition) {
  if (mainPointLight) mainPointLight->gameObject->transform.SetLocalPosition(localPosition);
}

RenderTarget* AvatarMenuCamera::GetTexture(CameraPosition position) {
  const AvatarCamera* setUp = GetCameraProperty(position);
  if (!setUp) {
    DebugUtils::LogError("Unable to find camera: " + NameOf(position));
    return nullptr;
  }
  // Jumps to the view without turning the figure. The next render of another view overwrites the
  // returned texture, so it has to be used or copied before that.
  RenderCamera(setUp, 1, false);
  return renderTexture;
}

Picture AvatarMenuCamera::GetProfileTexture2DCopy(bool applyMovement) {
  // The background is visible just for this render, so that it stays out of the other views.
  profileBackground->SetActive(true);
  Picture picture = GetTexture2DCopyForProfile(CameraPosition::Profile, applyMovement);
  profileBackground->SetActive(false);
  return picture;
}

Picture AvatarMenuCamera::GetTexture2DCopyForProfile(CameraPosition position, bool applyMovement) {
  const AvatarCamera* setUp = GetCameraProperty(position);
  if (!setUp || !figure->GetAvatarSkeleton()) return {};
  // Made on first use and kept for later pictures until ClearRenderTexture.
  if (!profileTexture) {
    profileTexture = New<RenderTarget>(profileTextureSide, profileTextureSide);
    profileTexture->name = "AvatarProfileTexture";
  }
  // The target is swapped for this one render, so the shared texture keeps the picture that
  // screens may be showing. The camera itself stays at the profile view afterwards.
  const auto shared = std::exchange(avatarCamera->target, profileTexture);
  RenderCamera(setUp, 1, applyMovement);
  avatarCamera->target = shared;
  return PixelsOf(profileTexture);
}

Picture AvatarMenuCamera::GetSettingsTexture2DCopy() {
  RenderTarget* texture = GetSettingsTexture();
  return texture ? GetTexture2DCopy(texture, CameraPosition::Settings) : Picture();
}
Picture AvatarMenuCamera::GetTexture2DCopy(RenderTarget* texture, CameraPosition position) {
  // Draws into the camera's current target, so `texture` has to be that target for the copy to
  // show this view.
  UpdateCamera(position, 1, true);
  return PixelsOf(texture);
}

void AvatarMenuCamera::ClearRenderTexture() {
  // The members are emptied before the release, so CreateTexture can make a new texture later.
  for (const auto& texture : {std::exchange(profileTexture, {}), std::exchange(renderTexture, {})}) {
    if (texture) texture->Release();
  }
}
