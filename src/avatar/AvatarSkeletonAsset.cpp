/*
 * Keeps the bones of a rig and the meshes worn on it. Created records the bones once, and later
 * lookups by name search that list rather than the object tree. SetWearable binds or attaches a
 * mesh and files it under its slot in `worn`, from which the getters read. The gloves work apart
 * from the slots: InitGloveHands finds them by name under the root of the skinned meshes and must
 * run before ShowGloves has any effect.
 */
#include "avatar/AvatarSkeletonAsset.h"

#include "avatar/CombinedMesh.h"
#include "avatar/model/AvatarAnimationController.h"
#include "core/logging/DebugUtils.h"
#include "engine/animation/SkinnedMesh.h"
#include "engine/data/Text.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/models/ModelValues.h"
#include "play/world/objects/Transparency.h"

using Renderers = AvatarSkeletonAsset::Renderers;

// Walks the tree depth first, so a parent comes before its children, and `bones` and `bindPoses`
// share their numbering. A bind pose takes a point from the rig's space to the bone's, using the
// pose at this moment, so the rig must still be at rest.
void AvatarSkeletonAsset::Created() {
  const std::function<void(GameObject*)> add = [&](GameObject* bone) {
    bones.push_back(bone);
    bindPoses.push_back(bone->transform.ToLocal() * gameObject->transform.ToWorld());
    for (const auto& child : bone->Children()) add(child);
  };
  for (const auto& child : gameObject->Children()) add(child);
  if (!bones.empty()) rootBone = bones.front();
  headJoint = FindBone("head");
  clubRootBone = FindBone("club");
  // Created after the walk, so that it and the wearables below it don't count as bones.
  skinnedWearableRoot = GameObject::Create("SkinnedWearables", gameObject);
  clubHandleBone = FindBone("club_handle");
  handAnchor = {FindBone("anchor_L"), FindBone("anchor_R")};
  avatarController = gameObject->Add<AvatarAnimationController>();
  avatarController->Init(this);
}

// The type is checked before the notes matter: an unknown type throws even on a model without
// notes, while a known one then gives a default animation.
AvatarSwingAnimation AvatarSkeletonAsset::GetSwingAnimation(AvatarSwingType type) const {
  using enum AvatarSwingType;
  static constexpr std::pair<AvatarSwingType, const char*> records[] = {
      {FullFar, "drive"}, {FullClose, "full"}, {Flop, "flop"}, {Pitch, "pitch"}, {Chip, "chip"}, {Putt, "putt"}};
  const auto* notes = gameObject->Find<ModelNotes>();
  for (const auto& [kind, name] : records) {
    if (kind == type) return notes ? AvatarSwingAnimation::Read(notes->values, name) : AvatarSwingAnimation();
  }
  throw std::invalid_argument("Unrecognized avatar swing animation type: " + NameOf(type));
}

Transparency* AvatarSkeletonAsset::GetTransparencyRoot(TransparencyObject which) const {
  const GameObject* root = which == TransparencyObject::Club ? clubRootBone : Weak<GameObject>(skinnedWearableRoot);
  return root ? root->Find<Transparency>() : nullptr;
}

// Other slots give null, as does a rig without a head bone.
GameObject* AvatarSkeletonAsset::GetWearableBone(WearableSlot slot) const {
  return slot == WearableSlot::Hat || slot == WearableSlot::Head ? static_cast<GameObject*>(headJoint) : nullptr;
}

// Returns the first match in the order of the walk, so a parent wins over a child of the same
// name. Bones destroyed since are passed over.
GameObject* AvatarSkeletonAsset::FindBone(std::string_view name) const {
  const auto found = std::ranges::find_if(bones, [&](GameObject* bone) { return bone && bone->name == name; });
  return found == bones.end() ? nullptr : static_cast<GameObject*>(*found);
}
GameObject* AvatarSkeletonAsset::FindBoneByNameSubstr(std::string_view part) const {
  const auto found =
      std::ranges::find_if(bones, [&](GameObject* bone) { return bone && bone->name.find(part) != std::string::npos; });
  return found == bones.end() ? nullptr : static_cast<GameObject*>(*found);
}

// Returns a new list without the renderers destroyed since, so a caller may destroy the meshes
// while going through it.
Renderers AvatarSkeletonAsset::GetWearable(WearableSlot slot) const {
  Renderers found;
  for (const Worn& one : worn) {
    if (one.slot != slot) continue;
    for (MeshRenderer* renderer : one.renderers) {
      if (renderer) found.push_back(renderer);
    }
  }
  return found;
}
Renderers AvatarSkeletonAsset::GetAllWearables() const {
  Renderers all;
  for (const Worn& one : worn) {
    // PlaceFor keeps one entry for each slot, so no renderer is listed twice on account of its
    // slot.
    for (MeshRenderer* renderer : GetWearable(one.slot)) all.push_back(renderer);
  }
  return all;
}

// The reference holds only until another slot is added, which may move the entries.
AvatarSkeletonAsset::Worn& AvatarSkeletonAsset::PlaceFor(WearableSlot slot) {
  const auto found = std::ranges::find(worn, slot, &Worn::slot);
  return found == worn.end() ? worn.emplace_back(Worn{slot, {}}) : *found;
}

