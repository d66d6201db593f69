#pragma once
#include "engine/object/GameObject.h"
#include "shop/equipment/ClubDef.h"

// The model of a club that an avatar holds. Its parts can be moved and stretched one by one, as each swing needs.
class ClubAsset final : public Component {
 public:
  std::shared_ptr<const ClubDef> clubDef;
  Ref<GameObject> grip, shaft, head;

  // Joins a shaft, whose children are its shaft and its grip, and a head.
  static Ref<ClubAsset> Create(std::shared_ptr<const ClubDef> clubDef, const Ref<GameObject>& shaftModel,
                               const Ref<GameObject>& headModel);
};
