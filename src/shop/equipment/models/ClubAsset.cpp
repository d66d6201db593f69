/*
 * Rebuilds a head model and a shaft model into one club with separate nodes for grip, shaft and
 * head. The head node hangs directly below the club; the nodes for shaft and grip hang below the
 * shaft model and take over its matching children.
 */
#include "shop/equipment/models/ClubAsset.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"

Ref<ClubAsset> ClubAsset::Create(std::shared_ptr<const ClubDef> clubDef, const Ref<GameObject>& shaftModel,
                                 const Ref<GameObject>& headModel) {
  const auto find = [&](const char* name) {
    Ref<GameObject> part;  // the last one counts
    for (const auto& child : shaftModel->Children()) {
      if (ContainsIgnoringCase(child->name, name)) part = child;
    }
    if (!part) DebugUtils::LogError(std::string("Could not find ") + name + " transform in club: " + clubDef->id);
    return part;
  };
  // Both searches must come before the nodes "shaft" and "grip" are added below. These become
  // children of the same model, and as the last match counts, a later search would find them
  // instead of the real parts.
  const Ref<GameObject> shaftPart = find("shaft"), gripPart = find("grip");

  const auto club = GameObject::Create(clubDef->id);
  const auto head = GameObject::Create("head", club);
  head->AddChild(headModel);
  club->AddChild(shaftModel);
  const auto hold = [&](const char* name, const Ref<GameObject>& part) {
    const auto node = GameObject::Create(name, shaftModel);
    // If the part is missing, the node stays empty, so `grip` and `shaft` are set even then.
    if (part) node->AddChild(part);
    return node;
  };
  const auto shaft = hold("shaft", shaftPart), grip = hold("grip", gripPart);
  return club->AddPrepared<ClubAsset>([&](ClubAsset& asset) {
    asset.clubDef = std::move(clubDef);
    asset.grip = grip;
    asset.shaft = shaft;
    asset.head = head;
  });
}
