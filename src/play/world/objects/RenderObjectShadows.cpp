// The world root's care for the shadows of figure and pin.
#include <limits>

#include "avatar/model/AvatarGameController.h"
#include "core/util/RectExtension.h"
#include "engine/draw/Light.h"
#include "engine/draw/WorldPass.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/TerrainMesh.h"
#include "state/options/OptionsLogic.h"

static constexpr float unseenDistance = std::numeric_limits<float>::infinity();

// Shadows get coarser the further they reach, so a distant thing goes without for the sake of a near one.
float RenderObjectController::ShadowDistance(float toAvatar, float toPin) {
  const auto [nearer, further] = std::minmax(toAvatar, toPin);
  const float distance = further <= 150 ? further : nearer;
  return distance == unseenDistance ? 20 : distance + 15;
}

void RenderObjectController::SunlightShadows() {
  sunLight->castsShadows = OptionsLogic::Options().shadowsEnabled.Get();
}

void RenderObjectController::HideShadows(bool hide) {
  if (!hide) return UpdateShadows();  // both together would darken the ground twice where they overlap
  avatarShadow->gameObject->SetActive(false);
  pinShadow->gameObject->SetActive(false);
}

// Where the two meshes overlap, each would darken the ground once more: then the figure's grows to serve both.
void RenderObjectController::UpdateMergedShadowExtents() {
  const Matrix4 pinToAvatar =
      avatarShadow->gameObject->transform.ToLocal() * pinShadow->gameObject->transform.ToWorld();
  const auto moved = [&](const Vector2& corner) {
    const Vector4 point = pinToAvatar * Vector4(corner.x, 0, corner.y, 1);
    return Vector2(point.x, point.z);
  };
  const Rect ofPin{moved(pinShadow->extents.min), moved(pinShadow->extents.max)};
  mergedAvatarShadowExtents.reset();
  if (RectExtension::Intersects(originalAvatarShadowExtents, ofPin)) {
    mergedAvatarShadowExtents = RectExtension::Union(originalAvatarShadowExtents, ofPin);
  }
}

void RenderObjectController::UpdateShadows() {
  const GameCamera& camera = *GameCamera::Instance();
  const Vector3 eye = camera.gameObject->transform.Position();
  const bool hasAvatarShadow = avatarController && !avatarController->IsTransparent();
  const bool hasPinShadow = pin->IsActive() && pinController->ShouldShowShadow() && eye.y > pin->transform.Position().y;
  const bool areMerged = hasAvatarShadow && hasPinShadow && mergedAvatarShadowExtents;
  if (hasAvatarShadow) {
    const Rect extents = areMerged ? *mergedAvatarShadowExtents : originalAvatarShadowExtents;
    if (std::exchange(avatarShadow->extents, extents) != extents) avatarShadow->rebuild = true;
  }
  avatarShadow->gameObject->SetActive(hasAvatarShadow);
  pinShadow->gameObject->SetActive(hasPinShadow && !areMerged);

  const auto distanceTo = [&](const GameObject& object) {
    const Vector3 place = object.transform.Position();
    return camera.IsPointVisibleInImage(place) ? glm::distance(eye, place) : unseenDistance;
  };
  WorldParts::Now().shadowDistance = ShadowDistance(hasAvatarShadow ? distanceTo(*avatar) : unseenDistance,
                                                    hasPinShadow ? distanceTo(*pin) : unseenDistance);
}
