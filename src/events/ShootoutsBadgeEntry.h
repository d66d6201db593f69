#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "events/ShootoutsBadgeLogic.h"

// A badge of a shootout, made of three pictures.
class ShootoutsBadgeEntry final : public TemplateParts {
 public:
  void Init(const ShootoutsBadgeLogic::BadgeData& badge);

 private:
  Part<GUIStreamedTexture> frame{this, "frame"};
  Part<GUIStreamedTexture> emblem{this, "emblem"};
  Part<GUIStreamedTexture> ribbon{this, "ribbon"};
  Value<bool> isLarge{this, "isLarge", false};
};
