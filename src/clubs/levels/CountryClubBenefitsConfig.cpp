/*
 * Loads the benefits of the club levels from an XML file and answers questions about them. The
 * Fields methods tie XML names to members, Load moves the parsed levels into the one shared
 * instance, and the other methods read them there. Load has to come first, as a lookup without
 * levels gives 0 or an empty list.
 */
#include "clubs/levels/CountryClubBenefitsConfig.h"

#include "core/config/MobileConfigRepository.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"

void CountryClubBenefitsConfig::Fields(XmlFields& f) { f.List("levels", "level", levels); }

void CountryClubBenefitsConfig::Level::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("xpRequired", xpRequired);
  f.Attribute("memberLimit", memberLimit);
  f.Attribute("officerLimit", officerLimit);
  f.Attribute("freeTournaments", freeTournaments);
  f.Attribute("paidTournaments", paidTournaments);
  f.Attribute("editTournamentTeesEnabled", editTournamentTeesEnabled);
  f.Attribute("personalXpBonusPercent", personalXpBonusPercent);
  f.Attribute("ccXpBonusPercent", ccXpBonusPercent);
  f.Attribute("ccMembersOnlyItemsEnabled", ccMembersOnlyItemsEnabled);
  f.Attribute("freeRuvizuDid", freeRuvizuDid);
  f.Attribute("freeDoraVez", freeDoraVez);
  f.Attribute("tier1EquipmentEnabledLevelsBefore", tier1EquipmentEnabledLevelsBefore);
  f.Attribute("tier2EquipmentEnabledLevelsBefore", tier2EquipmentEnabledLevelsBefore);
  f.Attribute("tier3EquipmentEnabledLevelsBefore", tier3EquipmentEnabledLevelsBefore);
  f.Attribute("tier4EquipmentEnabledLevelsBefore", tier4EquipmentEnabledLevelsBefore);
  f.Attribute("changeGreenSpeeds", changeGreenSpeeds);
  f.Attribute("superPassCount", superPassCount);
  f.Attribute("courseBuilderCurrencyAward", courseBuilderCurrencyAward);
}

CountryClubBenefitsConfig& CountryClubBenefitsConfig::Instance() {
  static ProcessWide<CountryClubBenefitsConfig> instance;
  return *instance;
}

Routine CountryClubBenefitsConfig::Load(Ref<BaseCommand> owner) {
  const auto loader = LoadServerAssetsCommand::Create(owner);
  loader->AddParsedXml<CountryClubBenefitsConfig>(
      MediaProvider::GetMediaUrl("ccxp.xml"),
      [](CountryClubBenefitsConfig loaded) { Instance().levels = std::move(loaded.levels); });
  loader->showProgress = true;
  co_await Call(loader);
}

int CountryClubBenefitsConfig::SuperPassesOf(int clubLevel) {
  const auto& levels = Instance().levels;
  // Looks up by position, not by id: level 3 is levels[2], so the file must list the levels in
  // order from 1 without gaps. Level 0 and levels past the end give 0.
  return clubLevel >= 1 && clubLevel <= std::ssize(levels) ? levels[clubLevel - 1].superPassCount : 0;
}

std::vector<CountryClubBenefitsConfig::Level> CountryClubBenefitsConfig::ListedLevels() {
  const int last = MobileConfigRepository::Vars().countryClubMaxBenefitLevel;
  const auto& levels = Instance().levels;
  // Copies up to the first id above the maximum: with a maximum of 10, ids 1 to 10 are kept and 11
  // ends the list. If no id is above it, find_if returns the end and the whole list is copied.
  return {levels.begin(), std::ranges::find_if(levels, [last](const Level& level) { return level.id > last; })};
}
