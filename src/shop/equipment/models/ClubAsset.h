#pragma once
#include "engine/object/GameObject.h"
#include "shop/equipment/ClubDef.h"

// The model of a club that an avatar holds. Its parts can be moved and stretched one by one, as each swing needs.
class ClubAsset final : public Component {
 public:
  std::shared_ptr<const ClubDef> clubDef;
  Ref<GameObject> grip, shaft, head;

  // Joins a head and a shaft model, whose children are the shaft and the grip.
  static Ref<ClubAsset> Create(std::shared_ptr<const ClubDef> clubDef, const Ref<GameObject>& shaftModel,
                               const Ref<GameObject>& headModel);
};
