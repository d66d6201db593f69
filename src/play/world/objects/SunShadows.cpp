/*
 * Shows the shadows of figure and pin on two ground meshes, and limits how far from the camera
 * shadows are drawn. For each hole, `SetupHole` gives both meshes their terrain and hides them.
 * `PlaceAvatar` then moves the figure's mesh, and `SetupShot` works out whether the two overlap
 * and shows what is needed. `Refresh` reuses that result when only visibility or the camera has
 * changed, but a mesh that has moved needs `SetupShot` again.
 */
#include "play/world/objects/SunShadows.h"

#include <limits>

#include "avatar/model/AvatarGameController.h"
#include "core/util/RectExtension.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/WorldPass.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/TerrainMesh.h"
#include "state/options/OptionsLogic.h"

static constexpr float unseenDistance = std::numeric_limits<float>::infinity();

// The option is applied once here, because the subscription acts only on later changes. The
// controller's instance and its `sunLight` must already be set.
void SunShadows::Created() {
  const auto apply = [] {
    RenderObjectController::Instance()->sunLight->castsShadows = OptionsLogic::Options().shadowsEnabled.Get();
  };
  apply();
  OptionsLogic::OnShadowsChange->Add(this, apply);
}

// Shadows get coarser the further they reach, so a distant object has none if the other one is near.
float SunShadows::Reach(float toAvatar, float toPin) {
  // Distances of 40 and 120 give 135, which covers both; 40 and 200 give 55, so the further object
  // goes without. If only one is seen, at 40, the infinite other one is ignored and the result is
  // 55. With none in view it is 20.
  const auto [nearer, further] = std::minmax(toAvatar, toPin);
  const float distance = further <= 150 ? further : nearer;
  return distance == unseenDistance ? 20 : distance + 15;
}

void SunShadows::SetupHole(const std::shared_ptr<const Terrain>& terrain, const Vector3& alongSun, const Vector3& cup,
                           bool isTeeFloating) {
  for (TerrainMesh* ground : {avatarGround, pinGround}) {
    ground->terrain = terrain;
    ground->gameObject->transform.SetEulerAngles(alongSun);
    ground->rebuild = true;
    ground->gameObject->SetActive(false);
  }
  // On a floating tee this plane takes the place of the ground mesh. Only the mesh's renderer is
  // switched off, because the plane is a child of the same object and must stay visible.
  avatarGround->gameObject->FindChild("FloatingSwingShadowPlane")->SetActive(isTeeFloating);
  avatarGround->gameObject->Find<MeshRenderer>()->SetEnabled(!isTeeFloating);
  pinGround->gameObject->transform.SetPosition(cup);
}

void SunShadows::PlaceAvatar(const Vector3& place) {
  avatarGround->gameObject->transform.SetPosition(place);
  // The mesh follows the ground beneath it, so its shape is out of date once it moves.
  avatarGround->rebuild = true;
}

void SunShadows::SetupShot() {
  MergeExtents();
  Refresh();
}

void SunShadows::Hide(bool hide) {
  if (!hide) return Refresh();  // `Refresh` shows only one mesh if the two overlap
  avatarGround->gameObject->SetActive(false);
  pinGround->gameObject->SetActive(false);
}

// Overlapping meshes would darken the ground twice, so the figure's mesh grows to cover both.
void SunShadows::MergeExtents() {
  // Saved once, before `Refresh` writes merged extents into the mesh. Reading those back would let
  // the mesh grow from shot to shot.
  if (!ownExtents) ownExtents = avatarGround->extents;
  // Extents are in a mesh's own coordinates, so the pin's corners go through world space into
  // those of the figure's mesh. Two opposite corners are enough, since `SetupHole` turns both
  // meshes alike.
  const Matrix4 pinToAvatar =
      avatarGround->gameObject->transform.ToLocal() * pinGround->gameObject->transform.ToWorld();
  const auto moved = [&](const Vector2& corner) {
    const Vector4 point = pinToAvatar * Vector4(corner.x, 0, corner.y, 1);
    return Vector2(point.x, point.z);
  };
  const Rect ofPin{moved(pinGround->extents.min), moved(pinGround->extents.max)};
  mergedExtents.reset();
  if (RectExtension::Intersects(*ownExtents, ofPin)) mergedExtents = RectExtension::Union(*ownExtents, ofPin);
}

void SunShadows::Refresh() {
  const RenderObjectController& world = *RenderObjectController::Instance();
  const GameCamera& camera = *GameCamera::Instance();
  const Vector3 eye = camera.gameObject->transform.Position();
  const bool hasAvatarShadow = world.avatarController && !world.avatarController->IsTransparent();
  const bool hasPinShadow =
      world.pin->IsActive() && world.pinController->ShouldShowShadow() && eye.y > world.pin->transform.Position().y;
  // Merging takes both shadows: if the figure is transparent, the pin's own mesh is shown instead.
  const bool areMerged = hasAvatarShadow && hasPinShadow && mergedExtents;
  if (hasAvatarShadow && ownExtents) {
    const Rect extents = areMerged ? *mergedExtents : *ownExtents;
    // `std::exchange` stores the new extents and returns the old ones, so the mesh is rebuilt only
    // if they differ.
    if (std::exchange(avatarGround->extents, extents) != extents) avatarGround->rebuild = true;
  }
  avatarGround->gameObject->SetActive(hasAvatarShadow);
  pinGround->gameObject->SetActive(hasPinShadow && !areMerged);

  const auto distanceTo = [&](const GameObject& object) {
    const Vector3 place = object.transform.Position();
    return camera.IsPointVisibleInImage(place) ? glm::distance(eye, place) : unseenDistance;
  };
  WorldParts::Now().shadowDistance = Reach(hasAvatarShadow ? distanceTo(*world.avatar) : unseenDistance,
                                           hasPinShadow ? distanceTo(*world.pin) : unseenDistance);
}
