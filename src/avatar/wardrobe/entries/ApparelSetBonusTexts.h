#pragma once
#include "avatar/ApparelItem.h"
#include "avatar/BrandLogic.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// What is said about a set: whose it is, how many of its five pieces are worn, and what each of its tiers brings.
class ApparelSetBonusTexts : public TemplateParts {
 public:
  struct LevelRequirement final : TemplateParts {
    Part<Label> level{this, "tierLevel"}, reward{this, "tierReward"};
  };

  static bool HasBonus(const BrandSetBonus& bonus, int wildcards);

 protected:
  void DrawSet(const BrandSetBonus& bonus, const std::string& name, int wildcards, bool namesWildcard);
  void DrawTiers(const SponsorDef* sponsor);  // without one there are none
  void DrawDefault();

 private:
  Part<Label> sponsorDescription{this, "sponsorDescription"}, setBonusValue{this, "setBonusValue"};
  Part<Label> setBonusInfo{this, "setBonusInfo", Optional};
  PartList<LevelRequirement> levelRequirements{this, "levelRequirements"};
};

// The section of a piece's card that shows its sponsor's set, as if the piece were worn.
class ApparelDetailSetBonus final : public ApparelSetBonusTexts {
 public:
  void InitForSponsor(const ApparelItem& item);  // It hides itself for a piece without a sponsor.
};
