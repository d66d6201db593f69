/*
 * Binds the pictures and the size setting of a badge template, which Init then uses.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "events/shootouts/model/ShootoutsBadgeLogic.h"

// A badge of a shootout, made of three pictures.
class ShootoutsBadgeEntry final : public TemplateParts {
 public:
  void Init(const ShootoutsBadgeLogic::BadgeData& badge);

 private:
  // Optional parts may be absent from a template; Init then loads nothing for them.
  Part<GUIStreamedTexture> frame{this, "frame", Optional};
  Part<GUIStreamedTexture> emblem{this, "emblem", Optional};
  Part<GUIStreamedTexture> ribbon{this, "ribbon"};
  // Read in Init, so it must be set before.
  Value<bool> isLarge{this, "isLarge", false};
};
