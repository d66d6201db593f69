#pragma once
#include "core/NotBuilt.h"
#include "engine/object/Component.h"

// The body of an avatar, and what it wears.
class AvatarSkeletonAsset final : public Component {
 public:
  void CombineSkinnedWearables() { NotBuilt("one mesh for all that an avatar wears"); }
};
