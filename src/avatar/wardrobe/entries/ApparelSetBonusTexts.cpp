/*
 * Writes the texts about a set for both the wardrobe's bar and a piece's card. Callers find the
 * sponsor first and pass pieces and wildcards separately, since they are added up here.
 */
#include "avatar/wardrobe/entries/ApparelSetBonusTexts.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"

bool ApparelSetBonusTexts::HasBonus(const BrandSetBonus& bonus, int wildcards) {
  // For a full set of five, three pieces and two wildcards are enough.
  return bonus.amount + wildcards >= GearLogic::MaxApparelItemCount;
}

void ApparelSetBonusTexts::DrawSet(const BrandSetBonus& bonus, const std::string& name, int wildcards,
                                   bool namesWildcard) {
  using StringTable::GetString;
  constexpr int fullSet = GearLogic::MaxApparelItemCount;
  if (setBonusInfo) setBonusInfo->SetText(GetString("setbonus.Info"));
  const std::string fullName = namesWildcard ? Format("{0} {1}", {name, GetString("setbonus.wildcard")}) : name;
  sponsorDescription->SetText(Format("{0} {1}", {GetString("setbonus.setBonus:"), fullName}));
  // Capped at the full set: four pieces and two wildcards read 5/5, not 6/5.
  setBonusValue->SetText(Format("{0}/{1}", {std::min(bonus.amount + wildcards, fullSet), fullSet}));
}

void ApparelSetBonusTexts::DrawTiers(const SponsorDef* sponsor) {
  const GearConfig::SetBonus* set = sponsor ? GearLogic::GetSetBonusFor("SetBonus" + sponsor->code) : nullptr;
  for (std::size_t i = 0; i < levelRequirements.size(); ++i) {
    const LevelRequirement& row = *levelRequirements[i];
    // The template fixes the number of rows: with three rows and two tiers the last row is hidden,
    // and tiers beyond the rows are not shown. A null set hides every row.
    const bool hasTier = set && i < set->setBonusEntries.size();
    row.gameObject->SetActive(hasTier);
    if (hasTier) GearLogic::SetGearBonus(set->setBonusEntries[i], set->id, row.level, row.reward);
  }
}

void ApparelSetBonusTexts::DrawDefault() {
  if (setBonusInfo) setBonusInfo->SetText(StringTable::GetString("setbonus.DefaultInfo"));
  sponsorDescription->SetText(StringTable::GetString("setBonus.setBonus.Default"));
  setBonusValue->SetText("");
  DrawTiers(nullptr);
}

void ApparelDetailSetBonus::InitForSponsor(const ApparelItem& item) {
  const BrandSetBonus bonus = GearLogic::SponsorSetBonus(item);
  const auto sponsor = SponsorLogic::FindSponsorDef(bonus.code);
  // Set both ways, so that a section hidden for one item comes back for the next one with a
  // sponsor.
  gameObject->SetActive(sponsor != nullptr);
  if (!sponsor) return;
  const int wildcards = GearLogic::GetWildCardCount();
  DrawSet(bonus, sponsor->displayName, wildcards, wildcards > 0);
  DrawTiers(sponsor.get());
}
