#pragma once
#include "engine/ui/templates/TemplateParts.h"

class AvatarAnimationController;
class AvatarSkeletonAsset;
class ClubAsset;

// The root of a figure in a scene, with its rig and clubs. All functions may be called even if the rig couldn't be
// loaded.
class AvatarController : public TemplateParts {
 public:
  Part<GameObject> skeletonRoot{this, "skeletonRoot"};
  Value<Vector3> stanceRotationLeft{this, "stanceRotationLeft", {0, -90, 0}};
  Value<Vector3> stanceRotationRight{this, "stanceRotationRight", {0, 90, 0}};

  void SetAvatarSkeleton(AvatarSkeletonAsset* rig);    // takes ownership of the rig
  void SetAvatarController(AvatarSkeletonAsset* rig);  // only uses the rig's animation controller
  AvatarSkeletonAsset* GetAvatarSkeleton() const;
  AvatarAnimationController* GetAnimationController() const;

  // The figure takes ownership of the club. Clubs are hidden until `SetActiveClub` gets their definition's id.
  void AddClubAsset(ClubAsset* club);
  void SetActiveClub(std::string_view clubId);
  GameObject* FindClub(std::string_view clubId) const;

  // In engine coordinates.
  void MoveTo(const Vector3& position);
  void LookAt(const Vector3& target);  // never tilts
  void UpdateAvatarScale(const Vector3& scale);
  void UpdateHandedness(bool left);
  bool IsLeftHanded() const { return isLeftHanded; }
  void SetAvatarLayer(int layer);

 protected:
  Weak<AvatarSkeletonAsset> skeleton;
  Weak<AvatarAnimationController> animController;

 private:
  bool isLeftHanded = false;
  Weak<GameObject> activeClub;
};
