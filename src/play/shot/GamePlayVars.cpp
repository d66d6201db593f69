#include "play/shot/GamePlayVars.h"

#include "engine/data/FindFirst.h"
#include "engine/object/ProcessWide.h"

void GamePlayVars::Fields(XmlFields& f) {
  f.Element("aimGridVars", aimGridVars);
  f.List("suspense", "shotType", suspense);
  f.List("gimmes", "gimmeDef", gimmies);
  f.List("skyTrakAutoPutt", "autoPuttDef", skyTrakAutoPuttDef);
}

void GamePlayVars::AimGridVars::Fields(XmlFields& f) {
  f.Attribute("puttGridSize", puttGridSize);
  f.Attribute("puttGridMargin", puttGridMargin);
  f.Attribute("puttGradientRange", puttGradientRange);
  f.Attribute("puttGridSpeed", puttGridSpeed);
  f.Attribute("chipGridSize", chipGridSize);
  f.Attribute("chipGridMargin", chipGridMargin);
  f.Attribute("approachGridSize", approachGridSize);
  f.Attribute("approachGridMargin", approachGridMargin);
  f.Attribute("approachGridSpeed", approachGridSpeed);
  f.Attribute("approachGridScaleFactor", approachGridScaleFactor);
  f.Attribute("approachExpandedDistance", approachExpandedDistance);
  f.Attribute("approachOffGreenDistance", approachOffGreenDistance);
  f.Attribute("approachAvatarDistance", approachAvatarDistance);
  f.Attribute("approachSmallPipSlopeThreshold", approachSmallPipSlopeThreshold);
  f.Attribute("approachSmallPipSlopeSpeedFactor", approachSmallPipSlopeSpeedFactor);
  f.Attribute("approachGridGroundShotThreshold", approachGridGroundShotThreshold);
}
void GamePlayVars::ShotType::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("defaultDistanceInFeet", defaultDistanceInFeet);
  f.List(nullptr, "shotDefinition", definitions);
}
void GamePlayVars::ShotType::ShotDefinition::Fields(XmlFields& f) {
  f.Attribute("shotDistanceInFeet", shotDistanceInFeet);
  f.Attribute("distanceFromPinInFeet", distanceFromPinInFeet);
}
void GamePlayVars::GimmeDef::Fields(XmlFields& f) {
  f.Attribute("tier", tier);
  f.Attribute("ranked", ranked);
  f.Attribute("distance", distance);
}
void GamePlayVars::SkyTrakAutoPuttDef::Fields(XmlFields& f) {
  f.Attribute("distance", distance);
  f.Attribute("strokes", strokes);
}

GamePlayVars& GamePlayVars::Instance() {
  static ProcessWide<GamePlayVars> instance;
  return *instance;
}
const GamePlayVars::GimmeDef* GamePlayVars::GimmeTier(Tier playerTier) const {
  return FindFirst(gimmies, [&](const GimmeDef& gimme) { return gimme.tier == playerTier; });
}
const GamePlayVars::ShotType* GamePlayVars::GetSuspenseShotType(std::string_view shotType) const {
  return FindFirst(suspense, [&](const ShotType& type) { return type.id == shotType; });
}
