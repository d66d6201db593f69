#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct BallSetDef;

// The balls that a player owns, and how they look.
namespace BallSetLogic {
BallSetItem CreateBallSetItem(const BallItemData& data);
std::vector<BallSetItem> CreateBallSetItems(const std::vector<BallItemData>& data);
void UpdateEquippedBallSet(std::vector<BallSetItem>& ballSets, const std::string& ballId);

// A ball that has no definition is plain white.
std::shared_ptr<const BallSetDef> GetBallSetById(std::string_view ballSetId);
std::string GetBallColorId(std::string_view ballSetId);
std::string GetBallTextureId(std::string_view ballSetId);
Color GetBallColor(std::string_view ballSetId);
}  // namespace BallSetLogic
