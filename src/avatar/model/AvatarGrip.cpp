/*
 * Fits a rig's clubs to a swing and to the player's hand by moving and scaling parts of its
 * skeleton. FitClubs and ApplyShotProperties write to each club that ClubsOf finds, while
 * AnchorClub and ApplyShotProperties handle the bone that carries the club.
 */
#include "avatar/model/AvatarGrip.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "shop/equipment/models/ClubAsset.h"

// Only direct children of the root bone are searched. Without that bone the list is empty, and the
// callers' loops do nothing.
static std::vector<ClubAsset*> ClubsOf(const AvatarSkeletonAsset& rig) {
  std::vector<ClubAsset*> clubs;
  if (!rig.clubRootBone) return clubs;
  for (const auto& child : rig.clubRootBone->Children()) {
    if (auto* club = child->Find<ClubAsset>()) clubs.push_back(club);
  }
  return clubs;
}

void AvatarGrip::FitClubs(const AvatarSkeletonAsset& rig, const AvatarSwingAnimation& swing) {
  for (const ClubAsset* club : ClubsOf(rig)) {
    club->grip->transform.SetLocalPosition(swing.gripOffset);
    club->grip->transform.SetLocalScale(swing.gripScale);
    club->shaft->transform.SetLocalPosition(swing.shaftOffset);
    // The head gets a position but no scale here, since ApplyShotProperties uses its scale for
    // mirroring.
    club->shaft->transform.SetLocalScale(swing.shaftScale);
    club->head->transform.SetLocalPosition(swing.clubheadOffset);
  }
}

void AvatarGrip::AnchorClub(const AvatarSkeletonAsset& rig, bool isLeftHanded) {
  GameObject *handle = rig.clubHandleBone, *anchor = rig.handAnchor[isLeftHanded];
  if (!handle || !anchor || handle->FindByName(anchor->name)) return;  // an object can't be attached below itself
  handle->SetParent(anchor);
}

void AvatarGrip::ApplyShotProperties(const AvatarSkeletonAsset& rig, const AvatarSwingAnimation& swing,
                                     bool isLeftHanded) {
  if (GameObject* handle = rig.clubHandleBone) {
    handle->transform.SetLocalPosition(isLeftHanded ? swing.clubrootOffsetLeft : swing.clubrootOffsetRight);
    handle->transform.SetLocalEulerAngles(isLeftHanded ? swing.clubrootRotationLeft : swing.clubrootRotationRight);
  }
  // A scale of -1 along x mirrors the head for left-handers.
  for (const ClubAsset* club : ClubsOf(rig)) club->head->transform.SetLocalScale({isLeftHanded ? -1 : 1, 1, 1});
}
