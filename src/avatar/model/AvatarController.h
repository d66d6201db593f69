#pragma once
#include "engine/ui/templates/TemplateParts.h"

class AvatarAnimationController;
class AvatarSkeletonAsset;
class ClubAsset;

// The root of a figure that stands in a scene: it holds the rig and the clubs, and takes the stance of either hand.
// Everything here may be called on a figure whose rig couldn't be loaded.
class AvatarController : public TemplateParts {
 public:
  Part<GameObject> skeletonRoot{this, "skeletonRoot"};
  Value<Vector3> stanceRotationLeft{this, "stanceRotationLeft", {0, -90, 0}};
  Value<Vector3> stanceRotationRight{this, "stanceRotationRight", {0, 90, 0}};

  void SetAvatarSkeleton(AvatarSkeletonAsset* rig);    // which belongs to the figure from now on
  void SetAvatarController(AvatarSkeletonAsset* rig);  // only takes what moves it
  AvatarSkeletonAsset* GetAvatarSkeleton() const;
  AvatarAnimationController* GetAnimationController() const;

  // A club belongs to the figure, too, and is hidden until its definition's id is asked for.
  void AddClubAsset(ClubAsset* club);
  void SetActiveClub(std::string_view clubId);
  GameObject* FindClub(std::string_view clubId) const;

  // In the engine's axes.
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
