#pragma once
#include "avatar/model/AvatarSwingAnimation.h"
#include "core/terms/WearableSlot.h"
#include "engine/object/GameObject.h"

class AvatarAnimationController;
class MeshRenderer;
class Transparency;

// The rig of an avatar: its bones, and the meshes that hang on them, each in a slot.
class AvatarSkeletonAsset final : public Component {
 public:
  using Renderers = std::vector<MeshRenderer*>;

  enum class TransparencyObject { Avatar, Club };

  // Absent where the rig has no bone of that name: "head", "club", "club_handle", "anchor_L" and "anchor_R".
  Weak<GameObject> rootBone, headJoint, clubRootBone, clubHandleBone;
  std::array<Weak<GameObject>, 2> handAnchor;  // where the club hangs for a right-handed golfer, and a left-handed one
  Ref<GameObject> skinnedWearableRoot;
  Weak<AvatarAnimationController> avatarController;

  AvatarSwingAnimation GetSwingAnimation(AvatarSwingType type) const;  // throws for what is no swing
  Transparency* GetTransparencyRoot(TransparencyObject which) const;   // absent until a figure has taken the rig
  GameObject* GetWearableBone(WearableSlot slot) const;                // on which rigid meshes hang
  GameObject* FindBone(std::string_view name) const;
  GameObject* FindBoneByNameSubstr(std::string_view part) const;

  Renderers GetWearable(WearableSlot slot) const;
  Renderers GetAllWearables() const;
  // Beside what the slot has already. Skinned meshes hang on the bones of the rig, others on the head. Hair goes when
  // there is a hat.
  void SetWearable(WearableSlot slot, MeshRenderer* renderer);
  void ClearRenderersForSlot(WearableSlot slot);

  // Golfers wear a glove on the hand that leads; where there is none, the hand shows.
  void InitGloveHands();
  void ShowGloves(bool show, bool isLeftHanded);
  Renderers GetAllHands(bool isLeftHand) const;  // of a golfer who plays so

  void CombineSkinnedWearables();  // all that it wears becomes one mesh in one material
  void DestroyCombinedWearableMesh();

  void Created() override;

 private:
  struct Worn {
    WearableSlot slot;
    std::vector<Weak<MeshRenderer>> renderers;
  };
  Worn& PlaceFor(WearableSlot slot);
  void HangOnBones(MeshRenderer* renderer) const;

  std::vector<Weak<GameObject>> bones;
  std::vector<Matrix4> bindPoses;
  std::vector<Worn> worn;  // in the order in which the slots were first used
  Weak<GameObject> leftGlove, rightGlove, leftHand, rightHand;
};
