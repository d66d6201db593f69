#pragma once
#include <memory>
#include <optional>

#include "data/MobileAssetDef.h"
#include "engine/object/ProcessWide.h"

// The trails that a ball can leave, from "ballTrailEffectConfig.xml".
struct BallTrailEffectConfig {
  static constexpr const char* XmlName = "ballTrailEffectConfig";

  struct CustomTrail {          // in place of the usual one
    std::string trailMaterial;  // name of a packaged material
    float trailLength = 0, trailAlpha = 0;
    void Fields(XmlFields& f);
  };
  struct BallTrailEffect {
    std::string id, swingHitId;  // the sound of the hit
    bool matchTrailStartColor = false, matchTrailStartColorForChildren = false;
    std::vector<SimpleAssetDef> effects;
    std::optional<CustomTrail> customTrail;
    void Fields(XmlFields& f);
  };

  std::vector<BallTrailEffect> ballTrailEffects;
  const BallTrailEffect* FindById(std::string_view id) const;  // not case-sensitive
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const BallTrailEffectConfig>> instance;  // null until loaded
};
