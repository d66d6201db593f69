/*
 * Holds a figure together: the rig hangs below the skeleton root, and the clubs hang from the
 * rig's club bone. Clubs are looked up there by object name each time, so no list of them is kept.
 * The rig should be set before clubs are added, because a club added earlier is attached to the
 * figure itself, where `FindClub` doesn't search.
 */
#include "avatar/model/AvatarController.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/draw/MeshRenderer.h"
#include "play/world/objects/Transparency.h"
#include "shop/equipment/models/ClubAsset.h"

void AvatarController::SetAvatarSkeleton(AvatarSkeletonAsset* rig) {
  if (!rig) return;
  rig->gameObject->SetParent(skeletonRoot);
  skeleton = rig;
  constexpr auto shadows = Transparency::ShadowMode::Update;
  // The club gets its own transparency because it has a separate shader; a rig may also come
  // without a club bone.
  if (rig->clubRootBone) rig->clubRootBone->Add<Transparency>()->Init(false, "Jex/TransparentClub", shadows);
  rig->skinnedWearableRoot->Add<Transparency>()->Init(true, "Jex/TransparentAvatar", shadows);
  SetAvatarController(rig);
}
void AvatarController::SetAvatarController(AvatarSkeletonAsset* rig) {
  animController = rig ? rig->avatarController : nullptr;
}
AvatarSkeletonAsset* AvatarController::GetAvatarSkeleton() const { return skeleton; }
AvatarAnimationController* AvatarController::GetAnimationController() const { return animController; }

void AvatarController::AddClubAsset(ClubAsset* club) {
  if (!club) return;
  club->gameObject->SetActive(false);
  // Without a club bone, the club is attached to the figure, so that both are still destroyed together.
  club->gameObject->SetParent(skeleton && skeleton->clubRootBone ? skeleton->clubRootBone : Weak(gameObject));
  club->gameObject->transform.SetLocalPosition(club->grip->transform.LocalPosition());
}

void AvatarController::SetActiveClub(std::string_view clubId) {
  if (activeClub) activeClub->SetActive(false);
  // An id that isn't found leaves no club shown, since the former one is already hidden.
  activeClub = FindClub(clubId);
  if (activeClub) activeClub->SetActive(true);
}

GameObject* AvatarController::FindClub(std::string_view clubId) const {
  if (!skeleton || !skeleton->clubRootBone) return nullptr;
  for (const auto& child : skeleton->clubRootBone->Children()) {
    // Marked children are passed over, so an unmarked club of the same name is found behind them.
    if (child->name == clubId && !child->IsMarked()) return child;
  }
  return nullptr;
}

void AvatarController::MoveTo(const Vector3& position) { gameObject->transform.SetPosition(position); }
void AvatarController::LookAt(const Vector3& target) {
  // The target is brought to the figure's own height: from (0, 2, 0), a target at (3, 9, 4)
  // becomes (3, 2, 4). A target straight above or below gives no direction, so the heading stays.
  const Vector3 position = gameObject->transform.Position(), level(target.x, position.y, target.z);
  if (level != position) gameObject->transform.LookAt(level);
}
void AvatarController::UpdateAvatarScale(const Vector3& scale) { gameObject->transform.SetLocalScale(scale); }

void AvatarController::UpdateHandedness(bool left) {
  isLeftHanded = left;
  // This replaces the whole local rotation, including any lean for a slope, which has to be
  // applied again afterwards.
  skeletonRoot->transform.SetLocalEulerAngles(left ? *stanceRotationLeft : *stanceRotationRight);
  if (animController) animController->UpdateHandedness(left);
}

void AvatarController::SetAvatarLayer(int layer) {
  for (const MeshRenderer* renderer : skeletonRoot->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    renderer->gameObject->layer = layer;
  }
}
