/*
 * Turns the received data on owned balls into items, and derives a ball's look from its
 * definition. The look is found in steps: the ball's id leads to a definition, this to a colour
 * id, and that to a transform with the colour.
 */
#include "shop/equipment/BallSetLogic.h"

#include "shop/equipment/BallColorTransform.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/OwnedEquipmentData.h"

namespace BallSetLogic {
BallSetItem CreateBallSetItem(const BallItemData& data) {
  BallSetItem ballSet;
  ballSet.id = data.ballId;
  ballSet.ballCount = data.count;
  ballSet.isEquipped = data.isEquipped;
  ballSet.revision = data.revision;
  ballSet.degradation = data.degradation;
  return ballSet;
}

std::vector<BallSetItem> CreateBallSetItems(const std::vector<BallItemData>& data) {
  std::vector<BallSetItem> ballSets;
  for (const BallItemData& one : data) ballSets.push_back(CreateBallSetItem(one));
  return ballSets;
}

// Equips by comparing ids, so the previous set is cleared in the same pass. An id that matches no
// set leaves none equipped.
void UpdateEquippedBallSet(std::vector<BallSetItem>& ballSets, const std::string& ballId) {
  for (BallSetItem& ballSet : ballSets) ballSet.isEquipped = ballSet.id == ballId;
}

std::shared_ptr<const BallSetDef> GetBallSetById(std::string_view ballSetId) {
  return EquipmentDefRepository::Find<BallSetDef>(ballSetId);
}

std::string GetBallColorId(std::string_view ballSetId) {
  const auto def = GetBallSetById(ballSetId);
  return def ? def->ballParams.color : "White";
}

std::string GetBallTextureId(std::string_view ballSetId) {
  const auto def = GetBallSetById(ballSetId);
  return def ? def->ballParams.textureId : "";
}

// Falls back twice: a ball without a definition gets the colour id "White", and a colour id
// without a transform gives plain white.
Color GetBallColor(std::string_view ballSetId) {
  const auto transform = BallColorTransformRepository::Find(GetBallColorId(ballSetId));
  return transform ? transform->BgColor() : colors::White;
}
}  // namespace BallSetLogic
