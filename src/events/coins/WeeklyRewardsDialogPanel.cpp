#include "events/coins/WeeklyRewardsDialogPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateWeeklyRewardsDialogPanel, WeeklyRewardsDialogPanel, "WeeklyRewardsDialogPanel", FixedSize)

// "SILVER" in the player's language.
static std::string NameOfPack(const std::string& type) {
  const std::string key = "sponsor." + StringHelper::CapitalizeFirstLetters(ToLower(type));
  const std::string name = StringTable::GetString(key);
  return name == key ? type : name;
}

void WeeklyRewardsDialogPanel::Init() {
  const auto& bonus = MobileConfigRepository::Vars().weeklyBonusSponsor;
  refreshLabel->SetText(StringTable::GetFormattedString("weeklyBonus.refresh", ToText(bonus.refreshesEvery)));
  for (const MobileConfig::Wins& win : bonus.wins) {
    Instantiate(winPrefab, wins)
        ->SetText(
            StringTable::GetFormattedString("weeklyBonus.winLine", ToText(win.position), NameOfPack(win.packType)));
  }
}
