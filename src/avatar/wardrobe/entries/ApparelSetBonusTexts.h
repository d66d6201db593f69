#pragma once
#include "avatar/ApparelItem.h"
#include "avatar/BrandLogic.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The texts about a set: its sponsor, how many of its five pieces are worn, and the reward of each tier.
class ApparelSetBonusTexts : public TemplateParts {
 public:
  struct LevelRequirement final : TemplateParts {
    Part<Label> level{this, "tierLevel"}, reward{this, "tierReward"};
  };

  static bool HasBonus(const BrandSetBonus& bonus, int wildcards);

 protected:
  void DrawSet(const BrandSetBonus& bonus, const std::string& name, int wildcards, bool namesWildcard);
  void DrawTiers(const SponsorDef* sponsor);  // null: hides all tiers
  void DrawDefault();

 private:
  Part<Label> sponsorDescription{this, "sponsorDescription"}, setBonusValue{this, "setBonusValue"};
  Part<Label> setBonusInfo{this, "setBonusInfo", Optional};
  PartList<LevelRequirement> levelRequirements{this, "levelRequirements"};
};

// The section of a piece's card that shows its sponsor's set, as if the piece were worn.
class ApparelDetailSetBonus final : public ApparelSetBonusTexts {
 public:
  void InitForSponsor(const ApparelItem& item);  // hidden for pieces without a sponsor
};
