/*
 * Gathers rewards so that equal ones share a card and packs of one tier share a box. The Add
 * functions merge as they go, and the two const functions read the sums out as cards and boxes
 * without changing them.
 */
#include "shop/gear/packs/PackAward.h"

#include <algorithm>

void PackAward::AddPack(const SponsorPackData& pack) {
  // An existing box is left as it is and just counted up, so it keeps the sponsor of its first
  // pack.
  ++tiers.try_emplace(pack.packTier, BoxData{pack.packTier, pack.sponsorCode}).first->second.count;
  reputation += pack.reputation;
  maxTier = std::max(maxTier, pack.packTier);
  for (const SponsorPackData::ApparelItem& item : pack.apparelItems) {
    const auto merged = std::ranges::find(apparelItems, item.gearCode, &SponsorPackData::ApparelItem::gearCode);
    if (merged == apparelItems.end()) {
      apparelItems.push_back(item);
      continue;
    }
    merged->quantity += item.quantity;
    merged->coins += item.coins;
    // The merged item keeps the flag only if it is set in all the items merged.
    merged->levelChange = merged->levelChange && item.levelChange;
  }
}

void PackAward::AddEquipment(const std::string& itemId, std::int32_t count) {
  const auto merged = std::ranges::find(equipmentItems, itemId, &EquipmentReward::itemId);
  if (merged == equipmentItems.end()) {
    equipmentItems.push_back({itemId, count});
  } else {
    merged->count += count;
  }
}

std::vector<RewardItem> PackAward::ProcessRewardList() const {
  std::vector<RewardItem> items(apparelItems.begin(), apparelItems.end());
  items.insert(items.end(), equipmentItems.begin(), equipmentItems.end());
  if (coinAward > 0) items.emplace_back(CoinReward{coinAward});
  if (creditAward > 0) items.emplace_back(CreditReward{creditAward});
  return items;
}

std::vector<BoxData> PackAward::Boxes() const {
  std::vector<BoxData> boxes;
  // The map is sorted by tier, which gives the order that the panels rely on.
  for (const auto& [tier, box] : tiers) boxes.push_back(box);
  return boxes;
}
