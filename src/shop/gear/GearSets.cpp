/*
 * Works out set bonuses from the sponsors of an outfit's pieces and prepares the texts that
 * describe them. CountSets walks the slots and sorts the sponsors into leveled and non-leveled
 * counts, which MostEligibleSetBonus and SponsorSetBonus then read. Bonus definitions come from
 * GearConfigRepository, and a piece's level from CurrentLevelForGearCode.
 */
#include "avatar/ApparelItem.h"
#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"

namespace GearLogic {
namespace {
// The number of pieces for each sponsor, in the order of the slots. In a tie, the first sponsor wins.
struct SetCounts {
  std::vector<BrandSetBonus> leveledBrands, nonLeveledBrands;
};

void CountPiece(std::vector<BrandSetBonus>& brands, const std::string& sponsor) {
  const auto found = std::ranges::find(brands, sponsor, &BrandSetBonus::code);
  if (found == brands.end()) {
    brands.push_back({sponsor, 1});
  } else {
    ++found->amount;
  }
}

// The bonus must exist and have entries before front() may be read. The piece's current level is
// held against the first entry's requirement, and an equal level passes: a requirement of 2
// accepts level 2.
bool QualifiesForSet(const GearDef& def, const std::string& setBonusId) {
  const GearConfig::SetBonus* bonus = GetSetBonusFor(setBonusId);
  return bonus && !bonus->setBonusEntries.empty() &&
         CurrentLevelForGearCode(def.code) >= bonus->setBonusEntries.front().levelRequirement &&
         IsEquipped(def, EquippedGear());
}

void CollectEligibleSetBonusGear(std::string_view gearCode, SetCounts& counts) {
  const GearDef* def = GearDefFor(gearCode);
  if (!def || def->IsSetBonusWildcard()) return;  // wildcards count towards the set of the other pieces
  for (const std::string& id : def->setBonuses) {
    // The return stops at the first bonus that qualifies, so a piece adds at most one to the
    // leveled counts however many bonuses it lists.
    if (QualifiesForSet(*def, id)) return CountPiece(counts.leveledBrands, def->sponsor);
    CountPiece(counts.nonLeveledBrands, def->sponsor);
  }
}

SetCounts CountSets(const PlayerEquippedGear& gear) {
  SetCounts counts;
  // This order settles ties between leveled sponsors: CountPiece appends a sponsor when it is
  // first met, and max_element returns the first of equal amounts.
  for (const char* slot : {"Headwear", "Shirt", "Glove", "Pants", "Footwear"}) {
    CollectEligibleSetBonusGear(GearCodeForSlot(gear, slot), counts);
  }
  return counts;
}
}  // namespace

// Leveled counts take precedence: sponsor A with 2 pieces and B with 3 give B and 3. A sponsor
// returned with amount 0 means that no piece qualifies yet.
BrandSetBonus MostEligibleSetBonus() {
  const auto [leveled, nonLeveled] = CountSets(EquippedGear());
  if (!leveled.empty()) return *std::ranges::max_element(leveled, {}, &BrandSetBonus::amount);
  if (!nonLeveled.empty()) return {std::ranges::min_element(nonLeveled, {}, &BrandSetBonus::amount)->code, 0};
  return {};
}
BrandSetBonus SponsorSetBonus(const ApparelItem& item) {
  if (!item.gear) return {};
  // A copy, so trying the item on leaves the player's outfit unchanged.
  PlayerEquippedGear triedOn = EquippedGear();
  EquipGear(triedOn, item);
  const SetCounts counts = CountSets(triedOn);
  const BrandSetBonus* counted = FindFirst(counts.leveledBrands, &BrandSetBonus::code, item.gear->sponsor);
  return {item.gear->sponsor, counted ? counted->amount : 0};
}

// Returns a pointer into the configuration, or null for an unknown id, so callers check it before
// use.
const GearConfig::SetBonus* GetSetBonusFor(std::string_view setBonusId) {
  return FindFirst(GearConfigRepository::Config().setBonuses, &GearConfig::SetBonus::id, setBonusId);
}
// Finds the sponsor by way of the first sponsored gear that lists the set; if no such gear exists,
// the result is null.
std::shared_ptr<const SponsorDef> SponsorDefFromSetBonus(const BrandSetBonus& bonus) {
  // `bonus.code` is the sponsor's code or the set's id, which is "SetBonus" followed by that code.
  const auto isWanted = [&](const std::string& id) { return id == bonus.code || id == "SetBonus" + bonus.code; };
  for (const GearDef& def : GearConfigRepository::Config().gearDefs) {
    if (def.HasSponsor() && std::ranges::any_of(def.setBonuses, isWanted)) return def.FindSponsorDef();
  }
  return nullptr;
}

bool IsWildcardGear(std::string_view gearCode) {
  const GearDef* def = gearCode.empty() ? nullptr : GearDefFor(gearCode);
  return def && def->IsSetBonusWildcard();
}
// Empty slots yield empty codes, which IsWildcardGear turns down before any lookup.
int GetWildCardCount() { return int(std::ranges::count_if(EquippedGear().GearCodes(), IsWildcardGear)); }

std::string RequiredSetBonusLevel(std::int32_t levelRequirement) {
  return StringTable::GetFormattedString("setBonus.description.Level", ToText(levelRequirement));
}
std::string SetBonusReward(const std::string& setBonusId, double value) {
  const std::string text = StringTable::GetString("setBonus.description." + setBonusId);
  // The "Default" text is returned unformatted, so value has no effect on it.
  return setBonusId == "Default" ? text : Format(text, {value});
}
void SetGearBonus(const GearConfig::SetBonusEntry& entry, const std::string& setBonusId, Label* levelLabel,
                  Label* rewardLabel) {
  levelLabel->SetText(RequiredSetBonusLevel(entry.levelRequirement));
  rewardLabel->SetText(SetBonusReward(setBonusId, SponsorLogic::SetBonusEntryValue(setBonusId, entry)));
  levelLabel->gameObject->SetActive(true);
  rewardLabel->gameObject->SetActive(true);
}
}  // namespace GearLogic
