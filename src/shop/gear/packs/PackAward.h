#pragma once
#include <map>
#include <variant>

#include "net/records/SponsorPackData.h"

// The types of rewards in a reveal. Each reward has one card.
struct EquipmentReward {
  std::string itemId;
  std::int32_t count = 0;
};
struct CoinReward {
  std::int64_t coinValue = 0;
};
struct CreditReward {
  std::int64_t creditValue = 0;
};
using RewardItem = std::variant<SponsorPackData::ApparelItem, EquipmentReward, CoinReward, CreditReward>;

// The packs of one tier, which share a box.
struct BoxData {
  SponsorPackData::PackTier tier = SponsorPackData::PackTier::Bronze;
  std::string sponsorCode;  // of the first pack
  std::int32_t count = 0;
};

// All rewards of an award, with equal ones merged.
struct PackAward {
  std::vector<SponsorPackData::ApparelItem> apparelItems;  // in the order of their first occurrence
  std::vector<EquipmentReward> equipmentItems;
  std::map<SponsorPackData::PackTier, BoxData> tiers;
  std::int64_t coinAward = 0, creditAward = 0;
  std::int32_t reputation = 0;
  SponsorPackData::PackTier maxTier = SponsorPackData::PackTier::Bronze;

  void AddPack(const SponsorPackData& pack);
  void AddEquipment(const std::string& itemId, std::int32_t count);
  std::vector<RewardItem> ProcessRewardList() const;  // gear, equipment, coins, credits
  std::vector<BoxData> Boxes() const;                 // the lowest tier first
};
