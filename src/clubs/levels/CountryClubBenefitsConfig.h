#pragma once
#include <vector>

#include "core/commands/BaseCommand.h"
#include "engine/data/XmlFields.h"

// The benefits of each club level, starting with level 1.
struct CountryClubBenefitsConfig {
  static constexpr const char* XmlName = "xp";

  struct Level {
    std::int32_t id = 0;
    std::int64_t xpRequired = 0;
    std::int32_t memberLimit = 0, officerLimit = 0, freeTournaments = 0, paidTournaments = 0;
    std::int32_t personalXpBonusPercent = 0, ccXpBonusPercent = 0;
    std::int32_t superPassCount = 0, courseBuilderCurrencyAward = 0;
    std::int32_t tier1EquipmentEnabledLevelsBefore = 0, tier2EquipmentEnabledLevelsBefore = 0;
    std::int32_t tier3EquipmentEnabledLevelsBefore = 0, tier4EquipmentEnabledLevelsBefore = 0;
    bool editTournamentTeesEnabled = false, changeGreenSpeeds = false, ccMembersOnlyItemsEnabled = false;
    bool freeRuvizuDid = false, freeDoraVez = false;  // for the members
    void Fields(XmlFields& f);
  };

  std::vector<Level> levels;
  void Fields(XmlFields& f);

  static CountryClubBenefitsConfig& Instance();
  static Routine Load(Ref<BaseCommand> owner);  // keeps the old table if loading fails

  static int SuperPassesOf(int clubLevel);
  static std::vector<Level> ListedLevels();  // up to the configured maximum level
};
