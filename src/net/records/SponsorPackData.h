#pragma once
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"

// A pack of apparel gear.
struct SponsorPackData {
  struct ApparelItem {
    std::string gearCode;
    std::int32_t quantity = 0;
    std::int64_t coins = 0;
    bool levelChange = false;
    void Fields(XmlFields& f);
  };

  NESTED_ENUM(PackTier, Bronze, Silver, Gold, Platinum, MaxEpic, Custom)

  std::string sponsorCode;
  PackTier packTier = PackTier::Bronze;
  Tier playerTier = Tier::Hack;
  std::int32_t reputation = 0;
  std::vector<ApparelItem> apparelItems;

  // Set by the commands that show the pack
  bool isBonusAward = false, isWeeklyAward = false, isShootoutAward = false;

  void Fields(XmlFields& f);
};
