#pragma once
#include "shop/gear/GearDef.h"

struct SponsorDef {
  std::int32_t index = 0;  // 0: unlocked from the start
  std::string code, displayName;
  std::int32_t reputationRequired = 0;
  void Fields(XmlFields& f);

  std::string Description() const;  // localised
};

// Gear, sponsors, costs and bonuses, from "Gear.xml".
struct GearConfig {
  static constexpr const char* XmlName = "gearConfig";

  struct BrandMappings {
    std::string id, brandName;  // brandName: the sponsor whose logo is used for the brand
    void Fields(XmlFields& f);
  };
  struct SponsorshipSettings {
    std::int32_t duration = 0, cooldown = 0;
    std::int32_t activationCost = 0, proratedCostMin = 0, proratedCostMax = 0;  // credits
    std::int32_t weeklyWinResetDay = 0, weeklyWinResetHour = 0;                 // 0 is Sunday; UTC
    std::int32_t apparelAppearanceCredits = 0;
    void Fields(XmlFields& f);
  };
  struct UpgradeCost {
    std::int32_t level = 0;  // before the upgrade
    std::int32_t coinCost = 0, cardCost = 0;
    void Fields(XmlFields& f);
  };
  struct SetBonusEntry {
    std::int32_t levelRequirement = 0;
    std::optional<double> entryFeeRefundChance, triggerXpBoostChance, saveLostBallChance, bonusPackChance,
        allStatsBoost;  // from 0 to 1
    void Fields(XmlFields& f);
  };
  struct SetBonus {
    std::string id;
    std::vector<SetBonusEntry> setBonusEntries;  // the lowest tier first
    void Fields(XmlFields& f);
  };
  struct DefaultGear {
    std::string gearCode;
    void Fields(XmlFields& f);
  };

  std::vector<BrandMappings> brandMappings;
  SponsorshipSettings sponsorshipSettings;
  std::vector<UpgradeCost> upgradeCosts, upgradeCostsRare, upgradeCostsEpic;
  std::vector<SetBonus> setBonuses;
  std::vector<SponsorDef> sponsorDefs;  // in the order in which they unlock
  std::vector<GearDef> gearDefs;
  std::vector<DefaultGear> defaultGear;  // what every player has from the start
  void Fields(XmlFields& f);
};

namespace GearConfigRepository {
const GearConfig& Config();
void Add(GearConfig config);
}  // namespace GearConfigRepository
