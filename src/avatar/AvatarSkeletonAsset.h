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

  // Null if the rig lacks the bone: "head", "club", "club_handle", "anchor_L" and "anchor_R".
  Weak<GameObject> rootBone, headJoint, clubRootBone, clubHandleBone;
  std::array<Weak<GameObject>, 2> handAnchor;  // parent of the club, for right-handed and left-handed players
  Ref<GameObject> skinnedWearableRoot;
  Weak<AvatarAnimationController> avatarController;

  AvatarSwingAnimation GetSwingAnimation(AvatarSwingType type) const;  // throws if `type` isn't a swing
  Transparency* GetTransparencyRoot(TransparencyObject which) const;   // null until a figure uses the rig
  GameObject* GetWearableBone(WearableSlot slot) const;                // parent of rigid meshes
  GameObject* FindBone(std::string_view name) const;
  GameObject* FindBoneByNameSubstr(std::string_view part) const;

  Renderers GetWearable(WearableSlot slot) const;
  Renderers GetAllWearables() const;
  // Adds a mesh to the slot. Skinned meshes are bound to the rig's bones, others are attached to the head. A hat
  // removes the hair.
  void SetWearable(WearableSlot slot, MeshRenderer* renderer);
  void ClearRenderersForSlot(WearableSlot slot);

  // Players wear a glove on the leading hand only, in place of the bare hand.
  void InitGloveHands();
  void ShowGloves(bool show, bool isLeftHanded);
  Renderers GetAllHands(bool isLeftHand) const;  // the leading hand of a left- or right-handed player

  void CombineSkinnedWearables();  // merges all worn meshes into one with a single material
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
