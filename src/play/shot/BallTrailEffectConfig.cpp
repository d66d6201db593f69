#include "play/shot/BallTrailEffectConfig.h"

#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

void BallTrailEffectConfig::Fields(XmlFields& f) { f.List("ballTrailEffects", "ballTrailEffect", ballTrailEffects); }
void BallTrailEffectConfig::BallTrailEffect::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("matchTrailStartColor", matchTrailStartColor);
  f.Attribute("matchTrailStartColorForChildren", matchTrailStartColorForChildren);
  f.Attribute("swingHitId", swingHitId);
  f.List("effects", "effect", effects);
  f.Element("customTrail", customTrail);
}
void BallTrailEffectConfig::CustomTrail::Fields(XmlFields& f) {
  f.Attribute("trailLength", trailLength);
  f.Attribute("trailAlpha", trailAlpha);
  if (XmlFields material = f.FirstChild("trailMaterial")) material.Attribute("path", trailMaterial);
}

const BallTrailEffectConfig::BallTrailEffect* BallTrailEffectConfig::FindById(std::string_view id) const {
  return FindFirst(ballTrailEffects, [&](const BallTrailEffect& effect) { return EqualsIgnoringCase(effect.id, id); });
}