// Adds to what the slot already holds; to replace a wearable, clear the slot first.
void AvatarSkeletonAsset::SetWearable(WearableSlot slot, MeshRenderer* renderer) {
  if (!renderer) return;
  if (renderer->gameObject->Find<SkinnedMesh>()) {
    HangOnBones(renderer);
    renderer->gameObject->SetParent(skinnedWearableRoot);
  } else {
    renderer->gameObject->SetParent(GetWearableBone(slot));
  }
  PlaceFor(slot).renderers.push_back(renderer);

  const bool isHairOrHat = slot == WearableSlot::Hair || slot == WearableSlot::Hat;
  // Tested after the mesh is filed, so the order doesn't matter: a hat removes hair already there,
  // and hair added under a hat is removed at once.
  if (isHairOrHat && !GetWearable(WearableSlot::Hair).empty() && !GetWearable(WearableSlot::Hat).empty()) {
    ClearRenderersForSlot(WearableSlot::Hair);
  }
}

void AvatarSkeletonAsset::HangOnBones(MeshRenderer* renderer) const {
  auto* mesh = renderer->gameObject->Find<SkinnedMesh>();
  std::vector<Weak<GameObject>> found;
  // The list must keep the order of the skin's bones, because the mesh refers to them by number.
  for (const Skin::Bone& bone : mesh->skin->bones) {
    GameObject* own = FindBone(bone.name);
    if (!own) {
      DebugUtils::LogError("Unable to remap bones. Check skeleton rig for assets");
      break;
    }
    found.push_back(own);
  }
  mesh->SetBones(std::move(found));
}

void AvatarSkeletonAsset::ClearRenderersForSlot(WearableSlot slot) {
  for (MeshRenderer* renderer : GetWearable(slot)) renderer->gameObject->Destroy();
  PlaceFor(slot).renderers.clear();
}

// Sorts the meshes by parts of their names, ignoring case; if several match, the last one counts.
// The old gloves only lose their rendering, while the new ones are switched off as objects until
// ShowGloves turns one on.
void AvatarSkeletonAsset::InitGloveHands() {
  GameObject *oldLeftGlove = nullptr, *oldRightGlove = nullptr;
  for (MeshRenderer* renderer : skinnedWearableRoot->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    GameObject* object = renderer->gameObject;
    const auto is = [&](std::string_view part) { return ContainsIgnoringCase(object->name, part); };
    if (is("glove_l_mesh")) {
      oldLeftGlove = object;
    } else if (is("glove_r_mesh")) {
      oldRightGlove = object;
    } else if (is("glove_left")) {
      leftGlove = object;
    } else if (is("glove_right")) {
      rightGlove = object;
    } else if (is("hand_l_mesh")) {
      leftHand = object;
    } else if (is("hand_r_mesh")) {
      rightHand = object;
    }
  }
  for (GameObject* old : {oldLeftGlove, oldRightGlove}) {
    if (old) old->Find<MeshRenderer>()->SetEnabled(false);
  }
  for (GameObject* glove : {static_cast<GameObject*>(leftGlove), static_cast<GameObject*>(rightGlove)}) {
    if (glove) glove->SetActive(false);
  }
}

// Does nothing unless both gloves and both hands were found. For a right-handed player with `show`
// set, the left glove and the right hand appear, and the left hand and the right glove are hidden.
void AvatarSkeletonAsset::ShowGloves(bool show, bool isLeftHanded) {
  if (!leftGlove || !rightGlove || !leftHand || !rightHand) return;
  leftGlove->SetActive(show && !isLeftHanded);
  rightGlove->SetActive(show && isLeftHanded);
  // Reads the gloves' state, so they must be set first. A glove hidden by an inactive parent
  // leaves its hand switched on.
  leftHand->SetActive(!leftGlove->IsActiveInTree());
  rightHand->SetActive(!rightGlove->IsActiveInTree());
}
// Returns the bare hand even while a glove covers it, and an empty list if InitGloveHands found
// none.
Renderers AvatarSkeletonAsset::GetAllHands(bool isLeftHand) const {
  GameObject* hand = isLeftHand ? rightHand : leftHand;
  MeshRenderer* renderer = hand ? hand->Find<MeshRenderer>() : nullptr;
  return renderer ? Renderers{renderer} : Renderers();
}

void AvatarSkeletonAsset::CombineSkinnedWearables() {
  CombinedMesh combined(skinnedWearableRoot, bones, bindPoses);
  for (SkinnedMesh* mesh : skinnedWearableRoot->FindAllInChildren<SkinnedMesh>()) {
    // Add copies the vertices and holds on to the textures, so the source object can go right
    // away.
    combined.Add(*mesh);
    mesh->gameObject->Destroy();
  }
  combined.Finish();
}
// Removes the components but keeps the object, which is still the parent for skinned wearables.
// The meshes that were merged don't come back.
void AvatarSkeletonAsset::DestroyCombinedWearableMesh() {
  if (auto* renderer = skinnedWearableRoot->Find<MeshRenderer>()) renderer->Remove();
  if (auto* mesh = skinnedWearableRoot->Find<SkinnedMesh>()) mesh->Remove();
}
